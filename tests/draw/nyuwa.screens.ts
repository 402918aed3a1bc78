/*
 * Describes the goddess's draw and the spring on the aura's page for the sweep. The goddess's
 * frame appears twice, as the page that announces the draw and as the draw itself, told apart by
 * the activity type passed on opening. The draw and the spring first wait for their activities in
 * `prepare`.
 */
import { awaitActivity } from "@tests/driver/sweep/activityPages";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { ActivityType } from "@/activity/model/ActivityType";
import { UIConst } from "@/core/ui/UIConst";
import { AuraTab } from "@/cultivation/aura/protocol";

const DAY = 86_400_000;

export default defineScreens({
  async start(game) {
    // Skipped before the login, so that the player arrives on the third day, when the announcing
    // page can be opened.
    await game.skip(2 * DAY);
    await game.login("veteran");
  },
  screens: {
    nyuwaReady: {
      frame: UIConst.NYUWA_DRAW,
      open: (game) => game.openFrame(UIConst.NYUWA_DRAW, ActivityType.NyuwaReady),
    },
    nyuwa: {
      frame: UIConst.NYUWA_DRAW,
      prepare: awaitActivity(ActivityType.Nyuwa),
      open: (game) => game.openFrame(UIConst.NYUWA_DRAW, ActivityType.Nyuwa),
      popups: { odds: "helpBtn" },
      tabs: {
        ranks: "nyuwaRanks",
        login: `activity_${ActivityType.NyuwaLogin}`,
        packs: `activity_${ActivityType.NyuwaPack}`,
      },
    },
    spring: {
      frame: UIConst.ROLE_AURA,
      prepare: awaitActivity(ActivityType.ExclusiveLottery),
      open: (game) => game.openFrame(UIConst.ROLE_AURA, AuraTab.ExclusiveDraw),
      popups: { odds: "helpBtn" },
    },
  },
});
