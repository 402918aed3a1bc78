/*
 * Draws five treasures as functions of a phase, each on a coloured glow and painted from back to
 * front. A shared tassel hangs from the bell, mirror, pagoda and seal, and the cauldron has rising
 * wisps instead. The solid bodies mostly stay still while small parts swing, shimmer or swell,
 * though the bell swings as a whole.
 */
import { darken, lighten, WHITE } from "@sandbox/content/art/color";
import { halo } from "@sandbox/content/art/gradients";
import { circle, ellipse, type Markup, path, polar, times } from "@sandbox/content/art/svg";
import { at, band, GOLD, INK, inked, line, paired, wave } from "@sandbox/content/world/inking";
import type { Showpiece } from "./showpiece";

const CINNABAR = 0xdc3f44;
const aura = (color: number): Markup => circle(0, 0, 52, { fill: halo(color, 0.55) });

/**
 * The point x, y is where the cord is tied, and the tassel turns about it, so callers can place it
 * on an edge without its coming loose.
 */
function tassel(x: number, y: number, phase: number): Markup {
  const threads = path("M0 5L-4 18H4Z", inked(CINNABAR, 1));
  return at(
    { x, y, turn: 10 * wave(phase) },
    line("M0 0V6", CINNABAR, 1.4),
    threads,
    circle(0, 6, 2.4, inked(GOLD, 0.8)),
  );
}

export const bell: Showpiece = (phase) => {
  const BRONZE = 0x62c3a4;
  // The tassel sits inside the swinging group and adds its own swing, a quarter of a cycle apart
  // from the bell's. It comes before the bronze, which covers its upper end.
  return [
    aura(BRONZE),
    at(
      { turn: 6 * wave(phase) },
      tassel(0, 17, phase + 0.25),
      band("M-7-32Q-9-46 0-46T7-32", GOLD, 3),
      path("M-28 29L-25-20Q-23-34 0-34T25-20L28 29Q15 19 0 19T-28 29Z", inked(BRONZE)),
      band("M-24-16Q0-11 24-16M-25 9Q0 15 25 9", GOLD, 2.2),
      [-15, -5, 5, 15].map((x) => [-6, 3].map((y) => circle(x, y, 2.6, inked(GOLD, 0.7)))),
      line("M-15-22Q-12-28-5-29", WHITE, 2.4, 0.6),
    ),
  ];
};

export const mirror: Showpiece = (phase) => {
  const GLASS = 0x8fd4ff;
  const trigram = (index: number) => at({ turn: index * 45 }, line("M-5-33H5M-4-29.5H4", darken(GOLD, 0.55), 1.6));
  // The offset of 22.5 degrees puts the corners halfway between the trigrams, so each trigram
  // faces a flat side. That side is 41 * cos(22.5°) = 37.9 from the centre, which leaves room for
  // marks at 29.5 to 33 outside the glass of radius 25.
  const corners = times(8, (index) => polar(0, 0, 41, 22.5 + index * 45).join(" "));
  return [
    aura(GLASS),
    paired(tassel(36, 16, phase)),
    path(`M${corners.join("L")}Z`, inked(GOLD)),
    times(8, trigram),
    circle(0, 0, 25, inked(GLASS)),
    at({ x: 3 * wave(phase) }, line("M-13 5L5-14M-5 11L12-7", WHITE, 3, 0.7)),
  ];
};

