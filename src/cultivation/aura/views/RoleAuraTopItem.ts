import { App } from "@/core/App";
import { SoundIds } from "@/core/sound/SoundIds";
import { alter, FILL, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { redDot, slotHighlight } from "@/widgets/theme";
import { auraTypePicture } from "../auraArt";
import type { AuraType } from "../protocol";
import { AURA_EVENTS, auraChecks } from "../redPoints";

const SIZE = 96;

const topItemSkin = skin("RoleAuraTopItem", () => {
  const typeImg = image({ horizontalCenter: 0, verticalCenter: 0, width: 76, height: 76 });
  const dot = redDot({ right: 2, top: 2 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ width: SIZE, height: SIZE, touchThrough: false }, highlight, typeImg, dot),
    parts: { typeImg, dot },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** The aura or one of its eggs, to choose. */
export class RoleAuraTopItem extends BaseItemRenderer<AuraType, PartsOf<typeof topItemSkin>> {
  constructor() {
    super(topItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => App.sound.playEff(SoundIds.click_2));
    this.refreshOn(AURA_EVENTS);
  }

  protected override dataChanged(type: AuraType): void {
    this.parts.typeImg.source = auraTypePicture(type);
    this.parts.dot.visible = auraChecks.checkRoleAuraRedByType(type);
  }
}
