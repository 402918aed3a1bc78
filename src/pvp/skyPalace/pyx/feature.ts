/*
 * Connects the pyx page to the shared systems: its tip popup, attribute formulas, red point
 * checks, growth grades, function entry, jump and hub tab. The module declarations merge its types
 * into shared interfaces, so that other modules can use the formulas, checks and popup by name.
 * The function entry and the jump share one opener, and the same switch governs them and the tab.
 * Views are loaded by dynamic import when they are asked for.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { addFormulas } from "@/battle/formulas/ComputeFormula";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { tipRoutes } from "@/widgets/items/TipsManager";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { LeagueTab, PYX_JUMP } from "../palace";
import { getLxPyxPartAttr, getLxPyxSuitAttr, PYX_SWITCH, PyxType } from "./PyxState";
import { PYX_EVENTS, pyxChecks } from "./redPoints";
import type { LxPyxTips } from "./views/LxPyxTips";

/**
 * An interface can't extend a bare typeof, so the type of the checks needs this name.
 */
type PyxChecks = typeof pyxChecks;

declare module "@/battle/formulas/ComputeFormula" {
  interface Formulas {
    getLxPyxSuitAttr: typeof getLxPyxSuitAttr;
    getLxPyxPartAttr: typeof getLxPyxPartAttr;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends PyxChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    LxPyxTips: LxPyxTips;
  }
}

export default defineFeature({
  popups: { LxPyxTips: () => import("./views/LxPyxTips") },
  register() {
    const open = () => SwitchHelps.openLingXiao(LeagueTab.Pyx);
    addFormulas({ getLxPyxSuitAttr, getLxPyxPartAttr });
    addRedPointChecks(pyxChecks);
    // Reads the state inside the callback, so each call sees the grade of that moment and App.lx
    // isn't touched during registration.
    addGrowthOwner(PyxType.Part, { star: (part) => App.lx.pyxState.partGrade(part) });
    addGrowthOwner(PyxType.Skill, { star: (skill) => App.lx.pyxState.skillGrade(skill) });
    functionEntries.register(PYX_SWITCH, open);
    addJump(PYX_JUMP, open, { openType: PYX_SWITCH, page: UIConst.LINGXIAO_LEAGUE });
    addHubTab(UIConst.LINGXIAO_LEAGUE, {
      key: LeagueTab.Pyx,
      name: "pyxBtn",
      label: "lx_pyx",
      switchId: PYX_SWITCH,
      page: lazyPage("LingXiaoPyxView", () => import("./views/LingXiaoPyxView")),
      redDot: { check: pyxChecks.checkLxPyxPageRed, events: PYX_EVENTS },
    });
    // An item without template data simply doesn't match, instead of throwing.
    tipRoutes.register("LxPyxTips", { serves: ({ templateInfo }) => templateInfo?.masttype === PyxType.Part });
  },
});
