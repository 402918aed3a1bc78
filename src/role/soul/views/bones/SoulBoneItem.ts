/*
 * Draws a suit's row on the shared card skin. The icon and name come from the config row, while
 * the stars and the red point come from the player's state.
 */
import { cardItemSkin, nameCard } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { soulIcons } from "../../soulArt";
import { BONE_EVENTS } from "../../soulEvents";

/** The card of a suit of bones. Its stars are its grade. */
export class SoulBoneItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof cardItemSkin>> {
  constructor() {
    super(cardItemSkin);
    this.parts.wearImg.visible = false;
    // The grade and the red point can change while the card keeps the same row, so new data alone
    // would not renew them.
    this.refreshOn(BONE_EVENTS);
  }

  protected override dataChanged(suit: UpgradeTemp): void {
    const { cardIcon, starView, redPointImg } = this.parts;
    const grade = App.soul.bones.getFetterGrade(suit.sonType);
    cardIcon.source = soulIcons.getSoulCardIcon(suit.icon ?? 0);
    nameCard(this.parts, suit);
    // At grade 0 the stars are hidden; at grade 2 the star view gets 2.
    starView.set({ visible: grade > 0, currStar: grade });
    redPointImg.visible = RedPointUtils.checkOneBoneRP(suit);
  }
}
