/*
 * Shows a popup with one row for each entry of `wishPreviews`: a text coloured by stage above a
 * strip of goods. The popup picks the previews by the draw activity's `p1`, and each row then
 * works out its own wish count and goods from the entry it is given. A link below the list leads
 * on to the odds of the draw.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { column, ItemRenderer, list, type PartsOf, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { bodyText, insetPanel, linkButton, qualityColor, spacing } from "@/widgets/theme";
import { DRAGON_WISH } from "../protocol";
import { growthSteps, type WishPreview, wishPreviews } from "../rules";

/** From the second stage on, a text says how many wishes its dragon takes. */
const FIRST_GROWN = 3;
/**
 * Added to `quality` before `qualityColor` is asked, so an entry of quality 3 asks for colour 5.
 */
const PLAIN_COLOR = 2;

const rowSkin = skin("DragonWishHelpItem", () => {
  const descLab = bodyText();
  const itemData = rewardStrip({ size: 60, justify: "start" });
  return { root: insetPanel(column({ gap: spacing.sm }, descLab, itemData)), parts: { descLab, itemData } };
});

/** What the dragon of one stage can bring. */
export class DragonWishHelpItem extends ItemRenderer<WishPreview, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  protected override dataChanged({ quality, preId }: WishPreview): void {
    const steps = growthSteps(App.dragonwish.activityOf("draw") ?? {});
    // Quality 3 reads `steps[0]` and quality 4 reads `steps[1]`. Below 3 the index is negative and
    // finds nothing, so the text is given 0.
    const wishes = steps[quality - FIRST_GROWN] ?? 0;
    this.parts.descLab.set({
      richText: Language.getString(`dragonwish14_${quality}`, wishes),
      textColor: qualityColor(quality + PLAIN_COLOR),
    });
    this.parts.itemData.goods = App.goods.getGoodsListByPreId(preId);
  }
}

const popSkin = skin("DragonWishHelpPop", () => {
  const itemGroup = list({ renderer: DragonWishHelpItem, gap: spacing.sm });
  const oddsBtn = linkButton("lottery22", { alignSelf: "center" });
  const frameGroup = popGroup("public107", { width: 500, height: 700 }, scroller(itemGroup), oddsBtn);
  return { root: frameGroup, parts: { frameGroup, itemGroup, oddsBtn } };
});

/** What draws and wishes can bring in this edition. */
export class DragonWishHelpPop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("DragonWishHelpPop", popSkin);
  }

  protected override initData(): void {
    const { itemGroup, oddsBtn } = this.parts;
    // `||` rather than `??`, so that a `p1` of 0 falls back to 1 just as a missing activity does.
    itemGroup.items = wishPreviews(App.dragonwish.activityOf("draw")?.p1 || 1);
    this.onTap(oddsBtn, () => App.ui.popup(null, DrawRewardPreviewPop, null, `DRAW_ODDS_${DRAGON_WISH.luckType}`));
  }
}
