/*
 * Keeps the raw records of the band and its modes, and derives from them what views and rules ask
 * for. Derived values are worked out on each call, so they follow the records and the server clock
 * without any updating. Some records are fixed objects filled in place, others are fields that a
 * push replaces as a whole. Apart from `setRefiningInfo`, the methods here only read; the message
 * proxy writes the rest and announces it.
 */
import "./bandEvents";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { singleton } from "@/core/utils/singleton";
import type { FurnaceRecord } from "@/items/refining/protocol";
import type { CardGoods, ChallengeCounts } from "@/pve/fallFairy/protocol";
import { challengesLeft } from "@/pve/fallFairy/rules";
import { type BeastAttribute, baseAttributes, effectLines } from "../beast/attributes";
import { BEAST_LOOK } from "../beast/beastArt";
import { BeastEffect, beastBonus, skinRow, skinStar, wornSkin } from "../beast/rules";
import type { RelayForm, TrialRecords } from "./modeRecords";
import type {
  BandCard,
  BandDeedRecord,
  BandDrawRecord,
  BandEvent,
  BandMember,
  BandRecord,
  BeastRecord,
  ExpeditionRecord,
} from "./protocol";
import { BAND_SIZE, badgesOfGrade, gradeForMerit, seasonDays, signStep } from "./rules";

/** The player's war band and the state of all that it does (`App.bt`). Pushes write it, and views read it. */
export class BattleTeamManager {
  readonly maxNum = BAND_SIZE;

  teamInfo: BandRecord = {};
  /**
   * The proxy hands this very object to `mirror`, as it does with most of the readonly records
   * below. It must stay the same object, since a replacement would not be the one that pushes
   * fill.
   */
  readonly btCreateReturnInfo: { n1?: number } = {};
  /** The bands that can be joined, and those that invite the player. */
  bands: readonly BandCard[] = [];
  invitations: readonly BandCard[] = [];
  applicants: readonly BandMember[] = [];
  btrecordInfo: readonly BandEvent[] = [];
  btAchieveListmentList: readonly BandDeedRecord[] = [];

  /**
   * This form and the list of the fallen are replaced by each push, so a reference kept from an
   * earlier one goes stale.
   */
  pvpPlayerForm: RelayForm = {};
  pvpDiePlayerUid: number[] = [];
  readonly pvpCountInfo: Record<string, number> = {};

  readonly trialCampInfo: ChallengeCounts = {};
  readonly btTrialTeamInfo: TrialRecords = {};
  /** The cards' goods by quality, which the card views take out as the cards are turned. */
  resultInfo: CardGoods = {};
  trialScoreInfo: GoodsAmount | undefined;

  readonly expeditonInfo: ExpeditionRecord = {};
  readonly drawInfo: BandDrawRecord = {};

  readonly btEudemonDataInfo: BeastRecord = {};
  readonly refiningInfo: FurnaceRecord = {};

  static get instance(): BattleTeamManager {
    return singleton(BattleTeamManager);
  }

  // The band

  get stayDay(): number {
    return seasonDays();
  }

  get isJoin(): boolean {
    // Both an absent band id and 0 mean that the player is in no band.
    return Boolean(this.teamInfo.ti);
  }

  get members(): BandMember[] {
    // Builds a new array on every access, so callers may sort it without touching the record. It
    // is empty without a band.
    return Object.values(this.teamInfo.tl ?? {});
  }

  get captainId(): number {
    // Falls back to 0 when no captain is known, which callers compare with uids.
    return this.teamInfo.li ?? 0;
  }

  get isCaptain(): boolean {
    // Membership is tested first, so that the fallback captain id of 0 can't make anybody a
    // captain outside a band.
    return this.isJoin && this.captainId === App.playerVo.uid;
  }

  get isFulll(): boolean {
    return this.members.length >= this.maxNum;
  }

  get hasBeinvita(): boolean {
    return this.invitations.length > 0;
  }

  /**
   * Grade 0 stands for having no band. Within one, missing merit counts as 0 and the grade still
   * comes from `gradeForMerit`.
   */
  getBattleTeamGrade = (): number => (this.isJoin ? gradeForMerit(this.teamInfo.merit ?? 0) : 0);

