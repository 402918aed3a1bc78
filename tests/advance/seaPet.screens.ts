/*
 * Lists the sea pet's screens for the sweep: the frame and its tasks for a player as he comes, and
 * the frame again with five pets owned.
 */
import { cardOperations } from "@sandbox/server/advance/shared/cardOperations";
import { CardAccount } from "@sandbox/server/advance/shared/CardAccount";
import { seaPetSystem } from "@/advance/seaPet/seaPetSystem";
import { defineScreens } from "../driver/sweep/defineScreens";
import { dismissShows } from "./cardSteps";

export default defineScreens({
  screens: {
    seaPet: { frame: "MountSeaPetFrame" },
    seaPetTasks: { frame: "MSPetTaskFrame" },
    seaPetOwned: {
      frame: "MountSeaPetFrame",
      async open(game) {
        await game.onServer((player) => {
          const account = new CardAccount(player, seaPetSystem);
          // One star each for five pets; the shows they cause are dismissed before the frame is
          // opened.
          for (const son of [1, 2, 3, 4, 5]) cardOperations.star(account, { son, kind: 0, oneKey: 0 });
        });
        await dismissShows(game);
        await game.openFrame("MountSeaPetFrame");
      },
      popups: { attrs: "attrBtn" },
    },
  },
});
