import { give } from "@sandbox/server/core/goods/inventory";
import { DAY } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { TRIAL_TOKEN } from "@/guild/trials/trialBosses";
import type { Game } from "../driver/Game";
import { defineScreens } from "../driver/sweep/defineScreens";
import { foundGuild } from "./guildSteps";

/** On the server's second day the tower is open as well, and the guild's members have been busy. */
async function openTrials(game: Game): Promise<void> {
  await foundGuild(game);
  await game.skip(DAY);
  await game.onServer((player) => give(player, [{ tid: TRIAL_TOKEN, count: 10 }], GoodsReason.Quiet));
  await game.openFrame(UIConst.FAMILYTRIAL);
}

export default defineScreens({
  screens: {
    guildTrials: {
      open: openTrials,
      close: (game) => game.closeFrame(UIConst.FAMILYTRIAL),
      popups: { awake: "awakeBtn", scores: "awardBtn", preview: "FamilyTrialBossItem[1] > previewBtn" },
      tabs: {
        tower: { open: "towerTab", popups: { awards: "awardBtn" } },
        boss: { open: "bossTab", popups: { awards: "awardBtn" } },
      },
    },
  },
});
