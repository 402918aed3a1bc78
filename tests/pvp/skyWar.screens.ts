/*
 * Lists the screens of the sky palace's war for the sweep: its preview, frame, ranks, map and
 * result. The map and the result need an open war, so goToWar finds its hour and enterWar puts the
 * player on the field. The result entry then ends the war on the server instead of waiting it out.
 * It comes last, since the map entry needs the war still running.
 */
import { fields } from "@sandbox/server/battle/battleground/Battleground";
import { phaseAt } from "@sandbox/server/pvp/skyPalace/war/warClock";
import { endWar } from "@sandbox/server/pvp/skyPalace/war/warEnd";
import { takeTurn } from "@sandbox/server/pvp/skyPalace/war/warTurns";
import { HOUR } from "@sandbox/server/runtime";
import { UIConst } from "@/core/ui/UIConst";
import { WAR_MAP } from "@/pvp/skyPalace/war/battlefield";
import { WAR_SWITCH, WarState } from "@/pvp/skyPalace/war/protocol";
import { RankType } from "@/social/ranks/RankType";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";

const WAR_RANKS = [RankType.LXW_FAMILY_RANK, RankType.LXW_SELF_RANK];

/** Whoever has left the field waits so long. */
const REENTRY_MS = 16_000;

async function goToWar(game: Game): Promise<void> {
  // Counts the hours until the war is open by trying each one on the server. An open war gives 0,
  // and then the wait for re-entry passes instead of a jump of the clock.
  const hours = await game.onServer(({ now }) => {
    let ahead = 0;
    for (let time = now; phaseAt(time).state !== WarState.Open; time += HOUR) ahead++;
    return ahead;
  });
  if (hours > 0) await game.gm(`clock ${hours}`);
  else await game.advance(REENTRY_MS);
}

async function leave(game: Game): Promise<void> {
  await game.evaluate(({ App }) => App.scene.enterChapter());
  // The war's frame comes back by itself after the map is left, and can be closed only once it is
  // there.
  await game.until("LingXiaoWarFrame", 20_000);
  await game.closeFrame(UIConst.LINGXIAO_WAR);
}

async function enterWar(game: Game): Promise<void> {
  await game.openFrame(UIConst.LINGXIAO_WAR);
  await game.tap("LingXiaoWarView > enterBtn");
  await game.until("WarTopView", 20_000);
  // Leaves time for the fight to get going, so that the lists and scores have something to show.
  await game.advance(25_000);
}

export default defineScreens({
  // The other lists of the folder change the day.
  start: (game) => game.login("veteran"),
  screens: {
    skyWarPreview: {
      async open(game) {
        // The switch must be off before the frame opens, as this decides that the preview appears.
        await game.gm(`disable ${WAR_SWITCH}`);
        await game.openFrame(UIConst.LINGXIAO_WAR);
      },
      async close(game) {
        await game.closeFrame(UIConst.LINGXIAO_WAR);
        // Switched on again after the close, or the entries below would find no war.
        await game.gm(`enable ${WAR_SWITCH}`);
      },
    },
    skyWar: { frame: UIConst.LINGXIAO_WAR, popups: { packs: "rewardBtn", help: "helpBtn" } },
    skyWarRanks: {
      // The frame gets a copy, so WAR_RANKS stays as it is for the next opening.
      open: (game) => game.openFrame("WorldRankFrame", RankType.LXW_FAMILY_RANK, [...WAR_RANKS]),
      close: (game) => game.closeFrame("WorldRankFrame"),
    },
    skyWarMap: {
      prepare: goToWar,
      open: enterWar,
      popups: {
        score: "scoreBtn",
        skills: "WarSideView > skillBtn",
        stats: "statBtn",
        foes: "listBtn",
      },
      close: leave,
    },
    skyWarResult: {
      // The result reaches only someone who is in the war, so the player enters before open ends
      // it.
      async prepare(game) {
        await goToWar(game);
        await enterWar(game);
      },
      async open(game) {
        // Ends the war if a field exists, then takes a turn at once, so that the result does not
        // wait for the next regular one.
        await game.onServer(({ world }) => {
          const field = fields.get(world, WAR_MAP);
          if (field) endWar(world, field);
          takeTurn(world);
        });
        await game.until("closeBtn", 20_000);
      },
      async close(game) {
        await game.tap("closeBtn");
        await game.until("LingXiaoWarFrame", 20_000);
        await game.closeFrame(UIConst.LINGXIAO_WAR);
      },
    },
  },
});
