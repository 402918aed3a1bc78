/*
 * Describes the screens of the gods' plane and of Athena as data for defineScreens, each with the
 * way it is opened. A screen that needs an argument brings its own open and close, while the
 * others name a frame. Popups and tabs give the component or label that leads to them.
 */
import { UIConst } from "@/core/ui/UIConst";
import { RoadTab } from "@/fairy/road/protocol";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  screens: {
    plane: {
      open: (game) => game.openFrame(UIConst.FAIRY_ROAD, RoadTab.GodsPlane),
      close: (game) => game.closeFrame(UIConst.FAIRY_ROAD),
    },
    olympus: { frame: "OlympusFrame" },
    shutArea: {
      open: (game) => game.openFrame("GodsPlanePRFrame", 2),
      close: (game) => game.closeFrame("GodsPlanePRFrame"),
    },
    athena: {
      frame: UIConst.ATHENA,
      popups: {
        attributes: "attrBtn",
        name: "nameBtn",
        gifts: "favorBtn",
        events: "experienceBtn",
        chat: "hdBtn",
        skill: "skillGroup",
      },
      tabs: {
        weapon: { open: "tab_1", popups: { part: "AthenaWeaponItem[0]", attributes: "AthenaWeaponView > attrBtn" } },
        clothes: { open: "tab_2", popups: { part: "clothes1" } },
        blessings: {
          // The blessings lie one level deeper than the other tabs, so the clothes tab has to be
          // opened before clothesBlessTab can be tapped.
          open: async (game) => {
            await game.tap("tab_2");
            await game.tap("clothesBlessTab");
          },
        },
        signs: "星宿",
        rank: { open: "排行", popups: { rewards: "排行奖励" } },
      },
    },
  },
});
