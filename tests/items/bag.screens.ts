/*
 * Lists the bag frame and its four tabs, with the buttons that open them and their pop-ups, for
 * the screen sweep, which starts from a veteran with equipment in stock.
 */
import { equipmentId } from "@sandbox/content/core/goods/sampleGoods";
import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../driver/sweep/defineScreens";

export default defineScreens({
  async start(game) {
    await game.login("veteran", {
      seed(player) {
        for (const part of [2001, 2002, 2003]) {
          // Three parts in four qualities, three of each, make 36 pieces.
          for (const quality of [3, 4, 5, 6]) player.runGmCommand(`give ${equipmentId(part, quality, 1)} 3`);
        }
      },
    });
  },
  screens: {
    bag: {
      frame: UIConst.BAG,
      tabs: {
        smelting: { open: "smeltingBtn", popups: { packs: "packBtn", pet: "petBtn" } },
        making: { open: "makeEquipBtn", popups: { result: "makeBtn" } },
        composing: "composeTabBtn",
        decomposing: { open: "decomposeTabBtn", popups: { chooser: "batchBtn" } },
      },
    },
  },
});
