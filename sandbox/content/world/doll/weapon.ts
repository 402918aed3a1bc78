/*
 * Draws weapons as SVG markup, alone or in a doll's hand. A weapon's `blade` picks path data from
 * a table, and armament adds either a hilt or a pole around the grip at the origin. heldWeapon
 * turns that drawing to the pose, adds streak, tassel and fist, and passes the whole through
 * behindHead before posed. The wings borrow behindHead for their side view.
 */
import { alpha, BLACK, lighten, WHITE } from "../../art/color";
import { halo } from "../../art/gradients";
import { circle, define, ellipse, group, type Markup, path, polar, polygon, rect, times } from "../../art/svg";
import { at, band, GOLD, inked, line, wave } from "../inking";
import { SKIN, SKULL } from "./head";
import { headCentre, type Pose, posed, swordHand, type View } from "./poses";

/** It points straight up from the grip, with the line of its ridge. */
interface Blade {
  /**
   * A closed outline. Up is negative y, and it begins at or near -8, just above the grip.
   */
  edge: string;
  /**
   * Open strokes, drawn over the filled edge in a lighter steel.
   */
  ridge: string;
  /** How high the pole reaches that it has in place of a sword's hilt. */
  pole?: number;
}

/**
 * The keys are the names that a Weapon may use. Only halberd and axe set `pole`; the others get
 * the hilt.
 */
