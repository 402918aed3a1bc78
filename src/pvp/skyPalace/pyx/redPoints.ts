/*
 * Tells whether a pyx, its parts or its skills have something to raise. The three basic checks
 * take the ok of a verdict from the pyx state, under the pyx switch. The others build on them,
 * from the parts of one suit up to the whole page, and stop at the first yes.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { PYX_SWITCH } from "./PyxState";

export const PYX_EVENTS: readonly EventName[] = ["LING_XIAO_PYX", "GOODS_UPDATE"];

/**
 * Asking for the verdict sends nothing; the request itself goes out through LingXiaoMsgProxy.
 */
const checkLxPyxSuitRed = whileOpen(PYX_SWITCH, (suit: number) => App.lx.pyxState.raiseSuit(suit).ok);
const checkLxPyxPartRed = whileOpen(PYX_SWITCH, (part: number) => App.lx.pyxState.raisePart(part).ok);
const checkLxPyxSkillRed = whileOpen(PYX_SWITCH, (skill: number) => App.lx.pyxState.raiseSkill(skill).ok);

const checkLxPyxPartAutoRed = (suit: number): boolean => App.lx.pyxState.partsOf(suit).some(checkLxPyxPartRed);

const checkLxPyxTopItemRed = (suit: number): boolean =>
  checkLxPyxSuitRed(suit) || checkLxPyxPartAutoRed(suit) || App.lx.pyxState.skillsOf(suit).some(checkLxPyxSkillRed);

export const pyxChecks = {
  checkLxPyxSuitRed,
  checkLxPyxPartRed,
  checkLxPyxSkillRed,
  /** Whether any part of a suit can be raised. */
  checkLxPyxPartAutoRed,
  /** Whether there is anything to do about a suit. */
  checkLxPyxTopItemRed,
  checkLxPyxPageRed: (): boolean => App.lx.pyxState.suits().some(({ sonType }) => checkLxPyxTopItemRed(sonType)),
};
