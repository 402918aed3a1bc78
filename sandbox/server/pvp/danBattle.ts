import {
  arg,
  defineServerFeature,
  ensure,
  found,
  Order,
  on,
  type Player,
  playerRecord,
  playerTimer,
  type World,
  when,
} from "@sandbox/server/runtime";
import { CommonRequest } from "@/core/common/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import {
  DAN_SCENE,
  DAN_TICKET_KIND,
  DAN_UI_DATA,
  type DanBattleInfo,
  DanOp,
  DanPush,
  type DanRecord,
  DanRefusal,
  DanRequest,
  type DanRival,
} from "@/pvp/danBattle/protocol";
import { DAN_RANKS, danRewards, danSteps, danTries, firstPlaceVip, isStepReached } from "@/pvp/danBattle/rules";
import { MapOutcome } from "@/world/map/protocol";
import { give } from "../core/goods/inventory";
import { ticketEffect } from "../core/goods/using";
import { refuseWithTip } from "../core/notices";
import { powerOf } from "../core/player/power";
import { profileOf } from "../core/player/profile";
import { ensureOpen } from "../core/switches";
import { roadPrize } from "../fairy/road";
import { capOf, cardOf, isResident, personById, portraitOf } from "../social/people/people";
import { everyWeek, type RankBoard } from "../social/ranks/RankBoard";
import { ensureAway, mapLeft, mapOf } from "../world/maps";
import { holdsPlace, nextRaid } from "./clash";
import { copyOf, fairCopyOf, fairPower } from "./copyOf";
import { type DanPlace, danPlaceOf, peopleOfDan, rankResidents, takeRank } from "./dans";
import { grantedFights, isOnTheWay } from "./grantedFights";
import { dailyTries } from "./tries";
import { endOfWeek } from "./weeks";

const SWITCH = MODE_SWITCHES[RoadMode.DanBattle];
/** How many ranks above their own the others stand whom a player may challenge. */
const REACH = [1, 3, 6, 10];
/**
 * Beside the player's power: what the first place fights with at most, if he has it, against somebody who leaps from beyond
 * that reach. Others fight fairly, and the weakest would be in the last dan on his second day.
 */
const GUARDED_POWER = 1.4;
/** Beside the player's power: whoever is so much weaker gives way at once. */
const SWEEP_POWER = 0.4;
const RECORDS_KEPT = 10;
/** How many ranks below a player the residents stand who challenge him. */
const RAIDERS_REACH = 4;

const dan = playerRecord("danBattle", () => ({
  hhl: 0,
  hh: 0,
  reached: {} as Record<number, 1>,
  records: [] as DanRecord[],
  /** The rival in the fight that is under way. */
  fight: undefined as number | undefined,
  /** The rank has changed, and the player is told of it on the way back from the fight. */
  hasNews: false,
}));
const tries = dailyTries("danTries", danTries);

/** The first place, and some others above the player. Where nobody stands between, these are those who follow. */
function rivalsOf(player: Player): Record<string, DanRival> {
  const { world } = player;
  const { dan: own, rank } = danPlaceOf(world, player.id);
  const people = peopleOfDan(world, own);
  const from = rank || people.length + 1;
  const above = REACH.map((distance) => from - distance).filter((place) => place > 1);
  const below = REACH.map((distance) => from + distance).filter((place) => place <= people.length);
  const rival = (place: number): DanRival => {
    const card = cardOf(personById(world, found(people[place - 1], "nobody holds this rank")));
    const sweep = place > 1 && card.cap <= SWEEP_POWER * powerOf(player);
    return { ...card, rank: place, ...(sweep && { sweep }) };
  };
  return Object.fromEntries(
    [1, ...(above.length > 0 ? above : below)].map((place, index) => [`rp_${index}`, rival(place)]),
  );
}

export function danInfoOf(player: Player): DanBattleInfo {
  const { world } = player;
  const { hhl, hh, reached, records } = dan.of(player);
  const { dan: ll, rank: rk } = danPlaceOf(world, player.id);
  return {
    ll,
    rk,
    hhl,
    hh,
    reach_status: reached,
    rks: records,
    rfs: rivalsOf(player),
    ...tries.of(player),
    et: endOfWeek(player.now),
  };
}

