import { MINUTE, type Player, SECOND, type World, worldTimer } from "@sandbox/server/runtime";
import { StaticData } from "@/core/config/StaticData";
import { sumOf } from "@/core/utils/lists";
import { type CampFighter, CampNews, DevilPush } from "@/guild/devil/protocol";
import { DEVIL_MAP, DEVIL_SCENE } from "@/guild/devil/rules";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome, MapPush } from "@/world/map/protocol";
import { capOf, isResident, personById, residents } from "../../social/people/people";
import { addRankScore } from "../../social/ranks/tally";
import { mapOf } from "../../world/maps";
import {
  type Army,
  armyOf,
  type FormationStep,
  formationFor,
  STEP_TIME,
  stateIn,
  TRANSFORMS_AFTER,
  takeDueSteps,
} from "../formation/formation";
import { completeSquads } from "../formation/squads";
import { findGuild, type Guild, guildOf, onlineMembers } from "../guilds";
import { type Band, bandOf, type Camp, lastBand } from "./bands";
import { castDevilSkill, isSkillNext } from "./devilSkill";
import { sendHunt } from "./info";
import { enlist, noteKill } from "./spoils";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The demons of the camp, in the order in which they come. They begin anew after the last. */
    CAMP_DEMONS: readonly { name: string; model: string }[];
  }
}

const CAMP_TIME = 10 * MINUTE;
/** While nobody watches, the steps are made up for this often. */
const UNSEEN_PAUSE = MINUTE;
/** Ids of the demons' units, apart from those of people. */
const FIRST_DEMON = 9_500_000;
/** Each demon is a match for stronger fighters than the last. */
const MATCH = { first: 0.5, growth: 1.25 };
const LIFE_PER_MIGHT = 40;
/** A felled demon's score. What the last one has lost counts in part. */
const POINTS = 100;

function demonAt(felled: number, might: number): NonNullable<Army["boss"]> {
  const { name = "", model: avater = "" } = StaticData.CAMP_DEMONS[felled % StaticData.CAMP_DEMONS.length] ?? {};
  const power = might * MATCH.first * MATCH.growth ** felled;
  const hp = Math.max(1, Math.round(power * LIFE_PER_MIGHT));
  return { id: FIRST_DEMON + felled, name, avater, hp, left: hp, power };
}

export function openCamp(world: World, guild: Guild): void {
  const band = bandOf(world, guild);
  completeSquads(world, guild, band.squads);
  const people = residents(world);
  const might = sumOf(people, (person) => capOf(person)) / Math.max(1, people.length);
  band.starts--;
  band.camp = {
    seed: world.randomBelow(2 ** 31),
    step: 0,
    nextAt: world.now + STEP_TIME,
    endsAt: world.now + CAMP_TIME,
    felled: 0,
    might,
    damage: {},
    ready: {},
    armies: [armyOf(world, band.squads), { boss: demonAt(0, might), squads: {}, soldiers: {} }],
  };
  for (const player of fightingPlayers(world, guild, band.camp)) enlist(player, guild);
  campStep.set(world, band.camp.nextAt, guild.id);
  tellHunt(world, guild);
}

const campStep = worldTimer("devilCampStep", (world, id) => {
  const guild = findGuild(world, Number(id));
  if (guild) runCamp(world, guild);
});

export const campTimers = [campStep];

/** The fight of his guild, for a player on its map. */
export function campAround(player: Player): { guild: Guild; camp: Camp } | undefined {
  const guild = mapOf(player)?.id === DEVIL_MAP ? guildOf(player) : undefined;
  const camp = guild && lastBand(player.world, guild).camp;
  return camp ? { guild, camp } : undefined;
}

export const watchersOf = (world: World, guild: Guild): Player[] =>
  onlineMembers(world, guild).filter((player) => mapOf(player)?.id === DEVIL_MAP);

/**
 * Takes the steps that are due. A fight that is watched goes on step by step.
 * @param newcomer Is not shown what nobody has watched.
 */
export function runCamp(world: World, guild: Guild, newcomer?: Player): void {
  const { camp } = lastBand(world, guild);
  if (!camp) return;
  const watchers = watchersOf(world, guild);
  const informed = watchers.filter((player) => player !== newcomer);
  takeDueSteps(
    camp,
    Math.min(world.now, camp.endsAt),
    () => false,
    (step) => {
      castDevilSkill(camp, step);
      settleStep(world, guild, camp, step, informed);
    },
  );
  if (world.now >= camp.endsAt) endCamp(world, guild);
  else campStep.set(world, watchers.length > 0 ? camp.nextAt : world.now + UNSEEN_PAUSE, guild.id);
}

