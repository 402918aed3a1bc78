/*
 * Draws faces, and a heart by itself, as pictures of 100 by 100 units. An Expression names entries
 * in tables of parts, features turns those names into markup, and each face function paints its
 * own head and lays that markup over it. Eyes, brows and mouths are drawn around 0,0 and then
 * moved into place, while signs already use the coordinates of the whole face. Later markup covers
 * earlier markup, so the order in the returned arrays is the depth.
 */
import { mix } from "./color";
import { copperCoin } from "./emblems";
import { radial, vertical } from "./gradients";
import { type Picture, picture, place } from "./picture";
import { circle, ellipse, group, type Markup, path } from "./svg";

/**
 * Sets the size of the pictures and also the mirror axis at x = 50. The paths hold plain numbers
 * made for 100, so another value would part the mirrored halves from the rest.
 */
const SIDE = 100;
const INK = 0x3a2430;
const ROSE = 0xf0486c;
const RIM = { stroke: INK, strokeWidth: 2.2, strokeLinejoin: "round" };
const SKIN = { fill: 0xffdcb4, ...RIM };
const SLEEVE = { fill: vertical(0x6cc8d8, 0x2f7fa8), ...RIM };
/**
 * SVG stretches this over the box of each shape that uses it, so a small drop and a long stream
 * both run from pale to deep blue.
 */
const WATER = vertical(0xe2fbff, 0x58b8f0);

/**
 * Without the fill of none, SVG would fill open curves with black. Signs stack two strokes on one
 * path for an outlined line: 8 wide in ink under 4.4 in yellow leaves 1.8 of ink on each side.
 */
const stroke = (width: number, color = INK) =>
  ({ fill: "none", stroke: color, strokeWidth: width, strokeLinecap: "round", strokeLinejoin: "round" }) as const;
/**
 * Scales around the content's own 0,0 before moving it, so x and y stay in face units. HEART
 * reaches down to 9, so at y = 78 with scale 1.35 its tip lands at 78 + 12.15 = 90.15.
 */
const at = (x: number, y: number, content: Markup, scale = 1): Markup =>
  group({ transform: `translate(${x} ${y}) scale(${scale})` }, content);
/**
 * Maps x to 100 - x, so the half must already stand in face coordinates: a drop at 14 gets its
 * twin at 86.
 */
const mirrored = (half: Markup): Markup => [half, group({ transform: `translate(${SIDE}) scale(-1 1)` }, half)];

/** Around its middle, like all that stands in a face. */
const HEART = path("M0 9C-14-1-10-11-4-10Q-1-9 0-5Q1-9 4-10C10-11 14-1 0 9Z", { fill: ROSE, stroke: 0x8c1838 });
const STAR = path("M0-11L3.2-3.6L11-3L5 2.2L7 10L0 5.8L-7 10L-5 2.2L-11-3L-3.2-3.6Z", {
  fill: 0xffd24a,
  stroke: 0x9a5a10,
});
const DROP = path("M0-9Q7 1 5.4 5Q3.6 9 0 9T-5.4 5Q-7 1 0-9Z", { fill: WATER, stroke: 0x1f6aa8 });

/** A left eye around its middle; the right one mirrors it. */
const EYES = {
  open: [ellipse(0, 0, 5.4, 7.4, { fill: INK }), circle(1.8, -2.6, 2.2, { fill: 0xffffff })],
  glad: path("M-8 4Q0-8 8 4", stroke(4)),
  shut: path("M-8-2Q0 6 8-2", stroke(4)),
  squeezed: path("M-7-6L6 0L-7 6", stroke(4)),
  bored: [path("M-8-3H8", stroke(4)), path("M-4-2Q-4 6 0 6T4-2Z", { fill: INK })],
  wide: [circle(0, 0, 9.5, { fill: 0xffffff, stroke: INK, strokeWidth: 2 }), circle(0, 0, 2.8, { fill: INK })],
  wet: [
    ellipse(0, 0, 8, 9.4, { fill: INK }),
    circle(2.6, -3.4, 3.2, { fill: 0xffffff }),
    circle(-2.6, 3.4, 2, { fill: 0xffffff }),
    ellipse(0, 7, 5, 2, { fill: 0x8cd8ff }),
  ],
  loving: at(0, 0, HEART, 1.05),
  starry: at(0, 0, STAR, 1.05),
  greedy: place(copperCoin, 0, 0, 0.23),
} satisfies Record<string, Markup>;

const TONGUE = { fill: 0xf4788c };
/**
 * Painted before the tongue and teeth, which have no rim here and must stay inside it: in laugh
 * the mouth reaches y = 13 and the tongue ends at 9 + 3.4 = 12.4.
 */
const OPEN = { fill: 0x7a1f30, stroke: INK, strokeWidth: 2.4, strokeLinejoin: "round" };

