/*
 * Draws the doll's head, its face and its hair as layered markup, with every part shifted by how
 * far the view is turned. The bare head picks a back or a front view, lays face, features and
 * fringe in order, and the headdress goes over the result. The long hair is a separate export,
 * because the body has to place it behind or before the torso. Mood chooses eyes and mouth, while
 * phase and wind move whatever hangs loose.
 */
import { darken, lighten, WHITE } from "../../art/color";
import { vertical } from "../../art/gradients";
import { circle, clipped, ellipse, type Markup, path, polar, times } from "../../art/svg";
import { at, band, GOLD, INK, inked, line, paired, wave } from "../inking";
import { coiffureOf } from "./coiffure";
import { headdressArt } from "./headdress";
import type { Doll } from "./Outfit";
import type { Mood, Pose, View } from "./poses";

// All here is drawn around the centre of the head.

export const SKIN = { fill: 0xffe6d2, stroke: 0x6b3f3c, strokeWidth: 1.3 };
export const SKULL = { y: -5, rx: 32, ry: 29.5 };

/**
 * Far wider than the skull, out to x 50 and up to y -40. The clip in the front view gives it its
 * outer edge; the lower line alone is its real shape.
 */
const BOY_FRINGE =
  "M-50-40V15H-30Q-26 5-24-6Q-22-2-18-1Q-18-8-14-13Q-10-5-3-2Q-5-11 1-19Q7-7 17-3Q15-7 16-11Q24-5 26 6L30 15H50V-40Z";

function eye({ girl, outfit }: Doll, mood: Mood): Markup {
  if (mood === "blink") return line("M-5.5 2Q0 5.5 6 1.5", INK, 2);
  if (mood === "fallen") return line("M5-3L-4 1L5 5", INK, 2);
  const iris = vertical(INK, darken(outfit.eyes, 0.25), lighten(outfit.eyes, 0.45));
  const lid = mood === "fierce" ? "M-6-3L6.5-6.5" : "M-5.6-3.6Q0-8.6 6.4-3.8";
  // A fierce eye is a round one whose top is painted over with skin, down to the slanted lid. The
  // patch must come after the iris and before the lid.
  return [
    ellipse(0.4, 0.2, 6, 6.2, { fill: WHITE }),
    ellipse(0, 0.4, 4.8, 6.4, { fill: iris, stroke: INK, strokeWidth: 0.6 }),
    ellipse(0, 0, 2.2, 3.2, { fill: INK }),
    mood === "fierce" && path("M-7-3L7-7V-9H-7Z", { fill: SKIN.fill }),
    line(lid, INK, 2.2),
    girl && line("M5.5-4.4L8.6-5.8", INK, 1.5),
  ];
}

/**
 * Fierce and fallen are the same for both sexes, so they are settled before the girl's own mouth.
 */
function mouth({ girl }: Doll, mood: Mood): Markup {
  if (mood === "fierce") return path("M-3-1Q0-2 3-1Q2.5 4 0 4T-3-1", { ...SKIN, fill: 0xd9525a, strokeWidth: 0.9 });
  if (mood === "fallen") return line("M-3 2Q0-1 3 2", SKIN.stroke, 1.2);
  if (girl) return path("M-2.8-.4Q0 .4 2.8-.4Q2 3 0 3T-2.8-.4", { fill: 0xe8636e });
  return line("M-2.6 0Q.4 2.4 3-.4", SKIN.stroke, 1.2);
}

function features(doll: Doll, { turn }: View, mood: Mood): Markup {
  const spread = 12.5 - 2 * turn;
  const sides = [-1, 1].map((side) => {
    // Foreshortens the cheek and eye on the side the doll turns towards: at turn 1 they keep 0.75
    // of their width.
    const narrowing = side > 0 ? 1 - 0.25 * turn : 1;
    // The eye is mirrored for the left side, but the highlights stand outside that flip, so light
    // falls on both eyes from the same side. Shut eyes get none.
    return at(
      { x: side * spread, y: 8 },
      ellipse(side * 4.5, 8.5, 4.8 * narrowing, 2.6, { fill: 0xff8f8f, opacity: doll.girl ? 0.6 : 0.4 }),
      at({ scaleX: side * narrowing }, eye(doll, mood)),
      (mood === "calm" || mood === "fierce") && [
        circle(-1.6, mood === "calm" ? -2.2 : -1, 1.9, { fill: WHITE }),
        circle(1.9, 3.2, 0.9, { fill: WHITE, opacity: 0.9 }),
      ],
    );
  });
  const mark = path("M0-8Q2.6-4 0-1.5Q-2.6-4 0-8", { fill: 0xe8485a });
  return at({ x: 11 * turn }, sides, at({ y: 19 }, mouth(doll, mood)), doll.girl && mark);
}

