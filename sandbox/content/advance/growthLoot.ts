import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { enlivenerSystem } from "@/advance/enlivener/enlivenerSystem";
import { faceMaskSystem } from "@/advance/faceMask/faceMaskSystem";
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { fireSystem } from "@/advance/fire/fireSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { phantomSystem } from "@/advance/phantom/phantomSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { modelUpStar } from "@/advance/shared/rules/curves";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { SoulType } from "@/advance/trump/protocol";
import { wingSystem } from "@/advance/wings/wingSystem";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { times } from "../art/svg";
import { defineContent, rowsBy } from "../build/defineContent";
import { RANDOM_CARD_CHAPTER, randomCardOf, TYPES } from "../collection/randomCards/ids";
import { PEERLESS_ARTIFACT } from "./artifact";
import { ENLIVENER_CHAPTER, MASK_CHAPTER } from "./chapters";
import { SECRET_MOUNT } from "./ride";
import { substituteOf, TOP_STAR } from "./shared/cardRows";
import { itemOf } from "./shared/RowBook";
import { SOUL_CHAPTER, SOUL_CRYSTAL } from "./trumpSouls";
import { PEERLESS_WINGS } from "./wings";

/**
 * The card systems that chapter bosses supply, from which chapter on, and whose bosses are the first to leave the
 * second, third and fourth card; the first comes with a lesson. A new card has a show, so no two of them share a boss,
 * and they keep clear of the bosses that open a function, but for the first new mount.
 */
const SUPPLIED: readonly [system: CardSystem, fromChapter: number, debuts: readonly number[]][] = [
  [rideSystem, 6, [8, 16, 24]],
  [wingSystem, 8, [10, 19, 27]],
  [petSystem, 10, [12, 28, 36]],
  [talismanSystem, 12, [17, 23, 31]],
  [enlivenerSystem, ENLIVENER_CHAPTER, [42, 46, 50]],
  [bladeSystem, 14, [18, 25, 35]],
  [fireSystem, 16, [21, 33, 38]],
  [fashionSystem, 23, [34, 37, 40]],
  [artifactSystem, 27, [39, 43, 45]],
  [faceMaskSystem, MASK_CHAPTER, [56, 59, 62]],
];

/** The phantom god has his gifts from the blessing. The road adds to them from the first demon on, rare cards later. */
const PHANTOM_CHAPTER = 9;
const PHANTOM_DEBUTS = [15, 25, 35];

/** The cards that bosses leave, by son type. */
const BOSS_CARDS_RAREST_FIRST = [4, 3, 2, 1];
const FIRST_DEBUTANT = 2;
const FOOD_PER_BOSS = 12;
const CRYSTALS_PER_BOSS = 4;
/** Of each kill, in per mille. */
const ROAD_CHANCE = { food: 30, step: 5, extra: 3, rareCard: 0.2 } as const;

/** What comes with the food, by turns. Entries for what a system lacks are empty. */
function extrasOf({ types, poolPill }: CardSystem): (number | undefined)[] {
  const card = (sonType: number) => itemOf(types.card, sonType);
  const pill = (kind: number) => itemOf(UpgradeType.Pill, kind);
  const book = (sonType: number) => types.talent && itemOf(types.talent, sonType);
  const early = [card(1), pill(1), card(2), book(1), card(1), poolPill ?? (types.step && itemOf(types.step)), card(3)];
  return [...early, pill(2), book(2), card(2), pill(3), book(3), card(4)];
}

/** What the boss of a chapter leaves for the card systems. */
export function growthLoot(chapter: number): GoodsAmount[] {
  const crystals = chapter >= SOUL_CHAPTER ? [{ tid: SOUL_CRYSTAL, count: CRYSTALS_PER_BOSS }] : [];
  const randomCards = chapter >= RANDOM_CARD_CHAPTER ? [{ tid: randomCardOf(1 + (chapter % TYPES)), count: 1 }] : [];
  return [...cardLoot(chapter), ...crystals, ...randomCards];
}

/** The food that a system has had from the bosses when the player reaches a chapter. */
export function bossFoodBefore(system: CardSystem, chapter: number): number {
  const [, from = chapter] = SUPPLIED.find(([supplied]) => supplied === system) ?? [];
  return FOOD_PER_BOSS * Math.max(0, chapter - from);
}

/** The stars that a system's cards can have by a chapter: from what the bosses have left, and its first card. */
export function bossStarsBefore(system: CardSystem, chapter: number): number {
  const left = times(chapter - 1, (index) => suppliedAt(index + 1).find((supply) => supply.system === system)?.extra);
  return sumOf(BOSS_CARDS_RAREST_FIRST, (sonType) => {
    const card = itemOf(system.types.card, sonType);
    return starsFor(left.filter((extra) => extra === card).length + Number(sonType === 1));
  });
}

