/*
 * Fits the shared stage popup to the band's lists. Its stages come from `bandStages`, and asking
 * and claiming use one message, told apart by the op; a claim also carries the value of the stage.
 */
import { GEvent } from "@/core/events/GEvent";
import { RankGHSJPop } from "@/social/ranks/frame/RankGHSJPop";
import { BattleStageOp } from "@/social/ranks/protocol";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { bandStages } from "@/social/ranks/rules";

/** What the band's score in a list brings each member, once a season. */
export class BTRankStagePop extends RankGHSJPop {
  constructor() {
    super("BTRankStagePop", {
      deeds: bandStages,
      ask: (type) => RankMsgProxy.sendBattleStage(BattleStageOp.Ask, type),
      claim: (type, value) => RankMsgProxy.sendBattleStage(BattleStageOp.Claim, type, value),
      events: [GEvent.BT_RANK_STAGE_LIST, GEvent.BT_RANK_STAGE_INFO],
    });
  }
}
