/*
 * Runs the weekly duels of couples. The run with its lives, victories and current duel belongs to
 * the couple, while opened boxes and bought tickets are counted for each player. Entering opens a
 * run, asking for a fight fixes the two foes, and only then does the map let the player in. The
 * end of the battle or leaving the map leads to one place that books the victory or the lost life
 * and tells both. A new week mails the unopened boxes before it clears the victories.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  Order,
  on,
  type Player,
  SECOND,
  type World,
  weekOf,
  when,
} from "@sandbox/server/runtime";
import { bossNodeId, NEXT_BOSS } from "@/battle/room/rules";
import { StaticData } from "@/core/config/StaticData";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { PVP_SCENE, PVP_SWITCH, PVP_TICKET, PvpOp, PvpPush, PvpRequest } from "@/couple/pvp/protocol";
import { boxKey, PVP_RANK_REWARDS, PVP_WIN, pvpBoxes, pvpConf } from "@/couple/pvp/rules";
import { guardOf } from "@/pve/modes/floors/rules";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import { RankType } from "@/social/ranks/RankType";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { forgive } from "../battle/freeReturn";
import { charge, give } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { ensureOpen } from "../core/switches";
import { shareOfWeek } from "../pvp/weeks";
import { mailOwed } from "../social/groups";
import type { Letter } from "../social/mail/mail";
import { capOf, cardOf, type Person, personById } from "../social/people/people";
import { chapterAtPower } from "../social/people/progress";
import { everyWeek } from "../social/ranks/RankBoard";
import { mapLeft, mapOf, refuseEntry } from "../world/maps";
import { coupleBoard, residentPairs } from "./coupleBoard";
import {
  allCouples,
  type Couple,
  coupleOf,
  coupleRecord,
  inCouple,
  marriageChanged,
  partnerOf,
  playersOf,
} from "./couples";
import { coupleTickets } from "./tickets";
import { weeklyClaims } from "./weeklyClaims";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    CP_PVP_MAP: number;
  }
}

const MATCH_SECONDS = 60;
/** Long enough to get to a duel. After that, the other of the two may take it up. */
const WAY = 5 * SECOND;
/** Of those whose strength fits, how many may turn up. */
const CHOICE = 4;
/** The first pair of a run is weaker than the couple, and each next one stronger. */
const MATCH_POWER = { first: 0.6, step: 0.08 };
/** Two stand together, each for half a boss. */
const SHARE = { lifeScale: 0.6, atkScale: 0.5 };
/** The distance between the two on the map. */
const APART = 150;
const RESIDENTS_WINS = 14;

/**
 * No lives means that no run is open. The victories belong to the run, but the best count lasts
 * for the week, and boxes and ranking go by it.
 */
interface Run {
  life: number;
  wins: number;
  best: number;
  /** Whose tickets have opened the run. */
  payer?: number;
  /** Who of the two is in a duel, and against whom. */
  duel?: { fighter: number; foes: readonly [number, number]; since?: number };
}

const runs = coupleRecord(
  "couplePvp",
  (player) => [...boxesLeft(player), ...ticketsLeft(player)],
  (): Run => ({ life: 0, wins: 0, best: 0 }),
);
/**
 * Opened boxes are bits of one number, the lowest for the first box.
 */
const boxes = weeklyClaims("couplePvpBoxes");
const bought = dailyRecord("couplePvpTickets", () => ({ count: 0 }));

/** Each week since the server opened is a season of the ranking. */
const seasonAt = ({ openedAt }: World, time: number): number => weekOf(time) - weekOf(openedAt) + 1;

/**
 * A single player is sent zeros, which also clears what the client showed of a marriage that has
 * ended.
 */