function starsFor(cards: number): number {
  let stars = 0;
  for (let rest = cards; stars < TOP_STAR && rest >= modelUpStar(stars); stars++) rest -= modelUpStar(stars);
  return stars;
}

/** The card that the boss of a chapter is the first to leave, if any. */
function debutAt(chapter: number): { system: CardSystem; tid: number } | undefined {
  const [system, , debuts] = SUPPLIED.find(([, , chapters]) => chapters.includes(chapter)) ?? [];
  return system && debuts && { system, tid: itemOf(system.types.card, FIRST_DEBUTANT + debuts.indexOf(chapter)) };
}

/** The most striking thing that the boss of a chapter leaves for the card systems: a new card, or else the rarest. */
export function finestLoot(chapter: number): number | undefined {
  const supplied = suppliedAt(chapter);
  const cards = BOSS_CARDS_RAREST_FIRST.flatMap((sonType) =>
    supplied.filter(({ system, extra }) => extra === itemOf(system.types.card, sonType)),
  );
  return debutAt(chapter)?.tid ?? (cards[0] ?? supplied.at(-1))?.extra;
}

function suppliedAt(chapter: number) {
  const debut = debutAt(chapter);
  return SUPPLIED.filter(([, from]) => chapter >= from).map(([system, from, debuts]) => {
    if (debut?.system === system) return { system, extra: debut.tid };
    const extras = extrasOf(system);
    const extra = extras[(chapter - from) % extras.length];
    // The first card waits for the second, by when its lesson is past.
    const dueAt = (sonType: number) => debuts[Math.max(0, sonType - FIRST_DEBUTANT)] ?? 0;
    const isEarly = BOSS_CARDS_RAREST_FIRST.some(
      (son) => extra === itemOf(system.types.card, son) && chapter < dueAt(son),
    );
    return { system, extra: isEarly ? itemOf(UpgradeType.Pill, 1) : extra };
  });
}

function cardLoot(chapter: number): GoodsAmount[] {
  return suppliedAt(chapter).flatMap(({ system, extra }) => {
    const food = system.types.grade ? [{ tid: itemOf(system.types.grade), count: FOOD_PER_BOSS }] : [];
    return extra ? [...food, { tid: extra, count: 1 }] : food;
  });
}

/**
 * Bosses fall once, so the road carries on from about the level at which a system opens. A rare card is worth as much as
 * all that a newcomer has, so it waits until a boss has left it.
 */
function roadDrops(system: CardSystem, fromChapter: number, debuts: readonly number[] = []): DropTemp[] {
  const { grade, step, card } = system.types;
  const drop = (id: number, chance: number, goods: number[], chapter = fromChapter): DropTemp => {
    return { id, chance, goods, fromLevel: chapter * LEVELS_PER_CHAPTER };
  };
  const rareCards = debuts.map((chapter, index) => {
    const tid = itemOf(card, FIRST_DEBUTANT + index);
    return drop(tid, ROAD_CHANCE.rareCard, [tid], chapter + 1);
  });
  const richerFood = step && grade ? [itemOf(grade, 2), itemOf(grade, 3)] : [];
  const usual = extrasOf(system).flatMap((tid) => (tid && !rareCards.some(({ id }) => id === tid) ? tid : []));
  return [
    ...(grade ? [drop(grade, ROAD_CHANCE.food, [itemOf(grade)])] : []),
    ...(step ? [drop(step, ROAD_CHANCE.step, [itemOf(step)])] : []),
    drop(card, ROAD_CHANCE.extra, [...usual, ...richerFood, substituteOf(system)]),
    ...rareCards,
  ];
}

/** The cards that only the road has, each from a chapter on. */
const CHANCE_FINDS: readonly (readonly [card: number, fromChapter: number])[] = [
  [itemOf(rideSystem.types.card, SECRET_MOUNT), 40],
  [itemOf(artifactSystem.types.card, PEERLESS_ARTIFACT), 48],
  [itemOf(wingSystem.types.card, PEERLESS_WINGS), 54],
];

const drops: DropTemp[] = [
  ...SUPPLIED.flatMap(([system, from, debuts]) => roadDrops(system, from, debuts)),
  ...roadDrops(phantomSystem, PHANTOM_CHAPTER, PHANTOM_DEBUTS),
  ...CHANCE_FINDS.map(([card, chapter]) => ({
    id: card,
    chance: ROAD_CHANCE.rareCard,
    goods: [card],
    fromLevel: chapter * LEVELS_PER_CHAPTER,
  })),
  { id: SoulType.Part, chance: ROAD_CHANCE.step, goods: [SOUL_CRYSTAL], fromLevel: SOUL_CHAPTER * LEVELS_PER_CHAPTER },
];

export default defineContent({ tables: { droptemp: rowsBy("id", drops) } });
