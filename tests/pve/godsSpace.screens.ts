/*
 * Describes the screens of the gods' space for defineScreens; the camp's own frame needs a camp
 * id, so it brings its own open and close.
 */
import { defineScreens } from "../driver/sweep/defineScreens";

const FIRST_CAMP = 32_551;

export default defineScreens({
  screens: {
    camps: { frame: "GodsSpaceExpeditionCampFrame", popups: { output: "outputBtn" } },
    camp: {
      open: (game) => game.openFrame("GodsSpaceExpeditionPlayFrame", FIRST_CAMP),
      close: (game) => game.closeFrame("GodsSpaceExpeditionPlayFrame"),
    },
    achievements: { frame: "PlanesAchvFrame" },
    draw: { frame: "GodsSpaceDrawFrame", popups: { prizes: "previewBtn" } },
  },
});
