/*
 * Draws one skill of a world as a list cell with icon, name and red point. The list hands it an
 * upgrade row, but the grade comes from the shared collection state at each drawing, so the cell
 * registers for the world events as well as for new data.
 */
import { slotButton } from "@/advance/shared/views/parts/SlotButton";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { alter, FILL, group, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { slotHighlight } from "@/widgets/theme";
import { worldChecks } from "../redPoints";
import { worldArt } from "../worldArt";
import { WORLD_EVENTS } from "../worldEvents";

const itemSkin = skin("CollectionSecSkillLeftItem", () => {
  // Touch is off on the slot and the root lets none through, so a tap lands on the cell.
  const slot = slotButton({ touchEnabled: false, horizontalCenter: 0, top: 6 });
  const highlight = slotHighlight({ ...FILL, visible: false });
  return {
    root: group({ width: 96, height: 86, touchThrough: false }, highlight, slot),
    parts: { slot },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** A skill among those of its world. */
export class CollectionSecSkillLeftItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn(WORLD_EVENTS);
  }

  protected override dataChanged({ masType, sonType, name = "" }: UpgradeTemp): void {
    const { slot } = this.parts;
    const grade = App.collectionSec.getGradeByMasAndSonType(masType, sonType);
    // Grade 0 passes false for the lit state; grade 1 and above pass true.
    slot.show(worldArt.icon(masType, sonType), name, grade > 0);
    showRedPoint(slot, worldChecks.collectionSecSkillRed(masType, sonType));
  }
}
