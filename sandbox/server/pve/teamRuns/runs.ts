import { ensure, found, type Player, playerRecord, SECOND, type World, worldCollection } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { nearest } from "@/core/utils/lists";
import type { CampTemp } from "@/pve/campaign/camps";
import { FallFairyPush, type RunChange } from "@/pve/fallFairy/protocol";
import { cardGoods, evaluationOf, RUN_SECONDS, scoreOf } from "@/pve/fallFairy/rules";
import { campOfMap } from "../../battle/floorCamp";
import { refuseWithTip } from "../../core/notices";
import { powerOf } from "../../core/player/power";
import { giveOrMail } from "../../social/mail/mail";
import { isResident, personById, residents } from "../../social/people/people";
import { type Team, teamOf, teamSize } from "../../social/teams/teams";
import { mapOf } from "../../world/maps";

/** A team, or a player alone, on the way through the layers of a map. */
export interface Run {
  id: number;
  mapId: number;
  /** The layers cleared. */
  level: number;
  startedAt: number;
  players: number[];
  /** The residents who have come along. */
  helpers: number[];
  /** By the id of the fighter. */
  damage: Record<number, number>;
  /** The fight has ended, so nobody else may come any more. Members can walk away before that. */
  isOver?: boolean;
}

export interface RunEnd {
  run: Run;
  camp: CampTemp;
  level: number;
  seconds: number;
  score: number;
  /** The player has spent a challenge, and so has cards. */
  stakes: boolean;
}

/** What tells the modes that are fought on layered maps apart. */
export interface TeamDungeon {
  /** Whether the player may go in with a team, or alone. */
  mayEnter(player: Player, camp: CampTemp): boolean;
  /** A team is not needed. */
  isForOne?: boolean;
  /** Spends a challenge, if the player has one and wants cards. Answers whether it did. Nobody helps who goes alone. */
  stake(player: Player, isAlone: boolean): boolean;
  giveBack(player: Player): void;
  /** Residents for the free places of a team. */
  fill(captain: Player, team: Team | undefined, count: number): number[];
  tell(player: Player, change: RunChange): void;
  /** Stores what the run has changed, and sends its cards. They are paid already. */
  settle(player: Player, end: RunEnd, cards: ReturnType<typeof cardGoods>): void;
}

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By the scene type of its maps. */
    teamDungeons?: Record<number, TeamDungeon>;
  }
}

export const runs = worldCollection<Run>("teamRuns");

/** The run that the player belongs to. He takes part from his arrival until his result, also while his link is lost. */
export const visits = playerRecord("teamRunVisit", () => ({ runId: 0, takesPart: false, stakes: false }));

export const runOf = (player: Player): Run | undefined => runs.get(player.world, visits.of(player).runId);

export const dungeonOf = (world: World, { type }: Pick<CampTemp, "type">): TeamDungeon =>
  found(
    world.features.having("teamDungeons").find(({ teamDungeons }) => teamDungeons[type])?.teamDungeons[type],
    "no dungeon for teams",
  );

export const endOf = ({ startedAt }: Run): number => startedAt + RUN_SECONDS * SECOND;

/** Those who belong to the run, wherever they are. */
export const membersOf = (world: World, { id, players }: Run): Player[] =>
  players.map((member) => world.player(member)).filter((player) => visits.of(player).runId === id);

/** Those who fight on the run's map. */
export const playersOf = (world: World, run: Run): Player[] =>
  membersOf(world, run).filter((player) => visits.of(player).takesPart && mapOf(player)?.id === run.mapId);

/**
 * Whoever has not come back until the end is paid all the same, or has his challenge back if there is nothing to be paid. Who
 * is still on his first way there hears of it on arrival.
 */
export function payAbsent(world: World, run: Run): void {
  for (const player of membersOf(world, run)) {
    const isOnTheWay = !visits.of(player).takesPart && world.now < endOf(run);
    if (isOnTheWay || mapOf(player)?.id === run.mapId) continue;
    const { takesPart, stakes } = visits.of(player);
    if (takesPart && stakes && run.level === 0) dungeonOf(world, campOfMap(run.mapId)).giveBack(player);
    settleRun(player, GoodsReason.Reward);
    visits.reset(player);
  }
}

export function beginRun(players: readonly Player[], mapId: number, helpers: number[]): Run {
  const { world } = found(players[0], "nobody goes in");
  const ids = players.map(({ id }) => id);
  const run: Run = { id: runs.nextId(world), mapId, level: 0, startedAt: world.now, players: ids, helpers, damage: {} };
  runs.set(world, run.id, run);
  for (const player of players) {
    settleRun(player, GoodsReason.Reward);
    const last = runOf(player);
    Object.assign(visits.of(player), { runId: run.id, takesPart: false, stakes: false });
    // Nobody may ever have gone in, and then no timer ends it.
    if (last && membersOf(world, last).length === 0) runs.delete(world, last.id);
  }
  return run;
}

/** The captain leads the team in, with residents in its free places. A resident who leads leaves that to anybody. */
export function leadIn(player: Player, mapId: number): void {
  const { world } = player;
  const camp = campOfMap(mapId);
  const dungeon = dungeonOf(world, camp);
  const team = found(teamOf(player), "no team");
  ensure(team.mapId === mapId, "a team for something else");
  const people = team.members.map((id) => personById(world, id));
  const [captain] = people;
  if (captain && !isResident(captain) && captain !== player) refuseWithTip("code08");

  const players = people.filter((person): person is Player => !isResident(person));
  const absent = players.filter((each) => !each.online || mapOf(each) || !dungeon.mayEnter(each, camp));
  if (absent.length > 0) {
    player.push(FallFairyPush.entry, { list: absent.map(({ name }) => name) });
    return;
  }
  const free = teamSize(world, team) - people.length;
  const own = people.filter(isResident).map(({ id }) => id);
  beginRun(players, mapId, [...own, ...dungeon.fill(player, team, free)]);
  for (const each of players) each.push(FallFairyPush.entry, { es: 1 });
}

/** Residents who are about as strong as the player, and in no team. */
export function matchingResidents(player: Player, count: number): number[] {
  const power = powerOf(player);
  const free = residents(player.world).filter((person) => person.online && !teamOf(person));
  return nearest(free, count, ({ progress }) => Math.abs(progress.power - power)).map(({ id }) => id);
}

/** Settles the run for a player, once. Whoever walks away has what was reached by then. */
export function settleRun(player: Player, reason: GoodsReason = GoodsReason.Quiet): void {
  const visit = visits.of(player);
  const run = runOf(player);
  if (!run || !visit.takesPart) return;
  visit.takesPart = false;
  const { level } = run;
  const camp = campOfMap(run.mapId);
  const dungeon = dungeonOf(player.world, camp);
  const seconds = Math.min(RUN_SECONDS, Math.floor((player.now - run.startedAt) / SECOND));
  const score = scoreOf(level, seconds);
  const cards = visit.stakes ? cardGoods(camp, level) : {};
  giveOrMail(player, Object.values(cards).flat(), reason);
  dungeon.tell(player, { level, eva: evaluationOf(level, seconds), score, utime: seconds });
  dungeon.settle(player, { run, camp, level, seconds, score, stakes: visit.stakes }, cards);
}
