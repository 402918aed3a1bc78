/*
 * Composes a landscape from a mood's four colours: sky, orb, clouds, then ranges of peaks that
 * come nearer and darker. The front is either a named place or the crag, the two nearest ranges
 * and a ledge with a pine. `unit` sets the size of natural features, while positions follow the
 * width and height. Later layers cover earlier ones, and the dimming veil goes over them all.
 */
import { colors } from "@/widgets/theme/tokens";
import { alpha, darken, lighten, mix, WHITE } from "../color";
import { halo, vertical } from "../gradients";
import { glints, luckyCloud } from "../ornaments";
import { atResolution, type Picture, picture } from "../picture";
import type { Palette } from "../places/Place";
import { PLACE_WIDTH } from "../places/Place";
import { PLACES, type PlaceName } from "../places/places";
import { birds, mist, pagoda, peak, pine, range } from "../scenery";
import { circle, group, type Markup, rect } from "../svg";

/**
 * `starry` marks the dark moods: it brings stars, leaves out the birds and changes how the sky
 * colours are mixed.
 */
const MOODS = {
  day: { zenith: 0x7fc4dd, horizon: 0xeef3dc, rock: 0x1f7468, orb: 0xfffbe6 },
  dawn: { zenith: 0x7f9fd4, horizon: 0xffe2c4, rock: 0x35587c, orb: 0xfff3d2 },
  dusk: { zenith: 0x4b3a78, horizon: 0xf9ab70, rock: 0x38224c, orb: 0xffe6b0 },
  snow: { zenith: 0x8fb4dc, horizon: 0xf4f9ff, rock: 0x5a80ac, orb: 0xffffff },
  heaven: { zenith: 0xe9a850, horizon: 0xfff4d6, rock: 0x9a6230, orb: 0xffffff },
  night: { zenith: 0x081622, horizon: 0x2f6272, rock: 0x0a1e28, orb: 0xf6f0cf, starry: true },
  frost: { zenith: 0x081238, horizon: 0x3a72c0, rock: 0x0a1840, orb: 0xe4f2ff, starry: true },
  forest: { zenith: 0x06201c, horizon: 0x2f9070, rock: 0x06241e, orb: 0xeaffd8, starry: true },
  mystic: { zenith: 0x140d30, horizon: 0x6c4aa4, rock: 0x170f36, orb: 0xefdcff, starry: true },
  inferno: { zenith: 0x1e0a0e, horizon: 0xb23e20, rock: 0x22090c, orb: 0xffb866, starry: true },
} satisfies Record<string, Palette>;

export type Mood = keyof typeof MOODS;

export interface BackdropOptions {
  /**
   * Defaults to 540, and the height to 960.
   */
  width?: number;
  height?: number;
  /** Another seed gives other mountains. */
  seed?: number | string;
  /** What stands before the mountains, in place of the crag and the nearest peaks. */
  place?: PlaceName;
  /** The crag with the pagoda; there unless this is false. */
  pagoda?: boolean;
  /** The sun or the moon; there unless this is false, as behind a figure with a halo of its own. */
  orb?: boolean;
  /** From 0 to 1: darkens the scene towards its foot, so that text and panels can lie on it. */
  dim?: number;
}

/**
 * Only scales the nearness and tells which layer is the last. The layers themselves are called by
 * index, 0 to 3, so a change here needs a change there.
 */
const RANGES = 4;
const PIXELS_PER_STAR = 8000;

