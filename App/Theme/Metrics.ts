export const Metrics = {
  /** Around and between cards. */
  gap: 12,
  /** Inside a card. */
  padding: 14,
  radius: 12,
  /** The least that a finger needs. */
  touch: 44,
  /** The app's width in a wide window. */
  column: 430,
} as const
