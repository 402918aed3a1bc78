/*
 * Answers questions about cards, grades, talents, awakening and fetters for callers that know only
 * numeric codes. Nearly every method looks up the code's owner through `ownerOf` and calls an
 * optional member of it, with a fallback where that is absent. Powers, stacks of spare items and
 * red dots are worked out here from those answers and the upgrade rows. The group index is the
 * only state that an instance keeps; card data stays with the owners.
 */
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { IconKey } from "@/core/resources/iconPath";
import { StageManager } from "@/core/StageManager";
import { isopen } from "@/core/switches/switchTests";
import { MS_PER_SECOND } from "@/core/time/units";
import type { ScreenId } from "@/core/ui/screens/screenTypes";
import { sumOf } from "@/core/utils/lists";
import { singleton } from "@/core/utils/singleton";
import { EffectData } from "@/widgets/effects/EffectData";
import { MovieEffect } from "@/widgets/effects/MovieEffect";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { countHeld } from "./cardTabs";
import { allCardSystems, type GrowthOwner, ownerOf } from "./growthOwners";
import { cardSystemIcons } from "./icons";
import { cardChecks } from "./redPoints";
import { fetterAttrs, levelAttrs, powerOf, starAttrs } from "./rules/cardAttrs";
import { FetterStep } from "./rules/fetterProgress";
import { spareCards } from "./rules/starRules";
import { rowOf, rowsOf } from "./rules/upgradeRows";

const FULL_STACK = 9999;
export const NO_GROUP = -1;
const FIRST_GROUP = 0;
const ADVANCE_BANNER_DROP = 130;
export const SuccessKind = { Activated: 1, Advanced: 2, LevelledUp: 3, BrokeThrough: 4, Awakened: 5 } as const;
/**
 * In the order of `SuccessKind`, whose values start at 1: a banner's index is its kind less one. A
 * new kind needs its banner at the matching place.
 */
const BANNERS = [SuccessTips.jihuo, SuccessTips.jinjie, SuccessTips.shengji, SuccessTips.tupo, SuccessTips.jiling];

/**
 * Outside the album this is an empty owner, so the optional calls made on it fall through and do
 * nothing.
 */
const albumOwnerOf = (type: number): GrowthOwner => (ownerOf(type).inAlbum ? ownerOf(type) : {});

/**
 * `App.tool`: for code that holds only a type code and a son type. It asks the code's owner; a code that has none, or
 * whose owner lacks the answer, gives 0, false or an empty text, and sends nothing.
 */
export class ToolManager {
  /** The expanded group of the power-raising list. */
  upcapIndex = FIRST_GROUP;

  static get instance(): ToolManager {
    return singleton(ToolManager);
  }

  initUpCapListStatus(): void {
    this.upcapIndex = FIRST_GROUP;
  }

  /**
   * Follows JavaScript's own order of keys: whole-number keys come first, rising, and the others
   * as they were added. An index past the end gives undefined.
   */
  getObjectItemByIndex<T>(record: Readonly<Record<string, T>>, index: number): T | undefined {
    return Object.values(record)[index];
  }

  // Stars and grades

  getUpStarGrade(type: number, sonType: number): number {
    return ownerOf(type).star?.(sonType) ?? 0;
  }

  getAllStar(type: number, sonType: number): number {
    return this.getUpStarGrade(type, sonType);
  }

  /** The star of the card that a goods stands for; -1 when its system is unknown. */
  getGoodsUpStarGrade(tid: number): number {
    // A goods without a row is looked up under type 0 and son type 0, rather than failing.
    const { masttype = 0, sontype = 0 } = TemplateManager.getGoodsTempsById(tid) ?? {};
    // Here 0 means a known card without a star, so an unknown system needs a value of its own.
    return ownerOf(masttype).star?.(sontype) ?? -1;
  }

  getUpGrade(gradeType: number): number {
    return ownerOf(gradeType).grade?.() ?? 0;
  }

  getGradeExp(gradeType: number): number {
    return ownerOf(gradeType).gradeExp?.() ?? 0;
  }

  /** By the card code or by its awake code. */
  getAwakeStar(type: number, sonType: number): number {
    return ownerOf(type).awakeStar?.(sonType) ?? 0;
  }

  getAwakeTypeByUpstarType(type: number): number {
    return ownerOf(type).awakeType ?? 0;
  }

  isAwakwOpen(type: number): boolean {
    const { awakeSwitchId } = ownerOf(type);
    // An owner that names no awake switch counts as open, and so does a code without an owner.
    // Only a named switch can close it.
    return awakeSwitchId === undefined || isopen(awakeSwitchId, false);
  }

  getTalentGrade(type: number, sonType: number): number {
    return ownerOf(type).talentGrade?.(sonType) ?? 0;
  }

