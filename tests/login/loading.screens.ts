/*
 * Holds the startGame script back as a new role enters, so that the loading screen stays in view.
 */
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  async start(game) {
    await game.visit("/?openId=newcomer");
    await game.until("SelectRoleFrame");
    await game.holdDownloads(/startGame.*\.js/);
    await game.tap("enterGameBtn");
    await game.until("skillCards");
  },
  screens: { loading: {} },
});
