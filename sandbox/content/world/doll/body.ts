/*
 * Builds a clothed doll as one string of markup from an outfit, a view and a pose. First the
 * outfit is settled for boy or girl; then small functions draw legs, skirt, arms, torso, cape and
 * scarf, and the last one stacks them with the head and hair from the head module. The stacking
 * order depends on whether the doll is seen from behind. Cloth follows the pose's phase, some of
 * it with a lag, and wind widens the sway and drags it backwards when the doll is turned.
 */
import { Sex } from "@/core/utils/StringConst";
import { lighten, mix, WHITE } from "../../art/color";
import { circle, clipped, type Markup, path } from "../../art/svg";
import { at, band, GOLD, INK, inked, line, paired, wave } from "../inking";
import { head, SKIN, tresses } from "./head";
import type { Doll, Outfit } from "./Outfit";
import { ARM_LENGTH, headCentre, type Pose, posed, shoulder, type View } from "./poses";

const BOOT = 0x39365a;

export function dollOf(outfit: Outfit, sex: number): Doll {
  // Every value other than Sex.BOY makes a girl.
  const girl = sex !== Sex.BOY;
  // Her own entries win over the common ones, and a missing hers changes nothing. A boy gets the
  // very object passed in, not a copy.
  return { girl, outfit: girl ? { ...outfit, ...outfit.hers } : outfit };
}

function leg({ girl, outfit }: Doll, { turn }: View, { stride }: Pose, side: number): Markup {
  const step = stride * side;
  const boot = girl ? outfit.trim : BOOT;
  const toe = 5 + 3 * turn;
  // Seen from the front a step lifts the foot, seen from the side it swings the leg. With step -1,
  // turn 0 raises the hip from y -22 to -27 without any swing, while turn 1 leaves it at -22 and
  // turns the leg by 36.
  return at(
    { x: side * (7 - 2 * turn), y: -22 - Math.max(0, -step) * 5 * (1 - turn), turn: -step * 36 * turn },
    path("M-4.5 0V14H4.5V0Z", inked(0xf1eee8, 1.2)),
    path(`M-4.5 12H4.5V16Q${toe + 1} 17 ${toe} 22H-5Z`, inked(boot, 1.3)),
    line(`M-4 21H${toe - 1}`, WHITE, 1.2, 0.8),
  );
}

function arm({ outfit }: Doll, view: View, side: 1 | -1, angle: number): Markup {
  const [x, y] = shoulder(view, side);
  const sleeve = "M-5-1Q0-6 5-1Q6 9 11 21Q2 22-7 18Q-6 8-5-1Z";
  const { plates } = outfit;
  // The arm is drawn hanging down from the shoulder, so an angle of 180 leaves it unturned. The
  // hand comes first and the sleeve over it.
  return at(
    { x, y, turn: angle - 180, scaleX: -side },
    circle(0, ARM_LENGTH, 4.2, SKIN),
    path(sleeve, inked(outfit.robe)),
    path("M-6.6 14Q2 17 9.4 16.6L11 21Q2 22-7 18Z", inked(outfit.trim, 1)),
    plates !== undefined && [
      path("M-9 7Q-10-8 0-8T10 7Q0 12-9 7Z", inked(plates, 1.2)),
      line("M-7.4 3Q0 7 8.4 3", lighten(plates, 0.6), 1.2),
    ],
  );
}

function skirt({ girl, outfit }: Doll, { turn, fromBehind }: View, pose: Pose): Markup {
  const swing = wave(pose.phase) * (0.8 + 1.6 * pose.wind) - 5 * pose.wind * turn;
  const [half, hem] = girl ? [24 - 2 * turn, -8] : [21 - 2 * turn, -12];
  const [left, right] = [swing - half, swing + half];
  const hemline = `M${left} ${hem - 2 * pose.wind}Q${swing} ${hem + 8} ${right} ${hem}`;
  // Begins with the hemline itself, so trim and robe share one edge. For a boy from the front,
  // without wind or swing, it runs from (-21, -12) to (21, -12) and up to a waist 22 wide at y
  // -39.
  const outline = `${hemline}Q${half - 5} -26 11-39H-11Q${5 - half} -26 ${left} ${hem - 2 * pose.wind}Z`;
  const middle = (fromBehind ? -5 : 5) * turn;
  // Reaches down to y 0, past the hem, and relies on the clip to cut it off there. Its middle is
  // reckoned as in the torso, which keeps it in line with the collar.
  const opening = `M${middle} -38L${middle + swing - 9} 0H${middle + swing + 10}Z`;
  return [
    path(outline, inked(outfit.robe)),
    clipped(
      path(outline, {}),
      line(hemline, outfit.trim, 8),
      at({ y: -4.6 }, line(hemline, GOLD, 0.9)),
      line(`M-8-34L${left + 9} ${hem - 3}M8-34L${right - 8} ${hem - 3}`, INK, 0.9, 0.2),
      !fromBehind && path(opening, inked(mix(outfit.trim, WHITE, 0.55), 1)),
    ),
    path(outline, { ...inked(outfit.robe), fill: "none" }),
  ];
}

