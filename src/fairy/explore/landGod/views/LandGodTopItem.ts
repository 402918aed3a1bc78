/*
 * Draws one look of the land god as a square head on its quality background, for use as a row of a
 * list. The list's data sets the pictures, LANDGOD_INFO refreshes them, and the selected state
 * only switches the highlight on.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { alter, FILL, group, image, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { qualityArt, redDot, slotHighlight } from "@/widgets/theme";
import { landGodArt } from "../landGodArt";
import { LAND_GOD_EVENTS, landGodChecks } from "../redPoints";

/**
 * Each channel is 0x55, 85 out of 255, so the head darkens evenly and takes on no hue.
 */
const DARK = 0x555555;
const SIZE = { width: 88, height: 88 } as const;

const itemSkin = skin("LandGodTopItem", () => {
  const backImg = image(FILL);
  const headImg = iconView({ width: 76, height: 76, horizontalCenter: 0, verticalCenter: 0 });
  const redImg = redDot({ right: 0, top: 0 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ ...SIZE, touchThrough: false }, backImg, headImg, highlight, redImg),
    parts: { backImg, headImg, highlight, redImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** One of the land god's looks; grey until it is active. */
export class LandGodTopItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.LANDGOD_INFO]);
    // The look is read inside the check and not when binding, because the row has no data yet at
    // that time and may be given another look later. Until then son type 0 is asked for.
    bindRedPoint(
      this.parts.redImg,
      () => landGodChecks.checkLandgodActStypeRP(this.data?.sonType ?? 0),
      LAND_GOD_EVENTS,
    );
  }

  protected override dataChanged({ sonType, icon = 0, qua = 0 }: UpgradeTemp): void {
    const { backImg, headImg } = this.parts;
    backImg.source = qualityArt(qua);
    headImg.source = landGodArt.head(icon);
    // White leaves the head as it is drawn, so an activated look regains its colours without a
    // second picture.
    headImg.tint = App.explore.getLandgodStarBystype(sonType) > 0 ? 0xffffff : DARK;
  }
}
