/*
 * Shows one part of a sword as an item with its star set against the star it is to reach. It draws
 * itself on creation and again on each sword event, and a tap opens the part's popup. The part is
 * fixed for its lifetime, so another sword needs new items.
 */
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import { Color } from "@/core/utils/Color";
import { Component, column, group, type PartsOf, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { colors, ONE_LINE, outlinedText, redDot } from "@/widgets/theme";
import { SWORD_EVENTS } from "../NewSwordManager";
import { SwordType } from "../protocol";
import { newSwordChecks } from "../redPoints";
import { NSStarPartPopUI } from "./NSStarPartPopUI";

const SIDE = 76;

const starItemSkin = skin("NewSwordStarItem", () => {
  // The picture takes no touches itself, which leaves the tap to the whole column.
  const item = plainItem({ size: SIDE, touchEnabled: false });
  const starLab = outlinedText({ ...ONE_LINE, width: 100 });
  const redPointImg = redDot();
  return {
    root: column({ width: 100, gap: 2, align: "center", touchThrough: false }, group(item, redPointImg), starLab),
    parts: { item, starLab, redPointImg },
  };
});

/** What a sword is forged of: its star against the one that the sword needs next. */
export class NewSwordStarItem extends Component<PartsOf<typeof starItemSkin>> {
  constructor(private readonly part: number) {
    super(starItemSkin);
    this.on("tap", () => App.ui.popup(null, NSStarPartPopUI, null, part));
    // The listening is tied to the item's life, so whoever removes the item has to dispose of it
    // and need not unsubscribe.
    listenWhileAlive(this, SWORD_EVENTS, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const row = rowOf(SwordType.StarPart, this.part);
    if (!row) return;
    const { item, starLab, redPointImg } = this.parts;
    const star = App.ns.getStarPartGrade(this.part);
    // A finished part is measured against its own maximum, others against the star asked of the
    // parts of their sword. A part with 2 stars and a goal of 3 reads 2/3.
    const goal = star >= row.maxgrade ? row.maxgrade : App.ns.getStarPartNGrade(Number(row.p1));
    // The item that pays for the part also lends it its picture, which stays grey until the first
    // star.
    item.set({ data: new GoodsInfo(costOf(row).tid, 1), gray: star === 0 });
    starLab.set({
      text: star > 0 ? `${star}/${goal}` : Language.getString("familyboss23"),
      textColor: star > 0 ? colors.text : Color.D,
    });
    redPointImg.visible = newSwordChecks.nSStarPartRed(this.part);
  }
}
