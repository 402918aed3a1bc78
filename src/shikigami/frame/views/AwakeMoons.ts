/*
 * Shows a number as a row of looping moons, which are built once and then lit or emptied by the
 * `awakeStar` setter.
 */
import { Group } from "@/engine";
import { builder } from "@/widgets/builder";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { AWAKE_MOON } from "../awakeMoon";

const MAX_MOONS = 5;
const STEP = 16;
const HEIGHT = 20;

/** A shining moon for each awakening of a companion's card. */
export class AwakeMoons extends Group {
  private readonly moons = Array.from({ length: MAX_MOONS }, (_, index) =>
    this.addChild(loopingEffect({ x: (index + 0.5) * STEP, y: HEIGHT / 2, includeInLayout: false })),
  );

  constructor() {
    super();
    this.set({ height: HEIGHT, touchChildren: false });
  }

  set awakeStar(awakeStar: number) {
    // The moons take no part in the layout, so the width is set here for a parent to centre the
    // row: 3 gives 48, and 7 is cut to 80.
    this.set({ visible: awakeStar > 0, width: Math.min(awakeStar, MAX_MOONS) * STEP });
    for (const [index, moon] of this.moons.entries()) moon.key = index < awakeStar ? AWAKE_MOON : undefined;
  }
}

export const awakeMoons = builder(AwakeMoons);