const MOUTHS = {
  smile: path("M-11-3Q0 9 11-3", stroke(4)),
  laugh: [
    path("M-15-5H15Q13 13 0 13T-15-5Z", OPEN),
    ellipse(0, 9, 7, 3.4, TONGUE),
    path("M-12-4H12L11-0.5H-11Z", { fill: 0xffffff }),
  ],
  smirk: path("M-9 2Q4 7 11-5", stroke(4)),
  kiss: path("M-2-7Q7-6 1 0Q7 6-2 7", stroke(3.6)),
  cheeky: [
    path("M0-1H10V7Q10 13 5 13T0 7Z", { ...TONGUE, stroke: INK, strokeWidth: 2 }),
    path("M-12-4Q0 4 12-4", stroke(4)),
  ],
  flat: path("M-9 0H9", stroke(4)),
  small: path("M-5 1Q0-3 5 1", stroke(3.6)),
  wavy: path("M-11 2Q-7-5-3 0T4 0T11 1", stroke(3.6)),
  sad: path("M-10 5Q0-6 10 5", stroke(4)),
  wail: [path("M-13 10Q-12-8 0-8T13 10Q0 4-13 10Z", OPEN), ellipse(0, 4, 6, 2.4, TONGUE)],
  scream: ellipse(0, 2, 8, 12, OPEN),
  snore: ellipse(0, 1, 4, 5, OPEN),
} satisfies Record<string, Markup>;

/** The left brow; the right one mirrors it. */
const BROWS = {
  fierce: path("M-10-8L8-1", stroke(4.4)),
  worried: path("M-8-1L7-7", stroke(3.6)),
  bold: path("M-9-1Q0-5 9 0", stroke(4)),
} satisfies Record<string, Markup>;

/** What may stand beside a face. */
const SIGNS = {
  tears: mirrored(at(14, 64, DROP, 0.95)),
  streams: mirrored(path("M26 62Q24 78 27 92H37Q38 78 36 62Z", { fill: WATER, opacity: 0.9 })),
  sweat: at(84, 30, DROP, 1.15),
  heart: at(84, 78, HEART, 1.35),
  question: [
    path("M78 12Q79 4 87 5Q95 7 92 15Q90 19 86 22V26", stroke(8)),
    circle(86, 34, 4.6, { fill: INK }),
    path("M78 12Q79 4 87 5Q95 7 92 15Q90 19 86 22V26", stroke(4.4, 0xffd24a)),
    circle(86, 34, 2.8, { fill: 0xffd24a }),
  ],
  dots: [70, 81, 92].map((x) => circle(x, 12, 4.4, { fill: 0xffffff, stroke: INK, strokeWidth: 1.6 })),
  anger: [path("M78 10Q84 18 76 22M98 20Q88 22 88 12M82 34Q84 24 94 28", stroke(5.4, 0xd8283c))],
  sleep: [
    path("M70 18H80L70 30H80", stroke(7)),
    path("M86 2H97L86 15H97", stroke(7)),
    path("M70 18H80L70 30H80M86 2H97L86 15H97", stroke(3.6, 0xbfe4ff)),
  ],
  stalk: [
    path("M58 76Q76 78 90 64", stroke(3, 0x5a8a3a)),
    path("M88 66Q88 54 98 50Q100 60 88 66Z", { fill: 0x8cd05a, stroke: 0x3a6a24 }),
  ],
  fist: [
    path("M22 84Q22 74 32 76L48 80Q54 82 50 86Q54 92 46 96H30Q22 94 22 84Z", {
      fill: 0xffdcb4,
      stroke: INK,
      strokeWidth: 2.4,
    }),
    path("M40 84L49 86M38 90L46 91", stroke(2)),
  ],
  thumb: at(
    78,
    78,
    [
      path("M-12-2Q-4-6-3-18Q-2-25 4-23Q9-20 5-6H15Q20-5 18 0Q20 4 17 7Q18 11 14 13Q13 17 8 17H-12Z", SKIN),
      path("M6 1H17M6 8H16", stroke(2)),
      path("M-20-4H-11V19H-20Z", SLEEVE),
    ],
    1.1,
  ),
  salute: [
    path("M2 100Q4 78 30 76L38 98Z", SLEEVE),
    path("M98 100Q96 78 70 76L62 98Z", SLEEVE),
    path("M30 78Q42 70 56 74Q64 78 62 88Q60 98 48 99Q36 99 32 94Z", SKIN),
    path("M70 78Q60 68 48 72Q42 76 46 84L50 96Q62 100 68 94Z", SKIN),
    path("M50 78L62 80M50 84L62 86M52 90L62 92", stroke(2)),
  ],
  cup: at(80, 78, [
    path("M-16-12H16Q15 8 7 13V18H-7V13Q-15 8-16-12Z", { fill: vertical(0x9cf0d0, 0x3aa888), ...RIM }),
    ellipse(0, -12, 16, 4.8, { fill: 0xfff0b8, ...RIM }),
    path("M-22-20L-17-16M0-26V-20M22-20L17-16", stroke(3, 0xffd24a)),
  ]),
  horror: path("M30 26V40M40 24V42M50 23V43M60 24V42M70 26V40", stroke(2.6, 0x5a74b8)),
} satisfies Record<string, Markup>;

