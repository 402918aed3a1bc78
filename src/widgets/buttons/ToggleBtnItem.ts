import { Language } from "@/core/text/Language";
import { BaseItemRenderer } from "../rows/BaseItemRenderer";
import { RED_DOT } from "../theme";
import { BaseTogTweenUtil } from "./BaseTogTweenUtil";
import { subTabItemSkin, type TabItemParts, tabItemSkin } from "./tabItem.skin";

const LAST_POPPING_TAB = 4;

/** A tab of a list that is a tab bar. The first five pop in; subclasses write the label in `refreshView`. */
export class ToggleBtnItem2<Tab> extends BaseItemRenderer<Tab, TabItemParts> {
  private readonly popIn = new BaseTogTweenUtil();
  private isFisrt = true;

  constructor(skin = subTabItemSkin) {
    super(skin);
  }

  /** For `bindRedPoint`, which is given the tab itself. */
  get showRedPoint(): boolean {
    return this.parts.iconDisplay.source === RED_DOT;
  }

  set showRedPoint(isShown: boolean) {
    this.parts.iconDisplay.source = isShown ? RED_DOT : "";
  }

  /** Hook: draws the tab. */
  refreshView(): void {}

  /** Hook: sets the red dot, `iconDisplay`. */
  checkRedPoint(): void {}

  playTween(): void {
    this.popIn.playTween(this.parts.mainGroup);
  }

  /** For subclasses to call at their model's events. */
  protected __infoUpdateHandler(): void {
    this.refreshView();
  }

  protected override dataChanged(): void {
    this.refreshView();
    if (!this.isFisrt || this.itemIndex > LAST_POPPING_TAB) return;
    this.isFisrt = false;
    this.popIn.registerTog(this.parts.mainGroup);
  }
}

/** A tab of a card screen, named after its `index`. */
export class ToggleBtnItem<Tab extends { index: number } = { index: number }> extends ToggleBtnItem2<Tab> {
  constructor() {
    super(tabItemSkin);
  }

  override refreshView(): void {
    if (!this.data) return;
    this.parts.labelDisplay.text = Language.getString(`upgradecard${this.data.index}`);
    this.checkRedPoint();
  }
}
