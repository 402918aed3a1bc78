/*
 * One table of supplies feeds both ways in which goods for the soul reach a player. The default
 * export turns it into droptemp rows for the road, while the exported function asks the same table
 * what the boss of a given chapter leaves. A separate list of goods for veterans is written out as
 * config text, and its amounts don't follow the table.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { defineContent, rowsBy } from "@sandbox/content/build/defineContent";
import { pieceId } from "@/core/goods/goodsKinds";
import { formatGoodsList, type GoodsAmount } from "@/core/goods/goodsList";
import { sequence } from "@/core/utils/lists";
import { SoulTab, SoulType } from "@/role/soul/protocol";
import { type Supply, suppliedByBoss, suppliedOnRoad } from "../../advance/shared/supplies";
import { GUIDE_SUBSTITUTE, SECRET_BONES, SECRET_CARDS } from "./collections";
import { bodyParts, FORCE_DUST, FUSE_STONE, PILLS, ringId, TAB_CHAPTERS } from "./supplies";

/**
 * The suits write droptemp rows too, with ids such as 30930, so the ids counted from here must
 * stay clear of theirs.
 */
const FIRST_DROP_ID = 30960;

/**
 * Tier 5 takes other master types than the lower tiers, a choice left to ringId, so no id is put
 * together here.
 */
const rings = (tier: number) => sequence(8, 1).map((part) => ringId(part, tier));
const pieces = (bodyType: number, grade: number) => bodyParts(bodyType).map((part) => pieceId(part, grade));
const each = (goods: number[], count: number): GoodsAmount[] => goods.map((tid) => ({ tid, count }));

const { [SoulTab.Rings]: RINGS, [SoulTab.Skills]: SKILLS, [SoulTab.Body]: BODY } = TAB_CHAPTERS;
const bones = sequence(18, 1).map((sonType) => itemOf(SoulType.bone, sonType));
const cards = sequence(6, 1).map((sonType) => itemOf(SoulType.guideCard, sonType));

const secretBones = SECRET_BONES.map((sonType) => itemOf(SoulType.bone, sonType));
const secretCards = SECRET_CARDS.map((sonType) => itemOf(SoulType.guideCard, sonType));

/**
 * Chapters are offsets from the opening of a page, so moving a page in TAB_CHAPTERS moves its
 * goods along: with rings opening at 21, tier 3 starts at 31 and tier 5 at 61. Only rows with
 * perBoss give the boss a count of his own.
 */
const SUPPLIES: Supply[] = [
  { fromChapter: RINGS, goods: rings(1), chance: 10 },
  { fromChapter: RINGS, goods: rings(2), chance: 4 },
  { fromChapter: RINGS + 10, goods: rings(3), chance: 2 },
  { fromChapter: RINGS + 25, goods: rings(4), chance: 1 },
  { fromChapter: RINGS + 40, goods: rings(5), chance: 1 },
  { fromChapter: RINGS, goods: [FUSE_STONE], chance: 15, perBoss: 10 },
  { fromChapter: SKILLS, goods: [FORCE_DUST], chance: 60, perBoss: 40 },
  { fromChapter: SKILLS, goods: PILLS, chance: 3 },
  { fromChapter: BODY, goods: pieces(1, 1), chance: 20 },
  { fromChapter: BODY + 6, goods: pieces(2, 1), chance: 8 },
  { fromChapter: TAB_CHAPTERS[SoulTab.Bones], goods: bones, chance: 3, perBoss: 1 },
  { fromChapter: TAB_CHAPTERS[SoulTab.Guide], goods: cards, chance: 2, perBoss: 1 },
  { fromChapter: TAB_CHAPTERS[SoulTab.Guide] + 10, goods: secretCards, chance: 1 },
  { fromChapter: TAB_CHAPTERS[SoulTab.Guide] + 10, goods: [GUIDE_SUBSTITUTE], chance: 2 },
  { fromChapter: TAB_CHAPTERS[SoulTab.Bones] + 15, goods: secretBones, chance: 1 },
];

/** What the boss of a chapter leaves for the soul. Rings and pieces are left to the road, where a full bag stops nothing. */
export const soulLoot = (chapter: number): GoodsAmount[] => suppliedByBoss(SUPPLIES, chapter);

const veteranGoods = [
  ...each([...rings(1), ...rings(2), ...rings(3)], 1),
  ...each([FUSE_STONE], 300),
  ...each([FORCE_DUST], 3000),
  ...each(PILLS, 20),
  ...each(pieces(1, 1), 4),
  ...each([...pieces(1, 2), ...pieces(2, 1)], 1),
];

export default defineContent({
  tables: { droptemp: rowsBy("id", suppliedOnRoad(SUPPLIES, FIRST_DROP_ID)) },
  config: { VETERAN_SOUL_GOODS: formatGoodsList(veteranGoods) },
});
