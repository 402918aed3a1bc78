/**
 * Brings each padding notation down to four sides, so that layouts can add and subtract them
 * without asking how they were given.
 */
export interface Insets {
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
  readonly left: number;
}

/** One number for all sides, `[vertical, horizontal]`, or single sides by name. */
export type Padding = number | readonly [vertical: number, horizontal: number] | Partial<Insets>;

export function toInsets(padding: Padding = 0): Insets {
  if (typeof padding === "number") return toInsets([padding, padding]);
  if ("length" in padding) {
    const [vertical, horizontal] = padding;
    return { top: vertical, right: horizontal, bottom: vertical, left: horizontal };
  }
  // Sides left out stay 0, because the given ones are spread last.
  return { top: 0, right: 0, bottom: 0, left: 0, ...padding };
}
