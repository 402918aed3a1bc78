import type { AttrValues } from "@/core/attributes/attributeKeys";
import { scaleAttrs } from "@/core/attributes/attributeMath";
import type { AttributeTemp } from "@/core/config/rows";
import { qualityColor } from "@/core/goods/qualities";
import { FINE_QUALITY } from "@/items/bag/rules";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import type { Subject } from "../../art/icon";
import { type Picture, picture } from "../../art/picture";
import { goodsIcon } from "../../art/recipes/goodsIcon";
import { defineContent } from "../../build/defineContent";
import { armament, type Weapon } from "../../world/doll/weapon";
import { at } from "../../world/inking";
import { attributeRecord } from "../attributeRecord";
import { defineGoods, type GoodsRecipe } from "./defineGoods";
import { type EquipmentTier, TIERS } from "./equipmentTiers";
import { REBIRTH_LOOKS } from "./rebirthLooks";
import { equipmentId } from "./sampleGoods";

export const EQUIPMENT_PARTS: [sonType: number, name: string, subject: Subject, attrs: AttrValues][] = [
  [2001, "长剑", "broadsword", { atk: 20 }],
  [2002, "头冠", "general-helmet", { hp: 200, def: 4 }],
  [2003, "战甲", "general-armor", { hp: 160, def: 8 }],
  [2004, "腰带", "jade-belt", { hp: 240, def: 2 }],
  [2005, "战靴", "war-boots", { def: 8, dodge: 6 }],
  [2006, "项链", "bead-collar", { atk: 12, crit: 4 }],
  [2007, "护腕", "arm-guard", { def: 8, block: 6 }],
  [2008, "戒指", "thumb-ring", { atk: 12, hit: 4 }],
  [2009, "玉佩", "jade-pendant", { atk: 8, hp: 120 }],
  [2010, "护符", "talisman", { atk: 10, def: 4 }],
];
const [SWORD, ARMOUR] = [2001, 2003];
const QUALITIES = [
  { qua: 3, strength: 1 },
  { qua: 4, strength: 1.3 },
  { qua: 5, strength: 1.7 },
  { qua: 6, strength: 2.2 },
];
/** Too good for the furnace: such pieces are decomposed. */
export const DECOMPOSED_QUALITY = 6;
/** The finest finds of the reborn are announced in gold. */
const GOLDEN_NEWS = { p4: 1 };
/**
 * What a guild's depot gives for a piece and asks for it, and what the piece is worth there when smelted. A chest
 * always takes the same, so this grows more slowly than strength.
 */
function depotValues(qualityStrength: number, tier: number): string {
  const worth = Math.round(10 * qualityStrength * tier);
  return [worth, Math.ceil(1.5 * worth), worth].join(",");
}

/** What is worn after a rebirth is finer. Its swords are pictured as they are held. */
const REBORN_SUBJECTS: Record<number, Subject> = {
  2002: "crown",
  2003: "beast-armor",
  2004: "beast-belt",
  2005: "boots",
  2006: "longevity-lock",
  2007: "beast-guard",
  2008: "pearl-ring",
  2009: "jade-disc",
  2010: "rune-stone",
};

const pictured = (sword: Weapon): Picture =>
  picture(64, 64, () => at({ x: 14, y: 50, turn: 45, scale: 0.68 }, armament(sword)));

/** Tiers share their icons, but the reborn have a sword for each look. */
function iconsOf(part: number, subject: Subject, qua: number): (tier: EquipmentTier) => Picture {
  const tone = qualityColor(qua);
  const plain = goodsIcon(subject, tone);
  const reborn = goodsIcon(REBORN_SUBJECTS[part] ?? subject, tone, { precious: true });
  const swords = new Map(
    REBIRTH_LOOKS.map(({ weapon }) => [weapon, goodsIcon(pictured(weapon), tone, { precious: true })]),
  );
  return ({ step, sword }) => (part === SWORD && sword && swords.get(sword)) || (step ? reborn : plain);
}

const recipes: GoodsRecipe[] = [];
const attrtemp: Record<number, AttributeTemp> = {};

for (const [part, partName, subject, attrs] of EQUIPMENT_PARTS) {
  for (const { qua, strength } of QUALITIES) {
    const iconOf = iconsOf(part, subject, qua);
    TIERS.forEach((tier, index) => {
      const { material, needgrade, step, strength: tierStrength } = tier;
      const tid = equipmentId(part, qua, index + 1);
      attrtemp[tid] = attributeRecord(scaleAttrs(attrs, strength * tierStrength));
      recipes.push({
        tid,
        name: material + partName,
        qua,
        needgrade,
        ...(step && { step }),
        p1: tid,
        sect: depotValues(strength, index + 1),
        ...(qua === DECOMPOSED_QUALITY && { resolve: 1, ...(step && GOLDEN_NEWS) }),
        art: iconOf(tier),
        desc: `以${material}打造的${partName}。`,
        // The bosses leave pieces to the reborn alone.
        outsrc: step && qua >= FINE_QUALITY ? "关卡挂机掉落;关卡首领掉落" : "关卡挂机掉落",
      });
    });
  }
}

const goods = defineGoods(recipes);

export default defineContent(goods, {
  tables: { attrtemp },
  staticData: {
    EQUIPMENT_LOOKS: {
      [AvatarConsts.PART_BODY]: { sonType: ARMOUR, models: TIERS.map(({ clothes }) => clothes) },
      [AvatarConsts.PART_WEAPON]: { sonType: SWORD, models: TIERS.map(({ weapon }) => weapon) },
    },
  },
});
