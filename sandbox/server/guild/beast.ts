import {
  arg,
  dayOf,
  defineServerFeature,
  ensure,
  found,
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
import {
  BEAST_RANK_REWARDS,
  BEAST_SWITCH,
  beastSkill,
  bitOf,
  boxGoods,
  canOpenBox,
  Egg,
  eggTier,
  eggTiers,
  taskBoxes,
} from "@/guild/beast/rules";
import { holdsPosition, Position } from "@/guild/model/positions";
import { GuildOp, GuildPush, type GuildRecord, GuildRequest, GuildResult } from "@/guild/model/protocol";
import { RankType } from "@/social/ranks/RankType";
import { give } from "../core/goods/inventory";
import { ensureOpen, isOpen } from "../core/switches";
import { daily, refreshTasks, taskClaimed } from "../guide/tasks/taskBook";
import { sendMail } from "../social/mail/mail";
import { talliedGuildBoard } from "../social/ranks/guildBoard";
import { everyWeek, peopleBoard } from "../social/ranks/RankBoard";
import { rankScoreOf } from "../social/ranks/tally";
import { beasts, feed, raiseStage } from "./beasts";
import { ensurePosition, type Guild, guildChanged, guildOf, positionIn } from "./guilds";
import { tellMembers } from "./info";

/** A day's experience from the player's tasks, and the boxes taken for it. */
const efforts = playerRecord("guildEfforts", () => ({ day: 0, gz: 0, jz: 0 }));
/** The week in which the player joined, and the eggs taken in the latest week of claims. */
const eggs = playerRecord("guildEggs", () => ({ joined: 0, week: 0, taken: [] as number[] }));

/** Begins the day where that is due. The boxes that were left closed on the last one follow by mail. */
function effortOf(player: Player) {
  const effort = efforts.of(player);
  const day = dayOf(player.now);
  if (effort.day === day) return effort;
  const left = taskBoxes().flatMap((_, index) => (canOpenBox(effort, index + 1) ? boxGoods(index + 1) : []));
  if (left.length > 0) sendMail(player, { key: "guild_boxes", goods: mergeGoods(left) });
  return Object.assign(effort, { day, gz: 0, jz: 0 });
}

function sendToday(player: Player): void {
  const { gz, jz } = effortOf(player);
  player.push(GuildPush.tasks, { gz, jz });
}

function onTaskClaimed(player: Player, row: TaskTemp): void {
  const guild = row.tt === TaskType.Guild && guildOf(player);
  if (!guild) return;
  const amount = Number(row.p1 ?? 0);
  effortOf(player).gz += amount;
  feed(guild, player, amount);
  sendToday(player);
}

function openBox(player: Player, box: number): void {
  ensurePosition(player);
  const record = effortOf(player);
  ensure(canOpenBox(record, box), "no such box waits");
  record.jz |= bitOf(box);
  give(player, boxGoods(box), GoodsReason.Reward);
  sendToday(player);
}

/** The eggs that the player has taken of last week's, whatever the guild then was. */
function takenEggs(player: Player): number[] {
  const record = eggs.of(player);
  const week = weekOf(player.now);
  if (record.week !== week) Object.assign(record, { week, taken: [] });
  return record.taken;
}

const wasMember = (player: Player): boolean => eggs.of(player).joined < weekOf(player.now);

function claimEgg(player: Player, egg: number): void {
  const guild = ensurePosition(player, egg === Egg.Officers ? Position.Elder : Position.Member);
  const taken = takenEggs(player);
  ensure(wasMember(player) && !taken.includes(egg), "no egg to claim");
  const lastWeek = beasts.of(player.world, guild).weeks[weekOf(player.now) - 1] ?? 0;
  const tid = found(eggTiers()[eggTier(lastWeek)]?.[egg], "no egg was laid");
  taken.push(egg);
  give(player, [{ tid, count: 1 }], GoodsReason.Reward);
  tellMembers(player.world, guild);
}

/** Eggs that have waited for a whole week follow by mail. */
function endWeek(world: World): void {
  if (!everyWeek(world)) return;
  const lastWeek = weekOf(world.now - 1);
  for (const player of world.allPlayers()) {
    const guild = guildOf(player);
    const { joined, week, taken } = eggs.of(player);
    if (!guild || joined >= lastWeek || !isOpen(player, BEAST_SWITCH)) continue;
    const tier = eggTiers()[eggTier(beasts.of(world, guild).weeks[lastWeek - 1] ?? 0)];
    const isOfficer = holdsPosition(positionIn(guild, player), Position.Elder);
    const left = [Egg.Members, ...(isOfficer ? [Egg.Officers] : [])].filter(
      (egg) => week !== lastWeek || !taken.includes(egg),
    );
    const goods = left.flatMap((egg) => (tier?.[egg] ? [{ tid: tier[egg], count: 1 }] : []));
    if (goods.length > 0) sendMail(player, { key: "guild_eggs", goods });
  }
}

function beastInfo(player: Player, guild: Guild): Partial<GuildRecord> {
  const { stage, experience, weeks } = beasts.of(player.world, guild);
  const cur = weekOf(player.now);
  const last = cur - 1;
  const taken = takenEggs(player);
  return {
    fma: stage,
    sme: experience,
    fcap: beastSkill(stage)?.p1 ?? 0,
    med: { cur, last, [`cycle_${cur}`]: weeks[cur] ?? 0, [`cycle_${last}`]: weeks[last] ?? 0 },
    melcf: eggs.of(player).joined,
    melc: Number(wasMember(player)),
    mes_1: Number(taken.includes(Egg.Members)),
    mes_2: Number(taken.includes(Egg.Officers)),
  };
}

/** Whoever changes guilds has not been in the new one last week. */
function onGuildChanged(player: Player): void {
  eggs.of(player).joined = weekOf(player.now);
  refreshTasks(player);
  player.beforeCommit(sendToday);
}

export default defineServerFeature({
  guildInfo: beastInfo,
  taskLists: {
    [TaskType.Guild]: {
      period: daily,
      offers: (player) => isOpen(player, BEAST_SWITCH) && guildOf(player) !== undefined,
      reason: GoodsReason.Drop,
    },
  },
  rankBoards: {
    [RankType.family_monster_rank_1]: peopleBoard({
      score: (player) => rankScoreOf(player, RankType.family_monster_rank_1),
      residentScore: (resident) => rankScoreOf(resident, RankType.family_monster_rank_1),
      period: everyWeek,
    }),
    [RankType.family_monster_rank_2]: talliedGuildBoard(RankType.family_monster_rank_2, {
      rewards: BEAST_RANK_REWARDS,
      period: everyWeek,
    }),
  },
  requests: [
    on(GuildRequest.operate, [GuildOp.RaiseBeast], (player) => {
      ensureOpen(player, BEAST_SWITCH);
      raiseStage(player.world, ensurePosition(player, Position.Elder));
      player.push(GuildPush.result, GuildResult.Upgraded);
    }),
    on(GuildRequest.taskBox, [arg.natural], openBox),
    on(GuildRequest.egg, [arg.oneOf(Object.values(Egg))], claimEgg),
  ],
  onWorldNewDay: endWeek,
  onLogin: sendToday,
  onNewDay(player) {
    sendToday(player);
    const guild = guildOf(player);
    if (guild) tellMembers(player.world, guild);
  },
  listeners: [when(taskClaimed, onTaskClaimed), when(guildChanged, onGuildChanged)],
});
