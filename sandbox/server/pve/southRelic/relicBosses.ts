import { MINUTE, type Player, SECOND, type World, worldCollection, worldTimer } from "@sandbox/server/runtime";
import { type BossTemp, bossLife } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sumOf } from "@/core/utils/lists";
import { BOSS_OVER, RelicDeed, type SouthRelicBossVo, SouthRelicPush } from "@/pve/southRelic/protocol";
import type { RelicStar } from "@/pve/southRelic/rules";
import { loseFight } from "../../battle/bossRoom/fight";
import { crewInFight, fightOf, rankingOf } from "../../battle/bossRoom/Room";
import { damageEntry } from "../../battle/bossRoom/ranking";
import { guildOf } from "../../guild/guilds";
import { isResident, type Person, personById, residents } from "../../social/people/people";
import { countDeed, scorePoints } from "./activities";
import { relicRecordOf, todayOf } from "./challenges";
import { type RunningSeason, seasonNow } from "./season";

export interface RelicBoss {
  id: number;
  /** Of its `RunningSeason`. */
  event: number;
  mapId: number;
  season: string;
  owner: number;
  grade: number;
  /** As strong as this chapter's boss. */
  chapter: number;
  endsAt: number;
  /** What adds to its coins. */
  stars: readonly RelicStar[];
  /** By the id of the fighter. */
  damage: Record<number, number>;
  claimed: number[];
}

const STAYS = 60 * MINUTE;
/** A boss of the first grade, and what each further one adds. */
const LIFE = { first: 1.5, grade: 0.25 };
/** Residents lend a hand this often, with such a share of the boss's life. */
const HELP = { pause: 6 * MINUTE, afterCall: 20 * SECOND, least: 0.03, most: 0.08 };
/** So many bosses of residents stand at any time, up to such a grade. */
const OF_RESIDENTS = { bosses: 3, grade: 6 };
const LISTED = 12;
const LISTED_PLACES = 10;
/** What each fighter scores for a fallen boss, for each of its grades. */
const POINTS_PER_GRADE = 10;

export const bosses = worldCollection<RelicBoss>("southRelicBosses");

export function tempOf({ mapId, chapter, grade }: RelicBoss): BossTemp | undefined {
  const row = TemplateManager.getRow("bosstemp", mapId);
  return row && { ...row, chapter, lifeScale: LIFE.first + LIFE.grade * (grade - 1) };
}

export const woundsOf = ({ damage }: RelicBoss): number => sumOf(Object.values(damage), (each) => each);

export function lifeOf(boss: RelicBoss): { hp: number; mhp: number } {
  const temp = tempOf(boss);
  const mhp = temp ? bossLife(temp) : 0;
  return { hp: Math.max(0, mhp - woundsOf(boss)), mhp };
}

export const isAlive = (boss: RelicBoss): boolean => lifeOf(boss).hp > 0;

/** Those who have hurt it, and its owner. */
export const payeesOf = (boss: RelicBoss): number[] => [...new Set([boss.owner, ...rankingOf(boss)])];

export const isPaying = (boss: RelicBoss, { id }: Person): boolean =>
  !isAlive(boss) && payeesOf(boss).includes(id) && !boss.claimed.includes(id);

export const standing = (world: World): RelicBoss[] => bosses.all(world).filter(isAlive);

function recordOf(player: Player, boss: RelicBoss): SouthRelicBossVo {
  const { world } = player;
  const ranking = rankingOf(boss);
  const life = lifeOf(boss);
  return {
    id: boss.id,
    owner: boss.owner,
    grade: boss.grade,
    ...life,
    name: personById(world, boss.owner).name,
    type: life.hp > 0 ? 0 : BOSS_OVER,
    bct: Math.floor(boss.endsAt / SECOND),
    r: ranking.indexOf(player.id) + 1,
    rank: ranking.slice(0, LISTED_PLACES).map((id) => damageEntry(personById(world, id), boss.damage[id])),
  };
}

/** The player's own boss comes first, then what pays, those of the guild and those of other players. */
function seenBy(player: Player): RelicBoss[] {
  const guild = guildOf(player);
  const nearness = (boss: RelicBoss): number => {
    if (boss.owner === player.id) return 0;
    if (isPaying(boss, player)) return 1;
    if (guild?.members[boss.owner]) return 2;
    return isResident(personById(player.world, boss.owner)) ? 4 : 3;
  };
  return bosses
    .all(player.world)
    .filter((boss) => isAlive(boss) || isPaying(boss, player))
    .sort((a, b) => nearness(a) - nearness(b) || a.id - b.id)
    .slice(0, LISTED);
}

