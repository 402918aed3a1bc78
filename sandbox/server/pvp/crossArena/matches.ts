import {
  found,
  type Player,
  refuse,
  SECOND,
  sessionRecord,
  type World,
  worldCollection,
  worldRecord,
} from "@sandbox/server/runtime";
import { UnitType } from "@/battle/records/UnitType";
import { mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { RoadGoods } from "@/fairy/road/protocol";
import { CrossArenaPush, FINALS_SCENE, LADDER_SCENE } from "@/pvp/crossArena/protocol";
import { matchGoods, stageCoins, stageOf } from "@/pvp/crossArena/rules";
import { ExitReason, MapOutcome, MapPush, type RoleRecord } from "@/world/map/protocol";
import type { BossMode } from "../../battle/bossRoom/BossMode";
import { refuseWithTip } from "../../core/notices";
import { attributesOf } from "../../core/player/power";
import { withRoadPrivilege } from "../../fairy/road";
import { giveOrMail } from "../../social/mail/mail";
import { capOf, cardOf, isResident, personById, residents } from "../../social/people/people";
import { mapOf, refuseLateEntry } from "../../world/maps";
import { lifeOf } from "../../world/sharedMaps";
import { copyOf, fairPower } from "../copyOf";
import { evenFoes } from "../evenFoes";
import { decideFinals, roundOf } from "./finals";
import { bookMatch, ladderOf, matchesLeft } from "./ladder";

/** How long somebody looks for another player before a copy answers. */
const SEARCH_MS = 4 * SECOND;
const MATCH_MS = 100 * SECOND;
/** About how strong those are who answer, beside the player. An equal wins as often as he does. */
const RIVALS = { least: 0.8, spread: 0.3 };

interface Match {
  id: number;
  scene: number;
  /** Two players, or one and the copy of somebody. */
  sides: readonly [number, number];
  copyCap?: number;
  /** Of the finals. */
  round?: number;
  confirmed: number[];
  endsAt?: number;
}

const matches = worldCollection<Match>("crossMatchRooms");
const searching = worldRecord("crossSearch", () => ({ since: {} as Record<number, number> }));
const seat = sessionRecord("crossMatchSeat", (): { match?: number } => ({}));

const matchOf = (player: Player): Match | undefined => {
  const { match } = seat.of(player);
  return match === undefined ? undefined : matches.get(player.world, match);
};

export const isMatched = (player: Player): boolean => matchOf(player) !== undefined;

const playersOf = (world: World, { sides, copyCap }: Match): Player[] =>
  (copyCap === undefined ? sides : sides.slice(0, 1)).map((id) => world.player(id));

const opponentOf = ({ sides: [first, second] }: Match, id: number): number => (id === first ? second : first);

function open(world: World, match: Omit<Match, "id" | "confirmed">): Match {
  const opened: Match = { ...match, id: matches.nextId(world), confirmed: [] };
  matches.set(world, opened.id, opened);
  for (const player of playersOf(world, opened)) {
    delete searching.of(world).since[player.id];
    seat.of(player).match = opened.id;
  }
  return opened;
}

function close(world: World, match: Match): void {
  for (const player of playersOf(world, match)) seat.reset(player);
  matches.delete(world, match.id);
}

const tell = (player: Player, s: number): void => player.push(MapPush.forcedExit, { t: ExitReason.ArenaMatch, s });
const ExitNotice = { Cancelled: 1, Enter: 2, Alone: 3 } as const;

// The way to a match of the ladder

export function search(player: Player): void {
  const { world } = player;
  const { since } = searching.of(world);
  const other = Object.keys(since)
    .map((id) => world.player(Number(id)))
    .find(({ id, listening }) => listening && id !== player.id);
  if (other) announce(world, open(world, { scene: LADDER_SCENE, sides: [player.id, other.id] }));
  else since[player.id] = player.now;
}

function announce(world: World, match: Match): void {
  for (const player of playersOf(world, match)) {
    player.push(CrossArenaPush.found, { rival: cardOf(personById(world, opponentOf(match, player.id))) });
  }
}

/** A copy of somebody whose strength fits answers whoever has waited long enough. */
export function answerSearch(player: Player): void {
  const { world } = player;
  const since = searching.of(world).since[player.id];
  if (since === undefined || player.now < since + SEARCH_MS) return;
  const share = RIVALS.least + RIVALS.spread * world.random();
  const opponent = found(evenFoes(player, residents(world), [share])[0], "nobody to meet");
  const copyCap = fairPower(player, capOf(opponent));
  announce(world, open(world, { scene: LADDER_SCENE, sides: [player.id, opponent.id], copyCap }));
}

export function confirm(player: Player): void {
  const { world } = player;
  const match = found(matchOf(player), "no match to confirm");
  if (!match.confirmed.includes(player.id)) match.confirmed.push(player.id);
  const players = playersOf(world, match);
  if (match.endsAt !== undefined || match.confirmed.length < players.length) return;
  for (const each of players) matchesLeft.use(each);
  begin(world, match);
}

function begin(world: World, match: Match): void {
  match.endsAt = world.now + MATCH_MS;
  for (const player of playersOf(world, match)) tell(player, ExitNotice.Enter);
}

/** Ends a search, or a match that has not begun. */
export function cancel(player: Player): void {
  const { world } = player;
  delete searching.of(world).since[player.id];
  const match = matchOf(player);
  if (!match || match.endsAt !== undefined) return;
  for (const each of playersOf(world, match)) {
    each.push(CrossArenaPush.found, {});
    tell(each, each.id === player.id ? ExitNotice.Cancelled : ExitNotice.Alone);
  }
  close(world, match);
}

/** In the finals whoever comes first decides the fight, against a copy of the other one. */
export function enterFinals(player: Player, rival: number): void {
  const { world } = player;
  const person = personById(world, rival);
  if (!isResident(person) && isMatched(person)) refuseWithTip("danbattle15");
  const copyCap = fairPower(player, capOf(person));
  begin(world, open(world, { scene: FINALS_SCENE, sides: [player.id, rival], copyCap, round: roundOf(world) }));
}

/** Whether a fight of the present round of the finals is still under way. */
export const isRoundFought = (world: World): boolean =>
  matches.all(world).some(({ round, endsAt = 0 }) => round === roundOf(world) && world.now <= endsAt);

// The fight

/** The copy stands on the map like another player, but it is the client that runs it. */
export function showCopy(player: Player): void {
  const match = matchOf(player);
  const map = mapOf(player);
  if (match?.copyCap === undefined || map?.type !== match.scene) return;
  const { x = 0, y = 0 } = map.boss ?? {};
  const robot = { ...copyOf(player, match.sides[1], match.copyCap), type: UnitType.Robot, uid: match.sides[1], x, y };
  player.push(MapPush.rolesEntered, [robot as RoleRecord]);
}

/** @param leaver Is on another map already, which must not take the result for its own. */
function finish(world: World, match: Match, winner: number, leaver?: Player): void {
  const players = playersOf(world, match);
  close(world, match);
  if (match.round !== undefined) decideFinals(world, winner, match.round);
  for (const player of players) {
    const won = player.id === winner;
    const opponent = opponentOf(match, player.id);
    const { points, prizes = [] } = match.scene === LADDER_SCENE ? bookMatch(player, won, opponent) : {};
    const coins = won && match.scene === LADDER_SCENE ? stageCoins(stageOf(ladderOf(player).score)) : 0;
    const goods = [...previewGoods(matchGoods(won)), ...(coins > 0 ? [{ tid: RoadGoods.coin, count: coins }] : [])];
    const awards = mergeGoods([...withRoadPrivilege(player, mergeGoods(goods)), ...prizes]);
    if (player === leaver) {
      giveOrMail(player, awards, GoodsReason.Reward);
      continue;
    }
    // The map, which shows the result, may not have loaded yet.
    const isShown = mapOf(player)?.type === match.scene;
    giveOrMail(player, awards, isShown ? GoodsReason.Quiet : GoodsReason.Reward);
    const r = won ? MapOutcome.Win : MapOutcome.Loss;
    const oppo_name = personById(world, opponent).name;
    player.push(MapPush.result, { stype: match.scene, r, awards, oppo_name, points });
  }
}

/** The client reports a fight against a copy. */
export function reportCopy(player: Player, scene: number, won: boolean): void {
  const match = found(matchOf(player), "no match is under way");
  if (match.copyCap === undefined || match.scene !== scene || mapOf(player)?.type !== scene) refuse("not that fight");
  finish(player.world, match, won ? player.id : match.sides[1]);
}

/**
 * Whoever leaves a match that has begun has lost it.
 * @param isForgiven Whether it is called off instead, if nobody waits there: the other is a copy, or has to leave as well.
 */
export function leaveMatch(player: Player, isForgiven: () => boolean): void {
  const { world } = player;
  const match = matchOf(player);
  if (match?.endsAt === undefined) cancel(player);
  else if ((match.copyCap !== undefined || world.isRestarting) && isForgiven()) callOff(world, match);
  else finish(world, match, opponentOf(match, player.id), player);
}

/** A fight of the finals costs nothing, and can be had again until its round ends. */
function callOff(world: World, match: Match): void {
  close(world, match);
  if (match.scene !== LADDER_SCENE) return;
  for (const player of playersOf(world, match)) matchesLeft.add(player, 1);
}

/** When the time is over, whoever has the greater part of their life left wins. A copy wins by standing. */
export function endInTime(player: Player): void {
  const match = matchOf(player);
  if (match?.endsAt === undefined || player.now < match.endsAt) return;
  // How he has fought a copy is known once his link is back.
  if (match.copyCap !== undefined && !player.listening) return;
  const { world } = player;
  const shareOf = (id: number) => {
    const other = world.player(id);
    return mapOf(other)?.type === match.scene ? lifeOf(other) / Math.max(1, attributesOf(other).hp) : 0;
  };
  const [first, second] = match.sides;
  const isFirst = match.copyCap === undefined && shareOf(first) >= shareOf(second);
  finish(world, match, isFirst ? first : second);
}

/** Two players alone on a map, who fight until one falls. */
export const duelMode: BossMode = {
  shared: true,
  contested: true,
  crew(player) {
    const { match } = seat.of(player);
    return { id: match === undefined ? `player ${player.id}` : `match ${match}`, helpers: [] };
  },
  admit(player) {
    if (matchOf(player)?.scene !== mapOf(player)?.type) refuseLateEntry("no match is due");
  },
  boss: () => [],
  fallen(player) {
    const match = matchOf(player);
    if (match) finish(player.world, match, opponentOf(match, player.id));
  },
};
