import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { giveUpTeam } from "@/pve/fallFairy/views/FallFairyTeamFrame";
import { RankType } from "@/social/ranks/RankType";
import { TeamKind } from "@/social/teams/protocol";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { bandRankDot } from "../../ranks/addBandRank";
import { BattleTeamRankView } from "../../ranks/views/BattleTeamRankView";
import { TrialTab } from "../TrialTab";
import { BattleTeamTrialView } from "./BattleTeamTrialView";

/** The band's trial, and the season's list for it. Whoever closes it leaves the team, unless it goes in. */
export class BattleTeamTrialFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: TrialTab.Trial,
          label: "campaign106",
          page: () => new BattleTeamTrialView(),
          redDot: { check: () => App.bt.getTrialCount() > 0, events: [GEvent.BT_TRIAL_INFO_UPDATE] },
        },
        {
          key: TrialTab.Ranks,
          label: "band_trial_rank",
          page: () => new BattleTeamRankView(RankType.BATTLE_TEAM_TRIAL),
          redDot: bandRankDot(RankType.BATTLE_TEAM_TRIAL),
        },
      ],
      { background: sceneryName("band_trial") },
    );
    // A team for another dungeon could not go in.
    if (App.team.myTeam.type !== TeamKind.WarBandTrial) giveUpTeam();
    this.own(giveUpTeam);
  }
}