/** It flows over his chest. */
function beard(color: number, sway: number): Markup {
  const hair = inked(color, 1.1);
  // Sway moves the lower points alone; the beard's roots at x -20 and 20 stay fixed to the cheeks.
  // Moustache and brows follow in the same colour.
  return [
    path(
      `M-20 15Q-22 36 ${sway - 9} 52Q${sway - 5} 60 ${sway + 1} 66Q${sway + 6} 58 ${sway + 11} 51Q23 36 20 15Q10 24 0 22Q-10 24-20 15Z`,
      hair,
    ),
    line(`M-11 26Q-11 38 ${sway - 4} 48M0 25V${56 + sway}M11 26Q11 38 ${sway + 6} 48`, darken(color, 0.25), 1.1, 0.7),
    paired(path("M0 16Q9 13 17 20Q22 25 26 23Q22 32 13 28Q4 25 0 18Z", hair)),
    paired(path("M5-2Q12-10 23-5Q28-1 29 7Q24 1 18 0Q11-2 5-2Z", hair)),
  ];
}

function sheen(color: number, x: number): string {
  const strokes = "M-21-17Q-17-23-11-25M-6-26.5Q1-28 8-26M13-24.5L17-22";
  return at({ x }, line(strokes, lighten(color, 0.45), 2.6, 0.75));
}

function blossom(x: number, y: number, color: number): Markup {
  const petals = times(5, (index) => circle(...polar(x, y, 3.4, index * 72), 2.8, inked(color, 0.8)));
  return [petals, circle(x, y, 1.8, { fill: GOLD })];
}

/** The boy's topknot with its crown and pin, or what the girl wears on both sides. */
function hairdo({ girl, outfit }: Doll, { turn }: View, sway: number): Markup {
  const hair = inked(outfit.hair);
  if (girl) {
    const { root, side } = coiffureOf(outfit.coiffure);
    const [x, y] = root;
    // A design without a side piece, such as loose hair, yields undefined here and draws nothing.
    // The root is given for one side, and paired supplies the other. Turning pulls both roots in
    // by 3 and shifts the pair by 2.
    return side && at({ x: -2 * turn }, paired(at({ x: x - 3 * turn, y }, side(outfit.hair, outfit.sash, sway))));
  }
  return at(
    { x: -6 * turn, y: -33, turn: -10 * turn },
    ellipse(0, -8, 9.5, 9, hair),
    band("M-15-4H15", GOLD, 1.6),
    path("M-8 2L-9-7L-4-5L0-11L4-5L9-7L8 2Z", inked(GOLD, 1.1)),
    circle(0, -3.5, 2.2, inked(outfit.trim, 0.7)),
  );
}

