import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { CENTER, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, lock, plusButton, textSizes, themeImage } from "@/widgets/theme";

const LOCK_SIDE = 36;

export const slotSkin = (id: string, side: number, iconSide: number) =>
  skin(id, () => {
    const icon = iconView({ ...CENTER, width: iconSide, height: iconSide });
    const addImg = plusButton({ ...CENTER, touchEnabled: false });
    const lockImg = lock({ horizontalCenter: 0, top: 8, width: LOCK_SIDE, height: LOCK_SIDE });
    const conditionLab = caption({ left: 0, right: 0, bottom: 4, textAlign: "center", size: textSizes.tiny });
    return {
      root: group(
        { width: side, height: side, touchThrough: false },
        themeImage("round", CENTER),
        icon,
        addImg,
        lockImg,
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
