/*
 * Sets up the treasure hub and the souls, which are one of the hub's own entries. `register` fills
 * the shared tables with red points, the growth owner, the reward button, jumps and the soul's
 * place; `start` then binds the main screen's button, which reads the entries that other systems
 * have added. Screens load on demand.
 */
import { raceButton } from "@/activity/races/views/raceButton";
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { pageLinks } from "@/advance/shared/pageLinks";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { bindSlot } from "@/mainui/bindSlot";
import { NoviceNodeTrump } from "./guideNodes";
import { SOUL_SWITCH, SoulType, TrumpJump } from "./protocol";
import { trumpChecks } from "./redPoints";
import { TrumpManager } from "./TrumpManager";
import { TrumpMsgProxy } from "./TrumpMsgProxy";
import { trumpDot, trumpEntries } from "./trumpEntries";
import { trumpRewardLink } from "./trumpRewards";
import type { TrumpSoulFrame } from "./views/soul/TrumpSoulFrame";
import type { TrumpFrame } from "./views/TrumpFrame";
import type { TrumpRewardFrame } from "./views/TrumpRewardFrame";

declare module "@/core/App" {
  interface AppMembers {
    trump: TrumpManager;
  }
}

/**
 * These types come from type-only imports, so the screens' code is still fetched by the loaders in
 * `frames`.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    TrumpFrame: TrumpFrame;
    TrumpSoulFrame: TrumpSoulFrame;
    TrumpRewardFrame: TrumpRewardFrame;
  }
}

const openTrumpFrame = openHelper({ screen: UIConst.TRUMP });
/**
 * Unlike the hub, the soul screen is bound to a switch of its own.
 */
const openTrumpSoulFrame = openHelper({ screen: "TrumpSoulFrame", switches: [SOUL_SWITCH], pageEvent: null });

export default defineFeature({
  models: () => ({ trump: TrumpManager.instance }),
  proxies: [TrumpMsgProxy],
  frames: {
    [UIConst.TRUMP]: () => import("./views/TrumpFrame"),
    TrumpRewardFrame: () => import("./views/TrumpRewardFrame"),
    TrumpSoulFrame: () => import("./views/soul/TrumpSoulFrame"),
  },
  guides: { [GuideId.Trump]: NoviceNodeTrump },
  register() {
    addRedPointChecks(trumpChecks);
    // A part's star is its grade, looked up under master type 308. A part never raised counts as
    // 0.
    addGrowthOwner(SoulType.Part, { star: (part) => App.trump.getGradeByMasAndSubType(SoulType.Part, part) });
    pageLinks.register("trumpRewardBtn", trumpRewardLink);
    functionEntries.register(SOUL_SWITCH, () => openTrumpSoulFrame());
    addJump(TrumpJump.hub, () => openTrumpFrame(), { page: UIConst.TRUMP });
    // The jump and the hub's entry below use the same check, so both agree on whether a soul can
    // grow.
    addJump(TrumpJump.souls, () => openTrumpSoulFrame(), {
      openType: SOUL_SWITCH,
      page: "TrumpSoulFrame",
      canGrow: trumpChecks.checkTrumpSoulRed,
    });
    trumpEntries.register("soul", {
      switchId: SOUL_SWITCH,
      open: openTrumpSoulFrame,
      // Adds up the souls alone: two souls at grades 3 and 2 give 5, whatever their parts have
      // reached.
      stars: () => App.trump.totalGrade(),
      redDot: { check: trumpChecks.checkTrumpSoulRed, events: TrumpManager.instance.events },
    });
  },
  // Kept apart from `register` because the lookup of "ride" runs at once. Before that system has
  // registered, it would find nothing and leave the button without its switch.
  start() {
    // Only now have all the systems taken their places.
    bindSlot("talismanBtn", {
      // The first of them to open.
      lockedBy: trumpEntries.find("ride")?.switchId,
      cls: raceButton(() => trumpEntries.values()),
      // Wrapped so that nothing the click passes along reaches the opener as an argument.
      click: () => openTrumpFrame(),
      dot: trumpDot,
    });
  },
});
