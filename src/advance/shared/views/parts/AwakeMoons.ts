import { Group } from "@/engine";
import { builder } from "@/widgets/builder";
import { type LoopingEffect, loopingEffect } from "@/widgets/effects/LoopingEffect";
import { AWAKE_MOON } from "../../awakeMoon";

const MAX_MOONS = 5;
const STEP = 16;
const HEIGHT = 20;

/** A shining moon for each awakening of a card. */
export class AwakeMoons extends Group {
  /** Few cards have any, so they are made as they are needed. */
  private readonly moons: LoopingEffect[] = [];

  constructor() {
    super();
    this.set({ height: HEIGHT, touchChildren: false });
  }

  set awakeStar(awakeStar: number) {
    const count = Math.min(awakeStar, MAX_MOONS);
    this.set({ visible: count > 0, width: count * STEP });
    while (this.moons.length < count) {
      const place = { x: (this.moons.length + 0.5) * STEP, y: HEIGHT / 2, includeInLayout: false };
      this.moons.push(this.addChild(loopingEffect(place)));
    }
    for (const [index, moon] of this.moons.entries()) moon.key = index < count ? AWAKE_MOON : undefined;
  }
}

export const awakeMoons = builder(AwakeMoons);
