/*
 * Sets up the making of equipment: one row per tier with its cost, the pieces that may result and
 * the extra attributes they may carry, plus the screen's picture and texts. Mapping the tiers also
 * fills `attrtemp` with the records that the rows refer to, so both have to be exported together.
 * The picture puts the forge's hall and anvil behind a blade and a hammer.
 */
import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { AttributeTemp } from "@/core/config/rows";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { formatGoodsList } from "@/core/goods/goodsList";
import { BagJump } from "@/items/bag/BagTab";
import { SmeltGoods } from "@/items/bag/rules";
import { MAKE_SWITCH } from "@/items/make/protocol";
import type { MakeTemp } from "@/items/make/rules";
import { shades } from "../art/color";
import { glow } from "../art/filters";
import { emblem } from "../art/icon";
import { atResolution, picture, place } from "../art/picture";
import { defineContent, rowsBy } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { defineFunctions } from "../core/defineFunctions";
import { effortOf, TIERS } from "../core/goods/equipmentTiers";
import { equipmentId } from "../core/goods/sampleGoods";
import { atChapter } from "../core/privilegeRows";
import { anvil, hall } from "./forging/pictures";

const FIRST_ATTR_ID = 30810000;
/**
 * The weights add up to 100, so each reads as a percentage within a part: 60, 35 and 5.
 */
const QUALITY_WEIGHTS = { 4: 60, 5: 35, 6: 5 };
/**
 * The third number is the value before it is scaled by the tier's strength.
 */
const EXTRAS: [key: keyof AttrValues, name: string, value: number, quality: number][] = [
  ["hp", "生命", 60, 6],
  ["def", "防御", 3, 6],
  ["atk", "攻击", 6, 7],
  ["crit", "暴击", 8, 8],
];

const attrtemp: Record<number, AttributeTemp> = {};

const rows = TIERS.map(({ needgrade, step, strength }, index): MakeTemp => {
  const tier = index + 1;
  // Here `place` is the position in `EXTRAS` and hides the imported drawing function of that name.
  const attrs = EXTRAS.map(([key, name, base, quality], place) => {
    // Each tier has a block of 100 ids: the fourth extra of tier 2 gets 30810000 + 200 + 3 =
    // 30810203.
    const id = FIRST_ATTR_ID + tier * 100 + place;
    // Rounded before use, so the record and its description show the same number. At a strength of
    // 1.5, a base of 3 becomes 4.5 and is stored as 5.
    const value = Math.round(base * strength);
    attrtemp[id] = attributeRecord({ [key]: value, quality, desc: `${name} +${value}` });
    return id;
  });
  // Every part appears once in each quality with the same weights, so no part is favoured. Object
  // keys are strings, hence the conversion of the quality back to a number.
  const pool = GoodsSonTypeArray.EQUIP_TYPE_ARRAY.flatMap((part) =>
    Object.entries(QUALITY_WEIGHTS).map(([quality, count]) => ({
      tid: equipmentId(part, Number(quality), tier),
      count,
    })),
  );
  // The level is at least 1, even for a tier that asks for 0.
  return {
    id: tier,
    needgrade: Math.max(1, needgrade),
    step,
    cost: formatGoodsList([{ tid: SmeltGoods.coin, count: 30 * effortOf(tier) }]),
    pool: formatGoodsList(pool),
    maxBonus: 20,
    attrs,
    attrChance: 0.3,
  };
});

/** A blade that glows over the anvil, with the hammer raised. */
const smithy = picture(320, 290, () => [
  place(hall, 160, 145, 0.66),
  place(anvil, 152, 222),
  glow(shades("orange").base, 8, emblem("broadsword", 140, 104, 116, "orange")),
  emblem("flat-hammer", 244, 92, 84, "silver"),
]);

const functions = defineFunctions([{ id: MAKE_SWITCH, name: "装备打造", opens: atChapter(7) }]);

/**
 * The group refers to the picture with an underscore in place of the dot, so renaming the image
 * means changing both.
 */
export default defineContent(functions, {
  tables: { maketemp: rowsBy("id", rows), attrtemp },
  images: { "make_anvil.webp": atResolution(smithy, 1.5) },
  groups: { MakeEquipView: ["make_anvil_webp"] },
  json: { output: { [BagJump.Make]: "装备打造" } },
  texts: {
    bag_make: "打造",
    make_button: "打造装备",
    make_level: "打造一件{}装备",
    make_pieces: "最高可得",
    make_attrs: "随机词条",
    make_bonus: "部位随机，紫色品质起，基础属性最多提高{}%",
    make_done: "打造成功",
    make_power: "战力 {}",
    make_power_gain: "战力 {}　<font color=#41ff28>（+{}）</font>",
    make_piece_bonus: "基础属性 +{}%",
    make_keep: "收入背包",
    make_wear: "立即穿戴",
  },
});
