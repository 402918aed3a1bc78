/*
 * Defines how damage numbers move, as one view class for each kind of movement. The motions are
 * shared constants, which works because each view counts its own ticks. Before a number starts,
 * `initPos` sets the drift that scales the motion's x and y, so one motion can lead to either
 * side.
 */
import { Motion } from "../visuals/Motion";
import { showRandom } from "../visuals/showRandom";
import { type DamageRecord, DamageView2 } from "./DamageView2";

const MINOR_LEVEL = 3;
const CRIT_DRIFT = 0.75;
const SHIKIGAMI_HEAD_START = 80;
const USUAL_SEED = 0.5;
const BIG_SKILL_SPEED = [3.75, 5.25] as const;

const POP = new Motion({ scale: 0.74 }, [
  { until: 6, by: { scale: 0.34 } },
  { until: 8, set: { scale: 0.88 } },
  { until: 10, set: { scale: 2.26 } },
  { until: 12, set: { scale: 1 } },
  { until: 62, by: { y: -1.5 } },
  { until: 72, by: { y: -2, alpha: -0.05 } },
]);

/** Falls from a great size, and drifts up and sideways from `x`. */
function slam(x: number): Motion {
  // `by` adds up tick by tick, so over 60 ticks this moves a number 60 sideways and 105 up, before
  // the view's drift.
  const drift = { x: 1, y: -1.75 };
  return new Motion({ x, scale: 3 }, [
    { until: 12, by: { ...drift, scale: -0.2 } },
    { until: 14, by: { ...drift, scale: 0.05 } },
    { until: 40, by: drift, set: { scale: 0.8 } },
    { until: 60, by: { ...drift, alpha: -0.05 } },
  ]);
}
const SLAM = slam(0);
const SLAM_ASIDE = slam(SHIKIGAMI_HEAD_START);

const FLING = new Motion({ scale: 0.54 }, [
  { until: 6, by: { scale: 0.15 } },
  { until: 16, set: { scale: 2 } },
  { until: 24, by: { scale: -0.2 } },
  { until: 60, by: { x: 1, y: -1 }, set: { scale: 1 } },
]);

const RISE = new Motion({}, [
  { until: 20, by: { y: -1 } },
  { until: 40, by: { y: -1, alpha: -0.05 } },
]);

/** Pops and rises. */
export class DamageCommon extends DamageView2 {
  protected readonly motion = POP;
  protected override readonly level = MINOR_LEVEL;
}

/** Slams down, and drifts away against the blow's factor. */
export class DamageCrit extends DamageView2 {
  protected readonly motion = SLAM;

  protected override initPos({ angleXY = 0 }: DamageRecord): void {
    // A factor of 0, or none, drifts to the right.
    this.driftX = angleXY > 0 ? -CRIT_DRIFT : CRIT_DRIFT;
  }
}

/** Slams down to one side, out of the way of the hero's own numbers. */
export class DamageShikigame extends DamageView2 {
  protected readonly motion = SLAM_ASIDE;

  protected override initPos({ seed = USUAL_SEED }: DamageRecord): void {
    // The drift scales the head start too: a seed of 0.5 starts the number 40 to one side and ends
    // it 70 away.
    this.driftX = showRandom.pick([seed, -seed]);
  }
}

/** Swells, and is flung away. */
export class DamageBigSkill extends DamageView2 {
  protected readonly motion = FLING;

  protected override initPos({ angleXY = 0 }: DamageRecord): void {
    this.driftY = showRandom.between(...BIG_SKILL_SPEED);
    // Keeps the path in line with the blow: a speed of 4 and a factor of 0.5 fling it 144 up and
    // 72 sideways over the last 36 ticks.
    this.driftX = this.driftY * angleXY;
  }
}

/** Rises quietly. */
export class DamageBruise extends DamageView2 {
  protected readonly motion = RISE;
  protected override readonly level = MINOR_LEVEL;
}
