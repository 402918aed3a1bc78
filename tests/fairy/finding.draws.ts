/*
 * Gives the shared draw cases what they need for the search for fairies: its type, its frame and
 * its preview button.
 */
import { defineDrawCases } from "@tests/draw/defineDrawCases";
import { UIConst } from "@/core/ui/UIConst";
import { FAIRY_LUCK } from "@/fairy/finding/protocol";

export default defineDrawCases({
  name: "the search for fairies",
  type: FAIRY_LUCK,
  open: (game) => game.openFrame(UIConst.FIND_FAIRY),
  preview: "oddsBtn",
  pity: null,
});