function sendPvp(player: Player): void {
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

function tellBoth(world: World, couple: Couple): void {
  for (const each of playersOf(world, couple)) if (each.online) each.beforeCommit(sendPvp);
}

function enter(player: Player): void {
  const couple = inCouple(player);
  const run = runs.of(player.world, couple);
  const { ticket, needed, lives } = pvpConf();
  ensure(run.life === 0, "a run is under way");
  charge(player, [{ tid: ticket, count: needed }], GoodsReason.Use);
  // Only the victories start anew. The best count stays, so a second run in the week cannot lose
  // boxes already earned. The payer is kept for the return of the tickets.
  Object.assign(run, { life: lives, wins: 0, payer: player.id });
  tellBoth(player.world, couple);
}

function buy(player: Player): void {
  const { ticket, price, purchases } = pvpConf();
  const record = bought.of(player);
  if (record.count >= purchases) refuseWithTip("co30");
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  record.count++;
  give(player, [{ tid: ticket, count: 1 }], GoodsReason.Purchase);
  player.beforeCommit(sendPvp);
}

const powerOf = (pair: readonly Person[]): number => pair.reduce((sum, person) => sum + capOf(person), 0);

/** Another couple whose strength fits how far the run has come. */
function findFoes(player: Player, couple: Couple, wins: number): readonly [number, number] {
  const { world } = player;
  // With a joint strength of 1000, a run looks for 600 at first and for 1000 after five victories,
  // as 0.6 + 5 * 0.08 is 1.
  const wanted =
    powerOf(couple.members.map((id) => personById(world, id))) * (MATCH_POWER.first + MATCH_POWER.step * wins);
  // Without this the couple could be sent to fight itself.
  const others = allCouples(world).filter(({ id }) => id !== couple.id);
  const pairs = [
    ...others.map(({ members }) => members),
    ...residentPairs(world).map(([first, second]) => [first.id, second.id] as const),
  ];
  const misfit = (pair: readonly [number, number]) =>
    Math.abs(powerOf(pair.map((id) => personById(world, id))) - wanted);
  // The nearest in strength come first, whether weaker or stronger, and one of the first four is
  // drawn. With nobody at all the request is refused.
  const fitting = pairs.map((pair) => ({ pair, misfit: misfit(pair) })).sort((a, b) => a.misfit - b.misfit);
  return found(world.pick(fitting.slice(0, CHOICE)), "nobody to fight").pair;
}

/**
 * The announcement of the match and the bosses on the map both take their ids from here by
 * position, so the two must keep the same order of foes.
 */
const nodeIds = (): readonly [number, number] => [StaticData.CP_PVP_MAP, StaticData.CP_PVP_MAP + NEXT_BOSS];

/** Whether he is at it, or on the way there. */
const isFoughtBy = (fighter: Player, { since = 0 }: NonNullable<Run["duel"]>): boolean =>
  mapOf(fighter)?.type === PVP_SCENE || (fighter.online && fighter.now < since + WAY);

function fight(player: Player): void {
  const { world } = player;
  const couple = inCouple(player);
  const run = runs.of(world, couple);
  ensure(run.life > 0, "no life is left");
  const { duel } = run;
  // Only the other half can be in the way. Whoever has the duel himself may ask again.
  const isOther = duel !== undefined && duel.fighter !== player.id;
  if (isOther && isFoughtBy(world.player(duel.fighter), duel)) refuseWithTip("cppvp_busy");
  // Whoever asks again before he has gone there meets the same pair.
  const foes = duel?.foes ?? findFoes(player, couple, run.wins);
  // Naming the fighter anew hands the duel over, with the same foes, and the time for the way
  // starts again. The one who had it before is no longer admitted to the map.
  run.duel = { fighter: player.id, foes, since: player.now };
  const rivals = foes.map((id, index) => ({
    ...cardOf(personById(world, id)),
    uid: id,
    node: bossNodeId(nodeIds()[index] ?? 0),
  }));
  player.push(PvpPush.match, { map: StaticData.CP_PVP_MAP, end: player.second + MATCH_SECONDS, foes: rivals });
}

/** Whoever walks away from a duel has lost it. */
function decide(player: Player, won: boolean): void {
  const { world } = player;
  const couple = coupleOf(player);
  const run = couple && runs.of(world, couple);
  // Only the fighter of an open duel can decide it. As the duel is removed right after, leaving
  // the map after a victory does not cost a life as well.
  if (!run || run.duel?.fighter !== player.id) return;
  run.duel = undefined;
  if (won) run.wins++;
  else run.life--;
  // Raised at once, so that a box can be claimed while the run still goes on.
  run.best = Math.max(run.best, run.wins);
  tellBoth(world, couple);
}

/** Whoever has lost his link finds the same pair waiting. */
function leaveDuel(player: Player, hasLostLink: boolean): void {
  // Forgiveness is asked for only when the link was lost, so walking away does not use it up. If
  // it is granted, the duel stays open with its foes.
  if (!hasLostLink || !forgive(player, "coupleDuel")) decide(player, false);
}

/**
 * Answers only for the one who fights. His partner gets nothing, though the duel is stored for
 * both.
 */
const duelOf = (player: Player) => {
  const couple = coupleOf(player);
  const duel = couple && runs.of(player.world, couple).duel;
  return duel?.fighter === player.id ? duel : undefined;
};

const mode: BossMode = {
  shared: true,
  hasMeter: true,
  timeLimit: MATCH_SECONDS * SECOND,
  /** The partner fights as the server plays him, wherever he is meanwhile. */
  crew(player) {
    const partner = partnerOf(player);
    return { id: `duel ${player.id}`, helpers: partner ? [partner.id] : [] };
  },
  admit(player) {
    if (!duelOf(player)) refuseEntry("no duel is due");
  },
  boss(player) {
    const look = found(guardOf(1), "no skill to lend");
    const { boss: { x, y } = { x: 0, y: 0 } } = mapOf(player) ?? {};
    return (duelOf(player)?.foes ?? []).map((id, index) => {
      const { name, cap } = cardOf(personById(player.world, id));
      // The two stand on either side of the map's boss place, the first 75 below it in y and the
      // second 75 above.
      const place = { x, y: y + (index - 0.5) * APART };
      // The order matters: the shared scales replace those of the borrowed guard, and the foe's
      // own id, name and place come last.
      return {
        ...look,
        ...SHARE,
        id: nodeIds()[index] ?? 0,
        name,
        chapter: chapterAtPower(cap),
        place,
      };
    });
  },
  rewards: (_player, { won }) => (won ? previewGoods(PVP_WIN) : []),
  settle: (player, { won }) => decide(player, won),
};

function claim(player: Player, number: number): void {
  // The request counts boxes from 1. A 0 becomes -1, finds no box and is refused.
  const box = number - 1;
  const record = boxes.of(player);
  const { curTarget } = found(pvpBoxes()[box], "no such box");
  const { best } = runs.of(player.world, inCouple(player));
  ensure(best >= curTarget && !isStepClaimed(record.taken, box), "nothing to claim");
  // Claiming the third box adds 4, so 1 for the first box becomes 5.
  record.taken |= 1 << box;
  give(player, previewGoods(boxKey(box)), GoodsReason.Reward);
  sendPvp(player);
}

/** The boxes that the couple has earned in the week of that time, and the player has not opened. */
function boxesLeft(player: Player, time?: number): Letter[] {
  const couple = coupleOf(player);
  const wins = couple ? runs.of(player.world, couple).best : 0;
  // Gives the positions of the boxes reached, not their targets, since opened boxes are kept by
  // position.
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
  // With the last life gone the tickets are used up, and the partner who did not pay has nothing
  // to get back.
  if (run.life === 0 || run.payer !== player.id) return [];
  // Forgotten at once, so that the same run cannot return its tickets twice.
  run.payer = undefined;
  const { ticket, needed } = pvpConf();
  return [{ key: "couple_pvp_run", goods: [{ tid: ticket, count: needed }] }];
}

function beginWeek(world: World): void {
  if (!everyWeek(world)) return;
  for (const couple of allCouples(world)) {
    // A millisecond back lies in the week that has ended, whose boxes are meant. It has to come
    // before the reset below, because the boxes are worked out from the best count.
    for (const player of playersOf(world, couple)) mailOwed(player, boxesLeft(player, world.now - 1));
    // A run goes on, but what it has won has been paid for.
    Object.assign(runs.of(world, couple), { wins: 0, best: 0 });
  }
}

const DEEDS: Record<number, (player: Player, box: number) => void> = {
  [PvpOp.Enter]: enter,
  [PvpOp.Buy]: buy,
  [PvpOp.Fight]: fight,
  [PvpOp.Claim]: claim,
};
const tickets = coupleTickets(PVP_TICKET, 1);

export default defineServerFeature({
  order: Order.Late,
  bossModes: { [PVP_SCENE]: mode },
  requests: [
    on(PvpRequest.act, [arg.oneOf(Object.values(PvpOp)), arg.natural], (player, op, box) => {
      ensureOpen(player, PVP_SWITCH);
      // The other deeds make no use of the number, so anything but 0 is refused.
      ensure(op === PvpOp.Claim || box === 0, "only a claim names a box");
      DEEDS[op]?.(player, box);
    }),
  ],
  rankBoards: {
    [RankType.CP_PVP_RANK]: coupleBoard({
      score: (world, couple) => runs.of(world, couple).best * pvpConf().score,
      residentScore([first, second]) {
        const zeal = first.chance(`duel${weekOf(first.world.now - 1)}`).next() * second.chance("duel").next();
        // Rounded down to whole victories before the points are applied, so that residents score
        // in the same steps as couples.
        return Math.floor(RESIDENTS_WINS * zeal * shareOfWeek(first.world)) * pvpConf().score;
      },
      rewards: PVP_RANK_REWARDS,
      period: everyWeek,
      // The ranking closes when the new week has begun, so the season is taken from the moment
      // before.
      endedSeason: (world) => seasonAt(world, world.now - 1),
    }),
  },
  onLogin: sendPvp,
  onWorldNewDay: beginWeek,
  onNewDay(player) {
    tickets.onNewDay(player);
    // The count of bought tickets is a daily one, so whoever stays online has to be told of the
    // new day.
    if (player.online) sendPvp(player);
  },
  listeners: [
    ...tickets.listeners,
    when(mapLeft, (player, map, hasLostLink) => {
      // After a decided duel nothing is open any more, and leaving the map has no effect here.
      if (map?.type === PVP_SCENE && duelOf(player)) leaveDuel(player, hasLostLink);
    }),
    when(marriageChanged, (player) => player.beforeCommit(sendPvp)),
  ],
});
