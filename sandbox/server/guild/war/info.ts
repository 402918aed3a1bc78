/*
 * Tells a player how the guild war stands: its stage, both guilds, the battle's result and past
 * wars. sendWar pushes the whole picture, built from the guild's roster and the battle that the
 * roster leads to. After openPage, keepCurrent pushes just hp and lefthp whenever the battle has
 * moved on, and relies on the client keeping the rest. The two meet in the session's page record,
 * where an undefined step means that the page is closed.
 */
import { type Player, SECOND, sessionMemory, type World } from "@sandbox/server/runtime";
import { sumOf } from "@/core/utils/lists";
import { GuildWarPush, WarPhase, type WarSide } from "@/guild/war/protocol";
import { memberKey } from "@/guild/war/rules";
import { badgeOf } from "../badge";
import type { Army } from "../formation/formation";
import { squadMember, squadsOf } from "../formation/squads";
import { findGuild, type Guild, guildOf, levelOf, nameOfGuild } from "../guilds";
import { otherSide, type Side } from "../sides";
import { type Battle, battleOf, runBattle, sideOf, winnerOf } from "./battles";
import { histories, rosterOf } from "./rosters";
import { stageAt, WAR_DAYS } from "./schedule";

/**
 * On a Monday at 10:00 this gives Tuesday's event at stage 1, which ends on Tuesday at 20:45.
 */
export const presentWar = (world: World) => stageAt(WAR_DAYS, world.now);

/** Sent whole, as the client keeps what a push leaves out. */
const EMPTY_SIDE: Required<WarSide> = { id: 0, n: "", badge: 0, sl: 0, hp: 0, lefthp: 0, t: {}, tp: {} };

/** What an army came with, and what it has left. */
const livesOf = ({ soldiers, boss }: Army): { hp: number; lefthp: number } => ({
  hp: sumOf(Object.values(soldiers), ({ power }) => power) + (boss?.hp ?? 0),
  lefthp: sumOf(Object.values(soldiers), ({ left }) => left) + (boss?.left ?? 0),
});

/**
 * Before the fight begins there is no army to show: sideFor then reports zero lives, and
 * keepCurrent stays silent.
 */
const armyIn = (battle: Battle | undefined, side: Side): Army | undefined =>
  battle?.hasBegun ? battle.armies[side] : undefined;

function sideFor(world: World, guild: Guild, event: number): WarSide {
  const roster = rosterOf(world, guild, event);
  const battle = battleOf(world, roster);
  // Without a battle the side does not matter, as armyIn then returns undefined whatever it is
  // given.
  const army = armyIn(battle, battle ? sideOf(battle, guild) : 0);
  const squads = squadsOf(guild, roster.squads);
  const ids = Object.values(squads).flat();
  const t = Object.fromEntries(ids.map((id) => [memberKey(id), squadMember(world, id)]));
  return {
    id: guild.id,
    n: guild.name,
    badge: badgeOf(world, guild),
    sl: levelOf(guild),
    t,
    ...(army ? livesOf(army) : { hp: 0, lefthp: 0 }),
    tp: Object.fromEntries(Object.entries(squads).map(([squad, members]) => [squad, members.map(memberKey)])),
  };
}

function foeFor(world: World, guild: Guild, battle: Battle): WarSide {
  const side = otherSide(sideOf(battle, guild));
  const id = battle.guilds[side];
  const foe = findGuild(world, id);
  // The foe's roster is read for the battle's own event. rosterOf empties a roster that is asked
  // for under another one, so a wrong event here would wipe the foe's sign-up and squads.
  if (foe) return sideFor(world, foe, battle.event);
  // Its army fights on after the guild has dissolved. What else there was to see of it, the client has kept.
  const army = armyIn(battle, side);
  return army ? { id, n: nameOfGuild(world, id), ...livesOf(army) } : EMPTY_SIDE;
}

/** How the war stands for the player. */
export function sendWar(player: Player): void {
  const { world } = player;
  const { event, stage, endsAt } = presentWar(world);
  player.push(GuildWarPush.phase, { s: stage, t: endsAt / SECOND });
  const guild = guildOf(player);
  if (!guild) {
    player.push(GuildWarPush.war, { s1: EMPTY_SIDE, s2: EMPTY_SIDE, si: false, join: false, w: false });
    return;
  }
  const roster = rosterOf(world, guild, event);
  const battle = battleOf(world, roster);
  player.push(GuildWarPush.war, {
    s1: sideFor(world, guild, event),
    s2: battle ? foeFor(world, guild, battle) : EMPTY_SIDE,
    si: roster.hasSigned,
    join: battle !== undefined && stage >= WarPhase.Battle,
    w: battle?.isOver ?? false,
    ...(battle?.isOver && { won: winnerOf(battle) === sideOf(battle, guild) }),
  });
}

/** The battle's step that the war's page shows to the player, while he has it open. */
const page = sessionMemory((): { step?: number } => ({}));

/**
 * Step 0 marks the page as open. The next keepCurrent then pushes as soon as the battle has
 * reached any other step.
 */
export function openPage(player: Player): void {
  sendWar(player);
  page.of(player).step = 0;
}

export const closePage = (player: Player): void => page.reset(player);

/** While the guilds fight, what they have left sinks before the eyes of whoever has the page open. */
export function keepCurrent(player: Player): void {
  const shown = page.of(player);
  const guild = guildOf(player);
  if (shown.step === undefined || !guild) return;
  const { world } = player;
  const battle = battleOf(world, rosterOf(world, guild, presentWar(world).event));
  if (!battle) return;
  // The battle is run before its armies are read and its step is compared, so that the push shows
  // the present state. A step that was shown already sends nothing.
  runBattle(world, battle);
  const side = sideOf(battle, guild);
  const [own, foe] = [armyIn(battle, side), armyIn(battle, otherSide(side))];
  if (!own || !foe || battle.isOver || battle.step === shown.step) return;
  shown.step = battle.step;
  player.push(GuildWarPush.war, { s1: livesOf(own), s2: livesOf(foe) });
}

export function sendHistory(player: Player): void {
  const guild = guildOf(player);
  player.push(GuildWarPush.phase, { r: guild ? histories.of(player.world, guild).wars : [] });
}
