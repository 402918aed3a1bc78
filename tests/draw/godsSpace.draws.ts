/*
 * Registers one draw case for GODS_LUCK with its frame, preview button and prize row, and no pity.
 */
import { defineDrawCases } from "@tests/draw/defineDrawCases";
import { GODS_LUCK } from "@/draw/godsSpace/protocol";

export default defineDrawCases({
  name: "the draw of the gods' space",
  type: GODS_LUCK,
  open: (game) => game.openFrame("GodsSpaceDrawFrame"),
  preview: "previewBtn",
  prizeRow: "HmDrawPrePopListItem",
  pity: null,
});
