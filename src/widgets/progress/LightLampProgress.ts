import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { Cancel, PartsOf } from "@/engine";
import { builder } from "../builder";
import { lampArt, lampBarSkin } from "./LightLampProgress.skin";

/** The lamps change this far into the bar's slide. */
const LAMP_DELAY_SHARE = 0.1;

/** A bar with a row of lamps: the ten grades within a step of growth. */
export class LightLampProgress extends BaseUI<PartsOf<typeof lampBarSkin>> {
  private cancelLighting: Cancel | undefined;

  constructor() {
    super("LightLampProgress", lampBarSkin);
  }

  set maximum(maximum: number) {
    this.parts.lightProBar.maximum = maximum;
  }

  /** How far the bar is filled. */
  set proVal(value: number) {
    this.parts.lightProBar.value = value;
  }

  /** How many lamps are lit. */
  set value(lit: number) {
    this.cancelLighting?.();
    const delay = this.parts.lightProBar.slideDuration * LAMP_DELAY_SHARE;
    this.cancelLighting = ClockManager.setTimeout(this.light, this, delay, lit);
  }

  set totalWidth(width: number) {
    this.width = width;
  }

  private light(lit: number): void {
    const { lamps } = this.parts;
    for (const [index, lamp] of lamps.entries()) lamp.source = lampArt(index === lamps.length - 1, index < lit);
  }
}

export const lampBar = builder(LightLampProgress);
