/*
 * Lists the shura screens for the sweep, with the rankings and the three boss maps. Some bosses
 * are there just at certain hours, so their entries first move the clock by awaitHour and then
 * open the frame or map. The start logs in and founds a guild, which the later screens find in
 * place. Maps are no frames, so each is closed by going back to the chapter.
 */
import { DAY, HOUR, startOfDay } from "@sandbox/server/runtime";
import { UIConst } from "@/core/ui/UIConst";
import { MonsterTab } from "@/pve/monsterCamp/protocol";
import { ShuraTab } from "@/pve/shura/protocol";
import { RankType } from "@/social/ranks/RankType";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { foundGuild } from "../guild/guildSteps";

/**
 * Hours are decimal: 11.1 is 11:06, and 14.1 below is 14:06.
 */
const WORLD_BOSS_HOUR = 11.1;
const UNREAL_HOUR = 14.1;

const leave = (game: Game) => game.evaluate(({ App }) => App.scene.enterChapter());

/** A screen's `prepare`: lets the clock run to half an hour of this day, or of the next, at which the boss is there. */
const awaitHour = (hour: number) => async (game: Game) => {
  // The time since midnight by the server's clock, in milliseconds.
  const time = await game.onServer(({ now }) => now - startOfDay(now));
  const wait = hour * HOUR - time;
  // Within a quarter of an hour either way the clock stays put: at 11:15 the target 11:06 is near
  // enough. At 9:06 it moves on two hours. At 14:06 the difference is minus three hours, and since
  // time cannot run back, a day is added and 21 hours are skipped.
  if (Math.abs(wait) > HOUR / 4) await game.skip(wait > 0 ? wait : wait + DAY);
};

async function fight(game: Game, mapId: number): Promise<void> {
  await game.evaluate(({ App }, id) => App.scene.enter(id), mapId);
  // Lets nine seconds pass, so that the map is up before the sweep looks at it.
  await game.advance(9000);
}

export default defineScreens({
  start: async (game) => {
    await game.login("veteran");
    await foundGuild(game);
  },
  screens: {
    shura: { frame: UIConst.SHURA, popups: { rewards: "preBtn", help: "helpBtn" }, tabs: { demons: "终极魔王" } },
    worldBoss: {
      prepare: awaitHour(WORLD_BOSS_HOUR),
      open: (game) => game.openFrame(UIConst.SHURA, ShuraTab.WorldBoss),
      popups: { steps: "awardBtn", ranking: "fightRankBtn" },
    },
    worldBossRecords: {
      open: (game) => game.openFrame("WorldRankFrame", RankType.crossboss, [RankType.crossboss]),
      close: (game) => game.closeFrame("WorldRankFrame"),
    },
    unrealCamps: {
      open: (game) => game.openFrame(UIConst.MONSTER_CAM, MonsterTab.Unreal),
      popups: { rare: "rareBtn" },
    },
    feedback: { frame: "AchieveFeedbackFrame" },
    demonMap: { open: (game) => fight(game, 31110), close: leave, floating: ["MapBarrageView"] },
    worldBossMap: {
      prepare: awaitHour(WORLD_BOSS_HOUR),
      open: (game) => fight(game, 31120),
      close: leave,
      floating: ["MapBarrageView"],
    },
    unrealMap: {
      prepare: awaitHour(UNREAL_HOUR),
      open: (game) => fight(game, 31132),
      close: leave,
      floating: ["MapBarrageView"],
    },
  },
});
