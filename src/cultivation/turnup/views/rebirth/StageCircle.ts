import { App } from "@/core/App";
import { rebirthRow } from "@/core/player/rebirth";
import { Group } from "@/engine";
import type { MovieEffect } from "@/widgets/effects/MovieEffect";
import { isPeakGrade, litPointsOf } from "../../rules/rebirth";
import { TurnupEffect } from "../../turnupArt";

/** Round the figure: the outer two are for the longer stages of the peak. */
const PLACES = [
  [12, 200],
  [48, 84],
  [165, 12],
  [282, 84],
  [318, 200],
] as const;
const OUTER: readonly number[] = [0, 4];

/** A light for each step of the stage, lit as far as the player has come. */
export class StageCircle extends Group {
  private readonly points: readonly MovieEffect[];

  constructor() {
    super();
    this.points = PLACES.map(([x, y]) => this.addChild(App.uiEffFactory.getMovieEffect().set({ x, y })));
  }

  show(grade: number): void {
    const isPeak = isPeakGrade(grade);
    const first = isPeak ? 0 : 1;
    const lit = litPointsOf(rebirthRow(grade));
    for (const [index, point] of this.points.entries()) {
      const isLit = grade > 0 && index >= first && index < first + lit;
      point.visible = isPeak || !OUTER.includes(index);
      point.play(isLit ? TurnupEffect.SX_GUANGQIU : TurnupEffect.SX_GUANGQIUHUI);
    }
  }
}
