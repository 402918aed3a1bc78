/*
 * Draws the scenery behind the shop pages. The halls and the lake are composed from shapes, in
 * which whatever comes later covers what came before, while two other pages take a ready landscape
 * recipe. The drawings are laid out on an area of WIDTH by HEIGHT and then given a resolution.
 * SCENES ties each to its page, and the last step turns page names into image file names.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { frameMetrics } from "@/widgets/theme/tokens";
import { alpha, darken, mix, shades } from "../art/color";
import { blur } from "../art/filters";
import { halo, horizontal, metal, radial, vertical } from "../art/gradients";
import { emblem } from "../art/icon";
import { glints, luckyCloud, rays } from "../art/ornaments";
import { atResolution, type Picture, picture } from "../art/picture";
import { backdrop } from "../art/recipes/backdrop";
import { mist, pagoda, range } from "../art/scenery";
import { circle, ellipse, group, type Markup, path, polygon, rect, times } from "../art/svg";
import { defineContent } from "../build/defineContent";

const WIDTH = frameMetrics.width;
/**
 * What remains of the frame below the header and the row of tabs. The scenes follow a change of
 * these measures only in part: places given as plain numbers, such as the outer lights on the
 * lake, stay where they are.
 */
const HEIGHT = frameMetrics.height - frameMetrics.headerHeight - frameMetrics.tabRowHeight;
const MIDDLE = WIDTH / 2;
/** The height of the dais in the hall. */
const DAIS = HEIGHT * 0.5;

const gold = shades("gold");

/**
 * The parts are drawn around the origin at a body width of 60, then moved and scaled as a group. A
 * size of 52 scales by about 0.87, which makes the body 52 wide. The cord rises 400 units, about
 * 347 after scaling, so from a height of 128 it runs past the upper edge and no loose end shows.
 */
function lantern(x: number, y: number, size: number): string {
  const body = radial([0.1, 0xffd98a], [0.55, 0xe8583a], 0x8e1f1a);
  return group(
    { transform: `translate(${x} ${y}) scale(${size / 60})` },
    path("M0-400V-32", { stroke: gold.dark, strokeWidth: 2 }),
    circle(0, 0, 80, { fill: halo(0xffb45c, 0.5) }),
    ellipse(0, 0, 30, 26, { fill: body }),
    times(3, (rib) => ellipse(0, 0, 8 + rib * 8, 26, { fill: "none", stroke: alpha(gold.base, 0.5) })),
    rect(-13, -31, 26, 6, { rx: 2, fill: metal("gold") }),
    rect(-13, 25, 26, 6, { rx: 2, fill: metal("gold") }),
    path("M-5 31V58M0 31V66M5 31V58", { stroke: 0xd9483a, strokeWidth: 2.4 }),
  );
}

/** A lacquered pillar with gilded rings and a dragon. */
function pillar(x: number, lacquer: number): Markup {
  // The given x is the middle of the pillar. At 18 the shaft reaches from -5 to 41, so the edge of
  // the picture cuts off a little of it, and the pillar at WIDTH - 18 mirrors this.
  const width = 46;
  // Each ring juts out 3 beyond the shaft on both sides. The lower pair is measured from the
  // bottom, so it keeps its distance from the floor's end when the height changes.
  const ring = (y: number) => rect(x - width / 2 - 3, y, width + 6, 9, { fill: metal("gold") });
  return [
    rect(x - width / 2, 0, width, HEIGHT, {
      fill: horizontal(
        darken(lacquer, 0.6),
        [0.4, lacquer],
        [0.55, mix(lacquer, 0xffffff, 0.18)],
        darken(lacquer, 0.65),
      ),
    }),
    [46, 60, HEIGHT - 150, HEIGHT - 136].map(ring),
    group({ opacity: 0.8 }, emblem("dragon-spiral", x, 170, 44), emblem("dragon-spiral", x, 420, 44)),
  ];
}

