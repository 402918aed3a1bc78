/*
 * Stacks log entries as captions, each placed by the line counts of those above it. Both setters
 * end in `draw`, which reuses the labels of the last call and adds or disposes only the
 * difference. An entry that is an object gets its words from the function in `bulletinTextSlot`.
 */
import { Slot } from "@/core/features/Slot";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { Label, Props } from "@/engine";
import { caption, colors } from "../theme";

/** Rich text, or a record that the chat can word. */
export type RecordEntry = string | object;

/**
 * While no function is in the slot, `textOf` gives an object record an empty text.
 */
export const bulletinTextSlot = new Slot<(record: object) => string>("bulletin texts");

export const RecordAlign = { Left: 1, Center: 2, Right: 3 } as const;

/**
 * Left has no entry because `draw` falls back to it for a number not found here.
 */
const TEXT_ALIGN: Record<number, Label["textAlign"]> = { [RecordAlign.Center]: "center", [RecordAlign.Right]: "right" };
const LINE_PITCH = 22;

/** Stacks the texts of a short log, such as who has drawn what. It is as high as they are. */
export class GeneralRecordView extends BaseUI {
  private readonly fields: Label[] = [];
  private records: readonly RecordEntry[] = [];
  private drawnCount = 0;
  private _totalHeight = 0;

  constructor(private readonly totalWidth: number) {
    super("GeneralRecordView");
    this.width = totalWidth;
  }

  get rows(): readonly Label[] {
    return this.fields;
  }

  get totalHeight(): number {
    return this._totalHeight;
  }

  /** Draws only when given another list, or the same one at another length. */
  setRecordData(
    records: readonly RecordEntry[] = [],
    gap = 8,
    lineSpacing = 1,
    align: number = RecordAlign.Left,
  ): void {
    // Compares identity and length only, so an entry replaced in place does not cause a redraw.
    if (records !== this.records || records.length !== this.drawnCount) this.draw(records, gap, lineSpacing, align);
  }

  /**
   * Redraws at each call that brings a list, even the same one; without a list the old texts stay.
   */
  setStringRecordData(records?: readonly string[], gap = 5, lineSpacing = 1, align: number = RecordAlign.Left): void {
    if (records) this.draw(records, gap, lineSpacing, align);
  }

  private draw(records: readonly RecordEntry[], gap: number, lineSpacing: number, align: number): void {
    this.records = records;
    this.drawnCount = records.length;
    // `splice` cuts off and returns the labels past the new count; a longer list cuts none.
    for (const surplus of this.fields.splice(records.length)) surplus.dispose();
    const style = {
      width: this.totalWidth,
      textColor: colors.text,
      lineSpacing,
      textAlign: TEXT_ALIGN[align] ?? "left",
    };
    let y = 0;
    for (const [index, record] of records.entries()) {
      this.fields[index] ??= this.addChild(caption(style));
      const field = this.fields[index].set({ richText: textOf(record), y });
      // The gap follows the last record too: three records of one line at gap 8 give 3 × (22 + 8)
      // = 90.
      y += LINE_PITCH * field.numLines + gap;
    }
    this.height = this._totalHeight = y;
  }
}

function textOf(record: RecordEntry): string {
  return typeof record === "string" ? record : (bulletinTextSlot.get()?.(record) ?? "");
}

export function recordView(width: number, props?: Props<GeneralRecordView>): GeneralRecordView {
  return Object.assign(new GeneralRecordView(width), props);
}
