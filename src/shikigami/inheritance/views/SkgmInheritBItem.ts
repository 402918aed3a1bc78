import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { alter, CENTER, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, outlinedText, qualityArt, qualityFrame, redDot, slotHighlight } from "@/widgets/theme";
import { cardOfEntry, partsOf } from "../InheritState";
import { INHERIT_EVENTS, inheritChecks } from "../redPoints";

const entrySkin = skin("SkgmInheritBItem", () => {
  const frame = qualityFrame(undefined, FILL);
  const cardIcon = iconView({ ...CENTER, width: 92, height: 120 });
  const nameLab = outlinedText({ ...ONE_LINE, left: 4, right: 4, bottom: 4 });
  const redPointImg = redDot();
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ width: 100, height: 130, touchThrough: false }, frame, cardIcon, nameLab, highlight, redPointImg),
    parts: { frame, cardIcon, nameLab, redPointImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** An entry of the inheritance, with how many of its parts are activated. */
export class SkgmInheritBItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof entrySkin>> {
  constructor() {
    super(entrySkin);
  }

  protected override initEvent(): void {
    this.refreshOn(INHERIT_EVENTS);
  }

  protected override dataChanged(entry: UpgradeTemp): void {
    const { frame, cardIcon, nameLab, redPointImg } = this.parts;
    const parts = partsOf(entry).map(({ sonType }) => sonType);
    const active = parts.filter((part) => App.skgmInherit.getPartGrade(part) > 0);
    frame.source = qualityArt(entry.qua ?? 0);
    cardIcon.source = IconManager.getShikigamiCard(cardOfEntry(entry));
    nameLab.text = `${active.length}/${parts.length}`;
    redPointImg.visible = parts.some(inheritChecks.checkSkgmCCPartRP);
  }
}
