/*
 * Draws one line of the compose attribute list: a mark for what happens to the attribute, its text
 * and its chance. The same renderer serves the preview and the result, since both give it
 * PreviewRow data.
 */
import { CENTER, group, image, type PartsOf, row, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, spacing, valueText } from "@/widgets/theme";
import { AttrOutcome } from "../../protocol";
import { runePicture, UP_ARROW } from "../../runeArt";
import type { PreviewRow } from "./previewRows";

/**
 * A status without an entry here gives no picture, so an attribute that is neither new nor raised
 * stays unmarked.
 */
const MARKS: Record<number, string> = { [AttrOutcome.New]: runePicture("add"), [AttrOutcome.Raised]: UP_ARROW };

const attributItemSkin = skin("RuneAttributItem", () => {
  const markImg = image(CENTER);
  const attrTxt = bodyText({ flex: 1 });
  const chanceTxt = valueText();
  const root = row({ height: 32, gap: spacing.sm }, group({ width: 24, height: 24 }, markImg), attrTxt, chanceTxt);
  return { root, parts: { markImg, attrTxt, chanceTxt } };
});

/** One random attribute of a compose, with its chance while that is still open. */
export class RuneAttributItem extends BaseItemRenderer<PreviewRow, PartsOf<typeof attributItemSkin>> {
  constructor() {
    super(attributItemSkin);
  }

  protected override dataChanged({ attr, success, status }: PreviewRow): void {
    const { markImg, attrTxt, chanceTxt } = this.parts;
    markImg.source = MARKS[status];
    attrTxt.richText = attr;
    // A chance of 82.5 reads "82.50%". A row whose success is 0 shows no percentage.
    chanceTxt.set({ text: `${success.toFixed(2)}%`, visible: success > 0 });
  }
}
