export const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);

export const sumOf = <T>(items: readonly T[], amountOf: (item: T) => number): number =>
  items.reduce((total, item) => total + amountOf(item), 0);

/** `count` whole numbers in a row. */
export const sequence = (count: number, first = 0): number[] =>
  Array.from({ length: count }, (_, index) => first + index);

/** The items under their keys, in their order. One without a key is left out. */
export function groupBy<T>(items: readonly T[], keyOf: (item: T) => number | undefined): Record<number, T[]> {
  const groups: Record<number, T[]> = {};
  for (const item of items) {
    const key = keyOf(item);
    if (key !== undefined) groups[key] = [...(groups[key] ?? []), item];
  }
  return groups;
}

/** So many of the items that are least far off, the nearest first. */
export const nearest = <T>(items: readonly T[], count: number, distanceOf: (item: T) => number): T[] =>
  items
    .map((item) => ({ item, distance: distanceOf(item) }))
    .sort((a, b) => a.distance - b.distance)
    .slice(0, count)
    .map(({ item }) => item);

/** Adds a value to the list under a key. The list is replaced, so a loop over the old one is not disturbed. */
export function appendTo<Key, Value>(lists: Map<Key, Value[]>, key: Key, value: Value): void {
  const list = lists.get(key);
  if (list) list.push(value);
  else lists.set(key, [value]);
}

/** Cuts a list into lines of this length; the last may be shorter. */
export function linesOf<T>(items: readonly T[], length: number): T[][] {
  return sequence(Math.ceil(items.length / length)).map((line) => items.slice(line * length, (line + 1) * length));
}
