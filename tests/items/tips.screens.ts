/*
 * Maps screen names to the steps that open and close one sample item's tip each. Where the item id
 * is enough, tipOf supplies both steps; entries that need a prepared bag or another way of closing
 * bring functions of their own.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { equipmentId, SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { SampleBoxes } from "@sandbox/content/items/sampleBoxes";
import { stacksIn } from "@sandbox/server/core/goods/stacks";
import { moveGoods } from "@sandbox/server/core/goods/wearing";
import type { Game } from "@tests/driver/Game";
import { receive } from "@tests/support/steps";
import { BagType } from "@/core/goods/BagType";
import { pieceId } from "@/core/goods/goodsKinds";
import { DevourTrack } from "@/cultivation/devour/protocol";
import { defineScreens } from "../driver/sweep/defineScreens";
import { openTip, tapSideTip } from "./tipSteps";

const WEAPON = 2001;
const tipOf = (tid: number) => ({ open: (game: Game) => openTip(game, tid), close: "closeBtn" });

async function compareWeapons(game: Game): Promise<void> {
  // Puts on one weapon before a second is received, so that something worn is there to compare
  // with. The two ids differ only in their second number, 5 for the worn one and 4 for the other.
  // Without the first in the bag, nothing is moved and no error is raised.
  await game.onServer((player) => {
    const spare = stacksIn(player, BagType.Equipment).find(({ tid }) => tid === equipmentId(WEAPON, 5, 3));
    if (spare) moveGoods(player, { fb: BagType.Equipment, tb: BagType.WornEquipment, id: spare.id });
  });
  await receive(game, equipmentId(WEAPON, 4, 3));
  await openTip(game, equipmentId(WEAPON, 4, 3));
}

export default defineScreens({
  screens: {
    tipPlain: tipOf(SampleGoods.curio(9)),
    tipSale: tipOf(SampleBoxes.goldIngot),
    tipBox: tipOf(SampleGoods.travelChest),
    tipKeyBox: tipOf(SampleBoxes.lockedBox),
    tipBoxInParts: tipOf(SampleBoxes.levelBox),
    tipWaitingBox: tipOf(SampleBoxes.agedWine),
    tipFood: tipOf(itemOf(DevourTrack.Food, 3)),
    tipChoice: tipOf(SampleBoxes.supplyChoice),
    tipEquipment: { open: compareWeapons, close: "EquipTips > closeBtn" },
    tipSuitPiece: tipOf(pieceId(2091, 1)),
    tipUnrolled: { open: (game) => openTip(game, equipmentId(2003, 6, 2), 1), close: "closeBtn" },
    tipAppearance: tipOf(SampleGoods.curio(11)),
    tipSide: {
      // Receiving the piece is the whole of opening here: no tip is asked for.
      open: (game) => receive(game, equipmentId(2002, 6, 3)),
      close: (game) => tapSideTip(game, "BetterEquippedTip > closeBtn"),
    },
  },
});