const sendInfo = (player: Player): void => player.push(DanPush.info, danInfoOf(player));

/** Whether the rival still has the rank that the player saw. If not, the player is told, and sees the new ranks. */
function isStillAt(player: Player, rank: number, uid: number): boolean {
  const { world } = player;
  if (peopleOfDan(world, danPlaceOf(world, player.id).dan)[rank - 1] === uid && uid !== player.id) return true;
  player.push(DanPush.opponent, { state: DanRefusal.Moved });
  sendInfo(player);
  return false;
}

/** Another player fights for that rank right now, or is about to, and only one of them could take it. */
const isFoughtFor = (player: Player, rival: number): boolean =>
  player.world
    .onlinePlayers()
    .filter((other) => other.id !== player.id && dan.of(other).fight === rival)
    .some((other) => mapOf(other)?.type === DAN_SCENE || isOnTheWay(other));

/** Pays for a fight, unless one was granted before and has not begun. */
function grant(player: Player, rival: number): boolean {
  const record = dan.of(player);
  if (isFoughtFor(player, rival)) {
    player.push(DanPush.opponent, { state: DanRefusal.Busy });
    return false;
  }
  if (record.fight === undefined) tries.use(player);
  record.fight = rival;
  return true;
}

function copyFor(player: Player, rank: number, rival: number) {
  const { world, id } = player;
  const own = danPlaceOf(world, id);
  const from = own.rank || peopleOfDan(world, own.dan).length + 1;
  if (from - rank <= Math.max(...REACH)) return fairCopyOf(player, rival);
  const cap = capOf(personById(world, rival));
  return copyOf(player, rival, Math.max(fairPower(player, cap), Math.min(cap, GUARDED_POWER * powerOf(player))));
}

function challenge(player: Player, rank: number, rival: number): void {
  if (!isStillAt(player, rank, rival)) return;
  const needed = firstPlaceVip(danPlaceOf(player.world, player.id).dan);
  if (rank === 1 && profileOf(player).svip < needed) refuseWithTip("danbattle18", needed);
  fights.ensureFree(player);
  if (!grant(player, rival)) return;
  sendInfo(player);
  player.push(DanPush.opponent, copyFor(player, rank, rival));
}

/** @param before Where the fight found the person. */
function noteFight(world: World, id: number, other: number, before: DanPlace): void {
  const person = personById(world, id);
  if (isResident(person)) return;
  const { records } = dan.of(person);
  records.unshift({ ...portraitOf(personById(world, other)), ll: before.dan, rank: ranksBetween(world, before, id) });
  records.splice(RECORDS_KEPT);
}

/** How many ranks lie between two places of the ladder, counted through the dans. */
function ranksBetween(world: World, before: DanPlace, id: number): number {
  const height = ({ dan: tier, rank }: typeof before) => {
    const { length } = peopleOfDan(world, tier);
    return (tier - 1) * length + (rank > 0 ? length - rank + 1 : 0);
  };
  return height(danPlaceOf(world, id)) - height(before);
}

function noteBest(player: Player): void {
  const record = dan.of(player);
  const { dan: tier, rank } = danPlaceOf(player.world, player.id);
  if (rank === 0 || tier < record.hhl) return;
  const isFirstHere = tier > record.hhl || record.hh === 0;
  Object.assign(record, { hhl: tier, hh: isFirstHere ? rank : Math.min(record.hh, rank) });
}

/** A resident from not far below comes for the player's rank. */
const raid = playerTimer("danRaid", (player) => {
  const { world, id } = player;
  const before = danPlaceOf(world, id);
  if (before.rank === 0) return;
  raid.set(player, nextRaid(player));
  if (isFoughtFor(player, id)) return;
  const below = peopleOfDan(world, before.dan).slice(before.rank, before.rank + RAIDERS_REACH);
  const raider = world.pick(below.map((each) => personById(world, each)).filter(isResident));
  if (!raider) return;
  if (!holdsPlace(player, raider)) takeRank(world, raider.id, id);
  noteFight(world, id, raider.id, before);
  sendInfo(player);
});

