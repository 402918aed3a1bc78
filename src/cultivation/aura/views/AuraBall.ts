import { Component, group, image, type PartsOf, Rectangle, skin } from "@/engine";
import { clamp } from "@/engine/math";
import { NumberView } from "@/widgets/numbers/NumberView";
import { auraPicture } from "../auraArt";

const SIZE = 220;
const FULL = 100;

const ballSkin = skin("AuraBall", () => {
  const layer = (name: string) => image({ source: auraPicture(name), width: SIZE, height: SIZE });
  const [empty, liquid, redImg] = [layer("ball"), layer("liquid"), layer("full")];
  const percentNum = new NumberView();
  const root = group(
    { width: SIZE, height: SIZE, touchThrough: false },
    empty,
    liquid,
    redImg,
    group({ horizontalCenter: 0, verticalCenter: 0 }, percentNum),
  );
  return { root, parts: { liquid, redImg, percentNum } };
});

/** A glass ball that fills with what has been collected. */
export class AuraBall extends Component<PartsOf<typeof ballSkin>> {
  constructor() {
    super(ballSkin);
  }

  /** In percent; more than it holds looks full. */
  set progress(percent: number) {
    const level = (SIZE * clamp(percent, 0, FULL)) / FULL;
    const { liquid } = this.parts;
    liquid.mask = new Rectangle(0, SIZE - level, SIZE, level);
  }
}
