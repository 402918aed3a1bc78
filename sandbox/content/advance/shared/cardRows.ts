import { card as cardPicture } from "@sandbox/content/art/recipes/card";
import { goodsIcon } from "@sandbox/content/art/recipes/goodsIcon";
import { lettering } from "@sandbox/content/art/recipes/lettering";
import { skillIcon } from "@sandbox/content/art/recipes/skillIcon";
import { attributeRecord } from "@sandbox/content/core/attributeRecord";
import { upgradeId } from "@sandbox/content/core/upgradeTrack";
import { COINS_PER_QUALITY, surplusRecipe } from "@sandbox/content/items/surplus";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { cardSystemIcons } from "@/advance/shared/icons";
import { SPENT_CARD_CONDITION, SPENT_SUBSTITUTE_CONDITION } from "@/advance/shared/protocol";
import { FetterStep } from "@/advance/shared/rules/fetterProgress";
import type { CardId } from "@/advance/shared/rules/lightRules";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { UpgradeType } from "@/advance/shared/UpgradeType";
import { SkillType } from "@/battle/records/SkillType";
import type { AttrValues } from "@/core/attributes/attributeKeys";
import type { AttributeTemp, ForgeTemp, UpgradeTemp } from "@/core/config/rows";
import { avatarCodeOf } from "@/core/goods/avatarCodes";
import { BagType } from "@/core/goods/BagType";
import { GrowthType } from "@/core/player/protocol";
import { Sex } from "@/core/utils/StringConst";
import type { CardRecipe, CardSystemRecipe, Emblem } from "./CardSystemRecipe";
import { isGodwareKind } from "./godwareSource";
import { basicAttrs, itemOf, type RowBook } from "./RowBook";

export const TOP_STAR = 5;
export const AWAKE_NEEDS = [1, 2, 3];
const USUAL_KIND = 2;
/** Pill kinds, each with the star that opens it. */
const PILL_KINDS = "1,1|2,2|3,3";
/** The son type under which a system's substitute item is numbered. */
const SUBSTITUTE = 999;
export const SUBSTITUTE_QUALITY = 6;
const LIGHT_KEYS_PER_TYPE = 10;
/** A fetter hits bosses harder by one per cent for each quality above this. */
const RATELESS_QUALITY = 4;
/** What each awakening of a card adds. */
const GOD_FORCE_PER_AWAKENING = 2;
/** The sign of what all fetters do: they strike at bosses. */
export const FETTER_SKILL_ICON = 199_000;
const NUMERALS = "一二三四五六七八九十";

/** The item that stands in for any card of a system, for stars and awakening. */
export const substituteOf = ({ types }: Pick<CardSystem, "types">): number => itemOf(types.card, SUBSTITUTE);

/** Lets it be decomposed once the cards have all their stars. */
export const substituteRecipe = (tid: number, cardType: number): ForgeTemp =>
  surplusRecipe(tid, COINS_PER_QUALITY * SUBSTITUTE_QUALITY, [SPENT_SUBSTITUTE_CONDITION, 1], cardType);

/** The blades have the keys that would be the children's. */
const OWN_LIGHT_KEYS: Partial<Record<number, number>> = { 236: 2360 };

/** Light-up keys have three digits: the last two of the card code, and the son type. */
export const lightKeyOf = ({ types }: Pick<CardSystem, "types">, sonType: number): number =>
  (OWN_LIGHT_KEYS[types.card] ?? (types.card % 100) * LIGHT_KEYS_PER_TYPE) + sonType;

const attackOf = (quality: number) => 20 * (quality - 2) ** 2;

/** The power of god force is counted apart, by `getGodCap`. */
const withGodForce = (attrs: AttributeTemp, godForce: number): AttributeTemp => ({
  ...attributeRecord(attrs),
  god_force: godForce,
});

