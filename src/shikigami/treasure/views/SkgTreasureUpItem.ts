/*
 * Draws one fight place of a slot, which may hold a treasure, stand empty or still be locked. The
 * data names only the slot and the place; drawing and tap each look up the treasure in
 * App.shikigami, so that a tap acts on what the place holds at that moment. The tap sends a
 * request and changes nothing on the screen itself.
 */
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { PrivilegeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { CENTER, column, FILL, group, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, lock, ONE_LINE, PLAIN_QUALITY, qualityArt, qualityFrame, textSizes } from "@/widgets/theme";
import { SkgmType, TreasureOp } from "../../model/protocol";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";

const SIDE = 92;

const upItemSkin = skin("SkgTreasureUpItem", () => {
  const backImg = qualityFrame(undefined, FILL);
  const iconImg = iconView({ ...CENTER, width: 70, height: 70 });
  const lockImg = lock(CENTER);
  const nameLab = qualityLabel({ ...ONE_LINE, size: textSizes.caption });
  const condTxt = caption({ textAlign: "center" });
  const place = group({ width: SIDE, height: SIDE }, backImg, iconImg, lockImg);
  return {
    root: column({ width: 140, gap: 4, align: "center", touchThrough: false }, place, nameLab, condTxt),
    parts: { backImg, iconImg, lockImg, nameLab, condTxt },
  };
});

export interface TreasurePlace {
  slot: number;
  /** Opens the place. */
  row: PrivilegeTemp;
}

/** A fight place of a slot: its treasure, which a tap takes out, or what opens it. */
export class SkgTreasureUpItem extends BaseItemRenderer<TreasurePlace, PartsOf<typeof upItemSkin>> {
  constructor() {
    super(upItemSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      // Without data yet, slot 0 and place 0 are looked up. A place that holds nothing sends
      // nothing, so taps on empty places have no effect.
      const { slot = 0, row: place } = this.data ?? {};
      const treasure = App.shikigami.getFightSubByIndex(slot, place?.sonType ?? 0);
      if (treasure) ShikigamiMsgProxy.requseSkgTreaFight(TreasureOp.Remove, treasure, null, slot);
    });
  }

  protected override dataChanged({ slot, row: place }: TreasurePlace): void {
    const { backImg, iconImg, lockImg, nameLab, condTxt } = this.parts;
    // The sonType of the place's row is its number. An empty place yields no treasure row, and the
    // fields below then fall back to plain quality, no icon and the title of the place.
    const treasure = rowOf(SkgmType.Treasure, App.shikigami.getFightSubByIndex(slot, place.sonType));
    const isOpen = PrivilegeHelp.isReachByTemp(place);
    backImg.source = qualityArt(treasure?.qua ?? PLAIN_QUALITY);
    // The icon is that of the item the treasure costs, not the card art used in the lists.
    iconImg.source = treasure ? IconManager.getGoodsIconSrc(costOf(treasure).tid) : "";
    // The lock and the condition text follow the place alone, whatever the lookup of the treasure
    // gave.
    lockImg.visible = !isOpen;
    const title = Language.getString("shikigami_treasure_place", place.sonType);
    nameLab.set({ text: treasure?.name ?? title, quality: treasure?.qua ?? PLAIN_QUALITY });
    // Emptied for an open place, so that the condition does not stay behind once it has been met.
    condTxt.text = isOpen ? "" : PrivilegeHelp.getCondDescByTemp(place);
  }
}
