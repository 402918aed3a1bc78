/*
 * Lays out one line of the map as a row of cells, centred in a fixed width so that lines with
 * fewer events stay in the middle, and lets the view find a cell by its event.
 */
import type { TriggerEventTemp } from "@/core/config/rows";
import { group, list, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { CELL, SDAMapGirdItem } from "./SDAMapGirdItem";

const WIDTH = 420;

const lineSkin = skin("SDAMapGirdLineItem", () => {
  const cellList = list({ renderer: SDAMapGirdItem, horizontal: true, gap: 20, horizontalCenter: 0 });
  return { root: group({ width: WIDTH, height: CELL.height }, cellList), parts: { cellList } };
});

/** The events that lie side by side. */
export class SDAMapGirdLineItem extends BaseItemRenderer<readonly TriggerEventTemp[], PartsOf<typeof lineSkin>> {
  constructor() {
    super(lineSkin);
  }

  /**
   * Undefined if the event lies on another line, so callers can ask line after line.
   */
  cellOf(eventId: number): SDAMapGirdItem | undefined {
    return this.parts.cellList.rows.find(({ data }) => data?.id === eventId);
  }

  protected override dataChanged(events: readonly TriggerEventTemp[]): void {
    this.parts.cellList.items = [...events];
  }
}
