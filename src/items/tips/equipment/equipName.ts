import { App } from "@/core/App";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { BagType } from "@/core/goods/BagType";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { Language } from "@/core/text/Language";
import { ComConst } from "@/core/utils/ComConst";

const STONE_TRACK = 226;

/** The stone-evolution level of the part on which the player wears the piece; 0 for one that is not worn. */
export function stoneLevelOf({ btype, sonType }: GoodsInfo): number {
  const position = GoodsSonTypeArray.EQUIP_TYPE_ARRAY.indexOf(sonType) + 1;
  return btype === BagType.WornEquipment && position > 0 ? App.forg.getStoneLvGrade(position) : 0;
}

/** The name of a piece with its bonus, after the name of its stone level or the level that it needs. */
export function equipName({ name, subType, p1: bonus = 0, templateInfo }: GoodsInfo, stoneLevel: number): string {
  const track = stoneLevel > 0 ? UpgradeTempCate.getTempByParams(STONE_TRACK, subType, 1) : undefined;
  if (track) {
    const levelNames = String(track.p5 ?? "").split(ComConst.SPL1);
    const levelName = levelNames[stoneLevel >= track.maxgrade ? stoneLevel - 1 : stoneLevel] ?? "";
    return Language.getString(bonus ? "equip05" : "equip_stone_name", levelName, name, bonus);
  }
  if (!bonus) return name;
  const level = templateInfo?.step ? 0 : templateInfo?.needgrade;
  return level ? Language.getString("equip03", level, name, bonus) : Language.getString("equip04", name, bonus);
}
