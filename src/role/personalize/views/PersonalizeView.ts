/*
 * Shows a row of title categories with the total power beside it, and below them the title list of
 * the selected category. Choosing a category builds its list asynchronously through the book in
 * titleBookSlot; goods and book events refresh the power, and rebuild the list only when more
 * titles have come to light. Without a book the row is empty and the power is 0.
 */
import { GEvent } from "@/core/events/GEvent";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { FILL, group, list, type PartsOf, row, skin, spacer } from "@/engine";
import { fightView } from "@/widgets/numbers/FightView";
import { page } from "@/widgets/theme";
import { titleBookSlot } from "../titleBookSlot";
import { PersonalizeBtnItem } from "./PersonalizeBtnItem";

const personalizeSkin = skin("PersonalizeView", () => {
  const categoryList = list({ renderer: PersonalizeBtnItem, horizontal: true, requireSelection: true, gap: 8 });
  const power = fightView();
  const titleGroup = group({ flex: 1 });
  return { root: page(row(categoryList, spacer(), power), titleGroup), parts: { categoryList, power, titleGroup } };
});

/** The role frame's title tab: the categories above the titles of the chosen one. */
export class PersonalizeView extends BaseUI<PartsOf<typeof personalizeSkin>> {
  /** How many titles the list has. */
  private listed = 0;

  constructor() {
    super("PersonalizeView", personalizeSkin);
  }

  protected override initEvent(): void {
    this.addEnginEvent(this.parts.categoryList, "change", () => void this.showTitles());
  }

  protected override initData(): void {
    const book = titleBookSlot.get();
    // The items must be set before showTitles below, which works from the selected item.
    this.parts.categoryList.items = book?.categories.map((index) => ({ index })) ?? [];
    if (book) this.refreshOn([book.event, GEvent.GOODS_UPDATE], this.update);
    this.showPower();
    void this.showTitles();
  }

  /** A hidden title comes to light with its item. */
  private update(): void {
    this.showPower();
    // Rebuilds only on growth: with 5 listed, a count of 6 builds a new list, while 5 or fewer
    // leave the present one alone.
    if (this.countTitles() > this.listed) void this.showTitles();
  }

  private countTitles(): number {
    const category = this.parts.categoryList.selectedItem;
    return (category && titleBookSlot.get()?.progress(category.index).shown) ?? 0;
  }

  private showPower(): void {
    this.parts.power.update(titleBookSlot.get()?.power() ?? 0);
  }

  private async showTitles(): Promise<void> {
    const { categoryList, titleGroup } = this.parts;
    const category = categoryList.selectedItem;
    // Stored before the await, so that an update arriving while the list is being built compares
    // against the count already asked for.
    this.listed = this.countTitles();
    const titles = category && (await titleBookSlot.get()?.createList(category.index));
    // The page may have closed or another category been chosen during the await. The late list is
    // then disposed, since nothing else owns it.
    if (!titles || this.disposed || category !== categoryList.selectedItem) {
      titles?.dispose();
      return;
    }
    // The old list goes only once its successor is ready, so the group does not stand empty during
    // the wait.
    titleGroup.disposeChildren();
    titleGroup.addChild(titles.set(FILL));
  }
}
