/*
 * Declares the story and challenge screens for the screen sweep, each with its popups, and the
 * suits tab with a popup of its own.
 */
import { UIConst } from "@/core/ui/UIConst";
import { CampTab } from "@/pve/camps/protocol";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    story: { frame: UIConst.ACTIVITY_CAM, popups: { reward: "boxGroup > itemView" } },
    challenges: {
      open: (game) => game.openFrame(UIConst.CAMPAIGN, CampTab.Challenge),
      popups: { reward: "rewardItem" },
      tabs: { suits: { open: "challengeTab1", popups: { wipe: "wipeBtn" } } },
    },
  },
});
