/*
 * Draws a treasure tower for each floor, one storey higher every time, and a golden ring. The
 * tower sets height and tone, and storey draws each level from the ground up.
 */
import { floorPicture } from "@/activity/floorExchange/floorArt";
import { FLOORS } from "@/activity/floorExchange/rules";
import { shades, type Tone, WHITE } from "../art/color";
import { halo, metal, vertical } from "../art/gradients";
import { glints, luckyCloud, rays } from "../art/ornaments";
import { type Picture, picture } from "../art/picture";
import { circle, path, polar, rect, times } from "../art/svg";

const SIDE = 92;
const MIDDLE = SIDE / 2;
const GROUND = 80;
/** The fewer, the higher, so that each picture is full. */
const STOREYS = [26, 19, 16, 14, 12, 11, 10];
/** The top floor is built of gold. */
const toneOf = (floor: number): Tone => (floor === FLOORS ? "gold" : "jade");

/** A storey under its roof, whose eaves turn up. */
function storey(level: number, height: number, tone: Tone) {
  // Each storey is 5.2 narrower than the one below: the half width is 27 at level 0 and 11.4 at
  // level 6.
  const half = 27 - 2.6 * level;
  // The top edge of the storey. Levels start at 0, so with a height of 14 the lowest spans 66 to
  // 80.
  const y = GROUND - (level + 1) * height;
  const { light, base, dark } = shades(tone);
  const eaves = half + 7;
  const roof =
    `M${MIDDLE - eaves} ${y - 1}Q${MIDDLE - half} ${y + 2} ${MIDDLE - half + 6} ${y - 5}H${MIDDLE + half - 6}` +
    `Q${MIDDLE + half} ${y + 2} ${MIDDLE + eaves} ${y - 1}L${MIDDLE + half} ${y + 3}H${MIDDLE - half}Z`;
  return [
    rect(MIDDLE - half + 4, y, 2 * half - 8, height, { fill: vertical(0x8a3b2a, 0x5a2018) }),
    times(3, (window) => rect(MIDDLE - 2 + (window - 1) * half * 0.5, y + 4, 4, height / 2, { fill: 0xffd982 })),
    path(roof, { fill: vertical(light, base), stroke: dark, strokeWidth: 1 }),
  ];
}

/** The treasure tower up to this floor. */
const tower = (floor: number): Picture =>
  picture(SIDE, SIDE, () => {
    const tone = toneOf(floor);
    // STOREYS needs an entry for each floor; without one the height is 0 and the storeys collapse
    // onto the ground.
    const height = STOREYS[floor - 1] ?? 0;
    // The foot of the spire, just above the highest roof. Floor 4 has four storeys of 14, so this
    // is 80 - 56 - 5 = 19.
    const top = GROUND - floor * height - 5;
    // Later shapes cover earlier ones: the rays, drawn for the top floor only, lie behind the
    // tower, and the clouds hide its foot.
    return [
      floor === FLOORS && rays(MIDDLE, 40, MIDDLE, shades("gold").light),
      rect(MIDDLE - 32, GROUND, 64, 5, { rx: 2, fill: vertical(0xb9a98c, 0x6f6250) }),
      times(floor, (level) => storey(level, height, tone)),
      path(`M${MIDDLE} ${top - 9}L${MIDDLE + 3} ${top + 1}H${MIDDLE - 3}Z`, { fill: metal("gold") }),
      luckyCloud(20, 83, 34, WHITE, 0x9fb6c8),
      luckyCloud(73, 84, -32, WHITE, 0x9fb6c8),
    ];
  });

const ring = picture(150, 150, () => {
  const { light, base } = shades("gold");
  return [
    circle(75, 75, 74, { fill: halo(base, 0.5) }),
    rays(75, 75, 74, light, 10),
    circle(75, 75, 58, { fill: "none", stroke: light, strokeWidth: 2, strokeDasharray: "30 10" }),
    times(6, (dot) => circle(...polar(75, 75, 58, dot * 60), 3.5, { fill: light })),
    glints(150, 150, 6, light, "floor ring"),
  ];
});

/**
 * Floors are named from 1, while times counts from 0.
 */
export const floorFiles: Record<string, Picture> = {
  [floorPicture("ring")]: ring,
  ...Object.fromEntries(times(FLOORS, (index) => [floorPicture(index + 1), tower(index + 1)])),
};
