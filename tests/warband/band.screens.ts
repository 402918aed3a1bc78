/*
 * Describes the band's screens for the sweep, which walks them in the order given within one
 * login. The screens for a player without a band therefore stand before `band`, whose opening
 * founds one, and those after it build on that band.
 */
import { bandOf } from "@sandbox/server/warband/bands";
import { reachDeed } from "@sandbox/server/warband/records";
import { UIConst } from "@/core/ui/UIConst";
import { BandDeed } from "@/warband/model/news";
import { BandSwitch } from "@/warband/model/rules";
import { defineScreens } from "../driver/sweep/defineScreens";
import { foundBand } from "./bandSteps";

export default defineScreens({
  screens: {
    bandOpening: { frame: UIConst.BATTLE_TEAM_OPEN },
    bandStory: {
      // The callback runs in the page and cannot reach this module's imports, so the type is
      // passed in as an argument.
      open: (game) => game.evaluate(({ App }, type) => App.plotEnter.showPlotEnterPop(type), BandSwitch.Story),
      close: "closeBtn",
    },
    bandless: {
      frame: UIConst.BattleTeam_Create,
      popups: { founding: "createBtn", joining: "joinBtn", tasks: "入队准备" },
    },
    band: {
      async open(game) {
        // Without a band `bandOf` gives nothing, and the callback below would return before it
        // sets the merit and the deed.
        await foundBand(game);
        await game.onServer((player) => {
          const band = bandOf(player);
          if (!band) return;
          band.merit = 1300;
          reachDeed(player.world, band, BandDeed.SignIns, 60);
        });
        // Opened last, so that the frame starts out with the merit and the deed already set.
        await game.openFrame(UIConst.BATTLE_TEAM);
      },
      close: (game) => game.closeFrame(UIConst.BATTLE_TEAM),
      popups: {
        invite: "BtmMenberItem[3]",
        member: "BtmMenberItem[0]",
        rename: "renameBtn",
        applicants: "applyBtn",
      },
      tabs: {
        isle: "灵岛",
        season: { open: "赛季榜", popups: { stages: "BattleTeamFrame > stageBtn" } },
        flags: "旗号",
      },
    },
    bandRecords: { frame: UIConst.BTEAM_RECORD, popups: { box: "BTeamTaskRecordItem[0] > boxBtn" } },
    bandVault: { frame: UIConst.BATTLE_TEAM_DRAW, popups: { odds: "descBtn" } },
    bandExpedition: { frame: "BattleTeamExpedFrame", tabs: { ranks: "远征榜" } },
    bandExpeditionRoad: { frame: UIConst.EXPEDITION },
    bandRelay: { frame: "BattleTeamPvpFrame", tabs: { ranks: "接力榜" } },
    bandPacks: { frame: "BattleTeamPackFrame" },
    bandBeast: {
      frame: "BattleTeamEudemonFrame",
      popups: { skills: "skillBtn", skins: "skinBtn", help: "descBtn" },
      tabs: { relics: "tab_relics" },
    },
    bandBeastTargets: { frame: "BattleTeamEudemonTargetFrame", tabs: { grades: "等级奖励" } },
  },
});