/** The floor runs up to the dais in the middle, with a carpet on it. */
function floor(carpet: number, stone: number): Markup {
  const top = DAIS;
  // A lane is a trapezoid around the middle, given by half its width at the dais and at the lower
  // edge. With 92 and 250 it widens from 184 to 500, which makes the floor seem to come towards
  // the viewer.
  const lane = (half: number, foot: number, fill: ReturnType<typeof vertical>) =>
    polygon(
      [
        [MIDDLE - half, top],
        [MIDDLE + half, top],
        [MIDDLE + foot, HEIGHT],
        [MIDDLE - foot, HEIGHT],
      ],
      { fill },
    );
  // The golden lane must come before the carpet, which covers all but a border of it: 6 wide at
  // the dais and 14 at the lower edge.
  return [
    rect(0, top, WIDTH, HEIGHT - top, {
      fill: vertical(mix(stone, gold.base, 0.25), [0.25, stone], darken(stone, 0.55)),
    }),
    times(6, (line) => {
      const y = top + (HEIGHT - top) * (line / 6) ** 1.8;
      return rect(0, y, WIDTH, 1, { fill: alpha(gold.light, 0.14) });
    }),
    lane(92, 250, vertical(gold.base, gold.dark)),
    lane(86, 236, vertical(mix(carpet, gold.light, 0.15), darken(carpet, 0.45))),
  ];
}

/** A throne hall: what stands on its dais is the page's own. */
function hall(wall: number, lacquer: number, carpet: number): Picture {
  // Rays, glow and rings all take this point as their centre, so moving it moves them together.
  const light = { x: MIDDLE, y: HEIGHT * 0.3 };
  // The layers run from the wall to the front: light, floor, dais, clouds, pillars, lanterns and
  // glints. The last rectangle is a translucent shade over all of them, weakest halfway down and
  // strongest at the foot, so nothing that should keep its full brightness may come before it.
  const drawing = picture(WIDTH, HEIGHT, () => [
    rect(0, 0, WIDTH, HEIGHT, { fill: vertical(darken(wall, 0.65), [0.45, wall], darken(wall, 0.4)) }),
    rays(light.x, light.y, HEIGHT * 0.62, 0xffcf7a, 24),
    circle(light.x, light.y, 250, { fill: halo(0xffdf9a, 0.75) }),
    times(4, (ring) => {
      // Odd rings are broad and dashed, even ones thin and unbroken, and each is fainter than the
      // one inside it. Ring 1, for example, has a radius of 124 and an opacity of 0.27.
      const style = { fill: "none", stroke: alpha(gold.light, 0.32 - ring * 0.05), strokeWidth: ring % 2 ? 6 : 1.6 };
      return circle(light.x, light.y, 104 + ring * 20, { ...style, strokeDasharray: ring % 2 ? "2 12" : undefined });
    }),
    floor(carpet, darken(wall, 0.35)),
    ellipse(MIDDLE, DAIS, 150, 20, { fill: metal("gold") }),
    ellipse(MIDDLE, DAIS - 4, 146, 17, { fill: darken(carpet, 0.1) }),
    [
      [70, 0.02, 0.9],
      [470, 0.03, -0.9],
      [150, 0.07, 0.5],
      [400, 0.08, -0.5],
    ].map(([x = 0, y = 0, span = 1]) =>
      luckyCloud(x, DAIS + HEIGHT * y, 150 * span, vertical(0xfff0cc, 0xd9a15c), alpha(gold.dark, 0.7)),
    ),
    pillar(18, lacquer),
    pillar(WIDTH - 18, lacquer),
    lantern(96, 128, 52),
    lantern(WIDTH - 96, 128, 52),
    glints(WIDTH, HEIGHT * 0.6, 26, 0xffe9b0, `hall ${wall}`),
    rect(0, 0, WIDTH, HEIGHT, {
      fill: vertical(alpha(0x0b0508, 0.25), [0.5, alpha(0x0b0508, 0.08)], alpha(0x0b0508, 0.62)),
    }),
  ]);
  return atResolution(drawing, 1);
}

