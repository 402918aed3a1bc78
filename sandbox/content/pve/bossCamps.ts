import { type BossTemp, NEXT_BOSS } from "@/battle/room/rules";
import { formatGoodsList, type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import type { CampTemp } from "@/pve/campaign/camps";
import { growthLoot } from "../advance/growthLoot";
import { BossSkill } from "../battle/sampleSkills";
import { rowsBy } from "../build/defineContent";
import { gold } from "../guide/daily/prizes";
import type { CreatureEntry } from "../world/creatures/roster";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { bossWords } from "./bossWords";

const SKILLS = Object.values(BossSkill);
/** Where several bosses stand, from the place of a lone one. In front of the nearest, the view would end at the map's edge. */
const PLACES = [
  { x: 10, y: -70 },
  { x: -50, y: 115 },
  { x: 60, y: -215 },
];

const RARE = { sp: 1, quality: 6, lifeScale: 15 };

export interface BossCampRecipe extends Omit<CampTemp, "tid" | "name" | "icon" | "avate" | "pre"> {
  /** The first names the camp. */
  bosses: readonly CreatureEntry[];
  /** Comes only at certain hours, and is much tougher. */
  rare?: CreatureEntry;
  /** As strong as this chapter's boss. */
  chapter: number;
  lifeScale?: number;
  /** What else its first boss has. */
  traits?: Pick<BossTemp, "restype" | "buffs" | "withstands">;
  /** Of the map, if not that of the camp. */
  mapType?: number;
  name?: string;
  /** The `ArenaMap` that lends its art. */
  ground?: number;
  /** What each tier gives, the best first. */
  tiers: readonly (readonly GoodsAmount[])[];
}

/** What the boss of a chapter gives, times a factor. */
export function bossPrize(chapter: number, factor: number, ...extra: GoodsAmount[]): GoodsAmount[] {
  const growth = growthLoot(chapter).map(({ tid, count }) => ({ tid, count: Math.max(1, Math.round(count * factor)) }));
  return mergeGoods([...extra, gold(Math.round(2000 * chapter * factor)), ...growth]);
}

/** Camps with a map of their own, the bosses on it and what they give. */
export function bossCamps(recipes: readonly BossCampRecipe[]) {
  const keyOf = (mapid: number, tier: number) => `boss_${mapid}_${tier}`;
  const maps = mapContent(
    ...recipes.map(({ mapid, type, mapType = type, bosses, name = bosses[0]?.name ?? "", ground }) =>
      arena(mapid, mapType, name, ground ?? ArenaMap.Shared),
    ),
  );
  const { boss: centre = { x: 0, y: 0 } } = arena(0, 0, "");
  const bosses = recipes.flatMap(({ mapid, chapter, lifeScale, traits, bosses, rare }) =>
    [...bosses, ...(rare ? [rare] : [])].map(
      ({ name, model, icon }, index, { length }): BossTemp => ({
        id: mapid + index * NEXT_BOSS,
        name,
        model,
        head: icon,
        skill: SKILLS[(mapid + index) % SKILLS.length] ?? 0,
        quality: 3 + index,
        chapter,
        lifeScale,
        ...(index === 0 && traits),
        ...(index === bosses.length && RARE),
        ...(length > 1 && {
          place: { x: centre.x + (PLACES[index]?.x ?? 0), y: centre.y + (PLACES[index]?.y ?? 0) },
        }),
      }),
    ),
  );
  const camps = recipes.map(
    ({ bosses: [first], rare, chapter, lifeScale, traits, mapType, ground, tiers, ...camp }): CampTemp => {
      const pre = tiers.map((_, tier) => keyOf(camp.mapid, tier)).join("|");
      return {
        ...(rare && { sp1: 1 }),
        tid: camp.mapid,
        name: first?.name ?? "",
        icon: first?.icon,
        avate: first?.model,
        pre,
        ...camp,
      };
    },
  );
  return {
    ...maps,
    staticData: bossWords(bosses),
    tables: {
      ...maps.tables,
      bosstemp: rowsBy("id", bosses),
      camptemp: rowsBy("tid", camps),
      previewtemp: Object.fromEntries(
        recipes.flatMap(({ mapid, tiers }) => tiers.map((goods, tier) => [keyOf(mapid, tier), formatGoodsList(goods)])),
      ),
    },
  };
}
