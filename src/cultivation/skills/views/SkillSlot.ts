import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { CENTER, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, lock, plusButton, textSizes, themeImage } from "@/widgets/theme";

const SIDE = 72;
const LOCK_SIDE = 36;
/** Makes way for a word below it. */
const RAISED = -9;

/** What unlocks a slot stands within its ring, unless there is room for a sentence below that. */
export const slotSkin = (id: string, iconSide: number, sentence?: { width: number; height: number }) =>
  skin(id, () => {
    const icon = iconView({ ...CENTER, width: iconSide, height: iconSide });
    const addImg = plusButton({ ...CENTER, touchEnabled: false });
    const lockImg = lock({ ...CENTER, verticalCenter: sentence ? 0 : RAISED, width: LOCK_SIDE, height: LOCK_SIDE });
    const place = sentence ? { top: SIDE } : { bottom: 12 };
    const conditionLab = caption({ ...place, left: 0, right: 0, textAlign: "center", size: textSizes.tiny });
    const ring = { horizontalCenter: 0, width: SIDE, height: SIDE };
    return {
      root: group(
        { width: sentence?.width ?? SIDE, height: SIDE + (sentence?.height ?? 0), touchThrough: false },
        group(ring, themeImage("round", CENTER), icon, addImg, lockImg),
        conditionLab,
      ),
      parts: { icon, addImg, lockImg, conditionLab },
    };
  });

/** A round place for a skill that is worn. */
export abstract class SkillSlot<T> extends BaseItemRenderer<T, PartsOf<ReturnType<typeof slotSkin>>> {
  /** @param condition What unlocks the slot, if it is locked. */
  protected show(skill: UpgradeTemp | undefined, condition?: string): void {
    const { icon, addImg, lockImg, conditionLab } = this.parts;
    const isLocked = condition !== undefined;
    icon.source = skill ? IconManager.getSkillIconByIcon(skill.icon ?? 0) : "";
    addImg.visible = !skill && !isLocked;
    lockImg.visible = conditionLab.visible = isLocked;
    conditionLab.text = condition ?? "";
  }
}
