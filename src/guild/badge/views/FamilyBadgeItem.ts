/*
 * Draws one cell of the badge lists from an upgrade row and the guild's current info. The row
 * gives the picture and the quality frame, while `familyInfo` gives ownership and the badge in
 * use, so the same row looks different after a purchase. Selection is a skin state that shows the
 * highlight and needs no code in the class.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { alter, CENTER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { qualityArt, qualityFrame, slotHighlight, tick } from "@/widgets/theme";
import { badgePicture } from "../../model/guildArms";

const badgeSkin = skin("FamilyBadgeItem", () => {
  const frameImg = qualityFrame(undefined, FILL);
  const icon = image({ ...CENTER, width: 64, height: 64 });
  const wornImg = tick({ right: 0, bottom: 0 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ width: 80, height: 80, touchThrough: false }, frameImg, icon, highlight, wornImg),
    parts: { frameImg, icon, wornImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A badge: grey until the guild owns it. */
export class FamilyBadgeItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof badgeSkin>> {
  constructor() {
    super(badgeSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.FAMILY_INFO]);
  }

  /**
   * `bapos` lists the owned badges and falls back to an empty list, so without it the badge stays
   * grey. The tick also needs `isJoin`.
   */
  protected override dataChanged({ sonType, qua }: UpgradeTemp): void {
    const { frameImg, icon, wornImg } = this.parts;
    const { badge, bapos = [] } = App.family.familyInfo;
    frameImg.source = qualityArt(qua ?? 0);
    icon.set({
      source: badgePicture(sonType),
      filters: bapos.includes(sonType) ? [] : [UIFilter.getGrayFilter()],
    });
    wornImg.visible = App.family.isJoin && sonType === badge;
  }
}
