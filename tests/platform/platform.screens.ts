/*
 * Tells the screen sweep how to bring up the platform's screens. An entry names a frame or gives
 * an opener that runs in the page, and some add their own way to close or a step to prepare.
 */
import { UIConst } from "@/core/ui/UIConst";
import type { Game } from "../driver";
import { defineScreens } from "../driver/sweep/defineScreens";

/**
 * One id serves twice: popup("BulletinFrame") opens that frame and closes it through
 * "BulletinFrame > closeBtn".
 */
const popup = (id: string) => ({
  // The id travels as an argument, since the callback runs in the page and cannot see this
  // closure.
  open: (game: Game) => game.evaluate(({ App }, name) => void App.ui.showPopupByName(name), id),
  close: `${id} > closeBtn`,
});

export default defineScreens({
  screens: {
    board: popup("AnnouncementFrame"),
    bulletin: popup("BulletinFrame"),
    service: { frame: "QQCustomFrame" },
    follow: popup("FocusWelfareFrame"),
    verify: popup("VerifyWelfareFrame"),
    favourites: popup("QQCollectionFrame"),
    colorSign: popup("QQColorSignFrame"),
    subscribe: popup("QQSubscribeFrame"),
    video: popup("VideoAdFrame"),
    officialAccount: {
      open: (game) => game.evaluate(({ App, OfficeAccountFocusPop }) => void App.ui.popup(null, OfficeAccountFocusPop)),
    },
    tamsinAccount: {
      open: (game) => game.evaluate(({ App, TmsFocusWelfarePop }) => void App.ui.popup(null, TmsFocusWelfarePop)),
    },
    share: { frame: "QQShareFrame" },
    shareTasks: { frame: "ShareTaskFrame", tabs: { other: "同修", rebate: "红包" } },
    register: {
      ...popup("IndulgeRegisterView"),
      // The veteran is registered, and the notices that follow lead nobody here who is.
      prepare: (game) =>
        game.evaluate(({ App }) => {
          App.indulge.indulgeVO.ictk = 0;
        }),
    },
    playTime: { frame: UIConst.INDULGE },
    leave: {
      open: (game) => game.evaluate(({ App }) => App.indulge.leaveGame(2)),
      // The view is disposed of directly, without looking for a close button.
      close: (game) => game.evaluate(({ find }) => find("IndulgeLeaveView").dispose()),
    },
  },
});
