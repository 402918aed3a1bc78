import { UIConst } from "@/core/ui/UIConst";
import { TeamTab } from "@/pvp/skyPalace/palace";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    skyPalace: { frame: UIConst.LINGXIAO_LEAGUE },
    skyThrone: { frame: UIConst.LINGXIAO, popups: { pack: "giftBtn" } },
    skyWarSeat: {
      open: (game) => game.openFrame(UIConst.LINGXIAO_WAR, 3),
      close: (game) => game.closeFrame(UIConst.LINGXIAO_WAR),
    },
    skyTeam: { frame: "LingXiaoTeamFrame", tabs: { seat: "seat_6" } },
    skyMineSeat: {
      open: (game) => game.openFrame("LingXiaoTeamFrame", TeamTab.Seat),
      close: (game) => game.closeFrame("LingXiaoTeamFrame"),
    },
    skyShop: { frame: "LingXiaoDrawFrame", tabs: { draw: { open: "秘藏", popups: { treasures: "watchBtn" } } } },
  },
});
