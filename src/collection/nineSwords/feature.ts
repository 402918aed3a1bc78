/*
 * Plugs the swords into the rest of the game: it supplies the model, the message proxy and the
 * screens, and its register step hands callbacks to the shared registries for red dots, links, bar
 * buttons, rankings, growth and chat. The callbacks read the one manager instance when they are
 * called, so they see the grades as last pushed. The module declarations add the matching names to
 * shared interfaces, so that those names are type-checked elsewhere.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries } from "@/core/switches/SwitchHelps";
import { MS_PER_SECOND } from "@/core/time/units";
import { sumOf } from "@/core/utils/lists";
import { addBarButton } from "@/mainui/addBarButton";
import { chatShows } from "@/social/chat/chatLinks";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { RANK_EVENTS, rankChecks } from "@/social/ranks/redPoints";
import { NINE_SWORD_EVENTS, NineFairySwordManager } from "./NineFairySwordManager";
import { NineFairySwordMsgProxy } from "./NineFairySwordMsgProxy";
import { NINE_SWORD_JUMP, NINE_SWORD_SWITCH, NINE_SWORDS, SWORD_RANK_REWARDS } from "./protocol";
import { nineSwordChecks, swordsDot } from "./redPoints";
import { nineSwordArt } from "./swordArt";
import type { NineFairySwordFrame } from "./views/NineFairySwordFrame";
import type { NineFairySwordShowFrame } from "./views/NineFairySwordShowFrame";
import type { NineFSwordChatShowPop } from "./views/NineFSwordChatShowPop";

declare module "@/core/App" {
  interface AppMembers {
    nfs: NineFairySwordManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    NineFairySwordFrame: NineFairySwordFrame;
    NineFairySwordShowFrame: NineFairySwordShowFrame;
  }
  interface Popups {
    NineFSwordChatShowPop: NineFSwordChatShowPop;
  }
}

declare module "@/social/profile/OtherPlayerVo" {
  interface OtherPlayerInfo {
    /** The grades of the nine-fairy swords, by son type. */
    nineis?: Record<number, number>;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openNineFairySwordFrame(): void;
    openNineFairySwordShow(): void;
  }
}

/**
 * Both open helpers and both bar buttons share this list, so they depend on the same switch.
 */
const switches = [NINE_SWORD_SWITCH];
const openNineFairySwordFrame = openHelper({ screen: "NineFairySwordFrame", switches });
const openNineFairySwordShow = openHelper({ screen: "NineFairySwordShowFrame", switches });

export default defineFeature({
  models: () => ({ nfs: NineFairySwordManager.instance }),
  proxies: [NineFairySwordMsgProxy],
  frames: {
    // The views are loaded on demand. Their imports above are type-only and vanish at run time; a
    // plain import there would pull the screens in with this module.
    NineFairySwordFrame: () => import("./views/NineFairySwordFrame"),
    NineFairySwordShowFrame: () => import("./views/NineFairySwordShowFrame"),
  },
  popups: { NineFSwordChatShowPop: () => import("./views/NineFSwordChatShowPop") },
  register() {
    const { instance: swords } = NineFairySwordManager;
    addRedPointChecks(nineSwordChecks);
    addOpenHelpers({ openNineFairySwordFrame, openNineFairySwordShow });
    functionEntries.register(NINE_SWORD_SWITCH, () => openNineFairySwordShow());
    addJump(NINE_SWORD_JUMP, () => openNineFairySwordFrame(), {
      openType: NINE_SWORD_SWITCH,
      page: "NineFairySwordFrame",
      canGrow: nineSwordChecks.CheckNineFSwordUpStarRP,
    });
    addBarButton("chat", {
      type: "ninefairysword",
      switches,
      // This button needs one unlocked sword, and the top one needs one still locked. With none
      // unlocked only the top one passes its check, with some both do, and with all only this one.
      check: () => swords.getActNum() > 0,
      recheckOn: NINE_SWORD_EVENTS,
      click: () => openNineFairySwordFrame(),
      dot: swordsDot,
    });
    addBarButton("top", {
      type: "nineFSword",
      switches,
      check: () => !swords.isAllAct,
      recheckOn: NINE_SWORD_EVENTS,
      click: () => openNineFairySwordShow(),
      dot: {
        // The dot covers both steps of unlocking: a sword that is ready, or a task on the way to
        // it that can be claimed.
        check: () => nineSwordChecks.CheckNineFSwordActRP() || nineSwordChecks.CheckNineFSwordTaskRp(),
        events: NINE_SWORD_EVENTS,
      },
      attention: true,
    });
    addRankMode(RankType.NINEFAIRYSWORD_RANK, {
      title: "nfs_ranks",
      score: "nfs_power",
      rewards: SWORD_RANK_REWARDS,
      isGlobal: true,
      // The manager keeps milliseconds and the ranking wants seconds, so 90000 becomes 90. An
      // unknown time stays 0.
      endSecond: () => swords.endTime / MS_PER_SECOND,
      redDot: { check: () => rankChecks.checkGloriousRPByType(RankType.NINEFAIRYSWORD_RANK), events: RANK_EVENTS },
    });
    addGrowthOwner(NINE_SWORDS, {
      events: NINE_SWORD_EVENTS,
      look: { part: "w" },
      star: (sword) => swords.getGrade(sword),
      starPower: () => swords.gradeInfo.cap ?? 0,
      // Each unlocked sword brings two sets of attributes, the one that grows and its special
      // effect. A set that is missing or lacks god force adds 0.
      godForce: () => sumOf(swords.allAttrs(), (attrs) => attrs?.god_force ?? 0),
      // The grade is passed on so that a sword can be shown at another grade than the player's:
      // grade 3 gives a rate of 0.8 + 0.2 * 3 = 1.4.
      shownAttrs: (sword, grade) => swords.swordAttrs(sword, grade),
      nameIcon: (_icon, sword) => nineSwordArt.getNineFairySwordName(sword),
      cardIcon: (_icon, sword) => nineSwordArt.getNineFairySwordCard(sword),
    });
    // The sword and grade come from the chat item, not from the player's record. The void drops
    // the result of showPopup.
    chatShows.register(NINE_SWORDS, ({ item }) => void App.ui.showPopup("NineFSwordChatShowPop", item?.st, item?.gr));
  },
});
