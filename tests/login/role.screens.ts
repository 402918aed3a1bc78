/*
 * Shows role creation to a newcomer, with the terms as a popup and the sexes as tabs.
 */
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  async start(game) {
    await game.visit("/?openId=newcomer&zoneKey=plm_mv_7");
    await game.until("SelectRoleFrame");
  },
  screens: { role: { popups: { terms: "termsBtn" }, tabs: { woman: "womanBtn", man: "manBtn" } } },
});
