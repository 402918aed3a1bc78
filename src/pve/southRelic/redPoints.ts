import { activitiesDot } from "@/activity/frame/activityRedPoint";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { TierStatus } from "@/activity/model/protocol";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { anyDot, dotWhile } from "@/core/redpoint/RedDot";
import { isopen } from "@/core/switches/switchTests";
import { RELIC_CLICK, RELIC_SWITCH, type SouthRelicBossVo } from "./protocol";
import { relicActivities } from "./relicActivities";
import { isOver } from "./SouthRelicManager";
import { isGreat } from "./shopRules";

export const RELIC_EVENTS: readonly EventName[] = [
  ...(["SOUTH_RELIC_INFO", "FUNNY_USER_UPDATE", "FUNNY_TEMP_UPDATE", "GOODS_UPDATE", "CLICKFLAG"] as const),
];

/** Whether a boss stands and a challenge is left for it. */
const checkSRChallengeRed = (boss: SouthRelicBossVo): boolean =>
  !isOver(boss) && boss.bct > App.clock.serverSecond && App.southRelic.hasChallenge;

/** The player's own boss pays, or waits to be fought. */
function checkOwnRelicBoss(): boolean {
  const own = App.southRelic.getMineBossData();
  return own !== undefined && (isOver(own) || checkSRChallengeRed(own));
}

/** The same, or another boss pays. */
const checkSRTog1 = (): boolean => App.southRelic.getAllBossData2().some(isOver) || checkOwnRelicBoss();

/** The great reward of the shop's level is due. */
const checkSRTog2 = ({ bagList }: Pick<FunnyVo, "bagList"> = { bagList: [] }): boolean =>
  bagList.some((tier) => isGreat(tier) && tier.status === TierStatus.Claimable);

const southRelicTaskGetBtnRed = (): boolean =>
  (App.funny.southRelicTask?.bagList ?? []).some((tier) => App.southRelic.isTaskDue(tier));

/** Also until the player has looked at the event. */
export const relicDot = dotWhile(
  () =>
    isopen(RELIC_SWITCH, false) &&
    App.funny.southRelicVo?.isProcessing === true &&
    App.funny.southRelicOp?.checkCanShow() !== false,
  anyDot({ check: () => !App.funny.checkHasClick(RELIC_CLICK), events: RELIC_EVENTS }, activitiesDot(relicActivities)),
);

export const relicChecks = {
  checkSRChallengeRed,
  checkOwnRelicBoss,
  checkSRTog1,
  checkSRTog2,
  southRelicTaskGetBtnRed,
  checkSouthRelicPoint: relicDot.check,
};
