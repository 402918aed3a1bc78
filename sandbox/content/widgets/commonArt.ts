/*
 * Draws the small pictures that widgets share and sorts them into two sheets. Everything goes
 * through the `pictures` record, whose key type ties it to WidgetArtName, so the type checker
 * reports a name without a picture. The last lines prefix the names with `widgets_` and split off
 * the one picture that belongs in the main sheet.
 */
import { alpha, BLACK, WHITE } from "@sandbox/content/art/color";
import { horizontal, metal, radial, vertical } from "@sandbox/content/art/gradients";
import { emblem, icon } from "@sandbox/content/art/icon";
import { luckyCloud, rays } from "@sandbox/content/art/ornaments";
import { nineSlice, type Picture, picture } from "@sandbox/content/art/picture";
import { circle, ellipse, path, rect } from "@sandbox/content/art/svg";
import { defineContent } from "@sandbox/content/build/defineContent";
import { SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import { colors } from "@/widgets/theme/tokens";
import type { WidgetArtName } from "@/widgets/widgetArt";

/**
 * Track and fill share this geometry, so they line up when laid over each other. The widest
 * stroke, 13, reaches 55 + 6.5 = 61.5, just inside the half side of 62.
 */
const RING_SIDE = 124;
const RING_CENTRE = RING_SIDE / 2;
const RING_RADIUS = 55;

/**
 * The attributes are spread last so that a caller can replace the default `fill: "none"`, as the
 * second ring of ring_track does.
 */
const ring = (attributes: Parameters<typeof circle>[3]) =>
  circle(RING_CENTRE, RING_CENTRE, RING_RADIUS, { fill: "none", ...attributes });

const starUpFace = (light: number, dark: number) =>
  picture(96, 96, () => [
    circle(48, 48, 46.5, { fill: vertical(light, dark), stroke: colors.goldDark, strokeWidth: 2 }),
    rays(48, 48, 45, WHITE),
    circle(48, 48, 42.5, { fill: "none", stroke: alpha(WHITE, 0.45) }),
  ]);

/**
 * In ring_track the well covers radii 50 to 60 and its fill hides the gold inside that, which
 * leaves a gold rim from 60 to 61.5. ring_fill, 7 wide, covers 51.5 to 58.5 and so stays within
 * the well.
 */
const pictures: Record<WidgetArtName, Picture> = {
  count_plate: picture(40, 19, () =>
    rect(0, 0, 38, 19, { rx: 5, fill: horizontal(alpha(BLACK, 0), [0.4, alpha(BLACK, 0.55)]) }),
  ),
  box_closed: picture(60, 60, () => emblem("locked-chest", 30, 30, 54)),
  box_open: picture(60, 60, () => emblem("open-chest", 30, 30, 54, "silver")),
  head_ground: picture(72, 72, () => circle(36, 36, 36, { fill: radial(colors.panelTop, colors.bar) })),
  ring_track: picture(RING_SIDE, RING_SIDE, () => [
    ring({ stroke: metal("gold"), strokeWidth: 13 }),
    ring({ stroke: colors.well, strokeWidth: 10, fill: colors.bar }),
  ]),
  ring_fill: picture(RING_SIDE, RING_SIDE, () =>
    ring({ stroke: vertical(0x9dffd9, colors.jadeLight), strokeWidth: 7 }),
  ),
  star_up_face: starUpFace(colors.goldLight, colors.gold),
  star_up_max: starUpFace(colors.jadeLight, colors.jade),
  name_plate: nineSlice(
    picture(60, 100, () => [
      path("M5 1H55V80L30 98L5 80Z", { fill: alpha(colors.bar, 0.88), stroke: colors.gold, strokeWidth: 1.5 }),
      path("M9 1V78L30 93L51 78V1", { fill: "none", stroke: alpha(colors.gold, 0.35) }),
    ]),
    26,
  ),
  empty_list: picture(180, 120, () => [
    ellipse(90, 108, 70, 9, { fill: alpha(BLACK, 0.25) }),
    icon("scroll-unfurled", 90, 56, 96, vertical(0x5f8794, colors.line)),
    luckyCloud(34, 88, 56, colors.panelTop, 0x5f8794),
    luckyCloud(150, 36, 44, colors.panelTop, 0x5f8794),
  ]),
  cloud_bullet: picture(28, 20, () => luckyCloud(14, 10, 26, metal("gold"), colors.goldDark)),
};

/**
 * A picture added to the record lands in the lossy second-wave sheet unless it is taken out here
 * as well.
 */
const { head_ground, ...later } = pictures;
const frames = Object.fromEntries(Object.entries(later).map(([name, art]) => [`widgets_${name}`, art]));

export default defineContent({
  sheets: {
    main: { frames: { widgets_head_ground: head_ground } },
    widgets: { group: SECOND_WAVE_GROUP, lossy: true, frames },
  },
});
