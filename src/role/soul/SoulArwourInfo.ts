/** The grades and powers of the soul armour. */
export class SoulArwourInfo {
  cap = 0;
  advanceCap = 0;
  evolveCap = 0;
  suitCap = 0;
  ringSuitGrade = 0;
  suitGrade = 0;
  advanceGradeDic: Record<number, number> = {};
  evolveGradeDic: Record<number, number> = {};
  ringGradeDic: Record<number, number> = {};
  /** The power of each ring. */
  ringCapDic: Record<number, number> = {};

  get advanceAllCap(): number {
    return Object.values(this.ringCapDic).reduce((sum, cap) => sum + cap, this.advanceCap);
  }

  get evolveAllCap(): number {
    return this.evolveCap + this.suitCap;
  }
}
