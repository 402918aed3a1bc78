import type { UpgradeTemp } from "@/core/config/rows";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { sumOf } from "@/core/utils/lists";
import { activationGift } from "@/guide/gradeReward/rules";
import type { CardRecord, CardSystem, Facet } from "../CardSystem";
import { RecordKey } from "../protocol";
import { UpgradeType } from "../UpgradeType";
import { gradeCurves, stepOf, type TrackCurve } from "./curves";
import { type PillKindOfCard, pillKindsOf, rowOf, rowsOf } from "./upgradeRows";

export type CardRecords = Record<Facet, CardRecord>;

export const MAIN_TRACK = 1;
export const DEFAULT_CARD = 1;
export const POOL_PILLS_PER_STAR = 10;

export function emptyRecords(): CardRecords {
  return { grade: {}, star: {}, pill: {}, skill: {}, fetter: {}, talent: {}, awake: {}, devoured: {} };
}

/** How far a player has come in one card system. The client and the sandbox read their records through it. */
export class CardState {
  constructor(
    readonly system: CardSystem,
    readonly records: CardRecords = emptyRecords(),
  ) {}

  /** The key under which a facet's record holds the level of a son type. */
  keyOf(facet: Facet, sonType: number): string {
    return `${this.system.channels[facet]?.prefix ?? ""}${sonType}`;
  }

  // Rows

  getAllTemp(): UpgradeTemp[] {
    return rowsOf(this.system.types.card);
  }

  cardRow(sonType: number): UpgradeTemp | undefined {
    return rowOf(this.system.types.card, sonType);
  }

  trackRow(track = MAIN_TRACK): UpgradeTemp | undefined {
    return rowOf(this.system.types.grade, track);
  }

  awakeRow(sonType: number): UpgradeTemp | undefined {
    const awakeSonType = this.cardRow(sonType)?.star;
    return awakeSonType ? rowOf(this.system.types.awake, awakeSonType) : undefined;
  }

  pillRow(kind: number): UpgradeTemp | undefined {
    return rowOf(this.system.types.pill ?? UpgradeType.Pill, kind);
  }

  /** The row of the god-ware that has taken this card over, if one has. */
  godwareRow(sonType: number): UpgradeTemp | undefined {
    const godware = rowOf(UpgradeType.Godware, this.system.godware ?? 0);
    return Number(godware?.p3) === sonType ? godware : undefined;
  }

  // The grade track

  get curve(): TrackCurve {
    return this.system.curve ?? gradeCurves;
  }

  getGrade(track = MAIN_TRACK): number {
    return this.levelOf("grade", track);
  }

  /** In total, on the scale of `curve.needExp`. */
  getGradeExp(track = MAIN_TRACK): number {
    return this.numberAt("grade", RecordKey.exp(track));
  }

  getStep(): number {
    // The first step comes with the first grade, also where the others are bought.
    if (this.system.types.step) return this.numberAt("grade", RecordKey.step) || Math.min(1, this.getGrade());
    const track = this.trackRow();
    return track ? stepOf(track, this.getGrade()) : 0;
  }

  /** Where the skill is not raised by itself, each step brings a grade of it. */
  getSkillGrade(): number {
    if (this.system.operations.skill) return this.levelOf("skill", MAIN_TRACK);
    return this.trackRow()?.skillid ? this.getStep() : 0;
  }

  getTalentGrade(sonType: number): number {
    return this.levelOf("talent", sonType);
  }

  // Cards

  getStarGrade(sonType: number): number {
    return this.levelOf("star", sonType);
  }

  /** The same player with another star of a card. */
  withStar(sonType: number, star: number): CardState {
    const stars = { ...this.records.star, [this.keyOf("star", sonType)]: star };
    return new CardState(this.system, { ...this.records, star: stars });
  }

  getStarCap(sonType: number): number {
    return this.numberAt("star", RecordKey.starPower(sonType));
  }

  getAwakeStar(sonType: number): number {
    return this.levelOf("awake", sonType);
  }

  getFetterGrade(sonType: number): number {
    return this.levelOf("fetter", sonType);
  }

  /** The card that the player chose to wear; 0 when none. */
  getCurrIll(): number {
    return this.numberAt("star", RecordKey.worn);
  }

