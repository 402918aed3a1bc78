/*
 * Extends the command pop-up with a goods search. Typing filters the list, and a pick writes the
 * id into the order's first field, from which the command text is built.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import { ArrayCollection } from "@/engine";
import { GMOrderPopUi } from "./GMOrderPopUi";

/** For a command whose first value is a goods id, which can be searched for and picked. */
export class GMOrderGoodsPopUi extends GMOrderPopUi {
  constructor() {
    super("GMOrderGoodsPopUi");
  }

  protected override initView(): void {
    const { goodsGroup, searchInput, goodsList } = this.parts;
    goodsGroup.visible = true;
    searchInput.on("change", this.showGoods, this);
    goodsList.on("itemTap", this.pick, this);
    this.showGoods();
  }

  private showGoods(): void {
    const { searchInput, goodsList } = this.parts;
    const wanted = searchInput.text.trim();
    const goods = TemplateManager.getRows("goodstemp").filter(({ nbtype }) => nbtype > 0);
    // Matches name or id in part, so "12" also finds 312, and an empty search finds all.
    const matches = goods.filter(({ name, tid }) => `${name} ${tid}`.includes(wanted));
    goodsList.dataProvider = new ArrayCollection(matches);
  }

  private pick(index: number): void {
    const { goodsList, fieldList } = this.parts;
    const [goodsField] = this.order.fields;
    if (goodsField) goodsField.key = String(goodsList.items[index]?.tid ?? "");
    // The key was changed in the data and not by typing, so the rows must be redrawn to show it.
    for (const fieldRow of fieldList.rows) fieldRow.redraw();
  }
}
