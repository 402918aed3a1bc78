import { alpha, darken, lighten, mix, type Shades, WHITE } from "../../../art/color";
import { halo, type Stop, vertical } from "../../../art/gradients";
import { atResolution, changed, type Picture, picture } from "../../../art/picture";
import { ellipse, group, type Markup, path, rect } from "../../../art/svg";
import { type Curve, Loop, level, type Motif, type Placed, shifted } from "./brush";
import { cloud, mistBank } from "./distance";
import { tuft } from "./plants";

/** All in map pixels. The view is at most 1,260 high, with the road a little below its middle. */
export const LANDSCAPE = { width: 1536, height: 1440, horizon: 672, road: 885 };
const GROUND_HEIGHT = LANDSCAPE.height - LANDSCAPE.horizon;
const ROAD_HALF_WIDTH = 82;
/** What is near is painted finer than the distance, which may blur. */
const NEAR_RESOLUTION = 1.25;

/** The lines of the ground along which a theme plants its things. */
interface Terrain {
  roadTop: Curve;
  roadBottom: Curve;
  waterTop: Curve;
  waterBottom: Curve;
}

/** Everything that makes one chapter landscape differ from another. */
export interface Theme {
  name: string;
  sky: Stop[];
  /** Sun, moon, stars and birds, on a sky of 768 × 700. */
  heavens: Markup;
  clouds: readonly [light: number, shade: number];
  /** What drifts across the sky in place of clouds, such as a shoal of fish. */
  drifters?: Motif;
  mist: number;
  /** These three place their things on a base line at y = 0. */
  peaks(loop: Loop): Placed[];
  hills(loop: Loop): Placed[];
  trees(loop: Loop): Placed[];
  /** What stands for the land on the world map, at most 170 high and 190 wide. */
  landmark: Motif;
  /** Trees of many small leaves are compressed harder, at the price of slight rings in their shadows. */
  fineFoliage?: boolean;
  /** The low wood that closes the horizon. */
  hedge: Motif;
  soil: Shades;
  road: Shades;
  water: Shades;
  grass: readonly number[];
  /** What grows there in place of grass. */
  sprig?: Motif;
  /** What lies and grows on the ground. The road stays clear for the fight. */
  details(loop: Loop, terrain: Terrain): Placed[];
  /** What passes in front, on a bank of this colour. */
  foreground: { bank: number; motif: Motif };
  flake: Picture;
}

export interface Strip {
  picture: Picture;
  y: number;
  rate: number;
  drift?: number;
}

const distances = new Map<Theme, Record<string, Strip>>();

/** The strips behind the ground, from back to front. The pictures of the road show them too. */
export function distanceOf(theme: Theme): Record<string, Strip> {
  const strips = distances.get(theme) ?? paintDistance(theme);
  distances.set(theme, strips);
  return strips;
}

function paintDistance(theme: Theme): Record<string, Strip> {
  const { horizon } = LANDSCAPE;
  const sky = picture(768, 700, () => [rect(0, 0, 768, 700, { fill: vertical(...theme.sky) }), theme.heavens]);
  const clouds = strip(theme, "clouds", [1280, 380], 0, (loop) =>
    loop.paint(loop.scatter(7, level(110), level(365), theme.drifters ?? cloud(...theme.clouds), [0.55, 1.15])),
  );
  const misty = (things: (loop: Loop) => Placed[]) => (loop: Loop) => [
    loop.paint(things(loop), loop.scatter(6, level(-90), level(-30), mistBank(theme.mist))),
    rect(0, -70, loop.width, 72, { fill: vertical(alpha(theme.mist, 0), theme.mist) }),
  ];
  return {
    sky: { picture: atResolution(sky, 1), y: 0, rate: 0 },
    clouds: { picture: atResolution(clouds, 1), y: 70, rate: 0.04, drift: -5 },
    peaks: {
      picture: atResolution(strip(theme, "peaks", [1024, 400], 400, misty(theme.peaks)), 1),
      y: horizon - 400,
      rate: 0.12,
    },
    hills: {
      picture: atResolution(strip(theme, "hills", [1280, 340], 340, misty(theme.hills)), 1),
      y: horizon - 330,
      rate: 0.35,
    },
  };
}

/** The strips over the ground: the trees that hide its upper edge, and what passes in front. */
export function paintNearby(theme: Theme): Record<string, Strip> {
  const { width, height, horizon } = LANDSCAPE;
  const trees = strip(theme, "trees", [width, 460], 370, (loop) => [
    loop.paint(loop.scatter(44, level(2), level(14), theme.hedge, [0.6, 1])),
    loop.paint(theme.trees(loop)),
  ]);
  const front = strip(theme, "front", [1024, 280], 110, (loop) => {
    const { bank, motif } = theme.foreground;
    const edge = loop.curve(20, [2, 14], [5, 6]);
    return [
      loop.band(edge, level(172), { fill: vertical(bank, darken(bank, 0.25)) }),
      loop.paint(
        loop.scatter(13, shifted(edge, 5), shifted(edge, 35), motif, [1, 1.6]),
        loop.scatter(12, level(95), level(180), motif, [1.4, 1.9]),
      ),
    ];
  });
  return {
    trees: {
      picture: changed(trees, { resolution: theme.fineFoliage ? 1 : NEAR_RESOLUTION, busy: true }),
      y: horizon - 370,
      rate: 1,
    },
    front: { picture: changed(front, { resolution: 1, busy: true }), y: height - 280, rate: 1.3 },
  };
}

