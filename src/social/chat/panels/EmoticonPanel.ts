/*
 * Shows the emoticons of the selected category and emits the row of the one that is tapped.
 * `initData` makes a button for each category in use, selects the first and fills the grid; later
 * changes of category fill it again through `updataEmoticonView`. Two grids share the scroller,
 * and one is emptied whenever the other is filled. Locked emoticons are emitted too, as
 * ChatInputBar decides whether to unlock, explain or send.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, group, list, type PartsOf, scroller, skin, tileList } from "@/engine";
import { ToggleBtnItem2 } from "@/widgets/buttons/ToggleBtnItem";
import { panel, spacing } from "@/widgets/theme";
import { allEmoticons, categoryOf, checkEmotionTogRP, emoticonDot, emotionSort } from "../emoticons";
import { BigEmotionItemView, EmoticonItemView } from "./EmoticonItemView";

const PANEL_HEIGHT = 300;

declare module "@/engine/events/DisplayEvents" {
  interface DisplayEvents {
    /** An emoticon was chosen, by its first row. */
    emoticonChosen: [emoticon: UpgradeTemp];
  }
}

/** A category of emoticons. Its dot says that one of them can be unlocked. */
export class EmotionTogBtn extends ToggleBtnItem2<number> {
  /**
   * The test is against undefined, so a category numbered 0 still gets its dot. `refreshView`
   * calls the stored check again, because the button may by then stand for another category.
   */
  override readonly checkRedPoint = bindRedPoint(
    this,
    () => this.data !== undefined && checkEmotionTogRP(this.data),
    emoticonDot.events,
  );

  override refreshView(): void {
    this.checkRedPoint();
    this.parts.labelDisplay.text = Language.getString(`chat_emoticons_${this.data}`);
  }
}

const emoticonPanelSkin = skin("EmoticonPanel", () => {
  const categories = list({ renderer: EmotionTogBtn, horizontal: true, requireSelection: true, gap: spacing.sm });
  const cells = tileList({ renderer: EmoticonItemView, columns: 6, gap: 4, lineGap: 4 });
  const bigCells = tileList({ renderer: BigEmotionItemView, columns: 4, gap: 4, lineGap: 4 });
  const viewport = scroller({ flex: 1 }, column({}, cells, bigCells));
  const ground = panel({ left: 0, right: 0, height: PANEL_HEIGHT, touchThrough: false }, categories, viewport);
  return { root: group({ left: 0, right: 0 }, ground), parts: { categories, cells, bigCells, viewport } };
});

/** All emoticons by category. It emits `emoticonChosen`. */
export class EmoticonPanel extends BaseUI<PartsOf<typeof emoticonPanelSkin>> {
  constructor() {
    super("EmoticonPanel", emoticonPanelSkin);
  }

  protected override initData(): void {
    const { categories, cells, bigCells } = this.parts;
    // The set leaves one button for each category that has a listed emoticon. The comparison keeps
    // the order numeric, since a plain sort would put 10 before 2.
    categories.items = [...new Set(allEmoticons().filter(isListed).map(categoryOf))].sort((a, b) => a - b);
    categories.selectedIndex = 0;
    this.addEnginEvent(categories, "change", this.updataEmoticonView);
    for (const shown of [cells, bigCells]) {
      this.addEnginEvent(shown, "itemTap", (index) => {
        const emoticon = shown.items[index];
        if (emoticon) this.emit("emoticonChosen", emoticon);
      });
    }
    // Redrawing the cells brings locks up to date without refilling the grid, so the player's
    // scroll position is kept.
    this.refreshOn(emoticonDot.events, () => {
      for (const cell of this.shownCells) cell.redraw();
    });
    this.updataEmoticonView();
  }

  playTween(): void {
    if (!App.gamesetting.tweenPlay) return;
    for (const cell of this.shownCells) cell.playTween();
  }

  private get shownCells(): EmoticonItemView[] {
    const { cells, bigCells } = this.parts;
    return [...cells.rows, ...bigCells.rows];
  }

  /** The first category has the many small ones. */
  private updataEmoticonView(): void {
    const { categories, cells, bigCells, viewport } = this.parts;
    const category = categories.selectedItem;
    // `filter` makes a new array, so the sorting in place below does not disturb the one from
    // `allEmoticons`.
    const rows = allEmoticons().filter((row) => categoryOf(row) === category && isListed(row));
    // The choice goes by the position of the button, not by the category's number: if the lowest
    // category is 3, that one gets the six columns.
    const [shown, hidden] = categories.selectedIndex === 0 ? [cells, bigCells] : [bigCells, cells];
    // Emptying the other grid keeps cells of the former category out of the scroller and out of
    // `shownCells`.
    hidden.items = [];
    shown.items = rows.sort(emotionSort);
    viewport.scrollV = 0;
  }
}

/**
 * A hidden emoticon is listed once the player has a grade in it or holds at least one of the goods
 * named by `cost`. A row without a cost is looked up as goods 0.
 */
const isListed = (row: UpgradeTemp): boolean =>
  !row.hide ||
  App.chat.getEmoctionGrade(row.sonType) > 0 ||
  App.goods.getCountByTId(Number.parseInt(row.cost ?? "0", 10)) > 0;
