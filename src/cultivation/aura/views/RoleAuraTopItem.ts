/*
 * Renders one type in the row at the top of the aura view, with a red dot and, while it is chosen,
 * a highlight, sparks and a short slide. The type decides picture and dot, the selection decides
 * the rest, and the two arrive through separate methods, so neither may rely on the other having
 * run.
 */
import { alter, CENTER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { redDot, slotHighlight } from "@/widgets/theme";
import { auraTypePicture } from "../auraArt";
import type { AuraType } from "../protocol";
import { AURA_EVENTS, auraChecks } from "../redPoints";

const SIZE = 96;
/** The chosen one comes down by so much. */
const SLIDE = 6;

const topItemSkin = skin("RoleAuraTopItem", () => {
  const typeImg = image({ horizontalCenter: 0, verticalCenter: 0, width: 76, height: 76 });
  const dot = redDot({ right: 2, top: 2 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  const sparks = loopingEffect(CENTER);
  // Kept out of the layout so that the slide can move it freely. The root is 102 high against 96
  // here, which leaves room for the 6 it comes down.
  const contentGroup = group({ width: SIZE, height: SIZE, includeInLayout: false }, highlight, sparks, typeImg, dot);
  return {
    root: group({ width: SIZE, height: SIZE + SLIDE, touchThrough: false }, contentGroup),
    parts: { contentGroup, sparks, typeImg, dot },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** The aura or one of its eggs, to choose. */
export class RoleAuraTopItem extends BaseItemRenderer<AuraType, PartsOf<typeof topItemSkin>> {
  constructor() {
    super(topItemSkin);
  }

  protected override initEvent(): void {
    // The dot depends on the player's state too, so it can change while the type stays the same.
    this.refreshOn(AURA_EVENTS);
  }

  protected override selectedChanged(): void {
    const { contentGroup, sparks } = this.parts;
    TweenPlugin.showChosenTween(contentGroup, this.selected, SLIDE);
    // Clearing the key takes the sparks off an item that is no longer chosen.
    sparks.fineKey = this.selected ? EffectData.ty_lizi : undefined;
  }

  protected override dataChanged(type: AuraType): void {
    this.parts.typeImg.source = auraTypePicture(type);
    this.parts.dot.visible = auraChecks.checkRoleAuraRedByType(type);
  }
}
