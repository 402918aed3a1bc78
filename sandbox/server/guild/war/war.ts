/*
 * Runs the guild war on the server, by joining the stages of the evening to what players ask for.
 * As the clock moves on, the staged event pairs the guilds that have signed up, begins their
 * battles, ends them, and clears them away when the next event comes. Until the battles begin,
 * requests change the guild's roster for the coming war; from then on, players enter the map and
 * cast skills in the battle that the roster leads to. Changes of guild cut across both, as they
 * may leave a battle without one of its sides.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  Order,
  on,
  type Player,
  type World,
  when,
} from "@sandbox/server/runtime";
import { SQUADS } from "@/guild/formation/stands";
import { GuildRequest } from "@/guild/model/protocol";
import { GuildWarOp, GuildWarPush, GuildWarRequest, WarPhase } from "@/guild/war/protocol";
import { armySkills, GUILD_WAR_MAP, GUILD_WAR_SCENES, GUILD_WAR_SWITCH, WAR_RANK_REWARDS } from "@/guild/war/rules";
import { RankType } from "@/social/ranks/RankType";
import { ExitReason } from "@/world/map/protocol";
import { giveConfigured } from "../../core/goods/inventory";
import { ensureOpen } from "../../core/switches";
import type { ChatRoom } from "../../social/chat/rooms";
import { isResident } from "../../social/people/people";
import { everyWeek, talliedBoard } from "../../social/ranks/RankBoard";
import { expel, mapEntered, mapOf, refuseEntry, refuseLateEntry } from "../../world/maps";
import { buySkill } from "../formation/skills";
import { completeSquads, joinSquad, placeInSquad } from "../formation/squads";
import { allGuilds, ensurePosition, findGuild, type Guild, guildChanged, leaderOf, onlineMembers } from "../guilds";
import {
  battleAround,
  battleEnded,
  battleOf,
  battles,
  battleTimers,
  beginBattle,
  endBattle,
  killsOf,
  matchGuilds,
  runBattle,
  sendBattle,
  sendSkills,
  showStep,
  watchersOf,
} from "./battles";
import { closePage, keepCurrent, openPage, presentWar, sendHistory, sendWar } from "./info";
import { pairGuilds, standIn } from "./pairing";
import { rosterOf } from "./rosters";
import { WAR_DAYS } from "./schedule";
import { stagedEvent } from "./stagedEvent";

const tell = (world: World, guild: Guild): void => {
  for (const member of onlineMembers(world, guild)) member.beforeCommit(sendWar);
};

const stages = stagedEvent({
  name: "guildWar",
  days: WAR_DAYS,
  // A clock that jumps from one event into another skips the last stage of the old one. Its
  // battles are therefore ended here before they are deleted, or they would vanish without a
  // result.
  clear(world) {
    for (const battle of battles.all(world)) {
      endBattle(world, battle);
      battles.delete(world, battle.id);
    }
  },
  // Matching has to come before beginning, as both may be due in one turn. If the last turn was in
  // stage 1 and the clock now says 21:10, which is stage 3, isDue holds for 2 and for 3, and the
  // battles just made begin at once. When the whole evening was skipped the stage is Over, and
  // nothing is matched any more.
  advance(world, { event, stage, endsAt }, isDue) {
    if (stage === WarPhase.Over) {
      for (const battle of battles.all(world)) endBattle(world, battle);
      return;
    }
    if (isDue(WarPhase.Matched)) match(world, event);
    if (isDue(WarPhase.Battle)) for (const battle of battles.all(world)) beginBattle(world, battle, endsAt);
  },
  send: sendWar,
});

/** The guilds that residents lead never miss a war. */
function match(world: World, event: number): void {
  // Signs up the guilds led by residents along the way, and fills the squads of each guild taking
  // part before any pair is made.
  const signed = allGuilds(world).filter((guild) => {
    const roster = rosterOf(world, guild, event);
    roster.hasSigned ||= isResident(leaderOf(world, guild));
    if (roster.hasSigned) completeSquads(world, guild, roster.squads);
    return roster.hasSigned;
  });
  for (const pair of pairGuilds(world, signed)) matchGuilds(world, event, pair);
}

/** Whoever was to meet a guild that has dissolved since meets another. */
function replaceDeserters(world: World): void {
  // Battles that have begun are left alone: the army of a dissolved guild fights on in them.
  for (const { id, event, guilds } of battles.all(world).filter(({ hasBegun }) => !hasBegun)) {
    // A guild that is no longer found adds nothing to the list, so a shorter list means that
    // somebody is gone.
    const present = guilds.flatMap((guild) => findGuild(world, guild) ?? []);
    if (present.length === guilds.length) continue;
    battles.delete(world, id);
    for (const guild of present) {
      const roster = rosterOf(world, guild, event);
      // A guild that has only stood in has a battle of its own.
      if (roster.battle !== id) continue;
      roster.battle = 0;
      const foe = standIn(world, allGuilds(world), guild);
      if (foe) matchGuilds(world, event, [guild, foe]);
      tell(world, guild);
    }
  }
}

/**
 * The common gate of signUp and join. Both may still change the roster after the matching, until
 * the battles begin at 21:00.
 */