/** A lake by night, with floating lights, for the cards' treasures to hover over. */
function moonlitLake(): Picture {
  const shore = HEIGHT * 0.5;
  const moon = { x: MIDDLE, y: HEIGHT * 0.33 };
  // Depth 0 is close to the far shore, and larger values come nearer, so a light sinks and grows
  // with it. At 0.1 it floats 33 below the shore with size 6.3, at 0.7 it is 147 below with size
  // 14.1.
  const light = (x: number, depth: number) => {
    const y = shore + 14 + depth * 190;
    const size = 5 + depth * 13;
    // The glow lies at the bottom, then the reflection, then the light itself, a bowl that runs up
    // to a point.
    return [
      circle(x, y, size * 4, { fill: halo(0xffb866, 0.5) }),
      ellipse(x, y + size * 1.6, size * 1.2, size * 0.5, { fill: alpha(0xffc680, 0.35) }),
      path(`M${x - size} ${y}Q${x} ${y + size * 1.2} ${x + size} ${y}L${x} ${y - size * 1.3}Z`, {
        fill: vertical(0xfff1c0, 0xf58a5a),
      }),
    ];
  };
  // These form the moon's reflection on the water. The power gathers them near the shore, while
  // the sine and the remainder vary place and width without chance, so each build draws the same
  // water. For index 13 the depth is about 0.35, which puts the ripple some 114 below the shore.
  const ripples = times(26, (index) => {
    const depth = (index / 26) ** 1.5;
    const half = 18 + depth * 120 + (index % 3) * 14;
    return ellipse(moon.x + Math.sin(index * 2.4) * 18, shore + 8 + depth * 300, half, 1 + depth * 2.4, {
      fill: alpha(0xdde6ff, 0.34 - depth * 0.24),
    });
  });
  // The hills and pagodas reach slightly below the shore, so the water has to come after them to
  // cover their feet. Ripples, lights and flowers then lie on the water, and a last gradient,
  // clear at its upper end, darkens the lowest 40 percent.
  const drawing = picture(WIDTH, HEIGHT, () => [
    rect(0, 0, WIDTH, HEIGHT, { fill: vertical(0x0c1034, [0.3, 0x2b2a6c], [0.5, 0x6d5aa8]) }),
    glints(WIDTH, HEIGHT * 0.34, 46, 0xe9e4ff, "lake sky"),
    circle(moon.x, moon.y, 260, { fill: halo(0xcfd4ff, 0.7) }),
    circle(moon.x, moon.y, 122, { fill: vertical(0xffffff, 0xd9dcff) }),
    circle(moon.x - 34, moon.y - 20, 22, { fill: alpha(0xb7bce8, 0.35) }),
    circle(moon.x + 40, moon.y + 34, 30, { fill: alpha(0xb7bce8, 0.3) }),
    range(WIDTH, shore + 12, 170, { color: 0x4a3f86, mist: 0x8d7cc4, seed: "lake far" }),
    mist(WIDTH, shore - 6, 30, 0xb7a8e4, "lake mist"),
    pagoda(74, shore + 4, 118, 0x2a2358),
    pagoda(478, shore + 4, 84, 0x2f2862),
    rect(0, shore, WIDTH, HEIGHT - shore, { fill: vertical(0x5a4d98, [0.2, 0x2c2b68], 0x0b0f2c) }),
    blur(1.2, ripples),
    light(66, 0.1),
    light(472, 0.16),
    light(140, 0.34),
    light(404, 0.42),
    light(38, 0.62),
    light(506, 0.7),
    group(
      { opacity: 0.9 },
      emblem("lotus", 92, shore + 120, 54, "pink"),
      emblem("lotus", 452, shore + 150, 66, "pink"),
    ),
    rect(0, HEIGHT * 0.6, WIDTH, HEIGHT * 0.4, { fill: vertical(alpha(0x070a20, 0), alpha(0x070a20, 0.7)) }),
  ]);
  return atResolution(drawing, 1);
}

/**
 * Height, seed and dimming are set here, and the recipe's own pagoda and orb are switched off.
 * These scenes are kept at a resolution of 0.75, against 1 for the hall and the lake.
 */
const landscape = (mood: "dusk" | "mystic", seed: string, dim: number): Picture =>
  atResolution(backdrop(mood, { height: HEIGHT, pagoda: false, orb: false, seed, dim }), 0.75);

/**
 * The keys are page names that go to sceneryName below, so renaming one renames its image too.
 */
const SCENES: Record<string, Picture> = {
  vip_gifts: hall(0x7c2a24, 0xa32a22, 0xa8242a),
  vip_powers: hall(0x2c3f78, 0x274a8c, 0x3a2c80),
  privilege_cards: moonlitLake(),
  recharge: landscape("dusk", "recharge", 0.75),
  func_preview: landscape("mystic", "preview", 0.75),
};

/**
 * The resource name ends in _jpg, but the image is filed under .jpg; only that ending is replaced.
 */
const images = Object.entries(SCENES).map(([page, scene]) => [sceneryName(page).replace(/_jpg$/, ".jpg"), scene]);

export default defineContent({ images: Object.fromEntries(images) });
