import { type Player, SECOND, type World } from "@sandbox/server/runtime";
import { sumOf } from "@/core/utils/lists";
import { GuildWarPush, WarPhase, type WarSide } from "@/guild/war/protocol";
import { memberKey } from "@/guild/war/rules";
import { badgeOf } from "../badge";
import { squadMember } from "../formation/squads";
import { findGuild, type Guild, guildOf, levelOf } from "../guilds";
import { battleOf, sideOf } from "./battles";
import { histories, rosterOf } from "./rosters";
import { stageAt, WAR_DAYS } from "./schedule";

export const presentWar = (world: World) => stageAt(WAR_DAYS, world.now);

/** Sent whole, as the client keeps what a push leaves out. */
const EMPTY_SIDE: Required<WarSide> = { id: 0, n: "", badge: 0, sl: 0, hp: 0, lefthp: 0, t: {}, tp: {} };

function sideFor(world: World, guild: Guild, event: number): WarSide {
  const roster = rosterOf(world, guild, event);
  const battle = battleOf(world, roster);
  const army = battle?.hasBegun ? battle.armies[sideOf(battle, guild)] : undefined;
  const fighters = Object.values(army?.soldiers ?? {});
  const ids = Object.values(roster.squads).flat();
  const t = Object.fromEntries(ids.map((id) => [memberKey(id), squadMember(world, id)]));
  return {
    id: guild.id,
    n: guild.name,
    badge: badgeOf(world, guild),
    sl: levelOf(guild),
    t,
    hp: army ? sumOf(fighters, ({ power }) => power) + (army.boss?.hp ?? 0) : 0,
    lefthp: army ? sumOf(fighters, ({ left }) => left) + (army.boss?.left ?? 0) : 0,
    tp: Object.fromEntries(Object.entries(roster.squads).map(([squad, members]) => [squad, members.map(memberKey)])),
  };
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
  const foe = battle && findGuild(world, battle.guilds[1 - sideOf(battle, guild)] ?? 0);
  player.push(GuildWarPush.war, {
    s1: sideFor(world, guild, event),
    s2: foe ? sideFor(world, foe, event) : EMPTY_SIDE,
    si: roster.hasSigned,
    join: battle !== undefined && stage >= WarPhase.Battle,
    w: battle?.isOver ?? false,
  });
}

export function sendHistory(player: Player): void {
  const guild = guildOf(player);
  player.push(GuildWarPush.phase, { r: guild ? histories.of(player.world, guild).wars : [] });
}
