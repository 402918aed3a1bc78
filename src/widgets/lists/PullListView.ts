/*
 * Shows the current choice on a toggle button and drops a list of all choices below it. `preData`
 * fills both; afterwards the list's selected index is the one source of the choice, read through
 * `data`. Taps on the button or a row open and close the panel, while a change of selection renews
 * the label and is passed on as `change`.
 */
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, ItemRenderer, list, type PartsOf, scroller, skin, toggleButton } from "@/engine";
import { panel, spacing } from "../theme";
import { PULL_ROW_HEIGHT, pullButtonSkin, pullListItemSkin } from "./PullListView.skin";

export interface PullChoice {
  title: string;
}

export class PullListItem extends ItemRenderer<PullChoice, PartsOf<typeof pullListItemSkin>> {
  constructor() {
    super(pullListItemSkin);
  }

  protected override dataChanged({ title }: PullChoice): void {
    this.parts.titleLab.text = title;
  }
}

const ROWS_IN_SIGHT = 6;

const pullListViewSkin = skin("PullListView", () => {
  const togBtn = toggleButton({ ...FILL, skin: pullButtonSkin, pressScale: 1 });
  const itemList = list({ renderer: PullListItem, requireSelection: true });
  const srcGroup = panel(
    { left: 0, right: 0, top: PULL_ROW_HEIGHT + spacing.xs, padding: 6, visible: false, touchThrough: false },
    scroller({ maxHeight: ROWS_IN_SIGHT * PULL_ROW_HEIGHT }, itemList),
  );
  // The height is fixed at one row, so the open panel hangs below the root's own bounds.
  const root = group({ width: 180, height: PULL_ROW_HEIGHT }, togBtn, srcGroup);
  return { root, parts: { togBtn, srcGroup, itemList } };
});

/** A drop-down selector. It emits `change` with the choice in `data`. Add it after whatever it drops over. */
export class PullListView<Choice extends PullChoice = PullChoice> extends BaseUI<PartsOf<typeof pullListViewSkin>> {
  private selectedDatas: readonly Choice[] = [];

  constructor() {
    super("PullListView", pullListViewSkin);
  }

  get data(): Choice | undefined {
    return this.selectedDatas[this.parts.itemList.selectedIndex];
  }

  /** Offers the choices, and takes the first. */
  preData(choices: readonly Choice[]): void {
    // Stored first, since `data` looks the selected index up here. With no choices it finds
    // nothing and the label is blank.
    this.selectedDatas = choices;
    this.parts.itemList.items = choices;
    this.parts.itemList.selectedIndex = 0;
    this.showChoice();
  }

  protected override initEvent(): void {
    const { togBtn, itemList } = this.parts;
    this.addEnginEvent(togBtn, "change", () => this.drop(togBtn.selected));
    // Closes on the tap rather than on `change`, so that picking the row already chosen closes it
    // too.
    this.addEnginEvent(itemList, "itemTap", () => this.drop(false));
    this.addEnginEvent(itemList, "change", () => {
      this.showChoice();
      this.emit("change");
    });
  }

  private drop(open: boolean): void {
    this.parts.togBtn.selected = this.parts.srcGroup.visible = open;
  }

  private showChoice(): void {
    this.parts.togBtn.label = this.data?.title ?? "";
  }
}
