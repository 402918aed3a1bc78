import { redLantern } from "../../art/festive";
import { type Picture, picture, place } from "../../art/picture";
import { path } from "../../art/svg";

const LANTERN = 0.52;

/** Two lanterns on a pole: one for the way here, one for the way home. */
export const twinLanterns: Picture = picture(100, 100, () => [
  path("M6 24Q50 4 94 24", { fill: "none", stroke: 0x3c2412, strokeWidth: 7, strokeLinecap: "round" }),
  path("M6 24Q50 4 94 24", { fill: "none", stroke: 0xb8813c, strokeWidth: 4, strokeLinecap: "round" }),
  place(redLantern, 25, 46, LANTERN),
  place(redLantern, 75, 46, LANTERN),
]);
