/*
 * Opens three passes for the screen sweep by their types, all through openFunnyFrame with group 0.
 */
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { ActivityType } from "@/activity/model/ActivityType";

const DAY = 86_400_000;

export default defineScreens({
  async start(game) {
    // The week passes before the login, so the veteran enters a world that is already seven days
    // on.
    await game.skip(7 * DAY);
    await game.login("veteran");
  },
  screens: {
    activityPass: {
      open: (game) => game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyFrame(0, type), ActivityType.Pass1),
      tabs: { tasks: "passTasks" },
    },
    loginPass: {
      open: (game) =>
        game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyFrame(0, type), ActivityType.LoginPass),
    },
    freePass: {
      open: (game) => game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyFrame(0, type), ActivityType.Pass3),
    },
  },
});
