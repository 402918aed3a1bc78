/*
 * Lists goods under headings, one block for each preview key. preData receives the keys and the
 * beginning of the heading keys, initData pairs each key with a numbered heading, and the list's
 * renderer turns each pair into a title and a grid of goods cells.
 */
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, ItemRenderer, list, type PartsOf, scroller, skin, tileList } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { GoodsItemRenderer } from "@/widgets/items/GoodsItemRenderer";
import { heading, spacing } from "@/widgets/theme";

interface Output {
  /** A goods text. */
  str: string;
  /** The text key of what yields it. */
  name: string;
}

const outputItemSkin = skin("RefiningOutputItem", () => {
  const nameTxt = heading();
  const cellList = tileList({ renderer: GoodsItemRenderer, columns: 5, gap: spacing.sm });
  return { root: column({ gap: spacing.xs }, nameTxt, cellList), parts: { nameTxt, cellList } };
});

class RefiningOutputItem extends ItemRenderer<Output, PartsOf<typeof outputItemSkin>> {
  constructor() {
    super(outputItemSkin);
  }

  /**
   * One text holds the whole set of goods; it is parsed here into the data of the cells.
   */
  protected override dataChanged({ str, name }: Output): void {
    this.parts.nameTxt.richText = Language.getString(name);
    this.parts.cellList.items = GoodsInfo.getGoodsInfoByString(str);
  }
}

const outputViewSkin = skin("RefiningOutputView", () => {
  const outputList = list({ renderer: RefiningOutputItem, gap: spacing.md });
  const frameGroup = popGroup("southrelic45", { height: 720 }, scroller(outputList));
  return { root: frameGroup, parts: { frameGroup, outputList } };
});

/** What each material of a furnace and its lottery yield: preview keys, and what the text keys of their names begin with. */
export class RefiningOutputView extends BasePopFrame<PartsOf<typeof outputViewSkin>> {
  private keys: readonly string[] = [];
  private names = "";

  constructor() {
    super("RefiningOutputView", outputViewSkin);
  }

  /**
   * initData builds the rows from these two, so they must be set before it.
   */
  override preData(keys: readonly string[] = [], names: string): void {
    this.keys = keys;
    this.names = names;
  }

  protected override initData(): void {
    // The place in the list decides the heading: with the beginning refining_, the third key gets
    // refining_3. Reordering the keys therefore puts goods under another name. A key without a
    // preview keeps its row, so the numbers after it do not shift.
    this.parts.outputList.items = this.keys.map((key, place) => ({
      str: TemplateManager.getPreviewByKey(key) ?? "",
      name: `${this.names}${place + 1}`,
    }));
  }
}
