/*
 * Shows a column of text lines that climbs one pixel per frame and wraps round. `setData` stores
 * the lines and fills the list; `onFrame` shifts it until one row has passed, then rotates the
 * lines and hands them back to `setData` as a refresh, which leaves the scroll position alone.
 */
import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { ArrayCollection, FILL, group, list, type PartsOf, scroller, skin } from "@/engine";
import { fadeCutRows } from "@/widgets/lists/fadeCutRows";
import { GeneralRecordItem } from "@/widgets/rows/textRows";

const ROW_HEIGHT = 24;

class RecordLine extends GeneralRecordItem {
  constructor() {
    super();
    this.height = ROW_HEIGHT;
  }
}

const recordViewSkin = skin("RedBagRecordViewSkin", () => {
  const records = list({ renderer: RecordLine, useVirtualLayout: false });
  return { root: group(fadeCutRows(scroller(FILL, records))), parts: { records } };
});

/** A ticker of rich texts, which runs upwards without end. It stands still while it has room to spare. */
export class RedBagRecordView extends BaseUI<PartsOf<typeof recordViewSkin>> {
  private size = { width: 0, height: 0 };
  private lines: readonly string[] = [];
  private scrolled = 0;

  constructor() {
    super("RedBagRecordView", recordViewSkin);
    this.set({ touchEnabled: false, touchChildren: false });
  }

  setWH(width: number, height: number): void {
    this.size = { width, height };
    this.updateWH();
  }

  updateWH(): void {
    this.set(this.size);
  }

  /** @param refresh Replaces the lines where they run, instead of starting afresh. */
  setData(lines: readonly string[] = [], refresh = false): void {
    this.lines = lines;
    if (refresh) {
      this.parts.records.items = lines;
    } else {
      this.moveLines(0);
      this.parts.records.dataProvider = new ArrayCollection(lines);
    }
  }

  protected override initEvent(): void {
    App.enterFrame.registeEnterFrame(this.onFrame, this);
  }

  private onFrame(): void {
    // The empty list needs its own test, because the height starts at 0 and 0 < 0 is false. At a
    // height of 100 the limit is about 4.2 rows: four lines stand still, five run.
    if (this.lines.length === 0 || this.lines.length < this.size.height / ROW_HEIGHT) return;
    if (this.scrolled < ROW_HEIGHT) {
      this.moveLines(this.scrolled + 1);
      return;
    }
    const [first = "", ...others] = this.lines;
    // At 24 the first row has just left the view, and the rotated list would look the same at 0.
    // Starting at 1 therefore continues the movement without a pause.
    this.moveLines(1);
    this.setData([...others, first], true);
  }

  private moveLines(pixels: number): void {
    this.scrolled = pixels;
    this.parts.records.scrollV = pixels;
  }
}
