/*
 * Draws one extra attribute as a star and a text that both follow the quality of its record. The
 * row's data is just the record's id, which dataChanged looks up on each change.
 */
import { ATTR_KEYS } from "@/core/attributes/attributeKeys";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { image, type PartsOf, row, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText } from "@/widgets/theme";

/**
 * Texts above this quality get an outline: 6 has none, 7 has one of 0.5.
 */
const LAST_PLAIN_QUALITY = 6;

const attrItemSkin = skin("MakeEquipAttrItem", () => {
  const parts = { starImg: image({ width: 20, height: 20 }), attrTxt: bodyText({ strokeColor: 0x666666 }) };
  return { root: row({ minWidth: 108, height: 30, gap: 8 }, parts.starImg, parts.attrTxt), parts };
});

/** An extra attribute of a piece, by the id of its record. */
export class MakeEquipAttrItem extends BaseItemRenderer<number, PartsOf<typeof attrItemSkin>> {
  constructor() {
    super(attrItemSkin);
  }

  protected override dataChanged(attrId: number): void {
    // The empty object keeps an unknown id from throwing at the in test below; it ends up with
    // star 0 and a blank text, as does a record with no known attribute key for its text.
    const record = TemplateManager.getAttriTempsById(attrId) ?? {};
    const { quality = 0, desc = "" } = record;
    this.parts.starImg.source = `equip_json.equip_star_${quality}_png`;
    this.parts.attrTxt.set({
      text: ATTR_KEYS.some((key) => key in record) ? desc : "",
      textColor: GoodsQuality.getColorByQuality(quality),
      stroke: quality > LAST_PLAIN_QUALITY ? 0.5 : 0,
    });
  }
}
