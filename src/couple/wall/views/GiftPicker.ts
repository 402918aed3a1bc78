/*
 * Lets the player choose a betrothal gift and shows what it brings and costs. The selection in the
 * gifts list is the only state: kind reads it, and a change event makes updateView look the gift
 * up with giftOf and refill the goods and the cost line. CpReleaseInfoFrame reads kind when it
 * sends and binds its button to the cost part.
 */
import { StaticData } from "@/core/config/StaticData";
import { parseGoodsList } from "@/core/goods/goodsList";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, image, list, type PartsOf, row, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { costLine } from "@/widgets/kit/CostLine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, highlightPlate, insetPanel, ONE_LINE, rowPlate, spacing, valueText } from "@/widgets/theme";
import { coupleArt } from "../../coupleArt";
import { BETROTHAL_TOKEN, giftOf } from "../rules";
import { CpReleaseInfoItem } from "./CpReleaseInfoItem";

const CHOICE = { width: 132, picture: 64 };

const giftChoiceSkin = skin("GiftChoice", () => {
  const giftImg = image({ width: CHOICE.picture, height: CHOICE.picture });
  const nameTxt = valueText({ ...ONE_LINE, maxWidth: CHOICE.width - spacing.lg });
  const plate = rowPlate(
    { width: CHOICE.width, justify: "center" },
    column({ gap: spacing.xs, align: "center" }, giftImg, nameTxt),
  );
  return { root: plate, parts: { giftImg, nameTxt }, states: { selected: [highlightPlate(plate)] } };
});

class GiftChoice extends BaseItemRenderer<number, PartsOf<typeof giftChoiceSkin>> {
  constructor() {
    super(giftChoiceSkin);
  }

  protected override dataChanged(kind: number): void {
    this.parts.giftImg.source = coupleArt(`gift_${kind}`);
    this.parts.nameTxt.text = giftOf(kind)?.name ?? "";
  }
}

const giftPickerSkin = skin("GiftPicker", () => {
  const gifts = list({ renderer: GiftChoice, horizontal: true, requireSelection: true, gap: spacing.sm });
  const goodsList = list({ renderer: CpReleaseInfoItem, horizontal: true, gap: spacing.md });
  const cost = costLine();
  return {
    root: column(
      { gap: spacing.md },
      row({ justify: "center" }, gifts),
      insetPanel({ align: "center" }, caption("cp_gift_brings", ONE_LINE), goodsList),
      cost,
    ),
    parts: { gifts, goodsList, cost },
  };
});

/** The betrothal gifts to choose from, what the chosen one brings to both, and what it takes. */
export class GiftPicker extends BaseUI<PartsOf<typeof giftPickerSkin>> {
  constructor() {
    super("GiftPicker", giftPickerSkin);
    // Object.keys gives strings, while kind and the rows work with numbers, so "2" has to become 2
    // here.
    this.parts.gifts.items = Object.keys(StaticData.BETROTHAL_GIFTS).map(Number);
  }

  get kind(): number {
    // Falls back to 0 when nothing is selected, so callers get a number in either case.
    return this.parts.gifts.selectedItem ?? 0;
  }

  protected override initData(): void {
    this.addEnginEvent(this.parts.gifts, "change", this.updateView);
    // The first drawing doesn't wait for a change event, so the goods and the cost fit the initial
    // selection.
    this.updateView();
  }

  private updateView(): void {
    // A kind without a gift leaves the goods empty and the cost at 0 tokens instead of throwing.
    const { goods = "", tokens = 0 } = giftOf(this.kind) ?? {};
    this.parts.goodsList.items = parseGoodsList(goods);
    this.parts.cost.cost = { tid: BETROTHAL_TOKEN, count: tokens };
  }
}

export const giftPicker = builder(GiftPicker);
