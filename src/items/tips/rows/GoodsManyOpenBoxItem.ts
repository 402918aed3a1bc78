import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { choiceRowSkin } from "./rows.skin";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    MANY_OPEN_BOX_CHANGE: [choice: number];
  }
}

export interface BoxChoiceRow {
  titleStr: string;
  previewKey: string;
}

/** One choice of a box. One row of a list is chosen at a time, the first to begin with. */
export class GoodsManyOpenBoxItem extends BaseItemRenderer<BoxChoiceRow, PartsOf<typeof choiceRowSkin>> {
  constructor() {
    super(choiceRowSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, ({ target }) => {
      // Whoever looks at what another choice holds keeps his own.
      if (!this.parts.awards.contains(target)) this.choose();
    });
    this.addGevent(GEvent.MANY_OPEN_BOX_CHANGE, this.showChoice);
  }

  protected override dataChanged({ titleStr, previewKey }: BoxChoiceRow): void {
    this.parts.titleTxt.richText = titleStr;
    this.parts.awards.goods = previewGoods(previewKey);
    if (this.itemIndex === 0) this.choose();
  }

  private choose(): void {
    DispatcherManager.dispatch(GEvent.MANY_OPEN_BOX_CHANGE, this.itemIndex);
  }

  private showChoice(choice: number): void {
    const isChosen = choice === this.itemIndex;
    this.parts.checkBox.selected = isChosen;
    this.currentState = isChosen ? "chosen" : "";
  }
}
