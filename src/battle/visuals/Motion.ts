import type { DisplayObject } from "@/engine";

export interface Pose {
  x: number;
  y: number;
  scale: number;
  alpha: number;
}

/** What happens on each tick up to and including `until`: the pose takes the values of `set` and changes by `by`. */
export interface Phase {
  until: number;
  set?: Partial<Pose>;
  by?: Partial<Pose>;
}

const AT_REST: Pose = { x: 0, y: 0, scale: 1, alpha: 1 };

/** A short choreography in ticks. Its poses are worked out once, and shared by everything that moves by it. */
export class Motion {
  private readonly poses: Pose[];

  constructor(start: Partial<Pose>, phases: readonly Phase[]) {
    let pose = { ...AT_REST, ...start };
    this.poses = [pose];
    for (const { until, set, by = {} } of phases) {
      while (this.poses.length <= until) {
        pose = {
          x: pose.x + (by.x ?? 0),
          y: pose.y + (by.y ?? 0),
          scale: pose.scale + (by.scale ?? 0),
          alpha: Math.max(0, pose.alpha + (by.alpha ?? 0)),
          ...set,
        };
        this.poses.push(pose);
      }
    }
  }

  /** How far it has gone sideways by its end. */
  get reachX(): number {
    return this.poses.at(-1)?.x ?? 0;
  }

  /** The pose after so many ticks; nothing once the motion is over. */
  at(tick: number): Pose | undefined {
    return this.poses[tick];
  }

  /** Gives a view the pose of a tick, measured from a point. Answers false once the motion is over. */
  apply(view: DisplayObject, tick: number, x = 0, y = 0): boolean {
    const pose = this.at(tick);
    if (!pose) return false;
    view.x = x + pose.x;
    view.y = y + pose.y;
    view.scaleX = view.scaleY = pose.scale;
    view.alpha = pose.alpha;
    return true;
  }
}
