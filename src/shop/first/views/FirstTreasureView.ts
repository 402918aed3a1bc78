/*
 * Shows one treasure of the first charge: a banner, a line of text on its state, a button to the
 * recharge screen and the list of its packs. The constructor fixes which treasure it is; initData
 * sets the picture and the tap, which don't change, and binds the events. Everything else is
 * worked out afresh in updateView from App.frcharge and the treasure's packs, so no earlier state
 * has to be undone.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, row, scroller, skin } from "@/engine";
import { GiftPackItem } from "@/shop/packs/GiftPackItem";
import { bodyText, page, pageBanner, smallPrimaryButton, spacing } from "@/widgets/theme";
import { chargeText } from "../chargeText";
import { treasurePacks } from "../rules";

class FirstTreasureItem extends GiftPackItem {
  /**
   * The default fills in for an undefined p1, so such a pack is titled as number 1.
   */
  protected override titleOf({ p1 = 1 }: GiftPackTemp): string {
    return Language.getString("first_treasure_pack", p1);
  }
}

const firstTreasureSkin = skin("FirstTreasureView", () => {
  const bannerImg = pageBanner();
  const descTxt = bodyText({ flex: 1 });
  const goBtn = smallPrimaryButton("sevencharge1");
  const packList = list({ renderer: FirstTreasureItem, gap: spacing.sm });
  return {
    root: page(bannerImg, row({ gap: spacing.md, minHeight: 44 }, descTxt, goBtn), scroller({ flex: 1 }, packList)),
    parts: { bannerImg, descTxt, goBtn, packList },
  };
});

/** A treasure: won by the total charge, it yields a pack on each day that follows. */
export class FirstTreasureView extends BaseUI<PartsOf<typeof firstTreasureSkin>> {
  constructor(private readonly treasure: number) {
    super("FirstTreasureView", firstTreasureSkin);
  }

  protected override initData(): void {
    const { bannerImg, goBtn } = this.parts;
    bannerImg.source = `firsttreasure_json.treasure_${this.treasure}_png`;
    this.onTap(goBtn, () => SwitchHelps.openRecharge());
    this.refreshOn([GEvent.FIRST_CHARGE_INFO, GEvent.GOODPACKAGE_UPDATE], this.updateView);
    // The events report later changes, so the first fill has to be asked for here.
    this.updateView();
  }

  private updateView(): void {
    const { treasure } = this;
    const { descTxt, goBtn, packList } = this.parts;
    const packs = treasurePacks(treasure);
    const isWon = App.frcharge.getTreasureShowTime(treasure) > 0;
    const day = App.frcharge.getTreasureCurDay(treasure);
    // With 7 packs, day 3 reads as open and day 8 as over. A day of 0 or less takes the "tomorrow"
    // text instead, and none of these is shown before the treasure is won.
    const openText = day > packs.length ? "first_treasure_over" : "first_treasure_open";
    const wonText = day > 0 ? openText : "first_treasure_tomorrow";
    goBtn.visible = !isWon;
    descTxt.richText = isWon ? Language.getString(wonText, day) : chargeText("first_treasure_locked", packs);
    // toSorted works on a copy, so the array from treasurePacks keeps its order. packSort is
    // passed detached from directBuy and must not rely on being called as its method.
    packList.items = packs.toSorted(App.directBuy.packSort);
  }
}
