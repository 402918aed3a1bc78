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
  SECOND,
  type World,
  weekOf,
  worldTimer,
} from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { countsByGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import {
  CALL_TO_MINE,
  MineChoice,
  MineOption,
  MinePush,
  MineRequest,
  MineSwitch,
  type Occupant,
  OccupantType,
} from "@/pvp/mine/protocol";
import {
  claimableStages,
  endRestPrice,
  isTooTired,
  MINE_GUILD_REWARDS,
  MINE_SELF_REWARDS,
  mostRest,
  restOfAttack,
  stageGoods,
} from "@/pvp/mine/rules";
import { RevengeKind } from "@/pvp/shared/revenge/rules";
import { RankType } from "@/social/ranks/RankType";
import { charge, give } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { powerOf } from "../../core/player/power";
import { ensureOpen, isOpen } from "../../core/switches";
import { guildCall } from "../../guild/guildCall";
import { sendMail } from "../../social/mail/mail";
import { cardOf, isResident, type Person, personById } from "../../social/people/people";
import { guildBoard } from "../../social/ranks/guildBoard";
import { everyWeek, peopleBoard } from "../../social/ranks/RankBoard";
import { nextRaid, rivalOf, winsClash } from "../clash";
import { shareOfWeek } from "../weeks";
import {
  leaveNode,
  minerOf,
  minersRevenge,
  noteFight,
  type Offer,
  openBoxes,
  phaseOf,
  sendLogs,
  sendMiner,
  takeReward,
} from "./miners";
import {
  areaOf,
  fellowsOn,
  floorOf,
  floors,
  holderOf,
  isGuarded,
  isNode,
  isPlayer,
  nodeOf,
  nodesOn,
  occupantOf,
  settle,
  vacateAll,
} from "./nodes";

/** Whoever has just taken a node may not be attacked there. */
const GUARD = 10 * MINUTE;
const SCORES = { won: 10, lost: 2 };
const RESIDENTS_SCORE = 500;
/** A resident tries his luck on a player's node. */
const raid = playerTimer("mineRaid", (player) => {
  const { nid } = minerOf(player);
  if (nid === 0) return;
  const raider = phaseOf(player.world).open ? rivalOf(player) : undefined;
  if (raider && !winsClash(player, raider.progress.power)) {
    robbed(player, raider, nid);
    settle(player.world, nid, raider.id, GUARD);
    sendMiner(player);
    sendNodes(player, floorOf(nid));
  } else {
    if (raider) noteFight(player, raider, { aid: floorOf(nid), won: true, sought: false });
    raid.set(player, nextRaid(player));
  }
});

function robbed(player: Player, robber: Person, nid: number): void {
  noteFight(player, robber, { aid: floorOf(nid), won: false, sought: false });
  leaveNode(player);
  minerOf(player).robbed[robber.id] = nid;
  minersRevenge.note(player, robber.id);
}

function sendNodes(player: Player, aid: number): void {
  player.push(MinePush.areas, { [aid]: areaOf(aid) });
  player.push(MinePush.nodes, Object.fromEntries(nodesOn(aid).map((nid) => [nid, nodeOf(player, nid)])));
}

/** The player moves in. Whoever was there has to leave, and so does the player wherever he was. */
function take(player: Player, nid: number): void {
  const { world, id } = player;
  const holder = holderOf(world, nid);
  if (isPlayer(holder)) robbed(holder, player, nid);
  leaveNode(player);
  settle(world, nid, id, GUARD);
  Object.assign(minerOf(player), { nid, offer: undefined });
  raid.set(player, nextRaid(player));
  if (!isPlayer(holder)) return;
  sendMiner(holder);
  sendNodes(holder, floorOf(nid));
}

/** The node is free to be taken; a player who holds another is asked first. */
function conquer(player: Player, nid: number, foe?: Occupant, item?: Record<string, number>): void {
  const miner = minerOf(player);
  const offered = miner.nid > 0;
  player.push(MinePush.battle, { nid, won: true, offered, ...(foe && { foe }), ...(item && { item }) });
  if (offered) miner.offer = { nid, holder: foe?.uid ?? 0 };
  else take(player, nid);
}

/** Tells those who are there that the mine has closed for the week. */
const closing = worldTimer("mineCloses", (world) => {
  for (const player of world.onlinePlayers()) sendMiner(player);
});

function awaitClosing(world: World): void {
  const { open, time } = phaseOf(world);
  if (open) closing.set(world, time * SECOND);
}

function enter(player: Player): void {
  awaitClosing(player.world);
  sendMiner(player);
}

function ensureAtWork(player: Player): void {
  ensureOpen(player, MineSwitch.Mine);
  if (!phaseOf(player.world).open) refuseWithTip("mine_at_peace");
}

function attack(player: Player, nid: number): void {
  ensureAtWork(player);
  const { world, second } = player;
  const miner = minerOf(player);
  ensure(isNode(nid) && miner.nid !== nid, "no node to attack");
  if (isGuarded(world, nid)) refuseWithTip("mine49");
  if (isTooTired(miner, second)) refuseWithTip("mine_too_tired");
  const foe = occupantOf(world, nid);
  if (foe) fight(player, nid, foe);
  else conquer(player, nid);
  sendMiner(player);
  sendNodes(player, floorOf(nid));
}

function fight(player: Player, nid: number, foe: Occupant): void {
  const miner = minerOf(player);
  const aid = floorOf(nid);
  const won = winsClash(player, foe.cap);
  miner.rest = Math.max(miner.rest, player.second) + restOfAttack();
  miner.tired = miner.rest - player.second > mostRest();
  miner.score += won ? SCORES.won : SCORES.lost;
  const holder = foe.uid ? personById(player.world, foe.uid) : undefined;
  if (holder) noteFight(player, holder, { aid, won, sought: true });
  // Whoever is beaten keeps his node, and hears nothing, until the winner takes it.
  if (isPlayer(holder) && !won) noteFight(holder, player, { aid, won: true, sought: false });
  if (won) conquer(player, nid, foe);
  else player.push(MinePush.battle, { nid, won, offered: false, foe });
}

function isTakenByAnother(world: World, { nid, holder }: Offer): boolean {
  const present = holderOf(world, nid);
  return present !== undefined && present.id !== holder;
}

/** Whoever has left without a choice is asked again. */
function offerAgain(player: Player): void {
  const { offer } = minerOf(player);
  if (!offer || !phaseOf(player.world).open || isTakenByAnother(player.world, offer)) return;
  sendNodes(player, floorOf(offer.nid));
  player.push(MinePush.battle, { nid: offer.nid, won: true, offered: true });
}

function choose(player: Player, nid: number, choice: number): void {
  const miner = minerOf(player);
  const offer = found(miner.offer, "nothing is offered");
  ensure(offer.nid === nid, "another node is offered");
  miner.offer = undefined;
  if (choice === MineChoice.Take) {
    ensureAtWork(player);
    if (isTakenByAnother(player.world, offer)) refuseWithTip("mine_taken");
    take(player, nid);
  }
  sendMiner(player);
  sendNodes(player, floorOf(nid));
}

/** The highest node that the player can win. */
function search(player: Player): void {
  const { world } = player;
  const own = powerOf(player);
  const { familyn } = cardOf(player);
  const suits = (nid: number) => {
    const foe = occupantOf(world, nid);
    const isFellow = familyn !== undefined && foe?.familyn === familyn;
    return minerOf(player).nid !== nid && !isGuarded(world, nid) && !isFellow && (foe?.cap ?? 0) < own;
  };
  const floor = floors()
    .reverse()
    .map((aid) => nodesOn(aid).filter(suits))
    .find((nodes) => nodes.length > 0);
  const nid = world.pick(floor ?? []);
  player.push(MinePush.found, nid ? { [nid]: nodeOf(player, nid) } : {});
}

function endRest(player: Player): void {
  const miner = minerOf(player);
  const price = endRestPrice(miner.rest - player.second);
  ensure(price > 0, "no rest to end");
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  Object.assign(miner, { rest: 0, tired: false });
  sendMiner(player);
}

function claimStage(player: Player, stage: number): void {
  const miner = minerOf(player);
  ensure(claimableStages({ score: miner.score, mcsr: miner.stages }).includes(stage), "nothing to claim");
  miner.stages |= 1 << (stage - 1);
  give(player, previewGoods(stageGoods(stage)), GoodsReason.Reward);
  sendMiner(player);
}

/** If the foe still sits where he has driven the player out, that node is won back. */
function takeRevenge(player: Player, uid: number, kind: RevengeKind): void {
  ensureAtWork(player);
  const { foe, won, goods } = minersRevenge.take(player, uid, kind);
  const { robbed: lost } = minerOf(player);
  const nid = lost[uid] ?? 0;
  const item = countsByGoods(goods);
  const seat = { ...foe, type: OccupantType.Player };
  if (won) delete lost[uid];
  if (won && nid > 0 && holderOf(player.world, nid)?.id === uid) conquer(player, nid, seat, item);
  else player.push(MinePush.battle, { nid, won, offered: false, foe: seat, item });
  sendMiner(player);
  if (nid > 0) sendNodes(player, floorOf(nid));
}

/** Everybody leaves, is paid, and what nobody has claimed goes out by mail. */
function endWeek(player: Player): void {
  const miner = minerOf(player);
  leaveNode(player);
  raid.cancel(player);
  for (const stage of claimableStages({ score: miner.score, mcsr: miner.stages })) {
    sendMail(player, { key: "mine_stage", args: [stage], goods: previewGoods(stageGoods(stage)) });
  }
  Object.assign(miner, { score: 0, stages: 0, rest: 0, tired: false, offer: undefined, robbed: {} });
}

const scoreOf = (person: Person): number => {
  if (!isResident(person)) return minerOf(person).score;
  const { world } = person;
  return RESIDENTS_SCORE * person.chance(`mine${weekOf(world.now - 1)}`).next() * shareOfWeek(world);
};

const { option } = MineRequest;

export default defineServerFeature({
  // After the lists, whose week ends at the same midnight.
  order: Order.Late,
  requests: [
    on(option, [MineOption.Open], (player) => {
      sendMiner(player);
      offerAgain(player);
    }),
    on(option, [MineOption.Area, arg.oneOf(floors())], (player, _option, aid) => sendNodes(player, aid)),
    on(option, [MineOption.Search], (player) => {
      ensureAtWork(player);
      search(player);
    }),
    on(option, [MineOption.OpenBoxes, arg.count], (player, _option, nid) => {
      openBoxes(player, nid);
      sendMiner(player);
    }),
    on(option, [MineOption.Attack, arg.count], (player, _option, nid) => attack(player, nid)),
    on(option, [MineOption.Leave], (player) => {
      const { nid } = minerOf(player);
      ensure(nid > 0, "no node to leave");
      leaveNode(player);
      raid.cancel(player);
      sendMiner(player);
      sendNodes(player, floorOf(nid));
    }),
    on(option, [MineOption.EndRest], endRest),
    on(option, [MineOption.Logs], sendLogs),
    on(option, [MineOption.List], (player) =>
      player.push(MinePush.list, Object.fromEntries(floors().map((aid) => [aid, { aid, ...fellowsOn(player, aid) }]))),
    ),
    on(option, [MineOption.Stage, arg.count], (player, _option, stage) => claimStage(player, stage)),
    on(option, [MineOption.Choose, arg.count, arg.oneOf(Object.values(MineChoice))], (player, _option, nid, choice) =>
      choose(player, nid, choice),
    ),
    on(option, [MineOption.Revenge, arg.count], (player, _option, uid) => takeRevenge(player, uid, RevengeKind.Alone)),
    on(option, [MineOption.Revenge, arg.count, RevengeKind.Helped], (player, _option, uid, kind) =>
      takeRevenge(player, uid, kind),
    ),
    on(option, [MineOption.Reward], (player) => {
      takeReward(player);
      sendMiner(player);
    }),
    guildCall(CALL_TO_MINE),
  ],
  rankBoards: {
    [RankType.MINE_SELF]: peopleBoard({
      score: scoreOf,
      residentScore: scoreOf,
      rewards: MINE_SELF_REWARDS,
      period: everyWeek,
    }),
    [RankType.MINE_FAMILY]: guildBoard({
      score: scoreOf,
      rewards: MINE_GUILD_REWARDS,
      period: everyWeek,
      isFor: (player) => isOpen(player, MineSwitch.Mine),
    }),
  },
  timers: [raid, closing],
  onLogin: enter,
  onClockSet: enter,
  onWorldNewDay(world) {
    if (!everyWeek(world)) return;
    for (const player of world.allPlayers()) endWeek(player);
    vacateAll(world);
    awaitClosing(world);
  },
  onNewDay(player) {
    if (player.online) sendMiner(player);
  },
});
