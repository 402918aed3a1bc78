/*
 * Decides when the trial shows a red dot: for a boss that can be fought with a ticket in the bag,
 * or for a stage reward not yet taken. TRIAL_EVENTS lists what can change these answers.
 */
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import type { CampTemp } from "@/pve/campaign/camps";
import { COUPLE_SWITCH } from "../model/rules";
import { TRIAL_TICKET } from "./protocol";
import { isStageWaiting, trialCamps } from "./rules";

export const TRIAL_EVENTS = ["CP_TRIAL_INFO", "CP_CPINFO", "GOODS_UPDATE", "CHAPTER_CHANGE"] as const;

/**
 * For a single player the `&&` stops before `check`, which therefore runs only for a married one.
 */
const whileMarried = (check: () => boolean) => whileOpen(COUPLE_SWITCH, () => App.cp.cpInfo.isMarried && check());

/**
 * The trial's rows use this for their own dots too.
 */
export const canChallenge = (camp: CampTemp): boolean =>
  CondHelp.isReachByTemp(camp) && App.goods.getCountByTId(TRIAL_TICKET) > 0;

/** A ticket is left, and a boss to use it on. */
const checkCpTrialCountRp = whileMarried(() => trialCamps().some(canChallenge));
/** A stage's reward waits. */
const checkCptrialStage = whileMarried(() => isStageWaiting(App.cp.trialInfo));
const checkCptrialRedPoint = () => checkCpTrialCountRp() || checkCptrialStage();

export const trialChecks = { checkCpTrialCountRp, checkCptrialStage, checkCptrialRedPoint };
