/*
 * Shows the `albumi` record of a profile as nested lists: the page splits it into series, a series
 * row writes its title and count, and a small cell draws one card. Data flows only downwards, from
 * `preData` through the `items` of each list. Stars come from the profile's record and not from
 * `App.tool`, which the album's own pages ask about the present player. Mixing the two would show
 * the wrong person's progress.
 */
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, group, list, type PartsOf, row, scroller, skin, spacer, tileList } from "@/engine";
import type { ProfilePage, ShownProfile } from "@/social/profile/profileTabs";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { MarkCorner } from "@/widgets/items/typeMarks";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, heading, insetPanel, spacing } from "@/widgets/theme";
import { ALBUM_STARS } from "../albumArt";
import type { CardShown } from "../protocol";

const COLUMNS = 5;

const smallSkin = skin("CollectionSmallItem", () => {
  const item = goodsItem({ size: 66 });
  const starView = generalStarView({ ...ALBUM_STARS, scaleX: 0.5, scaleY: 0.5 });
  return {
    root: column({ width: 78, gap: 2, align: "center" }, item, group({ height: 18 }, starView)),
    parts: { item, starView },
  };
});

/** A card that the player owns. Awakening adds to its stars. */
class CollectionSmallItem extends BaseItemRenderer<CardShown, PartsOf<typeof smallSkin>> {
  constructor() {
    super(smallSkin);
  }

  protected override dataChanged({ mt, st, star, awak }: CardShown): void {
    const card = rowOf(mt, st);
    // `costOf` below needs a row, so a card that the upgrade table doesn't know stops here.
    if (!card) return;
    // The card is drawn as the goods that its first row costs, with a count of 1.
    this.parts.item.data = new GoodsInfo(costOf(card).tid, 1);
    // The picture says what it is, and the mark would hide a part of it.
    this.parts.item.clearTypeIconByDir(MarkCorner.BottomLeft);
    // A card sent with `star` 5 and `awak` 2 shows 7, the same sum as in the player's own album.
    this.parts.starView.currStar = star + awak;
  }
}

interface SeriesShown {
  type: number;
  cards: readonly CardShown[];
}

const seriesSkin = skin("CollectionInfoItem", () => {
  const titleLab = heading();
  const countLab = caption();
  const cardList = tileList({ renderer: CollectionSmallItem, columns: COLUMNS, gap: spacing.xs, justify: "center" });
  return {
    root: insetPanel(row(titleLab, spacer(), countLab), cardList),
    parts: { titleLab, countLab, cardList },
  };
});

class CollectionInfoItem extends BaseItemRenderer<SeriesShown, PartsOf<typeof seriesSkin>> {
  constructor() {
    super(seriesSkin);
  }

  protected override dataChanged({ type, cards }: SeriesShown): void {
    this.parts.titleLab.text = Language.getString(`collection02_${type}`);
    // Counts the cards that were sent; the size of the whole series isn't shown.
    this.parts.countLab.text = Language.getString("collection03", cards.length);
    this.parts.cardList.items = cards;
  }
}

const infoSkin = skin("CollectionInfoView", () => {
  const seriesList = list({ renderer: CollectionInfoItem, gap: spacing.sm });
  return { root: group(FILL, scroller(FILL, seriesList)), parts: { seriesList } };
});

/** Another player's card album. */
export class CollectionInfoView extends BaseUI<PartsOf<typeof infoSkin>> implements ProfilePage {
  constructor() {
    super("CollectionInfoView", infoSkin);
  }

  preData({ info: { basicInfo } }: ShownProfile): void {
    // Integer keys come out in ascending order whatever order they were sent in, so series 1
    // stands before series 3. A missing record gives an empty list.
    const series = Object.entries(basicInfo.albumi ?? {});
    // Object keys are strings, so "2" is turned back into the number 2 that `SeriesShown` asks
    // for.
    this.parts.seriesList.items = series.map(([type, cards]) => ({ type: Number(type), cards }));
  }
}
