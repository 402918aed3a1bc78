/*
 * Works out when the red dots about Athena light up. Its checks read the current state through App
 * on every call, so the event lists beside them matter as much: a dot is asked again only when one
 * of its events fires. For the buttons of the favour page, favourDots pairs each check with its
 * list, and AthenaFavorView binds them by button name. The verdicts on gifts, star signs and step
 * packs come from the rules, so a dot and the action behind it judge alike.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import type { RedDot } from "@/core/redpoint/RedDot";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { TaskType } from "@/guide/task/protocol";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { EVENT_OPEN } from "../events/protocol";
import { ATHENA, PlaneSwitch, PlaneTrack } from "../godsPlane/protocol";
import { goddessTasks } from "../godsPlane/rules/activation";
import { favourGifts, giftVerdict } from "../godsPlane/rules/favour";
import { starSigns } from "../godsPlane/rules/starSigns";
import { PlotType } from "../plotDialogue/protocol";
import { canRaiseSign, canRaiseSignSkill } from "./starSignVerdicts";
import { isStepGiftDue, stepGifts } from "./stepGifts";

const held = (tid: number): number => App.goods.getCountByTId(tid);

export const ATHENA_ACT_EVENTS: readonly EventName[] = ["TASK_GODSPLANE_ACT", "ATHENAACTINFO", "GODSPLANE_ACT_INFO"];
/**
 * The verdict on a gift depends on how many of it are held, so a change in the bag has to ask
 * again too.
 */
const FAVOUR_EVENTS: readonly EventName[] = ["ATHENAFAVORINFO", ...HELD_COUNT_EVENTS];

/**
 * isStepGiftDue reads two things, her grade and the status of the pack, and there is one event for
 * either.
 */
const STEP_GIFT_EVENTS: readonly EventName[] = ["ATHENAFAVORINFO", "GOODPACKAGE_UPDATE"];
const ENCOUNTER_EVENTS: readonly EventName[] = ["ATHENAFAVORINFO", "TRIGGER_EVENT_UPDATE", "TOTAL_FIGHT_CHANGE"];
export const STAR_SIGN_EVENTS: readonly EventName[] = ["STARSIGN_INFO", "ATHENAFAVORINFO", ...HELD_COUNT_EVENTS];
const CHAT_EVENTS: readonly EventName[] = ["ATHENAFAVORINFO", "ATHENAACTINFO", "UPDATE_ATHENA_CHAT_RP"];

/** A gift waits for her. */
const checkAthenaGiftRp = (): boolean =>
  favourGifts(ATHENA).some((tid) => giftVerdict(App.godsplane.athenaFavorInfo, ATHENA, tid, held).ok);

/** The level's event can be got on with, and those of the level before are done. */
export function isEventDue(level: number): boolean {
  const { godsplane, triggevt } = App;
  const event = godsplane.getNewestQyEvent(level);
  // Levels count from 1. One beyond the unlocked length is never due, whatever state its event is
  // in.
  if (level > godsplane.getUnLockEventLen() || !event) return false;
  // For level 1 this asks about level 0. If there is no progress to read, 0 of 0 counts as done,
  // so nothing holds the level back.
  const [done, total] = godsplane.getEventProArr(level - 1) ?? [0, 0];
  return triggevt.getInfoById(event.id)?.state === EVENT_OPEN && done >= total && triggevt.checkEventRP(event);
}

export const athenaChecks = {
  checkAthenaStepGiftRp: (): boolean => stepGifts().some(isStepGiftDue),
  // The index starts at 0 and levels at 1, hence the step up.
  checkAthenaEventRp: (): boolean => App.godsplane.eventLevels.some((_, index) => isEventDue(index + 1)),
  checkAthenaGiftRp,
  // rowOf may find no row; canRaiseSign takes undefined and leaves the answer to the verdict.
  checkStarSignUpStepRp: (sign: number): boolean => canRaiseSign(rowOf(PlaneTrack.StarSign, sign)).ok,
  checkStarSignSkillStepRp: (): boolean => canRaiseSignSkill().ok,
  /** The tab of the signs. */
  checkStarSignRp: (): boolean => canRaiseSignSkill().ok || starSigns().some((sign) => canRaiseSign(sign).ok),
  /** Athena has something to say, or a gift of hers lies in the chat. */
  checkAthenaChatRp: (): boolean => RedPointUtils.checkAthenaHdRpByStype(PlotType.Athena),
  /** Athena can be won, or a trial towards it handed in. */
  checkAthenaActRp: (): boolean =>
    isopen(PlaneSwitch.Athena, false) &&
    !App.godsplane.checkGoddessAct(PlaneSwitch.Athena) &&
    (goddessTasks().some((tid) => App.task.checkTaskRp(tid, TaskType.Athena)) || App.godsplane.isCanActAthena()),
};

/** The dots of what grows out of her favour, by the buttons of its page. */
export const favourDots = {
  giveBtn: { check: checkAthenaGiftRp, events: FAVOUR_EVENTS },
  favorBtn: { check: athenaChecks.checkAthenaStepGiftRp, events: STEP_GIFT_EVENTS },
  experienceBtn: { check: athenaChecks.checkAthenaEventRp, events: ENCOUNTER_EVENTS },
  hdBtn: { check: athenaChecks.checkAthenaChatRp, events: CHAT_EVENTS },
} satisfies Record<string, RedDot>;
