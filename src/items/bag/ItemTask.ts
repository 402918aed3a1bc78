/** The task conditions that count what the player does with goods. */
export const ItemTask = {
  /** Wear `mv` pieces at once; with `tar`, of at least that quality. */
  Wear: 30810,
  Smelt: 30811,
  Make: 30812,
  /** With `tar`, only that product counts. */
  Compose: 30813,
  Decompose: 30814,
} as const;
