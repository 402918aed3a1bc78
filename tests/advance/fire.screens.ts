/*
 * Gives the sweep the shared card screens, built for the fire system, and one more state where
 * feedToCap has burnt fuel on the server until a step is due.
 */
import { fireSystem } from "@/advance/fire/fireSystem";
import { defineScreens } from "../driver/sweep/defineScreens";
import { cardScreens } from "./cardScreens";
import { feedToCap } from "./fireSteps";

export default defineScreens({
  screens: {
    ...cardScreens(fireSystem),
    fireStepDue: {
      frame: fireSystem.screen,
      async open(game) {
        await game.onServer(feedToCap);
        await game.openFrame(fireSystem.screen);
      },
      popups: { steppedUp: "stepBtn" },
    },
  },
});
