/*
 * Shows a signed number that moves by itself from a given point and disposes of itself when its
 * motion has ended. The style chosen from the table settles the path, the tint and the sign. The
 * constructor builds the glyphs, takes the first step and then joins the ticker, which drives the
 * later steps.
 */
import { damageText } from "@/battle/damage/DamageCacheItem";
import { DamageFont } from "@/battle/damage/damageFonts";
import { Motion } from "@/battle/visuals/Motion";
import { App } from "@/core/App";
import { anchorAtCentre, GlyphRow, ticker } from "@/engine";

const SPACING = -8;

/** Swells, and rises. */
const RISE = new Motion({ scale: 0.54 }, [
  { until: 6, by: { scale: 0.15 } },
  { until: 16, set: { scale: 2 } },
  { until: 24, by: { scale: -0.2 } },
  { until: 60, by: { y: -1.5 }, set: { scale: 1 } },
]);

/** Slams down, and falls off to the right or, with -1, to the left. */
const fallTo = (direction: 1 | -1): Motion =>
  new Motion({ scale: 2 }, [
    { until: 12, by: { x: direction, y: -2, scale: -0.1 } },
    { until: 40, by: { x: 2 * direction, y: -1 }, set: { scale: 0.8 } },
    { until: 60, by: { x: 2 * direction, y: 1, alpha: -0.05 } },
  ]);

interface NumberStyle {
  motion: Motion;
  tint: number;
  sign: string;
}

/** What a number on the scene tells of. */
export const Blow = {
  Charge: { motion: fallTo(1), tint: 0xffffff, sign: "-" },
  Extra: { motion: fallTo(-1), tint: 0xffb340, sign: "-" },
  Effect: { motion: RISE, tint: 0x9fe8ff, sign: "-" },
  Skill: { motion: RISE, tint: 0xffe27a, sign: "-" },
  Heal: { motion: RISE, tint: 0x7dff8a, sign: "+" },
} satisfies Record<string, NumberStyle>;

/** A number that flies off a side of the scene. */
export class FlyingNumber extends GlyphRow {
  private tick = 0;

  constructor(
    private readonly style: NumberStyle,
    value: number,
    private readonly from: { x: number; y: number },
  ) {
    super();
    this.setGlyphs(App.bitmapNum.getTextures(DamageFont.Plain, style.sign + damageText(value)), SPACING);
    this.set({ tint: style.tint, ...anchorAtCentre(this) });
    // The first step is taken at once, so that the number has its starting place and scale before
    // the ticker first calls.
    this.step();
    ticker.add(this.step, this);
    // Removal needs the same method and context that were given to add.
    this.own(() => ticker.remove(this.step, this));
  }

  private step(): void {
    // The motion gets tick 0 on the first call and one more on each later call, always with the
    // same starting point.
    if (!this.style.motion.apply(this, this.tick++, this.from.x, this.from.y)) this.dispose();
  }
}