export function addCards(book: RowBook, system: CardSystem, recipe: CardSystemRecipe): void {
  // Cards with a single star never ask for a second.
  if (recipe.cards.some(({ row }) => row?.maxgrade !== 1)) {
    const tid = substituteOf(system);
    book.recipes.push(substituteRecipe(tid, system.types.card));
    book.goods.push({
      tid,
      name: `${recipe.name}精魄`,
      qua: SUBSTITUTE_QUALITY,
      desc: `升星或觉醒时，可代替任意已激活的${recipe.name}。全部升满之后，余下的可以分解。`,
      resolve: 1,
      jumpid: recipe.foundAt,
      fucjumpid: recipe.cardsLink,
      art: goodsIcon(...recipe.art, { mark: "魄" }),
    });
  }
  for (const [index, card] of recipe.cards.entries()) addCard(book, system, recipe, card, index + 1);
}

function specialRecord(desc: string, attrs: AttrValues, mostCards?: number): AttributeTemp {
  if (!mostCards) return { ...attrs, desc };
  const calctype = GrowthType.OwnedCards;
  return { ...attrs, desc: `${desc}（{p1:${calctype}}/{p2:${mostCards}}）`, calctype, calcmax: mostCards };
}

/** What a card says of itself, and its item with it. */
function purposeOf(card: string, { p4, maxgrade = TOP_STAR, cost }: Partial<UpgradeTemp> = {}): string {
  if (isGodwareKind(p4)) return "天宫神器的化身，随神器一同进阶。";
  if (maxgrade === 1) return `集齐${costOf({ cost }).count}份，即可激活${card}。`;
  return `激活${card}，已激活时可用于升星。`;
}

function addCard(book: RowBook, system: CardSystem, recipe: CardSystemRecipe, card: CardRecipe, sonType: number): void {
  const { types, operations, art } = system;
  const { name, quality, model, special, specialFrom: calcstar } = card;
  const id = { masType: types.card, sonType };
  const tid = itemOf(types.card, sonType);
  const desc = purposeOf(`${recipe.name}「${name}」`, card.row);
  const firstStar = withGodForce(basicAttrs(attackOf(quality)), 2 * quality);

  book.addRow({
    ...id,
    maxgrade: TOP_STAR,
    name,
    desc,
    qua: quality,
    icon: sonType,
    modulstr: model,
    cost: `${tid},1`,
    cost2: String(substituteOf(system)),
    attrid: book.addAttrs(id, [firstStar]),
    attrext: special && book.addAttrs(id, [{ ...specialRecord(...special), calcstar }], 1),
    attrid2: card.grows && book.addAttrs(id, [card.grows], 2),
    star: types.awake && sonType,
    p4: USUAL_KIND,
    p5: operations.pill && PILL_KINDS,
    ...card.row,
  });
  book.goods.push({
    tid,
    name,
    desc,
    resolve: 1,
    qua: quality,
    nbtype: BagType.Cards,
    masttype: types.card,
    sontype: sonType,
    p6: sonType,
    p7: `${avatarCodeOf(system.artType ?? types.card)},${model},${sonType}`,
    outsrc: card.source,
    fucjumpid: recipe.cardsLink,
    jumpid: card.foundAt ?? recipe.foundAt,
    art: goodsIcon(...card.art),
  });
  const row = upgradeId(types.card, sonType, 1);
  book.recipes.push(surplusRecipe(tid, COINS_PER_QUALITY * quality, [SPENT_CARD_CONDITION, 1], row));
  book.files[art.card(sonType)] = cardPicture(...card.art);
  if (art.cardOfSex && card.hers) book.files[art.cardOfSex(sonType, Sex.GIRL)] = cardPicture(...card.hers);
  book.files[art.name(sonType)] = lettering(name, { size: 28, upright: true });

  if (types.awake) {
    const awake = { masType: types.awake, sonType };
    const records = AWAKE_NEEDS.map((_, stars) =>
      withGodForce(basicAttrs(attackOf(quality) * (stars + 1)), GOD_FORCE_PER_AWAKENING * (stars + 1)),
    );
    const cost = { cost: [quality, ...AWAKE_NEEDS].join(), cost2: `${quality},${substituteOf(system)}` };
    book.addRow({ ...awake, ...cost, maxgrade: AWAKE_NEEDS.length, attrid: book.addAttrs(awake, records) });
  }
  if (types.fetter && !system.fettersByStars) addLight(book, system, sonType);
}

