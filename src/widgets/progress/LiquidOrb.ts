/*
 * Draws a round gauge of fixed size, with the liquid over its backing and the figure on top. One
 * assignment to `progress` feeds both the liquid and the figure.
 */
import { CENTER, Component, group, type PartsOf, skin } from "@/engine";
import { BubbleEffect } from "../effects/BubbleEffect";
import { NumberFont } from "../numbers/glyphNames";
import { pictureNumber } from "../numbers/PictureNumber";
import { themeImage } from "../theme";

const SIDE = 90;
const RIM = 6;

const orbSkin = skin("LiquidOrb", () => {
  const bubble = new BubbleEffect();
  const number = pictureNumber({ ...CENTER, font: NumberFont.Percent, scaleX: 0.7, scaleY: 0.7 });
  bubble.initData();
  bubble.fit(SIDE, RIM);
  const root = group({ width: SIDE, height: SIDE }, themeImage("round", { width: SIDE, height: SIDE }), bubble, number);
  return { root, parts: { bubble, number } };
});

/** A ball that fills with liquid, and says how full it is. */
export class LiquidOrb extends Component<PartsOf<typeof orbSkin>> {
  constructor() {
    super(orbSkin);
  }

  /** @param percent In whole numbers. */
  set progress(percent: number) {
    this.parts.bubble.progress = percent;
    // The setter looks up its glyphs in the font of that moment, so the skin has to set the font
    // before any progress arrives.
    this.parts.number.text = `${percent}%`;
  }
}
