/*
 * Draws a round gauge from layers of one size: an empty ball, a liquid and a lit picture, with a
 * percentage on top. The progress setter moves only the liquid, so the owner sets the number and
 * the lit picture itself, through the parts.
 */
import { CENTER, Component, group, image, type PartsOf, skin } from "@/engine";
import { BubbleEffect } from "@/widgets/effects/BubbleEffect";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { auraPicture } from "../auraArt";

const SIZE = 220;
const RIM = 15;

const ballSkin = skin("AuraBall", () => {
  const layer = (name: string) => image({ source: auraPicture(name), width: SIZE, height: SIZE });
  const [empty, redImg] = [layer("ball"), layer("full")];
  const liquid = new BubbleEffect();
  liquid.initData();
  liquid.fit(SIZE, RIM);
  const percentNum = pictureNumber({ ...CENTER, font: NumberFont.Percent });
  // The group takes touches over its whole square, not only where a layer is drawn.
  const root = group({ width: SIZE, height: SIZE, touchThrough: false }, empty, liquid, redImg, percentNum);
  return { root, parts: { liquid, redImg, percentNum } };
});

/** A glass ball that fills with what has been collected. */
export class AuraBall extends Component<PartsOf<typeof ballSkin>> {
  constructor() {
    super(ballSkin);
  }

  /** In percent; more than it holds looks full. */
  set progress(percent: number) {
    this.parts.liquid.progress = percent;
  }
}
