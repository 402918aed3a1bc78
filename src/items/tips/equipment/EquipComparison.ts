/*
 * Shows the head of the worn piece and, below it, a row for the change in power and one for each
 * attribute in the difference. All of it is filled once in the constructor, so comparing other
 * pieces takes a new instance.
 */
import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { attrLines } from "@/core/attributes/attributeLines";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { equipmentAttrs } from "@/core/goods/rules";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { list, type PartsOf, skin } from "@/engine";
import { colors, cssColor } from "@/widgets/theme";
import { BTipEqHeadInfo } from "../blocks/BTipEqHeadInfo";
import { type NamedValue, TipValueRow } from "../rows/TipValueRow";
import { tipSection } from "../tipPieces";

const comparisonSkin = skin("EquipComparison", () => {
  const wornHead = new BTipEqHeadInfo().set({ height: 100 });
  const changes = list({ renderer: TipValueRow, gap: 6 });
  return { root: tipSection("equip_compare", wornHead, changes), parts: { wornHead, changes } };
});

/** The worn piece, and what wearing another in its place would change. */
export class EquipComparison extends BaseUI<PartsOf<typeof comparisonSkin>> {
  constructor(piece: GoodsInfo, worn: GoodsInfo) {
    super("EquipComparison", comparisonSkin);
    // New minus worn, in the same order as the power below: a positive number is a gain from
    // changing.
    const difference = AttributeUtil.multiAttrSubtract(equipmentAttrs(piece), equipmentAttrs(worn));
    this.parts.wornHead.goodsInfo = worn;
    this.parts.changes.items = [
      change(Language.getString("tip_power"), App.goods.calCap(piece) - App.goods.calCap(worn)),
      ...attrLines(difference).map(({ name, shown, isRate }) => change(name, Number(shown), isRate ? "%" : "")),
    ];
  }
}

function change(name: string, amount: number, unit = ""): NamedValue {
  // An unchanged value gets words of its own instead of a zero.
  if (amount === 0) return { name, value: Language.getString("equip_same") };
  // Text key and colour carry the sign, so the number is shown without it: -12 with "%" takes the
  // loss text with "12%".
  const [key, color] = amount > 0 ? ["equip_gain", colors.gain] : ["equip_loss", colors.warning];
  return { name, value: Language.getString(key, cssColor(color), `${Math.abs(amount)}${unit}`) };
}
