/*
 * Registers the rune system with the game: its model, message proxy and frame, and the formulas,
 * red point checks, links and bar button that lead to it. The `declare module` blocks extend the
 * shared interfaces, so that other code can use these entries with their types; `register`
 * supplies the values behind them. Every way in goes through openRuneFrame, with the tab as its
 * argument, and the frame's code is imported on demand.
 */
import { addFormulas } from "@/battle/formulas/ComputeFormula";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks, whileOpen } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { getRuneConsume, getRuneNewAttrSucc, getRuneUpAttrSucc, getRuneUpGrade, runeAttrs } from "./formulas";
import { RUNE_SWITCH, RuneJump, RuneTab } from "./protocol";
import { RuneManager } from "./RuneManager";
import { RuneMsgProxy } from "./RuneMsgProxy";
import { runeChecks, runeDot, tabChecks } from "./redPoints";
import type { RuneFrame } from "./views/RuneFrame";

const formulas = { getRuneConsume, getRuneNewAttrSucc, getRuneUpAttrSucc, getRuneUpGrade, runeAttrs };
/**
 * Derived from the object that `register` passes on, so a formula added there is typed without a
 * second list. RuneChecks works the same way.
 */
type RuneFormulas = typeof formulas;
type RuneChecks = typeof runeChecks;

declare module "@/core/App" {
  interface AppMembers {
    rune: RuneManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The inlaid runes have changed. */
    RUNE_SITE: [];
    /** Any of the rune state may have changed, such as the essence. */
    RUNE_SYNTHESIS: [];
    /** Refined runes wait in the model. */
    RUNE_SYNTHESIS_LIST: [];
    ENGRAVED_UPDATE: [];
    /** Runes have been resolved. */
    FRUNE_INFO_UPDATE: [];
    /**
     * The two events below concern composing: UPDATE_COMPOSE_HIGH_RUNE follows the server's
     * answer, when composeRuneAttrs and itemId are already set in the model.
     */
    UPDATE_SELECTED_RUNES: [];
    UPDATE_COMPOSE_HIGH_RUNE: [];
  }
}
declare module "@/battle/formulas/ComputeFormula" {
  interface Formulas extends RuneFormulas {}
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends RuneChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openRuneFrame(page?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    RuneFrame: RuneFrame;
  }
}

/**
 * The one opener shared by the jumps, the function entry and the bar button, so they are all bound
 * to the same switch.
 */
const openRuneFrame = openHelper({ screen: UIConst.RUNE, switches: [RUNE_SWITCH] });

export default defineFeature({
  // A function, so the model is not created merely by loading this module.
  models: () => ({ rune: RuneManager.instance }),
  proxies: [RuneMsgProxy],
  frames: { [UIConst.RUNE]: () => import("./views/RuneFrame") },
  register() {
    addFormulas(formulas);
    addRedPointChecks(runeChecks);
    addOpenHelpers({ openRuneFrame });
    // Entering by the switch's function entry lands on refining, while the bar button below opens
    // the inlay tab.
    functionEntries.register(RUNE_SWITCH, () => openRuneFrame(RuneTab.Refine));
    const link = { openType: RUNE_SWITCH, page: UIConst.RUNE };
    // `as const` keeps the names literal, so that each is checked as a key of both RuneJump and
    // RuneTab: "Refine" links jump 941 to tab 1.
    for (const page of ["Refine", "Resolve", "Compose"] as const) {
      addJump(RuneJump[page], () => openRuneFrame(RuneTab[page]), link);
    }
    // Kept out of the loop because this link alone carries canGrow, built from the inlay tab's
    // check and the rune switch.
    addJump(RuneJump.Inlay, () => openRuneFrame(RuneTab.Inlay), {
      ...link,
      canGrow: whileOpen(RUNE_SWITCH, tabChecks.inlay),
    });
    addBarButton("top", {
      type: "rune",
      switches: [RUNE_SWITCH],
      click: () => openRuneFrame(RuneTab.Inlay),
      dot: runeDot,
    });
  },
});
