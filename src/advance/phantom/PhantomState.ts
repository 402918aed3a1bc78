import { type CardState, DEFAULT_CARD } from "@/advance/shared/rules/CardState";
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import {
  AT_THE_TOP,
  allowed,
  type CountOf,
  NO_SUCH_THING,
  priced,
  refused,
  type Verdict,
} from "@/advance/shared/rules/Verdict";
import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { PhantomRecords } from "./PhantomRecords";
import { partCosts, skillThresholds } from "./phantomConfig";
import { PhantomType } from "./protocol";

export const PARTS_PER_SUIT = 8;
export const STARS_PER_TIER = 5;
export const GODS_SPACE = 6;
/** The talent screen has three cards; a fourth would have no place. */
const OPEN_SKILL_CARDS = 3;

/** What the rules must know of the player beyond the phantom god itself. */
export interface PhantomContext {
  countOf: CountOf;
  /** How many cards may fight together. */
  fightSlots(): number;
  isTaskDone(tid: number): boolean;
}

/** Five stars of a qi part make a tier. */
export const tierOf = (star: number): number => Math.ceil(star / STARS_PER_TIER);
export const starsWithinTier = (star: number): number => ((star - 1) % STARS_PER_TIER) + 1;

export const partsOfSuit = (suit: UpgradeTemp | undefined): number[] => numbersOf(suit?.p5);

/** Each grade takes half as much again as the first one did. */
export const getPhdTalentCost = (base: number, grade: number): number => Math.ceil(base * (1 + grade / 2));

/** The phantom god beyond its cards: the main skill, the fighting cards, the qi parts with their suits, and the skills. */
export class PhantomState {
  constructor(
    private readonly cards: CardState,
    readonly records: PhantomRecords,
    private readonly context: PhantomContext,
  ) {}

  // The main skill

  /** The grade of an unveiling; without a son type that of the transformation, which every demon strengthens. */
  getMainSkillGrade(sonType?: number): number {
    if (sonType !== undefined) return this.records.main[`grd_${sonType}`] ?? 0;
    return this.demonRows().filter((row) => this.getMainSkillGrade(row.sonType) > 0).length;
  }

  /** The next demon to unveil. */
  getNextTemp(): UpgradeTemp | undefined {
    return this.demonRows().find(({ sonType }) => this.getMainSkillGrade(sonType) === 0);
  }

  /** The gods space is unveiled once; its row stays. */
  getNextTemp2(sonType: number): UpgradeTemp | undefined {
    return rowOf(PhantomType.mainSkill, sonType);
  }

  unveil(row: UpgradeTemp | undefined): Verdict {
    const tasks = numbersOf(row?.p5);
    if (!row || tasks.length === 0) return NO_SUCH_THING;
    if (this.getMainSkillGrade(row.sonType) > 0) return AT_THE_TOP;
    const isNext = row.sonType === GODS_SPACE || row === this.getNextTemp();
    return isNext && tasks.every((tid) => this.context.isTaskDone(tid)) ? allowed() : refused("phantom_tasks_first");
  }

  demonRows(): UpgradeTemp[] {
    return rowsOf(PhantomType.mainSkill).filter(({ sonType }) => sonType !== GODS_SPACE);
  }

  /** All that has been unveiled, the gods space included. */
  freedRows(): UpgradeTemp[] {
    return rowsOf(PhantomType.mainSkill).filter(({ sonType }) => this.getMainSkillGrade(sonType) > 0);
  }

  // The fight map

  getIllInfo(): Readonly<Record<string, number>> {
    return this.records.main.use_ ?? {};
  }

  getIsIll(card: number): boolean {
    return Object.values(this.getIllInfo()).includes(card);
  }

  fight(card: number): Verdict {
    if (this.getIsIll(card)) return allowed();
    if (this.cards.getStarGrade(card) === 0) return refused("advance_not_active");
    const isFull = Object.keys(this.getIllInfo()).length >= this.context.fightSlots();
    return isFull ? refused("phantom_slots_full") : allowed();
  }

  /** Whether the card waits while there is a place for it. */
  canJoin(card: number): boolean {
    return !this.getIsIll(card) && this.fight(card).ok;
  }

  /** The fight map with the card in its first free slot, or without it. */
  fightMapWith(card: number): Record<string, number> {
    const now = this.getIllInfo();
    if (this.getIsIll(card)) return Object.fromEntries(Object.entries(now).filter(([, fighting]) => fighting !== card));
    let slot = 1;
    while (now[slot]) slot++;
    return { ...now, [slot]: card };
  }

  canFightMore(): boolean {
    const placed = Object.keys(this.getIllInfo()).length;
    return placed < this.context.fightSlots() && this.cards.activeCards().length > placed;
  }

  // Qi parts and suits

  getPartStar(part: number): number {
    return this.records.parts[part] ?? 0;
  }

  getSuitGrade(suit: number): number {
    return this.records.suits[suit] ?? 0;
  }

  /** What the next star of a part takes. */
  partCost(part: number): GoodsAmount[] {
    const counts = partCosts(this.getPartStar(part) + 1);
    return numbersOf(rowOf(PhantomType.part, part)?.cost)
      .map((tid, index) => ({ tid, count: counts[index] ?? 0 }))
      .filter(({ count }) => count > 0);
  }

