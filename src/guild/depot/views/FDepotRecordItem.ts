/*
 * Turns one raw record line into a sentence about who gave or took something and when, followed by
 * a separate text for the goods that opens their tip. The parsed record is kept in a field,
 * because the tap comes later than the drawing and needs the goods again.
 */
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Language } from "@/core/text/Language";
import { DateUtil } from "@/core/utils/DateUtil";
import { StringUtil } from "@/core/utils/StringUtil";
import { escapeMarkup, type PartsOf, row, skin } from "@/engine";
import { TipsManager } from "@/widgets/items/TipsManager";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, spacing } from "@/widgets/theme";
import { DepotNews } from "../protocol";
import { type DepotEvent, readRecordLine } from "../recordLine";

/**
 * The depot view scrolls its log by this height per row, so the row and that scrolling must agree
 * on it.
 */
export const RECORD_HEIGHT = 28;

const recordSkin = skin("FDepotRecordItem", () => {
  const lineTxt = caption({ wordWrap: false });
  const linkTxt = caption({ wordWrap: false });
  return { root: row({ height: RECORD_HEIGHT, gap: spacing.xs }, lineTxt, linkTxt), parts: { lineTxt, linkTxt } };
});

/** Who has given something to the depot, or taken it. A tap on the goods shows its tip. */
export class FDepotRecordItem extends BaseItemRenderer<string, PartsOf<typeof recordSkin>> {
  private shown: DepotEvent | undefined;

  constructor() {
    super(recordSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.linkTxt, () => TipsManager.instance.show(this.shown?.goods));
  }

  protected override dataChanged(line: string): void {
    const { lineTxt, linkTxt } = this.parts;
    const { second, name, kind, goods } = readRecordLine(line);
    const key = kind === DepotNews.Donated ? "family221" : "family222";
    this.shown = { second, name, kind, goods };
    // The name is the player's own text and goes into rich text, so its markup is escaped.
    lineTxt.richText = Language.getString(key, DateUtil.formatDateBySec2(second), escapeMarkup(name));
    linkTxt.visible = goods?.templateInfo !== undefined;
    // The link may still hold the text of an earlier record, but the line above has hidden it by
    // now.
    if (!goods) return;
    linkTxt.richText = Language.getString(
      "family346",
      StringUtil.addColor(goods.name, GoodsQuality.getColorByQuality(goods.quality)),
    );
  }
}