/** A landscape of sky and misty peaks. It is opaque: store it as .jpg or .webp. */
export function backdrop(mood: Mood, options: BackdropOptions = {}): Picture {
  // Without a seed the mood's name serves, so a mood keeps its own mountains. `pagoda` is renamed
  // because an imported function has that name.
  const { width = 540, height = 960, seed = mood, pagoda: withPagoda = true, orb = true, dim = 0, place } = options;
  // Widened to `Palette`, so that the optional `starry` can be read for any mood.
  const palette: Palette = MOODS[mood];
  const { zenith, horizon, rock } = palette;
  // Follows the height, or the geometric mean in wide pictures, within limits for both sides. 540
  // by 960 gives 810, capped by 1.5 times the width; 1000 by 500 gives 675, capped by 1.35 times
  // the height.
  const unit = Math.min(Math.max(height, Math.sqrt(width * height)), height * 1.35, width * 1.5);
  // Index 0 is the farthest. Each next range stands lower in the picture and takes more of the
  // rock colour, up to 0.92. The last has no mist before it.
  const layer = (index: number): Markup => {
    const nearness = (index + 1) / RANGES;
    const base = height * (0.5 + 0.17 * index) + unit * 0.1;
    const color = mix(mix(horizon, zenith, palette.starry ? 0.15 : 0.45), rock, nearness ** 1.25 * 0.92);
    const haze = mix(horizon, rock, 0.12 * index);
    return [
      range(width, base, unit * (0.38 - 0.025 * index), { color, mist: haze, seed: `${seed}/${index}` }),
      index < RANGES - 1 && mist(width, base - unit * 0.05, unit * 0.07, haze, `${seed}~${index}`),
    ];
  };
  // A function, so that none of this is drawn when a place takes its stead. The shrine comes first
  // and stands behind both ranges.
  const nearby = (): Markup => [
    withPagoda && shrine(width * 0.76, height * 0.84, unit, palette),
    layer(2),
    layer(3),
    foreground(height, unit, darken(rock, 0.35)),
  ];
  // Places are laid out for a width of `PLACE_WIDTH`, so the height is divided by the scale that
  // later multiplies it. At half that width, a height of 480 is passed as 960 and shrinks back to
  // 480.
  const standing = (name: PlaceName) => {
    const scale = width / PLACE_WIDTH;
    return group({ transform: `scale(${scale})` }, PLACES[name](height / scale, palette));
  };
  // An absent place means `nearby`, so `pagoda` has no effect once a place is given. The veil is
  // there only for a `dim` above 0, and grows from 0.6 of it at the top to the full value at the
  // foot.
  const drawing = picture(width, height, () => [
    rect(0, 0, width, height, { fill: vertical(zenith, [0.5, horizon], [0.65, horizon], mix(horizon, rock, 0.45)) }),
    orb && luminary(width * 0.3, height * 0.22, unit, palette),
    heavens(width, height, unit, palette, seed),
    layer(0),
    layer(1),
    place ? standing(place) : nearby(),
    dim > 0 && rect(0, 0, width, height, { fill: vertical(alpha(colors.bar, dim * 0.6), alpha(colors.bar, dim)) }),
  ]);
  return atResolution(drawing, 1.5);
}

function luminary(x: number, y: number, unit: number, { orb }: Palette): Markup {
  return [
    circle(x, y, unit * 0.3, { fill: halo(orb, 0.5) }),
    circle(x, y, unit * 0.065, { fill: vertical(mix(orb, WHITE, 0.5), orb) }),
  ];
}

function heavens(width: number, height: number, unit: number, palette: Palette, seed: number | string): Markup {
  const { orb, horizon, zenith, rock, starry } = palette;
  const cloudFill = vertical(lighten(horizon, starry ? 0.15 : 0.8), mix(horizon, zenith, 0.25));
  const cloud = (across: number, down: number, span: number) =>
    luckyCloud(width * across, height * down, unit * span, cloudFill, mix(horizon, zenith, 0.6));
  // The stars keep to the upper 0.42 but are counted by the whole area: 540 by 960 gives 64.8,
  // rounded up to 65.
  return [
    starry && glints(width, height * 0.42, Math.ceil((width * height) / PIXELS_PER_STAR), orb, seed),
    group({ opacity: 0.75 }, cloud(0.4, 0.26, 0.15), cloud(0.84, 0.12, -0.13), cloud(0.08, 0.09, 0.09)),
    !starry && birds(width * 0.56, height * 0.2, unit * 0.026, mix(rock, zenith, 0.35)),
  ];
}

/**
 * The crag's seed is fixed, so it keeps its shape when the backdrop's seed changes.
 */
function shrine(x: number, base: number, unit: number, { rock, horizon }: Palette): Markup {
  const color = mix(rock, horizon, 0.18);
  const tall = unit * 0.33;
  // The pagoda's foot is at 0.91 of the crag's height, a little below the summit, so that it does
  // not float where the rock narrows.
  return [
    peak(x, base, unit * 0.56, tall, { color, mist: mix(horizon, rock, 0.2), seed: "shrine" }),
    pagoda(x, base - tall * 0.91, unit * 0.17, darken(color, 0.25)),
  ];
}

function foreground(height: number, unit: number, color: number): Markup {
  // The ledge's base lies below the picture, and its top 0.145 of `unit` above the lower edge. The
  // pine is rooted at 0.13 and painted first, so the rock hides its foot.
  return [
    pine(unit * 0.04, height - unit * 0.13, unit * 0.2, color),
    peak(unit * 0.03, height + unit * 0.06, unit * 0.6, unit * 0.205, { color, mist: color, seed: "ledge" }),
  ];
}
