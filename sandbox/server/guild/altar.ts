/*
 * Sells draws at the guild altar for guild coins, up to a daily number, from the pools of the step
 * that the player has chosen. A draw is checked, counted and charged before the prizes are picked
 * and awarded, and the client then learns which slots came up. The chosen step is kept for good
 * and the count of draws for the day.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { luckOf } from "@/draw/shared/prizes";
import { ALTAR_DRAW, ALTAR_SOURCE, ALTAR_SWITCH, AltarPush, AltarRequest } from "@/guild/altar/protocol";
import { altarPools, altarPrice, altarSlots, DAILY_DRAWS, MOST_DRAWS, openSteps } from "@/guild/altar/rules";
import { GuildRequest } from "@/guild/model/protocol";
import { GUILD_COIN } from "@/guild/model/rules";
import { charge } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { ensureOpen } from "../core/switches";
import { award } from "../draw/shared/draws";
import { refusable } from "../draw/shared/refusable";
import { ensurePosition, guildChanged, guildOf, levelOf } from "./guilds";

const altar = playerRecord("guildAltar", () => ({ step: 1 }));
const today = dailyRecord("guildAltarToday", () => ({ used: 0 }));

/** A smaller guild may not have the step that the player last chose. */
function stepOf(player: Player): number {
  const guild = guildOf(player);
  // The stored step is limited when read and not overwritten. With step 3 stored and two steps
  // open this gives 2, and 3 again once the guild opens a third.
  return guild ? Math.min(altar.of(player).step, openSteps(levelOf(guild))) : 1;
}

function sendAltar(player: Player, drawn?: number[]): void {
  player.push(AltarPush.info, { cs: stepOf(player), used: today.of(player).used, drawn });
}

function draw(player: Player, draws: number): void {
  ensureOpen(player, ALTAR_SWITCH);
  ensurePosition(player);
  const day = today.of(player);
  // The whole request is refused if it would pass the limit, not cut down to what is left.
  if (day.used + draws > DAILY_DRAWS) refuseWithTip("family303");
  day.used += draws;
  const step = stepOf(player);
  charge(player, [{ tid: GUILD_COIN, count: found(altarPrice(step, draws), "no such step") }], GoodsReason.Use);

  const pools = altarPools(step);
  const chances = altarSlots(step).flatMap((slot) => {
    const pool = pools[slot.index];
    // A slot without a pool is left out, so it cannot be drawn. The others keep their `index`,
    // which the client is told later.
    return pool ? [{ ...slot, chance: pool.prob, luck: luckOf(pool) }] : [];
  });
  // Each draw picks from the full list, so one slot may come up several times.
  const drawn = Array.from({ length: draws }, () =>
    found(
      player.world.pickByWeight(chances, ({ chance }) => chance),
      "an empty altar",
    ),
  );
  award(
    player,
    ALTAR_SOURCE,
    drawn.map(({ tid, count, luck }) => ({ tid, count, luck, isCertain: false })),
  );
  const slots = drawn.map(({ index }) => index);
  // The step and the used count are read when this runs, at the end of the request.
  player.beforeCommit(() => sendAltar(player, slots));
}

function turn(player: Player): void {
  const steps = openSteps(levelOf(ensurePosition(player)));
  ensure(steps > 0, "no step is open");
  // Goes round the open steps: with three open, 1 leads to 2, 2 to 3, and 3 % 3 + 1 back to 1. The
  // check above keeps the remainder from being taken by zero.
  altar.of(player).step = (stepOf(player) % steps) + 1;
  sendAltar(player);
}

export default defineServerFeature({
  requests: [
    on(GuildRequest.operate, [ALTAR_DRAW, arg.count], (player, _op, draws) =>
      refusable(ALTAR_SOURCE, () => {
        ensure(draws <= MOST_DRAWS, "not so many at once");
        draw(player, draws);
      }),
    ),
    on(AltarRequest.turn, [], turn),
  ],
  onLogin: (player) => sendAltar(player),
  onNewDay: (player) => sendAltar(player),
  listeners: [when(guildChanged, (player) => sendAltar(player))],
});
