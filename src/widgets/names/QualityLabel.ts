/*
 * Colours a name by its quality: the setter derives gradient, fill and outline from the same
 * floored value, so they change together. The constructor starts at `QUALITY_3`, and the two
 * classes differ only in the gradient they use for the rainbow.
 */
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Label, type SlantedGradient } from "@/engine";
import { builder } from "../builder";
import { textStyles } from "../theme";

const RAINBOW = [0xff98dc, 0xffd42a, 0x52ff1a, 0x11aeff];
const FULL_RATIO = 255;

/**
 * Ratios run from 0 to 255 and become offsets from 0 to 1, so 128 gives about 0.5. A colour
 * without a ratio lands at 0.
 */
function rainbow(angle: number, ratios: readonly number[]): SlantedGradient {
  return { angle, stops: RAINBOW.map((color, index) => ({ color, offset: (ratios[index] ?? 0) / FULL_RATIO })) };
}

const LEVEL_RAINBOW = rainbow(0, [64, 128, 192, 255]);
const SLANTED_RAINBOW = rainbow(0.7, [0, 40, 100, 150]);

/** A name in the colour of its `quality`; for `QUALITY_11`, in a rainbow. */
export class QualityLabel extends Label {
  #quality = 0;

  constructor(private readonly rainbowFill = LEVEL_RAINBOW) {
    super();
    Object.assign(this, textStyles.value);
    this.quality = GoodsQuality.QUALITY_3;
  }

  get quality(): number {
    return this.#quality;
  }

  set quality(quality: number) {
    // Floored first, because the rainbow test below is an exact comparison.
    this.#quality = Math.floor(quality);
    const isRainbow = this.#quality === GoodsQuality.QUALITY_11;
    this.gradient = isRainbow ? this.rainbowFill : undefined;
    this.stroke = isRainbow ? 0 : 1;
    this.textColor = GoodsQuality.getColorByQuality(this.#quality);
    this.strokeColor = GoodsQuality.getStrokeByQuality(this.#quality);
  }
}

/** Its rainbow runs at a slant. */
export class QualityLabel2 extends QualityLabel {
  constructor() {
    super(SLANTED_RAINBOW);
  }
}

export const qualityLabel = builder(QualityLabel);
export const slantedQualityLabel = builder(QualityLabel2);
