/*
 * Lists the pass screens for the sweep. Some are tabs behind one button, tapped by name, and one
 * of those has a sale pop-up of its own.
 */
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";
import { PassType } from "@/shop/passes/rules";

/**
 * Most of the single passes share the FULIGUAN frame, so the frame's name alone wouldn't tell them
 * apart. Each therefore opens it with its own pass type.
 */
export default defineScreens({
  screens: {
    passes: {
      open: "GIVE_TICKET",
      tabs: {
        boss: { open: "pass_5", popups: { sale: "activeBtn" } },
        login: "pass_6",
        chapters: "pass_14",
      },
    },
    warBandPass: { frame: "BattleTeamFlgFrame", tabs: { tasks: "passTasks" } },
    powerPass: {
      frame: UIConst.FULIGUAN,
      // The second argument picks the pass; the sale pop-up is then reached from that page.
      open: (game) => game.openFrame(UIConst.FULIGUAN, PassType.Power2),
      popups: { sale: "activeBtn" },
    },
    realmPass: { frame: UIConst.FULIGUAN, open: (game) => game.openFrame(UIConst.FULIGUAN, PassType.TurnUp) },
    honourPass: { frame: UIConst.FULIGUAN, open: (game) => game.openFrame(UIConst.FULIGUAN, PassType.Honour) },
    rebirthPass: { frame: UIConst.FULIGUAN, open: (game) => game.openFrame(UIConst.FULIGUAN, PassType.Rebirth) },
    activenessPass: { frame: UIConst.FULIGUAN, open: (game) => game.openFrame(UIConst.FULIGUAN, PassType.Activeness) },
    guildPass: { frame: UIConst.FULIGUAN, open: (game) => game.openFrame(UIConst.FULIGUAN, PassType.Guild) },
    jadePass: { frame: UIConst.FULIGUAN, open: (game) => game.openFrame(UIConst.FULIGUAN, PassType.Jade) },
    drawsPass: { frame: UIConst.FULIGUAN, open: (game) => game.openFrame(UIConst.FULIGUAN, PassType.Draws) },
  },
});
