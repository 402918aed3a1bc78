/*
 * Sets small balls on an ellipse round a centre ball and turns them. One angle, rot, decides every
 * place: turn changes it, asks placeOnRing about each ball and shifts the ball before or behind
 * the centre one. The owner calls fill to hand out the rows and set the first places, and a speed
 * other than 0 then turns the ring frame by frame.
 */
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { GApp } from "@/core/GApp";
import { type Component, type DisplayObject, Group } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { FairyTrack } from "../../protocol";
import { CosmEffect } from "../growthArt";
import { BIG_COSM } from "../protocol";
import { COSMS_IN_RING } from "../rules/steppedTracks";
import { BIG_BALL } from "./balls";
import { placeOnRing, RING } from "./ring";

interface Ball extends Component<{ infoGroup: DisplayObject }> {
  uptemp: UpgradeTemp | undefined;
}

/** What shines behind all balls: there it takes no tap that is meant for one. */
const LIGHTS = [CosmEffect.stars, CosmEffect.bigBall];
/**
 * The top left corner that brings the middle of the ball to the middle of the ring: 200 - 180 / 2
 * = 110.
 */
const CENTRE_BALL = { x: RING.centre - BIG_BALL / 2, y: RING.centre - BIG_BALL / 2 };

/** Six small microcosms that turn round the big one. */
export class CosmRing extends Group {
  /** Degrees for each frame. */
  speed = 0;
  private rot = 0;
  private readonly balls: Ball[];

  constructor(
    makeBall: () => Ball,
    private readonly centre: Ball,
    private readonly fullScale = 1,
  ) {
    super();
    this.set({ width: 2 * RING.centre, height: 2 * RING.centre });
    this.balls = Array.from({ length: COSMS_IN_RING }, makeBall);
    const middle = { x: RING.centre, y: RING.centre };
    for (const key of LIGHTS) this.addChild(loopingEffect({ ...middle, key }));
    for (const ball of [...this.balls, centre]) this.addChild(ball);
    centre.set(CENTRE_BALL);
    GApp.enterFrameMgr.registeEnterFrame(() => this.speed !== 0 && this.turn(this.speed), this);
  }

  /** Gives each ball its row, the small ones in their own order. */
  fill(): void {
    // A row without a sort value counts as 0. If there are fewer rows than balls, the last balls
    // get undefined.
    const rows = rowsOf(FairyTrack.MicroCosms).sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
    for (const [index, ball] of this.balls.entries()) ball.uptemp = rows[index];
    this.centre.uptemp = rowOf(FairyTrack.BigMicroCosm, BIG_COSM);
    // Turning by 0 keeps the angle but places the small balls, which have no place until then even
    // if the ring stands still.
    this.turn(0);
  }

  turn(degrees: number): void {
    // The added 360 keeps the angle from falling below 0 on a turn backwards: 10 - 30 becomes 340.
    this.rot = (this.rot + degrees + 360) % 360;
    for (const [index, ball] of this.balls.entries()) {
      const { x, y, scale, inFront } = placeOnRing((this.rot + (index * 360) / COSMS_IN_RING) % 360, this.fullScale);
      ball.set({ x, y });
      ball.parts.infoGroup.zoom = scale;
      const isInFront = this.getChildIndex(ball) > this.getChildIndex(this.centre);
      // A ball changes its depth only when it passes to the other side. It is already a child, so
      // the last index is length - 1; behind means just above the lights, which hold the lowest
      // indexes.
      if (inFront !== isInFront) this.addChildAt(ball, inFront ? this.children.length - 1 : LIGHTS.length);
    }
  }
}
