/*
 * Tells the shared draw cases how to open the palace's treasury and where to find its preview and
 * pity count.
 */
import { defineDrawCases } from "@tests/draw/defineDrawCases";
import { DrawTab, PALACE_LUCK } from "@/pvp/skyPalace/draw/protocol";

export default defineDrawCases({
  name: "the palace's treasury",
  type: PALACE_LUCK,
  preview: "descBtn",
  pity: "pityBar > labelDisplay",
  open: (game) => game.openFrame("LingXiaoDrawFrame", DrawTab.Draw),
});
