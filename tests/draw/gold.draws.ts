/*
 * Registers one draw case for LuckType.Gold, whose frame is opened without naming a page.
 */
import { defineDrawCases } from "@tests/draw/defineDrawCases";
import { UIConst } from "@/core/ui/UIConst";
import { LuckType } from "@/draw/shared/protocol";

export default defineDrawCases({
  name: "the companions' draw",
  type: LuckType.Gold,
  open: (game) => game.openFrame(UIConst.LOTTERY_SKGM),
});