export const cauldron: Showpiece = (phase) => {
  const IRON = 0x9a72e0;
  const wisp = (index: number) => {
    // At phase 0 the middle wisp has age 1/3, so it floats at y -31.3 with radius 8.
    const age = (phase + index / 3) % 1;
    return circle((index - 1) * 12 + 3 * wave(age), -24 - 22 * age, 10 - 6 * age, { fill: halo(0xffd9ff) });
  };
  return [
    aura(IRON),
    paired(band("M24-12V-30H35V-16L28-8", GOLD, 3.4), path("M13 20L23 42H31L27 12Z", inked(darken(IRON, 0.25)))),
    path("M-6 24L-4 45H4L6 24Z", inked(darken(IRON, 0.25))),
    path("M-28-14Q-42 10-22 23Q0 33 22 23Q42 10 28-14Z", inked(IRON)),
    ellipse(0, -15, 32, 7, inked(GOLD)),
    ellipse(0, -15.5, 25, 3.6, { fill: INK }),
    paired(line("M11 4h6v8h9v-12", lighten(GOLD, 0.2), 2)),
    circle(0, 9, 6.5, inked(CINNABAR, 1.2)),
    times(3, wisp),
  ];
};

export const pagoda: Showpiece = (phase) => {
  // The floors lie at y 38, 16.2 and -3.2 with scales 1, 0.8 and 0.6. The lowest roof peaks at 38
  // - 28 = 10, above the next floor at 16.2, so each storey overlaps the roof below and must be
  // painted after it. The top roof ends at -20, where the spire begins.
  const storey = (index: number) =>
    at(
      { y: 38 - index * (23 - index * 1.2), scale: 1 - index * 0.2 },
      path("M-20 0V-17H20V0Z", inked(CINNABAR)),
      path("M-5 0V-8Q0-15 5-8V0Z", { fill: lighten(GOLD, 0.55 + 0.3 * wave(phase + index / 3)) }),
      path("M-36-21Q-24-18-15-28H15Q24-18 36-21Q32-12 22-13H-22Q-32-12-36-21Z", inked(GOLD)),
    );
  return [
    aura(GOLD),
    paired(tassel(34, 18, phase)),
    path("M-30 45L-25 37H25L30 45Z", inked(0xeef3f7)),
    times(3, storey),
    path("M-5-20L0-42L5-20Z", inked(GOLD, 1.2)),
    circle(0, -42, 4.5, inked(0x7fdcff, 1)),
  ];
};

/** The lion that crouches on a seal. */
function lionKnob(): Markup {
  const mane = darken(GOLD, 0.18);
  // Nine curls run from -124 to 124 degrees in steps of 31, which leaves 112 degrees open. The
  // face of radius 13.5 is painted over them, so just their outer parts show as a mane.
  const curls = times(9, (index) => circle(...polar(0, -29, 15, index * 31 - 124), 5.4, inked(mane, 1)));
  return [
    path("M-25-11Q-30-32-8-33H8Q30-32 25-11Z", inked(GOLD)),
    curls,
    circle(0, -28, 13.5, inked(lighten(GOLD, 0.25))),
    paired(
      line("M2.5-35Q7-38 11-33.5", mane, 2.6),
      ellipse(5.6, -30, 2.7, 3.1, { fill: WHITE, stroke: INK, strokeWidth: 0.8 }),
      circle(5, -29.6, 1.5, { fill: INK }),
      ellipse(13, -12, 7, 4.4, inked(lighten(GOLD, 0.12), 1.2)),
    ),
    ellipse(0, -25, 3.6, 2.5, inked(0xd8483c, 0.9)),
    line("M-7-20Q-3.5-17.5 0-21Q3.5-17.5 7-20", INK, 1.4),
  ];
}

/** A seal of jade with a lion for its knob. */
export const seal: Showpiece = (phase) => {
  // The block is painted after the lion and covers the lower edge of its body. Of the seal itself,
  // the diamond alone moves, swelling by up to 0.06 for each unit of wave.
  const JADE = 0xf26a5c;
  return [
    aura(JADE),
    paired(tassel(30, 20, phase)),
    lionKnob(),
    path("M-28-14H28L32 18H-32Z", inked(JADE)),
    path("M-34 18H34V34H-34Z", inked(lighten(JADE, 0.35))),
    band("M-26-8H26", GOLD, 2.4),
    at({ y: 4, scale: 1 + 0.06 * wave(phase) }, path("M0-9L9 0L0 9L-9 0Z", inked(lighten(GOLD, 0.4), 1))),
  ];
};
