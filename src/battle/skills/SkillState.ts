import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { ActSkillInfo } from "../records/ActSkillInfo";
import { type BigSkillRecord, InlaySlot, type LearnedSkill, SkillTrack } from "./protocol";

const BOOK_SLOTS = 6;
export const SHENTONG_SLOTS = 3;
const BIG_SKILL_SLOTS = 3;

export interface SkillRecords {
  learned: LearnedSkill[];
  /** By slot: a skill's son type, or an `InlaySlot`. */
  slots: number[];
  shentong: LearnedSkill[];
  shentongSlots: number[];
  secrets: Partial<Record<number, number>>;
  big: BigSkillRecord;
}

const emptySlots = (count: number): number[] => Array<number>(count).fill(InlaySlot.Empty);

export const emptySkillRecords = (): SkillRecords => ({
  learned: [],
  slots: emptySlots(BOOK_SLOTS),
  shentong: [],
  shentongSlots: emptySlots(SHENTONG_SLOTS),
  secrets: {},
  big: { exp: 0, stars: {}, pills: 0, slots: emptySlots(BIG_SKILL_SLOTS), used: 0 },
});

const NOT_LEARNED = { grade: 0, star: 0, study: 0 };

/** Reads a player's skills: the books, the shentong of a transformed hero, the secret arts and the big skills. */
export class SkillState {
  constructor(readonly records: SkillRecords = emptySkillRecords()) {}

  get skillInalyInfo(): readonly number[] {
    return this.records.slots;
  }

  get shenTongInfo(): readonly number[] {
    return this.records.shentongSlots;
  }

  /** A shentong may stand among the books too, and is then left out of their list. */
  isShenTong(sonType: number): boolean {
    return UpgradeTempCate.getTempByParams(SkillTrack.Shentong, sonType, 1) !== undefined;
  }

  getActSkillInfoBySonType(sonType: number): ActSkillInfo | undefined {
    const skill = levelsIn(this.records.learned, sonType);
    return skill && Object.assign(new ActSkillInfo(), { subType: sonType, lv: skill.grade });
  }

  getSealStar(sonType: number): number {
    return this.book(sonType).star;
  }

  getSealedYxGrade(sonType: number): number {
    return this.book(sonType).study ?? 0;
  }

  getShenTongGrade(sonType: number): number {
    return this.shentong(sonType).grade;
  }

  /** 0 until it is activated. */
  getShenTongStar(sonType: number): number {
    return this.shentong(sonType).star;
  }

  getShentongYxGrade(sonType: number): number {
    return this.shentong(sonType).study ?? 0;
  }

  /** 0 until it is activated. */
  getMiShuStar(sonType: number): number {
    return this.records.secrets[sonType] ?? 0;
  }

  getBigSkillCurrStar(sonType: number): number {
    return this.records.big.stars[sonType] ?? 0;
  }

  /** The big skill in use, or 0. */
  getCurrIll(): number {
    return this.records.big.used;
  }

  /** The son types of the learned skills that are in no slot. */
  getCanWithActSkillList(): number[] {
    return spareOf(this.records.learned, this.records.slots);
  }

  getCanWithActShenTongList(): number[] {
    return spareOf(this.records.shentong, this.records.shentongSlots);
  }

  private book(sonType: number) {
    return levelsIn(this.records.learned, sonType) ?? NOT_LEARNED;
  }

  private shentong(sonType: number) {
    return levelsIn(this.records.shentong, sonType) ?? NOT_LEARNED;
  }
}

function levelsIn(skills: readonly LearnedSkill[], sonType: number): LearnedSkill | undefined {
  return skills.find((skill) => skill.sonType === sonType);
}

function spareOf(skills: readonly LearnedSkill[], slots: readonly number[]): number[] {
  return skills.map(({ sonType }) => sonType).filter((sonType) => !slots.includes(sonType));
}