/** The long hair, which hangs behind the body from the front and over it from behind. */
export function tresses({ girl, outfit }: Doll, { turn, fromBehind }: View, pose: Pose): Markup {
  const sway = wave(pose.phase - 0.2) * (1.5 + 2 * pose.wind);
  const hair = inked(outfit.hair);
  if (girl) {
    // The tips trail while the roots at x -29 and 29 hold still. At turn 1 they hang 4 back in
    // still air and 13 back at wind 1.
    const tip = sway - turn * (4 + 9 * pose.wind);
    const locks = `Q${tip - 22} 46 ${tip - 16} 51L${tip - 10} 45Q${tip - 6} 53 ${tip} 55Q${tip + 6} 53 ${tip + 10} 45`;
    const outline = `M-29 0Q-33 26 ${tip - 27} 47${locks}L${tip + 16} 51Q${tip + 22} 46 ${tip + 27} 47Q33 26 29 0Z`;
    return at({ x: -4 * turn, scale: fromBehind ? 0.82 : 1 }, path(outline, hair));
  }
  const ribbon = band(`M0 0Q-24-4-28 16T${-38 + 2 * sway} 44`, outfit.trim, 2.2);
  if (fromBehind) {
    const tail = path(`M-4 0Q-14 22-9 44Q-7 58 ${sway} 72Q3 62 8 56Q15 26 4 0Z`, hair);
    const strand = line("M-2 10Q-6 30-2 50", lighten(outfit.hair, 0.35), 1.4, 0.7);
    const ties = paired(band(`M2 0Q16 14 ${15 + sway} 40`, outfit.trim, 2));
    // From behind the tail leans by 10 at turn 1 even without wind, and by 26 at wind 1. The front
    // view below leans by the wind alone, up to 14.
    return at({ x: -9 * turn, y: -33, turn: sway + turn * (10 + 16 * pose.wind) }, ties, tail, strand);
  }
  const tail = path(`M2-4Q-28-14-33 16Q-35 34 ${-30 + sway} 46Q${-30 + sway} 58 ${-36 + sway} 66Q-16 62-10 40Z`, hair);
  return at({ x: -4 - 4 * turn, y: -37, turn: sway + 14 * pose.wind * turn }, tail, ribbon);
}

export function head(doll: Doll, view: View, pose: Pose): Markup {
  const { headdress } = doll.outfit;
  return [bareHead(doll, view, pose), headdress && at({ x: -2 * view.turn }, headdressArt(headdress))];
}

function bareHead(doll: Doll, view: View, pose: Pose): Markup {
  const { girl, outfit } = doll;
  const { turn, fromBehind } = view;
  const sway = wave(pose.phase - 0.1) * (1 + pose.wind);
  const hair = inked(outfit.hair);
  const skull = ellipse(0, SKULL.y, SKULL.rx, SKULL.ry, hair);
  const flowers = girl && at({ x: -2 * turn }, paired(blossom(22 - 3 * turn, -21, outfit.sash)));
  const crown = hairdo(doll, view, sway);
  // The back view ends here, with no face or fringe. A boy's cheek is painted before the skull, so
  // that just its edge peeps out, and not at all at turn 0.
  if (fromBehind) {
    const cheek = ellipse(4 + 4 * turn, 7, 24, 19, SKIN);
    const parting = line("M0-32Q-17-10-13 18M0-32Q17-10 13 18", darken(outfit.hair, 0.4), 1, 0.6);
    // A girl's side hair goes under the skull, a boy's topknot over it. The front view keeps the
    // same rule.
    return [turn > 0 && !girl && cheek, girl && crown, skull, parting, sheen(outfit.hair, 0), !girl && crown, flowers];
  }
  const face = "M-28-2Q-30 17-16 24Q0 30 16 24Q30 17 28-2Q26-24 0-24T-28-2Z";
  const fringe = girl ? coiffureOf(outfit.coiffure).fringe : BOY_FRINGE;
  const lock = (x: number, side: number) =>
    at({ x, y: -4, scaleX: side, turn: sway }, path("M-3-4Q-4 18-3 34Q6 19 2-4", hair));
  // The fringe is drawn twice with the same shift: first 2.5 lower in a darker skin tone and
  // clipped to the face, as its shadow, then in hair colour over the features. The second clip is
  // 0.6 smaller than the skull all round, which leaves the skull's outline showing. The beard
  // comes last, over everything else.
  return [
    girl && crown,
    skull,
    at({ x: 4 * turn, scaleX: 1 - 0.12 * turn }, path(face, SKIN)),
    clipped(ellipse(3 * turn, 0, 25, 24, {}), at({ x: 8 * turn, y: 2.5 }, path(fringe, { fill: 0xf2bfa8 }))),
    features(doll, view, pose.mood),
    lock(28, 1),
    lock(-27 + 7 * turn, -1),
    clipped(
      ellipse(0, SKULL.y, SKULL.rx - 0.6, SKULL.ry - 0.6, {}),
      at({ x: 8 * turn }, path(fringe, { ...hair, strokeWidth: 1 })),
    ),
    sheen(outfit.hair, 3 * turn),
    !girl && crown,
    flowers,
    !girl && outfit.beard !== undefined && at({ x: 8 * turn }, beard(outfit.beard, sway)),
  ];
}
