/*
 * Adds to the shared card screens one where the masks are due for a breakthrough, so that its
 * announcement can be swept as a pop-up.
 */
import { breakThrough, devour, faceMaskOf } from "@sandbox/server/advance/faceMask";
import { faceMaskSystem } from "@/advance/faceMask/faceMaskSystem";
import { defineScreens } from "../driver/sweep/defineScreens";
import { cardScreens } from "./cardScreens";
import { confirmStep } from "./cardSteps";

export default defineScreens({
  screens: {
    ...cardScreens(faceMaskSystem),
    faceMaskDue: {
      frame: faceMaskSystem.screen,
      async open(game) {
        await game.onServer((player) => {
          if (faceMaskOf(player).track.devour().ok) devour(player);
          // Grades are raised before the frame opens, so the sweep finds the page already at grade
          // 4.
          while (faceMaskOf(player).account.getGrade() < 4) breakThrough(player);
        });
        await game.openFrame(faceMaskSystem.screen);
      },
      popups: { brokeThrough: { open: "breakBtn", close: confirmStep } },
    },
  },
});
