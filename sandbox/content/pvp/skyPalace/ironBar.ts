/*
 * Draws a bar on a 100 by 100 canvas from three faces meeting at (42, 54), the top one lightest
 * and the left one darkest. The inlay, streaks and glint come after the faces because later shapes
 * cover earlier ones.
 */
import { vertical } from "../../art/gradients";
import { glint } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { path } from "../../art/svg";

/**
 * Spread into each outer face so that shared edges match; the inlay has its own thinner stroke.
 */
const RIM = { stroke: 0x12201f, strokeWidth: 2.4, strokeLinejoin: "round" };

/** A cast bar of dark iron with a sheen of jade. */
export const ironBar: Picture = picture(100, 100, () => [
  path("M20 40L66 16L86 28L42 54Z", { fill: vertical(0xf0fffa, 0xb4dccf), ...RIM }),
  path("M20 40L42 54L46 82L8 60Z", { fill: vertical(0x6fa399, 0x3d6664), ...RIM }),
  path("M42 54L86 28L96 52L46 82Z", { fill: vertical(0x9ccdc1, 0x4c7c76), ...RIM }),
  path("M34 41L67 23L73 27L41 46Z", { fill: 0x93c4b7, stroke: 0x4f7d74, strokeWidth: 1.4 }),
  path("M50 62L88 40M52 70L91 47", { fill: "none", stroke: 0xc4eadd, strokeWidth: 1.6, opacity: 0.55 }),
  glint(68, 17, 9, 0xffffff),
]);
