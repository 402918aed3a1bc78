export const NULL_STRING = "";

/** The largest whole number not above the value. */
export const int = Math.floor;

/** The value as text; the empty text for a missing one. */
export function toChars(value: unknown): string {
  return String(value ?? NULL_STRING);
}

/** False for a missing value and for the empty text. */
export function usable<T>(value: T): value is NonNullable<T> {
  return value !== undefined && value !== null && value !== NULL_STRING;
}

/**
 * Cubic ease-out.
 * @public
 */
export function easeOut(t: number): number {
  return (t - 1) ** 3 + 1;
}
