import type { Game } from "@tests/driver/Game";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";

const pushed = (tid: number) => (game: Game) =>
  game.evaluate(
    ({ SwitchHelps, IndulgenceGiftCate }, id) => SwitchHelps.openPushPack(IndulgenceGiftCate.instance.getTempById(id)),
    tid,
  );

export default defineScreens({
  screens: {
    weekPack: { frame: "WeekPeakFrame", tabs: { svip: "btn_2" } },
    xianYuPacks: { frame: "XianYuPackFrame", tabs: { weekly: "btn_2" } },
    oneKillPacks: { frame: UIConst.ONE_KILL_PACK, tabs: { priced: "togs2" } },
    targetPacks: {
      frame: "ModelTargetFrame",
      open: (game) => game.evaluate(({ SwitchHelps }) => SwitchHelps.openModelTarget(5)),
    },
    pushPackList: { open: "push_pack" },
    pushPackDaily: { open: pushed(74_301) },
    pushPackAvatar: { open: pushed(74_311) },
    pushPackFestive: { open: pushed(74_321) },
    pushPackActivity: {
      open: (game) =>
        game.evaluate(({ App, SwitchHelps }) => App.fpPack.getOffers().map(SwitchHelps.openFunnyPushPack)),
    },
    zeroPacks: {
      open: (game) => game.evaluate(({ SwitchHelps }) => SwitchHelps.openZeroPack()),
      tabs: { next: "rightBtn" },
    },
    campPacks: { open: (game) => game.evaluate(({ SwitchHelps }) => SwitchHelps.openDBCamp([1, 4, 7])) },
    directGifts: { open: (game) => game.evaluate(({ App }) => void App.ui.showPopup("DirectBuyGiftPop")) },
  },
});
