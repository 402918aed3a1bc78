import { dailyRecord, type Player } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import type { CampTemp } from "@/pve/campaign/camps";
import { charge } from "../core/goods/inventory";
import { giveOrMail } from "../social/mail/mail";
import { fightOf } from "./bossRoom/Room";

/** By camp type: true for a visit that a lost link has cut short. False once the way back has been made use of. */
const returns = dailyRecord("resourceReturns", (): Partial<Record<number, boolean>> => ({}));

/** Whether the next visit takes no ticket. */
export const isReturnFree = (player: Player, type: number): boolean => returns.of(player)[type] === true;

/** For whoever has lost his link. Only once a day, or breaking off would be cheaper than a ticket. */
export function allowReturn(player: Player, type: number): void {
  if (fightOf(player)) returns.of(player)[type] ??= true;
}

export function payForVisit(player: Player, { type, ticket = 0 }: CampTemp): void {
  if (isReturnFree(player, type)) returns.of(player)[type] = false;
  else charge(player, [{ tid: ticket, count: 1 }], GoodsReason.Use);
}

/** Notes a deed of today, and answers whether it was the first of its kind. */
function isFirst<Kind extends string | number>(done: Partial<Record<Kind, boolean>>, kind: Kind): boolean {
  const wasDone = done[kind];
  done[kind] = true;
  return !wasDone;
}

/** By the ticket: whether one has come back today. */
const returned = dailyRecord("returnedTickets", (): Partial<Record<number, boolean>> => ({}));

/** The same for a fight that has no way back: what it cost comes back instead, for the same reason once a day. */
export function returnTicket(player: Player, tid: number): void {
  if (isFirst(returned.of(player), tid)) giveOrMail(player, [{ tid, count: 1 }], GoodsReason.Quiet);
}

/** By mode: whether a fight that was cut short has been given back today. */
const forgiven = dailyRecord("forgivenFights", (): Partial<Record<string, boolean>> => ({}));

/** Whether a fight that a lost link has cut short counts as not fought: once a day in each mode, for the same reason. */
export const forgive = (player: Player, mode: string): boolean => isFirst(forgiven.of(player), mode);
