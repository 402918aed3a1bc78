/*
 * Builds the two tabs around one suit object looked up from the line, each with its page factory
 * and its own red dot.
 */
import { App } from "@/core/App";
import { SubTabView } from "@/widgets/kit/SubTabView";
import { LineTab } from "../../protocol";
import { hasStepWork, hasUpgradeWork, LINE_EVENTS } from "../../redPoints";
import type { Line } from "../lines";
import { LuohouUpGradeView } from "./LuohouUpGradeView";
import { LuohouUpstepView } from "./LuohouUpstepView";

/** The two pages of a line of the new god suit. */
export class LuohouSuitView extends SubTabView {
  /**
   * `UpgradePage` lets a subclass or caller swap the upgrade page. It is constructed with the suit
   * alone, so its other parameters need defaults.
   */
  constructor(line: Line, id = "LuohouSuitView", UpgradePage = LuohouUpGradeView) {
    const suit = App.equip.line(line);
    super(id, [
      {
        key: LineTab.Step,
        name: "stepTab",
        label: "public088",
        page: () => new LuohouUpstepView(suit),
        redDot: { check: () => hasStepWork(line), events: LINE_EVENTS },
      },
      {
        key: LineTab.Upgrade,
        name: "upgradeTab",
        label: "store001",
        page: () => new UpgradePage(suit),
        redDot: { check: () => hasUpgradeWork(line), events: LINE_EVENTS },
      },
    ]);
  }
}
