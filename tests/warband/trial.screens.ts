/*
 * Shows the band's trial page with fixed records, so that its figures don't depend on any trial
 * having been played.
 */
import { UIConst } from "@/core/ui/UIConst";
import type { TrialRecords } from "@/warband/model/modeRecords";
import { BandPush } from "@/warband/model/protocol";
import { defineScreens } from "../driver/sweep/defineScreens";
import { foundBand } from "./bandSteps";

/** Of a band that has been to the top once. */
const RECORDS: TrialRecords = { diff: 2, ds: 860, ods: 1240, rd: { 1: { badge: 2, name: "新队", time: 212 } } };

export default defineScreens({
  screens: {
    bandTrial: {
      async open(game) {
        await foundBand(game);
        await game.openFrame(UIConst.BATTLE_TEAM_TRIAL);
        // The push comes after the frame has opened, so the page takes up these records while it
        // is on screen.
        await game.onServer((player) => player.push(BandPush.trialRecords, RECORDS));
      },
      close: (game) => game.closeFrame(UIConst.BATTLE_TEAM_TRIAL),
      popups: { members: "TeamSlotItem[0]", chat: "chatBtn", help: "helpBtn" },
      tabs: { ranks: "试炼榜" },
    },
  },
});
