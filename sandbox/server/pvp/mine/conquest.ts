/*
 * Decides who holds the nodes of the mine: players attack them, residents raid them, and those
 * driven out may take revenge. A won attack or revenge ends in one place, where a player without a
 * node moves in at once and one who has a node gets an offer that waits for his choice. Moving in
 * drives out the holder, guards the node for a while and starts the timer of the raids. State is
 * changed first and pushed to the clients afterwards, so that they see the node with its new
 * holder.
 */
import { ensure, found, MINUTE, type Player, playerTimer, type World } from "@sandbox/server/runtime";
import { countsByGoods } from "@/core/goods/goodsList";
import { MineChoice, MinePush, MineSwitch, type Occupant, OccupantType } from "@/pvp/mine/protocol";
import { isTooTired, mostRest, restOfAttack } from "@/pvp/mine/rules";
import type { RevengeKind } from "@/pvp/shared/revenge/rules";
import { refuseWithTip } from "../../core/notices";
import { ensureOpen } from "../../core/switches";
import { type Person, personById } from "../../social/people/people";
import { nextRaid, rivalOf, winsClash } from "../clash";
import { leaveNode, minerOf, minersRevenge, noteFight, type Offer, phaseOf, sendMiner } from "./miners";
import { areaOf, floorOf, holderOf, isGuarded, isNode, isPlayer, nodeOf, nodesOn, occupantOf, settle } from "./nodes";

/** Whoever has just taken a node may not be attacked there. */
const GUARD = 10 * MINUTE;
/**
 * Counted for attacks on an occupied node, even lost ones. Taking a vacant node adds nothing here.
 */
const SCORES = { won: 10, lost: 2 };

/** A resident tries his luck on a player's node. */
export const raid = playerTimer("mineRaid", (player) => {
  // A player without a node isn't raided, and the timer isn't set again until he takes one.
  const { nid } = minerOf(player);
  if (nid === 0) return;
  // While the mine is closed nobody comes. The timer is merely set anew, without a report of a
  // fight.
  const raider = phaseOf(player.world).open ? rivalOf(player) : undefined;
  if (raider && !winsClash(player, raider.progress.power)) {
    robbed(player, raider, nid);
    // Follows robbed, which has the player leave the node first. The timer stays unset in this
    // branch, as there is nothing left to raid.
    settle(player.world, nid, raider.id, GUARD);
    sendMiner(player);
    sendNodes(player, floorOf(nid));
  } else {
    if (raider) noteFight(player, raider, { aid: floorOf(nid), won: true, sought: false });
    raid.set(player, nextRaid(player));
  }
});

/**
 * Remembers which node was lost to whom, which takeRevenge needs to win it back. There is one node
 * for each robber, the latest. It pushes no node, because the new holder has yet to be settled;
 * the callers do so afterwards.
 */
function robbed(player: Player, robber: Person, nid: number): void {
  noteFight(player, robber, { aid: floorOf(nid), won: false, sought: false });
  leaveNode(player);
  minerOf(player).robbed[robber.id] = nid;
  minersRevenge.note(player, robber.id);
}

export function sendNodes(player: Player, aid: number): void {
  player.push(MinePush.areas, { [aid]: areaOf(aid) });
  player.push(MinePush.nodes, Object.fromEntries(nodesOn(aid).map((nid) => [nid, nodeOf(player, nid)])));
}

/** The player moves in. Whoever was there has to leave, and so does the player wherever he was. */
function take(player: Player, nid: number): void {
  const { world, id } = player;
  // Has to be read before settle, which puts the player in the holder's place.
  const holder = holderOf(world, nid);
  if (isPlayer(holder)) robbed(holder, player, nid);
  leaveNode(player);
  settle(world, nid, id, GUARD);
  // An offer that is still open falls away with the move.
  Object.assign(minerOf(player), { nid, offer: undefined });
  raid.set(player, nextRaid(player));
  if (!isPlayer(holder)) return;
  sendMiner(holder);
  sendNodes(holder, floorOf(nid));
}

