/*
 * Lets the player pick the grand prize of the current suit from a list. The standing choice is
 * selected at the start, and confirming sends a new one through `MoonBoxMsgProxy` before the
 * window closes. A row's position in the list and a prize's own `index` are different numbers, so
 * the code converts between them in both directions.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { alter, list, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import {
  checkBox,
  footer,
  heading,
  highlightPlate,
  hint,
  ONE_LINE,
  primaryButton,
  qualityColor,
  rowPlate,
  spacing,
} from "@/widgets/theme";
import { MoonBoxMsgProxy } from "../MoonBoxMsgProxy";
import { type GrandPrize, grandPrizes } from "../rules";

const prizeSkin = skin("MoonBoxBigRewardItem", () => {
  const goodsView = goodsItem();
  const nameTxt = heading({ ...ONE_LINE, flex: 1, textAlign: "left" });
  // The box takes no touches of its own; the row's `selected` state below is what ticks it.
  const chosenBox = checkBox({ touchEnabled: false });
  const root = rowPlate({ gap: spacing.lg }, goodsView, nameTxt, chosenBox);
  return {
    root,
    parts: { goodsView, nameTxt, chosenBox },
    states: { selected: [highlightPlate(root), alter(chosenBox, { selected: true })] },
  };
});

class MoonBoxBigRewardItem extends BaseItemRenderer<GrandPrize, PartsOf<typeof prizeSkin>> {
  constructor() {
    super(prizeSkin);
  }

  protected override dataChanged(prize: GrandPrize): void {
    const { goodsView, nameTxt } = this.parts;
    const goods = GoodsInfo.of(prize);
    goodsView.data = goods;
    nameTxt.set({ text: goods.name, textColor: qualityColor(goods.quality) });
  }
}

const popSkin = skin("MoonBoxBigRewardPopUI", () => {
  const prizeList = list({ renderer: MoonBoxBigRewardItem, gap: spacing.sm });
  const sureBtn = primaryButton("7");
  const frameGroup = popGroup(
    "mb_2",
    { width: 460 },
    hint("mb_3", { textAlign: "center" }),
    prizeList,
    footer(sureBtn),
  );
  return { root: frameGroup, parts: { frameGroup, prizeList, sureBtn } };
});

/** Chooses the grand prize of the suit. */
export class MoonBoxBigRewardPopUI extends BasePopFrame<PartsOf<typeof popSkin>> {
  /**
   * Read once for the suit chosen at creation, so the rows shown and the lookup in `choose` share
   * one array and one order.
   */
  private readonly prizes = grandPrizes(App.mb.getSuitType());

  constructor() {
    super("MoonBoxBigRewardPopUI", popSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.sureBtn, this.choose);
  }

  protected override initData(): void {
    const { prizeList } = this.parts;
    const chosen = App.mb.getCurUpIndex();
    prizeList.items = this.prizes;
    // With prizes of index 2, 5 and 7 and 5 chosen, this selects position 1. If no prize matches,
    // `findIndex` gives -1.
    prizeList.selectedIndex = this.prizes.findIndex(({ index }) => index === chosen);
  }

  private choose(): void {
    const prize = this.prizes[this.parts.prizeList.selectedIndex];
    // A position of -1 finds no prize, so the window stays open and nothing is sent.
    if (!prize) {
      showTip("mb_11");
      return;
    }
    // Confirming the standing choice just closes the window. For a new one the tip follows the
    // sending at once, without waiting for an answer.
    if (prize.index !== App.mb.getCurUpIndex()) {
      MoonBoxMsgProxy.chooseGrandPrize(prize.index);
      showTip("mb_25");
    }
    this.dispose();
  }
}
