import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, group, image, type PartsOf, skin, Tween } from "@/engine";
import { BOX_SIZE, boxPicture } from "../pictures";
import { BoxKind, boxKind } from "../rules";

const SMALL = 0.72;
const SPRING_MS = 120;

const boxSkin = skin("SecretAreaBoxItem", () => {
  const boxImg = image({ ...BOX_SIZE, anchorOffsetX: BOX_SIZE.width / 2, anchorOffsetY: BOX_SIZE.height });
  return { root: group({ width: 0, height: 0 }, boxImg), parts: { boxImg } };
});

/** A box on the way. It stands on its origin. */
export class SecretAreaBoxItem extends BaseUI<PartsOf<typeof boxSkin>> {
  private kind: BoxKind = BoxKind.Small;

  constructor(place: number) {
    super("SecretAreaBoxItem", boxSkin);
    this.kind = boxKind(place);
    this.parts.boxImg.source = boxPicture(this.kind, false);
    this.parts.boxImg.set({ scaleX: this.size, scaleY: this.size });
  }

  showOpenEff(): void {
    const { boxImg } = this.parts;
    const { size } = this;
    boxImg.source = boxPicture(this.kind, true);
    Tween.get(boxImg.set({ scaleY: size * 0.7 }))
      .to({ scaleY: size * 1.15 }, SPRING_MS, Ease.quadOut)
      .to({ scaleY: size }, SPRING_MS, Ease.quadIn);
  }

  private get size(): number {
    return this.kind === BoxKind.Large ? 1 : SMALL;
  }
}
