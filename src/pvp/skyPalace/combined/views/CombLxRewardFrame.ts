import { App } from "@/core/App";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { COMBINED_EVENTS, combinedChecks } from "../redPoints";
import { PalaceGoal } from "../rules";
import { CombLxRewardView } from "./CombLxRewardView";

const tab = (key: number) => ({
  key,
  label: `lx_combined_${key}`,
  page: () => new CombLxRewardView(key),
  shown: () => App.funny.getCombLxRewardVo() !== undefined,
  redDot: { check: () => combinedChecks.checkCombLxRewardTogRed(key), events: COMBINED_EVENTS },
});

/** The rewards of the palace's festival. */
export class CombLxRewardFrame extends TabFrame {
  constructor(id: string) {
    super(id, Object.values(PalaceGoal).map(tab), { background: sceneryName("sky_palace") });
  }
}
