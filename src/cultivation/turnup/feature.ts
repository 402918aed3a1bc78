/*
 * Plugs the hero's growth pages into the rest of the game: the manager, the message proxy, the
 * lazily loaded screens, the guides and the entry points. The module declarations add this
 * feature's names to shared interfaces, so that callers elsewhere are type-checked without
 * importing it. At run time, register fills the shared registries and slots with functions that
 * look up App.turnup when they are called, and start binds the main button.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { turnupStepSlot } from "@/core/switches/chatGates";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { taskReminders, turnUpReadySlot } from "@/guide/task/taskSlots";
import { bindSlot } from "@/mainui/bindSlot";
import { addEffectNames } from "@/widgets/effects/EffectData";
import { hubRedDot } from "@/widgets/kit/hubTabs";
import { NoviceNodeRebirth, NoviceNodeRebirthPreview } from "./guideNodes";
import { TurnupJump, TurnupSwitch, TurnupTab, TurnupTrack } from "./protocol";
import { canBeReborn, REBIRTH_EVENTS, turnupChecks } from "./redPoints";
import { godPowerAttrs } from "./rules/rebirth";
import { TurnupManager } from "./TurnupManager";
import { TurnupMsgProxy } from "./TurnupMsgProxy";
import { TurnupEffect } from "./turnupArt";
import { addTurnupTabs } from "./turnupTabs";
import type { TurnupFucFrame } from "./views/packs/TurnupFucFrame";
import type { TurnupPackageFrame } from "./views/packs/TurnupPackageFrame";
import type { StarSpiritSkillPop } from "./views/spirits/StarSpiritSkillPop";
import type { TurnupFrame } from "./views/TurnupFrame";

/**
 * An interface can extend a named object type but not a bare typeof expression, hence these two
 * aliases for the declarations below.
 */
type TurnupChecks = typeof turnupChecks;
type TurnupEffects = typeof TurnupEffect;

declare module "@/core/App" {
  interface AppMembers {
    turnup: TurnupManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /**
     * Each tuple lists the arguments of an event. The empty ones carry no data, so listeners have
     * to read the new state from App.turnup.
     */
    TURNUPHOUSE_INFOUPDATE: [];
    LINGGEN_INFO: [];
    SEARCH_FAIRY: [];
    /** A collection has brought a copy of a star spirit. */
    XINGLING_DROW: [spirit: number | undefined];
    /** A rebirth has been told, after which its pack may be offered. */
    XIUXIANGIFT_POP: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends TurnupChecks {}
}
declare module "@/widgets/effects/EffectData" {
  interface EffectNames extends TurnupEffects {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    /**
     * The view types come in through type-only imports, which vanish at run time and so do not
     * defeat the lazy loading of the screens.
     */
    TurnupFrame: TurnupFrame;
    TurnupFucFrame: TurnupFucFrame;
    TurnupPackageFrame: TurnupPackageFrame;
  }
  interface Popups {
    StarSpiritSkillPop: StarSpiritSkillPop;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** @param house A house to go on to, on the page of the houses. */
    openTurnup(page?: number, house?: number): void;
    openTurnupFuc(): void;
    openTurnupPackage(): void;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /** After the frame's controls: the preview button of the page of rebirth. */
    [GuideView.Turnup]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, previewBtn: DisplayObject];
    /** The break-through, and the claim of the first finished task. */
    [GuideView.Rebirth]: [step: 1 | 2, control: DisplayObject];
    [GuideView.RebirthPreviewPop]: [step: 1, claimBtn: DisplayObject, closeBtn: DisplayObject];
    [GuideView.TurnupPackage]: [step: 1, tabs: ToggleButtonGroup];
  }
}

/** The further switches of the pages, also of those that other features register. */
const PAGES = { 1: 346, 2: TurnupSwitch.Houses, 3: TurnupSwitch.Roots, 4: 174, 5: TurnupSwitch.Fairies };

/**
 * One entry per page that can be jumped to; the pages Devour and Talent have none here. The switch
 * id serves both as the jump's condition and as the key of the function entry, so it must fit the
 * page beside it. Houses and Fairies leave out canGrow, which then reaches addJump as undefined.
 */