  part(part: number, suit = this.suitOf(part)): Verdict {
    const row = rowOf(PhantomType.part, part);
    const card = suit === undefined ? undefined : this.cards.cardRow(suit);
    if (!row?.cost || !card) return NO_SUCH_THING;
    if (this.cards.getStarGrade(card.sonType) === 0) return refused("phantom016", card.name ?? "");
    if (this.getPartStar(part) >= row.maxgrade) return refused("yaochi18");
    const cost = this.partCost(part);
    const isShort = cost.some(({ tid, count }) => this.context.countOf(tid) < count);
    return isShort ? refused("Upstar") : allowed(...cost);
  }

  /** A suit rises once all its parts have passed its tier. */
  suit(suit: number): Verdict {
    const row = rowOf(PhantomType.suit, suit);
    const parts = partsOfSuit(row);
    if (!row || parts.length === 0) return NO_SUCH_THING;
    if (this.cards.getStarGrade(suit) === 0) return refused("phantom016", this.cards.cardRow(suit)?.name ?? "");
    const grade = this.getSuitGrade(suit);
    if (grade >= row.maxgrade) return AT_THE_TOP;
    const ready = parts.every((part) => tierOf(this.getPartStar(part)) > grade);
    return ready ? allowed() : refused("phantom_parts_first", grade + 1);
  }

  suitOrPartRises(suit: number): boolean {
    return this.suit(suit).ok || this.partRises(suit);
  }

  partRises(suit: number): boolean {
    return partsOfSuit(rowOf(PhantomType.suit, suit)).some((part) => this.part(part, suit).ok);
  }

  private suitOf(part: number): number | undefined {
    return rowsOf(PhantomType.suit).find((suit) => partsOfSuit(suit).includes(part))?.sonType;
  }

  // Talent skills

  getActCount(): number {
    return this.cards.activeCards().length;
  }

  getSkillGradeByType(skill: number): number {
    return this.records.skills[skill] ?? 0;
  }

  getTempArrByIndex(group: number): UpgradeTemp[] {
    const rows = rowsOf(PhantomType.skill).filter(({ p1 }) => Number(p1) === group);
    return rows.sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
  }

  /** The rows that stand for the groups, in the order of their cards. */
  skillCards(): UpgradeTemp[] {
    return Object.keys(skillThresholds())
      .flatMap((sonType) => rowOf(PhantomType.skill, Number(sonType)) ?? [])
      .sort((a, b) => a.tid - b.tid);
  }

  skillCard(card: UpgradeTemp): Verdict {
    if (this.skillCards().indexOf(card) >= OPEN_SKILL_CARDS) return refused("co11");
    const threshold = skillThresholds()[card.sonType] ?? 0;
    return this.getActCount() >= threshold ? allowed() : refused("phantom023", threshold);
  }

  /** The skill that has to come first, while it is still too low. */
  missingSkill({ p2, p3 }: UpgradeTemp): UpgradeTemp | undefined {
    if (!Number(p2) || this.getSkillGradeByType(Number(p2)) >= Number(p3 ?? 0)) return undefined;
    return rowOf(PhantomType.skill, Number(p2));
  }

  skillCost(row: UpgradeTemp): GoodsAmount {
    const [tid = 0, base = 1] = numbersOf(row.cost);
    return { tid, count: getPhdTalentCost(base, this.getSkillGradeByType(row.sonType)) };
  }

  skill(row: UpgradeTemp | undefined): Verdict {
    if (!row) return NO_SUCH_THING;
    const card = this.skillCards().find(({ p1 }) => p1 === row.p1);
    const open = card ? this.skillCard(card) : NO_SUCH_THING;
    if (!open.ok) return open;
    if (this.getSkillGradeByType(row.sonType) >= row.maxgrade) return AT_THE_TOP;
    const missing = this.missingSkill(row);
    if (missing) return refused("fairyroad13", missing.name ?? "", Number(row.p3));
    return priced(this.skillCost(row), this.context.countOf);
  }

  // The blessing

  getBlessIndex(): number {
    return this.records.bless.index;
  }

  getBlessScore(): number {
    return this.records.bless.score;
  }

  // Attributes

  partAttrs(part: UpgradeTemp, star = this.getPartStar(part.sonType)): MaybeAttrs[] {
    return [levelAttrs(part, star), sealAttrs(part, tierOf(star))];
  }

  suitAttrs(suit: UpgradeTemp): MaybeAttrs {
    return levelAttrs(suit, this.getSuitGrade(suit.sonType));
  }

  /** Everything that the cards and the track do not give. */
  attrs(): MaybeAttrs[] {
    return [
      ...rowsOf(PhantomType.part).flatMap((part) => this.partAttrs(part)),
      ...rowsOf(PhantomType.suit).map((suit) => this.suitAttrs(suit)),
      ...rowsOf(PhantomType.skill).map((row) => levelAttrs(row, this.getSkillGradeByType(row.sonType))),
      ...rowsOf(PhantomType.mainSkill).map((row) => levelAttrs(row, Math.min(1, this.getMainSkillGrade(row.sonType)))),
    ];
  }

  /** The card whose look the transformed hero has. */
  get look(): UpgradeTemp | undefined {
    return this.cards.cardRow(this.cards.getCurrIll() || DEFAULT_CARD);
  }
}

/** The record after `attrid2` describes a part's seals; the next ones hold what each tier has given so far. */
function sealAttrs({ attrid2 }: UpgradeTemp, tier: number): MaybeAttrs {
  return attrid2 && tier > 0 ? AttributeUtil.getAttrTempByAttrId(attrid2 + 1 + tier, 1) : undefined;
}
