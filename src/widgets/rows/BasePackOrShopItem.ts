import { IconManager } from "@/core/resources/IconManager";
import { BaseListTween } from "../lists/BaseListTween";
import { BaseItemRenderer } from "./BaseItemRenderer";
import { type PackRowParts, packRowSkin } from "./BasePackOrShopItem.skin";

const LAST_SLIDING_ROW = 4;

/** The row of a pack list: title and limit over the rewards and one of buy button, go button and done mark. */
export abstract class BasePackOrShopItem<Pack> extends BaseItemRenderer<Pack, PackRowParts> {
  protected readonly listTween = new BaseListTween(LAST_SLIDING_ROW);

  constructor() {
    super(packRowSkin);
    this.own(() => this.listTween.dispose());
  }

  hideCostICon(): void {
    this.parts.buyBtn.hideSmallIcon();
  }

  setCostIcon(goodsId: number): void {
    this.parts.buyBtn.smallIcon = IconManager.getGoodsSmallIconSrc(goodsId);
  }

  /** Marks a pack that the player has had: a free one as taken, any other as bought. */
  protected showDone(isDone: boolean, isFree = false): void {
    this.parts.hasBuyImg.visible = isDone && !isFree;
    this.parts.hasTakenImg.visible = isDone && isFree;
  }

  /** Lets the row slide in again with its next data. */
  clear(): void {
    this.listTween.isFirst = true;
  }

  protected override initEvent(): void {
    this.onTap(this.parts.buyBtn, this.__buyHandler);
    this.onTap(this.parts.goBtn, this.__goHandler);
  }

  protected override dataChanged(pack: Pack): void {
    this.updateView(pack);
    this.listTween.registerTarget(this, this.itemIndex);
    this.listTween.enterTween();
  }

  protected abstract updateView(pack: Pack): void;

  /** Hook: the buy button was tapped. */
  protected __buyHandler(): void {}

  /** Hook: the go button was tapped. */
  protected __goHandler(): void {}
}
