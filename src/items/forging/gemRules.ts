import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sonTypeOf } from "@/core/goods/goodsKinds";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import { POSITIONS } from "./rules";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** By position, the super-VIP grade that opens the last hole. */
    GEM_VIP: number[];
  }
}
ConfigManager.instance.define("GEM_VIP", asNumbers);

export const HOLES = [1, 2, 3, 4, 5] as const;
export const VIP_HOLE = 5;
/** So many gems of one grade make one of the next. */
export const GEMS_PER_MERGE = 3;
const GEM_SON_TYPES = 4100;
const KEYS_PER_PART = 10;
const GRADES_PER_KIND = 1000;

/** An inlaid gem has the key of its hole in `p1`. */
export interface Gem extends GoodsAmount {
  p1?: number;
}

export interface Gems<G extends Gem = Gem> {
  inlaid: readonly G[];
  loose: readonly G[];
}

export const holeKey = (position: number, hole: number): number => position * KEYS_PER_PART + hole;
export const positionOfGem = (gem: Gem): number => Math.floor((gem.p1 ?? 0) / KEYS_PER_PART);
export const gemSonType = (hole: number): number => GEM_SON_TYPES + hole;
export const gemGrade = (tid: number): number => tid % GRADES_PER_KIND;
export const totalGemGrade = (gems: readonly Gem[]): number => sumOf(gems, ({ tid }) => gemGrade(tid));

export function gemAttrs(tid: number): MaybeAttrs {
  return TemplateManager.getAttriTempsById(TemplateManager.getGoodsTempsById(tid)?.p1 ?? 0);
}

/** The goods id of the next grade, unless this is the highest. */
export function mergedGem(tid: number): number | undefined {
  return TemplateManager.getGoodsTempsById(tid + 1)?.tid;
}

export function vipForHole(position: number, hole: number): number {
  return hole === VIP_HOLE ? (ConfigManager.instance.getDataByName(ConfigConst.GEM_VIP)?.[position - 1] ?? 0) : 0;
}

export function gemIn<G extends Gem>(inlaid: readonly G[], position: number, hole: number): G | undefined {
  return inlaid.find(({ p1 }) => p1 === holeKey(position, hole));
}

function bestFirst<G extends Gem>(gems: readonly G[], sonType: number): G[] {
  return gems.filter(({ tid }) => sonTypeOf(tid) === sonType).sort((a, b) => gemGrade(b.tid) - gemGrade(a.tid));
}

/** The loose gem that would fill this hole, or better what it holds. */
export function betterGem<G extends Gem>(gems: Gems<G>, position: number, hole: number, svip: number): G | undefined {
  const [best] = bestFirst(gems.loose, gemSonType(hole));
  const held = gemIn(gems.inlaid, position, hole);
  if (!held) return svip >= vipForHole(position, hole) ? best : undefined;
  return best && gemGrade(best.tid) > gemGrade(held.tid) ? best : undefined;
}

export function canInlay(gems: Gems, svip: number): boolean {
  return POSITIONS.some((position) => HOLES.some((hole) => betterGem(gems, position, hole, svip)));
}

/** The loose gems that raise a gem by one grade: two of its own, or their worth in lower ones. Nothing when short. */
export function mergeCost(tid: number, loose: readonly Gem[]): GoodsAmount[] | undefined {
  if (!mergedGem(tid)) return undefined;
  const worth = (gem: number) => GEMS_PER_MERGE ** (gemGrade(gem) - 1);
  const cost: GoodsAmount[] = [];
  let owed = (GEMS_PER_MERGE - 1) * worth(tid);
  for (const gem of bestFirst(loose, sonTypeOf(tid))) {
    const count = Math.min(gem.count, Math.floor(owed / worth(gem.tid)));
    if (count > 0) cost.push({ tid: gem.tid, count });
    owed -= count * worth(gem.tid);
  }
  return owed === 0 ? cost : undefined;
}

/** The lowest inlaid gem that the loose ones can raise. */
export function nextMerge<G extends Gem>({ inlaid, loose }: Gems<G>): G | undefined {
  return [...inlaid].sort((a, b) => gemGrade(a.tid) - gemGrade(b.tid)).find(({ tid }) => mergeCost(tid, loose));
}
