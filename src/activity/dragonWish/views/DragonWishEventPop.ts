import type { TriggerEventRecord } from "@/core/common/protocol";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { row } from "@/engine";
import { FlopLotteryEventItem } from "@/pve/events/views/FlopLotteryEventItem";
import { OnceLotteryEventPop } from "@/pve/events/views/FlopLotteryEventPop";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { ONE_LINE, outlinedText } from "@/widgets/theme";
import { cardFace } from "../rules";

/** Clear of the amount, the tick lies on the icon. */
const ABOVE_EXTRA = 34;

/** A card that may hold two goods: one as an icon, and an amount of the other. */
export class DragonWishEventItem extends FlopLotteryEventItem {
  private readonly extraIcon = smallIcon();
  private readonly extraTxt = outlinedText(ONE_LINE);
  private readonly extraGroup = row(
    { horizontalCenter: 0, bottom: 4, gap: 2, name: "extraGroup", visible: false },
    this.extraIcon,
    this.extraTxt,
  );

  constructor() {
    super();
    // Beneath the back of the card, until that has turned away.
    this.parts.card.addChildAt(this.extraGroup, 0);
    this.parts.getedImg.bottom = ABOVE_EXTRA;
  }

  protected override updateAward({ award2 }: TriggerEventRecord): void {
    const { shown, extra } = cardFace(award2?.[this.itemIndex]);
    if (!shown) return;
    this.parts.goodsView.data = GoodsInfo.of(shown);
    this.extraGroup.visible = extra !== undefined;
    if (!extra) return;
    this.extraIcon.goodsTid = extra.tid;
    this.extraTxt.text = String(extra.count);
  }
}

/** A wish: the dragon lays down its cards, and the player picks one. */
export class DragonWishEventPop extends OnceLotteryEventPop {
  constructor() {
    super("DragonWishEventPop", DragonWishEventItem);
  }
}
