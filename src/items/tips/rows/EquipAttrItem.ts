/*
 * Draws one extra attribute of a piece from any of three data forms. `dataChanged` tells them
 * apart: an object with `qua` is drawn from its own quality and kind, a number is looked up and
 * shown by its description, and a set bonus is looked up and worded by `setBonusText`. All of them
 * end in `draw`, where the quality decides both star and colour.
 */
import { attrLines, valueText } from "@/core/attributes/attributeLines";
import type { AttributeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsQuality } from "@/core/goods/GoodsQuality";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { qualityColor } from "@/widgets/theme";
import { equipAttrSkin } from "./rows.skin";

const REACHED_COLOR = "#25f545";
const UNREACHED_COLOR = "#6b6c6e";
const ATTRIBUTE_BONUS = 1;

/** An attribute that is yet to be rolled: its quality and its kind. */
interface UnrolledAttr {
  qua: number;
  t: number;
}

/** A bonus of a set, which holds once `grade` reaches `val`. */
interface SetBonus {
  id: number;
  type: number;
  grade: number;
  val: number | string;
  index: number;
}

/** A number is the id of an attribute record. */
export type EquipAttr = number | UnrolledAttr | SetBonus;

/** One extra attribute of a piece, in the colour of its quality. */
export class EquipAttrItem extends BaseItemRenderer<EquipAttr, PartsOf<typeof equipAttrSkin>> {
  constructor() {
    super(equipAttrSkin);
  }

  protected override dataChanged(attr: EquipAttr): void {
    if (typeof attr === "object" && "qua" in attr) {
      this.draw(attr.qua, Language.getString(`equipattr${attr.t}`));
      return;
    }
    const isId = typeof attr === "number";
    const record = TemplateManager.getAttriTempsById(isId ? attr : attr.id);
    if (record) this.draw(record.quality ?? 0, isId ? (record.desc ?? "") : setBonusText(attr, record));
  }

  private draw(quality: number, richText: string): void {
    const hasStar = quality > GoodsQuality.QUALITY_5;
    this.parts.starImg.set({ source: hasStar ? `equip_json.equip_star_${quality}_png` : "", visible: hasStar });
    this.parts.descTxt.set({ richText, textColor: qualityColor(quality) });
  }
}

function setBonusText({ type, grade, val, index }: SetBonus, record: AttributeTemp): string {
  if (type !== ATTRIBUTE_BONUS) return "";
  const [first, ...others] = attrLines(record);
  if (!first) return "";
  // `val` may be text, so its leading integer is compared: with "3", grade 3 counts as reached and
  // grade 2 does not. Text without a leading number gives NaN, which leaves the bonus in the
  // unreached colour.
  const color = grade >= Number.parseInt(String(val), 10) ? REACHED_COLOR : UNREACHED_COLOR;
  // The first attribute's name is passed to the text separately, so only the others carry their
  // names here.
  const amounts = [valueText(first), ...others.map((line) => line.name + valueText(line))].join("　");
  const reach = index > 0 ? Language.getString("saft_reach_1", val) : Language.getString("saft_reach_0");
  return Language.getString("saft_attr", color, first.name, amounts, reach);
}
