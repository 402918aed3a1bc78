import { numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { PreviewTempCate } from "@/core/config/PreviewTempCate";
import type { UpgradeTemp } from "@/core/config/rows";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { ComConst } from "@/core/utils/ComConst";
import { sum, sumOf } from "@/core/utils/lists";
import { ATHENA, type PlaneRecords, PlaneTrack } from "./protocol";
import { favourGrade, favourPower } from "./rules/favour";

/** The preview keys of the achievement boxes: "511_<box>_<score>". */
const ACHIEVEMENT_BOXES = 511;

export const emptyPlaneRecords = (): PlaneRecords => ({
  panel_info: { at: 0, mp: 0, as: 0, mat: {}, tfm: {} },
  achvInfo: { index: 0, score: 0 },
  athenaActInfo: {},
  athenaFavorInfo: { exp: {}, name: "" },
  mazeInfo: { l_: 0, hl_: 0 },
  athenaWeaponInfo: { parts: {}, suits: {} },
  goldClothesInfo: { ce: {}, suits: {} },
  starSignInfo: { steps: {}, skill: 0 },
  zodiacInfo: {},
});

/** A player's gods plane, as the records tell it. The client and the server read it by the same rules. */
export class GodsPlane implements PlaneRecords {
  readonly panel_info!: PlaneRecords["panel_info"];
  readonly achvInfo!: PlaneRecords["achvInfo"];
  readonly athenaActInfo!: PlaneRecords["athenaActInfo"];
  readonly athenaFavorInfo!: PlaneRecords["athenaFavorInfo"];
  readonly mazeInfo!: PlaneRecords["mazeInfo"];
  readonly athenaWeaponInfo!: PlaneRecords["athenaWeaponInfo"];
  readonly goldClothesInfo!: PlaneRecords["goldClothesInfo"];
  readonly starSignInfo!: PlaneRecords["starSignInfo"];
  readonly zodiacInfo!: PlaneRecords["zodiacInfo"];

  constructor(records: PlaneRecords) {
    Object.assign(this, records);
  }

  // The plane

  isAct(): boolean {
    return this.panel_info.at > 0;
  }

  checkActByType(areaSwitch: number): boolean {
    return (this.panel_info.mat[areaSwitch] ?? 0) > 0;
  }

  // Athena

  checkGoddessAct(goddessSwitch: number): boolean {
    return (this.athenaActInfo[goddessSwitch] ?? 0) > 0;
  }

  getAthenaGrade(goddess: number = ATHENA): number {
    return favourGrade(this.athenaFavorInfo, goddess);
  }

  /** All the favour ever gained. */
  getAthenaExp(goddess: number = ATHENA): number {
    return this.athenaFavorInfo.exp[goddess] ?? 0;
  }

  getAthenaCap(goddess: number = ATHENA): number {
    return favourPower(goddess, this.getAthenaGrade(goddess));
  }

  /** How often the goddess's attribute record counts. */
  attr(_row: UpgradeTemp, grade: number): number {
    return grade;
  }

  /** The name that the player has given her; empty without one. */
  getGoddessName(): string {
    return this.athenaFavorInfo.name;
  }

  // Her weapon

  getAthenaWeaponPartGrade(part: number): number {
    return this.athenaWeaponInfo.parts[part] ?? 0;
  }

  getAthenaWeaponSuitStep(suit = 1): number {
    return this.athenaWeaponInfo.suits[suit] ?? 0;
  }

  /** The grades of all parts of a suit together. */
  getAthenaPledgeByStype(suit: number): number {
    const parts = rowsOf(PlaneTrack.WeaponPart).filter(({ p2 }) => Number(p2) === suit);
    return sumOf(parts, ({ sonType }) => this.getAthenaWeaponPartGrade(sonType));
  }

  /** The highest grade of a part that the goddess's favour allows. */
  getAthenaWeaponMaxGrade(goddess: number): number {
    return this.getAthenaGrade(goddess);
  }

  // Her gold clothes

  getGoldClothesGrade(suit = 1): number {
    return this.goldClothesInfo.suits[suit] ?? 0;
  }

  getGoldClothesPartGrade(part: number): number {
    return this.goldClothesInfo.ce[part]?.grade ?? 0;
  }

  /** The attribute record in a blessing slot, from 1. */
  getGoldClothesAttrid(part: number, slot: number): number | undefined {
    return this.goldClothesInfo.ce[part]?.attrs[slot];
  }

  /** How many parts are ready for the suit's next grade. */
  getGoldClothesPro(suit = 1): number {
    const row = rowOf(PlaneTrack.ClothesSuit, suit);
    const grade = this.getGoldClothesGrade(suit);
    if (!row || grade >= (row.maxgrade ?? 0)) return 0;
    return numbersOf(row.p5).filter((part) => this.getGoldClothesPartGrade(part) > grade).length;
  }

  // The stars

  getStarSignStepByStype(sign: number): number {
    return this.starSignInfo.steps[sign] ?? 0;
  }

  getStarSignAllStep(): number {
    return sum(Object.values(this.starSignInfo.steps));
  }

  getStarSignSkillStep(): number {
    return this.starSignInfo.skill;
  }

  getZodiacGrade(sign: number): number {
    return this.zodiacInfo[sign]?.grade ?? 0;
  }

  getZodiacExp(sign: number): number {
    return this.zodiacInfo[sign]?.exp ?? 0;
  }

  checkZodiacOpen(sign: number): boolean {
    return this.zodiacInfo[sign] !== undefined;
  }

  /** Whether any sign is open. */
  zodiacActive(): boolean {
    return Object.keys(this.zodiacInfo).length > 0;
  }

  // Achievements

  getAchvIndex(): number {
    return this.achvInfo.index;
  }

  getAchvScore(): number {
    return this.achvInfo.score;
  }

  /** The boxes are taken in order. */
  getAchvCanDraw(box: number): boolean {
    const need = achievementScore(box);
    return box === this.getAchvIndex() && need !== undefined && this.getAchvScore() >= need;
  }
}

const achievementKey = (box: number): string | undefined =>
  PreviewTempCate.getKeysByMasTypeAndSubType(ACHIEVEMENT_BOXES, box + 1)?.[0];

/** The score that a box asks for; undefined without such a box. */
export function achievementScore(box: number): number | undefined {
  const key = achievementKey(box);
  return key === undefined ? undefined : Number(key.split(ComConst.SPL5)[2] ?? 0);
}

export const achievementRewards = (box: number): GoodsAmount[] => previewGoods(achievementKey(box));