/** Counts what a step or a skill has brought, and shows it. */
export function settleStep(
  world: World,
  guild: Guild,
  camp: Camp,
  step: FormationStep,
  watchers = watchersOf(world, guild),
): void {
  const [own, { boss }] = camp.armies;
  for (const { u, l } of step.attacks) {
    if (u in own.soldiers) camp.damage[u] = (camp.damage[u] ?? 0) + sumOf(l, ({ v }) => v);
  }
  const hasFelled = boss !== undefined && boss.left <= 0;
  if (hasFelled) {
    exalt(own, step, boss.id);
    camp.felled++;
    camp.armies[1].boss = demonAt(camp.felled, camp.might);
    payKill(world, guild, camp);
  }
  for (const player of watchers) {
    for (const attack of step.attacks) player.push(MapPush.killDevilDamage, attack);
    if (hasFelled || step.falls.length > 0 || step.hasRelieved) sendFormation(player, camp);
    if (isSkillNext(camp)) player.push(DevilPush.battle, { st: camp.nextAt / SECOND });
    if (hasFelled) player.push(DevilPush.camp, { op: CampNews.Kills, p1: camp.felled });
    sendFighters(player, camp);
  }
}

/** Whoever has struck a demon down fights on in the shape of a god. */
function exalt({ soldiers }: Army, { attacks }: FormationStep, demon: number): void {
  const last = attacks.find(({ l }) => l.some((hit) => hit.id === demon && hit.l === 0));
  const victor = soldiers[last?.u ?? 0];
  if (victor) victor.streak = Math.max(victor.streak, TRANSFORMS_AFTER);
}

/** Whoever has left the guild has left its fight. */
function fightingPlayers(world: World, guild: Guild, { armies: [army] }: Camp): Player[] {
  const ids = Object.values(army.soldiers).flatMap(({ id }) => (id in guild.members ? id : []));
  return ids.flatMap((id) => {
    const person = personById(world, id);
    return isResident(person) ? [] : person;
  });
}

function payKill(world: World, guild: Guild, camp: Camp): void {
  const { event } = lastBand(world, guild);
  for (const player of fightingPlayers(world, guild, camp)) {
    noteKill(player, event);
    if (player.online) player.beforeCommit(sendHunt);
  }
}

function sendFormation(player: Player, camp: Camp): void {
  player.push(DevilPush.battle, {
    ...formationFor(player.world, camp, 0),
    e: camp.endsAt / SECOND,
    skill: camp.ready[player.id] ?? {},
    iss: stateIn(camp.armies[0], player.id),
  });
}

export function sendSkills(player: Player, camp: Camp): void {
  player.push(DevilPush.battle, { skill: camp.ready[player.id] ?? {}, iss: stateIn(camp.armies[0], player.id) });
}

function sendFighters(player: Player, camp: Camp): void {
  const [army] = camp.armies;
  const damageOf = (id: number) => camp.damage[id] ?? 0;
  const byDamage = Object.values(army.soldiers).sort((a, b) => damageOf(b.id) - damageOf(a.id));
  const fighters = byDamage.map(({ id: uid, power: c }, index): CampFighter => {
    const n = personById(player.world, uid).name;
    return { uid, r: index + 1, c, d: damageOf(uid), n, s: stateIn(army, uid) };
  });
  player.push(DevilPush.camp, { op: CampNews.Fighters, p3: { fighters } });
}

/** All that a player must know who comes to the camp. */
export function sendCamp(player: Player, camp: Camp): void {
  player.push(DevilPush.camp, { op: CampNews.Kills, p1: camp.felled });
  sendFighters(player, camp);
  sendFormation(player, camp);
}

/** By what it has felled, and in part what it has wounded. */
const scoreOf = ({ felled, armies: [, { boss }] }: Camp): number =>
  POINTS * felled + (boss ? Math.floor(POINTS * (1 - boss.left / boss.hp)) : 0);

export function endCamp(world: World, guild: Guild, band: Band = lastBand(world, guild)): void {
  const { camp } = band;
  if (!camp) return;
  band.camp = null;
  campStep.cancel(world, guild.id);
  const score = scoreOf(camp);
  addRankScore({ world, id: guild.id }, RankType.FAMILY_KILL_DEVIL, score);
  for (const player of watchersOf(world, guild)) {
    player.push(MapPush.result, { stype: DEVIL_SCENE, r: MapOutcome.Win, score: camp.felled, ct: score });
  }
  tellHunt(world, guild);
}

export function tellHunt(world: World, guild: Guild): void {
  for (const member of onlineMembers(world, guild)) member.beforeCommit(sendHunt);
}
