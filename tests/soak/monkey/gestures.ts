/*
 * Plays random touches at a point of the stage and draws which kind comes next. `pickGesture`
 * weighs the names in `gestures` by `SHARES`, and each gesture sends its touches through the
 * `Pace` it is given, waiting on that same pace between them. Chance comes only from the `Random`
 * passed in.
 */
import { sum } from "@/core/utils/lists";
import { type Point, type Random, TextInput } from "@/engine";
import { currentStage } from "../../driver/page/currentStage";
import type { Pace } from "./Pace";

type Gesture = (spot: Point, pace: Pace, random: Random) => Promise<void>;

const DRAG_MOVES = 4;
const DRAG_REACH = 350;
const MOVE_MS = 17;
/** From a bouncing switch to a leisurely second tap, which lands on a view that is opening, open or closing. */
const DOUBLE_TAP_GAPS_MS = [0, 17, 50, 85, 120, 250] as const;
const HOLD_MS = 900;
const TYPED = ["", "7", "-1", "99999999999", "1.5", "青云", "<b>云</b>"] as const;

export const gestures = {
  async tap({ x, y }, pace, random) {
    // Looked up before the tap, because the tap may change what lies at this point.
    const target = currentStage().touchTargetAt(x, y);
    pace.touch("tap", x, y);
    if (!(target instanceof TextInput)) return;
    target.focus();
    target.enter(random.pick(TYPED));
    target.blur();
  },

  async doubleTap({ x, y }, pace, random) {
    pace.touch("tap", x, y);
    await pace.wait(random.pick(DOUBLE_TAP_GAPS_MS));
    if (random.next() < 0.5) await pace.catchUp();
    pace.touch("tap", x, y);
  },

  async drag({ x, y }, pace, random) {
    const [dx, dy] = [random.between(-DRAG_REACH, DRAG_REACH), random.between(-DRAG_REACH, DRAG_REACH)];
    pace.touch("begin", x, y);
    for (let move = 1; move <= DRAG_MOVES; move++) {
      await pace.wait(MOVE_MS);
      // Counted from the start, not from the last move: with dx = 200 the moves lie at x + 50,
      // 100, 150 and 200, so the last is already where the touch ends.
      pace.touch("move", x + (dx * move) / DRAG_MOVES, y + (dy * move) / DRAG_MOVES);
    }
    pace.touch("end", x + dx, y + dy);
  },

  /** The screen may change under the finger meanwhile. */
  async hold({ x, y }, pace) {
    pace.touch("begin", x, y);
    await pace.catchUp();
    await pace.wait(HOLD_MS);
    pace.touch("end", x, y);
  },
} satisfies Record<string, Gesture>;

export type GestureName = keyof typeof gestures;

const SHARES: Record<GestureName, number> = { tap: 65, doubleTap: 20, drag: 12, hold: 3 };

export function pickGesture(random: Random): GestureName {
  return pickWeighted(Object.keys(gestures) as GestureName[], (name) => SHARES[name], random) ?? "tap";
}

/**
 * Draws a number below the sum of the weights and takes them off in order until it falls below
 * zero. With the shares above, 0.9 gives 90, then 25, 5 and -7, which is `drag`. An item of weight
 * 0 is never picked, and without any weight the answer is undefined.
 */
export function pickWeighted<T>(items: readonly T[], weightOf: (item: T) => number, random: Random): T | undefined {
  const weights = items.map(weightOf);
  let rest = random.next() * sum(weights);
  return items.find((_item, index) => {
    rest -= weights[index] ?? 0;
    return rest < 0;
  });
}
