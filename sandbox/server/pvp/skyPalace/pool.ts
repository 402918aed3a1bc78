import {
  arg,
  defineServerFeature,
  ensure,
  on,
  type Player,
  playerRecord,
  type World,
  weekOf,
  when,
  worldRecord,
} from "@sandbox/server/runtime";
import { type GoodsAmount, mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { GuildRequest } from "@/guild/model/protocol";
import { PoolOp, PoolPush, type PoolRecord, PoolRequest } from "@/pvp/skyPalace/pool/protocol";
import {
  dueStages,
  dueSteps,
  POOL_GUILD_REWARDS,
  POOL_PEOPLE_REWARDS,
  POOL_SWITCH,
  stageRewards,
  stepRewards,
  WATER,
  WATER_POINTS,
} from "@/pvp/skyPalace/pool/rules";
import { RankType } from "@/social/ranks/RankType";
import { charge, give } from "../../core/goods/inventory";
import { chapterChanged } from "../../core/player/profile";
import { ensureOpen, isOpen } from "../../core/switches";
import { daily, refreshTasks } from "../../guide/tasks/taskBook";
import { ensurePosition, type Guild, guildChanged, guildOf, guildOwes } from "../../guild/guilds";
import { mailOwed } from "../../social/groups";
import type { Letter } from "../../social/mail/mail";
import type { Person } from "../../social/people/people";
import type { Resident } from "../../social/people/Resident";
import { talliedGuildBoard } from "../../social/ranks/guildBoard";
import { everyWeek, talliedBoard } from "../../social/ranks/RankBoard";
import { addRankScore } from "../../social/ranks/tally";
import { weeklyZeal } from "../weeks";

const VETERAN_WATER = 40;
/** What a resident has earned with some tasks, and how few have the zeal for them. */
const WATER_AT_A_TIME = 7;
const RARITY = 5;

/** The water of each week. */
const levels = worldRecord("jadePool", (): Record<number, number> => ({}));
/** The player's share of the latest week that he has seen. */
export const shares = playerRecord("jadePoolShare", () => ({ week: 0, score: 0, wsb: 0, ssb: 0 }));

const poolAt = (player: Player, week: number): PoolRecord => {
  const { score, wsb, ssb } = shares.of(player);
  return { water: levels.of(player.world)[week] ?? 0, score, wsb, ssb };
};

const bitsOf = (numbers: readonly number[]): number => numbers.reduce((bits, number) => bits | (1 << (number - 1)), 0);

/** @param chosen The stages and steps to take, of those that are due. */
function take(player: Player, chosen: (pool: PoolRecord) => { stages?: number[]; steps?: number[] }): GoodsAmount[] {
  const share = shares.of(player);
  const { stages = [], steps = [] } = chosen(poolAt(player, share.week));
  share.wsb |= bitsOf(stages);
  share.ssb |= bitsOf(steps);
  return mergeGoods([...stages.map(stageRewards), ...steps.map(stepRewards)].flatMap(previewGoods));
}

/** All that is due to a member of a guild for the week that his share is about. */
function restOf(player: Player): Letter[] {
  if (shares.of(player).week === 0 || !guildOf(player)) return [];
  return [{ key: "jade_pool", goods: take(player, (pool) => ({ stages: dueStages(pool), steps: dueSteps(pool) })) }];
}

guildOwes(restOf);

/** What a week leaves unclaimed comes by mail. */
function beginWeek(player: Player): void {
  const share = shares.of(player);
  const week = weekOf(player.now);
  if (share.week === week) return;
  mailOwed(player, restOf(player));
  Object.assign(share, { week: isOpen(player, POOL_SWITCH) ? week : 0, score: 0, wsb: 0, ssb: 0 });
}

function sendPool(player: Player): void {
  beginWeek(player);
  player.push(PoolPush.pool, poolAt(player, weekOf(player.now)));
}

function addWater(guild: Guild, person: Person, water: number): void {
  const { world } = person;
  const level = levels.of(world);
  const week = weekOf(world.now);
  const points = water * WATER_POINTS;
  level[week] = (level[week] ?? 0) + points;
  addRankScore(person, RankType.YAOCHI_1, points);
  addRankScore({ world, id: guild.id }, RankType.YAOCHI_2, points);
  world.broadcast(PoolPush.pool, { water: level[week] });
}

/** Each week a few do nearly all of the pool's tasks, and most hardly any. */
function residentsPour({ now }: World, guild: Guild, present: readonly Resident[]): void {
  const mayPour = (person: Resident) =>
    person.chance(`jade pool ${now}`).next() < weeklyZeal(person, "jadePool", RARITY);
  for (const person of present.filter(mayPour)) addWater(guild, person, WATER_AT_A_TIME);
}

function ensureGuest(player: Player): Guild {
  ensureOpen(player, POOL_SWITCH);
  beginWeek(player);
  return ensurePosition(player);
}

function pour(player: Player): void {
  const guild = ensureGuest(player);
  charge(player, [{ tid: WATER, count: 1 }], GoodsReason.Upgrade);
  shares.of(player).score += WATER_POINTS;
  addWater(guild, player, 1);
  sendPool(player);
}

function claim(player: Player, chosen: Parameters<typeof take>[1]): void {
  ensureGuest(player);
  const goods = take(player, chosen);
  ensure(goods.length > 0, "nothing to claim");
  give(player, goods, GoodsReason.Reward);
  sendPool(player);
}

export default defineServerFeature({
  taskLists: {
    [TaskType.JadePool]: {
      period: daily,
      isOn: (player) => isOpen(player, POOL_SWITCH) && guildOf(player) !== undefined,
    },
  },
  rankBoards: {
    [RankType.YAOCHI_1]: talliedBoard(RankType.YAOCHI_1, {
      entry: (person) => ({ familyn: guildOf(person)?.name }),
      rewards: POOL_PEOPLE_REWARDS,
      period: everyWeek,
    }),
    [RankType.YAOCHI_2]: talliedGuildBoard(RankType.YAOCHI_2, {
      rewards: POOL_GUILD_REWARDS,
      period: everyWeek,
      isFor: (player) => isOpen(player, POOL_SWITCH),
    }),
  },
  requests: [
    on(PoolRequest.pour, [], pour),
    on(GuildRequest.operate, [PoolOp.ClaimStage, arg.natural], (player, _op, stage) =>
      claim(player, (pool) => ({ stages: dueStages(pool).filter((due) => stage === 0 || due === stage) })),
    ),
    on(GuildRequest.operate, [PoolOp.ClaimStep, arg.count], (player, _op, step) =>
      claim(player, (pool) => ({ steps: dueSteps(pool).filter((due) => due === step) })),
    ),
  ],
  guildDeeds: residentsPour,
  onLogin: sendPool,
  onNewDay: sendPool,
  // What was due in the old guild has come by mail.
  listeners: [
    when(guildChanged, refreshTasks),
    when(guildChanged, sendPool),
    // The pool may open to the player in the last hours of a week, whose stages he is owed as well.
    when(chapterChanged, beginWeek),
  ],
  seedVeteran: (player) => give(player, [{ tid: WATER, count: VETERAN_WATER }], GoodsReason.Quiet),
});
