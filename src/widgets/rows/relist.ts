import type { List } from "@/engine";

type Choice<T> = Pick<List<T>, "items" | "selectedItem" | "selectedIndex">;

/**
 * Brings an open list up to date once rows have come or gone, such as a secret card whose item has dropped. The selected
 * row stays selected, and without such a change the order stays too. Returns whether there was one.
 */
export function relist<T>(list: Choice<T>, rows: readonly T[]): boolean {
  const { items, selectedItem } = list;
  if (rows.length === items.length && rows.every((row) => items.includes(row))) return false;
  list.items = [...rows];
  list.selectedIndex = selectedItem === undefined ? 0 : Math.max(0, rows.indexOf(selectedItem));
  return true;
}
