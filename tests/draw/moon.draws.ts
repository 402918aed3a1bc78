/*
 * Registers two draw cases, the moon box and the harmony draw, neither with a pity. The box names
 * its own request and needs some preparation, while the harmony draw opens as it is.
 */
import { chooseGrandPrize, chooseSuit } from "@sandbox/server/draw/moon/box";
import { defineDrawCases } from "@tests/draw/defineDrawCases";
import { UIConst } from "@/core/ui/UIConst";
import { HARMONY_LUCK } from "@/draw/harmony/protocol";
import { DrawPage } from "@/draw/hub/protocol";
import { MOON_LUCK, MoonRequest } from "@/draw/moon/protocol";

export default defineDrawCases(
  {
    name: "the moon box",
    type: MOON_LUCK,
    async open(game) {
      // Without a suit the box asks for one instead of drawing, so both choices are stored before
      // the frame opens.
      await game.onServer((player) => {
        chooseSuit(player, 1);
        chooseGrandPrize(player, 1);
      });
      await game.openFrame(UIConst.LOTTERY_SKGM, DrawPage.MoonBox);
    },
    preview: "previewBtn",
    pity: null,
    request: MoonRequest.box,
  },
  {
    name: "the harmony draw",
    type: HARMONY_LUCK,
    open: (game) => game.openFrame(UIConst.HARMONYDRAW),
    preview: "previewBtn",
    prizeRow: "HmDrawPrePopListItem",
    pity: null,
  },
);
