/*
 * Paints the backdrop of the ring page from back to front: sky, moon and its halo, ground, trunk,
 * blossom, hanging wishes and glints. The scatter of blossom and wishes comes from sines and
 * cosines of an index or position instead of random numbers, so each run places them alike.
 * Positions mix offsets from MIDDLE, WIDTH and FLOOR with fixed numbers, so a new chamber size
 * needs the fixed ones checked too.
 */
import { alpha, darken, lighten, mix } from "@sandbox/content/art/color";
import { halo, vertical } from "@sandbox/content/art/gradients";
import { glints } from "@sandbox/content/art/ornaments";
import { circle, ellipse, type Markup, path, rect, times } from "@sandbox/content/art/svg";
import { chamber, FLOOR, HEIGHT, MIDDLE, WIDTH } from "../../advance/looks/chambers";

const [SKY, DUSK, BARK, THREAD, BLOSSOM] = [0x140e30, 0x6c2c5c, 0x1e0f1c, 0xe23c4c, 0xd87a9c];

/** A wish on a red thread, swaying a little to one side. */
function wish(x: number, top: number, length: number): Markup {
  const foot = top + length;
  // Depends on x alone and stays between -6 and 6: a wish at x 63.5 leans about 3.7 to the right.
  const lean = 6 * Math.sin(x);
  // The curve ends at half the lean, and the tag, 10 wide, starts 5 to the left of that point, so
  // it hangs centred on its thread.
  return [
    path(`M${x} ${top}Q${x + lean} ${top + length / 2} ${x + lean / 2} ${foot}`, {
      fill: "none",
      stroke: alpha(THREAD, 0.85),
      strokeWidth: 1.8,
    }),
    rect(x + lean / 2 - 5, foot, 10, 22, { fill: vertical(lighten(THREAD, 0.15), darken(THREAD, 0.3)), rx: 1.5 }),
    rect(x + lean / 2 - 1, foot + 4, 2, 13, { fill: 0xffd98a }),
  ];
}

/**
 * Different factors in sine and cosine keep the seven tufts off a plain ring. Their radii stay
 * between 0.32 and 0.52 of the size, and shade adds to the 0.2 of SKY already mixed into the
 * blossom.
 */
const crown = (x: number, y: number, size: number, shade: number) =>
  times(7, (index) =>
    circle(
      x + size * 0.8 * Math.cos(index * 2.4),
      y + size * 0.4 * Math.sin(index * 1.7),
      size * (0.42 + 0.1 * Math.sin(index)),
      {
        fill: alpha(mix(BLOSSOM, SKY, 0.2 + shade), 0.9),
      },
    ),
  );

/** The old tree of the matchmaker, hung with the red threads of all who have met. */
export function threadTree() {
  // One closed outline holds the trunk and both boughs: up the left side, out along the left
  // bough, back to the fork at y 205, out to the right and down again. It ends 20 below FLOOR,
  // within the mound of ground.
  const trunk = `M${MIDDLE - 34} ${FLOOR + 20}Q${MIDDLE - 8} 340 ${MIDDLE - 26} 250Q${MIDDLE - 60} 180 ${MIDDLE - 190} 150L${MIDDLE - 186} 140Q${MIDDLE - 60} 150 ${MIDDLE - 10} 205Q${MIDDLE + 10} 150 ${MIDDLE + 180} 118L${MIDDLE + 184} 128Q${MIDDLE + 50} 180 ${MIDDLE + 30} 260Q${MIDDLE + 22} 350 ${MIDDLE + 52} ${FLOOR + 20}Z`;
  // The duskier crowns come first so that the brighter ones stand in front. The thirteen wishes
  // run from x 22 to 520, with tops between y 70 and 122 and threads 60 to 152 long.
  return chamber(
    rect(0, 0, WIDTH, HEIGHT, { fill: vertical(SKY, [0.5, DUSK], [0.62, mix(DUSK, SKY, 0.3)], darken(SKY, 0.4)) }),
    circle(MIDDLE, 206, 126, { fill: mix(0xffe9cf, DUSK, 0.42) }),
    circle(MIDDLE, 196, 260, { fill: halo(0xffc9b0, 0.4) }),
    ellipse(MIDDLE, FLOOR + 60, 420, 74, { fill: mix(BARK, DUSK, 0.25) }),
    path(trunk, { fill: vertical(mix(BARK, DUSK, 0.3), BARK) }),
    [crown(60, 96, 92, 0.45), crown(WIDTH - 66, 84, 98, 0.45), crown(MIDDLE, 50, 104, 0.35)],
    [crown(4, 40, 90, 0.18), crown(WIDTH - 4, 36, 92, 0.18), crown(170, 18, 74, 0.2), crown(372, 14, 78, 0.2)],
    times(13, (index) =>
      wish(22 + index * 41.5, 96 + 26 * Math.cos(index * 2.1), 60 + 92 * Math.abs(Math.sin(index * 1.3))),
    ),
    glints(WIDTH, FLOOR, 26, 0xffd9e6, "wishes"),
  );
}