  /**
   * The card that shows on the player: the chosen one, or the default once it is activated or the track begun. 0 for a
   * system whose cards are not worn.
   */
  shownCard(): number {
    const { operations, noDefaultLook } = this.system;
    if (!operations.wear) return 0;
    const isBegun = this.getGrade() > 0 || this.getStarGrade(DEFAULT_CARD) > 0;
    return this.getCurrIll() || (isBegun && !noDefaultLook ? DEFAULT_CARD : 0);
  }

  activeCards(): UpgradeTemp[] {
    return this.getAllTemp().filter((card) => this.getStarGrade(card.sonType) > 0);
  }

  /** Whether the items of a card have no use left. Spare ones awaken other cards of its quality. */
  isSpent(card: UpgradeTemp): boolean {
    const kin = this.activeCards().filter(({ qua, sonType }) => qua === card.qua && !this.godwareRow(sonType));
    return [card, ...kin].every(({ sonType, maxgrade }) => {
      const awakenings = this.awakeRow(sonType)?.maxgrade ?? 0;
      return this.getStarGrade(sonType) >= maxgrade && this.getAwakeStar(sonType) >= awakenings;
    });
  }

  /** Whether no card, owned or still to come, will take another in its place. */
  hasAllStars(): boolean {
    const takers = this.getAllTemp().filter(({ sonType, maxgrade }) => maxgrade > 1 && !this.godwareRow(sonType));
    return takers.every((card) => this.isSpent(card));
  }

  /** The stars of all its cards together. */
  totalStars(): number {
    return sumOf(this.getAllTemp(), (card) => this.getStarGrade(card.sonType));
  }

  getActCnt(quality: number): number {
    return this.activeCards().filter((card) => card.qua === quality).length;
  }

  giftOf(sonType: number): GoodsAmount[] {
    return activationGift(this.system.types.card, this.cardRow(sonType)?.qua);
  }

  /** 1 when the card has no activation gift left to take. */
  canGetReward(_masType: number, sonType: number): number {
    return this.giftOf(sonType).length > 0 ? this.numberAt("star", RecordKey.giftTaken(sonType)) : 1;
  }

  // Pills

  /** The kinds that a card takes, rising, each with the star that opens it. A godware's card takes none. */
  pillKinds(card: UpgradeTemp | undefined): PillKindOfCard[] {
    return this.system.operations.pill && card && !this.godwareRow(card.sonType) ? pillKindsOf(card) : [];
  }

  /** The facet whose record holds what the cards have swallowed. */
  get pillFacet(): Facet {
    return this.system.channels.pill ? "pill" : "star";
  }

  pillsKey(sonType: number): string {
    return this.pillFacet === "pill" ? this.keyOf("pill", sonType) : RecordKey.pills(sonType);
  }

  pillsOf(sonType: number): Readonly<Record<number, number>> {
    const pills = this.records[this.pillFacet][this.pillsKey(sonType)];
    return typeof pills === "object" ? pills : {};
  }

  /** The pills of a kind that a card has swallowed; without arguments, those of the system's pool. */
  getStarSwalllow(sonType?: number, kind = 0): number {
    return sonType === undefined ? this.numberAt("star", RecordKey.poolPills) : (this.pillsOf(sonType)[kind] ?? 0);
  }

  getStarSwallowCap(sonType: number): number {
    return this.numberAt(this.pillFacet, RecordKey.pillPower(sonType));
  }

  /** Each star makes room for the pill row's `p1`, for the kinds that the card takes. */
  getMaxSwallowGrade(sonType: number, kind: number, star = this.getStarGrade(sonType)): number {
    const takesKind = this.pillKinds(this.cardRow(sonType)).some((taken) => taken.kind === kind);
    return takesKind ? star * Number(this.pillRow(kind)?.p1 ?? 0) : 0;
  }

  /** The room of the system's pool, which every star of every card widens. */
  getMaxPill(): number {
    return this.totalStars() * POOL_PILLS_PER_STAR;
  }

  levelOf(facet: Facet, sonType: number): number {
    return this.numberAt(facet, this.keyOf(facet, sonType));
  }

  protected numberAt(facet: Facet, key: string): number {
    const value = this.records[facet][key];
    return typeof value === "number" ? value : 0;
  }
}
