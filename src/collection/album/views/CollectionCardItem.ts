/*
 * Draws one cell of a series' card list and opens the upgrade popup for its card on a tap.
 * `dataChanged` sets all the parts that depend on the card from the player's present stars, so a
 * cell can be given another card without keeping the look of the last one. The star total decides
 * between the grey and the lit look, and the awakening share of it picks the light. The entrance
 * animation runs at most once in a cell's life.
 */
import { presentOf } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import { isLegendCard } from "@/core/config/cardTypes";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { UIConst } from "@/core/ui/UIConst";
import { CENTER, group, image, type PartsOf, skin } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { ONE_LINE, redDot, textSizes } from "@/widgets/theme";
import { ALBUM_STARS, albumArt, CARD_FIRE, CardLight } from "../albumArt";
import { type AlbumCard, awakeStarsOf, starsOf } from "../albumOwners";
import { CollectionUpgradePop } from "./CollectionUpgradePop";

const CELL = { width: 156, height: 204 } as const;
const CARD = { width: 146, height: 194 } as const;
/**
 * With three cards to a row, these are the cells of the first three rows, at indexes 0 to 8.
 */
const ENTERING = 9;
const PER_ROW = 3;

const cardSkin = skin("CollectionCardItem", () => {
  const cardIcon = iconView({ ...CENTER, ...CARD });
  const plate = image({ ...CENTER, ...CARD, source: albumArt.plate });
  const fire = loopingEffect({ horizontalCenter: 0, bottom: 62 });
  const foot = image({ horizontalCenter: 0, bottom: 5, width: CARD.width, source: albumArt.foot });
  const light = loopingEffect(CENTER);
  const quaImg = qualityBadge({ left: 8, top: 8 });
  const nameLab = qualityLabel({ ...ONE_LINE, left: 10, right: 10, bottom: 12, size: textSizes.body });
  const starView = generalStarView({ ...ALBUM_STARS, horizontalCenter: 0, bottom: 38, scaleX: 0.7, scaleY: 0.7 });
  const redImg = redDot({ right: 4, top: 2 });
  return {
    root: group(
      { ...CELL, touchThrough: false },
      plate,
      cardIcon,
      fire,
      foot,
      light,
      quaImg,
      nameLab,
      starView,
      redImg,
    ),
    parts: { cardIcon, fire, light, quaImg, nameLab, starView, redImg },
  };
});

/** A card of the album: grey until it is owned, then with its stars, which awakening adds to. */
export class CollectionCardItem extends BaseItemRenderer<AlbumCard, PartsOf<typeof cardSkin>> {
  /**
   * Set by the first card that the cell gets and never cleared, so later refreshes don't replay
   * the entrance.
   */
  private hasEntered = false;

  constructor() {
    super(cardSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      // A cell may be tapped before it has data; the empty object then leaves `card` undefined and
      // nothing opens.
      const { card } = this.data ?? {};
      if (card) App.ui.popup(UIConst.COLLECTION, CollectionUpgradePop, null, card.masType, card.sonType);
    });
  }

  protected override dataChanged({ card }: AlbumCard): void {
    const { cardIcon, fire, light, quaImg, nameLab, starView, redImg } = this.parts;
    const awake = awakeStarsOf(card);
    // A card with 5 stars and 2 from awakening shows 7, which is past `ALBUM_STARS.maxStar` and so
    // reaches into the moons.
    const stars = starsOf(card) + awake;
    const { icon = 0, name = "", qua = 0 } = presentOf(card);
    cardIcon.set({
      source: App.tool.getCardPath(card.masType, icon, card.sonType),
      filters: stars > 0 ? [] : [UIFilter.getGrayFilter()],
    });
    // The undefined key matters as much as the others: it takes the light off a cell that showed
    // an owned card before.
    light.key = stars > 0 ? (awake > 0 ? CardLight.Awake : CardLight.Owned) : undefined;
    fire.key = qua === CARD_FIRE.quality ? CARD_FIRE.key : undefined;
    quaImg.show(qua, isLegendCard(card));
    nameLab.set({ text: name, quality: qua });
    starView.set({ visible: stars > 0, currStar: stars });
    redImg.visible = App.tool.getCardItemRp(card.masType, card);
    // The second argument is the row: index 4 gives 1 and index 8 gives 2, while index 9 gets no
    // entrance.
    if (!this.hasEntered && this.itemIndex < ENTERING) {
      TweenPlugin.showListItemTween(this, Math.floor(this.itemIndex / PER_ROW));
    }
    // Set outside the condition, so a cell that starts at index 12 doesn't animate if it later
    // moves to index 3.
    this.hasEntered = true;
  }
}
