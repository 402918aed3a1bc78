import { App } from "@/core/App";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { AttrKey } from "@/core/attributes/attributeKeys";
import { image, type PartsOf, row, skin } from "@/engine";
import { NumberView } from "@/widgets/numbers/NumberView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { PHANTOM_ATTR_FONT, phantomArt } from "../phantomArt";

interface PhantomAttr {
  name: AttrKey;
  val: number;
}

const attrItemSkin = skin("PhantomXianAttrItem", () => {
  const iconImg = image({ width: 22, height: 22 });
  const nameImg = image();
  const valueView = new NumberView();
  return { root: row({ height: 32, gap: 2 }, iconImg, nameImg, valueView), parts: { iconImg, nameImg, valueView } };
});

/** An attribute that a card gives: its emblem, its name and how much of it. */
export class PhantomXianAttrItem extends BaseItemRenderer<PhantomAttr, PartsOf<typeof attrItemSkin>> {
  constructor() {
    super(attrItemSkin);
  }

  protected override dataChanged({ name, val }: PhantomAttr): void {
    const { iconImg, nameImg, valueView } = this.parts;
    iconImg.source = phantomArt(`attr_${name}`);
    nameImg.source = phantomArt(`name_${name}`);
    App.bitmapNum.getView(PHANTOM_ATTR_FONT, `a${amountOf(name, val)}`, 0, valueView);
  }
}

/** As the font spells it: "s" stands for seconds, and "b" for per cent. */
function amountOf(name: AttrKey, value: number): string {
  if (name === "henshin_time") return `${value / 1000}s`;
  return AttributeUtil.isBaseAttr(name) ? String(value) : `${value / 10}b`;
}