function settle(player: Player, won: boolean): void {
  const { world, id } = player;
  const record = dan.of(player);
  const rival = record.fight;
  record.fight = undefined;
  if (rival === undefined) return;
  const before = danPlaceOf(world, id);
  const places = new Map([id, rival].map((each) => [each, danPlaceOf(world, each)]));
  const moved = won ? takeRank(world, id, rival) : [];
  noteBest(player);
  noteFight(world, id, rival, before);
  record.hasNews = moved.length > 0;
  if (moved.length > 0) raid.set(player, nextRaid(player));
  for (const other of moved) {
    const person = personById(world, other);
    if (other === id || isResident(person)) continue;
    noteFight(world, other, id, places.get(other) ?? danPlaceOf(world, other));
    sendInfo(person);
  }
  sendInfo(player);
}

const fights = grantedFights({
  mode: "danBattle",
  sceneType: DAN_SCENE,
  isOpen: (player) => dan.of(player).fight !== undefined,
  lose: (player) => settle(player, false),
  callOff(player) {
    dan.of(player).fight = undefined;
    tries.add(player, 1);
  },
});

function sweep(player: Player, rank: number, rival: number): void {
  ensureAway(player, DAN_SCENE);
  if (!isStillAt(player, rank, rival)) return;
  ensure(rank > 1 && capOf(personById(player.world, rival)) <= SWEEP_POWER * powerOf(player), "he would fight");
  if (!grant(player, rival)) return;
  settle(player, true);
  tellNews(player);
}

function tellNews(player: Player): void {
  const record = dan.of(player);
  if (record.hasNews) player.push(DanPush.info, { window: 1 });
  record.hasNews = false;
}

function claimStep(player: Player, tid: number): void {
  const record = dan.of(player);
  const step = found(
    danSteps().find((each) => each.tid === tid),
    "no such step",
  );
  ensure(!record.reached[tid], "claimed already");
  if (!isStepReached(step, record)) refuseWithTip("swa6");
  record.reached[tid] = 1;
  give(player, roadPrize(player, step.preview), GoodsReason.Reward);
  sendInfo(player);
}

const boardOfDan = (tier: number): RankBoard => ({
  idOf: (player) => player.id,
  contestants(world) {
    const people = peopleOfDan(world, tier);
    return people.map((id, index) => ({
      id,
      score: people.length - index,
      entry: () => cardOf(personById(world, id)),
    }));
  },
  rewards: danRewards(tier),
  period: everyWeek,
});

export default defineServerFeature({
  order: Order.Late,
  requests: [
    on(CommonRequest.uiData, [DAN_UI_DATA], sendInfo),
    on(DanRequest.act, [arg.oneOf([DanOp.Challenge, DanOp.Sweep]), arg.count, arg.count], (player, op, rank, uid) => {
      ensureOpen(player, SWITCH);
      if (op === DanOp.Challenge) challenge(player, rank, uid);
      else sweep(player, rank, uid);
    }),
    on(DanRequest.act, [DanOp.Report, arg.oneOf([MapOutcome.Win, MapOutcome.Loss])], (player, _op, result) => {
      fights.ensureUnderWay(player);
      settle(player, result === MapOutcome.Win);
    }),
    on(DanRequest.act, [DanOp.Buy, arg.count], (player, _op, count) => {
      ensureOpen(player, SWITCH);
      tries.buy(player, count);
      sendInfo(player);
    }),
    on(DanRequest.claimStep, [null, arg.count], (player, _first, tid) => claimStep(player, tid)),
  ],
  rankBoards: Object.fromEntries(DAN_RANKS.map((type, index) => [type, boardOfDan(index + 1)])),
  goodsEffects: [
    ticketEffect(DAN_TICKET_KIND, (player, count) => {
      tries.add(player, count);
      sendInfo(player);
    }),
  ],
  timers: [raid],
  onLogin(player) {
    fights.onLogin(player);
    sendInfo(player);
  },
  onWorldNewDay(world) {
    // Nobody may lose sight of the rank that he fights for.
    if (!world.onlinePlayers().some((player) => dan.of(player).fight !== undefined)) rankResidents(world);
  },
  onNewDay(player) {
    if (player.online) sendInfo(player);
  },
  listeners: [...fights.listeners, when(mapLeft, (player, map) => map?.type === DAN_SCENE && tellNews(player))],
});
