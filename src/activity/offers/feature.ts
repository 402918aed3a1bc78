/*
 * Puts two groups of offers on the top bar, each with a frame of its own, and gives their two
 * activity types a common page. The buttons, their dots and their icons read the lists in
 * `App.funny` and are tied to the same two events. Special offers follow their own dot rule,
 * `hasSpecialOffer`, on the page as well as on the button; the other button uses the general
 * `activityRedPoint`.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addBarButton } from "@/mainui/addBarButton";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { activityRedPoint } from "../frame/activityRedPoint";
import { isAllowed } from "../frame/listedActivities";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";
import { TierStatus } from "../model/protocol";
import type { SpecialOfferFrame, XiuXianPackFrame } from "./views/offerFrames";

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    SpecialOfferFrame: SpecialOfferFrame;
    XiuXianPackFrame: XiuXianPackFrame;
  }
}

const events = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE];
const page = lazyPage("BasePackView", () => import("../purchase/views/BasePackView"));

/** A free offer waits although nothing has been reached for it. */
const hasSpecialOffer = ({ bagList }: FunnyVo) =>
  bagList.some(
    (tier) =>
      tier.status === TierStatus.Claimable ||
      (tier.status === TierStatus.Unmet && tier.getConditionInfo()?.value === 0),
  );

export default defineFeature({
  frames: {
    SpecialOfferFrame: () => import("./views/offerFrames"),
    XiuXianPackFrame: () => import("./views/offerFrames"),
  },
  register() {
    // An unmet tier whose condition value is 0 lights the special dot, one with value 6 does not.
    // A tier without condition info gives undefined, which is not 0, and stays dark unless it is
    // claimable.
    addActivityPages({
      [ActivityType.SpecialOffer]: { page, redDot: hasSpecialOffer },
      [ActivityType.CultivationPack]: { page },
    });
    addBarButton("top", {
      type: "special_offer",
      // One allowed activity is enough; an empty list gives false.
      check: () => App.funny.specialOfferList.some(isAllowed),
      recheckOn: events,
      click: () => void App.ui.open("SpecialOfferFrame"),
      dot: { check: () => App.funny.specialOfferList.some(hasSpecialOffer), events },
      // The first record names the icon. `||` turns an empty name into undefined too, just like a
      // missing record.
      icon: () => App.funny.specialOfferList[0]?.backname || undefined,
      events,
    });
    addBarButton("top", {
      type: "xiu_xian_pack1",
      check: () => App.funny.xiuXianList.some(isAllowed),
      recheckOn: events,
      click: () => void App.ui.open("XiuXianPackFrame"),
      dot: { check: () => App.funny.xiuXianList.some(activityRedPoint), events },
      icon: () => App.funny.xiuXianList[0]?.backname || undefined,
      events,
    });
  },
});
