/*
 * Runs a defence in waves, paid for with one ticket, on a map the player already stands on.
 * Starting stores a run in the session, and each report of a cleared wave is checked against the
 * clock, recorded, paid and answered with the next wave's monsters, until the last wave adds the
 * victory goods and ends the run. The highest wave by map lives in the player's record, apart from
 * the run, so it outlasts the run. Losing, leaving the map or finishing clears the run, and
 * without one a cleared wave is refused.
 */
import { forgive } from "@sandbox/server/battle/forgive";
import { charge, countOf } from "@sandbox/server/core/goods/inventory";
import { isOpen } from "@sandbox/server/core/switches";
import { refreshTasks } from "@sandbox/server/guide/tasks/taskBook";
import { dailyTickets } from "@sandbox/server/pve/dailyTickets";
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  sessionRecord,
  when,
} from "@sandbox/server/runtime";
import { giveOrMail } from "@sandbox/server/social/mail/mail";
import { mapLeft, mapOf, refuseEntry } from "@sandbox/server/world/maps";
import { countsByGoods, type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import type { CampTemp } from "@/pve/campaign/camps";
import { DEFENCE_CONDITION, DefenceGoods } from "@/pve/defence/protocol";
import {
  defenceCamps,
  isCampReached,
  leastTime,
  victoryGoods,
  waveCount,
  waveGoods,
  waveMonsters,
} from "@/pve/defence/rules";
import { DefenceOp, DefencePush, PlaneRequest, PlaneSwitch } from "@/pve/godsPlane/protocol";
import { saintsPower } from "@/pve/zodiac/rules";
import { planeOf } from "./planes";

const TICKETS_A_DAY = 3;

/** The highest wave held off, by map. */
export const defence = playerRecord("athenaDefence", () => ({ floors: {} as Record<number, number> }));

/**
 * One defence in progress. It keeps the camp it was started with, so later waves don't look it up
 * again.
 */
interface Run {
  camp: CampTemp;
  /** The wave that is coming. */
  floor: number;
  /**
   * Set once at the start and not moved on by later waves, so leastTime is compared with the time
   * since the whole defence began.
   */
  startedAt: number;
  /**
   * The wave goods paid so far, merged. They are already in the player's hands, and the list
   * serves only to show the total.
   */
  goods: GoodsAmount[];
}
const current = sessionRecord("athenaDefenceRun", (): { run?: Run } => ({}));

function start(player: Player, mapId: number): void {
  const camp = found(
    defenceCamps().find(({ mapid }) => mapid === mapId),
    "no such defence",
  );
  const plane = planeOf(player);
  // The player must stand on the map named in the request, and a second start during a run fails
  // here, before a ticket is taken.
  ensure(mapOf(player)?.id === mapId && !current.of(player).run, "not before the waves");
  if (!isOpen(player, PlaneSwitch.AthenaDefend) || !plane.zodiacActive()) refuseEntry("nobody to defend her");
  if (!isCampReached(camp, saintsPower(plane))) refuseEntry("too weak for this difficulty");
  if (countOf(player, DefenceGoods.Ticket) === 0) refuseEntry("no ticket");
  // Charged after all the checks above, so a refused start costs nothing.
  charge(player, [{ tid: DefenceGoods.Ticket, count: 1 }], GoodsReason.Use);
  current.of(player).run = { camp, floor: 1, startedAt: player.now, goods: [] };
  player.push(DefencePush.defence, { csr: {}, monsters: waveMonsters(camp, 1) });
}

/** Pays for a wave that was held off, and after the last one for the whole defence. */
function holdOff(player: Player): void {
  const run = found(current.of(player).run, "no defence is on");
  const { camp, floor, startedAt } = run;
  ensure(player.now - startedAt >= leastTime(camp, floor), "too soon");
  const { floors } = defence.of(player);
  // Holding off wave 3 on a map where wave 7 was reached leaves 7 in place.
  floors[camp.mapid] = Math.max(floors[camp.mapid] ?? 0, floor);
  pay(player, run, waveGoods(camp, floor));

  // Counted after pay, so the total includes the wave just held off.
  const csr = countsByGoods(run.goods);
  if (floor < waveCount(camp)) {
    // Only the run moves on. The local floor still names the wave that was held off.
    run.floor++;
    player.push(DefencePush.defence, { csr, floors, monsters: waveMonsters(camp, run.floor) });
  } else {
    const prize = victoryGoods(camp);
    giveOrMail(player, prize, GoodsReason.Quiet);
    // Without a run, another report of the last wave can't pay the prize twice, and leaving the
    // map afterwards returns no ticket.
    current.reset(player);
    player.push(DefencePush.defence, { csr, cspr: countsByGoods(prize), floors });
  }
  refreshTasks(player);
}

function pay(player: Player, run: Run, goods: readonly GoodsAmount[]): void {
  giveOrMail(player, goods, GoodsReason.Quiet);
  run.goods = mergeGoods([...run.goods, ...goods]);
}

function leave(player: Player, hasLostLink: boolean): void {
  // The order matters: forgive is asked only when the link was lost during a run, not when a
  // player walks out or has no defence on.
  if (hasLostLink && current.of(player).run && forgive(player, "athenaDefence")) {
    giveOrMail(player, [{ tid: DefenceGoods.Ticket, count: 1 }], GoodsReason.Quiet);
  }
  current.reset(player);
}

const tickets = dailyTickets(PlaneSwitch.AthenaDefend, DefenceGoods.Ticket, TICKETS_A_DAY);

export default defineServerFeature({
  ...tickets,
  requests: [
    on(PlaneRequest.defend, [DefenceOp.Start, arg.count], (player, _op, mapId) => start(player, mapId)),
    on(PlaneRequest.defend, [DefenceOp.Cleared, 1], holdOff),
    on(PlaneRequest.defend, [DefenceOp.Lost, 1], (player) => current.reset(player)),
  ],
  listeners: [...tickets.listeners, when(mapLeft, (player, _map, hasLostLink) => leave(player, hasLostLink))],
  onLogin: (player) => player.push(DefencePush.defence, { floors: defence.of(player).floors }),
  conditions: {
    [DEFENCE_CONDITION](player, index, row) {
      // The index counts from 1, so 1 picks the first camp. A missing or unknown index finds no
      // camp, and the condition falls back to 0.
      const camp = defenceCamps()[Number(index ?? row?.sonType) - 1];
      return defence.of(player).floors[camp?.mapid ?? 0] ?? 0;
    },
  },
});
