/*
 * Puts the expedition's chapters and its rank list side by side as two tabs, each with its own red
 * dot. The band's mode entry joins the same two dots into one.
 */
import { RankType } from "@/social/ranks/RankType";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { bandRankDot } from "../../ranks/addBandRank";
import { BattleTeamRankView } from "../../ranks/views/BattleTeamRankView";
import { layersDot } from "../redPoints";
import { BattleTeamExpedView } from "./BattleTeamExpedView";

export class BattleTeamExpedFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        { key: 0, label: "band_expedition", page: () => new BattleTeamExpedView(), redDot: layersDot },
        {
          key: 1,
          label: "band_expedition_rank",
          // The rank view takes its rank type as an argument, which has to match the type given to
          // `bandRankDot` for dot and list to agree.
          page: () => new BattleTeamRankView(RankType.BATTLE_TEAM_EXPED),
          redDot: bandRankDot(RankType.BATTLE_TEAM_EXPED),
        },
      ],
      { background: sceneryName("band_expedition") },
    );
  }
}
