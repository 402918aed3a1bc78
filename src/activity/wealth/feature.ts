/*
 * Registers the wealth activities with the shared parts of the game: red dots, activity pages,
 * draw pages, rankings and buttons on the top bar. Activities of the common frame open through
 * `openNewWealth`, which brings up the tab for a type. The gift stands apart, with `openGift` and
 * a bar button of its own. Most of what is registered is a function, so activity data is looked up
 * when it is asked for and may still be absent at registration.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { drawPages } from "@/draw/shared/drawPages";
import { isInItems } from "@/draw/shared/prices";
import { addBarButton } from "@/mainui/addBarButton";
import { isButtonDue } from "@/mainui/isButtonDue";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode, leastToRank } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ACTIVITY_EVENTS, activitiesDot } from "../frame/activityRedPoint";
import { ActivityType } from "../model/ActivityType";
import { raceRewards } from "../races/raceRewards";
import { teamBuyPage } from "../teamBuy/teamBuyPage";
import { wealthOffer } from "./rules";
import type { NewWealthFrame } from "./views/NewWealthFrame";
import { wealthActivities } from "./wealthActivities";

/**
 * These declarations merge into the shared interface for the type checker alone. The functions
 * behind the names are added in `register`.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether tickets pay for a draw at the wealth god's. */
    wealthGodRP(): boolean;
    /** Whether anything waits in his frame. */
    checkNewWealthRp(): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    NewWealthFrame: NewWealthFrame;
  }
}

/**
 * Looks at the price of a single draw. Being able to pay is not enough: an offer in jade leaves
 * the dot dark, so it marks tickets waiting to be used.
 */
function wealthGodRP(): boolean {
  const activity = App.funny.wealthGodDrawVo;
  if (!activity?.isProcessing) return false;
  const offer = wealthOffer(activity.p4, 1, (tid) => App.goods.getSpendableCount(tid));
  return offer?.affordable === true && isInItems(offer);
}

const newWealthDot = activitiesDot(wealthActivities);

/**
 * A type of 0 asks for no particular tab. With no activity to show there is a notice instead of an
 * empty frame.
 */
function openNewWealth(type = 0): void {
  if (wealthActivities().length === 0) showTip("public035");
  else if (!App.ui.updateFrame("NewWealthFrame", [type])) App.ui.open("NewWealthFrame", type);
}

/** Links to an activity lead to its tab. */
const within = (type: number) => ({ open: () => openNewWealth(type), isOpen: () => isButtonDue("top", "new_wealth") });
const openGift = () => SwitchHelps.openFunnyTypes([ActivityType.WealthGift]);
const RECHECK_ON = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE];

export default defineFeature({
  frames: { NewWealthFrame: () => import("./views/NewWealthFrame") },
  register() {
    addRedPointChecks({ wealthGodRP, checkNewWealthRp: newWealthDot.check });
    addActivityPages({
      [ActivityType.WealthGodDraw]: {
        ...within(ActivityType.WealthGodDraw),
        page: lazyPage("WealthGodDrawView", () => import("./views/WealthGodDrawView")),
        redDot: wealthGodRP,
      },
      [ActivityType.WealthExchange]: {
        ...within(ActivityType.WealthExchange),
        page: lazyPage("NewWealthChangeView", () => import("./views/NewWealthChangeView")),
        // A plain false, so coins that would buy something do not light a dot.
        redDot: () => false,
      },
      [ActivityType.WealthGroupBuy]: { ...within(ActivityType.WealthGroupBuy), ...teamBuyPage },
      [ActivityType.WealthDayCharge]: {
        ...within(ActivityType.WealthDayCharge),
        page: lazyPage("RechargeTiersView", () => import("../tiers/views/RechargeTiersView")),
      },
      [ActivityType.WealthLogin]: within(ActivityType.WealthLogin),
      [ActivityType.WealthCrossRank]: { ...within(ActivityType.WealthCrossRank), redDot: () => false },
      [ActivityType.WealthGift]: {
        page: lazyPage("WealthgodGiftView", () => import("./views/WealthgodGiftView")),
        redDot: () => false,
        open: openGift,
        // The gift hangs on the "wealth" button, unlike the pages that use `within` and follow
        // "new_wealth".
        isOpen: () => isButtonDue("top", "wealth"),
      },
    });
    drawPages.register(ActivityType.WealthGift, openGift);
    drawPages.register(ActivityType.WealthGodDraw, () => openNewWealth(ActivityType.WealthGodDraw));
    addRankMode(RankType.WEALTH_GIFT_RANK, {
      title: "wealth_gift_rank",
      score: "wealth_gift_draws",
      rewards: raceRewards(RankType.WEALTH_GIFT_RANK),
      // Looked up on each call, so the ranking follows the current activity and gets undefined
      // when there is none.
      endSecond: () => App.funny.getFunny10194()?.showEnd,
      limit: () => leastToRank("wealth_gift_draws", App.funny.getFunny10194()?.p2),
    });
    addRankMode(RankType.WEALTH_CROSS_RANK, {
      title: "wealth_cross_rank",
      score: "wealth_draws",
      rewards: raceRewards(RankType.WEALTH_CROSS_RANK),
      endSecond: () => App.funny.getExistFunnyVoByType(ActivityType.WealthCrossRank)?.showEnd,
      isGlobal: true,
    });
    addBarButton("top", {
      type: "wealth",
      check: () => App.funny.wealthVo !== undefined,
      recheckOn: RECHECK_ON,
      click: openGift,
    });
    addBarButton("top", {
      type: "new_wealth",
      check: () => wealthActivities().length > 0,
      recheckOn: RECHECK_ON,
      click: () => openNewWealth(),
      dot: newWealthDot,
      events: ACTIVITY_EVENTS,
      // The special icon is named for as long as a `WealthCrossRank` activity exists.
      icon: () =>
        App.funny.getExistFunnyVoByType(ActivityType.WealthCrossRank) === undefined ? undefined : "new_wealth_cross",
    });
  },
});
