/**
 * Stands for a success without data. It reads as an empty list and as a record without fields, so neither
 * kind of caller crashes on it; one that must tell it apart compares with it.
 */
export const noData: unknown = Object.freeze([])
