/*
 * Keeps the hunt that a guild shares: its boss, the week's kills, the requests for help and the
 * latest helpers. Callers get the record from `huntOf`, which first brings week and boss up to
 * date, and change it in place. A blow goes through `strike`, which counts the kill and sets the
 * timer that brings the next boss. Help goes through `help`, which hastens the owner's box and
 * closes the request when it needs no more. `tellHunt` then has each online member's own view
 * built by `sendHunt`.
 */
import {
  found,
  MINUTE,
  type Player,
  playerTimer,
  SECOND,
  type World,
  weekOf,
  worldTimer,
} from "@sandbox/server/runtime";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { HUNTER_SWITCH } from "@/guild/hunter/protocol";
import { boxReadyAt, hunterBosses, hunterTargets, isWeekDone, mostSpeedUps, WEEK_BOX } from "@/guild/hunter/rules";
import type { HunterBox, SpeedUpRequest } from "@/guild/model/hunter";
import { GuildPush } from "@/guild/model/protocol";
import { RankType } from "@/social/ranks/RankType";
import { isOpen } from "../../core/switches";
import { endOfWeek } from "../../pvp/weeks";
import type { Letter } from "../../social/mail/mail";
import { isResident, type Person, personById } from "../../social/people/people";
import { addRankScore } from "../../social/ranks/tally";
import { findGuild, type Guild, guildOf, guildRecord, onlineMembers, positionIn } from "../guilds";
import { findBox, hunters } from "./hunters";

const BOSS_PAUSE = 5 * MINUTE;
const MOST_RECORDS = 20;

/** Its owner sees a dot, and nobody is asked for help with it any more. */
export const boxOpens = playerTimer("hunterBox", (player, boxId) => {
  // The owner may have left his guild while the lock was running. Then there is no request of his
  // to drop in it.
  const guild = guildOf(player);
  if (!guild) return;
  dropRequest(player.world, guild, Number(boxId));
  tellHunt(player.world, guild);
});

/** Call it again whenever the box opens sooner. */
export function awaitOpening(owner: Player, box: HunterBox): void {
  // The timer takes a moment in milliseconds, and `boxReadyAt` counts in seconds. The box's id as
  // key keeps one box's timer apart from another's.
  boxOpens.set(owner, boxReadyAt(box) * SECOND, box.boxid);
}

/** A member's box for which help is asked. */
export interface HelpRequest {
  boxid: number;
  privilegeid: number;
  owner: number;
  /** Who has helped. */
  helpers: number[];
}

/**
 * `chestLeft` tells what a leaver is still owed. It is asked while he is still a member, as
 * `takeChest` finds the guild through him. A `bid` of 0 means that no boss has come yet.
 */
const hunts = guildRecord("guildHunt", chestLeft, () => ({
  bid: 0,
  hp: 0,
  week: 0,
  /** What has been slain in that week, by privilege row. */
  kills: {} as Record<number, number>,
  requests: [] as HelpRequest[],
  record: [] as SpeedUpRequest[],
}));

/** One that the week's chest still takes, if there is any. */
function appear(world: World, hunt: { bid: number; hp: number; kills: Record<number, number> }): void {
  // Looks for targets short of their need, and picks among the bosses of those kinds. If nothing
  // is wanting any more, all bosses are open to choice, so the hunt goes on after the chest is
  // earned.
  const wanted = hunterTargets({ sddc: hunt.kills }).filter(({ done, need }) => done < need);
  const bosses = hunterBosses().filter(({ sonType }) => wanted.some(({ kind }) => kind === sonType));
  const boss = found(world.pick(bosses.length > 0 ? bosses : hunterBosses()), "no bosses to hunt");
  Object.assign(hunt, { bid: boss.id, hp: Number(boss.p1) });
}

/** Change it in place. */
export function huntOf(world: World, guild: Guild) {
  const hunt = hunts.of(world, guild);
  const week = weekOf(world.now);
  // A new week clears the kills but leaves the boss with the blows it has taken. A slain boss
  // keeps its `bid`, so it is not replaced here but by `bossReturns` after its pause.
  if (hunt.week !== week) Object.assign(hunt, { week, kills: {} });
  if (hunt.bid === 0) appear(world, hunt);
  return hunt;
}

/** Takes the chest of a week in which the player's guild has slain enough. */
export function takeChest(player: Player, week = weekOf(player.now)): GoodsAmount[] {
  // Marks the week as taken before it hands out the goods. The mark is the player's own, so
  // changing guilds brings no second chest in the same week.
  const guild = guildOf(player);
  const hunter = hunters.of(player);
  if (!guild || hunter.chestWeek === week || !isOpen(player, HUNTER_SWITCH)) return [];
  // Read without `huntOf`, which would clear the kills of the past week that `endWeek` asks about.
  const hunt = hunts.of(player.world, guild);
  if (hunt.week !== week || !isWeekDone({ sddc: hunt.kills })) return [];
  hunter.chestWeek = week;
  return previewGoods(WEEK_BOX);
}

