import { type Player, playerRecord, type World, worldCollection } from "@sandbox/server/runtime";
import { type BossTemp, bossLife } from "@/battle/room/rules";
import { StaticData } from "@/core/config/StaticData";
import { mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { inPercent, PER_MILLE } from "@/core/utils/shares";
import type { DuelNews } from "@/guild/duel/protocol";
import { DUEL_CHALLENGES, DUEL_MAP, DUEL_PRIZE, DUEL_SWITCH } from "@/guild/duel/rules";
import { RankType } from "@/social/ranks/RankType";
import { isOpen } from "../../core/switches";
import type { Letter } from "../../social/mail/mail";
import { capOf, cardOf, isResident, type Person, personById } from "../../social/people/people";
import { chapterOfCopy } from "../../social/people/progress";
import { addRankScore } from "../../social/ranks/tally";
import { findGuild, type Guild, guildIdOf, guildOf, guildRecord, membersOf } from "../guilds";
import { otherSide, SIDES, type Side } from "../sides";
import { DUEL_DAYS, stageAt } from "../war/schedule";

/** A member of a guild in a duel, as the others meet him. */
export interface Duellist {
  id: number;
  life: number;
  left: number;
  /** What each foe has taken of it. */
  damage: Record<number, number>;
  /** What he has earned in this duel. */
  points: number;
}

export interface DuelSide {
  guild: number;
  fighters: Record<number, Duellist>;
  claimed: number[];
}

export interface Duel {
  id: number;
  event: number;
  sides: [DuelSide, DuelSide];
  /** The side that has won, once that is decided. */
  winner?: Side;
  news: DuelNews[];
}

/** For a foe felled, and for his whole life, of which each has his share. */
const POINTS = { felled: 20, life: 50 };
const MOST_NEWS = 40;
/** A copy stands several fights. */
const LIFE_SCALE = 3;
const BOSS_HEAD = 1;

export const duels = worldCollection<Duel>("guildDuels");
const entries = guildRecord("guildDuelEntries", prizesLeft, () => ({ event: 0, hasSigned: false, duel: 0 }));
const efforts = playerRecord("guildDuelEffort", () => ({
  event: 0,
  used: 0,
  bought: 0,
  /** Whom the player has challenged, until when he fights him, and what he has done to him by now. */
  target: 0,
  endsAt: 0,
  damage: 0,
}));

/** The bought challenges of earlier duels that the player still has. */
const kept = playerRecord("guildDuelKept", () => ({ count: 0 }));

export const presentDuel = (world: World) => stageAt(DUEL_DAYS, world.now);

/** What was for another duel is forgotten. */
export function entryOf(world: World, guild: Guild, event = presentDuel(world).event) {
  const entry = entries.of(world, guild);
  if (entry.event !== event) Object.assign(entry, { event, hasSigned: false, duel: 0 });
  return entry;
}

/** The player's challenges belong to him, whatever guild he is in. Those that were bought stay until they are used. */
export function effortOf(player: Player) {
  const effort = efforts.of(player);
  const { event } = presentDuel(player.world);
  if (effort.event !== event) {
    const paid = effort.bought + kept.of(player).count;
    kept.of(player).count = Math.min(paid, DUEL_CHALLENGES + paid - effort.used);
    Object.assign(effort, { event, used: 0, bought: 0, endsAt: 0 });
  }
  return effort;
}

export const challengesLeft = (player: Player): number => {
  const { used, bought } = effortOf(player);
  return DUEL_CHALLENGES + bought + kept.of(player).count - used;
};

/** The duel of a player's guild, from his side. */
export function duelOf(player: Player): { duel: Duel; own: DuelSide; foes: DuelSide; side: Side } | undefined {
  const guild = guildOf(player);
  const duel = guild && duels.get(player.world, entryOf(player.world, guild).duel);
  if (!guild || !duel) return undefined;
  const side = duel.sides[0].guild === guild.id ? 0 : 1;
  return { duel, side, own: duel.sides[side], foes: duel.sides[otherSide(side)] };
}

/** The copy of a member: it looks like him, and is as strong as he shows. */
export function copyAsBoss(world: World, id: number): BossTemp {
  const person = personById(world, id);
  const { name, b, sex } = cardOf(person);
  const chapter = chapterOfCopy(capOf(person));
  const model = `${b || StaticData.AVATAR_DEFAULT}${sex || StaticData.SEX_BOY}`;
  return { id: DUEL_MAP, name, model, head: BOSS_HEAD, chapter, lifeScale: LIFE_SCALE, skill: 0 };
}

/** Whoever has not come so far knows nothing of duels, and is neither challenged nor paid. */
const takesPart = (person: Person): boolean => isResident(person) || isOpen(person, DUEL_SWITCH);

function sideOf(world: World, guild: Guild): DuelSide {
  const members = membersOf(world, guild).filter(takesPart);
  const fighters = members.map(({ id }): Duellist => {
    const life = bossLife(copyAsBoss(world, id));
    return { id, life, left: life, damage: {}, points: 0 };
  });
  return { guild: guild.id, fighters: Object.fromEntries(fighters.map((each) => [each.id, each])), claimed: [] };
}

export function matchDuel(world: World, event: number, [first, second]: readonly [Guild, Guild]): void {
  const id = duels.nextId(world);
  duels.set(world, id, { id, event, sides: [sideOf(world, first), sideOf(world, second)], news: [] });
  // A guild that stands in for a second foe keeps its own duel.
  for (const guild of [first, second]) entryOf(world, guild, event).duel ||= id;
}

export const isUp = ({ left }: Duellist): boolean => left > 0;
export const isBeaten = ({ fighters }: DuelSide): boolean => !Object.values(fighters).some(isUp);
export const felledOf = ({ fighters }: DuelSide): number =>
  Object.values(fighters).filter((each) => !isUp(each)).length;

/** Somebody takes life from a foe. What he does counts for both his week and this duel. */
export function strikeFoe(duel: Duel, side: Side, striker: Person, target: Duellist, damage: number): void {
  if (!isUp(target) || duel.winner !== undefined) return;
  const taken = Math.min(target.left, damage);
  target.left -= taken;
  target.damage[striker.id] = (target.damage[striker.id] ?? 0) + taken;
  const points = (POINTS.life * taken) / target.life + (isUp(target) ? 0 : POINTS.felled);
  const own = duel.sides[side].fighters[striker.id];
  if (own) own.points += points;
  addRankScore(striker, RankType.FAMILY_DUEL, points);
}

/** Tells of a whole challenge, however many blows it took. */
export function noteChallenge(world: World, duel: Duel, striker: Person, target: Duellist, damage: number): void {
  const v = Math.min(100, Math.round(inPercent(damage, target.life)));
  const news: DuelNews = {
    t: world.second,
    a: striker.name,
    d: personById(world, target.id).name,
    v,
    f: !isUp(target),
    own: striker.id in duel.sides[0].fighters,
  };
  duel.news = [...duel.news, news].slice(-MOST_NEWS);
}

/**
 * A guild that has no one left has lost, however many it has felled. Else the one that has felled more wins; with as many,
 * the one that has taken more life.
 */
export function decideDuel(duel: Duel): void {
  if (duel.winner !== undefined) return;
  const [first, second] = duel.sides;
  const lost = ({ fighters }: DuelSide) =>
    Object.values(fighters).reduce((total, { life, left }) => total + 1 - left / life, 0) /
    Math.max(1, Object.keys(fighters).length);
  const byBeaten = Number(isBeaten(second)) - Number(isBeaten(first));
  const byFelled = felledOf(second) - felledOf(first);
  duel.winner = (byBeaten || byFelled || lost(second) - lost(first)) >= 0 ? 0 : 1;
}

/** The best fighter of both guilds has a prize of his own. */
function bestOf({ sides }: Duel): number {
  const all = sides.flatMap(({ fighters }) => Object.values(fighters)).filter(({ points }) => points > 0);
  return all.sort((a, b) => b.points - a.points || a.id - b.id)[0]?.id ?? 0;
}

/** What a member is paid for the duel. */
export function prizeOf(duel: Duel, side: Side, id: number) {
  const share = previewGoods(duel.winner === side ? DUEL_PRIZE.won : DUEL_PRIZE.lost);
  return mergeGoods([...share, ...(bestOf(duel) === id ? previewGoods(DUEL_PRIZE.best) : [])]);
}

/** The prizes of duels that are decided, which nobody can claim any more who has left his guild. */
function prizesLeft(player: Player): Letter[] {
  const guild = guildIdOf(player);
  const ended = duels.all(player.world).filter(({ winner }) => winner !== undefined);
  return ended.flatMap((duel) =>
    SIDES.flatMap((side) => {
      const { guild: paying, fighters, claimed } = duel.sides[side];
      if (paying !== guild || !(player.id in fighters) || claimed.includes(player.id)) return [];
      claimed.push(player.id);
      return [{ key: "guild_duel", goods: prizeOf(duel, side, player.id) }];
    }),
  );
}

export const lifeLeft = ({ left, life }: Duellist): number => Math.ceil((PER_MILLE * left) / life);

/** The members to whom a side still owes their share. */
export function unpaid(world: World, { guild: id, fighters, claimed }: DuelSide): Player[] {
  const guild = findGuild(world, id);
  if (!guild) return [];
  return Object.values(fighters).flatMap((fighter) => {
    const person = personById(world, fighter.id);
    return isResident(person) || claimed.includes(fighter.id) || !(fighter.id in guild.members) ? [] : person;
  });
}
