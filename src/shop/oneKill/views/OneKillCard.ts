/*
 * Draws one pack as a card with its chest, its title, its goods and the button that buys or claims
 * it. The card keeps no state of the purchase itself: show stores the pack and passes it to
 * PackAction, which holds the button and both stamps, and a tap runs that action for the pack last
 * shown. A card can therefore be reused for another pack by calling show again.
 */
import type { GiftPackTemp } from "@/core/config/rows";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { CENTER, Component, column, group, image, list, type PartsOf, skin } from "@/engine";
import { PackAction } from "@/shop/packs/PackAction";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, goldPanel, ONE_LINE, qualityColor, spacing, stamp } from "@/widgets/theme";
import { boxPicture, getOneKPCenter } from "../oneKillArt";

const itemSkin = skin("OneKillPackItem", () => {
  const item = goodsItem();
  const name = caption({ ...ONE_LINE, maxWidth: 92 });
  return { root: column({ gap: spacing.xs, width: 92 }, item, name), parts: { item, name } };
});

/** One of the goods of a pack, with its name. */
class OneKillPackItem extends BaseItemRenderer<GoodsInfo, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  /**
   * Rewrites both the icon and the name with its quality color, as a renderer may be handed other
   * goods later.
   */
  protected override dataChanged(goods: GoodsInfo): void {
    this.parts.item.data = goods;
    this.parts.name.set({ text: goods.name, textColor: qualityColor(goods.quality) });
  }
}

const cardSkin = skin("OneKillCard", () => {
  const boxImg = image({ width: 184, height: 184 });
  const titleIcon = image();
  const itemList = list({ renderer: OneKillPackItem, horizontal: true, gap: spacing.sm });
  const buyBtn = priceButton(CENTER);
  // Both stamps share the 56 high group with the button and start hidden, so that they do not
  // cover it before the first show.
  const buyImg = stamp("pack_bought", "jade", { ...CENTER, visible: false });
  const takenImg = stamp("claim_taken", "jade", { ...CENTER, visible: false });
  const root = goldPanel(
    { width: 400, padding: spacing.lg, gap: spacing.md, horizontalCenter: 0 },
    boxImg,
    titleIcon,
    group(itemList.set({ horizontalCenter: 0 })),
    group({ height: 56 }, buyBtn, buyImg, takenImg),
  );
  return { root, parts: { boxImg, titleIcon, itemList, buyBtn, buyImg, takenImg } };
});

/** One pack of the series, as a card. */
export class OneKillCard extends Component<PartsOf<typeof cardSkin>> {
  /**
   * Field initializers run after super has returned, which is why this.parts can be used here.
   */
  private readonly action = new PackAction(this.parts.buyBtn, this.parts.buyImg, this.parts.takenImg);
  /**
   * Undefined until the first show; a tap before that does nothing.
   */
  private pack: GiftPackTemp | undefined;

  constructor() {
    super(cardSkin);
    // Bound once, and it reads the pack at the time of the tap. Binding it in show would add one
    // more handler with each redraw.
    this.parts.buyBtn.on("tap", () => {
      if (this.pack) this.action.run(this.pack);
    });
  }

  show(pack: GiftPackTemp, index: number, goods: readonly GoodsInfo[]): void {
    const { boxImg, titleIcon, itemList } = this.parts;
    this.pack = pack;
    // The index counts from 0 and the pictures from 1, so index 0 takes okp_box_1.
    boxImg.source = boxPicture(index + 1);
    // A pack without a price gets the title for 0, the free one.
    titleIcon.source = getOneKPCenter(pack.price ?? 0);
    itemList.items = [...goods];
    this.action.show(pack);
  }
}
