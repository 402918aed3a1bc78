/*
 * Lists the stage prizes of one lamp draw in a scrolling pop. LampView opens it with its kind;
 * preData turns the listed prizes into rows, and the row renderer takes the stage number from the
 * position in the list. Their order therefore carries meaning: sorting or filtering them would
 * change both the titles and the dimming.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { ItemRenderer, list, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { bodyText, heading, insetPanel, ONE_LINE, qualityColor, spacing } from "@/widgets/theme";
import { lampLooks } from "../lampKinds";
import type { LampKind } from "../protocol";
import { listedAwards } from "../rules";

/**
 * The kind travels with the prize because a renderer is handed nothing but its row, and needs the
 * kind to find the title key and the state of the draw.
 */
interface StageRow {
  kind: LampKind;
  award: GoodsAmount;
}

const rowSkin = skin("FireLampPrePopItem", () => {
  const titleTxt = heading(ONE_LINE);
  const nameTxt = bodyText(ONE_LINE);
  const goodsView = goodsItem();
  const root = insetPanel(row({ gap: spacing.md }, goodsView, titleTxt, spacer(), nameTxt));
  return { root, parts: { titleTxt, nameTxt, goodsView } };
});

/** The great prize of one stage, dimmed once the stage is past. */
class FireLampPrePopItem extends ItemRenderer<StageRow, PartsOf<typeof rowSkin>> {
  constructor() {
    super(rowSkin);
  }

  /**
   * The index counts from 0 and stages from 1, so index 2 is titled as stage 3. It stays bright
   * while l is 3 and turns gray once l is 4.
   */
  protected override dataChanged({ kind, award }: StageRow): void {
    const { titleTxt, nameTxt, goodsView } = this.parts;
    const { info, stageKey } = lampLooks[kind];
    const stage = this.itemIndex + 1;
    const goods = GoodsInfo.of(award);
    titleTxt.text = Language.getString(stageKey, stage);
    nameTxt.set({ text: goods.name, textColor: qualityColor(goods.quality) });
    goodsView.data = goods;
    goodsView.gray = info().l > stage;
  }
}

const popSkin = skin("FireLampPrePop", () => {
  const itemList = list({ renderer: FireLampPrePopItem, gap: spacing.sm });
  const frameGroup = popGroup("lottery06", scroller({ maxHeight: 620 }, itemList));
  return { root: frameGroup, parts: { frameGroup, itemList } };
});

/** The great prizes of all stages. */
export class FireLampPrePop extends BasePopFrame<PartsOf<typeof popSkin>> {
  constructor() {
    super("FireLampPrePop", popSkin);
  }

  /**
   * Replaces the whole list for the given kind; a kind without configured prizes simply depends on
   * what previewGoods makes of an empty key.
   */
  override preData(kind: LampKind): void {
    this.parts.itemList.items = listedAwards(kind).map((award) => ({ kind, award }));
  }
}
