import { ArrayCollection, type DataGroup } from "@/engine";

const choices = new WeakMap<object, unknown>();

/**
 * Fills a list with what belongs to a choice made beside it, such as a day. Those of another choice start at the top,
 * while news of the same one leave the player where he has scrolled to.
 */
export function listFor<T>(
  list: Pick<DataGroup<T>, "items" | "dataProvider">,
  choice: unknown,
  rows: readonly T[],
): void {
  if (choices.has(list) && choices.get(list) === choice) {
    list.items = rows;
    return;
  }
  choices.set(list, choice);
  list.dataProvider = new ArrayCollection(rows);
}
