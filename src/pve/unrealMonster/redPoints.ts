import { isFeedbackDue } from "@/activity/feedback/feedbackTracks";
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { anyDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { bidsDot } from "@/guild/bids/redPoints";
import { MONSTER_TICKET } from "../monsterCamp/protocol";
import { monsterPetsDot } from "../monsterCamp/redPoints";
import { COST_COUNT, FEEDBACK_SWITCH, UNREAL_FEEDBACK, UNREAL_SWITCH } from "./protocol";

export const UNREAL_EVENTS = ["GOODS_UPDATE", "PALACE_COUNT_UPDATE", "FAMILY_INFO"] as const;
export const FEEDBACK_EVENTS = ["UNREAL_MONSTER_REWARD", "GOODPACKAGE_UPDATE", "SOUL_BODY_UPGRADE"] as const;

/** A member of a guild holds the tickets for a reward, and a camp is within reach. */
const checkUnrealMonster = whileOpen(
  UNREAL_SWITCH,
  () =>
    App.family.isJoin &&
    App.goods.getCountByTId(MONSTER_TICKET) >= COST_COUNT &&
    App.campaign.getUnrealMonsterCamps().some((camp) => CondHelp.isReachByTemp(camp)),
);

export const unrealChecks = {
  checkUnrealMonster,
  /** A reward for a star waits. */
  checkUnrealMonsterRewardRed: whileOpen(FEEDBACK_SWITCH, () => isFeedbackDue(UNREAL_FEEDBACK)),
};

/** What waits in the guilds' camps, and behind the buttons of their page. */
export const unrealDot = anyDot(
  { check: checkUnrealMonster, events: UNREAL_EVENTS },
  { check: unrealChecks.checkUnrealMonsterRewardRed, events: FEEDBACK_EVENTS },
  monsterPetsDot,
  bidsDot,
);
