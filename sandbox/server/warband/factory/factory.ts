import {
  arg,
  defineServerFeature,
  ensure,
  found,
  MINUTE,
  Order,
  on,
  type Player,
  playerTimer,
  when,
} from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { HOUR_SECONDS, MINUTE_SECONDS } from "@/core/time/units";
import {
  BuyKind,
  CatchLog,
  FACTORY_PRODUCT,
  FactoryOp,
  FactoryPush,
  FactoryRequest,
  FightKind,
  LogType,
  MinerOptionKind,
  OWN_MINERS,
  Refusal,
  WorkEnd,
} from "@/warband/factory/protocol";
import {
  JEER_PAUSE,
  minerTerms,
  optionCost,
  productOfWork,
  RESCUE_THANKS,
  workForProduct,
  workOf,
} from "@/warband/factory/rules";
import { BandSwitch } from "@/warband/model/rules";
import { charge } from "../../core/goods/inventory";
import { refuseOutdated, refuseWithTip } from "../../core/notices";
import { ensureOpen, isOpen } from "../../core/switches";
import { puppetMade } from "../../fairy/finding/puppets";
import { nextRaid, rivalOf, winsClash } from "../../pvp/clash";
import { roomOf, sayIn } from "../../social/chat/rooms";
import { giveOrMail } from "../../social/mail/mail";
import { cardOf, findPerson, isResident, type Person, personById, residents } from "../../social/people/people";
import { bandChanged, ensureBand } from "../bands";
import {
  bind,
  bondOf,
  bonds,
  credit,
  factoryTimers,
  isBound,
  isGuarded,
  minersOf,
  prolong,
  release,
  settle,
  stocks,
  timeServed,
} from "./bonds";
import { callFrom, RESCUE_CHANNELS } from "./calls";
import {
  areMates,
  catches,
  humanOf,
  logs,
  lookForPeople,
  rescues,
  sendFactory,
  sendLog,
  tell,
  visits,
  writeLog,
} from "./news";

const LOOK_PAUSE = 10;
const DEFIANCE_PAUSE = 30 * MINUTE_SECONDS;
const HELP_PAUSE = 10 * MINUTE_SECONDS;
const JEERS_KEPT = 5;
/** How long a resident keeps a player whom he has caught. */
const RAIDERS_KEEP = 4 * HOUR_SECONDS;
/** How soon a resident answers a call, and how soon one comes by to jeer at a player who is caught. */
const ANSWER_TIME = MINUTE;
const MOCKING_TIME = 20 * MINUTE;

/** Lights the dot of a player who has stayed online since the last product was collected. */
const productMade = playerTimer("factoryProduct", sendFactory);

function awaitProduct(player: Player): void {
  productMade.set(player, player.now + Math.ceil(workForProduct(1) / workOf(1, false)) * MINUTE);
}

/** Whoever is caught does not suffer unseen. */
const mocking = playerTimer("factoryMocking", (player) => {
  const { world } = player;
  const master = bondOf(player)?.owner;
  const passer = world.pick(residents(world).filter((person) => person.id !== master && !areMates(player, person)));
  if (master && passer) hearJeer(player, passer);
});

/** Whoever is caught can keep nobody. */
function capture(person: Person, master: Person, seconds?: number): void {
  for (const miner of minersOf(person)) free(miner, master);
  bind(person, master, seconds);
  if (!isResident(master)) awaitProduct(master);
  if (isResident(person)) return;
  visits.of(person).jeers = {};
  mocking.set(person, person.now + MOCKING_TIME);
  tell(person, CatchLog.Caught, master);
}

/** Whoever catches others may be caught himself while he looks away. */
const raid = playerTimer("factoryRaid", (player) => {
  const raider = rivalOf(player);
  if (!raider || isBound(player) || isBound(raider) || areMates(player, raider)) return;
  if (!winsClash(player, raider.progress.power)) capture(player, raider, RAIDERS_KEEP);
});

/** A resident who has heard the call comes to the rescue. */
const answer = playerTimer("factoryAnswer", (player, channel) => {
  const helper = roomOf(player, Number(channel))?.company?.().find(isResident);
  if (helper && isBound(player)) free(player, helper);
});

/** Somebody else, or the miner himself, has beaten the master. */
function free(person: Person, helper: Person): void {
  const bond = found(bondOf(person), "free already");
  const isRescued = helper.id !== person.id;
  release(person.world, person.id, isRescued ? WorkEnd.Freed : WorkEnd.Defied);
  tell(personById(person.world, bond.owner), isRescued ? CatchLog.Lost : CatchLog.Defied, helper);
  if (isRescued) tell(person, CatchLog.Rescued, helper);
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
  raid.set(player, nextRaid(player));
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
  ensure(visit.defy <= player.second, "defied a moment ago");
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
  if (bond?.owner !== player.id) refuseOutdated("factory_miner_gone", sendFactory);
  const terms = minerTerms(kind);
  if (terms) charge(player, [optionCost(terms)], GoodsReason.Purchase);
  settle(world, bond);
  if (kind === MinerOptionKind.Overtime) {
    ensure(!bond.ot, "used before");
    bond.ot = 1;
    credit(world, bond, workForProduct(terms?.addNum ?? 0));
  } else if (kind === MinerOptionKind.Assessment) {
    ensure(!bond.perf, "used before");
    bond.perf = 1;
  } else if (kind === MinerOptionKind.Sale) {
    ensure(!bond.saleSelf, "used before");
    bond.saleSelf = 1;
    prolong(world, uid, bond, terms?.addTime ?? 0);
  } else {
    stocks.of(player).work += workForProduct(terms?.rewardCount ?? 0);
    release(world, uid, kind === MinerOptionKind.Dog ? WorkEnd.Fled : WorkEnd.Released);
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
  awaitProduct(player);
  giveOrMail(player, [{ tid: FACTORY_PRODUCT, count }], GoodsReason.Reward);
}

function callForHelp(player: Player, channel: number): void {
  const { help } = visits.of(player);
  const room = found(roomOf(player, channel), "not in such a room");
  ensure(isBound(player), "nobody's miner");
  ensure((help[channel] ?? 0) <= player.second, "asked a moment ago");
  help[channel] = player.second + HELP_PAUSE;
  sayIn(player.world, room, callFrom(player, channel));
  answer.set(player, player.now + ANSWER_TIME, channel);
}

function jeer(player: Player, person: Person): void {
  const { jeered } = visits.of(player);
  ensure(person.id !== player.id, "oneself");
  if (!isBound(person)) refuseOutdated("btf_75", sendFactory);
  ensure((jeered[person.id] ?? 0) + JEER_PAUSE <= player.second, "jeered a moment ago");
  for (const [uid, time] of Object.entries(jeered)) {
    if (time + JEER_PAUSE <= player.second) delete jeered[Number(uid)];
  }
  jeered[person.id] = player.second;
  if (!isResident(person)) hearJeer(person, player);
}

/** Only the last few are remembered. */
function hearJeer(player: Player, mocker: Person): void {
  const visit = visits.of(player);
  const others = Object.entries(visit.jeers).sort(([, a], [, b]) => b.time - a.time);
  visit.jeers = Object.fromEntries(others.slice(0, JEERS_KEPT - 1));
  visit.jeers[mocker.id] = { name: cardOf(mocker).name, time: player.second };
  sendFactory(player);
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
  timers: [...factoryTimers, raid, mocking, answer, productMade],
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
