/*
 * Hands the shared draw cases one luck type and its opening frame.
 */
import { defineDrawCases } from "@tests/draw/defineDrawCases";
import { LuckType } from "@/draw/shared/protocol";

export default defineDrawCases({
  name: "the ten lanterns",
  type: LuckType.TenDay,
  open: (game) => game.openFrame("TenDayDrawFrame"),
});
