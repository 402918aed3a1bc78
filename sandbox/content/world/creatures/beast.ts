/*
 * Draws a four-legged animal from a fur colour and a set of optional traits. `beast` returns fixed
 * anchor points and a `draw` that turns a motion into markup; it calls `tails` and `head`, and
 * `head` calls `muzzle`. Shapes are listed from back to front, so moving one changes what it
 * covers. The same phase drives the sway of tail and head. Some traits overrule others, and the
 * order of the checks decides which.
 */
import { darken } from "../../art/color";
import { circle, clipped, ellipse, type Markup, path, times } from "../../art/svg";
import { at, band, GOLD, INK, inked, line, paired, wave } from "../inking";
import { blush, eyes, maw } from "./face";
import type { Creature, Motion } from "./motion";

export interface BeastTraits {
  /** Muzzle, chest and the tips of the tails. */
  pale?: number;
  eyes?: number;
  ears?: "pointed" | "round";
  /** How many bushy tails; with none it has a thin one. */
  brushes?: number;
  /** A bear's tail, no more than a tuft. */
  bobtailed?: boolean;
  /** The colour of a crest along its back. */
  mane?: number;
  /** The colour of a mark on its brow. */
  mark?: number;
  /** The colour of a collar with a bell. A beast that wears one is tame, and looks it. */
  collar?: number;
  /** The colour of a lion's curls round its head. */
  ruff?: number;
  striped?: boolean;
  tusked?: boolean;
  /** A bull's horns in place of ears, and a mouth as wide as its face. */
  ravenous?: boolean;
}

/**
 * Stands in for `pale` wherever that is left out, and colours the tusks.
 */
const CREAM = 0xfff4e0;
const STRIPE = 0x40262a;
const HEAD = "M-23-4Q-22-21 0-21T23-4Q25 3 29 7L23 9L25 13Q12 21 0 21T-25 13L-23 9L-29 7Q-25 3-23-4Z";

/**
 * The first matching trait wins: a tuft, then the curly tail of a tusked or ravenous beast, then a
 * thin tail, and last the brushes. A tusked beast with `brushes` therefore still gets the curly
 * one.
 */
function tails(fur: number, traits: BeastTraits, phase: number): Markup {
  const { brushes = 0, pale = CREAM, mark, tusked, ravenous, bobtailed } = traits;
  if (bobtailed) return circle(-35, -35, 6, inked(fur));
  if (tusked || ravenous)
    return at({ x: -34, y: -33, turn: 14 * wave(phase) }, band("M0 0Q-11 1-9-7T-3-5T-13-3", fur, 2.2));
  if (brushes === 0) return at({ x: -32, y: -30, turn: 10 * wave(phase) }, band("M0 0Q-16 0-13-14T-18-26", fur, 4.5));
  const brush = "M2 2Q-20 0-19-22Q-18-38-4-48Q-5-36 3-26Q11-12 2 2Z";
  return times(brushes, (index) => {
    // Centres the fan on zero: three brushes give -17, 0 and 17, a single one gives 0. The 18
    // taken off below then tilts them to -35, -18 and -1 before any sway.
    const fanned = (index - (brushes - 1) / 2) * 17;
    // The tip is clipped to the brush and would cover the inner half of its outline, so the
    // outline is drawn once more without a fill. Adding index / 5 to the phase keeps the brushes
    // from swaying as one.
    return at(
      { x: -28, y: -28, turn: fanned - 18 + 7 * wave(phase + index / 5), scale: brushes > 1 ? 1.1 : 0.95 },
      path(brush, inked(fur)),
      clipped(path(brush, {}), path("M-24-24L-14-31L-11-25L-5-32L6-27V-52H-24Z", { fill: mark ?? pale })),
      path(brush, { ...inked(fur), fill: "none" }),
    );
  });
}

const HORN = "M7-17Q18-19 16-33Q30-27 27-15T14-5Z";
const GULLET = "M-20 5Q0 1 20 5Q20 18 0 20Q-20 18-20 5Z";
/**
 * The upper row follows the gullet's top edge, which dips to y = 3 in the middle, hence the 3.2
 * there. Reshape both together.
 */
const TEETH = "M-19 5L-15 12L-11 4.2L-6 9L0 3.2L6 9L11 4.2L15 12L19 5ZM-15 17L-10 12L-6 19.5ZM6 19.5L10 12L15 17Z";

/**
 * `ravenous` is tested before `tusked`. Only the plain muzzle hands the motion to `maw`; the other
 * two look the same in every pose.
 */
function muzzle({ tusked, ravenous }: BeastTraits, motion: Motion): Markup {
  if (ravenous) {
    return [
      path(GULLET, inked(0x8f2438, 1.4)),
      path(TEETH, inked(0xffffff, 0.8)),
      paired(ellipse(3.2, -0.5, 1.6, 1.2, { fill: INK })),
    ];
  }
  if (!tusked) return [at({ y: 12, scale: 0.85 }, maw(motion)), path("M-3.4 6H3.4L0 10Z", inked(0x3a2830, 1))];
  return [
    paired(path("M7 16Q19 16 18 2Q14 9 7 10Z", inked(CREAM, 1.1))),
    ellipse(0, 10, 9.5, 7, inked(0xf0a09a, 1.2)),
    paired(ellipse(3.4, 10, 1.5, 2.4, { fill: INK })),
  ];
}