export function send(player: Player): void {
  if (!seasonNow(player.world)) return;
  const { grade, count, countTime, best, helped } = relicRecordOf(player);
  player.push(SouthRelicPush.info, {
    bosses: seenBy(player).map((boss) => recordOf(player, boss)),
    grade,
    count,
    countTime,
    best,
    helped,
    ...todayOf(player),
  });
}

export function tell(world: World): void {
  for (const player of world.onlinePlayers()) player.beforeCommit(send);
}

export const crewOf = (bossId: number): string => `relic${bossId}`;

const fightersBefore = (world: World, { id }: RelicBoss): Player[] => crewInFight(world, crewOf(id));

/** A boss that has not fallen by then leaves, in the middle of a fight as well. */
const leaving = worldTimer("southRelicLeaves", (world, id) => {
  const boss = bosses.get(world, id);
  if (!boss || !isAlive(boss)) return;
  for (const player of fightersBefore(world, boss)) {
    const room = fightOf(player)?.room;
    if (room) loseFight(player, room, "timeout");
  }
  bosses.delete(world, id);
  replace(world, boss);
  tell(world);
});

export const isFought = (world: World, boss: RelicBoss): boolean => fightersBefore(world, boss).length > 0;

/** A resident lends a hand, unless players stand before the boss. */
const help = worldTimer("southRelicHelp", (world, id) => {
  const boss = bosses.get(world, id);
  if (!boss || !isAlive(boss)) return;
  const helper = world.pick(residents(world));
  if (helper && !isFought(world, boss)) {
    const share = world.randomBetween(HELP);
    strike(boss, helper, Math.ceil(share * lifeOf(boss).mhp));
    tell(world);
  }
  if (isAlive(boss)) help.set(world, world.now + HELP.pause, id);
});

/** After a call from its owner. */
export const awaitHelp = (world: World, { id }: RelicBoss): void => help.set(world, world.now + HELP.afterCall, id);

export const relicTimers = [leaving, help];

export function call(season: RunningSeason, owner: Person, grade: number, chapter: number): void {
  const { world } = owner;
  const id = bosses.nextId(world);
  const endsAt = Math.min(world.now + STAYS, season.endsAt * SECOND);
  const {
    event,
    mapId,
    key,
    season: { stars },
  } = season;
  bosses.set(world, id, {
    id,
    event,
    mapId,
    season: key,
    owner: owner.id,
    grade,
    chapter,
    endsAt,
    stars,
    damage: {},
    claimed: [],
  });
  leaving.set(world, endsAt, id);
  help.set(world, world.now + HELP.pause, id);
}

/** Residents have called bosses, as strong as this chapter's. */
export function callOthers(world: World, season: RunningSeason, chapter: number): void {
  const owners = new Set(standing(world).map(({ owner }) => owner));
  const others = residents(world);
  const free = others.filter(({ id }) => !owners.has(id));
  const missing = OF_RESIDENTS.bosses - (others.length - free.length);
  const first = Math.floor(world.random() * free.length);
  for (const owner of [...free.slice(first), ...free].slice(0, Math.max(0, missing))) {
    call(season, owner, 1 + Math.floor(world.random() * OF_RESIDENTS.grade), chapter);
  }
}

/** A player may have the list of bosses open, which must not run dry. */
function replace(world: World, { chapter }: RelicBoss): void {
  const season = seasonNow(world);
  const goesOn = season !== undefined && season.endsAt * SECOND > world.now;
  if (goesOn && world.onlinePlayers().length > 0) callOthers(world, season, chapter);
}

/** Takes life from a boss. Whoever has hurt it scores once it falls, and its owner's next one is greater. */
export function strike(boss: RelicBoss, fighter: Person, damage: number): void {
  const { world } = fighter;
  const done = Math.min(damage, lifeOf(boss).hp);
  if (done <= 0) return;
  boss.damage[fighter.id] = (boss.damage[fighter.id] ?? 0) + done;
  if (isAlive(boss)) return;

  replace(world, boss);
  for (const id of payeesOf(boss)) {
    const person = personById(world, id);
    if (isResident(person)) continue;
    if (id === boss.owner) relicRecordOf(person).grade = Math.max(relicRecordOf(person).grade, boss.grade + 1);
    if (!boss.damage[id]) continue;
    scorePoints(person, POINTS_PER_GRADE * boss.grade);
    countDeed(person, RelicDeed.Victory);
  }
  forgetPaid(world, boss);
}

/** A fallen boss stays for as long as it owes a player something. */
export function forgetPaid(world: World, boss: RelicBoss): void {
  if (!payeesOf(boss).some((id) => !isResident(personById(world, id)) && !boss.claimed.includes(id))) {
    bosses.delete(world, boss.id);
  }
}