const BLADES = {
  sword: { edge: "M-3.6-8V-52L0-62L3.6-52V-8Z", ridge: "M0-10V-55" },
  sabre: { edge: "M-3-8Q-2-40-9-64Q9-52 7-30Q6-18 4-8Z", ridge: "M1-10Q4-38-4-56" },
  greatsword: { edge: "M-5-8L-8-18L-6-22L-7.5-54L0-69L7.5-54L6-22L8-18L5-8Z", ridge: "M0-10V-60" },
  starfall: {
    edge: "M-4-8L-11-19L-5.5-24L-8-38L-13-45L-5.5-47L-5-60L0-76L5-60L5.5-47L13-45L8-38L5.5-24L11-19L4-8Z",
    ridge: "M0-10V-66",
  },
  fan: {
    edge: "M-3-6L-29-44Q-16-63 0-64Q16-63 29-44L3-6Z",
    ridge: "M0-10V-60M0-10L-13-56M0-10L13-56M0-10L-24-45M0-10L24-45",
  },
  halberd: {
    edge: "M-2.4-8V-51H-9Q-9-42-14-33Q-20-42-20-54Q-20-66-14-75Q-9-66-9-57H-2.4V-63L-6-70L0-93L6-70L2.4-63V-57H9Q9-66 14-75Q20-66 20-54Q20-42 14-33Q9-42 9-51H2.4V-8Z",
    ridge: "M0-64V-85M-15-65Q-17-54-15-43M15-65Q17-54 15-43",
    pole: 50,
  },
  crescent: {
    edge: "M-4-8V-19Q-29-30-23-56Q-16-77 8-79Q-9-66-7-50Q-4-35 14-34Q11-24 4-19V-8Z",
    ridge: "M0-14Q-21-34-14-58",
  },
  lotus: {
    edge: "M-4-8Q-21-11-22-31Q-13-29-9-23Q-10-33-5-40V-66L0-81L5-66V-40Q10-33 9-23Q13-29 22-31Q21-11 4-8Z",
    ridge: "M0-12V-72M-5-12Q-14-16-17-25M5-12Q14-16 17-25",
  },
  willow: {
    edge: "M-3-8Q-10-28-6-44Q-6-58 0-70Q6-58 6-44Q10-28 3-8Z",
    ridge: "M0-10V-62M-5-30L0-24L5-30M-4-44L0-38L4-44",
  },
  icicle: {
    edge: "M-4-8L-7-28L-14-38L-7-42L-5-60L0-77L4-56L11-49L6-38L12-26L5-21L4-8Z",
    ridge: "M0-10V-68M-12-37L0-24M10-48L0-38",
  },
  thunder: {
    edge: "M-4-8L-10-32L-3-33L-11-58L8-84L4-57L11-55L3-32L9-30L4-8Z",
    ridge: "M0-10L-3-32L3-34L-3-57L4-74",
  },
  flame: {
    edge: "M-4-8Q-12-16-6-25Q-1-32-8-40Q-14-48-6-57Q-1-64-3-80Q10-67 8-57Q5-48 9-40Q13-32 6-24Q3-16 4-8Z",
    ridge: "M0-10Q-4-18 0-26T1-42T1-58L0-70",
  },
  fang: {
    edge: "M-4-8L-5-19L-13-25L-6-31L-14-39L-6-45L-13-54L-5-59Q-3-74 11-83Q6-62 8-45Q9-24 4-8Z",
    ridge: "M1-10Q5-40 2-62M-10-26L1-20M-11-40L2-33M-10-54L2-47",
  },
  horns: {
    edge: "M-3.4-8L-4-34Q-20-40-19-57Q-17-73-5-81Q-11-68-8-59Q-5-51 0-51Q5-51 8-59Q11-68 5-81Q17-73 19-57Q20-40 4-34L3.4-8Z",
    ridge: "M0-12V-46M-14-57Q-12-43 0-42Q12-43 14-57",
  },
  plume: {
    edge: "M-2.4-8L-3-18Q-14-27-13-42L-8-39Q-13-56-6-69L-3-63Q-3-76 4-88Q10-73 8-62L12-64Q14-49 8-39L12-39Q11-25 3-18L2.4-8Z",
    ridge: "M0-10Q1-50 4-80M1-32L-8-44M2-46L-5-58M1-32L8-44",
  },
  regal: {
    edge: "M-4-8Q-11-14-8-23Q-5-30-5.5-42Q-6-54-7.5-61L0-83L7.5-61Q6-54 5.5-42Q5-30 8-23Q11-14 4-8Z",
    ridge: "M0-12V-74M-4-20Q-1-32-2.5-56M4-20Q1-32 2.5-56",
  },
  axe: {
    edge: "M-2.6-8V-42Q-15-39-27-30Q-34-53-25-79Q-14-70-2.6-68L0-86L2.6-68Q9-67 15-74Q18-58 15-44Q9-50 2.6-49V-8Z",
    ridge: "M0-70V-78M-22-37Q-27-54-21-71",
    pole: 64,
  },
  prism: {
    edge: "M-3-8L-14-26L-13-54L-7-36L-5-62L0-92L5-62L7-36L13-54L14-26L3-8Z",
    ridge: "M0-12V-84M-11-46L-10-27L0-14L10-27L11-46M-5-60L0-52L5-60",
  },
} satisfies Record<string, Blade>;

export interface Weapon {
  /**
   * Derived from the table, so a new blade there can be used here at once.
   */
  blade: keyof typeof BLADES;
  steel: number;
  /** The colour of its gem and of the streak that it leaves. */
  light: number;
  /** Whether it shines also at rest. */
  radiant?: boolean;
}

/**
 * The outer radius of the streak, the same for each blade whatever its own length.
 */
const REACH = 66;
const TASSEL = 0xe5484d;
const GRIP = inked(0x4a3550, 1);

/**
 * Drawn around the grip at the origin. The pommel sits at y 10, where heldWeapon ties the tassel.
 */
const hilt = (light: number): Markup => [
  rect(-2, -7, 4, 16, { ...GRIP, rx: 1 }),
  circle(0, 10, 2.6, inked(GOLD, 1)),
  path("M-10-12Q-5-8 0-12Q5-8 10-12Q9-5 0-4.5Q-9-5-10-12Z", inked(GOLD, 1.1)),
  circle(0, -8, 2, inked(light, 0.7)),
];

/**
 * The shaft runs on 20 below the grip. For a height of 50 it spans y -50 to 20, with the gem at
 * -47.5 in the middle of its golden cap.
 */
