import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { MONSTER_SWITCH, MONSTER_TICKET, ticketsPerReward } from "./protocol";

export const MONSTER_EVENTS = ["GOODS_UPDATE", "PALACE_COUNT_UPDATE", "MONSTER_MULTY_RESULT"] as const;

/** A camp is open, and there are tickets for a reward. */
const checkMonsterPoint = whileOpen(
  MONSTER_SWITCH,
  () =>
    App.goods.getCountByTId(MONSTER_TICKET) >= ticketsPerReward(App.campaign.ismu) &&
    App.campaign.getMonsterTemp().some((camp) => CondHelp.isReachByTemp(camp)),
);

export const monsterChecks = { checkMonsterPoint, checkMonsterCamPoint: checkMonsterPoint };
