/*
 * Puts the band's pages together as the tabs of one frame. Each tab names its page, its label and,
 * where there is something to announce, the red dot that speaks for it. The frame itself adds only
 * the scenery and the unveiling of the opening feature.
 */
import { App } from "@/core/App";
import { RankType } from "@/social/ranks/RankType";
import { sceneryName } from "@/widgets/frame/sceneryName";
import type { Tab } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { BandSwitch } from "../../model/rules";
import { bandRankDot } from "../../ranks/addBandRank";
import { BattleTeamRankView } from "../../ranks/views/BattleTeamRankView";
import { BandTab } from "../BandTab";
import { hubDot } from "../hubEntries";
import { campDot } from "../redPoints";
import { BattleTeamFlagView } from "./BattleTeamFlagView";
import { BTeamCycleMainView } from "./BTeamCycleMainView";
import { BTeamManagerView } from "./BTeamManagerView";

/**
 * Pages are given as functions, so listing the tabs builds none of them. BandTab.Hub is also the
 * key that the flags page sends with TOG_CHANGE, so the isle must stay under it.
 */
const TABS: readonly Tab[] = [
  { key: BandTab.Main, label: "band_title", page: () => new BTeamCycleMainView(), redDot: campDot },
  {
    key: BandTab.Hub,
    label: "band_hub",
    page: () => new BTeamManagerView(),
    background: sceneryName("band_isle"),
    redDot: hubDot,
  },
  {
    key: BandTab.Ranks,
    label: "band_rank",
    page: () => new BattleTeamRankView(RankType.BATTLE_TEAM_RANK),
    switchId: BandSwitch.Season,
    redDot: bandRankDot(RankType.BATTLE_TEAM_RANK),
  },
  { key: BandTab.Flags, label: "band_flags", page: () => new BattleTeamFlagView() },
];

/** The player's war band. */
export class BattleTeamFrame extends TabFrame {
  constructor(id: string) {
    super(id, TABS, { background: sceneryName("band_camp") });
  }

  protected override initEvent(): void {
    // Whoever has been in a band needs no introduction to them.
    App.openfeatures.unveil(BandSwitch.Opening);
  }
}
