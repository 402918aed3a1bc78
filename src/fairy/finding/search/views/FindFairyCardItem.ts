/*
 * Draws one fairy as a card in either of two sizes and turns a tap into a change of tab. The list
 * hands over a fairy with her star, and dataChanged derives picture, name, quality mark, lock and
 * dot from these and her row. The tap is sent as an event, so the card knows nothing of the frame
 * that holds it.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { CENTER, FILL, group, image, type PartsOf, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { lock, ONE_LINE, outlinedText, redDot } from "@/widgets/theme";
import { fairyPicture, getFindFairyCard } from "../../fairyArt";
import { FindFairyTab, isHarmony } from "../../protocol";
import { findFairyChecks } from "../../redPoints";
import { fairyRow } from "../../rules/fairies";

export interface FairyShown {
  fairy: number;
  star: number;
}

const LARGE = { width: 216, height: 288 } as const;
const SMALL = { width: 159, height: 212 } as const;
const HARMONY_NAME = 0xd5ebec;
const USUAL_NAME = 0xffe241;

/**
 * The dot and the lock stay outside contentGroup, so hiding the content leaves them free to show.
 */
export const cardSkin = (id: string, size: { width: number; height: number }) =>
  skin(id, () => {
    const cardImg = image(FILL);
    const nameLab = outlinedText({ ...ONE_LINE, horizontalCenter: 0, bottom: 14 });
    const quaImg = image({ left: 6, top: 4, width: 40, height: 40 });
    const lockImg = lock(CENTER);
    const redPoint = redDot({ right: 2, top: 2 });
    const contentGroup = group(FILL, cardImg, nameLab, quaImg);
    return {
      root: group(size, contentGroup, lockImg, redPoint),
      parts: { cardImg, nameLab, quaImg, lockImg, redPoint, contentGroup },
    };
  });

/**
 * Both skins are made once here and shared by all cards of that size.
 */
const largeSkin = cardSkin("FindFairyCardItem", LARGE);
const smallSkin = cardSkin("FindFairyCardItem2", SMALL);

/** A fairy's card. A tap leads to the page that raises her. */
export class FindFairyCardItem extends BaseItemRenderer<FairyShown, PartsOf<ReturnType<typeof cardSkin>>> {
  /**
   * Lists create their renderers without arguments, so the size comes from this default or from a
   * subclass with its own constructor.
   */
  constructor(skinOfCard = largeSkin) {
    super(skinOfCard);
    this.onTap(this, this.__touchHandler);
  }

  protected override dataChanged({ fairy, star }: FairyShown): void {
    const { cardImg, nameLab, quaImg, lockImg, redPoint, contentGroup } = this.parts;
    const card = fairyRow(fairy);
    // A fairy without a row, or with a hidden one, gets the lock instead of her content. The
    // fields are filled all the same, hence the fallbacks for icon and name.
    const isKnown = card !== undefined && !card.hide;
    // Ten stars make a step, and star 0 shows the first: 0 and 10 give 1, 11 gives 2, 25 gives 3.
    const step = Math.max(1, Math.ceil(star / 10));
    const harmony = isHarmony(fairy);
    contentGroup.visible = isKnown;
    lockImg.visible = !isKnown;
    // The empty list matters: it takes the gray off again when the same card is given a fairy with
    // stars.
    cardImg.set({ source: getFindFairyCard(card?.icon ?? fairy), filters: star > 0 ? [] : [UIFilter.getGrayFilter()] });
    nameLab.set({ text: card?.name ?? "", textColor: harmony ? HARMONY_NAME : USUAL_NAME });
    quaImg.source = fairyPicture(`${harmony ? "hm_" : ""}qua_${step}`);
    redPoint.visible = this.hasDot(fairy);
  }

  /** Hook: a card of another player's has no dot. */
  protected hasDot(fairy: number): boolean {
    return findFairyChecks.checkFindFairyUpgRedBySub(fairy);
  }

  protected __touchHandler(): void {
    if (this.data) DispatcherManager.dispatch(GEvent.TOG_CHANGE, FindFairyTab.Upgrade, this.data.fairy);
  }
}

/** A smaller card, for many. */
export class FindFairyCardItem2 extends FindFairyCardItem {
  constructor() {
    super(smallSkin);
  }
}
