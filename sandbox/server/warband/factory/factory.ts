import {
  arg,
  defineServerFeature,
  ensure,
  found,
  HOUR,
  MINUTE,
  Order,
  on,
  type Player,
  playerRecord,
  playerTimer,
  when,
} from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { DAY_SECONDS, MINUTE_SECONDS } from "@/core/time/units";
import { ChatType } from "@/social/chat/ChatType";
import {
  BuyKind,
  CALL_FOR_RESCUE,
  CatchLog,
  type CatchLogEntry,
  FACTORY_PRODUCT,
  FactoryOp,
  FactoryPush,
  FactoryRequest,
  FightKind,
  type HumanRecord,
  Identity,
  type Jeer,
  LogType,
  MinerOptionKind,
  OWN_MINERS,
  Refusal,
  Side,
  Tie,
} from "@/warband/factory/protocol";
import {
  catchRules,
  JEER_PAUSE,
  minerTerms,
  optionCost,
  productOfWork,
  RESCUE_THANKS,
  rescueRules,
  workForProduct,
} from "@/warband/factory/rules";
import { BandSwitch } from "@/warband/model/rules";
import { charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { powerOf } from "../../core/player/power";
import { ensureOpen, isOpen } from "../../core/switches";
import { puppetMade } from "../../fairy/finding/puppets";
import { rivalOf, winsClash } from "../../pvp/clash";
import { dailyTries } from "../../pvp/tries";
import { roomOf, sayIn } from "../../social/chat/rooms";
import { senderOf } from "../../social/chat/sender";
import { giveOrMail } from "../../social/mail/mail";
import { allPeople, cardOf, findPerson, isResident, type Person, personById } from "../../social/people/people";
import { bandChanged, bandOf, ensureBand, membersOf } from "../bands";
import {
  bind,
  bondOf,
  bonds,
  factoryTimers,
  isBound,
  isGuarded,
  minersOf,
  prolong,
  release,
  settle,
  stocks,
  timeServed,
  workFor,
} from "./bonds";

/** People to catch on the player's screen. */
const SEEN = 6;
/** Beside the player's power: who is worth a fight. */
const FAIR = { least: 0.4, most: 1.3 };
const LOOK_PAUSE = 10;
const DEFIANCE_PAUSE = 30 * MINUTE_SECONDS;
const HELP_PAUSE = 10 * MINUTE_SECONDS;
const LOG_DAYS = 7;
const LOGS_KEPT = 30;
const JEERS_KEPT = 5;
/** When a resident tries to catch a player who has caught somebody, and how long he then keeps him. */
const RAIDS = { soonest: 3, latest: 8, keepsSeconds: 4 * 3600 };
/** How soon a resident of the band answers a call. */
const ANSWER_TIME = MINUTE;
const RESCUE_CHANNELS = [ChatType.CHANNEL_11, ChatType.CHANNEL_13, ChatType.CHANNEL_17] as const;

const catches = dailyTries("factoryCatches", catchRules);
const rescues = dailyTries("factoryRescues", rescueRules);
const visits = playerRecord("factory", () => ({
  seen: [] as number[],
  look: 0,
  defy: 0,
  help: {} as Record<number, number>,
  jeers: {} as Record<number, Jeer>,
  /** By uid: when the player has last jeered at somebody. */
  jeered: {} as Record<number, number>,
}));
const logs = playerRecord("factoryLog", () => ({ entries: [] as CatchLogEntry[] }));

const areMates = (one: Person, other: Person): boolean => {
  const band = bandOf(one);
  return band !== undefined && band.id === bandOf(other)?.id;
};

function tieTo(viewer: Player, person: Person): number {
  if (person.id === viewer.id) return Tie.Player;
  return areMates(viewer, person) ? Tie.Mate : Tie.Others;
}

/** What a player sees of somebody. */
function humanOf(viewer: Player, person: Person, withMiners = true): HumanRecord {
  const { uid, name, sex, hfrm, head, svip, cap } = cardOf(person);
  const bond = bondOf(person);
  const miners = minersOf(person);
  const master = bond && personById(viewer.world, bond.owner);
  const side = person.id === viewer.id ? Side.Self : areMates(viewer, person) ? Side.Mate : Side.Stranger;
  return {
    ...{ uid, name, sex, hfrm, head, svip, cap, teamIdentity: side },
    identity: bond ? Identity.Miner : miners.length > 0 ? Identity.Master : Identity.Free,
    miners: withMiners ? miners.map((miner) => humanOf(viewer, miner, false)) : [],
    ...(miners.length > 0 && { masterType: Math.min(...miners.map((miner) => tieTo(viewer, miner))) }),
    ...(master && { slaveType: tieTo(viewer, master), master: { uid: master.id, name: master.name } }),
    ...(bond && { grasp_time: bond.until, ot: bond.ot, perf: bond.perf, saleSelf: bond.saleSelf }),
  };
}

const fellowsOf = (player: Player): Person[] => {
  const band = bandOf(player);
  return band ? membersOf(player.world, band).filter(({ id }) => id !== player.id) : [];
};

const canBeCaught = (player: Player, person: Person): boolean =>
  person.id !== player.id &&
  !areMates(player, person) &&
  !isBound(person) &&
  !isGuarded(person) &&
  (isResident(person) || isOpen(person, BandSwitch.BlackFactory));

/** Real players first, so that they meet. */
function lookForPeople(player: Player): void {
  const own = powerOf(player);
  const fits = (person: Person) => {
    const { cap } = cardOf(person);
    return !isResident(person) || (cap >= FAIR.least * own && cap <= FAIR.most * own);
  };
  const people = allPeople(player.world).filter((person) => canBeCaught(player, person) && fits(person));
  const players = people.filter((person) => !isResident(person)).slice(0, SEEN / 2);
  const others = people.filter(isResident);
  const seen = players.map(({ id }) => id);
  while (seen.length < SEEN && others.length > 0) {
    const [next] = others.splice(player.world.randomBelow(others.length), 1);
    if (next) seen.push(next.id);
  }
  visits.of(player).seen = seen;
}

export function sendFactory(player: Player): void {
  if (!player.online) return;
  const { look, defy, help, jeers, seen } = visits.of(player);
  const fellows = fellowsOf(player);
  const [caught, rescued] = [catches.of(player), rescues.of(player)];
  player.push(FactoryPush.info, {
    team: [player, ...fellows].map((person) => humanOf(player, person)),
    rl: seen
      .map((id) => personById(player.world, id))
      .filter((person) => canBeCaught(player, person))
      .map((person) => humanOf(player, person)),
    tbwsl: fellows.flatMap(minersOf).map((miner) => humanOf(player, miner, false)),
    ...{ g_c: caught.count, b_g_c: caught.bought, s_c: rescued.count, b_s_c: rescued.bought },
    ...{ rt: look, st: defy, help, ridicule: jeers },
    ac: productOfWork(workFor(player)),
    bws_last_ctime: stocks.of(player).collected,
  });
}

function sendLog(player: Player): void {
  const record = logs.of(player);
  record.entries = record.entries.filter(({ expiration }) => expiration > player.second);
  const entriesOf = (kind: number) => record.entries.filter(({ type }) => type === kind);
  player.push(FactoryPush.log, { m_1: entriesOf(LogType.Puppets), m_2: entriesOf(LogType.Factory) });
}

function writeLog(player: Player, type: number, lt: number, other: Person): void {
  const { uid, name, sex, hfrm, head, svip, cap } = cardOf(other);
  const expiration = player.second + LOG_DAYS * DAY_SECONDS;
  const record = logs.of(player);
  const entry = { ...{ uid, name, sex, hfrm, head, svip, cap }, type, lt, expiration };
  record.entries = [entry, ...record.entries].slice(0, LOGS_KEPT);
  sendLog(player);
}

/** Writes into somebody's log, and shows him how he stands now. */
function tell(person: Person, lt: number, other: Person): void {
  if (isResident(person)) return;
  writeLog(person, LogType.Factory, lt, other);
  sendFactory(person);
}

/** Whoever is caught can keep nobody. */
function capture(person: Person, master: Person, seconds?: number): void {
  for (const miner of minersOf(person)) free(miner, master);
  bind(person, master, seconds);
  if (isResident(person)) return;
  visits.of(person).jeers = {};
  tell(person, CatchLog.Caught, master);
}

/** Whoever catches others may be caught himself while he looks away. */
const raid = playerTimer("factoryRaid", (player) => {
  const raider = rivalOf(player);
  if (!raider || isBound(player) || isBound(raider) || areMates(player, raider)) return;
  if (!winsClash(player, raider.progress.power)) capture(player, raider, RAIDS.keepsSeconds);
});

/** A resident of the band comes to the rescue. */
const answer = playerTimer("factoryAnswer", (player) => {
  const helper = fellowsOf(player).find(isResident);
  if (helper && isBound(player)) free(player, helper);
});

/** Somebody else, or the miner himself, has beaten the master. */
function free(person: Person, helper: Person): void {
  const bond = found(bondOf(person), "free already");
  release(person.world, person.id);
  tell(personById(person.world, bond.owner), CatchLog.Lost, helper);
  if (helper.id !== person.id) tell(person, CatchLog.Rescued, helper);
}

function refuseFight(player: Player, type: number, code: number): void {
  player.push(FactoryPush.result, { result: 0, type, defObj: { code } });
}

function fight(player: Player, type: number, foe: Person, resultName: string): boolean {
  const { uid, name, sex, hfrm, head, svip, cap } = cardOf(foe);
  const won = winsClash(player, cap);
  const defObj = { uid, name, sex, hfrm, head, svip, cap, resultName };
  player.push(FactoryPush.result, { result: Number(won), type, defObj });
  return won;
}

function seize(player: Player, person: Person): void {
  ensureBand(player);
  ensure(person.id !== player.id && !areMates(player, person), "nobody to catch");
  ensure(isResident(person) || isOpen(person, BandSwitch.BlackFactory), "not in the factory yet");
  const refusal =
    (isBound(player) && Refusal.Bound) ||
    (isBound(person) && Refusal.MinerAlready) ||
    (isGuarded(person) && Refusal.Guarded) ||
    (minersOf(player).length >= OWN_MINERS && Refusal.NoRoom);
  if (refusal) {
    refuseFight(player, FightKind.Catch, refusal);
    return;
  }
  catches.use(player);
  const hours = RAIDS.soonest + (RAIDS.latest - RAIDS.soonest) * player.world.random();
  raid.set(player, player.now + hours * HOUR);
  if (fight(player, FightKind.Catch, person, person.name)) capture(person, player);
}

function rescue(player: Player, person: Person): void {
  const bond = bondOf(person);
  if (!bond) {
    refuseFight(player, FightKind.Rescue, Refusal.FreeAlready);
    return;
  }
  ensure(person.id !== player.id && bond.owner !== player.id, "not to be rescued");
  rescues.use(player);
  if (!fight(player, FightKind.Rescue, personById(player.world, bond.owner), person.name)) return;
  free(person, player);
  giveOrMail(player, previewGoods(RESCUE_THANKS), GoodsReason.Quiet);
}

function defy(player: Player): void {
  const bond = found(bondOf(player), "nobody's miner");
  const visit = visits.of(player);
  if (visit.defy > player.second) refuseWithTip("btf_defied");
  visit.defy = player.second + DEFIANCE_PAUSE;
  const master = personById(player.world, bond.owner);
  if (fight(player, FightKind.Defy, master, master.name)) free(player, player);
}

const FIGHTS: Record<number, (player: Player, person: Person) => void> = {
  [FightKind.Catch]: seize,
  [FightKind.Rescue]: rescue,
  [FightKind.Defy]: defy,
};

function useOption(player: Player, kind: number, uid: number): void {
  const { world } = player;
  const bond = bonds.of(world).bound[uid];
  ensure(bond?.owner === player.id, "not the player's miner");
  const terms = minerTerms(kind);
  if (terms) charge(player, [optionCost(terms)], GoodsReason.Purchase);
  settle(world, bond);
  const stock = stocks.of(player);
  if (kind === MinerOptionKind.Overtime) {
    ensure(!bond.ot, "used before");
    bond.ot = 1;
    stock.work += workForProduct(terms?.addNum ?? 0);
  } else if (kind === MinerOptionKind.Assessment) {
    ensure(!bond.perf, "used before");
    bond.perf = 1;
  } else if (kind === MinerOptionKind.Sale) {
    ensure(!bond.saleSelf, "used before");
    bond.saleSelf = 1;
    prolong(world, uid, bond, terms?.addTime ?? 0);
  } else {
    stock.work += workForProduct(terms?.rewardCount ?? 0);
    release(world, uid);
  }
  const miner = personById(world, uid);
  if (!isResident(miner)) sendFactory(miner);
}

function collect(player: Player): void {
  for (const bond of Object.values(bonds.of(player.world).bound)) {
    if (bond.owner === player.id) settle(player.world, bond);
  }
  const stock = stocks.of(player);
  const count = productOfWork(stock.work);
  ensure(count > 0, "nothing to collect");
  stock.work -= workForProduct(count);
  stock.collected = player.second;
  giveOrMail(player, [{ tid: FACTORY_PRODUCT, count }], GoodsReason.Reward);
}

function callForHelp(player: Player, channel: number): void {
  const { help } = visits.of(player);
  const room = found(roomOf(player, channel), "not in such a room");
  ensure(isBound(player), "nobody's miner");
  ensure((help[channel] ?? 0) <= player.second, "asked a moment ago");
  help[channel] = player.second + HELP_PAUSE;
  const item = { jt: CALL_FOR_RESCUE };
  sayIn(player.world, room, { ...senderOf(player), op: channel, item });
  if (channel === ChatType.CHANNEL_17) answer.set(player, player.now + ANSWER_TIME);
}

function jeer(player: Player, person: Person): void {
  const { jeered } = visits.of(player);
  ensure(isBound(person) && person.id !== player.id, "no miner to jeer at");
  ensure((jeered[person.id] ?? 0) + JEER_PAUSE <= player.second, "jeered a moment ago");
  for (const [uid, time] of Object.entries(jeered)) {
    if (time + JEER_PAUSE <= player.second) delete jeered[Number(uid)];
  }
  jeered[person.id] = player.second;
  if (isResident(person)) return;
  const visit = visits.of(person);
  const others = Object.entries(visit.jeers).sort(([, a], [, b]) => b.time - a.time);
  visit.jeers = Object.fromEntries(others.slice(0, JEERS_KEPT - 1));
  visit.jeers[player.id] = { name: player.name, time: player.second };
  sendFactory(person);
}

function look(player: Player): void {
  const visit = visits.of(player);
  if (visit.look > player.second) refuseWithTip("yunyou10");
  visit.look = player.second + LOOK_PAUSE;
  lookForPeople(player);
}

const { act } = FactoryRequest;
const personOf = (player: Player, uid: number): Person => found(findPerson(player.world, uid), "nobody");

/** Every request is answered by the new state of things. */
function answered<Args extends unknown[]>(deed: (player: Player, ...args: Args) => void) {
  return (player: Player, _op: number, ...args: Args): void => {
    ensureOpen(player, BandSwitch.BlackFactory);
    deed(player, ...args);
    sendFactory(player);
  };
}

export default defineServerFeature({
  order: Order.Late,
  requests: [
    on(
      act,
      [FactoryOp.Ask],
      answered((player: Player) => {
        if (visits.of(player).seen.length === 0) lookForPeople(player);
      }),
    ),
    on(act, [FactoryOp.Look], answered(look)),
    on(act, [FactoryOp.Collect], answered(collect)),
    on(
      act,
      [FactoryOp.ClearJeers],
      answered((player: Player) => {
        visits.of(player).jeers = {};
      }),
    ),
    on(
      act,
      [FactoryOp.Buy, arg.count, arg.oneOf(Object.values(BuyKind))],
      answered((player: Player, count: number, kind: number) =>
        (kind === BuyKind.Catch ? catches : rescues).buy(player, count),
      ),
    ),
    on(act, [FactoryOp.Option, arg.oneOf(Object.values(MinerOptionKind)), arg.count], answered(useOption)),
    on(
      act,
      [FactoryOp.Help, arg.oneOf(RESCUE_CHANNELS), null],
      answered((player: Player, channel: number) => callForHelp(player, channel)),
    ),
    on(
      act,
      [FactoryOp.Jeer, arg.count],
      answered((player: Player, uid: number) => jeer(player, personOf(player, uid))),
    ),
    on(act, [FactoryOp.Other, arg.count], (player, _op, uid) =>
      player.push(FactoryPush.other, humanOf(player, personOf(player, uid))),
    ),
    on(
      act,
      [FactoryOp.Fight, arg.count, arg.oneOf(Object.values(FightKind))],
      answered((player: Player, uid: number, kind: number) => FIGHTS[kind]?.(player, personOf(player, uid))),
    ),
    on(FactoryRequest.clearLog, [null], (player) => {
      logs.of(player).entries = [];
      sendLog(player);
    }),
  ],
  timers: [...factoryTimers, raid, answer],
  listeners: [
    when(bandChanged, sendFactory),
    when(timeServed, sendFactory),
    when(puppetMade, (player, maker) => writeLog(player, LogType.Puppets, CatchLog.Puppet, maker)),
  ],
  onLogin(player) {
    sendFactory(player);
    sendLog(player);
  },
  onNewDay: sendFactory,
});