/** The node is free to be taken; a player who holds another is asked first. */
function conquer(player: Player, nid: number, foe?: Occupant, item?: Record<string, number>): void {
  const miner = minerOf(player);
  // The offer keeps who held the node at the victory, with 0 for nobody, so that a later choice
  // can tell whether somebody else has come since.
  const offered = miner.nid > 0;
  player.push(MinePush.battle, { nid, won: true, offered, ...(foe && { foe }), ...(item && { item }) });
  if (offered) miner.offer = { nid, holder: foe?.uid ?? 0 };
  else take(player, nid);
}

/** The mine rests for the last hours of the week. */
export function ensureAtWork(player: Player): void {
  ensureOpen(player, MineSwitch.Mine);
  if (!phaseOf(player.world).open) refuseWithTip("mine_at_peace");
}

export function attack(player: Player, nid: number): void {
  ensureAtWork(player);
  const { world, second } = player;
  const miner = minerOf(player);
  // All refusals come before the fight, so a refused attack adds neither rest nor score.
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
  // Rest piles up on what is left of it, but not on what is long over. If an attack adds 300 at
  // second 1000, a rest until 1200 becomes 1500, while one until 800 becomes 1300.
  miner.rest = Math.max(miner.rest, player.second) + restOfAttack();
  miner.tired = miner.rest - player.second > mostRest();
  miner.score += won ? SCORES.won : SCORES.lost;
  // A foe without a uid is no person, so there is nobody to name in the reports.
  const holder = foe.uid ? personById(player.world, foe.uid) : undefined;
  if (holder) noteFight(player, holder, { aid, won, sought: true });
  // Whoever is beaten keeps his node, and hears nothing, until the winner takes it.
  if (isPlayer(holder) && !won) noteFight(holder, player, { aid, won: true, sought: false });
  if (won) conquer(player, nid, foe);
  else player.push(MinePush.battle, { nid, won, offered: false, foe });
}

/**
 * A vacant node and one still held by the beaten foe can both be taken. For a node won while
 * vacant the holder is 0, so anybody there counts as another.
 */
function isTakenByAnother(world: World, { nid, holder }: Offer): boolean {
  const present = holderOf(world, nid);
  return present !== undefined && present.id !== holder;
}

/** Whoever has left without a choice is asked again. */
export function offerAgain(player: Player): void {
  const { offer } = minerOf(player);
  if (!offer || !phaseOf(player.world).open || isTakenByAnother(player.world, offer)) return;
  sendNodes(player, floorOf(offer.nid));
  player.push(MinePush.battle, { nid: offer.nid, won: true, offered: true });
}

export function choose(player: Player, nid: number, choice: number): void {
  const miner = minerOf(player);
  const offer = found(miner.offer, "nothing is offered");
  ensure(offer.nid === nid, "another node is offered");
  // Either choice uses up the offer. Giving up needs nothing more, so it also works while the mine
  // is closed.
  miner.offer = undefined;
  if (choice === MineChoice.Take) {
    ensureAtWork(player);
    if (isTakenByAnother(player.world, offer)) refuseWithTip("mine_taken");
    take(player, nid);
  }
  sendMiner(player);
  sendNodes(player, floorOf(nid));
}

/** If the foe still sits where he has driven the player out, that node is won back. */
export function takeRevenge(player: Player, uid: number, kind: RevengeKind): void {
  ensureAtWork(player);
  const { foe, won, goods } = minersRevenge.take(player, uid, kind);
  const { robbed: lost } = minerOf(player);
  // Read before a victory deletes the entry below. It is 0 if no node is known for this foe.
  const nid = lost[uid] ?? 0;
  const item = countsByGoods(goods);
  const seat = { ...foe, type: OccupantType.Player };
  if (won) delete lost[uid];
  // If the foe has moved on, the victory brings its goods but no node. Otherwise a player who
  // holds another node is asked here too.
  if (won && nid > 0 && holderOf(player.world, nid)?.id === uid) conquer(player, nid, seat, item);
  else player.push(MinePush.battle, { nid, won, offered: false, foe: seat, item });
  sendMiner(player);
  if (nid > 0) sendNodes(player, floorOf(nid));
}
