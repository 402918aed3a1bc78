/*
 * Builds the festival's tabbed window, with one reward page per goal and a ranking page. The tabs
 * are worked out once, as an argument to the base constructor, from the activity present at that
 * moment. `initEvent` then ties the window to the activity through `closeWithActivity`.
 */
import { closeWithActivity } from "@/activity/frame/closeWithActivity";
import { RaceRankView } from "@/activity/races/views/RaceRankView";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { RankType } from "@/social/ranks/RankType";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { COMBINED_EVENTS, combinedChecks } from "../redPoints";
import { PalaceGoal } from "../rules";
import { CombLxRewardView } from "./CombLxRewardView";

const goalTab = (key: number): Tab => ({
  key,
  label: `lx_combined_${key}`,
  page: () => new CombLxRewardView(key),
  redDot: { check: () => combinedChecks.checkCombLxRewardTogRed(key), events: COMBINED_EVENTS },
});

function tabs(): Tab[] {
  const festival = App.funny.getCombLxRewardVo();
  // Without a festival the frame gets no tabs at all, and the code below may rely on the activity.
  if (!festival) return [];
  const road = {
    how: Language.getString("lx_combined_how"),
    goKey: "danbattle12",
    go: () => void App.ui.showPopup("UpCapPop"),
  };
  // Holds on to the activity found above, even if the page is built later.
  const ranking = () => new RaceRankView(RankType.COMB_LX_CAP_RANK, festival, road);
  // Gives the keys 1, 2 and "rank", in that order.
  return [
    ...Object.values(PalaceGoal).map(goalTab),
    { key: "rank", name: "rankBtn", label: "lx_combined_rank", page: ranking },
  ];
}

/** The palace's festival: the rewards of its goals, and the ranking by power. */
export class CombLxRewardFrame extends TabFrame {
  constructor(id: string) {
    super(id, tabs(), { background: sceneryName("sky_palace") });
  }

  protected override initEvent(): void {
    closeWithActivity(this, App.funny.getCombLxRewardVo);
  }
}
