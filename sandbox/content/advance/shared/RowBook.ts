import type { Picture } from "@sandbox/content/art/picture";
import { castSkills } from "@sandbox/content/battle/castSkills";
import { type Content, defineContent, rowsBy } from "@sandbox/content/build/defineContent";
import { attributeRecord } from "@sandbox/content/core/attributeRecord";
import { defineGoods, type GoodsRecipe } from "@sandbox/content/core/goods/defineGoods";
import { upgradeId } from "@sandbox/content/core/upgradeTrack";
import { COINS_PER_QUALITY, surplusOf } from "@sandbox/content/items/surplus";
import type { AttributeTemp, ForgeTemp, SkillTemp, UpgradeTemp } from "@/core/config/rows";

const ADVANCE_GOODS = 310_000_000;
const GOODS_PER_TYPE = 1000;
const RECORDS_PER_BLOCK = 1000;

/** The goods that belongs to an item of the upgrade table: a card's own item, a track's food, a talent's book. */
export const itemOf = (masType: number, sonType = 1): number => ADVANCE_GOODS + masType * GOODS_PER_TYPE + sonType;

/** Life, attack and defence in their usual proportion, by the attack. */
export const basicAttrs = (atk: number): AttributeTemp => ({ hp: atk * 20, atk, def: Math.round(atk / 2) });

type RowId = Pick<UpgradeTemp, "masType" | "sonType">;

/** Gathers the rows, goods and pictures of some growth items. */
export class RowBook {
  readonly rows: UpgradeTemp[] = [];
  readonly goods: GoodsRecipe[] = [];
  readonly skills: SkillTemp[] = [];
  readonly recipes: ForgeTemp[] = [];
  readonly attrtemp: Record<number, AttributeTemp> = {};
  readonly files: Record<string, Picture> = {};

  addRow(row: Omit<UpgradeTemp, "tid">, grade = 1): void {
    this.rows.push({ tid: upgradeId(row.masType, row.sonType, grade), ...row });
  }

  /** Goods that raise one row, and nothing else. Once that is at its top, what is left over can be decomposed. */
  addFood(
    row: RowId & Pick<UpgradeTemp, "maxgrade">,
    food: GoodsRecipe,
    coins = COINS_PER_QUALITY * (food.qua ?? 1),
  ): void {
    this.recipes.push(surplusOf(food.tid, coins, row));
    this.goods.push({ ...food, desc: `${food.desc}升满之后，余下的可以分解。`, resolve: 1 });
  }

  /** Stores an item's records for levels 1, 2 … and answers their base id. An item may have several blocks. */
  addAttrs({ masType, sonType }: RowId, records: readonly AttributeTemp[], block = 0): number {
    const base = upgradeId(masType, sonType, block * RECORDS_PER_BLOCK);
    for (const [index, record] of records.entries()) this.attrtemp[base + index + 1] = attributeRecord(record);
    return base;
  }

  /** All that it has gathered, as a part for `defineContent`. */
  get content(): Content {
    const tables = {
      upgradetemp: rowsBy("tid", this.rows),
      attrtemp: this.attrtemp,
      forgetemp: rowsBy("id", this.recipes),
      ...castSkills(this.skills),
    };
    return defineContent(defineGoods(this.goods), { tables, files: this.files });
  }
}
