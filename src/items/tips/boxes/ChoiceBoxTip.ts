/*
 * Offers the parts of a box as a list of choices and sends the chosen one with the request to open
 * it. The rows announce a choice through a global event; this tip stores it and reads it when the
 * box is used.
 */
import { App } from "@/core/App";
import type { GoodsTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { list } from "@/engine";
import { GoodsTipBaseView } from "../goods/GoodsTipBaseView";
import { passesUseChecks } from "../goods/passesUseChecks";
import { TipRequest } from "../protocol";
import type { DescriptionRow } from "../rows/GoodsAttributeRenderer";
import { GoodsManyOpenBoxItem } from "../rows/GoodsManyOpenBoxItem";
import { boxParts } from "../rules";
import { tipSection } from "../tipPieces";

/** The tip of a box from which the player picks one reward. */
export class ChoiceBoxTip extends GoodsTipBaseView {
  /**
   * Goes out as 0 if no row has announced another choice.
   */
  private choice = 0;

  constructor() {
    super("ChoiceBoxTip");
  }

  protected override initView(): void {
    const choices = list({ renderer: GoodsManyOpenBoxItem, gap: 6, useVirtualLayout: false });
    const parts = this.goodsTemp ? boxParts(this.goodsTemp) : [];
    choices.items = parts.map(({ title, previewKey }) => ({ titleStr: title, previewKey }));
    this.addBlock(tipSection("box_choose", choices));
  }

  protected override initEvent(): void {
    super.initEvent();
    this.addGevent(GEvent.MANY_OPEN_BOX_CHANGE, (choice) => {
      this.choice = choice;
    });
  }

  protected override describe(): DescriptionRow[] {
    // The list of choices already shows the contents, so no description rows are needed.
    return [];
  }

  /** One to begin with: the player may want something else from the next. */
  protected override updateUseCount(box: GoodsTemp): void {
    // Fills in a missing or zero count but keeps one already chosen.
    this.currSelectedCount ||= 1;
    super.updateUseCount(box);
  }

  protected override use(box: GoodsInfo, count: number): void {
    // Nothing is sent when the checks fail.
    if (passesUseChecks(box, count)) App.socket.sendArgs(TipRequest.openChoice, box.btype, box.id, count, this.choice);
  }
}
