/*
 * Draws the vector art of the forge: an empty gem hole, the light of the hall and an anvil. Each
 * picture is a list of shapes painted in order, later ones over earlier ones, on a canvas whose
 * size comes first. The hall and the anvil are separate pictures, so a screen can stack them or a
 * larger picture can place them together.
 */
import { colors } from "@/widgets/theme/tokens";
import { alpha, BLACK, shades, WHITE } from "../../art/color";
import { glow, outline, shadow } from "../../art/filters";
import { halo, metal, radial, vertical } from "../../art/gradients";
import { glints, luckyCloud, rays } from "../../art/ornaments";
import { picture } from "../../art/picture";
import { circle, ellipse, path, polar, polygon, rect, times } from "../../art/svg";

const EMBER = shades("orange").base;

/** An empty hole. */
export const socket = picture(64, 64, () => [
  polygon(
    times(8, (corner) => polar(32, 32, 31, 22.5 + corner * 45)),
    { fill: metal("bronze") },
  ),
  circle(32, 32, 23, {
    fill: radial(colors.well, colors.pageBottom),
    stroke: shades("bronze").dark,
    "stroke-width": 2,
  }),
  path("M32 24v16M24 32h16", { stroke: colors.line, "stroke-width": 3, "stroke-linecap": "round" }),
]);

/** The light of the forge, behind whatever stands between the parts. */
export const hall = picture(440, 440, () => [
  circle(220, 220, 220, { fill: halo(EMBER, 0.4) }),
  rays(220, 220, 210, colors.gold, 16),
  circle(220, 220, 148, {
    fill: "none",
    stroke: alpha(colors.gold, 0.25),
    "stroke-width": 2,
    "stroke-dasharray": "3 9",
  }),
  glints(440, 440, 14, shades("orange").light, "forge"),
]);

const ANVIL = "M8 18Q40 14 62 14H232V36Q190 40 176 62Q178 80 204 88V100H64V88Q94 80 94 60Q84 46 62 44Q26 40 8 18Z";

/**
 * From back to front: the shadow on the ground, the body, the bronze block, the glowing strip and
 * the cloud. The block starts at y 98, two units above the foot of the body, so no gap shows
 * between them. The shadow reaches down to y 123 on a canvas of 124, so nothing can move lower
 * without being cut off.
 */
export const anvil = picture(250, 124, () => [
  ellipse(134, 112, 104, 11, { fill: alpha(BLACK, 0.45) }),
  shadow(2, outline(colors.outline, 2, path(ANVIL, { fill: vertical(0xb9ccd6, [0.22, 0x627b89], 0x25343d) }))),
  rect(52, 98, 164, 14, { rx: 4, fill: metal("bronze"), stroke: colors.outline, "stroke-width": 1.5 }),
  glow(EMBER, 6, rect(66, 12, 162, 5, { rx: 2, fill: vertical(WHITE, EMBER) })),
  luckyCloud(135, 66, 54, colors.gold, colors.goldDark),
]);
