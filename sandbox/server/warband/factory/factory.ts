/*
 * Connects the client's factory requests to the deeds that carry them out. Most go through
 * answered, which checks that the factory is open, runs the deed and then pushes the whole new
 * state, so the deeds need not report back to the player who asked. The feature also registers the
 * timers of the other modules, sends state and log at login, and refreshes the state when a band
 * changes, a bond has run its time or a new day begins.
 */
import { arg, defineServerFeature, ensure, found, Order, on, type Player, when } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import {
  BuyKind,
  CatchLog,
  FactoryOp,
  FactoryPush,
  FactoryRequest,
  FightKind,
  LogType,
  MinerOptionKind,
  WorkEnd,
} from "@/warband/factory/protocol";
import { minerTerms, optionCost, workForProduct } from "@/warband/factory/rules";
import { BandSwitch } from "@/warband/model/rules";
import { charge } from "../../core/goods/inventory";
import { refuseOutdated, refuseWithTip } from "../../core/notices";
import { ensureOpen } from "../../core/switches";
import { puppetMade } from "../../fairy/finding/puppets";
import { findPerson, isResident, type Person, personById } from "../../social/people/people";
import { bandChanged } from "../bands";
import { bonds, credit, freedom, prolong, release, settle, stocks, timeServed } from "./bonds";
import { callForHelp, RESCUE_CHANNELS } from "./calls";
import { FIGHTS, raid } from "./fights";
import { jeer, mocking } from "./jeers";
import { catches, humanOf, logs, lookForPeople, rescues, sendFactory, sendLog, visits, writeLog } from "./news";
import { collect, productMade } from "./product";

const LOOK_PAUSE = 10;

/**
 * Uses one of the master's options on a miner. Overtime, assessment and sale work once for each
 * bond and leave it standing; every other kind ends it.
 */
function useOption(player: Player, kind: number, uid: number): void {
  const { world } = player;
  const bond = bonds.of(world).bound[uid];
  // An unknown uid has no bond and is refused like somebody else's miner. The refusal has to
  // throw, because the code below uses the bond unchecked.
  if (bond?.owner !== player.id) refuseOutdated("factory_miner_gone", sendFactory);
  const terms = minerTerms(kind);
  if (terms) charge(player, [optionCost(terms)], GoodsReason.Purchase);
  // Settled before anything is changed, so that the work up to now is reckoned by the bond as it
  // stood, without the new option.
  settle(world, bond);
  if (kind === MinerOptionKind.Overtime) {
    ensure(!bond.ot, "used before");
    bond.ot = 1;
    // Overtime is credited at once as the work that would make so many products; it does not
    // lengthen the bond.
    credit(world, bond, workForProduct(terms?.addNum ?? 0));
  } else if (kind === MinerOptionKind.Assessment) {
    ensure(!bond.perf, "used before");
    bond.perf = 1;
  } else if (kind === MinerOptionKind.Sale) {
    ensure(!bond.saleSelf, "used before");
    bond.saleSelf = 1;
    prolong(world, uid, bond, terms?.addTime ?? 0);
  } else {
    // A reward for letting the miner go is added to the master's stock as work, and is collected
    // like any other. Kinds without a reward add 0.
    stocks.of(player).work += workForProduct(terms?.rewardCount ?? 0);
    release(world, uid, kind === MinerOptionKind.Dog ? WorkEnd.Fled : WorkEnd.Released);
  }
  // The master gets his new state from answered, but the miner must be told here. Residents have
  // no client to tell.
  const miner = personById(world, uid);
  if (!isResident(miner)) sendFactory(miner);
}

function look(player: Player): void {
  const visit = visits.of(player);
  // The mark is the second from which looking is allowed again: after a look at 500 it is 510, and
  // a request at 510 passes. It is also sent to the client.
  if (visit.look > player.second) refuseWithTip("yunyou10");
  visit.look = player.second + LOOK_PAUSE;
  lookForPeople(player);
}

const { act } = FactoryRequest;
const personOf = (player: Player, uid: number): Person => found(findPerson(player.world, uid), "nobody");

/** Every request is answered by the new state of things. */
function answered<Args extends unknown[]>(deed: (player: Player, ...args: Args) => void) {
  // The operation number has done its work in choosing the handler, so it is dropped before the
  // deed. If the deed throws, no state is pushed.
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
    on(act, [FactoryOp.Help, arg.oneOf(RESCUE_CHANNELS), null], answered(callForHelp)),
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
      // Both kinds of entry go at once, puppets as well as catches, and the client is shown two
      // empty lists.
      logs.of(player).entries = [];
      sendLog(player);
    }),
  ],
  timers: [freedom, raid, mocking, productMade],
  listeners: [
    when(bandChanged, sendFactory),
    when(timeServed, sendFactory),
    when(puppetMade, (player, maker) => writeLog(player, LogType.Puppets, CatchLog.Puppet, maker)),
  ],
  // Sending the log also drops the entries that have expired while the player was away.
  onLogin(player) {
    sendFactory(player);
    sendLog(player);
  },
  onNewDay: sendFactory,
});