const pole = (height: number, light: number): Markup => [
  rect(-2.4, -height, 4.8, height + 20, { ...GRIP, rx: 1 }),
  path("M-3 19H3L0 26Z", inked(GOLD, 1)),
  rect(-3.6, -height, 7.2, 5, { ...inked(GOLD, 1), rx: 1.5 }),
  circle(0, 2.5 - height, 1.8, inked(light, 0.7)),
];

/** The weapon by itself, upright, with its grip at the origin. */
export function armament({ blade, steel, light, radiant }: Weapon): Markup {
  // The annotation is needed: `satisfies` keeps each entry's own type, and most of them have no
  // `pole` to read.
  const { edge, ridge, pole: height }: Blade = BLADES[blade];
  return [
    radiant && ellipse(0, -36, 17, 40, { fill: halo(light, 0.75) }),
    path(edge, inked(steel, 1.2)),
    line(ridge, lighten(steel, 0.8), 1.4),
    height ? pole(height, light) : hilt(light),
  ];
}

/** A crescent that is thickest at the blade and thins out towards where the blade was. */
function streak(from: number, to: number, light: number): Markup {
  const STEPS = 12;
  // The outer arc runs forwards and the inner one back, so the outline doesn't cross itself. Both
  // start at radius 66. With a thickness of 38 the inner arc is at about 52.6 halfway and at 28 by
  // the end.
  const crescent = (thickness: number, fill: string) => {
    const arc = (inset: number) =>
      times(STEPS + 1, (step) =>
        polar(0, 0, REACH - inset * (step / STEPS) ** 1.5, from + ((to - from) * step) / STEPS),
      );
    return polygon([...arc(0), ...arc(thickness).reverse()], { fill });
  };
  // From wide and faint to narrow and nearly white; the later ones lie on top, so the streak is
  // brightest at its rim.
  return [crescent(38, alpha(light, 0.35)), crescent(21, alpha(light, 0.6)), crescent(8, alpha(WHITE, 0.95))];
}

/** Hides whatever passes behind the doll's head, for a layer that is stacked above the body. */
export function behindHead(view: View, pose: Pose, ...layer: Markup[]): string {
  const [x, y] = headCentre(view, pose);
  // The mask's reach as well as its white ground: whatever lies beyond 200 from the origin on
  // either axis is cut off.
  const area = { x: -200, y: -200, width: 400, height: 400 };
  // White keeps and black hides. Moving the ellipse down by 1 and adding 1 to its radius leaves
  // the top edge at the skull's and lowers the bottom edge by 2.
  const mask = define(
    "mask",
    { maskUnits: "userSpaceOnUse", ...area },
    rect(area.x, area.y, area.width, area.height, { fill: WHITE }),
    ellipse(x, y + SKULL.y + 1, SKULL.rx, SKULL.ry + 1, { fill: BLACK }),
  );
  return group({ mask }, layer);
}

/** The weapon as the doll holds it, with the fist that closes round its grip. */
export function heldWeapon(weapon: Weapon, view: View, pose: Pose): string {
  const [x, y] = swordHand(view, pose);
  // The negative radius puts the point opposite the blade, 11 from the hand.
  const [pommelX, pommelY] = polar(0, 0, -11, pose.blade);
  // Painted from back to front, with the fist last so that it covers the grip. The streak is
  // tested against undefined because 0 is a valid angle. The tassel's turn comes from phase and
  // wind alone, so it doesn't tilt with the blade.
  const held = at(
    { x, y },
    pose.streakFrom !== undefined && streak(pose.streakFrom, pose.blade, weapon.light),
    at({ x: pommelX, y: pommelY, turn: 12 * wave(pose.phase) + 30 * pose.wind }, band("M0 1V10", TASSEL, 1.8)),
    at({ turn: pose.blade }, armament(weapon)),
    circle(0, 0, 4.2, SKIN),
  );
  // The mask goes inside posed, so that the head's cut-out and the weapon get the same placement.
  return posed(view, pose, behindHead(view, pose, held));
}
