import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { CENTER, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { lock } from "@/widgets/theme";
import { canSendEmoticon } from "../emoticons";

const SIDE = 72;
const LOCKED_ALPHA = 0.45;

const emoticonItemSkin = skin("EmoticonItemView", () => {
  const icon = iconView({ ...CENTER, width: SIDE, height: SIDE });
  const lockImg = lock({ right: 4, bottom: 4, width: 22, height: 22 });
  return { root: group({ width: 78, height: 78, touchThrough: false }, icon, lockImg), parts: { icon, lockImg } };
});

/** An emoticon to send, or to unlock. */
export class EmoticonItemView extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof emoticonItemSkin>> {
  constructor() {
    super(emoticonItemSkin);
  }

  protected override dataChanged(row: UpgradeTemp): void {
    const { icon, lockImg } = this.parts;
    const isOwned = canSendEmoticon(row);
    icon.set({ icon: IconManager.getEmotionIcon(row.sonType), alpha: isOwned ? 1 : LOCKED_ALPHA });
    lockImg.visible = !isOwned;
  }
}
