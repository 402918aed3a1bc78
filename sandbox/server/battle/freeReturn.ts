import { dailyRecord, type Player } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import type { CampTemp } from "@/pve/campaign/camps";
import { charge } from "../core/goods/inventory";
import { fightOf } from "./bossRoom/Room";
import { forgive } from "./forgive";

/** By camp type: whether a lost link has cut a visit short, and the way back has not been made use of. */
const returns = dailyRecord("resourceReturns", (): Partial<Record<number, boolean>> => ({}));

/** Whether the next visit takes no ticket. */
export const isReturnFree = (player: Player, type: number): boolean => returns.of(player)[type] === true;

/** For whoever has lost his link in a fight, as far as that is forgiven. */
export function allowReturn(player: Player, type: number): void {
  if (fightOf(player) && forgive(player, `return${type}`)) returns.of(player)[type] = true;
}

export function payForVisit(player: Player, { type, ticket = 0 }: CampTemp): void {
  if (isReturnFree(player, type)) returns.of(player)[type] = false;
  else charge(player, [{ tid: ticket, count: 1 }], GoodsReason.Use);
}