const PAGE_JUMPS: readonly [jump: number, page: number, switchId: number, canGrow?: () => boolean][] = [
  [TurnupJump.Rebirth, TurnupTab.Rebirth, TurnupSwitch.Main, turnupChecks.checkTurnRebirthTogRed],
  [TurnupJump.Houses, TurnupTab.Houses, TurnupSwitch.Houses],
  [TurnupJump.Roots, TurnupTab.Roots, TurnupSwitch.Roots, turnupChecks.checkLinggenRP],
  [TurnupJump.Fairies, TurnupTab.Fairies, TurnupSwitch.Fairies],
];

export default defineFeature({
  models: () => ({ turnup: TurnupManager.instance }),
  proxies: [TurnupMsgProxy],
  frames: {
    // The import runs inside a function, so the view's code is fetched when the loader is called
    // and not when the feature is defined.
    [UIConst.TURNUP]: () => import("./views/TurnupFrame"),
    [UIConst.TURNUP_FUC]: () => import("./views/packs/TurnupFucFrame"),
    [UIConst.TURNUP_PACKAGE]: () => import("./views/packs/TurnupPackageFrame"),
  },
  popups: { StarSpiritSkillPop: () => import("./views/spirits/StarSpiritSkillPop") },
  guides: { [GuideId.Rebirth]: NoviceNodeRebirth, [GuideId.RebirthPreview]: NoviceNodeRebirthPreview },
  register() {
    addEffectNames(TurnupEffect);
    addRedPointChecks(turnupChecks);
    addTurnupTabs();
    // The text is worked out on request and is undefined unless the main switch is open and a
    // rebirth is possible. A condition that depends on further state needs its event in
    // REBIRTH_EVENTS as well.
    taskReminders.register("rebirth", {
      text: () =>
        isopen(TurnupSwitch.Main, false) && canBeReborn() ? Language.getString("rebirth_reminder") : undefined,
      events: REBIRTH_EVENTS,
    });
    // A slot lets other code ask for the step text without importing this feature.
    turnupStepSlot.fill((grade) => App.turnup.getTurnupStepByGrade(grade));
    turnUpReadySlot.fill(() => App.turnup.hasReciveData);
    addGrowthOwner(TurnupTrack.RootStar, { star: (root) => App.turnup.getLinggenStarByStype(root) });
    // For this track the star is the house's vein grade, which getThouseGrade gives as 1 while the
    // server has sent none.
    addGrowthOwner(TurnupTrack.Vein, { star: (house) => App.turnup.getThouseGrade(house) });
    // Without an attribute row for the current rebirth grade, the force counts as 0.
    addGrowthOwner(TurnupTrack.GodPower, {
      godForce: () => godPowerAttrs(App.player.revolveLifeInfo.grade)?.god_force ?? 0,
    });
    // PAGES has no key for page 0, so the page of rebirth adds no switch to Main. Page 2 adds
    // TurnupSwitch.Houses, for example.
    addOpenHelpers({
      openTurnup: openHelper({ screen: UIConst.TURNUP, switches: [TurnupSwitch.Main], pages: PAGES }),
      openTurnupFuc: openHelper({ screen: UIConst.TURNUP_FUC, switches: [TurnupSwitch.Main] }),
      openTurnupPackage: openHelper({ screen: UIConst.TURNUP_PACKAGE, switches: [TurnupSwitch.RealmPacks] }),
    });
    for (const [jump, page, openType, canGrow] of PAGE_JUMPS) {
      // Each pass makes its own function with its own page: the entry for Houses ties jump 3202
      // and switch 254 to openTurnup(2). The helper is looked up on the call, not here.
      const open = () => SwitchHelps.openTurnup(page);
      addJump(jump, open, { openType, page: UIConst.TURNUP, canGrow });
      functionEntries.register(openType, open);
    }
  },
  start() {
    bindSlot("fairyBtn", {
      switches: [TurnupSwitch.Main],
      // The arrow function keeps whatever the click passes from being taken for the page argument.
      click: () => SwitchHelps.openTurnup(),
      dot: hubRedDot(UIConst.TURNUP),
    });
  },
});
