import { showTip } from "@/core/common/notices";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows } from "@/core/config/configParsers";
import { UIConst } from "@/core/ui/UIConst";
import { addHubTab } from "@/widgets/kit/hubTabs";
import type { Tab } from "@/widgets/kit/Tab";
import { RoadSwitch, RoadTab } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** Pairs of condition type and value; any of them opens the dark shadow's tab. */
    HARMONY_SHOW_CONDITION: number[][];
  }
}
ConfigManager.instance.define("HARMONY_SHOW_CONDITION", asNumberRows);

const shadowConditions = () => ConfigManager.instance.getDataByName("HARMONY_SHOW_CONDITION");

const isAnyReached = (conditions: number[][]): boolean =>
  conditions.some(([type = 0, value = 0]) => checkReachByCondType(type, value));

/** Whether links may lead to a tab; a tip says why not. */
export function admitsToTab(tab: number): boolean {
  const isAdmitted = tab !== RoadTab.DarkShadow || isAnyReached(shadowConditions() ?? []);
  if (!isAdmitted) showTip("public227");
  return isAdmitted;
}

const GATES: Partial<Record<number, Partial<Tab>>> = {
  [RoadTab.DarkShadow]: {
    switchId: RoadSwitch.DarkShadow,
    teaser: true,
    shown() {
      const conditions = shadowConditions();
      return !conditions || isAnyReached(conditions);
    },
  },
};

/** Gives a feature its tab of the fairy road, which knows its place and its gates. The key is a `RoadTab`. */
export function addRoadTab(tab: Tab & { key: number }): void {
  addHubTab(UIConst.FAIRY_ROAD, { ...tab, ...GATES[tab.key], order: tab.key });
}
