/*
 * Plugs forging into the rest of the game: its model, proxy, screens, guide, red points, formula,
 * condition, links and tip sections. The module declarations extend the shared interfaces, so
 * callers elsewhere get types for what register adds at run time; the two have to be kept in step.
 * Screens and tip blocks are loaded through dynamic imports, and the view types above are
 * type-only imports, so registering the feature does not load the views.
 */
import { addFormulas } from "@/battle/formulas/ComputeFormula";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { BagType } from "@/core/goods/BagType";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, ToggleButtonGroup } from "@/engine";
import { equipTipSections } from "@/items/tips/tipSlots";
import { bindSlot } from "@/mainui/bindSlot";
import { ForgingManager } from "./ForgingManager";
import { ForgingMsgProxy } from "./ForgingMsgProxy";
import { NoviceNodeForging } from "./guideNodes";
import { gradeOfAll } from "./masters";
import { FORGED_CONDITION, ForgingJump, ForgingPage, ForgingSwitch } from "./protocol";
import { forgingChecks, forgingDot } from "./redPoints";
import { getNeedEisByGrade, positionOf } from "./rules";
import type { ForgingFrame } from "./views/ForgingFrame";
import type { StoreMasterFrame } from "./views/masterFrames";

type ForgingChecks = typeof forgingChecks;

declare module "@/battle/formulas/ComputeFormula" {
  interface Formulas {
    getNeedEisByGrade: typeof getNeedEisByGrade;
  }
}
declare module "@/core/App" {
  interface AppMembers {
    forg: ForgingManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    FORGING_ST_UPDATE: [];
    FORGING_MASTER_UPDATE: [];
    STONE_UPDATE: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  // Takes its members from the type of forgingChecks, so a check added there is typed here without
  // further edits.
  interface RedPointChecks extends ForgingChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openForgingFrame(page?: number): void;
    openStoreMasterFrame(kind: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ForgingFrame: ForgingFrame;
  }
  interface Popups {
    StoreMasterFrame: StoreMasterFrame;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /** The frame's controls, a page's one-key button, and that it has been tapped. */
    [GuideView.Forging]:
      | [step: 1, tabs: ToggleButtonGroup, closeBtn: DisplayObject | undefined]
      | [step: 2, oneKeyBtn: DisplayObject]
      | [step: 3];
  }
}

/** Forging belongs to the part, so only the piece worn there shows it. */
const isForged = (piece: GoodsInfo) => piece.btype === BagType.WornEquipment && positionOf(piece.sonType) > 0;

function addTipSections(): void {
  equipTipSections.register("gems", async (piece, uid) => {
    // Gems are left out when a uid is given, when the piece is not a worn one with a forging
    // position, or while the gem switch is closed. Returning undefined before the import also
    // avoids loading the block for nothing.
    if (uid || !isForged(piece) || !SwitchHelps.isopen(ForgingSwitch.Gems, false)) return undefined;
    const { gemBlock } = await import("./views/ForgingEquipTipsItem");
    return gemBlock(positionOf(piece.sonType));
  });
  equipTipSections.register("evo", async (piece, uid) => {
    // With a uid the piece is not tested and the block is built for that uid. Without one, the
    // piece has to be worn and have a position.
    if (!uid && !isForged(piece)) return undefined;
    const { stoneMasterBlock } = await import("./views/StoreEvoEquipTips");
    return stoneMasterBlock(uid);
  });
}

/**
 * The keys match those of ForgingPage, ForgingSwitch and ForgingJump, because the loop in
 * addWaysIn indexes all four with the same name.
 */
const GROWS = {
  Strengthen: forgingChecks.checkStrengthPage,
  Gems: forgingChecks.checkGemPage,
  Stones: forgingChecks.checkStonePage,
};

function addWaysIn(): void {
  addOpenHelpers({
    openForgingFrame: openHelper({
      screen: UIConst.FORGING,
      switches: [ForgingSwitch.Strengthen],
      pages: { [ForgingPage.Gems]: ForgingSwitch.Gems, [ForgingPage.Stones]: ForgingSwitch.Stones },
    }),
    openStoreMasterFrame(kind) {
      // Popups opened this way have no switch list like the one above, so the stone switch is
      // tested here. The promise is dropped on purpose, as nothing waits for the popup.
      if (SwitchHelps.isopen(ForgingSwitch.Stones)) void App.ui.showPopup("StoreMasterFrame", kind);
    },
  });
  // Each page gets a jump link and a function entry that share one opener. The tuple is const so
  // that page has the literal names as its type and can index the tables.
  for (const page of ["Strengthen", "Gems", "Stones"] as const) {
    // SwitchHelps is read when the opener runs, not when it is registered.
    const open = () => SwitchHelps.openForgingFrame(ForgingPage[page]);
    addJump(ForgingJump[page], open, {
      openType: ForgingSwitch[page],
      page: UIConst.FORGING,
      canGrow: GROWS[page],
    });
    functionEntries.register(ForgingSwitch[page], open);
  }
  bindSlot("storeBtn", {
    lockedBy: ForgingSwitch.Strengthen,
    // The main screen's button leads to the strengthen page, whose switch also locks the slot,
    // while its dot comes from forgingDot.
    click: () => SwitchHelps.openForgingFrame(ForgingPage.Strengthen),
    dot: forgingDot,
  });
}

export default defineFeature({
  // The key is the name under which the manager is reached as App.forg, matching the AppMembers
  // declaration above.
  models: () => ({ forg: ForgingManager.instance }),
  proxies: [ForgingMsgProxy],
  frames: { [UIConst.FORGING]: () => import("./views/ForgingFrame") },
  popups: { StoreMasterFrame: () => import("./views/masterFrames") },
  guides: { [GuideId.Forging]: NoviceNodeForging },
  register() {
    addRedPointChecks(forgingChecks);
    addFormulas({ getNeedEisByGrade });
    // Progress is worked out from App.forg at each call, so the condition follows the current
    // grades, stone levels and gem total.
    addCondition(FORGED_CONDITION, { progress: (masType) => gradeOfAll(App.forg.progress, masType) });
    addWaysIn();
    addTipSections();
  },
});