/**
 * The allowed names are the keys of the tables, so a new entry there is usable here at once. This
 * relies on satisfies, since a Record annotation would widen the keys to string.
 */
export interface Expression {
  eyes: keyof typeof EYES;
  mouth: keyof typeof MOUTHS;
  /** The right eye, where it differs. */
  wink?: keyof typeof EYES;
  brows?: keyof typeof BROWS;
  sign?: keyof typeof SIGNS;
  /** The colour that a child turns to. */
  flush?: number;
}

/**
 * The right eye has its own flip at 67 = 100 - 33, because mirrored could only repeat the left one
 * and wink may differ. Absent brows or sign leave undefined in the list. The sign comes last and
 * so may cover the face.
 */
const features = ({ eyes, wink = eyes, mouth, brows, sign }: Expression): Markup => [
  at(33, 57, EYES[eyes]),
  group({ transform: "translate(67 57) scale(-1 1)" }, EYES[wink]),
  brows && mirrored(at(33, 45, BROWS[brows])),
  at(50, 77, MOUTHS[mouth]),
  sign && SIGNS[sign],
];

/**
 * Painted before the features, so that tears run over the blush.
 */
const cheeks = mirrored(ellipse(20, 70, 7, 4.6, { fill: 0xff8a8a, opacity: 0.6 }));

/** A child of the immortals, with hair in two buns. */
export const childFace = (expression: Expression): Picture =>
  picture(SIDE, SIDE, () => {
    const { flush } = expression;
    // Each stop takes the same share of flush, which keeps the shading from middle to rim. A flush
    // of 0 counts as none.
    const complexion = [0xfff0d8, 0xffdcb4, 0xf4b488].map((color) => (flush ? mix(color, flush, 0.35) : color));
    const hair = { fill: radial(0x6a5470, 0x3c2c44), stroke: INK, strokeWidth: 2 };
    return [
      mirrored([
        circle(20, 17, 13, hair),
        path("M22 30Q12 26 10 34Q18 38 24 33Q28 40 34 36Q33 28 22 30Z", { fill: 0xe8384a }),
      ]),
      ellipse(50, 58, 41, 38, { fill: radial(...complexion), stroke: INK, strokeWidth: 2.4 }),
      path("M9 56Q8 18 50 18T91 56Q86 40 74 36Q62 40 50 32Q38 40 26 36Q14 40 9 56Z", hair),
      circle(50, 42, 2.8, { fill: 0xe8384a }),
      cheeks,
      features(expression),
    ];
  });

/** A small demon. */
export const demonFace = (expression: Expression): Picture =>
  picture(SIDE, SIDE, () => {
    // Horns and ears come before the head, which hides where they join. The pale patches share the
    // point 33, 57 with the eyes in features, so both must move together. The fangs come after the
    // features because they overlap the mouth.
    const horn = { fill: vertical(0xfff2c8, 0xd8944a), ...RIM };
    return [
      mirrored([path("M24 36Q4 26 8 2Q18 18 40 22Z", horn), path("M10 52L-2 44L8 66Z", { fill: 0x7a4ab8, ...RIM })]),
      ellipse(50, 58, 42, 38, { fill: radial(0xc898f4, 0x9a62d8, 0x6a38a8), stroke: INK, strokeWidth: 2.4 }),
      mirrored(ellipse(33, 57, 13, 13, { fill: 0xf0dcff, opacity: 0.75 })),
      features(expression),
      mirrored(path("M40 75L43 83L46 76Z", { fill: 0xffffff, stroke: INK, strokeWidth: 1.4 })),
    ];
  });

/** A kitten that serves them. */
export const kittenFace = (expression: Expression): Picture =>
  picture(SIDE, SIDE, () => {
    // Shared by ears and head; the head is painted later and covers the base of the ears. The pale
    // muzzle must precede the features, as the mouth at 50, 77 lies on it.
    const fur = { fill: radial(0xfff2d8, 0xffc87a, 0xee9a48), stroke: INK, strokeWidth: 2.4, strokeLinejoin: "round" };
    return [
      mirrored([path("M12 48L10 8Q28 12 42 26Z", fur), path("M17 34L16 17Q25 20 33 27Z", { fill: 0xf49aa0 })]),
      ellipse(50, 58, 42, 36, fur),
      path("M50 23V36M40 25L42 35M60 25L58 35", stroke(4, 0xc46a2a)),
      mirrored(path("M2 62L17 66M3 76L18 73", stroke(2.4))),
      ellipse(50, 76, 20, 14, { fill: 0xfff6e6, opacity: 0.9 }),
      path("M46 66H54L50 70Z", { fill: 0xe8607a, stroke: INK, strokeWidth: 1.6, strokeLinejoin: "round" }),
      cheeks,
      features(expression),
    ];
  });

/** A sign by itself. */
export const heart: Picture = picture(SIDE, SIDE, () => [
  at(50, 52, HEART, 4),
  path("M24 40Q24 26 36 24", stroke(6, 0xffb8c8)),
]);