  getActBadge = (): number[] => badgesOfGrade(this.getBattleTeamGrade());

  getBattleTeamSeason = (): number => this.teamInfo.period ?? 1;

  getSignStep = (): number => signStep(this.teamInfo.signs ?? 0);

  /** The server second at which the season's lists are settled. */
  getEndTime = (): number => this.teamInfo.et ?? 0;

  // The expedition

  isCanEnter = (): boolean => this.isJoin && this.getEndTime() > App.clock.serverSecond;

  /**
   * Seconds until the expedition opens, never below 0. With `st` 1,000 it gives 60 at second 940,
   * and 0 at 1,200 or when no start is known.
   */
  getStartTime = (): number => Math.max(0, (this.expeditonInfo.st ?? 0) - App.clock.serverSecond);

  getExpedCurChapter = (): number => this.expeditonInfo.chapter ?? 1;

  /** A page stays until its rewards are drawn, so what was drawn says which one shows, if the band has come so far. */
  getExpedShowLayer = (): number => Math.min(this.expeditonInfo.el ?? 0, this.expeditonInfo.ep ?? 0);

  // The trial and the relay

  getTrialCount(): number {
    return challengesLeft(this.trialCampInfo);
  }

  /**
   * Also true before any result has come, since `every` holds for an empty record. It becomes true
   * again once the views have taken the last goods out.
   */
  isNoResult = (): boolean => Object.values(this.resultInfo).every((goods) => goods.length === 0);

  /**
   * Looks at the player's own side of the relay alone. Without a form it is false.
   */
  isMineTeamPlayer = (uid: number): boolean => this.pvpPlayerForm.self?.some((fighter) => fighter.uid === uid) ?? false;

  // The draw

  getLotteryIndex = (): number => this.drawInfo.index ?? 1;

  /**
   * A set from which nothing was won has no entry at all, which counts as not won.
   */
  checkGeted = (index: number, tid: number): boolean => this.drawInfo.got?.[index]?.includes(tid) ?? false;

  getLastCount = (): number => this.drawInfo.last ?? 0;

  // The guardian beast

  getEudemonAddValue(effect: number, drawType?: number): number {
    // The beast belongs to the band, so its bonus ends with membership, even though the beast's
    // record is still held here.
    if (!this.isJoin) return 0;
    const isPrice = effect === BeastEffect.DrawPrice;
    // Only the draw price depends on the kind of draw. For it a missing type becomes 0, and for
    // other effects the type is dropped even if given.
    return beastBonus(this.btEudemonDataInfo, App.clock.serverSecond, effect, isPrice ? (drawType ?? 0) : undefined);
  }

  /**
   * The server second goes along because skins run out, so the answer can change without any push.
   */
  getEudemonUseSkinSontype = (): number => wornSkin(this.btEudemonDataInfo, App.clock.serverSecond);

  /**
   * Falls back to the beast's own look when the worn skin has no row.
   */
  getEudemonUseSkinUrl = (): string => skinRow(this.getEudemonUseSkinSontype())?.modulstr ?? BEAST_LOOK;

  getEudemonSkinStar = (skin: number): number => skinStar(this.btEudemonDataInfo, skin, App.clock.serverSecond);

  getUpRewardStatus = (grade: number): boolean => this.btEudemonDataInfo.got?.includes(grade) ?? false;

  getEudemonAttrDataList = (skin: number, grade = 0, showsInactive = true): BeastAttribute[] =>
    effectLines(skin, grade, showsInactive);

  getEudemonBaseAttrDataList = (grade: number): BeastAttribute[] => baseAttributes(grade);

  setRefiningInfo(record: FurnaceRecord): void {
    // Merges into the existing object: fields that the record lacks keep their values, and views
    // holding the object see the change. The event follows the merge, so listeners read the new
    // state.
    Object.assign(this.refiningInfo, record);
    DispatcherManager.dispatch(GEvent.BT_EUDEMON_REFINING);
  }
}
