/*
 * Describes the scuffle's windows for the screen sweep, including those that exist only while the
 * arena is open or has just ended. The preparing steps found a guild and move the clock to the
 * next opening, and enter then takes the player from the page into the arena. Each close step has
 * to lead all the way back out, because the next screen starts from where the last one left the
 * game.
 */
import { fields } from "@sandbox/server/battle/battleground/Battleground";
import { endScuffle } from "@sandbox/server/guild/scuffle/scuffleEnd";
import { takeTurn } from "@sandbox/server/guild/scuffle/scuffleTurns";
import { startOfWeek } from "@sandbox/server/pvp/weeks";
import { dayOf, HOUR, MINUTE, SECOND, startOfDay } from "@sandbox/server/runtime";
import { UIConst } from "@/core/ui/UIConst";
import { SCUFFLE_MAP } from "@/guild/scuffle/arena";
import { SCUFFLE_SWITCH } from "@/guild/scuffle/protocol";
import { scuffleTimes } from "@/guild/scuffle/rules";
import { WarTab } from "@/pvp/skyPalace/palace";
import { RankType } from "@/social/ranks/RankType";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { foundGuild } from "./guildSteps";

const openPage = (game: Game) => game.openFrame(UIConst.LINGXIAO_WAR, WarTab.Scuffle);
const closePage = (game: Game) => game.closeFrame(UIConst.LINGXIAO_WAR);

/** The server opens the arena a moment late. */
const MARGIN = MINUTE;

async function goToScuffle(game: Game): Promise<void> {
  await foundGuild(game);
  const wait = await game.onServer(({ world, now }) => {
    // An arena that is already open needs no waiting, so several screens can share this step
    // without moving the clock again.
    if (fields.get(world, SCUFFLE_MAP)) return 0;
    // Days are numbered from 1: on the first day of the week the difference is 0 and the result 1,
    // and on the last it is 7.
    const weekday = dayOf(now) - dayOf(startOfWeek(now)) + 1;
    const [, seconds] = scuffleTimes(weekday, (now - startOfDay(now)) / SECOND, true);
    return seconds * SECOND + MARGIN;
  });
  // The command takes hours. A wait of 7200 seconds plus the margin is 121 minutes, which gives
  // about 2.017.
  if (wait > 0) await game.gm(`clock ${wait / HOUR}`);
}

async function enter(game: Game): Promise<void> {
  await openPage(game);
  await game.tap("FamilyScuffleView > enterBtn");
  await game.until("MapFSTopView", 20_000);
  // Gives the fight time to get going before the pop-ups are visited.
  await game.advance(12_000);
}

export default defineScreens({
  // The other lists of the folder change the day.
  start: (game) => game.login("veteran"),
  screens: {
    scufflePreview: {
      async open(game) {
        // The preview is shown with the scuffle switched off. The close step switches it on again,
        // otherwise the screens that follow would find it disabled.
        await game.gm(`disable ${SCUFFLE_SWITCH}`);
        await game.openFrame(UIConst.LINGXIAO_WAR, "scufflePreview");
      },
      async close(game) {
        await closePage(game);
        await game.gm(`enable ${SCUFFLE_SWITCH}`);
      },
    },
    scuffle: { prepare: foundGuild, open: openPage, close: closePage, popups: { help: "helpBtn" } },
    scuffleRanks: {
      open: (game) => game.openFrame("WorldRankFrame", RankType.FAMILY_SCUFFLE, [RankType.FAMILY_SCUFFLE]),
      close: (game) => game.closeFrame("WorldRankFrame"),
    },
    scuffleMap: {
      prepare: goToScuffle,
      open: enter,
      popups: {
        record: "recordBtn",
        stats: "statBtn",
        score: "scoreBtn",
        skills: "MapFSRightView > skillBtn",
        foes: "listBtn",
      },
      async close(game) {
        // Leaving the arena brings the war window back by itself, so it must be awaited before it
        // can be closed.
        await game.evaluate(({ App }) => App.scene.enterChapter());
        await game.until("LingXiaoWarFrame", 20_000);
        await closePage(game);
      },
    },
    scuffleNotice: {
      prepare: goToScuffle,
      open: (game) => game.evaluate(({ App }) => void App.ui.showPopupByName("FamilyScuffleEnterPop")),
      close: (game) => game.tap("FamilyScuffleEnterPop > closeBtn"),
    },
    scuffleResult: {
      async prepare(game) {
        await goToScuffle(game);
        await enter(game);
      },
      async open(game) {
        await game.onServer(({ world, id }) => {
          const field = fields.get(world, SCUFFLE_MAP);
          if (field) {
            // The score has to be in place before the scuffle is ended, because it makes the
            // player's side win and so brings up the winning window that is awaited below. A
            // player missing from the field is passed over.
            Object.assign(field.fighters[id] ?? {}, { score: 6000 });
            endScuffle(world, field);
          }
          takeTurn(world);
        });
        await game.until("FamilyScuffleWinFrame > closeBtn", 20_000);
      },
      async close(game) {
        await game.tap("FamilyScuffleWinFrame > closeBtn");
        // Closing the result leads out of the arena first, and only then is there a page to close.
        await game.until("LingXiaoWarFrame", 20_000);
        await closePage(game);
      },
    },
  },
});
