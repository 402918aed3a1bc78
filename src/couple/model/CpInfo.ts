import { repairProgress } from "../bond/rules";
import type { ChildAtWork, CoupleRecord } from "./protocol";

/** The player's marriage. After a divorce the fields of the former partner stay: ask `isMarried` first. */
export class CpInfo {
  isWed = 0;
  /** When the wedding was, in server milliseconds. */
  ct = 0;
  /** Who proposed. */
  wooer = 0;
  partner = 0;
  partnerName = "";
  partnerSex = 0;
  partnerHead = 0;
  partnerHfrm = 0;
  partnerVip = 0;
  partnerSvip = 0;
  partnerCap = 0;
  /** The model of the partner's clothes, without the sex. */
  partnerBody = "";
  w = "";
  sf = "";
  wing = "";
  mask = "";
  /** 1 while the partner is online. */
  ol = 0;
  gift = 0;
  /** The power of the player's children, and of the couple's together. */
  cicap = 0;
  ciccap = 0;
  /** How much of the partner's ring the player shares, in per cent, and the grade of that ring. */
  ring_per = 0;
  partnerRing = 0;
  /** The days of double cultivation. */
  repairDays = 0;
  /** The children at work by slot. */
  workChidInfo: Record<number, ChildAtWork> = {};

  get isMarried(): boolean {
    return this.isWed > 0;
  }

  /** The grade of the double cultivation. */
  get doubleRepairGrade(): number {
    return repairProgress(this.repairDays).grade;
  }

  update(record: CoupleRecord): void {
    this.isWed = record.isWed;
    this.cicap = record.cicap ?? 0;
    if (record.isWed === 1) this.updatePartner(record);
    else this.ciccap = 0;
    if (record.ci) this.workChidInfo = record.ci;
  }

  private updatePartner(record: CoupleRecord): void {
    this.ct = record.ct ?? 0;
    this.wooer = record.wooer ?? 0;
    this.partner = record.partner ?? 0;
    this.partnerName = record.partnerName ?? "";
    this.partnerSex = record.partnerSex ?? 0;
    this.partnerHead = record.head || 1;
    this.partnerHfrm = record.hfrm || 1;
    this.partnerVip = record.vip ?? 0;
    this.partnerSvip = record.svip ?? 0;
    this.partnerCap = record.cap;
    this.partnerBody = record.partnerBody ?? "";
    this.w = record.w ?? "";
    this.sf = record.sf ?? "";
    this.wing = record.wing ?? "";
    this.mask = record.mask ?? "";
    this.ol = record.ol ?? 0;
    this.gift = record.gift ?? 0;
    this.ciccap = record.ciccap ?? 0;
    this.ring_per = record.ring_per ?? 0;
    this.partnerRing = record.partnerRing ?? 0;
  }
}
