/*
 * Registers the flower event with the client's shared registries: model, message proxy, lazily
 * loaded screens, red-dot checks, activity pages, rank modes and two entry buttons. Most of the
 * values handed over are functions, so the activity, the gifts and the texts are read when a
 * registry calls them and not while `register` runs. The ways to the sending popup in this feature
 * meet in `openFlowerSendPop`, which is itself registered here. The module declarations only tell
 * the compiler about these entries, so a renamed key has to change in both places.
 */
import { addActivityPages } from "@/activity/frame/activityPages";
import { ActivityType } from "@/activity/model/ActivityType";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { anyDot, LIT } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { addBarButton } from "@/mainui/addBarButton";
import { bindSlot } from "@/mainui/bindSlot";
import { lazyPage } from "@/widgets/kit/Tab";
import { FRIEND_SWITCH } from "../friends/rules";
import { ranksDot } from "../ranks/kit/ranksDot";
import { RankType } from "../ranks/RankType";
import { addRankMode } from "../ranks/rankModes";
import { FlowerMsgProxy } from "./FlowerMsgProxy";
import { FlowerRankManager } from "./FlowerRankManager";
import { flowerChecks, flowerDot } from "./flowerChecks";
import { FLOWER_REWARDS } from "./rules";
import type { FlowerGiftFrame } from "./views/FlowerGiftFrame";
import type { FlowerRankFrame } from "./views/FlowerRankFrame";
import type { FlowerRankSendPop } from "./views/FlowerRankSendPop";

/**
 * An interface can extend a named type but not a `typeof` expression, hence this alias.
 */
type FlowerChecks = typeof flowerChecks;

declare module "@/core/App" {
  interface AppMembers {
    flower: FlowerRankManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /**
     * The empty tuple means that the event carries no arguments; listeners read the gifts from the
     * model.
     */
    FLOWER_GIFT_INFO: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends FlowerChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Without a friend, the player chooses one; whoever sent flowers last is suggested. */
    openFlowerSendPop(friend?: { uid: number }): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FlowerGiftFrame: FlowerGiftFrame;
    FlowerRankFrame: FlowerRankFrame;
  }
  interface Popups {
    FlowerRankSendPop: FlowerRankSendPop;
  }
}

/**
 * Both buttons are checked again on these. The gift event matters to the slot, whose condition
 * counts the gifts.
 */
const EVENTS = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE, GEvent.FLOWER_GIFT_INFO] as const;
/**
 * Feeds the rank modes and the dot of the bar button. A type added here also needs an entry in
 * `FLOWER_REWARDS`, which is indexed by it.
 */
const lists = [
  { type: RankType.FLOWER_SP_RANK, title: "flower_list_sent", howKey: "flowerrank_18", speech: "flower_say_sent" },
  { type: RankType.FLOWER_LT_RANK, title: "flower_list_got", howKey: "flowerrank_19", speech: "flower_say_got" },
] as const;

export default defineFeature({
  models: () => ({ flower: FlowerRankManager.instance }),
  proxies: [FlowerMsgProxy],
  frames: {
    // The view classes are imported above as types only, which are erased, so these imports are
    // what loads their code.
    FlowerRankFrame: () => import("./views/FlowerRankFrame"),
    FlowerGiftFrame: () => import("./views/FlowerGiftFrame"),
  },
  popups: { FlowerRankSendPop: () => import("./views/FlowerRankSendPop") },
  register() {
    addRedPointChecks(flowerChecks);
    addActivityPages({
      [ActivityType.FlowerDayGift]: { page: lazyPage("FlowerDayGift", () => import("./views/FlowerDayGift")) },
      [ActivityType.FlowerGiftRank]: {
        page: lazyPage("FlowerGiftRankView", () => import("./views/FlowerGiftRankView")),
        goTo: () => SwitchHelps.openFlowerSendPop(),
      },
      [ActivityType.FlowerTargets]: { goTo: () => SwitchHelps.openFlowerSendPop() },
      [ActivityType.FlowerTasks]: { goTo: () => SwitchHelps.openFlowerSendPop() },
    });
    addOpenHelpers({ openFlowerSendPop: (friend) => void App.ui.showPopup("FlowerRankSendPop", friend) });
    for (const { type, title, howKey, speech } of lists) {
      addRankMode(type, {
        title,
        speech,
        score: "flowerrank_7",
        rewards: FLOWER_REWARDS[type],
        // Gives an empty text once the activity is missing or no longer in process.
        limit: () => (App.funny.getFlowerMainVo()?.isProcessing ? Language.getString(howKey) : ""),
        endSecond: () => App.funny.getFlowerMainVo()?.showEnd,
      });
    }
    addBarButton("top", {
      type: "flower",
      switches: [FRIEND_SWITCH],
      // The activity itself is the condition: the button does not ask for `isProcessing`, unlike
      // the dot for sending.
      check: () => App.funny.getFlowerMainVo(),
      recheckOn: EVENTS,
      click: () => void App.ui.open("FlowerRankFrame"),
      dot: anyDot(flowerDot, ranksDot(...lists.map(({ type }) => type))),
    });
    bindSlot("flowerBtn", {
      // No activity, no gifts and an empty gift list all end up falsy, so the slot needs a
      // campaign on the way and at least one gift.
      check: () => App.campaign.isOnTheWay && App.flower.getGift(App.funny.getFlowerMainVo())?.length,
      recheckOn: [...EVENTS, QVEvent.SCENE_SWITCH, GEvent.BATTLE_UI_CHANGE],
      click: () => SwitchHelps.openFlowerSendPop(),
      dot: LIT,
    });
  },
});
