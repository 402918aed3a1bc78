import { App } from "@/core/App";
import { CENTER, Component, group, type PartsOf, row, skin } from "@/engine";
import { BubbleEffect } from "../effects/BubbleEffect";
import { NumberFont } from "../numbers/glyphNames";
import { NumberView } from "../numbers/NumberView";
import { themeImage } from "../theme";

const SIDE = 90;
const RIM = 6;

const orbSkin = skin("LiquidOrb", () => {
  const bubble = new BubbleEffect();
  const number = new NumberView();
  bubble.initData();
  bubble.fit(SIDE, RIM);
  const root = group(
    { width: SIDE, height: SIDE },
    themeImage("round", { width: SIDE, height: SIDE }),
    bubble,
    row({ ...CENTER, scaleX: 0.7, scaleY: 0.7 }, number),
  );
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
    App.bitmapNum.getView(NumberFont.Percent, `${percent}%`, 0, this.parts.number);
  }
}
