import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { ActivityType } from "@/activity/model/ActivityType";
import { UIConst } from "@/core/ui/UIConst";
import { AuraTab } from "@/cultivation/aura/protocol";

const DAY = 86_400_000;

const hasBegun = (game: Game) =>
  game.evaluate(({ App }, type) => App.funny.getExistFunnyVoByType(type)?.isProcessing === true, ActivityType.Nyuwa);

export default defineScreens({
  async start(game) {
    await game.login("veteran");
    await game.skip(2 * DAY);
  },
  screens: {
    nyuwaReady: {
      frame: UIConst.NYUWA_DRAW,
      open: (game) => game.openFrame(UIConst.NYUWA_DRAW, ActivityType.NyuwaReady),
    },
    nyuwa: {
      frame: UIConst.NYUWA_DRAW,
      async open(game) {
        // The screen may be visited more than once.
        while (!(await hasBegun(game))) await game.skip(DAY);
        await game.openFrame(UIConst.NYUWA_DRAW, ActivityType.Nyuwa);
      },
      popups: { odds: "helpBtn" },
      tabs: {
        ranks: "nyuwaRanks",
        login: `activity_${ActivityType.NyuwaLogin}`,
        packs: `activity_${ActivityType.NyuwaPack}`,
      },
    },
    spring: {
      frame: UIConst.ROLE_AURA,
      open: (game) => game.openFrame(UIConst.ROLE_AURA, AuraTab.ExclusiveDraw),
      popups: { odds: "helpBtn" },
    },
  },
});
