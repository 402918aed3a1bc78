/*
 * Describes the server screen of a returning player with its popups and their tabs, once
 * showServerScreen has waited for the frame to be there.
 */
import type { Game } from "../driver";
import { defineScreens } from "../driver/sweep/defineScreens";

async function showServerScreen(game: Game): Promise<void> {
  await game.visit("/?openId=veteran");
  await game.until("SelectServerFrame");
}

export default defineScreens({
  start: showServerScreen,
  screens: {
    servers: {
      popups: {
        list: { open: "changeServerImg", tabs: { newest: "201-300服" } },
        notices: { open: "noticeBtn", tabs: { maintenance: "停服维护" } },
        age: "ageBtn",
        repair: "repairBtn",
      },
    },
  },
});
