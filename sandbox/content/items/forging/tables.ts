/*
 * Produces the upgrade rows for strengthening and evolving the ten parts and for the three
 * masters, with the attribute records they point to. `record` numbers those records from a shared
 * counter, so the ids depend on the order in which `partRows` and `masterRows` are called. All
 * rows are built before the export reads `attrtemp`.
 */
import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { AttributeTemp, UpgradeTemp } from "@/core/config/rows";
import { Currency } from "@/core/goods/currencies";
import { FORGED_CONDITION, ForgingRows, MasterKind, STONE_KIND } from "@/items/forging/protocol";
import { times } from "../../art/svg";
import { defineContent, rowsBy } from "../../build/defineContent";
import { attributeRecord } from "../../core/attributeRecord";
import { upgradeId, upgradeTrack } from "../../core/upgradeTrack";
import { surplusRecipe } from "../surplus";
import { ForgingGoods } from "./goods";

/** By level from 0. The top level shows the name before its own, so the two agree. */
export const STONE_NAMES = ["凡品", "精铁", "青铜", "白银", "黄金", "碧玉", "紫晶", "星辰", "日曜", "混元", "混元"];
const MASTER_GRADES = 20;
/**
 * Serves as both the top grade of the parts and the condition for taking spare whetstones apart.
 * The strengthening master asks for 5 more levels per grade and so reaches 100 at grade 20;
 * changing one of these numbers calls for changing the others.
 */
export const TOP_STRENGTH = 100;

const attrtemp: Record<number, AttributeTemp> = {};
let lastRecordId = 30852000;

/**
 * The counter goes up first, so the first id is 30852001. Adding a call in the middle renumbers
 * all later records.
 */
function record(values: AttrValues): number {
  attrtemp[++lastRecordId] = attributeRecord(values);
  return lastRecordId;
}

/** One row for each part. Odd parts gain attack, and the others defence. */
function partRows(masType: number, power: number, columns: Partial<UpgradeTemp> & Pick<UpgradeTemp, "maxgrade">) {
  // One pair of records serves all ten rows. A power of 10, as for the stones, gives 20 attack and
  // 100 life, or 10 defence and 300 life.
  const offence = record({ atk: 2 * power, hp: 10 * power });
  const defence = record({ def: power, hp: 30 * power });
  return times(10, (index): UpgradeTemp => {
    const sonType = index + 1;
    return {
      tid: upgradeId(masType, sonType, 1),
      masType,
      sonType,
      attrid: sonType % 2 ? offence : defence,
      ...columns,
    };
  });
}

/** A master's attributes are the record after its `attrid`. */
function masterRows(masType: number, sonType: number, name: string, step: number, maxgrade = MASTER_GRADES) {
  // The record is made first and 1 is taken off its id, so a grade whose attributes are in
  // 30852010 carries 30852009.
  return upgradeTrack({ masType, sonType, maxgrade }, (grade) => ({
    name,
    p5: step * grade,
    attrid: record({ atk: 30 * grade, hp: 600 * grade, def: 15 * grade }) - 1,
  }));
}

/**
 * Ten, as the list of eleven names includes level 0.
 */
const stoneLevels = STONE_NAMES.length - 1;
const rows = [
  ...partRows(ForgingRows.Strengthen, 1, {
    maxgrade: TOP_STRENGTH,
    cost: `${ForgingGoods.whetstone},1`,
    p1: 0.5,
    cost2: `${Currency.gold},100`,
  }),
  ...partRows(ForgingRows.Stone, 10, {
    maxgrade: stoneLevels,
    cost: `${ForgingGoods.evolutionStone},2`,
    p1: 3,
    p5: STONE_NAMES.join(","),
  }),
  ...masterRows(ForgingRows.Master, MasterKind.Strengthen, "强化大师", 5),
  ...masterRows(ForgingRows.Master, MasterKind.Gems, "宝石大师", 20),
  ...masterRows(ForgingRows.StoneMaster, STONE_KIND, "进化大师", 1, stoneLevels),
];

const { whetstone, evolutionStone } = ForgingGoods;
const recipes = [
  surplusRecipe(whetstone, 1, [FORGED_CONDITION, TOP_STRENGTH], ForgingRows.Strengthen),
  surplusRecipe(evolutionStone, 10, [FORGED_CONDITION, stoneLevels], ForgingRows.Stone),
];

export default defineContent({
  tables: { upgradetemp: rowsBy("tid", rows), forgetemp: rowsBy("id", recipes), attrtemp },
});