function ensureSignUp(player: Player) {
  ensureOpen(player, GUILD_WAR_SWITCH);
  const guild = ensurePosition(player);
  const { event, stage } = presentWar(player.world);
  ensure(stage <= WarPhase.Matched, "sign-up is over");
  return { guild, event, stage, roster: rosterOf(player.world, guild, event) };
}

function signUp(player: Player): void {
  const { world } = player;
  const { guild, event, stage, roster } = ensureSignUp(player);
  ensure(!roster.hasSigned, "signed up already");
  roster.hasSigned = true;
  // Whoever signs the guild up also fights. He may still choose another squad.
  placeInSquad(world, guild, roster.squads, player);
  completeSquads(world, guild, roster.squads);
  // The pairing is done once, at 20:45. Whoever signs up after it, say at 20:50, would be left
  // without a foe, and so gets a guild of residents at once. Before that, match takes care of it.
  const foe = stage === WarPhase.Matched ? standIn(world, allGuilds(world), guild) : undefined;
  if (foe) matchGuilds(world, event, [guild, foe]);
  tell(world, guild);
}

function join(player: Player, squad: number): void {
  const { guild, roster } = ensureSignUp(player);
  ensure(roster.hasSigned, "the guild has not signed up");
  joinSquad(player.world, guild, roster.squads, player, squad);
  tell(player.world, guild);
}

/**
 * The check for a finished battle comes first, so that a latecomer hears that it is over and not
 * that there is none. Both refusals end the request. The battle is then run up to the present
 * before it is sent, so that the player finds it as it stands now.
 */
function enter(player: Player): void {
  const { battle } = battleAround(player) ?? {};
  if (battle?.isOver) refuseEntry("the guild's battle is over", ExitReason.GuildWar);
  if (!battle?.hasBegun) refuseLateEntry("no battle of the player's guild is on");
  runBattle(player.world, battle, player);
  sendBattle(player, battle);
}

/**
 * The step that the skill makes is shown to those watching, and the caster gets his skills anew,
 * before the battle itself runs on.
 */
function cast(player: Player, id: number): void {
  const { battle, side } = found(battleAround(player), "not on the map");
  ensure(battle.hasBegun && !battle.isOver, "no battle");
  const step = buySkill(player, battle, side, id, armySkills());
  showStep(player.world, battle, watchersOf(player.world, battle), step);
  sendSkills(player, battle, id);
  runBattle(player.world, battle);
}

/** Both guilds hear each other. */
function talkOf(player: Player): ChatRoom | undefined {
  // Without a battle there is no room. The key is made of both guilds' ids, for example "guildWar
  // 3,7", and is thus the same for either side.
  const { battle } = battleAround(player) ?? {};
  return battle && { key: `guildWar ${battle.guilds.join()}`, members: watchersOf(player.world, battle) };
}

export default defineServerFeature({
  // After the guilds of the residents have been founded.
  order: Order.Early,
  requests: [
    on(GuildRequest.operate, [GuildWarOp.SignUp], signUp),
    on(GuildRequest.operate, [GuildWarOp.Join, arg.oneOf(SQUADS)], (player, _op, squad) => join(player, squad)),
    on(GuildRequest.operate, [GuildWarOp.Refresh], openPage),
    on(GuildRequest.operate, [GuildWarOp.Leave], closePage),
    on(GuildRequest.operate, [GuildWarOp.History], sendHistory),
    on(GuildRequest.operate, [GuildWarOp.Kills], (player) => {
      const guild = ensurePosition(player);
      const { world } = player;
      const battle = battleOf(world, rosterOf(world, guild, presentWar(world).event));
      // Before a battle exists the list is pushed empty, so that the client still gets an answer.
      player.push(GuildWarPush.kills, battle ? killsOf(world, battle) : {});
    }),
    on(GuildWarRequest.skill, [null, arg.count, 0, 0], (player, _, id) => cast(player, id)),
  ],
  mapChats: Object.fromEntries(GUILD_WAR_SCENES.map((scene) => [scene, talkOf])),
  rankBoards: {
    [RankType.GUILD_WAR]: talliedBoard(RankType.GUILD_WAR, {
      rewards: WAR_RANK_REWARDS,
      period: everyWeek,
    }),
  },
  timers: [stages.timer, ...battleTimers],
  listeners: [
    when(mapEntered, (player, { id }) => {
      if (id === GUILD_WAR_MAP) enter(player);
    }),
    when(guildChanged, (player) => {
      // The player's place on the map hung on the guild he had, so he is put out whatever the
      // change was. The same change may have dissolved a guild, which is why the battles are
      // looked through each time.
      if (mapOf(player)?.id === GUILD_WAR_MAP) expel(player);
      replaceDeserters(player.world);
      player.beforeCommit(sendWar);
    }),
    when(battleEnded, (player) => player.beforeCommit(sendWar)),
  ],
  onSecond: keepCurrent,
  seedVeteran: (player) => giveConfigured(player, "VETERAN_GUILD_WAR_GOODS"),
  onLogin: stages.onLogin,
  onClockSet: stages.onClockSet,
});
