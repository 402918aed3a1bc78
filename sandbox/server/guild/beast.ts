/*
 * Ties the guild's tasks to its beast. A claimed guild task adds its experience to the player's
 * day, where it opens boxes, and to the beast, whose weekly total decides which eggs members may
 * claim a week later. Boxes and eggs that were not fetched in time go out by mail. Elders raise
 * the beast's stage, residents feed it through `guildDeeds`, and two weekly boards rank players
 * and guilds.
 */
import {
  arg,
  dayOf,
  defineServerFeature,
  ensure,
  on,
  type Player,
  playerRecord,
  type World,
  weekOf,
  when,
} from "@sandbox/server/runtime";
import type { TaskTemp } from "@/core/config/rows";
import { mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import {
  BEAST_RANK_REWARDS,
  BEAST_SWITCH,
  beastSkill,
  bitOf,
  boxGoods,
  canOpenBox,
  Egg,
  taskBoxes,
} from "@/guild/beast/rules";
import { Position } from "@/guild/model/positions";
import { GuildOp, GuildPush, type GuildRecord, GuildRequest, GuildResult } from "@/guild/model/protocol";
import { RankType } from "@/social/ranks/RankType";
import { give } from "../core/goods/inventory";
import { ensureOpen, isOpen } from "../core/switches";
import { daily, refreshTasks, taskClaimed } from "../guide/tasks/taskBook";
import { weeklyZeal } from "../pvp/weeks";
import { mailOwed } from "../social/groups";
import { sendMail } from "../social/mail/mail";
import { weeklyGuildBoards } from "../social/ranks/guildBoard";
import { everyWeek } from "../social/ranks/RankBoard";
import { beasts, eggs, eggsLeft, feed, raiseStage, takeEggs, takenEggs } from "./beasts";
import { ensurePosition, type Guild, guildChanged, guildOf } from "./guilds";
import { tellMembers } from "./info";

/** A day's experience from the player's tasks, and the boxes taken for it. */
const efforts = playerRecord("guildEfforts", () => ({ day: 0, gz: 0, jz: 0 }));

/** Begins the day where that is due. The boxes that were left closed on the last one follow by mail. */
function effortOf(player: Player) {
  const effort = efforts.of(player);
  const day = dayOf(player.now);
  if (effort.day === day) return effort;
  // Reads the old day's experience and boxes, so it has to come before the reset below. Boxes are
  // numbered from 1, hence `index + 1`.
  const left = taskBoxes().flatMap((_, index) => (canOpenBox(effort, index + 1) ? boxGoods(index + 1) : []));
  if (left.length > 0) sendMail(player, { key: "guild_boxes", goods: mergeGoods(left) });
  // Changes the stored record and returns that same object, so callers can add to the result
  // directly.
  return Object.assign(effort, { day, gz: 0, jz: 0 });
}

function sendToday(player: Player): void {
  // Merely asking may begin the day and mail the old boxes, which is why login and the new day
  // both come through here.
  const { gz, jz } = effortOf(player);
  player.push(GuildPush.tasks, { gz, jz });
}

function onTaskClaimed(player: Player, row: TaskTemp): void {
  // Gives false for a task of another type and undefined for a player without a guild; either way
  // nothing is fed.
  const guild = row.tt === TaskType.Guild && guildOf(player);
  if (!guild) return;
  const amount = Number(row.p1 ?? 0);
  // A task with a `p1` of 30 takes the day from 50 to 80, and the beast gains the same 30.
  // `effortOf` goes first, so that the amount is added to the current day.
  effortOf(player).gz += amount;
  feed(guild, player, amount);
  sendToday(player);
}

function openBox(player: Player, box: number): void {
  ensurePosition(player);
  const record = effortOf(player);
  ensure(canOpenBox(record, box), "no such box waits");
  // Adds this box to those taken and leaves the bits of the others as they are.
  record.jz |= bitOf(box);
  give(player, boxGoods(box), GoodsReason.Reward);
  sendToday(player);
}

function claimEgg(player: Player, egg: number): void {
  const guild = ensurePosition(player, egg === Egg.Officers ? Position.Elder : Position.Member);
  // This marks the egg as taken and hands back its goods, so they have to be given here. The list
  // is empty if the egg was not laid, was already taken, or the player joined this week.
  const goods = takeEggs(player, [egg]);
  ensure(goods.length > 0, "no egg to claim");
  give(player, goods, GoodsReason.Reward);
  tellMembers(player.world, guild);
}

/** Eggs that have waited for a whole week follow by mail. */
function endWeek(world: World): void {
  if (!everyWeek(world)) return;
  // The instant before now lies in the week just over. As week 12 begins this asks for week 11,
  // whose eggs were laid in week 10. It has to run before the new week's first `feed`, which drops
  // week 10, and before `takenEggs` is asked for week 12, which clears the list of those taken.
  for (const player of world.allPlayers()) mailOwed(player, eggsLeft(player, weekOf(world.now - 1)));
}

function beastInfo(player: Player, guild: Guild): Partial<GuildRecord> {
  const { stage, experience, weeks } = beasts.of(player.world, guild);
  const cur = weekOf(player.now);
  const last = cur - 1;
  const { joined } = eggs.of(player);
  // Also clears the list if it belongs to another week, so reading the information can change the
  // record.
  const taken = takenEggs(player, cur);
  return {
    fma: stage,
    sme: experience,
    fcap: beastSkill(stage)?.p1 ?? 0,
    med: { cur, last, [`cycle_${cur}`]: weeks[cur] ?? 0, [`cycle_${last}`]: weeks[last] ?? 0 },
    melcf: joined,
    melc: Number(joined < cur),
    mes_1: Number(taken.includes(Egg.Members)),
    mes_2: Number(taken.includes(Egg.Officers)),
  };
}

/** Whoever changes guilds has not been in the new one last week. */
function onGuildChanged(player: Player): void {
  // `takeEggs` wants a joining week before the week of the claim. Whoever joins in week 12 gets
  // nothing then, and in week 13 may claim what was laid in week 12.
  eggs.of(player).joined = weekOf(player.now);
  // The guild's tasks come and go with membership, as `isOn` below reads it.
  refreshTasks(player);
  player.beforeCommit(sendToday);
}

export default defineServerFeature({
  guildInfo: beastInfo,
  taskLists: {
    [TaskType.Guild]: {
      period: daily,
      isOn: (player) => isOpen(player, BEAST_SWITCH) && guildOf(player) !== undefined,
      reason: GoodsReason.Drop,
    },
  },
  rankBoards: weeklyGuildBoards(RankType.family_monster_rank_1, RankType.family_monster_rank_2, {
    rewards: BEAST_RANK_REWARDS,
    isFor: (player) => isOpen(player, BEAST_SWITCH),
  }),
  requests: [
    on(GuildRequest.operate, [GuildOp.RaiseBeast], (player) => {
      ensureOpen(player, BEAST_SWITCH);
      raiseStage(player.world, ensurePosition(player, Position.Elder));
      player.push(GuildPush.result, GuildResult.Upgraded);
    }),
    on(GuildRequest.taskBox, [arg.natural], openBox),
    on(GuildRequest.egg, [arg.oneOf(Object.values(Egg))], claimEgg),
  ],
  /** The keenest residents do nearly all of their tasks. */
  guildDeeds(world, guild, present) {
    const tasks = taskRows(TaskType.Guild);
    for (const person of present) {
      // A resident feeds at most once a call, with the experience of one task picked at random, or
      // 0 if none is found.
      if (world.random() < weeklyZeal(person, "guildTasks", 4)) feed(guild, person, Number(world.pick(tasks)?.p1 ?? 0));
    }
  },
  onWorldNewDay: endWeek,
  onLogin: sendToday,
  onNewDay(player) {
    sendToday(player);
    const guild = guildOf(player);
    // The weeks and egg marks in `beastInfo` depend on the date, so they may differ today.
    if (guild) tellMembers(player.world, guild);
  },
  listeners: [when(taskClaimed, onTaskClaimed), when(guildChanged, onGuildChanged)],
});
