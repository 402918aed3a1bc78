/*
 * Draws the card of one body in a list, finding its row by son type and its picture by that row's
 * icon.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { group, type PartsOf, skin } from "@/engine";
import { growthIcons } from "@/fairy/finding/growth/growthArt";
import { FairyTrack } from "@/fairy/finding/protocol";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";

const CARD = { width: 52, height: 66 } as const;

const bodySkin = skin("ExploreBodyItem", () => {
  const cardImg = iconView(CARD);
  return { root: group(CARD, cardImg), parts: { cardImg } };
});

/** One of the hero's bodies, by its son type. */
export class BodyItem extends BaseItemRenderer<number, PartsOf<typeof bodySkin>> {
  constructor() {
    super(bodySkin);
  }

  protected override dataChanged(body: number): void {
    const row = rowOf(FairyTrack.TenBodies, body);
    // The lookup can fail, so growthIcons is asked only when a row exists. A row without an icon
    // asks for card 0.
    this.parts.cardImg.source = row ? growthIcons.getFindTenBodyCard(row.icon ?? 0) : "";
  }
}
