/*
 * Draws two rock walls with jagged holes, stalactites, a pool and clusters of crystals. Nothing is
 * painted in the mouth, so the landscape behind shows through. Walls and stalactites draw from one
 * seeded sequence, so adding, removing or reordering them changes the shapes of those that come
 * later.
 */
import { alpha, darken, lighten, mix } from "../color";
import { halo, horizontal, vertical } from "../gradients";
import { seeded } from "../seeded";
import { circle, ellipse, group, type Markup, type Point, path, polar, polygon, times } from "../svg";
import { materials, PLACE_WIDTH, type Place } from "./Place";

/**
 * Even, because corners alternate between out and in; an odd count would put two inward ones
 * together at the seam.
 */
const CORNERS = 34;

/** A cave of glowing crystals round a pool, with the sky in its mouth. */
export const grotto: Place = (height, palette) => {
  const { water } = materials(palette);
  const random = seeded("grotto");
  const [middle, heart] = [PLACE_WIDTH / 2, height * 0.32];
  const light = mix(palette.orb, palette.horizon, 0.35);
  /** All but a jagged hole. */
  const wall = (across: number, down: number, color: number): Markup => {
    const rim = times(CORNERS, (index): Point => {
      // A unit circle, stretched to the hole's size below. For a draw of 0.5 the radius is 1.09 at
      // odd corners and 0.96 at even ones.
      const [x, y] = polar(0, 0, 1 + (index % 2 ? 0.09 : -0.04) * (0.5 + random()), (index * 360) / CORNERS);
      return [middle + x * across, heart + y * down];
    });
    return path(`M-4-4H${PLACE_WIDTH + 4}V${height + 4}H-4ZM${rim.map((point) => point.join(" ")).join("L")}Z`, {
      fill: vertical(darken(color, 0.45), color, darken(color, 0.3)),
      fillRule: "evenodd",
    });
  };
  const stalactite = (index: number) => {
    // Length grows with the distance from index 6, which hangs near the middle and is 46 long
    // whatever is drawn. This keeps the mouth clear, while index 0 can approach 46 + 172.8.
    const [x, length, half] = [
      index * 44 + 10 * random(),
      46 + 120 * random() * Math.abs(index - 6) * 0.24,
      11 + 9 * random(),
    ];
    const color = lighten(palette.rock, 0.07 + 0.06 * random());
    return polygon(
      [
        [x - half, -4],
        [x - half * 0.4, length * 0.55],
        [x, length],
        [x + half * 0.5, length * 0.45],
        [x + half, -4],
      ],
      {
        fill: horizontal(darken(color, 0.35), lighten(color, 0.1), color),
      },
    );
  };
  // A negative scale mirrors the cluster without turning it over. Crystals go from 0.62 to 1.1 in
  // size, so the last, nearly upright one is the largest and stands in front.
  const crystals = (x: number, y: number, scale: number): Markup =>
    group({ transform: `translate(${x} ${y}) scale(${scale} ${Math.abs(scale)})` }, [
      circle(0, -30, 110, { fill: halo(light, 0.55) }),
      [-38, 34, -16, 18, 2].map((turn, index) =>
        path("M-10 0L-13-44L0-72L13-44L10 0Z", {
          fill: horizontal(mix(light, palette.rock, 0.45), [0.45, lighten(light, 0.5)], mix(light, palette.rock, 0.15)),
          transform: `translate(${turn * 0.7} 0) rotate(${turn}) scale(${0.62 + index * 0.12})`,
        }),
      ),
    ]);
  const pool = height * 0.74;
  // The farther wall has the smaller hole and comes first, so it shows as a ledge inside the
  // nearer one.
  return [
    wall(246, height * 0.35, mix(palette.rock, palette.horizon, 0.22)),
    wall(282, height * 0.42, mix(palette.rock, palette.horizon, 0.1)),
    times(13, stalactite),
    [
      ellipse(middle, pool, 262, 72, { fill: darken(palette.rock, 0.2) }),
      ellipse(middle, pool, 248, 62, { fill: vertical(water.light, [0.4, water.base], water.dark) }),
      times(4, (index) =>
        ellipse(middle, pool - 8 + index * 4, 60 + index * 48, 10 + index * 12, {
          fill: "none",
          stroke: alpha(lighten(light, 0.4), 0.4 - index * 0.08),
          strokeWidth: 1.8,
        }),
      ),
    ],
    crystals(64, height * 0.66, 1.15),
    crystals(PLACE_WIDTH - 54, height * 0.6, -1.35),
    crystals(26, height * 0.34, 0.7),
    crystals(PLACE_WIDTH - 120, height * 0.88, 0.8),
  ];
};