  getFetterMasType(type: number): number {
    // Goes through the card system behind the code, so an art code gives the same fetter type as
    // the card code.
    return ownerOf(type).fetters?.system.types.fetter ?? 0;
  }

  getFetterGrade(type: number, sonType: number): number {
    return ownerOf(type).fetters?.getFetterGrade(sonType) ?? 0;
  }

  getStarSwalllow(type: number, sonType: number, kind: number): number {
    return ownerOf(type).cards?.getStarSwalllow(sonType, kind) ?? 0;
  }

  getMaxSwallowGrade(type: number, sonType: number, kind: number): number {
    return ownerOf(type).cards?.getMaxSwallowGrade(sonType, kind) ?? 0;
  }

  getActiveNumByMasType(type: number): number {
    return this.activeCards(type).length;
  }

  /** 1 when the card has no activation gift left to claim. */
  getBoxState(type: number, sonType: number): number {
    return ownerOf(type).giftState?.(sonType) ?? 1;
  }

  /** The open frame, if it is that of a card system. */
  getMainFrameType(): ScreenId | undefined {
    // With no frame open this is undefined, which matches no system, as each one names a screen.
    const open = App.ui.getExistUIFrame()?.id;
    return allCardSystems().find(({ system }) => system.screen === open)?.system.screen;
  }

  /**
   * The owner of the first card decides, so both cards should be of one system. Without a sorter,
   * 0 leaves them in their order.
   */
  readonly cardSort = (a: UpgradeTemp, b: UpgradeTemp): number => ownerOf(a.masType).cardSort?.(a, b) ?? 0;

  /** The spare items of the cards of a quality that have all their stars, in stacks. */
  getPatchVecByQua(type: number, quality: number): GoodsInfo[] {
    const spares = spareCards(type, quality, (sonType) => this.getUpStarGrade(type, sonType), countHeld);
    // A count of 25000 needs three stacks: 9999, 9999 and the remaining 5002. A count of 0 makes
    // none.
    return spares.flatMap(({ tid, count }) =>
      Array.from(
        { length: Math.ceil(count / FULL_STACK) },
        (_, index) => new GoodsInfo(tid, Math.min(FULL_STACK, count - index * FULL_STACK)),
      ),
    );
  }

  // Power and god force

  getPillCap(type: number, sonType: number): number {
    return ownerOf(type).cards?.getStarSwallowCap(sonType) ?? 0;
  }

  getTalentCap(type: number): number {
    // Only talents with a grade above 0 count, and each adds its power at level 1, whatever its
    // grade.
    const learnt = rowsOf(ownerOf(type).talentType).filter(({ sonType }) => this.getTalentGrade(type, sonType) > 0);
    return sumOf(learnt, (talent) => levelAttrs(talent, 1)?.attrcap ?? 0);
  }

  /** With `atOwnStar` off, the power of the first awake star. */
  getAwakeCap(type: number, sonType: number, atOwnStar = true): number {
    const awake = rowOf(ownerOf(type).awakeType, sonType);
    return powerOf(levelAttrs(awake, atOwnStar ? this.getAwakeStar(type, sonType) : 1));
  }

  /** The power of a card without its awakening. */
  getTotalCap(type: number, sonType: number): number {
    // Pills are added here because `starPower` leaves them out.
    return (ownerOf(type).starPower?.(sonType) ?? 0) + this.getPillCap(type, sonType);
  }

  getTotalCapByMasType(type: number): number {
    // Awakening is added apart, since `getTotalCap` does not hold it; nothing is counted twice.
    return sumOf(rowsOf(type), ({ sonType }) => this.getTotalCap(type, sonType) + this.getAwakeCap(type, sonType));
  }

  getFetterCap(type: number, sonType: number): number {
    const { fetters } = ownerOf(type);
    return fetters ? powerOf(fetterAttrs(fetters, sonType)) : 0;
  }

  getGodGorce(type: number): number {
    // Falls back to the sum over the cards only when the owner gives no answer. An answer of 0
    // stands.
    return ownerOf(type).godForce?.() ?? this.getUpgradeGodForce(type);
  }

  getUpgradeGodForce(type: number): number {
    const records = this.activeCards(type).flatMap((card) => [
      starAttrs(card, this.getUpStarGrade(type, card.sonType)),
      card.star ? levelAttrs(rowOf(ownerOf(type).awakeType, card.star), this.getAwakeStar(type, card.star)) : undefined,
    ]);
    return sumAttrs(records).god_force;
  }

  // Art

  getNameIcon(type: number, sonType: number, icon: IconKey): string | null {
    return ownerOf(type).nameIcon?.(icon, sonType) ?? null;
  }

  getCardPath(type: number, icon: IconKey, sonType: number): string {
    return ownerOf(type).cardIcon?.(icon, sonType) ?? "";
  }

  getFetterIcon(type: number, icon: IconKey): string {
    const { fetters } = ownerOf(type);
    return fetters ? cardSystemIcons.getFetterIcon(fetters.system.types.card, icon) : "";
  }