function torso({ outfit }: Doll, { turn, fromBehind }: View, pose: Pose): Markup {
  const middle = (fromBehind ? -5 : 5) * turn;
  const swing = wave(pose.phase - 0.15) * (1 + 2 * pose.wind) - 6 * pose.wind * turn;
  const collar = [
    path("M-7-56L0-46L7-56Z", { fill: WHITE }),
    band("M-7-56L1-46", outfit.trim, 2.6),
    band("M7-56Q3-47-6-40", outfit.trim, 2.6),
  ];
  const ends = [
    band(`M-1-36Q-4-28 ${swing - 4} -19`, outfit.sash, 2.4),
    band(`M1-36Q4-30 ${swing + 4} -23`, outfit.sash, 2.4),
  ];
  const { plates } = outfit;
  const breastplate = plates !== undefined && [
    path("M-11-55Q-6-51-5-47Q0-43 5-47Q6-51 11-55Q13.5-46 12-39Q0-35-12-39Q-13.5-46-11-55Z", inked(plates, 1.2)),
    line("M-9-42Q0-38 9-42", lighten(plates, 0.6), 1.2),
    !fromBehind && at({ x: middle }, path("M0-49L3.4-45L0-41L-3.4-45Z", inked(outfit.sash, 0.8))),
  ];
  const bow = paired(path("M0-37Q10-46 11-37T0-37Z", inked(outfit.sash, 1.1)));
  return [
    path("M-10-57Q-14-48-12-36H12Q14-48 10-57Z", inked(outfit.robe)),
    !fromBehind && at({ x: middle }, collar),
    breastplate,
    path("M-13-41Q0-38 13-41V-34Q0-31-13-34Z", inked(outfit.sash, 1.2)),
    at({ x: middle }, ends, fromBehind ? bow : circle(0, -36, 3.2, inked(GOLD, 1))),
  ];
}

/** It hangs from the shoulders, and streams behind a runner. */
function cape({ outfit }: Doll, { turn }: View, { phase, wind }: Pose): Markup {
  if (outfit.cape === undefined) return false;
  const sway = wave(phase - 0.2) * (1.5 + 2 * wind);
  // At turn 0 the cape spreads evenly to both sides. At turn 1 and wind 1, with no sway, the edges
  // lie at -51 and -11, so all of the hem streams behind.
  const [left, right] = [sway - 31 - 20 * wind * turn, sway + 31 - 34 * turn - 8 * wind * turn];
  // Written without its leading M, because it continues the cape's outline and is also drawn alone
  // as the trim.
  const hem = `${right} ${-7 - 8 * wind}Q${(left + right) / 2} ${-1 - 10 * wind} ${left} ${-7 - 12 * wind * turn}`;
  return [
    path(`M-10-57H10Q${right * 0.75}-32 ${hem}Q${left * 0.75}-32-10-57Z`, inked(outfit.cape)),
    line(`M${hem}`, outfit.trim, 2.4),
  ];
}

/** The long scarf that floats about a girl's arms. */
function scarf({ outfit }: Doll, { turn }: View, { phase, wind }: Pose): Markup {
  const pull = 10 * wind * turn;
  const end = (x: number, lag: number) => {
    const drift = 3 * wave(phase + lag);
    return `T${x + drift - pull} ${-14 - drift - pull}`;
  };
  // It keeps low on the side of the sword, which screens stack behind the body.
  const course = `M0-58Q-40-64-30-38${end(-40, 0)}M6-40Q22-38 25-26${end(40, 0.3)}`;
  return at({ opacity: 0.9 }, band(course, lighten(outfit.sash, 0.4), 3.4));
}

/** The doll from the feet up, without weapon or wings. */
export function body(doll: Doll, view: View, pose: Pose): string {
  const [x, y] = headCentre(view, pose);
  const hair = at({ x, y }, tresses(doll, view, pose));
  const { fromBehind } = view;
  // Later entries cover earlier ones. From the front, hair and cape go behind everything; from
  // behind, they go over the body. A girl's hair then lies beneath her head, but a boy's tail goes
  // on last, since it is tied at the top of his head.
  return posed(
    view,
    pose,
    !fromBehind && [hair, cape(doll, view, pose)],
    doll.girl && scarf(doll, view, pose),
    [1, -1].map((side) => leg(doll, view, pose, side)),
    skirt(doll, view, pose),
    arm(doll, view, 1, pose.arm),
    torso(doll, view, pose),
    arm(doll, view, -1, pose.freeArm),
    fromBehind && [cape(doll, view, pose), doll.girl && hair],
    at({ x, y }, head(doll, view, pose)),
    fromBehind && !doll.girl && hair,
  );
}
