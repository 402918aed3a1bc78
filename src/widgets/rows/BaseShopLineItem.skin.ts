/*
 * Wraps a horizontal list of cells in a group that a timeline can move and fade.
 */
import { Ease, group, type ListRow, list, type RowClass, skin, timeline, track } from "@/engine";

const RISE_MS = 240;

export function shopLineSkin<Entry>(renderer: RowClass<Entry, ListRow<Entry>>) {
  return skin("BaseShopLineItem", () => {
    const itemGroup = list({ renderer, horizontal: true, gap: 10, useVirtualLayout: false });
    const content = group(itemGroup);
    // Holds the end state only: `dataChanged` sets the start, 100 and 0, before it plays.
    const show_mc = timeline(track(content, (tween) => tween.to({ shiftY: 0, alpha: 1 }, RISE_MS, Ease.sineOut)));
    return { root: content, parts: { itemGroup, content, show_mc } };
  });
}
