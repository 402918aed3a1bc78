/*
 * Sets the terms of the gold draw: the counts allowed, when a hundred at once is offered, and
 * which total brings a promised prize. After a draw it pays coins and refreshes the tasks. The
 * total comes from the shared draw info, and the same number feeds the milestones' offer, the task
 * progress and the rank board. A chapter change can also bring the first tickets.
 */
import { defineServerFeature, ensure, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { GoldGoods, HUNDRED } from "@/draw/gold/protocol";
import { isHundredOffered, nextMilestone } from "@/draw/gold/rules";
import { DRAW_SWITCH } from "@/draw/hub/protocol";
import { DrawTask, LuckType } from "@/draw/shared/protocol";
import { RankType } from "@/social/ranks/RankType";
import { give, giveConfigured } from "../core/goods/inventory";
import { chapterChanged } from "../core/player/profile";
import { isOpen } from "../core/switches";
import { refreshTasks } from "../guide/tasks/taskBook";
import { giveOrMail } from "../social/mail/mail";
import { peopleBoard } from "../social/ranks/RankBoard";
import { drawInfo, drawn } from "./shared/draws";

/** What a resident has drawn for each chapter. */
const RESIDENT_DRAWS = { least: 1, most: 9 };

const greeted = playerRecord("drawGreeting", () => ({ done: false }));

/** The first ten draws are on the house, and what the guide shows. The tickets are among the spoils of a boss. */
function greet(player: Player): void {
  const greeting = greeted.of(player);
  // While the draw is closed nothing is marked, so a later chapter change tries again.
  if (greeting.done || !isOpen(player, DRAW_SWITCH)) return;
  // Without this mark, every further chapter change would bring ten more tickets.
  greeting.done = true;
  giveOrMail(player, [{ tid: GoldGoods.ticket, count: 10 }], GoodsReason.Drop);
}

const totalOf = (player: Player): number => drawInfo(player, LuckType.Gold).total ?? 0;

export default defineServerFeature({
  draws: {
    [LuckType.Gold]: {
      switchId: DRAW_SWITCH,
      counts: [1, 10, HUNDRED],
      check(player, draws) {
        // Smaller draws pass at once; just the hundred depends on the day of the world and the
        // player's total.
        ensure(draws < HUNDRED || isHundredOffered(player.world.openDay, totalOf(player)), "no hundred draws yet");
      },
      promised(total) {
        // Looks from one below, so a milestone at this very total is found. With one at 50, a
        // total of 50 asks from 49 and gets it, while a total of 49 finds 50, which is not equal,
        // and promises nothing.
        const next = nextMilestone(total - 1);
        return next?.total === total ? next : undefined;
      },
    },
  },
  listeners: [
    when(chapterChanged, greet),
    when(drawn, (player, type, { length }) => {
      if (type !== LuckType.Gold) return;
      // One coin for each prize, so ten prizes bring ten coins.
      give(player, [{ tid: GoldGoods.coin, count: length }], GoodsReason.Quiet);
      refreshTasks(player);
    }),
  ],
  taskProgress: { [DrawTask.Total]: totalOf },
  rankBoards: {
    [RankType.LSKGM_RANK]: peopleBoard({
      score: totalOf,
      // Residents make no real draws, so their score is made up: at chapter 20, a chance of 5
      // gives 100.
      residentScore: (resident) =>
        resident.progress.chapter * resident.chance("draws").between(RESIDENT_DRAWS.least, RESIDENT_DRAWS.most),
    }),
  },
  seedVeteran: (player) => giveConfigured(player, "VETERAN_DRAW_GOODS"),
});
