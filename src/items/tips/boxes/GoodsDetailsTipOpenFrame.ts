/*
 * Shows what a box gives and what opening it takes, and opens a held one. A box in several parts
 * gets its own block, others get description rows. The cost line is redrawn together with the sell
 * group, from the count then chosen.
 */
import { App } from "@/core/App";
import type { GoodsTemp } from "@/core/config/rows";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { GoodsTemplate } from "@/core/goods/GoodsTemplate";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { colors } from "@/widgets/theme";
import { BTipBoxInfo } from "../blocks/BTipBoxInfo";
import { GoodsTipBaseView } from "../goods/GoodsTipBaseView";
import type { DescriptionRow } from "../rows/GoodsAttributeRenderer";
import { boxParts, keyCost } from "../rules";
import { checkCondValue, getCondValueStr } from "./boxConditions";
import { countToOpen, openBox } from "./openBox";

/** The tip of a box: what it gives, what opening it takes, and for a held one the button that opens it. */
export class GoodsDetailsTipOpenFrame extends GoodsTipBaseView {
  constructor(id = "GoodsDetailsTipOpenFrame") {
    super(id);
  }

  protected override initView(): void {
    const box = this.goodsTemp;
    this.parts.jumpTitle.text = Language.getString("480");
    // The sources stay with the tip's own rows, which can be followed.
    if (box && comesInParts(box)) this.addBlock(new BTipBoxInfo()).goodsTemp = { ...box, outsrc: undefined };
  }

  protected override initTipbg(_box: GoodsTemp): void {
    this.parts.head.goodsInfo = this.goodsData;
  }

  protected override describe(box: GoodsTemp): DescriptionRow[] {
    // `initView` has already added a block for these parts, so rows here would show them twice.
    if (comesInParts(box)) return [];
    const { desc, p9: fixed, p10: random } = box;
    // With one preview or none, the whole description goes into a single row.
    if (!fixed || !random) return [{ title: Language.getString("public162"), content: desc, reward: fixed || random }];
    // "A@B" puts A beside the fixed goods and B beside the random ones. Without an "@" the second
    // text is empty.
    const [fixedText = "", randomText = ""] = desc.split("@");
    return [
      { title: Language.getString("416"), content: fixedText, reward: fixed },
      { title: Language.getString("box_random"), content: randomText, reward: random },
    ];
  }

  protected override updateUseCount(box: GoodsTemp): void {
    // Proposes a count while none is chosen; a later redraw keeps the player's own.
    if (this.heldStack) this.currSelectedCount ||= countToOpen(this.heldStack);
    super.updateUseCount(box);
  }

  protected override updateSellGroup(box: GoodsTemp): void {
    super.updateSellGroup(box);
    this.showOpenCost(box);
  }

  protected override use(stack: GoodsInfo, count: number): void {
    openBox(stack, count, { onLeave: () => this.dispose(), isPriceShown: true });
  }

  /** The keys for the count chosen, or the condition that still keeps it shut; red while the player falls short. */
  private showOpenCost(box: GoodsTemp): void {
    const { costTxt, sellBtn, actionGroup } = this.parts;
    // With the actions hidden there is no count to go by, so the price is that of one box.
    const keys = keyCost(box, actionGroup.visible ? this.currSelectedCount : 1);
    // Where keys are needed, they alone decide here and the condition is not checked. The last
    // argument keeps a mere redraw from popping up a message.
    const isMet = keys ? App.goods.checkCostEnough(keys.tid, keys.count) : checkCondValue(box, this.goodsData, false);
    const condition = isMet ? undefined : getCondValueStr(this.goodsData);
    // A box with neither keys nor an unmet condition ends up without text, and the line is hidden.
    const richText = keys ? keyLine(GoodsInfo.of(keys)) : condition;
    costTxt.set({ richText: richText ?? "", visible: Boolean(richText) });
    costTxt.textColor = isMet ? colors.textSoft : colors.warning;
    // Grey marks an unmet condition. Missing keys turn the line red but leave the button as it is.
    sellBtn.filters = keys || !condition ? [] : [UIFilter.getGrayFilter()];
  }
}

function comesInParts(box: GoodsTemp): boolean {
  return GoodsTemplate.isManyDescAndPreBox(box.tid) && boxParts(box).length > 1;
}

function keyLine({ quality, name, count }: GoodsInfo): string {
  const color = GoodsQuality.getColorStringByQuality(quality);
  return Language.getString("goodstip_6") + Language.getString("goodstip_7", color, name, count);
}