  getFetterNameImg(type: number, sonType: number, grade: number): string {
    const { fetters } = ownerOf(type);
    return fetters ? cardSystemIcons.getFetterNameImg(fetters.system.types.card, sonType, grade) : "";
  }

  // Red dots

  getCardItemRp(type: number, card: UpgradeTemp | undefined): boolean {
    // The check for undefined comes first, so list cells without a card can ask too and get false.
    return card !== undefined && (ownerOf(type).cardDot?.(card) ?? false);
  }

  getAwakePoint(type: number, _sonType: number, card: UpgradeTemp | undefined): boolean {
    // Unlike `getCardItemRp`, this answers false for a system outside the album, even when its
    // card has a dot.
    return card !== undefined && (albumOwnerOf(type).cardDot?.(card) ?? false);
  }

  /** Whether the card's star can be raised now. */
  getCardPoint(type: number, card: UpgradeTemp | undefined): boolean {
    return Boolean(ownerOf(type).inAlbum) && cardChecks.checkUpStarTempRP(card, type);
  }

  checkFetterActiveRp(type: number, sonType: number): boolean {
    // Shares its test with `checkFetterAwakeRp`, but on opposite sides of the awake step, so at
    // most one of the two is true for a fetter.
    return !this.isAwakeStep(type, sonType) && this.canRaiseFetter(type, sonType);
  }

  checkFetterAwakeRp(type: number, sonType: number): boolean {
    return this.isAwakeStep(type, sonType) && this.canRaiseFetter(type, sonType);
  }

  checkFetterRp(type: number, sonType: number): boolean {
    // Asks the system's red dots, where `checkFetterActiveRp` asks the rules directly.
    return !this.isAwakeStep(type, sonType) && this.checkFetterAndAwakeRp(type, sonType);
  }

  checkFetterAndAwakeRp(type: number, sonType: number): boolean {
    // Makes no difference between the steps; `checkFetterRp` narrows it to those before awakening.
    return ownerOf(type).fetters?.dots.fetter(sonType) ?? false;
  }

  // Requests and screens

  sendStar(type: number, sonType: number): void {
    // Goes through the album owner, so a system outside the album sends nothing. Pills, fetters
    // and awakening below have no such limit.
    albumOwnerOf(type).sendStar?.(sonType);
  }

  sendUse(type: number, sonType: number): void {
    albumOwnerOf(type).sendUse?.(sonType);
  }

  usePill(type: number, sonType: number, kind: number): void {
    ownerOf(type).cards?.requests.newUsePill(sonType, kind);
  }

  sendFetter(type: number, sonType: number): void {
    ownerOf(type).fetters?.requests.sendFetter(sonType);
  }

  requestSkgAwake(type: number, sonType: number): void {
    ownerOf(type).sendAwake?.(sonType);
  }

  openAttrPop(type: number, sonType: number): void {
    albumOwnerOf(type).openAttrPop?.(sonType);
  }

  /** @param kind A `SuccessKind`. */
  playSuccessEff(kind: number): void {
    // Kind 2 takes index 1, the banner for advancing. A kind outside 1 to 5 finds none, and
    // nothing plays.
    const banner = BANNERS[kind - 1];
    // Only the advance banner is moved down, to 130 below half the stage height; the others play
    // at 0.
    const y = kind === SuccessKind.Advanced ? StageManager.stageHeightHalf + ADVANCE_BANNER_DROP : 0;
    if (banner) SuccessTips.playEffect(banner, 0, y);
  }

  /** Sets the pace of a screen effect, for whoever starts it next. */
  setUIEffFrame(key: string, framesPerSecond: number): void {
    // Turns a rate into a delay between frames: 20 frames per second become 50 ms. The rate must
    // be above 0, or the delay is no longer a finite number.
    MovieEffect.intervals.set(key, MS_PER_SECOND / framesPerSecond);
  }

  /** Celebrates a large gain of points. */
  showManyPoint(): void {
    App.uiEffFactory.showMovieEffect(EffectData.baodian_da);
  }

  private activeCards(type: number): UpgradeTemp[] {
    // A card counts as active from its first star.
    return rowsOf(type).filter(({ sonType }) => this.getUpStarGrade(type, sonType) > 0);
  }

  private isAwakeStep(type: number, sonType: number): boolean {
    // Without fetters or progress the step is undefined, which is not the awake step, so the
    // answer is false.
    return ownerOf(type).fetters?.rules.fetterProgress(sonType)?.step === FetterStep.Awake;
  }

  private canRaiseFetter(type: number, sonType: number): boolean {
    // Reads the verdict of the rules on the fetter's next step, whichever step that is; callers
    // sort out the kind with `isAwakeStep`.
    return ownerOf(type).fetters?.rules.fetter(sonType).ok ?? false;
  }
}
