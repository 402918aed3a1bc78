/*
 * Puts the relay's page and its season ranks under two tabs of one screen, with a red dot for
 * each.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { RankType } from "@/social/ranks/RankType";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { bandRankDot } from "../../ranks/addBandRank";
import { BattleTeamRankView } from "../../ranks/views/BattleTeamRankView";
import { BattleTeamPvpView } from "./BattleTeamPvpView";

export class BattleTeamPvpFrame extends TabFrame {
  constructor(id: string) {
    // A count not yet received is taken as 0, so the dot stays off until relays are known to be
    // left.
    const redDot = { check: () => (App.bt.pvpCountInfo.left ?? 0) > 0, events: [GEvent.BT_PVP_INFO] };
    super(
      id,
      [
        { key: 0, label: "band_relay", page: () => new BattleTeamPvpView(), redDot },
        {
          key: 1,
          label: "band_relay_rank",
          // The page is made inside a function, so building the frame does not build it.
          page: () => new BattleTeamRankView(RankType.BATTLE_TEAM_PVP),
          redDot: bandRankDot(RankType.BATTLE_TEAM_PVP),
        },
      ],
      { background: sceneryName("band_relay") },
    );
  }
}
