/** What the parts of a card system add to the player. The sandbox sums these, and the screens show them. */
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { type MaybeAttrs, sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { CardState } from "./CardState";
import { getGodCap, getRate, gradeCurves } from "./curves";
import { timesSpecial } from "./growingSpecials";
import { rowOf, rowsOf } from "./upgradeRows";

/** Costumes, masks and soul bones. */
const TWICE_GROWING = [156, 379, 243];

/** The first record of a block of attributes, scaled. */
export function firstOf(base: number | undefined, factor = 1): MaybeAttrs {
  return base && factor > 0 ? AttributeUtil.getAttrTempByAttrId(base + 1, factor) : undefined;
}

/** A record's power, with that of its god force. */
export function powerOf(record: MaybeAttrs): number {
  return (record?.attrcap ?? 0) + getGodCap(record?.god_force ?? 0);
}

/** What a list of attributes shows beside a badge for the god force. */
export const withoutGodForce = (record: MaybeAttrs): MaybeAttrs => record && { ...record, god_force: 0 };

/** The power of several records together. */
export const capOf = (...records: MaybeAttrs[]): number => powerOf(sumAttrs(records));

export function starAttrs(card: UpgradeTemp, star: number): MaybeAttrs {
  if (star <= 0) return undefined;
  const rate = getRate(card.masType, star);
  const first = firstOf(card.attrid, rate);
  return growsTwice(card) ? sumAttrs([first, firstOf(card.attrid2, rate)]) : first;
}

/** Whether a card's second block of attributes grows with its stars as the first does. */
const growsTwice = ({ masType, attrid2 }: UpgradeTemp): boolean => Boolean(attrid2) && TWICE_GROWING.includes(masType);

/** For what has a record of its own at each level: awakenings, fetters and talents. */
export function levelAttrs(row: UpgradeTemp | undefined, level: number): MaybeAttrs {
  return level > 0 ? AttributeUtil.getAttrByTemp(row, level) : undefined;
}

/** A card's own god force; before it is owned, that of its first star. */
export function godForceOfCard(state: CardState, card: UpgradeTemp): number {
  const { sonType } = card;
  const stars = starAttrs(card, Math.max(1, state.getStarGrade(sonType)));
  return sumAttrs([stars, levelAttrs(state.awakeRow(sonType), state.getAwakeStar(sonType))]).god_force;
}

export function pillAttrs(pill: UpgradeTemp | undefined, count: number): MaybeAttrs {
  return AttributeUtil.getAttrTempByAttrId(pill?.attrid, count);
}

/** What one card has from its pills, or what all have. */
export function swallowedAttrs(state: CardState, card?: UpgradeTemp): MaybeAttrs {
  const cards = card ? [card] : state.activeCards();
  const pills = cards.flatMap(({ sonType }) => Object.entries(state.pillsOf(sonType)));
  return sumAttrs(pills.map(([kind, count]) => pillAttrs(state.pillRow(Number(kind)), count)));
}

export function poolAttrs(state: CardState): MaybeAttrs {
  const pill = TemplateManager.getGoodsTempsById(state.system.poolPill);
  return AttributeUtil.getAttrTempByAttrId(pill?.p1, state.getStarSwalllow());
}

/** What a track gives at any grade; by default as that grade begins. */
export function gradeAttrs(
  { system, curve }: CardState,
  track: UpgradeTemp,
  grade: number,
  exp = curve.needExp(track, grade),
): MaybeAttrs {
  return (system.gradeAttrs ?? gradeCurves.calcAttr)(track, grade, exp, curve);
}

export function trackAttrs(state: CardState, track: UpgradeTemp): MaybeAttrs {
  return gradeAttrs(state, track, state.getGrade(track.sonType), state.getGradeExp(track.sonType));
}

export function skillAttrs(state: CardState, grade = state.getSkillGrade()): MaybeAttrs {
  return firstOf(state.trackRow()?.attrid2, grade);
}

/** The tracks with what is learnt beside them: skill, talents and the pool of pills. */
export function trainedAttrs(state: CardState): MaybeAttrs[] {
  const { grade, talent } = state.system.types;
  return [
    ...rowsOf(grade).map((track) => trackAttrs(state, track)),
    ...rowsOf(talent).map((row) => levelAttrs(row, Math.min(1, state.getTalentGrade(row.sonType)))),
    skillAttrs(state),
    poolAttrs(state),
    ...(state.system.ownAttrs?.(state) ?? []),
  ];
}

/** What a card has besides its stars and pills. */
export function cardExtras(state: CardState, card: UpgradeTemp): MaybeAttrs[] {
  const { sonType } = card;
  return [
    growsTwice(card) ? undefined : firstOf(card.attrid2),
    firstOf(card.attrext, timesSpecial(state, card)),
    levelAttrs(state.awakeRow(sonType), state.getAwakeStar(sonType)),
  ];
}

export function fetterAttrs(state: CardState, sonType: number, grade = state.getFetterGrade(sonType)): MaybeAttrs {
  return levelAttrs(rowOf(state.system.types.fetter, sonType), grade);
}

/** What a card gives by its stars. That of a god-ware has only its god force from them: the god-ware adds the rest. */
export function ownStarAttrs(state: CardState, card: UpgradeTemp, star = state.getStarGrade(card.sonType)): MaybeAttrs {
  const stars = starAttrs(card, star);
  return state.godwareRow(card.sonType) ? { god_force: stars?.god_force ?? 0 } : stars;
}

/** Everything but the cards' pills. `starsOf` is for a caller that knows of more than stars. */
export function systemAttrs(
  state: CardState,
  starsOf = (card: UpgradeTemp): MaybeAttrs[] => [ownStarAttrs(state, card)],
): MaybeAttrs[] {
  return [
    ...trainedAttrs(state),
    ...state.activeCards().flatMap((card) => [...starsOf(card), ...cardExtras(state, card)]),
    ...rowsOf(state.system.types.fetter).map((fetter) => fetterAttrs(state, fetter.sonType)),
  ];
}
