/*
 * Shows five gifts and offers the activation of the jewel bowl for ACTIVATION_PRICE. A press on
 * the button only sends the request. The frame moves on when JBOWL_TICKEYINFO arrives and
 * App.jewelbowl.isActived is true by then; otherwise it stays as it is.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { list, type PartsOf, row, skin } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { costLine } from "@/widgets/kit/CostLine";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { footer, page, primaryButton, spacing } from "@/widgets/theme";
import { JBOWL_BANNER } from "../bowlArt";
import { JewelBowlMsgProxy } from "../JewelBowlMsgProxy";
import { JBOWL_SEEN, JBowlOp } from "../protocol";
import { ACTIVATION_PRICE } from "../rules";
import { JewelBowlBtnItem } from "./JewelBowlBtnItem";

/**
 * Each number is handed to one JewelBowlBtnItem as its data, so the length of this array sets how
 * many rows the list has.
 */
const GIFTS = [1, 2, 3, 4, 5];

const jewelBowlSkin = skin("JewelBowlFrame", () => {
  const price = costLine();
  const giftList = list({ renderer: JewelBowlBtnItem, gap: spacing.sm, flex: 1 });
  const activeBtn = primaryButton("jewelbowl_activate");
  const frameGroup = fullFrame(
    "jewelbowl_title",
    page(
      bannerView({ alignSelf: "center", type: JBOWL_BANNER.intro }),
      giftList,
      row({ justify: "center" }, price),
      footer(activeBtn),
    ),
  );
  return { root: frameGroup, parts: { frameGroup, giftList, price, activeBtn } };
});

/** What the jewel bowl holds, for those who have yet to activate it. */
export class JewelBowlFrame extends BaseFrame<PartsOf<typeof jewelBowlSkin>> {
  constructor(id: string) {
    super(id, jewelBowlSkin);
  }

  protected override initData(): void {
    const { giftList, price, activeBtn } = this.parts;
    giftList.items = GIFTS;
    giftList.selectedIndex = 0;
    // The flag is set before the event goes out, so that whoever checks the red dot again on
    // DAY_HIDE_RED already finds the bowl marked as seen.
    App.funny.setClickFlag(JBOWL_SEEN);
    DispatcherManager.dispatch(GEvent.DAY_HIDE_RED);
    price.cost = ACTIVATION_PRICE;
    // The cost is set first, and the action bound here sends Activate without touching the screen.
    price.bind(activeBtn, () => JewelBowlMsgProxy.sendTickey(JBowlOp.Activate), { redDot: false });
    this.addGevent(GEvent.JBOWL_TICKEYINFO, () => {
      // The way back from there must not lead here again.
      if (App.jewelbowl.isActived) App.ui.openAfresh(() => App.ui.open("JBowlOpenFrame"));
    });
  }
}
