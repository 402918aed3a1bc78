/*
 * Sizes tab buttons to the row and keeps the chosen one in sight. Adding a button or resizing the
 * row leads to `fitButtons`, which sets the widths and the arrows' step before it scrolls. The
 * toggle group holds the tab order, on which the red-dot records and scroll positions rest.
 */
import { Component, type PartsOf } from "@/engine";
import { ARROW_ROOM } from "./FrameEffectTogView.skin";
import type { TabButton } from "./TabButton";
import { TAB_GAP, tabRowSkin } from "./TabRow.skin";

const WIDEST_TAB = 100;
const MOST_AT_ONCE = 5;
const IN_SIGHT_WHEN_SCROLLING = 4;

/** Tab buttons that share the row's width. More than five scroll between arrows, with the selected one in sight. */
export class TabRow extends Component<PartsOf<typeof tabRowSkin>> {
  constructor() {
    super(tabRowSkin);
    const { arrows, btnScroller, btnGroup } = this.parts;
    arrows.regisetScroller(btnScroller);
    btnGroup.on("change", this.revealSelected, this);
    this.on("resize", this.fitButtons, this);
  }

  addButton(button: TabButton): TabButton {
    const { arrows, btnContent, btnGroup } = this.parts;
    btnContent.addChild(button);
    btnGroup.addToggleButton(button);
    // Replaces the whole list, so records stay in tab order. Each reads its tab's icon when asked,
    // not now.
    arrows.regisetRedPoint(btnGroup.buttons.map((tab) => ({ func: () => Boolean(tab.icon) })));
    button.on("redPointChange", arrows.updateRedPoint, arrows);
    button.on("reveal", () => this.reveal(btnGroup.buttons.indexOf(button)));
    this.fitButtons();
    return button;
  }

  clear(): void {
    const { btnContent, btnGroup } = this.parts;
    // Loops over a copy, since removing buttons may change the list.
    for (const button of [...btnGroup.buttons]) btnGroup.removeToggleButton(button);
    btnContent.disposeChildren();
  }

  /**
   * Six tabs in a row 400 wide: (400 - 52) / 4 is 87, less the gap is 81, and `togW` becomes 87.
   */
  private fitButtons(): void {
    const { arrows, btnScroller, btnGroup } = this.parts;
    const scrolls = btnGroup.currButtonNum > MOST_AT_ONCE;
    const inset = scrolls ? ARROW_ROOM : 0;
    const inSight = scrolls ? IN_SIGHT_WHEN_SCROLLING : btnGroup.currButtonNum;
    const width = Math.min(WIDEST_TAB, Math.floor((this.width - 2 * inset) / inSight) - TAB_GAP);
    // A row of width 0 gives -6, or NaN without tabs; the negated test stops both.
    if (!(width > 0)) return;
    btnScroller.set({ left: inset, right: inset });
    for (const button of btnGroup.buttons) button.width = width;
    arrows.togW = width + TAB_GAP;
    this.revealSelected();
  }

  private revealSelected(): void {
    this.reveal(this.parts.btnGroup.selectedIndex);
  }

  /**
   * Scrolls no further than needed. With `togW` 87, index 5 allows 174 to 435, so a scroll of 0
   * becomes 174 and one of 200 stays.
   */
  private reveal(index: number): void {
    const { arrows, btnScroller, btnGroup } = this.parts;
    if (index < 0 || btnGroup.currButtonNum <= MOST_AT_ONCE) return;
    const least = (index + 1 - IN_SIGHT_WHEN_SCROLLING) * arrows.togW;
    btnScroller.scrollH = Math.min(Math.max(btnScroller.scrollH, least), index * arrows.togW);
  }
}
