/*
 * Describes the trial page for the sweep over all screens, in two states: a guild on its first
 * day, with the tower still to come, and a guild a day later with a trial boss awake. Each entry
 * tells how to reach the page, how to close it, and which button opens each pop-up or tab. Pop-ups
 * listed inside a tab are opened from that tab.
 */
import { give } from "@sandbox/server/core/goods/inventory";
import { DAY } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { FamilyBossRequest } from "@/guild/trials/protocol";
import { TRIAL_TOKEN } from "@/guild/trials/trialBosses";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { foundGuild } from "./guildSteps";

/** On the server's second day the tower is open as well, and the guild's members have been busy. */
async function openTrials(game: Game): Promise<void> {
  // The screen may be visited more than once.
  if (await game.evaluate(({ App }) => App.familyboss.trailBossList.length > 0)) {
    // A boss in the list means that the guild and its day have been set up already, so the page
    // only has to be opened.
    await game.openFrame(UIConst.FAMILYTRIAL);
    return;
  }
  await foundGuild(game);
  await game.skip(DAY);
  // The tokens have to be there before the request for a trial is sent below.
  await game.onServer((player) => give(player, [{ tid: TRIAL_TOKEN, count: 10 }], GoodsReason.Quiet));
  const { trial } = FamilyBossRequest;
  await game.evaluate(({ App }, id) => {
    App.socket.sendArgs(id, 1, 1, null, null);
    // Set in the client alone. The server knows nothing of this mark, so a reload would lose it.
    App.familyboss.trialTowerInfo.md = 1_060_000;
  }, trial);
  // Opened last, so that the page is built with the mark already in place.
  await game.openFrame(UIConst.FAMILYTRIAL);
}

export default defineScreens({
  screens: {
    trialAwakening: {
      async open(game) {
        // No day is skipped here, which is what keeps the tower closed for the tab below.
        await foundGuild(game);
        await game.openFrame(UIConst.FAMILYTRIAL);
      },
      close: (game) => game.closeFrame(UIConst.FAMILYTRIAL),
      popups: { awake: "awakeBtn" },
      tabs: { towerToCome: "towerTab" },
    },
    guildTrials: {
      open: openTrials,
      close: (game) => game.closeFrame(UIConst.FAMILYTRIAL),
      popups: { goods: "goodsBtn", scores: "awardBtn", preview: "FamilyTrialBossItem[0] > previewBtn" },
      tabs: {
        tower: { open: "towerTab", popups: { awards: "boxBtn" } },
        boss: { open: "bossTab", popups: { awards: "boxBtn", ranks: "rankBtn" } },
      },
      floating: ["FBossBarrageView"],
    },
  },
});
