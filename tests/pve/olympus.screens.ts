/*
 * Lists the olympus screens for the sweep, each with its way in and the buttons that bring up its
 * popups. Screens that are plain frames go by their frame name; the two maps are entered through
 * App.scene instead and need a close step of their own, which returns to the chapter.
 */
import { UIConst } from "@/core/ui/UIConst";
import { DefenceGoods } from "@/pve/defence/protocol";
import { RankType } from "@/social/ranks/RankType";
import { defineScreens } from "../driver/sweep/defineScreens";

const DEFENCE_MAP = 32522;
const LABYRINTH_MAP = 32531;

export default defineScreens({
  screens: {
    zodiac: { frame: "ZodiacFrame", popups: { active: "actBtn[0]", passive: "skillBtn[0]" } },
    defence: { frame: UIConst.ATHENA_DEFEND, popups: { help: "helpBtn", gift: "giftBtn" } },
    defenceMap: {
      // Hands over one ticket before the map is opened, since this entry goes in without the
      // frame's own buttons.
      prepare: (game) => game.gm(`give ${DefenceGoods.Ticket} 1`),
      open: async (game) => {
        // The map number travels as an argument because the callback runs in the page, where this
        // module's constants are out of reach.
        await game.evaluate(({ App }, map) => {
          App.towerDefend.curCamp = App.campaign.getCampById(map);
          App.scene.enter(map);
        }, DEFENCE_MAP);
        await game.advance(9000);
      },
      popups: { signs: "zodiacBtn" },
      close: (game) => game.evaluate(({ App }) => App.scene.enterChapter()),
    },
    labyrinth: { frame: UIConst.MINOTAOS_MAZE },
    labyrinthRanks: {
      open: (game) => game.openFrame("WorldRankFrame", RankType.MAZE_RANK, [RankType.MAZE_RANK]),
      close: (game) => game.closeFrame("WorldRankFrame"),
    },
    labyrinthMap: {
      open: async (game) => {
        await game.evaluate(({ App }, map) => App.scene.enter(map), LABYRINTH_MAP);
        await game.advance(6000);
      },
      close: (game) => game.evaluate(({ App }) => App.scene.enterChapter()),
      floating: ["MapBarrageView"],
    },
  },
});
