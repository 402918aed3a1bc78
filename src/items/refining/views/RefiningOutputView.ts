import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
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
  /** From 1. */
  index: number;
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

  protected override dataChanged({ str, index }: Output): void {
    this.parts.nameTxt.richText = Language.getString(`refining_${index}`);
    this.parts.cellList.items = GoodsInfo.getGoodsInfoByString(str);
  }
}

const outputViewSkin = skin("RefiningOutputView", () => {
  const outputList = list({ renderer: RefiningOutputItem, gap: spacing.md });
  const frameGroup = popGroup("southrelic45", { height: 720 }, scroller(outputList));
  return { root: frameGroup, parts: { frameGroup, outputList } };
});

/** What each material and the lottery yield. */
export class RefiningOutputView extends BasePopFrame<PartsOf<typeof outputViewSkin>> {
  constructor() {
    super("RefiningOutputView", outputViewSkin);
  }

  protected override initData(): void {
    const keys = ConfigManager.instance.getDataByName(ConfigConst.REFINING_PREV) ?? [];
    this.parts.outputList.items = keys.map((key, place) => ({
      str: TemplateManager.getPreviewByKey(key) ?? "",
      index: place + 1,
    }));
  }
}
