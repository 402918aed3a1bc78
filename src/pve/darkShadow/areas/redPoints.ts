/*
 * Decides when the areas of the dark shadow call for attention. Small checks cover the seals, the
 * camps, the king, the activation and the output; checkDarkShadowRP joins them for the road tab,
 * while an area item asks checkShadowAreaRp for itself. The answers are worked out at the moment
 * of the call, so a view has to ask again on SHADOW_EVENTS.
 */
import { App } from "@/core/App";
import { checkReachByCondType } from "@/core/conditions/addCondition";
import type { EventName } from "@/core/events/DispatcherManager";
import { RedPointUtils, whileOpen } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { HARMONY_DRAW_SWITCH } from "@/draw/harmony/protocol";
import { RoadSwitch } from "@/fairy/road/protocol";
import { ownStrength } from "../../modes/floors/ownStrength";
import { canKnockOut } from "../../modes/floors/rules";
import { harmonyChecks } from "../redPoints";
import { AREA_SWITCHES, CAMPS_BEFORE, OUTPUT_SWITCH, ShadowArea } from "./protocol";
import { canActivate, nextChallenge, shadowCamps } from "./rules";

export const SHADOW_EVENTS: readonly EventName[] = [
  "HARMONY_PANEL_INFO",
  "HARMONY_RP",
  "HARMONY_BOSS_INFO",
  "HARMONY_BOSS_COUNT",
  "HARMONY_DRAW_INFO",
  "RANK_LAST_PLACES",
  "FUNC_OPEN_CHANGE",
  "TOTAL_FIGHT_CHANGE",
  "VIP_INFO_UPDATE",
  "GOODS_UPDATE",
  "QV_UPDATE_HOUR1",
];

/** Whether the player can break the seal of an area. The harmony draw opens later than the dark shadow itself. */
export function canUnveil(area: number): boolean {
  if (area === ShadowArea.Draw && !isopen(HARMONY_DRAW_SWITCH, false)) return false;
  // checkIsActive is true while the seal is still whole, so an area already unveiled stops here.
  if (!App.dsa.checkIsActive(area) || !isopen(AREA_SWITCHES[area] ?? 0, false)) return false;
  // The draw, the boss and the first camp need no camp cleared before them. Area 4 is chapter 2
  // and needs the camp of chapter 1 cleared.
  return area <= ShadowArea.FirstCamp || App.dsa.checkCampCanEnter(area - CAMPS_BEFORE);
}

function checkChapterHarmonyCampRp(area: number): boolean {
  const { dsa } = App;
  const chapter = area - CAMPS_BEFORE;
  if (!isopen(AREA_SWITCHES[area] ?? 0, false)) return false;
  const isFirst = area === ShadowArea.FirstCamp;
  if (dsa.checkIsActive(area)) return isFirst ? dsa.activeDsa : dsa.checkCampCanEnter(chapter);
  const camp = dsa.getCampByChapter(chapter);
  if (!camp || dsa.isCleared(camp) || !dsa.isReached(chapter)) return false;
  const { power, rate } = ownStrength();
  const needed = dsa.neededPower(camp);
  // Enough power for the next floor, or a floor that can be knocked out, is worth a dot.
  return power >= needed || canKnockOut(power, rate, needed);
}

/** Whether the king can be challenged now. */
export function checkDsaChallengeRp(): boolean {
  const { activeDsa, isKing, dsaInfo } = App.dsa;
  // Without a name there is no king to fight. With a last challenge at 1000 and a wait of 600
  // seconds, the dot can light from second 1600; before any challenge nextChallenge gives 0, so
  // there is no wait.
  return activeDsa && !isKing && Boolean(dsaInfo.kingInfo.name) && nextChallenge(dsaInfo) <= App.clock.serverSecond;
}

const checkDsaActivateRp = (): boolean => !App.dsa.activeDsa && canActivate(checkReachByCondType);

const checkDsaOutputRp = whileOpen(OUTPUT_SWITCH, () => shadowCamps().some((camp) => App.dsa.getGoodsCount(camp) > 0));

/** What waits in an area, besides its seal. */
function checkShadowArea(area: number): boolean {
  if (area === ShadowArea.Draw) return RedPointUtils.checkHarmonyDrawAllRp();
  if (area === ShadowArea.Boss) return harmonyChecks.checkHarmonyBoss();
  return checkChapterHarmonyCampRp(area);
}

/**
 * A sealed area shows a dot for its seal alone; what lies inside counts once the seal is broken.
 */
const checkShadowAreaRp = (area: number): boolean =>
  canUnveil(area) || (!App.dsa.checkIsActive(area) && checkShadowArea(area));

export const shadowChecks = {
  checkDsaChallengeRp,
  checkDsaActivateRp,
  checkDsaOutputRp,
  checkChapterHarmonyCampRp,
  checkShadowAreaRp,
  checkDarkShadowRP: whileOpen(
    RoadSwitch.DarkShadow,
    () =>
      checkDsaActivateRp() ||
      checkDsaChallengeRp() ||
      checkDsaOutputRp() ||
      Object.keys(AREA_SWITCHES).some((area) => checkShadowAreaRp(Number(area))),
  ),
};