/** Lets a card be lit up for its fetters. */
export function addLight(book: RowBook, system: Pick<CardSystem, "types">, sonType: number): void {
  const light = { masType: UpgradeType.LightUp, sonType: lightKeyOf(system, sonType) };
  book.addRow({ ...light, maxgrade: 1, p1: system.types.card, p2: sonType });
}

/**
 * A fetter has a grade for each star of its members, or else one for lighting them up and one for awakening them.
 * Cards may have theirs among those of another system: `host` has its card code, and their number there.
 */
export function addFetters(
  book: RowBook,
  system: Pick<CardSystem, "types" | "fettersByStars">,
  { fetters = [] }: Pick<CardSystemRecipe, "fetters">,
  host = { card: system.types.card, taken: 0 },
): void {
  const { fetter: masType, awake } = system.types;
  if (!masType) return;
  const lightSteps = awake ? [FetterStep.LightUp, FetterStep.Awake] : [FetterStep.LightUp];
  const steps: number[] = system.fettersByStars ? Array(TOP_STAR).fill(FetterStep.Stars) : lightSteps;

  for (const [index, { name, quality, members, art, hidden }] of fetters.entries()) {
    const id = { masType, sonType: host.taken + index + 1 };
    const gift = fetterGift(book, id, name, quality);
    const records = steps.map((_, below) =>
      gift.withAttrs(basicAttrs((attackOf(quality) / 2) * (below + 1)), below + 1),
    );
    const worth = { ...gift.columns, attrid: book.addAttrs(id, records), hide: hidden ? 1 : undefined };
    const row = { ...id, ...worth, name, qua: quality, icon: id.sonType, sort: id.sonType, maxgrade: steps.length };
    for (const [grade, step] of steps.entries()) {
      const listed = step === FetterStep.LightUp ? members.map((member) => lightKeyOf(system, member)) : members;
      book.addRow({ ...row, p1: step, p5: listed.join() }, grade + 1);
    }
    addFetterArt(book, host.card, row, art);
  }
}

/** What every fetter gives besides attributes: damage to bosses, told as a skill, and a god force that grows. */
export function fetterGift(book: RowBook, { masType, sonType }: CardId, name: string, quality: number) {
  const percent = Math.max(1, quality - RATELESS_QUALITY);
  const skillid = upgradeId(masType, sonType, 1);
  book.skills.push({
    id: skillid,
    icon: FETTER_SKILL_ICON,
    name,
    mtype: SkillType.Passive,
    desc: `「${name}」激活后，对首领伤害提高${percent}%。`,
  });
  return {
    columns: { skillid, p6: percent },
    withAttrs: (attrs: AttributeTemp, grade: number): AttributeTemp =>
      withGodForce({ ...attrs, boss_dmg_atk: percent * 10 }, percent * grade),
  };
}

/** A fetter's emblem, and its name at each of its grades. */
export function addFetterArt(
  book: RowBook,
  cardType: number,
  { sonType, name, maxgrade }: Pick<UpgradeTemp, "sonType" | "name" | "maxgrade">,
  art: Emblem,
): void {
  book.files[cardSystemIcons.getFetterIcon(cardType, sonType)] = skillIcon(...art, 96);
  for (let grade = 1; grade <= maxgrade; grade++) {
    const title = `${name}·${NUMERALS[grade - 1]}重`;
    book.files[cardSystemIcons.getFetterNameImg(cardType, sonType, grade)] = lettering(title, { size: 24 });
  }
}
