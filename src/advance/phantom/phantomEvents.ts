/*
 * Groups the events by what they may change on the phantom god's screens, for red dots and buttons
 * to check again.
 */
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";

// After these, what each part of the phantom god shows may have changed.

export const UNVEIL_EVENTS: readonly EventName[] = [
  GEvent.TASK_BATTLE_UPDATE,
  GEvent.PHANTOM_XIAN_STAR,
  GEvent.PHD_MAIN_SKILL,
  GEvent.FUNC_OPEN_CHANGE,
];
export const PART_EVENTS: readonly EventName[] = [
  GEvent.PHD_QI_STAR,
  GEvent.PHD_SUIT,
  GEvent.PHANTOM_XIAN_STAR,
  GEvent.GOODS_UPDATE,
];
export const SKILL_EVENTS: readonly EventName[] = [
  GEvent.PHD_TALENT_SKILL,
  GEvent.PHANTOM_XIAN_STAR,
  GEvent.GOODS_UPDATE,
];
export const BLESS_EVENTS: readonly EventName[] = [GEvent.PHANTOM_BLESS, GEvent.PHANTOM_BLESS_TASK];
/**
 * SKILL_EVENTS is not spread here: its star and goods events already come with PART_EVENTS, and
 * only PHD_TALENT_SKILL is left to name. PHANTOM_XIAN_STAR stands in two of the spread lists and
 * so appears twice.
 */
export const PHANTOM_EVENTS: readonly EventName[] = [
  ...UNVEIL_EVENTS,
  ...PART_EVENTS,
  ...BLESS_EVENTS,
  GEvent.PHD_GRADE,
  GEvent.PHD_TALENT,
  GEvent.PHD_SWALL,
  GEvent.PHD_USE,
  GEvent.PHD_TALENT_SKILL,
];
