/*
 * Decides from which chapter the companions' goods can be had, and how many. One table,
 * `SUPPLIES`, feeds two outlets: `companionLoot` asks it what a chapter's boss gives, and the
 * exported content turns it into drop rows for the road. Artifacts, treasures and soul goods come
 * as lists from the modules that define them, so an addition there reaches the loot without a
 * change here. `veteranGoods` is a separate list with fixed counts that goes out as a formatted
 * config value.
 */
import { formatGoodsList, type GoodsAmount } from "@/core/goods/goodsList";
import { type Supply, suppliedByBoss, suppliedOnRoad } from "../advance/shared/supplies";
import { defineContent, rowsBy } from "../build/defineContent";
import { ARTIFACT_GOODS, LATER_ARTIFACT_GOODS } from "./artifacts";
import { COMPANIONS, type Companion, companionCard, isRare } from "./roster";
import { HIDDEN_SOUL_GOODS, ROYAL_SOUL_GOODS } from "./royalSoul";
import { SUBSTITUTES } from "./substitutes";
import { SkgmChapter, SkgmGoods } from "./supplies";
import { COMMON_TREASURES, RARE_TREASURES } from "./treasures";

const FIRST_DROP_ID = 31301;

/**
 * Naming the chapters lets the goods move with the features: `Formation` and `Artifacts` also open
 * their functions through `atChapter`. The better artifacts start eight chapters after the others.
 */
const { Companions, Stars, Formation, Summons, Talents, Hongmeng, Inheritance } = SkgmChapter;
const { Artifacts, Treasures, RoyalSoul } = SkgmChapter;
const cardsOf = (companions: readonly Companion[]) => companions.map(({ id }) => companionCard(id));
/**
 * Rare companions marked `ofGodware` are left out, in keeping with their goods, which name the
 * palace as the only source.
 */
const rare = cardsOf(COMPANIONS.filter((companion) => isRare(companion) && !companion.ofGodware));
const common = cardsOf(COMPANIONS.filter((companion) => !isRare(companion)));

/** The cards wait until the lessons on the companions are past. */
const SUPPLIES: readonly Supply[] = [
  { fromChapter: Companions + 1, goods: [SkgmGoods.dew], chance: 40, perBoss: 20 },
  { fromChapter: 12, goods: [SkgmGoods.knot], chance: 12, perBoss: 3 },
  { fromChapter: 12, goods: [SkgmGoods.jade], chance: 8, perBoss: 2 },
  { fromChapter: 20, goods: common, chance: 3, perBoss: 1 },
  { fromChapter: 24, goods: SUBSTITUTES, chance: 2 },
  { fromChapter: Formation, goods: [SkgmGoods.flag], chance: 15, perBoss: 12 },
  { fromChapter: Formation, goods: [SkgmGoods.seal], chance: 4, perBoss: 2 },
  { fromChapter: Stars, goods: [SkgmGoods.scroll], chance: 8, perBoss: 3 },
  { fromChapter: Summons, goods: rare, chance: 1 },
  { fromChapter: Talents, goods: [SkgmGoods.insight], chance: 8, perBoss: 5 },
  { fromChapter: Hongmeng, goods: [SkgmGoods.qi], chance: 12, perBoss: 8 },
  { fromChapter: Inheritance, goods: [SkgmGoods.relic], chance: 2, perBoss: 2 },
  { fromChapter: Artifacts, goods: ARTIFACT_GOODS, chance: 14, perBoss: 5 },
  { fromChapter: Artifacts + 8, goods: LATER_ARTIFACT_GOODS, chance: 10, perBoss: 4 },
  { fromChapter: Treasures, goods: [SkgmGoods.essence], chance: 15, perBoss: 12 },
  { fromChapter: Treasures, goods: COMMON_TREASURES, chance: 4, perBoss: 1 },
  { fromChapter: Treasures, goods: [SkgmGoods.shard], chance: 2, perBoss: 1 },
  { fromChapter: Treasures, goods: RARE_TREASURES, chance: 1 },
  { fromChapter: RoyalSoul, goods: ROYAL_SOUL_GOODS, chance: 16, perBoss: 5 },
  { fromChapter: RoyalSoul, goods: HIDDEN_SOUL_GOODS, chance: 2 },
];

/** What the boss of a chapter leaves for the companions. */
export const companionLoot = (chapter: number): GoodsAmount[] => suppliedByBoss(SUPPLIES, chapter);

/**
 * The cards in `common` and `rare`, the later artifacts, the rare treasures and the hidden soul
 * goods are not in here, though `SUPPLIES` has them. A spread list gives its count for each item,
 * so it is four of every artifact piece, not four in all.
 */
const veteranGoods: GoodsAmount[] = [
  { tid: SkgmGoods.dew, count: 2000 },
  { tid: SkgmGoods.knot, count: 100 },
  { tid: SkgmGoods.jade, count: 50 },
  { tid: SkgmGoods.flag, count: 400 },
  { tid: SkgmGoods.seal, count: 30 },
  { tid: SkgmGoods.scroll, count: 60 },
  { tid: SkgmGoods.insight, count: 60 },
  { tid: SkgmGoods.qi, count: 120 },
  { tid: SkgmGoods.relic, count: 12 },
  { tid: SkgmGoods.essence, count: 200 },
  { tid: SkgmGoods.shard, count: 5 },
  ...SUBSTITUTES.map((tid) => ({ tid, count: 10 })),
  ...ARTIFACT_GOODS.map((tid) => ({ tid, count: 4 })),
  ...COMMON_TREASURES.map((tid) => ({ tid, count: 3 })),
  ...ROYAL_SOUL_GOODS.map((tid) => ({ tid, count: 3 })),
];

export default defineContent({
  tables: { droptemp: rowsBy("id", suppliedOnRoad(SUPPLIES, FIRST_DROP_ID)) },
  config: { VETERAN_SHIKIGAMI_GOODS: formatGoodsList(veteranGoods) },
});
