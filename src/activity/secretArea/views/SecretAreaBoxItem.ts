/*
 * Draws one box of the way and plays its opening. The place given to the constructor settles the
 * kind through boxKind, and the kind then decides the picture, the scale, the light and the burst.
 * The box doesn't move or remove itself; that is up to its owner.
 */
import { App } from "@/core/App";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Ease, group, image, type PartsOf, skin, Tween } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { BOX_SIZE, boxPicture } from "../pictures";
import { BoxKind, boxKind } from "../rules";

const SMALL = 0.72;
const SPRING_MS = 120;

const boxSkin = skin("SecretAreaBoxItem", () => {
  // The anchor is the middle of the bottom edge, 65 across and 120 down, so the box keeps its foot
  // on the ground at any scale.
  const boxImg = image({ ...BOX_SIZE, anchorOffsetX: BOX_SIZE.width / 2, anchorOffsetY: BOX_SIZE.height });
  const light = loopingEffect({ y: -BOX_SIZE.height / 2, scaleX: 1.5, scaleY: 1.5 });
  return { root: group({ width: 0, height: 0 }, light, boxImg), parts: { light, boxImg } };
});

/** A box on the way, which stands on its origin. A large one shines until it is opened. */
export class SecretAreaBoxItem extends BaseUI<PartsOf<typeof boxSkin>> {
  private kind: BoxKind = BoxKind.Small;

  constructor(place: number) {
    super("SecretAreaBoxItem", boxSkin);
    // The kind has to be set first, since size and isLarge below are worked out from it.
    this.kind = boxKind(place);
    this.parts.boxImg.source = boxPicture(this.kind, false);
    this.parts.boxImg.set({ scaleX: this.size, scaleY: this.size });
    this.parts.light.key = this.isLarge ? EffectData.CK_JINKA : undefined;
  }

  showOpenEff(): void {
    const { boxImg, light } = this.parts;
    const { size } = this;
    const burst = this.isLarge ? EffectData.baodian_da : EffectData.JS_BAODIAN_XIAO;
    light.key = undefined;
    // The burst sits halfway up the box as drawn: 60 above the foot for a large one, 43.2 for a
    // small one at scale 0.72.
    this.addChild(App.uiEffFactory.getBurst(burst, 0, (-BOX_SIZE.height * size) / 2));
    boxImg.source = boxPicture(this.kind, true);
    // The box is squashed, springs past its height and settles, in 240 ms altogether. A small one
    // goes from 0.504 to 0.828 and ends at 0.72, the scale it had before.
    Tween.get(boxImg.set({ scaleY: size * 0.7 }))
      .to({ scaleY: size * 1.15 }, SPRING_MS, Ease.quadOut)
      .to({ scaleY: size }, SPRING_MS, Ease.quadIn);
  }

  private get isLarge(): boolean {
    return this.kind === BoxKind.Large;
  }

  private get size(): number {
    return this.isLarge ? 1 : SMALL;
  }
}
