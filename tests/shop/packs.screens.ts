/*
 * Lists the screens on which packs are sold, each with the way to it. Some open by their frame's
 * name, others by a call into the client, because they need to be told which pack or line to show.
 */
import type { Game } from "@tests/driver/Game";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { tapGrouped } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";

/**
 * Looks the pack up by its id inside the page, so only a number has to be passed in.
 */
const pushed = (tid: number) => (game: Game) =>
  game.evaluate(
    ({ SwitchHelps, IndulgenceGiftCate }, id) => SwitchHelps.openPushPack(IndulgenceGiftCate.instance.getTempById(id)),
    tid,
  );

/**
 * Both entries using this share one frame, and the line decides what it shows.
 */
const targets = (line: number) => (game: Game) =>
  game.evaluate(({ SwitchHelps }, packLine) => SwitchHelps.openModelTarget(packLine), line);

export default defineScreens({
  screens: {
    weekPack: { frame: "WeekPeakFrame", tabs: { svip: "btn_2" } },
    xianYuPacks: { frame: "XianYuPackFrame", tabs: { weekly: "btn_2" } },
    oneKillPacks: { frame: UIConst.ONE_KILL_PACK, tabs: { priced: "togs2" } },
    targetPacks: { frame: "ModelTargetFrame", open: targets(5) },
    targetPacksOfLine: { frame: "ModelTargetFrame", open: targets(6) },
    pushPackList: { open: (game) => tapGrouped(game, "group_bargains", "push_pack") },
    pushPackDaily: { open: pushed(74_301) },
    pushPackAvatar: { open: pushed(74_311) },
    pushPackFestive: { open: pushed(74_321) },
    pushPackActivity: {
      // Opens each offer that the activities have at that moment; with no offers, nothing opens.
      open: (game) =>
        game.evaluate(({ App, SwitchHelps }) => App.fpPack.getOffers().map(SwitchHelps.openFunnyPushPack)),
    },
    zeroPacks: {
      open: (game) => game.evaluate(({ SwitchHelps }) => SwitchHelps.openZeroPack()),
      tabs: { next: "rightBtn" },
    },
    zeroCompanion: {
      open: async (game) => {
        await game.evaluate(({ SwitchHelps }) => SwitchHelps.openZeroPack());
        // The companion is three turns to the right of the first page. Each turn gets 700 to
        // finish before the next tap.
        for (let turn = 0; turn < 3; turn++) {
          await game.tap("ZeroPackPopUI > rightBtn");
          await game.advance(700);
        }
      },
    },
    campPacks: { open: (game) => game.evaluate(({ SwitchHelps }) => SwitchHelps.openDBCamp([1, 4, 7])) },
    directGifts: { open: (game) => game.evaluate(({ App }) => void App.ui.showPopup("DirectBuyGiftPop")) },
  },
});
