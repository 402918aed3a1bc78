import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { anyDot, dotWhile } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { petOffersDot } from "@/shop/direct/campPets";
import { hasWayToCampPet } from "../camps/openCampPet";
import { MONSTER_PACKS, MONSTER_SWITCH, MONSTER_TICKET, ticketsPerReward } from "./protocol";

export const MONSTER_EVENTS = ["GOODS_UPDATE", "PALACE_COUNT_UPDATE", "MONSTER_MULTY_RESULT"] as const;

/** A camp is open, and there are tickets for a reward. */
const checkMonsterPoint = whileOpen(
  MONSTER_SWITCH,
  () =>
    App.goods.getCountByTId(MONSTER_TICKET) >= ticketsPerReward(App.campaign.ismu) &&
    App.campaign.getMonsterTemp().some((camp) => CondHelp.isReachByTemp(camp)),
);

/** The dots of the pets that yield more here, and of the page with the way to them. */
export const monsterPetsDot = dotWhile(() => MONSTER_PACKS.some(hasWayToCampPet), petOffersDot(...MONSTER_PACKS));
export const monsterDot = anyDot({ check: checkMonsterPoint, events: MONSTER_EVENTS }, monsterPetsDot);

export const monsterChecks = { checkMonsterPoint, checkMonsterCamPoint: checkMonsterPoint };
