/*
 * Lists the palace's screens for the sweep, along with the godware tabs that sit in the mine,
 * guild boss and guild war frames. Nested tabs and popups are given by the control that opens
 * them. Entries that need a certain tab open their frame with its index and close it by name. The
 * two that wait for a certain day stand last, because they move the clock forward and nothing sets
 * it back.
 */
import { UIConst } from "@/core/ui/UIConst";
import { WarTab } from "@/pvp/skyPalace/palace";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  // The other lists of the folder change the day.
  start: (game) => game.login("veteran"),
  screens: {
    skyPalace: {
      frame: UIConst.LINGXIAO_LEAGUE,
      tabs: {
        pyx: {
          open: "pyxBtn",
          popups: { suit: "suitImg", part: "LingXiaoPyxPartItem[0]", skill: "LingXiaoPyxSkillItem[0]" },
        },
      },
    },
    skyThrone: {
      frame: UIConst.LINGXIAO,
      popups: { pack: "giftBtn" },
      tabs: { godware: { open: "godware_1", popups: { attributes: "attrBtn", spoils: "preBtn" } } },
    },
    skySeatHeld: {
      // The tab goes along as an argument, which an entry with a bare frame leaves out.
      open: (game) => game.openFrame(UIConst.LINGXIAO_WAR, WarTab.Seat),
      close: (game) => game.closeFrame(UIConst.LINGXIAO_WAR),
    },
    skyTeam: {
      frame: "LingXiaoTeamFrame",
      tabs: { seat: { open: "seat_6", popups: { pack: "giftBtn" } }, godware: "godware_6" },
    },
    skyWarGodware: {
      open: (game) => game.openFrame(UIConst.LINGXIAO_WAR, WarTab.Godware),
      close: (game) => game.closeFrame(UIConst.LINGXIAO_WAR),
    },
    mineGodware: { open: (game) => game.openFrame(UIConst.MINE, 2), close: (game) => game.closeFrame(UIConst.MINE) },
    guildBossGodware: {
      open: (game) => game.openFrame("FamilyBossFrame", 3),
      close: (game) => game.closeFrame("FamilyBossFrame"),
    },
    guildWarGodware: {
      open: (game) => game.openFrame(UIConst.FAMILY_WAR, 2),
      close: (game) => game.closeFrame(UIConst.FAMILY_WAR),
    },
    skySeatRanks: {
      // The helper takes the seat's number and ends up in the common rank frame, hence the close
      // by that name.
      open: (game) => game.evaluate(({ SwitchHelps }) => SwitchHelps.openLingXiaoRank(6)),
      close: (game) => game.closeFrame("WorldRankFrame"),
    },
    skyArrival: {
      // The popup's promise is not awaited, so that the call returns while the popup is still
      // open. Without an emperor nothing is shown, and the wait below fails.
      async open(game) {
        await game.evaluate(({ App }) => {
          const emperor = App.lx.getMasterInfoByType(1)?.my;
          if (emperor) void App.ui.showPopup("LingXiaoLoginPopUI", 1, emperor);
        });
        await game.until("LingXiaoLoginPopUI");
      },
      // The popup is disposed of directly, as the entry has no frame to close.
      close: (game) => game.evaluate(({ find }) => find("LingXiaoLoginPopUI").dispose()),
    },
    skyShop: {
      frame: "LingXiaoDrawFrame",
      tabs: { draw: { open: "秘藏", popups: { treasures: "watchBtn", stages: "claimBtn" } } },
    },
    // The last ones, as the clock has gone on by then.
    skySeatReady: {
      // Asks the client after each day whether the seat is in its ready state, and moves no day if
      // it already is.
      prepare: async (game) => {
        while (!(await game.evaluate(({ App }) => App.lx.showReadyByType(2)))) await game.gm("clock 24");
      },
      // Opens the same tab as skySeatHeld; the later day is what makes the gift box available.
      open: (game) => game.openFrame(UIConst.LINGXIAO_WAR, WarTab.Seat),
      close: (game) => game.closeFrame(UIConst.LINGXIAO_WAR),
      popups: { gift: "boxBtn" },
    },
    skyFestival: {
      // Goes on from the day the entry before has reached, until the client knows of a festival
      // reward.
      prepare: async (game) => {
        while (!(await game.evaluate(({ App }) => App.funny.getCombLxRewardVo() !== undefined)))
          await game.gm("clock 24");
      },
      frame: "CombLxRewardFrame",
      tabs: { ranking: "rankBtn" },
    },
  },
});
