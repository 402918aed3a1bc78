/*
 * Groups the events that the skill pages and their red dots listen to, by kind of skill.
 */
import { GEvent } from "@/core/events/GEvent";

export const BOOK_EVENTS = [
  GEvent.ACT_SKILLINFO_UPDATE,
  GEvent.SKILL_INLAY_UPDATE,
  GEvent.SEALED_BOOK_FETTER,
  GEvent.FAIRYISM_CHANGE,
  GEvent.GOODS_UPDATE,
] as const;
export const SHENTONG_EVENTS = [GEvent.SHEN_TONG_UPG, GEvent.SHEN_TONG_WITH, GEvent.GOODS_UPDATE] as const;
export const SECRET_EVENTS = [GEvent.MI_SHU_UPG, GEvent.GOODS_UPDATE] as const;
export const BIG_SKILL_EVENTS = [GEvent.BIG_SKILL_UPGRADE, GEvent.BIG_SKILL_USE, GEvent.GOODS_UPDATE] as const;
/**
 * GOODS_UPDATE stands in all four lists, and the Set keeps it once.
 */
export const SKILL_EVENTS = [...new Set([...BOOK_EVENTS, ...SHENTONG_EVENTS, ...SECRET_EVENTS, ...BIG_SKILL_EVENTS])];
