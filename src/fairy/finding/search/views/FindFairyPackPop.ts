/*
 * Shows the packs that a fairy's stars have unlocked, and the star that unlocks the next. The star
 * is read anew at each update, so a rise while the pop-up is open adds packs at once.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { list, type PartsOf, scroller, skin } from "@/engine";
import { GiftPackItem } from "@/shop/packs/GiftPackItem";
import { popGroup } from "@/widgets/frame/PopGroup";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { caption, spacing } from "@/widgets/theme";
import { fairyPacks, nextPackStar } from "../../rules/packs";

const popSkin = skin("FindFairyPackPop", () => {
  const packList = list({ renderer: GiftPackItem, gap: spacing.sm });
  const nextTxt = caption({ textAlign: "center" });
  const frameGroup = popGroup("ff_packs", { width: 510 }, scroller({ maxHeight: 560 }, packList), nextTxt);
  return { root: frameGroup, parts: { frameGroup, packList, nextTxt } };
});

/** The packs that a fairy brings with her stars. */
export class FindFairyPackPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  private fairy = 0;

  constructor() {
    super("FindFairyPackPop", popSkin);
  }

  /**
   * Must run before initData, which already draws with this number.
   */
  override preData(fairy: number): void {
    this.fairy = fairy;
  }

  protected override initData(): void {
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, GEvent.FIND_FAIRY, ...HELD_COUNT_EVENTS], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { packList, nextTxt } = this.parts;
    const star = App.ff.getStarGrade(this.fairy);
    const next = nextPackStar(this.fairy, star);
    // With packs at stars 1, 5 and 10, star 5 lists two and names 10 as next. The comparator is
    // passed without its object, so it must not depend on being called as a method.
    packList.items = fairyPacks(this.fairy, star).toSorted(App.directBuy.fiaryRoadGiftSort2);
    // After the last pack there is no next star, and the line is emptied so that old words do not
    // remain.
    nextTxt.text = next ? Language.getString("ff_next_pack", next) : "";
  }
}
