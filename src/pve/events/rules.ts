/*
 * Holds the rules of trigger events as functions that change nothing. Conditions are looked up by
 * id and weighed against a `Standing`, and an event's progress is read from the record passed in,
 * or through a lookup that the caller supplies. The manager and the pop-ups share these answers,
 * so a change here reaches both.
 */
import type { TriggerEventRecord } from "@/core/common/protocol";
import type { TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { ComConst } from "@/core/utils/ComConst";
import { EVENT_OPEN, EventType } from "./protocol";

export const EventCondition = { Power: 1, SuperVip: 2 } as const;

/** What the conditions ask about a player. */
export interface Standing {
  power: number;
  svip: number;
}

const BUY_CURRENCIES: Record<number, number> = { 1: Currency.gold, 2: Currency.point };

export function isReached({ power, svip }: Standing, type = 0, value = 0): boolean {
  // Reaching the exact value is enough.
  if (type === EventCondition.Power) return power >= value;
  // A missing or unknown type counts as reached, because only the two known types can refuse.
  return type !== EventCondition.SuperVip || svip >= value;
}

export const conditionsOfId = (id: number | undefined) =>
  id ? (TemplateManager.getTriggEventCondTempById(id) ?? []) : [];

/** The conditions of one id are alternatives. */
export function isAnyReached(standing: Standing, conditionId: number | undefined): boolean {
  const conditions = conditionsOfId(conditionId);
  // No conditions means no hurdle, so an event without a condition id passes.
  return conditions.length === 0 || conditions.some(({ ctype, cvalue }) => isReached(standing, ctype, cvalue));
}

/**
 * An event without a record is not done, but a record whose state is missing is.
 */
export const isDone = (record: TriggerEventRecord | undefined): boolean =>
  record !== undefined && record.state !== EVENT_OPEN;

/** The first story event of a chain that is not done or, when all are, the last. */
export function newestStory(
  id: number,
  recordOf: (id: number) => TriggerEventRecord | undefined,
): TriggerEventTemp | undefined {
  const temp = TemplateManager.getTriggEventTempById(id);
  const isStory = temp?.type === EventType.Story;
  if (isStory && !isDone(recordOf(id))) return temp;
  // The search goes down the chain by `node` until it meets an open story. If events 1 and 2 are
  // done and 3 is open, it returns 3; if 3 is done too and ends the chain, 3 is still returned, as
  // the last. A chain that loops back would never end once all its stories are done.
  const later = temp?.node ? newestStory(temp.node, recordOf) : undefined;
  return later ?? (isStory ? temp : undefined);
}

export const isLottery = (temp: TriggerEventTemp | undefined): boolean =>
  temp?.type === EventType.FlopLottery || temp?.type === EventType.OnceLottery;

/**
 * Cards count from 0 here: an index of 5 has bits 0 and 2 set, so the first and third cards are
 * picked.
 */
export const isPicked = (record: TriggerEventRecord | undefined, card: number): boolean =>
  ((record?.index ?? 0) & (1 << card)) !== 0;

export const answersOf = ({ p4 }: TriggerEventTemp): string[] => p4?.split(ComConst.SPL2) ?? [];

export function costOf({ gift }: TriggerEventTemp): GoodsAmount | undefined {
  // Types 1 and 2 are translated into currencies; any other type is itself the goods id.
  return gift && { tid: BUY_CURRENCIES[gift.buytype] ?? gift.buytype, count: gift.price };
}

export const isOnRoad = (temp: TriggerEventTemp, chapter: number): boolean =>
  temp.chapter !== undefined && temp.chapter <= chapter;
