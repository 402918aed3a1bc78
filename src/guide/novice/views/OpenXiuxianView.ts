/*
 * Shows the novice award in a pop-up and sends the claim for it. A tap on the layer and the end of
 * a timer lead to the same `claim`, which sends a request and leaves the window as it is. The
 * answer comes back as an event, and the window goes once the award counts as claimed. Its removal
 * then sets off the opening of the next feature, if the switch for that is open.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { openConditionsOf } from "@/core/switches/rules";
import { isopen } from "@/core/switches/switchTests";
import { ClockManager } from "@/core/time/ClockManager";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, footer, insetPanel, popBanner, primaryButton } from "@/widgets/theme";
import { OpenXiuxianMsgProxy } from "../OpenXiuxianMsgProxy";
import { AWARD_BUTTON, DEMON_DISPLAY_SWITCH } from "../protocol";
import { noviceAward } from "../rules";

const AUTO_CLAIM_MS = 10_000;

const openXiuxianSkin = skin("OpenXiuxianView", () => {
  const rewards = rewardStrip({ goods: noviceAward(), touchChildren: false });
  const message = bodyText("xiuxian_desc", { textAlign: "center" });
  const openBtn = primaryButton("xiuxian_open");
  const frameGroup = popGroup(
    "xiuxian_title",
    popBanner(IconManager.getBannerImg(AWARD_BUTTON)),
    message,
    insetPanel(rewards),
    footer(openBtn),
  );
  return { root: frameGroup, parts: { frameGroup, openBtn } };
});

/** The novice award. Any tap claims it, also the one beside the window that closes it, and so does waiting. */
export class OpenXiuxianView extends BasePopFrame<PartsOf<typeof openXiuxianSkin>> {
  constructor() {
    super("OpenXiuxianView", openXiuxianSkin);
  }

  protected override initEvent(): void {
    // Before the backdrop hears of the tap.
    this.addEnginEvent(App.layer, "tap", this.claim, this, true);
    this.addGevent(GEvent.OPEN_XIUXIAN_INFO, () => {
      if (App.openxiuxian.isClaimed) this.dispose();
    });
  }

  protected override initData(): void {
    // A timer that ends after the claim has gone through sends nothing, since `claim` asks
    // `isClaimed` first.
    ClockManager.setTimeout(this.claim, this, AUTO_CLAIM_MS);
  }

  protected override removeEvent(): void {
    if (!isopen(DEMON_DISPLAY_SWITCH, false)) return;
    // Set before `openNewFeature` is called. `slice` keeps the first condition, and an empty list
    // stays empty instead of holding undefined.
    App.openfeatures.openTemp = openConditionsOf(DEMON_DISPLAY_SWITCH).slice(0, 1);
    App.openfeatures.openNewFeature();
  }

  private claim(): void {
    if (!App.openxiuxian.isClaimed) OpenXiuxianMsgProxy.sendOpenFunc();
  }
}
