import { App } from "@/core/App";
import { StageManager } from "@/core/StageManager";
import { GMath, type XY } from "@/core/utils/GMath";
import { Container, Random } from "@/engine";
import { MovieEffect } from "@/widgets/effects/MovieEffect";
import { ArrowEffect } from "./arrowArt";

/** It sets out 200 pixels from its perch, on a diagonal. */
const APPROACH = 200 * Math.SQRT1_2;
const EASING = 0.2;
const SPARK_SPACING = 20;
const SPARK_DIRECTIONS = 8;

/** A source of its own, so that an arrow changes nothing in a seeded fight. */
const sparkRandom = new Random();

/** The little cloud spirit that flies to the guide arrow, with its trail of sparks. */
export class GuideSprite extends Container {
  private readonly figure = new MovieEffect();
  private lastSpark: XY | undefined;

  constructor(private readonly facesLeft: boolean) {
    super();
    this.set({ includeInLayout: false, touchEnabled: false, touchChildren: false });
    this.addChild(this.figure).set({ scaleX: facesLeft ? -1 : 1 });
    this.figure.play(ArrowEffect.Sprite);
    App.layer.stageTopLayer.addChild(this);
  }

  /** It flies in anew. */
  comeAgain(): void {
    this.lastSpark = undefined;
  }

  /** One frame of its flight to a point of the stage. */
  approach(stagePoint: XY): void {
    const { figure } = this;
    const perch = this.globalToLocal(stagePoint.x, stagePoint.y);
    this.lastSpark ??= this.setOut(perch);
    const distance = GMath.distance(figure.x, figure.y, perch.x, perch.y);
    if (distance < 1) return;

    const share = Math.max(EASING, 1 / distance);
    figure.x += (perch.x - figure.x) * share;
    figure.y += (perch.y - figure.y) * share;
    if (GMath.distance(figure.x, figure.y, this.lastSpark.x, this.lastSpark.y) >= SPARK_SPACING) this.dropSpark();
  }

  /** It comes from behind, and from the middle of the screen's height. */
  private setOut(perch: XY): XY {
    const start = {
      x: Math.trunc(perch.x + (this.facesLeft ? APPROACH : -APPROACH)),
      y: Math.trunc(perch.y + (perch.y < StageManager.stageHeightHalf ? APPROACH : -APPROACH)),
    };
    this.figure.set(start);
    return start;
  }

  private dropSpark(): void {
    this.lastSpark = { x: this.figure.x, y: this.figure.y };
    const spark = this.addChildAt(new MovieEffect(), 0).set(this.lastSpark);
    spark.on("complete", spark.dispose, spark);
    spark.play(ArrowEffect.Spark, 0, 1, sparkRandom.int(1, SPARK_DIRECTIONS));
  }
}