function curl(color: number, turn: number): Markup {
  return at({ turn }, circle(0, -26, 9, inked(color, 1.2)), line("M-4-27Q-3-32 1-31T2-26", GOLD, 1.3));
}

function head(fur: number, traits: BeastTraits, motion: Motion): Markup {
  const { pale = CREAM, ears = "pointed", striped, mark, ruff, ravenous } = traits;
  // A collar alone makes a beast tame: it changes the last argument to `eyes` and adds a blush.
  const tame = traits.collar !== undefined;
  const ear =
    ears === "round"
      ? [circle(17, -18, 8, inked(fur)), circle(17, -18, 4, { fill: pale })]
      : [
          path("M6-18Q12-33 23-37Q27-22 21-9Z", inked(fur)),
          path("M12-19Q15-27 21-30Q22-22 19-15Z", { fill: 0xf7a8a8 }),
        ];
  const cheeks = path("M-32 6Q-14 0-4 8Q4-1 12 8Q20 2 32 6V24H-32Z", { fill: pale });
  const kingMark = line("M-1-17H9M0-13H8M-2-9H10M4-17V-9M-24-4L-17-2M-25 2L-18 2M24-5L20-3", STRIPE, 1.9);
  // The curls turn from -160 to 160 in steps of 32, which leaves a gap of 40 degrees under the
  // chin. They come first so that the head covers their roots. The head's outline is repeated
  // after the clipped cheeks and stripes, which paint over its inner half.
  return [
    ruff !== undefined && times(11, (index) => curl(ruff, 32 * index - 160)),
    paired(ravenous ? path(HORN, inked(GOLD, 1.4)) : ear),
    path(HEAD, inked(fur)),
    clipped(path(HEAD, {}), !traits.tusked && cheeks, striped && kingMark),
    path(HEAD, { ...inked(fur), fill: "none" }),
    mark !== undefined && path("M4-17Q9-10 4-5Q-1-10 4-17Z", { fill: mark }),
    at(
      { x: ravenous ? 1 : 4 },
      eyes(10.5, traits.eyes ?? 0xe0a02c, motion, !tame),
      at({ x: 1 }, muzzle(traits, motion)),
    ),
    tame && at({ x: 3, y: 8 }, blush(17)),
  ];
}

/** A fan of so many brushes is longer than the beast. */
const FAN = { brushes: 3, behind: 74 };

/** A four-legged animal with a large head. */
export function beast(fur: number, traits: BeastTraits = {}): Creature {
  const { pale = CREAM, mane, striped, collar, brushes = 0 } = traits;
  // Round ears end lower than pointed ones, hence the smaller height. `behind` is set from three
  // brushes upward and is undefined below that.
  return {
    height: traits.ears === "round" ? 76 : 84,
    face: [18, -50],
    behind: brushes >= FAN.brushes ? FAN.behind : undefined,
    brow: [18, -68],
    collapses: true,
    draw(motion) {
      // Diagonal legs share a swing, as in a trot: at stride 1 the near hind and far fore leg turn
      // by 28, the other two by -28. In a full fall the sign of `x` splays hind legs backwards and
      // fore legs forwards by 75.
      const leg = (x: number, swing: number, color: number) =>
        at(
          { x, y: -20, turn: 28 * swing * motion.stride - 75 * Math.sign(x) * motion.fall },
          path("M-8-5Q-9-14 0-14T8-5Q8 4 5 14Q8 20 4 20H0Q-5 20-5 17Q-5 6-8-5Z", inked(color)),
          line("M1 17V19.5", INK, 0.9, 0.6),
        );
      const { phase, lunge, fall } = motion;
      // Collar and head share this placement, so the bell follows the head. A full fall lowers it
      // by 14, and the whole body by 12 more.
      const neck = { x: 17 + 6 * fall, y: -48 + wave(phase) + 14 * fall, turn: 6 * lunge + 16 * fall };
      const bristles = "M-32-34L-33-48L-24-44L-21-56L-13-48L-7-60L0-46V-30Z";
      // Far legs are darker and come before the body, near legs after it. The mane also precedes
      // the body, which hides its lower edge, and the head covers the upper part of the collar.
      return at(
        { y: 12 * motion.fall },
        tails(fur, traits, motion.phase),
        [leg(-15, -1, darken(fur, 0.22)), leg(19, 1, darken(fur, 0.22))],
        mane !== undefined && path(bristles, inked(mane)),
        ellipse(-5, -29, 31, 18, inked(fur)),
        striped && path("M-28-40L-22-28L-22-43ZM-17-45L-12-29L-10-46Z", { fill: STRIPE }),
        [leg(-24, 1, fur), leg(7, -1, fur)],
        path("M4-34Q6-20 13-19L16-14L20-19Q28-22 27-34Z", inked(pale, 1)),
        collar !== undefined && at(neck, band("M-17 17Q0 28 17 17", collar, 4.5), circle(3, 27, 5, inked(GOLD, 1.1))),
        at(neck, head(fur, traits, motion)),
      );
    },
  };
}
