/** A browser keeps no files for the app. */
export async function forgetFiles() {}
