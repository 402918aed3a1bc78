/** The entries followed by empty cells: at least `minimum` cells, in whole rows. */
export function padCells<T>(entries: readonly T[], minimum: number, columns = 1): (T | null)[] {
  const length = Math.max(minimum, Math.ceil(entries.length / columns) * columns);
  return Array.from({ length }, (_, index) => entries[index] ?? null);
}
