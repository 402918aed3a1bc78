/*
 * Draws one entry in the list at the foot of the inheritance page: the companion's card in its
 * quality frame, a count of activated parts, a lock and a red point. Nothing is kept between
 * updates. dataChanged works everything out anew from the entry and App.skgmInherit, and it is
 * asked to run again on the inheritance events, as activations, goods and VIP changes can alter
 * the result.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { alter, CENTER, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { lock, ONE_LINE, outlinedText, qualityArt, qualityFrame, redDot, slotHighlight } from "@/widgets/theme";
import { cardOfEntry, partsOf } from "../InheritState";
import { INHERIT_EVENTS, inheritChecks } from "../redPoints";

const entrySkin = skin("SkgmInheritBItem", () => {
  const frame = qualityFrame(undefined, FILL);
  const cardIcon = iconView({ ...CENTER, width: 92, height: 120 });
  const nameLab = outlinedText({ ...ONE_LINE, left: 4, right: 4, bottom: 4 });
  const lockImg = lock({ left: 4, top: 4 });
  const redPointImg = redDot({ right: 2, top: 2 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group(
      { width: 100, height: 130, touchThrough: false },
      frame,
      cardIcon,
      lockImg,
      nameLab,
      highlight,
      redPointImg,
    ),
    parts: { frame, cardIcon, lockImg, nameLab, redPointImg },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** An entry of the inheritance, with how many of its parts are activated. It may wait for another one. */
export class SkgmInheritBItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof entrySkin>> {
  constructor() {
    super(entrySkin);
  }

  protected override initEvent(): void {
    this.refreshOn(INHERIT_EVENTS);
  }

  protected override dataChanged(entry: UpgradeTemp): void {
    const { frame, cardIcon, lockImg, nameLab, redPointImg } = this.parts;
    const parts = partsOf(entry).map(({ sonType }) => sonType);
    // A part counts as activated from grade 1. With parts graded 1, 0 and 2 the label reads 2/3.
    const active = parts.filter((part) => App.skgmInherit.getPartGrade(part) > 0);
    frame.source = qualityArt(entry.qua ?? 0);
    // The entry is locked while entryBefore still names another one. This must be set before the
    // icon below, which reads lockImg.visible to choose its filter.
    lockImg.visible = App.skgmInherit.entryBefore(entry) !== undefined;
    // The empty filter list matters when the entry is unlocked, since it clears the dark filter of
    // an earlier update.
    cardIcon.set({
      source: IconManager.getShikigamiCard(cardOfEntry(entry)),
      filters: lockImg.visible ? [UIFilter.getDarkFilter()] : [],
    });
    nameLab.text = `${active.length}/${parts.length}`;
    redPointImg.visible = inheritChecks.checkSkgmCCEntryRP(entry);
  }
}
