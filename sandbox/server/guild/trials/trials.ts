import { HOUR, MINUTE, type Player, SECOND, type World, worldCollection, worldTimer } from "@sandbox/server/runtime";
import { type BossTemp, bossLife } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { PER_MILLE } from "@/core/utils/shares";
import { FamilyBossPush, type TrialBoss } from "@/guild/trials/protocol";
import { campOfKind, kindRow } from "@/guild/trials/trialBosses";
import { RankType } from "@/social/ranks/RankType";
import { crewInFight } from "../../battle/bossRoom/Room";
import { refuseWithTip } from "../../core/notices";
import { isResident, type Person, personById } from "../../social/people/people";
import { addRankScore } from "../../social/ranks/tally";
import { ensurePosition, findGuild, type Guild, guildIdOf, membersOf, onlineMembers } from "../guilds";
import { scoresOf, sendCounts } from "./trialScores";

/** A boss that a member has woken. */
export interface Trial {
  id: number;
  guild: number;
  owner: number;
  kind: number;
  /** Its strength is the owner's. */
  chapter: number;
  wounds: number;
  endsAt: number;
  /** Who is paid for it: the owner, and whoever has hurt it. */
  fighters: number[];
  claimed: number[];
}

const STAYS = 6 * HOUR;
/** How soon a boss that is kept from leaving by a fight looks round again. */
const LAST_FIGHT_PAUSE = 5 * SECOND;
/** How long residents take to turn up, unasked and after a call. */
const HELP_PAUSE = 8 * MINUTE;
const HELP_AFTER_CALL = 20 * SECOND;
/** What one of them does, as a share of the boss's life. */
const HELP = { least: 0.08, most: 0.2 };

export const trials = worldCollection<Trial>("guildTrials");

export function bossOf({ kind, chapter }: Trial): BossTemp | undefined {
  const row = TemplateManager.getRow("bosstemp", campOfKind(kind)?.mapid ?? 0);
  return row && { ...row, chapter };
}

function lifeOf(trial: Trial): { full: number; left: number } {
  const boss = bossOf(trial);
  const full = boss ? bossLife(boss) : 0;
  return { full, left: Math.max(0, full - trial.wounds) };
}

export const isAlive = (trial: Trial): boolean => lifeOf(trial).left > 0;

export const isPaying = (trial: Trial, { id }: Player): boolean =>
  !isAlive(trial) && trial.fighters.includes(id) && !trial.claimed.includes(id);

/** Whoever has changed guilds has left his boss to the old one. */
export const ownTrial = (person: Person): Trial | undefined =>
  trials
    .all(person.world)
    .find((trial) => trial.owner === person.id && trial.guild === guildIdOf(person) && isAlive(trial));

function recordOf(world: World, trial: Trial): TrialBoss {
  const { full, left } = lifeOf(trial);
  const { id: onId, owner: u, kind: bt, endsAt } = trial;
  const h = Math.ceil((left * PER_MILLE) / full);
  return { u, pn: personById(world, u).name, onId, bt, h, t: endsAt / SECOND };
}

/** A guild sees its living bosses, and each fighter those that still pay him. */
export function sendBosses(player: Player): void {
  const guild = guildIdOf(player);
  const seen = trials
    .all(player.world)
    .filter((trial) => (isAlive(trial) ? trial.guild === guild : isPaying(trial, player)));
  player.push(
    FamilyBossPush.trialBosses,
    seen.map((trial) => recordOf(player.world, trial)),
  );
}

/** The members, and the fighters who have left the guild since. */
export function tell(world: World, trial: Trial): void {
  for (const player of world.onlinePlayers()) {
    if (guildIdOf(player) === trial.guild || trial.fighters.includes(player.id)) player.beforeCommit(sendBosses);
  }
}

/** Tells the members, other than whoever calls, that a boss waits for them. They must know of it by then. */
function callMembers({ world, id: caller }: Person, { guild: id, kind: bt }: Trial): void {
  const guild = findGuild(world, id);
  if (!guild) return;
  for (const member of onlineMembers(world, guild)) {
    if (member.id === caller) continue;
    sendBosses(member);
    member.push(FamilyBossPush.trialAwake, { bt });
  }
}

export const crewOf = (trial: number): string => `trial${trial}`;

const isFought = (world: World, { id }: Trial): boolean => crewInFight(world, crewOf(id)).length > 0;

/** The boss leaves, unless it has been killed. Whoever stands before it then may finish his fight. */
export const leaving = worldTimer("guildTrialLeaves", (world, id) => {
  const trial = trials.get(world, id);
  if (!trial || !isAlive(trial)) return;
  if (isFought(world, trial)) {
    leaving.set(world, world.now + LAST_FIGHT_PAUSE, id);
    return;
  }
  trials.delete(world, id);
  tell(world, trial);
});

/** A resident of the guild lends a hand, unless players stand before the boss. */
export const help = worldTimer("guildTrialHelp", (world, id) => {
  const trial = trials.get(world, id);
  const guild = trial && findGuild(world, trial.guild);
  if (!trial || !guild || !isAlive(trial)) return;
  const helper = world.pick(
    membersOf(world, guild).filter((person) => isResident(person) && person.id !== trial.owner),
  );
  if (helper && !isFought(world, trial)) {
    const share = world.randomBetween(HELP);
    join(trial, helper);
    wound(world, trial, Math.ceil(share * lifeOf(trial).full));
    tell(world, trial);
  }
  if (isAlive(trial)) help.set(world, world.now + HELP_PAUSE, id);
});

export function join({ fighters }: Trial, { id }: Person): void {
  if (!fighters.includes(id)) fighters.push(id);
}

export function wound(world: World, trial: Trial, damage: number): void {
  if (!isAlive(trial)) return;
  trial.wounds += damage;
  if (isAlive(trial)) return;
  const score = Number(kindRow(trial.kind)?.reward ?? 0);
  for (const id of trial.fighters) {
    const fighter = personById(world, id);
    addRankScore(fighter, RankType.FAMILYTRAIL_RANK, score);
    addRankScore({ world, id: trial.guild }, RankType.FAMILYTRAIL_C_RANK, score);
    if (isResident(fighter)) continue;
    scoresOf(fighter).score += score;
    fighter.beforeCommit(sendCounts);
  }
}

export function wake(guild: Guild, owner: Person, kind: number, chapter: number): void {
  const { world, id: uid } = owner;
  const id = trials.nextId(world);
  const endsAt = world.now + STAYS;
  const trial = { id, guild: guild.id, owner: uid, kind, chapter, wounds: 0, endsAt, fighters: [uid], claimed: [] };
  trials.set(world, id, trial);
  leaving.set(world, endsAt, id);
  help.set(world, world.now + HELP_PAUSE, id);
  callMembers(owner, trial);
  tell(world, trial);
}

/** Calls for help with the player's own boss, or else with the guild's first. */
export function callForHelp(player: Player): void {
  const { world } = player;
  const guild = ensurePosition(player);
  const trial = ownTrial(player) ?? trials.all(world).find((each) => each.guild === guild.id && isAlive(each));
  if (!trial) refuseWithTip("familyboss52");
  callMembers(player, trial);
  help.set(world, world.now + HELP_AFTER_CALL, trial.id);
}
