import { dailyRecord, type Player, type World, weekOf } from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { PvpPush } from "@/couple/pvp/protocol";
import { boxKey, pvpBoxes, pvpConf } from "@/couple/pvp/rules";
import type { Letter } from "../../social/mail/mail";
import { type Couple, coupleOf, coupleRecord, inCouple, playersOf } from "../couples";
import { weeklyClaims } from "../weeklyClaims";

export interface Run {
  life: number;
  wins: number;
  best: number;
  /** Whose tickets have opened the run. */
  payer?: number;
  /** Who of the two is in a duel, and against whom. */
  duel?: { fighter: number; foes: readonly [number, number]; since?: number };
}

export const runs = coupleRecord(
  "couplePvp",
  (player) => [...boxesLeft(player), ...ticketsLeft(player)],
  (): Run => ({ life: 0, wins: 0, best: 0 }),
);

export const boxes = weeklyClaims("couplePvpBoxes");
export const bought = dailyRecord("couplePvpTickets", () => ({ count: 0 }));
/** Each week since the server opened is a season of the ranking. */
export const seasonAt = ({ openedAt }: World, time: number): number => weekOf(time) - weekOf(openedAt) + 1;

export function sendPvp(player: Player): void {
  const couple = coupleOf(player);
  const { life, wins: round, best: max } = couple ? runs.of(player.world, couple) : { life: 0, wins: 0, best: 0 };
  player.push(PvpPush.info, {
    life,
    round,
    max,
    buy: bought.of(player).count,
    box: boxes.of(player).taken,
    step: seasonAt(player.world, player.now),
  });
}

export function tellBoth(world: World, couple: Couple): void {
  for (const each of playersOf(world, couple)) if (each.online) each.beforeCommit(sendPvp);
}

/** The boxes that the couple has earned in the week of that time, and the player has not opened. */
export function boxesLeft(player: Player, time?: number): Letter[] {
  const couple = coupleOf(player);
  const wins = couple ? runs.of(player.world, couple).best : 0;
  const reached = pvpBoxes().flatMap(({ curTarget }, box) => (curTarget <= wins ? box : []));
  return boxes.takeRest(player, reached, time).map((box) => ({
    key: "couple_pvp_box",
    args: [pvpBoxes()[box]?.curTarget ?? 0],
    goods: previewGoods(boxKey(box)),
  }));
}

/** Whoever has paid for a run gets the tickets back if the marriage ends before the last life is lost. */
function ticketsLeft(player: Player): Letter[] {
  const run = runs.of(player.world, inCouple(player));
  if (run.life === 0 || run.payer !== player.id) return [];
  run.payer = undefined;
  const { ticket, needed } = pvpConf();
  return [{ key: "couple_pvp_run", goods: [{ tid: ticket, count: needed }] }];
}
