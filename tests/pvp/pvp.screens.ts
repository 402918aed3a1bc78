/*
 * Lists the arena, dan battle, war god hall and cross ladder screens for the sweep. An entry names
 * either a frame or its own pair of open and close, and its popups by the buttons that bring them
 * up. Rank lists share one frame, so the rank type passed on opening tells them apart. The order
 * matters at the end: goToFinals moves the clock on for good, and the final ranks come after it
 * with no preparation of their own.
 */
import { ladderOf } from "@sandbox/server/pvp/crossArena/ladder";
import { isBracketTold, isFinalsDay } from "@sandbox/server/pvp/crossArena/season";
import { HOUR } from "@sandbox/server/runtime";
import { UIConst } from "@/core/ui/UIConst";
import { DAN_RANKS } from "@/pvp/danBattle/rules";
import { Hall } from "@/pvp/warGodHall/protocol";
import { RankType } from "@/social/ranks/RankType";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { dismissRewards } from "../pve/worldSteps";

/** The player is among the finalists, whose page has the most to show. */
async function goToFinals(game: Game): Promise<void> {
  // The score is set before the clock moves, so that the player arrives at the finals with it.
  await game.onServer((player) => Object.assign(ladderOf(player), { score: 2000 }));
  const hours = await game.onServer(({ now }) => {
    let ahead = 0;
    // Tries the server's time hour by hour until it is a finals day and the bracket is told. If
    // that is first true three hours from now, the result is 3 and the command below becomes clock
    // 3. The loop relies on such an hour coming.
    for (let time = now; !isFinalsDay(time) || !isBracketTold(time); time += HOUR) ahead++;
    return ahead;
  });
  // With 0 the present hour already fits, and the clock stays as it is.
  if (hours > 0) await game.gm(`clock ${hours}`);
}

export default defineScreens({
  screens: {
    arena: { frame: UIConst.ARENA, popups: { tiers: "rewardBtn" } },
    arenaRanks: {
      open: (game) => game.openFrame("WorldRankFrame", RankType.arena_week, [RankType.arena_week]),
      close: (game) => game.closeFrame("WorldRankFrame"),
    },
    danBattle: { frame: UIConst.DAN_BATTLE, popups: { steps: "rewardBtn", records: "recordBtn" } },
    warGodHall: { frame: UIConst.ZHANSHENHALL, popups: { records: "recordBtn", seats: "ZhanshenStepItem[3]" } },
    warGodHallOfAll: {
      open: (game) => game.openFrame(UIConst.ZHANSHENHALL, Hall.Cross),
      close: (game) => game.closeFrame(UIConst.ZHANSHENHALL),
      popups: { seat: "ZhanshenStepItem[0]" },
    },
    warGodRanks: {
      open: (game) => game.openFrame("WorldRankFrame", RankType.FENGSHEN_RANK, [RankType.FENGSHEN_RANK]),
      close: (game) => game.closeFrame("WorldRankFrame"),
    },
    crossLadder: { frame: UIConst.ARENA_CROSS, popups: { history: "historyBtn" } },
    match: {
      async open(game) {
        await game.openFrame(UIConst.ARENA_CROSS);
        // What the last match has brought, if it was won.
        await dismissRewards(game);
        await game.tap("startBtn");
        // The confirmation does not follow the start at once, so it gets up to twenty seconds. The
        // nine seconds after the tap bring the match itself onto the screen.
        await game.until("yesBtn", 20_000);
        await game.tap("yesBtn");
        await game.advance(9000);
      },
      async close(game) {
        // A match has no frame to close: it is left by going back to the chapter. The arena's
        // frame then returns by itself and must be there before it can be closed.
        await game.evaluate(({ App }) => App.scene.enterChapter());
        await game.until("CrossArenaFrame", 20_000);
        await game.closeFrame(UIConst.ARENA_CROSS);
      },
    },
    danRanks: {
      // The spread hands the frame an array of its own, so nothing done to it reaches DAN_RANKS.
      open: (game) => game.openFrame("WorldRankFrame", RankType.DANBATTTLE_RANK_1, [...DAN_RANKS]),
      close: (game) => game.closeFrame("WorldRankFrame"),
    },
    crossLadderRanks: {
      open: (game) => game.openFrame("WorldRankFrame", RankType.cross_arena_rank, [RankType.cross_arena_rank]),
      close: (game) => game.closeFrame("WorldRankFrame"),
    },
    // The last ones, as the ladder is closed from then on.
    crossFinals: { prepare: goToFinals, frame: UIConst.ARENA_CROSS },
    crossFinalRanks: {
      open: (game) =>
        game.openFrame("WorldRankFrame", RankType.cross_arena_final_rank, [RankType.cross_arena_final_rank]),
      close: (game) => game.closeFrame("WorldRankFrame"),
    },
  },
});