export function paintGround(theme: Theme): Picture {
  const { soil, grass, sprig = tuft(...grass) } = theme;
  const loop = new Loop(LANDSCAPE.width, `${theme.name}/ground`);
  const middle = loop.curve(LANDSCAPE.road - LANDSCAPE.horizon, [2, 13], [3, 6]);
  const [upper, lower] = [
    loop.curve(-ROAD_HALF_WIDTH, [7, 4], [23, 1.8]),
    loop.curve(ROAD_HALF_WIDTH, [5, 6], [19, 2]),
  ];
  const terrain: Terrain = {
    roadTop: (x) => middle(x) + upper(x),
    roadBottom: (x) => middle(x) + lower(x),
    waterTop: loop.curve(385, [2, 16], [5, 8], [13, 3]),
    waterBottom: loop.curve(520, [3, 14], [7, 6]),
  };
  const patch =
    (color: number): Motif =>
    (roll) =>
      ellipse(0, 0, roll(70, 170), roll(14, 34), { fill: halo(color, 0.55) });
  const verge = (edge: Curve) => loop.scatter(70, shifted(edge, -3), shifted(edge, 7), sprig, [0.6, 1.15]);
  const whole = [level(10), level(GROUND_HEIGHT)] as const;
  const ground = picture(loop.width, GROUND_HEIGHT, () => [
    rect(0, 0, loop.width, GROUND_HEIGHT, { fill: vertical(soil.light, [0.3, soil.base], [0.85, soil.dark]) }),
    loop.paint(loop.scatter(34, ...whole, patch(soil.dark)), loop.scatter(40, ...whole, patch(soil.light))),
    paintRoad(loop, terrain, theme),
    paintWater(loop, terrain, theme),
    loop.paint(
      verge(terrain.roadTop),
      verge(terrain.roadBottom),
      verge(shifted(terrain.waterTop, -8)),
      loop.scatter(50, level(40), terrain.roadTop, sprig, [0.5, 0.8]),
      loop.scatter(60, terrain.roadBottom, shifted(terrain.waterTop, -10), sprig),
      loop.scatter(50, terrain.waterBottom, level(620), sprig, [1, 1.5]),
      theme.details(loop, terrain),
    ),
  ]);
  return atResolution(ground, NEAR_RESOLUTION);
}

function paintRoad(loop: Loop, { roadTop, roadBottom }: Terrain, { road, soil }: Theme): Markup {
  const slab: Motif = (roll) => {
    const [half, deep] = [roll(15, 28), roll(6, 9)];
    const shape = `M${-half} 0L${-half * 0.6} ${-deep}H${half * 0.7}L${half} ${roll(-3, 3)}L${half * 0.5} ${deep}H${-half * 0.7}Z`;
    const rounded = (color: number) => ({ fill: color, stroke: color, strokeWidth: 5, strokeLinejoin: "round" });
    return [
      path(shape, { ...rounded(mix(road.base, road.dark, 0.5)), transform: "translate(0 2)" }),
      path(shape, rounded(mix(road.base, road.light, roll(0.5, 1)))),
    ];
  };
  const pebble: Motif = (roll) => ellipse(0, 0, roll(2, 5), roll(1.2, 2.2), { fill: alpha(road.dark, 0.55) });
  const inner = [shifted(roadTop, 22), shifted(roadBottom, -22)] as const;
  return [
    loop.band(shifted(roadTop, -4), shifted(roadBottom, 4), { fill: alpha(soil.dark, 0.5) }),
    loop.band(roadTop, roadBottom, { fill: road.dark }),
    loop.band(shifted(roadTop, 6), roadBottom, { fill: road.base }),
    [18, 34, 52].map((inset) =>
      loop.band(shifted(roadTop, inset), shifted(roadBottom, -inset), { fill: alpha(road.light, 0.2) }),
    ),
    loop.paint(loop.scatter(90, ...inner, pebble)),
    loop.paint(loop.scatter(30, ...inner, slab)),
  ];
}

function paintWater(loop: Loop, { waterTop, waterBottom }: Terrain, { water, road, soil }: Theme): Markup {
  const ripple =
    (color: string): Motif =>
    (roll) =>
      ellipse(0, 0, roll(10, 46), roll(0.8, 1.7), { fill: color });
  const sheen: Motif = () => ellipse(0, 0, 150, 26, { fill: halo(water.light, 0.7) });
  const open = [shifted(waterTop, 24), shifted(waterBottom, -8)] as const;
  return [
    loop.band(shifted(waterTop, -10), waterBottom, { fill: darken(mix(road.dark, soil.dark, 0.3), 0.15) }),
    loop.band(shifted(waterTop, 2), waterBottom, { fill: vertical(water.dark, [0.45, water.base], water.light) }),
    loop.band(shifted(waterTop, 2), shifted(waterTop, 18), { fill: alpha(water.dark, 0.45) }),
    loop.band(shifted(waterTop, 1), shifted(waterTop, 3.5), { fill: alpha(WHITE, 0.7) }),
    loop.paint(loop.scatter(7, shifted(waterTop, 50), shifted(waterBottom, -34), sheen)),
    loop.paint(
      loop.scatter(70, ...open, ripple(alpha(lighten(water.light, 0.7), 0.7))),
      loop.scatter(40, ...open, ripple(alpha(water.dark, 0.3))),
    ),
    loop.band(shifted(waterBottom, -3), shifted(waterBottom, 3), { fill: soil.light }),
  ];
}

/** A picture that repeats sideways, painted about a base line. */
function strip(
  theme: Theme,
  name: string,
  [width, height]: readonly [number, number],
  base: number,
  paint: (loop: Loop) => Markup,
): Picture {
  return picture(width, height, () =>
    group({ transform: `translate(0 ${base})` }, paint(new Loop(width, `${theme.name}/${name}`))),
  );
}
