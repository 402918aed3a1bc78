import { found, type Player } from "@sandbox/server/runtime";
import { fromTables, TemplateManager } from "@/core/config/TemplateManager";
import { BagType } from "@/core/goods/BagType";
import { GoodsMasterType, masterTypeOf } from "@/core/goods/goodsKinds";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { type DropTemp, type Finder, fallsFor, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import type { WonGoods } from "@/world/map/protocol";
import { templateOf } from "../core/goods/inventory";
import { profileOf } from "../core/player/profile";
import { rebirth } from "../core/rebirth";

/** Nothing falls for functions ahead on the road, however far the player's level has outrun it. */
function finderOf(player: Player): Finder {
  const { grade, chapter } = profileOf(player);
  return { level: Math.min(grade, LEVELS_PER_CHAPTER * chapter), rebirth: rebirth.of(player).grade };
}

const RARE_QUALITY = 5;

/** Whether a find deserves a beam of light. No currency does. */
export const isRareFind = (tid: number): boolean =>
  masterTypeOf(tid) !== GoodsMasterType.Currency && templateOf(tid).qua >= RARE_QUALITY;

/** Marks the rare ones among won goods, for when they fall to the ground. */
export const asSpoils = (goods: readonly GoodsAmount[]): WonGoods[] =>
  goods.map((each) => (isRareFind(each.tid) ? { ...each, p1: 1 } : each));

/** What the monsters of the road may drop for this player. */
export function dropsFor(player: Player): DropTemp[] {
  const finder = finderOf(player);
  return TemplateManager.getRows("droptemp").filter((row) => fallsFor(finder, row));
}

/** What is looked through for every resident in a list of people. */
const equipmentDrops = fromTables(() =>
  TemplateManager.getRows("droptemp").flatMap((row) => {
    const pieces = row.goods.map((tid) => ({ ...templateOf(tid), chance: row.chance }));
    const equipment = pieces.filter(({ nbtype }) => nbtype === BagType.Equipment);
    return equipment.length > 0 ? [{ row, equipment }] : [];
  }),
);

/** The equipment that falls on the road to somebody who has come so far, or has ever fallen, with its odds. */
export function equipmentFor(finder: Finder, falls = fallsFor): { tid: number; qua: number; chance: number }[] {
  return equipmentDrops().flatMap(({ row, equipment }) => (falls(finder, row) ? equipment : []));
}

/** Pieces such as the monsters of the road drop for this player, by the same odds. */
export function rollEquipment(player: Player, pieces: number, leastQuality = 0): GoodsAmount[] {
  const lots = equipmentFor(finderOf(player)).filter(({ qua }) => qua >= leastQuality);
  const draw = () =>
    found(
      player.world.pickByWeight(lots, ({ chance }) => chance),
      "no equipment to drop",
    );
  return Array.from({ length: pieces }, () => ({ tid: draw().tid, count: 1 }));
}
