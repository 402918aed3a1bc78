/*
 * Draws one offered blessing with its quality, its description, a verdict on it and a button to
 * take it. The row sends nothing itself: a tap calls take() of its data, where the view has put
 * the guard and the request. It listens to no events, so the view must hand over new items when
 * the wanted quality changes.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, ONE_LINE, qualityFrame, rowPlate, smallPrimaryButton, spacing } from "@/widgets/theme";
import { blessingArt } from "./blessingArt";

const itemSkin = skin("GoldCBlessRefleshItem", () => {
  const quaImg = qualityFrame(undefined, { width: 30, height: 30 });
  const attrTxt = bodyText({ flex: 1 });
  const endTxt = caption(ONE_LINE);
  const takeBtn = smallPrimaryButton("athena_bless_take");
  return {
    root: rowPlate({ gap: spacing.md, padding: [4, spacing.md] }, quaImg, attrTxt, endTxt, takeBtn),
    parts: { quaImg, attrTxt, endTxt, takeBtn },
  };
});

/** A blessing on offer, by its attribute record. */
export interface BlessingOffer {
  attr: number;
  take(): void;
}

/** One of the blessings to choose from, and whether it is as good as the player wants. */
export class GoldCBlessRefleshItem extends BaseItemRenderer<BlessingOffer, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    // The data is read at the tap, since the row can be given another offer after the listener is
    // set.
    this.onTap(this.parts.takeBtn, () => this.data?.take());
  }

  protected override dataChanged({ attr }: BlessingOffer): void {
    const { quaImg, attrTxt, endTxt } = this.parts;
    const record = TemplateManager.getAttriTempsById(attr);
    // A missing record counts as quality 0. With a target of 5, quality 6 is wanted and 4 is not;
    // a target of 0 accepts everything.
    const isWanted = (record?.quality ?? 0) >= App.godsplane.curSelQua;
    quaImg.source = blessingArt(record);
    attrTxt.richText = record?.desc ?? "";
    endTxt.set({
      text: Language.getString(isWanted ? "athena_35" : "athena_34"),
      textColor: isWanted ? Color.C : Color.D,
    });
  }
}
