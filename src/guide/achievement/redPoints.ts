/*
 * Derives from the player's grade, points and taken packs whether an achievement red dot is due.
 * Both checks run behind the achievement switch through whileOpen, and AchievementView reuses the
 * event list and isPackTaken for its own refresh.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { ACHIEVEMENT_SWITCH, REALM_PACKS } from "./protocol";
import { canAdvanceRealm, realmPacks } from "./rules";

export const ACHIEVEMENT_EVENTS: readonly EventName[] = [
  "TURNUP_GRADE_UPDATE",
  "GOODPACKAGE_UPDATE",
  "FCUL_CHANGE",
  "TASK_TURNUP_UPDATE",
];

export const isPackTaken = ({ tid }: GiftPackTemp): boolean => App.directBuy.getGoodPackageStatus(REALM_PACKS, tid);
/**
 * A pack without value1 counts as 0, so it is reached even at grade 0.
 */
export const isPackReached = ({ value1 = 0 }: GiftPackTemp): boolean => value1 <= App.player.turnupInfo.grade;

export const achievementChecks = {
  checkCanDuJie: whileOpen(ACHIEVEMENT_SWITCH, () => canAdvanceRealm(App.player.turnupInfo.grade, App.playerVo.fcul)),
  checkTurnRewardRedPoint: whileOpen(ACHIEVEMENT_SWITCH, () =>
    realmPacks().some((pack) => isPackReached(pack) && !isPackTaken(pack)),
  ),
};
