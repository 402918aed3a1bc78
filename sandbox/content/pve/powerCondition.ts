import type { TriggerConditionTemp } from "@/core/config/rows";
import { EventCondition } from "@/pve/events/rules";
import { powerOfChapter } from "./floorPowers";

const WAN = 10_000;

/** The condition of an event that asks for what players have at a chapter, in round numbers. */
export function powerCondition(chapter: number): TriggerConditionTemp {
  const power = Math.round(powerOfChapter(chapter) / WAN);
  return { ctype: EventCondition.Power, cvalue: power * WAN, desc: `战力达到${power}万` };
}
