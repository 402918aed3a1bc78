import { countHeld } from "@/advance/shared/cardTabs";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { isopen } from "@/core/switches/switchTests";
import { feedVerdict, godwareRow, godwareSwitch, skillVerdict } from "./rules";

export const GODWARE_EVENTS: readonly EventName[] = [
  "GOODS_UPDATE",
  "LX_GODWARE_INFO",
  "LINGXIAO_MASTER_UPDATE",
  // The power that awakens a skill comes after whatever has raised it.
  "TOTAL_FIGHT_CHANGE",
];

export const isHolder = (seat: number): boolean => App.lx.getMasterInfoByType(seat)?.uid === App.playerVo.uid;

export const feeding = (seat: number): Verdict =>
  feedVerdict(godwareRow(seat), App.lx.getLxgodwareExp(seat), countHeld);

export const awakening = (seat: number): Verdict =>
  skillVerdict(
    godwareRow(seat),
    App.lx.getLxgodwareSkillGrade(seat),
    isHolder(seat),
    isHolder(seat) ? App.lx.getLxCapByStype(seat) : 0,
  );

const isOpen = (seat: number): boolean => isopen(godwareSwitch(seat), false);

export const godwareChecks = {
  /** Whether the skill of a seat's godware can rise. */
  checkLxGodwareSkillRP: (seat: number): boolean => isOpen(seat) && awakening(seat).ok,
  /** Whether there is anything to do about a seat's godware. */
  checkLxGodwareTogRP: (seat: number): boolean => isOpen(seat) && (feeding(seat).ok || awakening(seat).ok),
};