/**
 * Takes the chest as well as naming it, so a second call for that week finds no goods. Without a
 * week it means the current one.
 */
export function chestLeft(player: Player, week?: number): Letter[] {
  return [{ key: "hunter_chest", goods: takeChest(player, week) }];
}

export const bossReturns = worldTimer("hunterBoss", (world, key) => {
  // The guild may have dissolved during the pause. `huntOf` comes before the choice, so that a
  // week begun meanwhile counts from no kills.
  const guild = findGuild(world, Number(key));
  if (!guild) return;
  appear(world, huntOf(world, guild));
  tellHunt(world, guild);
});

export function tellHunt(world: World, guild: Guild): void {
  // Put off to the end of the request, so that the push holds what the remaining steps still
  // change.
  for (const member of onlineMembers(world, guild)) member.beforeCommit(sendHunt);
}

function entryOf(world: World, guild: Guild, { boxid, privilegeid, owner }: HelpRequest): SpeedUpRequest {
  const person = personById(world, owner);
  return { boxid, privilegeid, position: positionIn(guild, person), name: person.name };
}

export function sendHunt(player: Player): void {
  const { world, id } = player;
  const guild = guildOf(player);
  if (!guild) return;
  const { hp, bid, kills, requests, record } = huntOf(world, guild);
  const { boxes, chestWeek } = hunters.of(player);
  // Boxes this player can help with: not his own, not helped by him before, and of owners who are
  // still in the guild.
  const others = requests.filter(
    ({ owner, helpers }) => owner !== id && owner in guild.members && !helpers.includes(id),
  );
  player.push(GuildPush.hunter, {
    hp,
    bid,
    record,
    sddc: kills,
    sddt: endOfWeek(player.now),
    invite: requests.filter(({ owner }) => owner === id).map(({ boxid }) => boxid),
    boxs: boxes,
    sulist: others.map((request) => entryOf(world, guild, request)),
    sdddf: Number(chestWeek === weekOf(player.now)),
  });
}

/** A blow at the guild's boss, which must stand. */
export function strike(guild: Guild, person: Person): void {
  // Each blow scores one for the person and one for the guild, and takes one point of health. From
  // 2 to 1 nothing more happens; from 1 to 0 the kill is counted and the next boss is due in five
  // minutes.
  const { world } = person;
  const hunt = huntOf(world, guild);
  addRankScore(person, RankType.familyhunter_rank, 1);
  addRankScore({ world, id: guild.id }, RankType.familyhunter_c_rank, 1);
  hunt.hp--;
  if (hunt.hp > 0) return;
  hunt.kills[hunt.bid] = (hunt.kills[hunt.bid] ?? 0) + 1;
  bossReturns.set(world, world.now + BOSS_PAUSE, guild.id);
}

/** Speeds up a member's box. Once that needs no more, nobody is asked any longer. */
export function help(guild: Guild, request: HelpRequest, helper: Person): void {
  const { world } = helper;
  const hunt = huntOf(world, guild);
  // Residents own no real box, so for them the helpers on the request are counted. A player's box
  // keeps its own count, and its timer is set anew because it now opens sooner.
  const owner = personById(world, request.owner);
  const player = isResident(owner) ? undefined : owner;
  const box = player && findBox(player, request.boxid);
  if (player && box) {
    box.count++;
    awaitOpening(player, box);
  }
  request.helpers.push(helper.id);
  // The newest helped box comes first, and the list is cut at twenty. The name and position are
  // those of this moment.
  hunt.record = [entryOf(world, guild, request), ...hunt.record].slice(0, MOST_RECORDS);
  const isUnlocked = box !== undefined && boxReadyAt(box) * SECOND <= world.now;
  // Closed when the lock has run out or the limit is reached: with a limit of 3, the third help
  // ends it.
  if (isUnlocked || (box?.count ?? request.helpers.length) >= mostSpeedUps(request))
    dropRequest(world, guild, request.boxid);
  tellHunt(world, guild);
}

/**
 * Does nothing if no such request is there, so it can be called for a box for which nobody was
 * asked.
 */
export function dropRequest(world: World, guild: Guild, boxId: number): void {
  const hunt = huntOf(world, guild);
  hunt.requests = hunt.requests.filter(({ boxid }) => boxid !== boxId);
}
