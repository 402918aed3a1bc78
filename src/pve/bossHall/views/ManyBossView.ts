/*
 * Runs the page of field bosses: a row of turns, the bosses of the chosen turn, and the state of
 * the chosen boss. A new turn rebuilds the list, and `getBossListIndex` picks the boss to start
 * on. Counts, revival times and entry waits live in `App.campaign`; events and the heartbeat make
 * the page read them again. Entry takes two steps, except on solo bosses: the tap sends a request,
 * and the later `CAMPAIGM_ENTER` event leads to the map.
 */
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { ConditionType } from "@/core/conditions/ConditionType";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Currency } from "@/core/goods/currencies";
import { mergeGoods } from "@/core/goods/goodsList";
import { GuideView } from "@/core/guide/GuideView";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { sequence } from "@/core/utils/lists";
import { auraEntry } from "@/cultivation/aura/auraEntry";
import { AURA_CONDITION } from "@/cultivation/aura/protocol";
import type { BuyOffer } from "@/widgets/buy/BuyNumberFrame";
import { BuyType } from "@/widgets/buy/buyTypes";
import { CampNumAlert } from "@/widgets/buy/CampNumAlert";
import { tellSoldOut } from "@/widgets/buy/tellSoldOut";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { CampaignMsgProxy } from "../../campaign/CampaignMsgProxy";
import { type CampTemp, CampType } from "../../campaign/camps";
import { type EntryCheck, enterCamp, enterMap } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { BossPage } from "../../modes/page/BossPage";
import { recover } from "../../modes/steps/recovery";
import { BossTab, FIELD_LUCK, FIELD_PURCHASES, FIELD_TICKET } from "../protocol";
import { bossesOfTurn, isStanding } from "../redPoints";
import { fieldChallenges, fieldLimits, standsFrom, tierGoods } from "../rules";
import { BossLucklyCountBtn } from "./BossLucklyCountBtn";
import { FieldBarrageView } from "./FieldBarrageView";
import { FirstKillerPlate } from "./FirstKillerPlate";
import { ManyBossItem } from "./ManyBossItem";
import { ManyTurnBossItem } from "./ManyTurnBossItem";

/** What an opener may ask for: a turn, counted from 0, and a boss by its camp id. */
export interface FieldJump {
  /**
   * Left out, `getSelectedIndex` chooses the last turn whose first boss the player may fight.
   */
  turn?: number;
  /**
   * Followed only while that boss can be fought.
   */
  boss?: number;
}

/** After a first boss was entered directly, its like have a cooldown of their own. */
const COOLED_CONDITION = 50;
const COMMENTS_TOP = 362;
/** The boss stands above the banner and the way to the aura. */
const STAND_BOTTOM = 86;
/**
 * Hidden until `showBoss` meets a boss of a running activity.
 */
const BANNER = { left: 0, bottom: 0, scaleX: 0.36, scaleY: 0.36, visible: false } as const;

/** The field bosses, turn by turn. */
export class ManyBossView extends BossPage {
  /**
   * These initialisers run as soon as `super` returns, so they rely on the base constructor having
   * built `parts`.
   */
  private readonly killer = this.parts.scene.addChild(
    new FirstKillerPlate().set({ right: 0, top: 44, visible: false }),
  );
  /** Of the activity that has sent the boss. */
  private readonly banner = this.parts.scene.addChild(bannerView(BANNER));
  /**
   * Set between `showBarrage` and `clearBarrage`, undefined otherwise.
   */
  private comments: FieldBarrageView | undefined;
  /**
   * Kept after the first use, so that each rebuild of the list prefers the wanted boss again.
   */
  private jumpInfo: FieldJump = {};

  constructor() {
    super("ManyBossView", { bosses: ManyBossItem, turns: ManyTurnBossItem }, "FIELD_BOSS");
    const { scene, stand, countGroup } = this.parts;
    stand.bottom = STAND_BOTTOM;
    scene.addChild(auraEntry({ right: 0, bottom: 0 }, { direction: "left", label: auraLabel }));
    countGroup.addChild(new BossLucklyCountBtn());
  }

  /**
   * Before `initFinish` the wish is merely stored and `initData` acts on it; later the turn is
   * selected at once. A call without a jump replaces the former one.
   */
  preData(jumpInfo: FieldJump = {}): void {
    this.jumpInfo = jumpInfo;
    if (this.initFinish) this.selectTurnIndex(jumpInfo.turn);
  }

  pageShown(): void {
    this.showBarrage();
  }

  pageHidden(): void {
    this.clearBarrage();
  }

  /**
   * A second call keeps the view that is there, so comments are not shown twice.
   */
  showBarrage(): void {
    this.comments ??= this.addChild(new FieldBarrageView().set({ top: COMMENTS_TOP }));
  }

  clearBarrage(): void {
    // The reference has to go along with the view, or `??=` would later keep the disposed one.
    this.comments?.dispose();
    this.comments = undefined;
  }

  /**
   * The default replaces `undefined` alone, so turn 0 is a valid wish. Calling the handler
   * directly rebuilds the list even when the turn asked for is already selected.
   */
  selectTurnIndex(turn = App.campaign.getSelectedIndex("MULTI_BOSS_LABEL")): void {
    this.selectTurn(turn);
    this.__turnLisSelectedHandler();
  }

  protected override initEvent(): void {
    super.initEvent();
    const { turnList, addBtn } = this.parts;
    turnList?.on("change", this.__turnLisSelectedHandler, this);
    this.onTap(addBtn, this.buyChallenges);
    this.refreshOn([GEvent.MANY_BOSS_COUNT, GEvent.GOODS_UPDATE], this.__updateCountHandler);
    this.addGevent(GEvent.CAMP_INFO_UPDATE, this.__campInfoHandler);
    this.onTap(this.banner, this.openActivity);
    // The server's answer to `checkEnter` reaches the page as this event.
    this.addGevent(GEvent.CAMPAIGM_ENTER, ({ mapId }) => this.enterAllowed(mapId));
    this.addGevent(QVEvent.HEARTBEAT, this.__heartHandler);
  }

  protected override initData(): void {
    const turns = ConfigManager.instance.getDataByName(ConfigConst.MULTI_BOSS_LABEL)?.length ?? 0;
    this.parts.turnList?.set({ items: sequence(turns, 1) });
    // The turn list needs its items first, since the selected index refers to them.
    this.selectTurnIndex(this.jumpInfo.turn);
    this.__updateCountHandler();
    App.guide.execute(GuideView.ManyBoss, 1, this.parts.challengeBtn);
  }

  private get turn(): number {
    // A missing list or an index of -1 counts as the first turn. The index starts at 0 and
    // `bossesOfTurn` at 1, so the third tab has index 2 and asks for turn 3.
    return Math.max(0, this.parts.turnList?.selectedIndex ?? 0);
  }

  /** Newcomers learn on bosses that they fight alone, in place of the first turn. */
  private get isSolo(): boolean {
    // The server's pop info sets `isOverFiftyBoss`; from then on the first turn lists its ordinary
    // bosses.
    return this.turn === 0 && !App.campaign.isOverFiftyBoss;
  }

  private __turnLisSelectedHandler(): void {
    const first = App.campaign.getCampsByType(CampType.FirstFieldBoss);
    // Without any first bosses in the table, the solo turn falls back to its ordinary ones. The
    // spread makes a copy, because `getCampsByType` hands out the catalogue's own array.
    const bosses = this.isSolo && first.length > 0 ? [...first] : bossesOfTurn(this.turn + 1);
    // An empty turn leaves the former list standing.
    if (bosses.length === 0) return;
    this.listBosses(bosses, this.getBossListIndex(bosses));
  }

  /** The bosses of an activity come and go while the list is open. */
  private __campInfoHandler(): void {
    // Only the lengths are compared. With 5 bosses listed and 6 now in the turn the list is
    // rebuilt; with 5 and 5 the view alone is refreshed and the selection stays. A solo list holds
    // other bosses than the turn does, so it is left out of the comparison.
    const hasChanged = !this.isSolo && bossesOfTurn(this.turn + 1).length !== this.parts.bossList.items.length;
    if (hasChanged) this.__turnLisSelectedHandler();
    else this.updateView();
  }

  protected override showBoss(camp: CampTemp | undefined): void {
    super.showBoss(camp);
    const activity = camp?.type === CampType.ActivityBoss ? App.funny.getManyFunnyBossVo() : undefined;
    // Set for ordinary bosses too, which takes away the banner of an activity boss shown before.
    this.banner.set({ visible: activity !== undefined, funnyVo: activity });
    if (!activity) return;
    const added = App.funny.getManyFunnyBossRewards(activity);
    // This must follow `super.showBoss`, so that the merged goods are the ones that remain in the
    // list.
    this.parts.rewardList.goods = mergeGoods([...added, ...tierGoods(camp?.pre, 0)]);
  }

  private openActivity(): void {
    // Looked up again at the tap, for the activity may have ended since the banner appeared.
    const activity = App.funny.getManyFunnyBossVo();
    if (activity) SwitchHelps.openFunnyFrame(activity.p5, activity.type);
  }

  /** The boss that was asked for, or else the first that can be fought now. */
  private getBossListIndex(bosses: readonly CampTemp[]): number {
    // Three things must hold: the camp's condition is met, the boss stands, and the wait after
    // leaving is over. At second 1000 an entry time of 1030 still rules a boss out.
    const canFight = (camp: CampTemp) =>
      CondHelp.isReachByTemp(camp) && this.lessTime(camp) <= 0 && entersFrom(camp) <= App.clock.serverSecond;
    const wanted = bosses.findIndex((camp) => camp.tid === this.jumpInfo.boss && canFight(camp));
    // `findIndex` gives -1 when nothing fits, so the first boss is selected if none can be fought.
    return Math.max(0, wanted >= 0 ? wanted : bosses.findIndex(canFight));
  }

  protected override updateView(): void {
    if (!this.currTemp) return;
    this.killer.boss = App.campaign.getCampVoById(this.currTemp.tid);
    this.showWait();
  }

  /** The seconds until the boss stands again. */
  private lessTime(camp: CampTemp): number {
    // The shared cooldown comes before the boss's own revival. Otherwise a boss due at 1200 gives
    // 60 at second 1140, and zero or less once it stands.
    if (isCooling(camp)) return App.campaign.cdTime;
    return standsFrom(App.campaign.getCampVoById(camp.tid)) - App.clock.serverSecond;
  }

  private __updateCountHandler(): void {
    const count = App.campaign.manyBossCount;
    const color = count > 0 ? Color.C : Color.D;
    this.showCount(Language.getString("campaign20", color, count, fieldLimits().most));
    this.recoverTime();
  }

  /**
   * Works together with `__updateCountHandler`: if `recover` has changed `c_`, say from 2 to 3,
   * the count is written again, which leads back here. The exchange ends with the pass that leaves
   * `c_` as it was.
   */
  private recoverTime(): void {
    const counts = App.campaign.manyBossCountInfo;
    const before = counts.c_;
    const next = recover(counts, fieldChallenges, App.clock.serverSecond);
    // A falsy `next` makes `time` falsy as well, and the note is emptied.
    const time = next && DateUtil.formatDateBySec5_3(next - App.clock.serverSecond);
    this.showNote(time ? Language.getString("shura21", time, fieldLimits().regained) : "");
    if (before !== counts.c_) this.__updateCountHandler();
  }

  /** Two clocks that know nothing of one another: the next challenge, and the boss's revival. */
  private __heartHandler(): void {
    this.recoverTime();
    this.showWait();
  }

  private showWait(): void {
    if (!this.currTemp) return;
    // Solo bosses have no revival to wait for. For others the remaining seconds become a fixed
    // end: 60 left at second 1140 gives 1200, and the next heartbeat arrives at the same end.
    const seconds = this.isSolo ? 0 : this.lessTime(this.currTemp);
    if (seconds > 0) this.showEntry({ key: "boss_revival_in", until: App.clock.serverSecond + seconds });
    else this.showEntry(undefined, App.campaign.manyBossCount > 0 && CondHelp.isReachByTemp(this.currTemp));
  }

  protected override __challengeBtnHandler(): void {
    const { reached, waited, canSwitch, bagRoom } = usualChecks;
    // `isStanding` alone would let a boss through while the shared cooldown still runs.
    const isAlive: EntryCheck = { holds: (camp) => isStanding(camp) && !isCooling(camp), tip: () => ["shura11"] };
    // A player without challenges is offered a purchase instead of a mere tip.
    const hasChallenge: EntryCheck = {
      holds: () => App.campaign.manyBossCount > 0,
      otherwise: () => CampNumAlert.show(FIELD_TICKET, this.purchasesLeft, this.buyChallenges, this),
    };
    // Solo fights skip the checks for waiting, revival and challenges, and pass no request to
    // `enterCamp`.
    if (this.isSolo) {
      enterCamp(this.currTemp, {
        checks: [reached, canSwitch, bagRoom],
        prepare: () => {
          // `isCooling` holds only after this flag is set.
          App.campaign.timeTarget = true;
        },
      });
      return;
    }
    enterCamp(this.currTemp, {
      checks: [reached, waited(entersFrom), isAlive, hasChallenge, canSwitch, bagRoom],
      // This only asks; `enterAllowed` enters the map once the answer comes.
      request: ({ mapid }) => CampaignMsgProxy.checkEnter(mapid),
    });
  }

  private enterAllowed(mapId: number): void {
    // Another boss may have been selected since the request, and an answer for a different map is
    // ignored.
    if (mapId !== this.currTemp?.mapid) return;
    // Later turns hand on the page, the tab and a jump with the turn's index; the first turn needs
    // none.
    enterMap(mapId, this.turn > 0 ? [UIConst.BOSS, BossTab.Field, { turn: this.turn }] : undefined);
  }

  private get purchasesLeft(): number {
    // With 5 purchases granted and 2 made, 3 are left.
    const { masterType, sonType } = FIELD_PURCHASES;
    return PrivilegeTempCate.instance.getTotalReward(masterType, sonType) - App.campaign.manyBossBuyCount;
  }

  private buyChallenges(): void {
    // Read once, so that the test and the offer use the same number.
    const canBuy = this.purchasesLeft;
    if (canBuy <= 0) {
      tellSoldOut(App.campaign.manyBossCount);
      return;
    }
    const { masterType, sonType } = FIELD_PURCHASES;
    const maximum = PrivilegeTempCate.instance.getTotalReward(masterType, sonType);
    const price = ConfigManager.instance.getDataByName(ConfigConst.BOSS_MAX_ATK_COUNT)?.[4] ?? 0;
    const offer: BuyOffer = {
      type: BuyType.ManyBoss,
      price,
      goodsId: Currency.point,
      canBuy,
      allowed: canBuy,
      maximum,
      ...nextVipLimit(maximum),
    };
    void App.ui.showPopup("BuyNumberFrame", offer);
  }
}

/** Whoever has just left a boss waits a moment before he may come back. */
const entersFrom = ({ tid }: CampTemp): number => App.campaign.getCampVoById(tid).entrytime ?? 0;

/**
 * All four conditions must hold. `cdTime` is one clock for every boss with this `conval`, so they
 * wait together.
 */
function isCooling({ conval }: CampTemp): boolean {
  const { timeTarget, isOverFiftyBoss, cdTime } = App.campaign;
  return timeTarget && isOverFiftyBoss && cdTime > 0 && conval === COOLED_CONDITION;
}

/** The first noble grade beyond the player's that allows more purchases, and how many. */
function nextVipLimit(maximum: number): Pick<BuyOffer, "vipGrade" | "vipCount"> {
  const rows = PrivilegeTempCate.instance.getTempByMasAndSonType(FIELD_PURCHASES.masterType, FIELD_PURCHASES.sonType);
  // The first match in the order of the rows wins. With a maximum of 5 and a reward of 2,
  // `vipCount` is 7; if no such row is left, the offer gets neither field.
  const next = rows.find((row) => row.condictionType === ConditionType.SuperVip && !PrivilegeHelp.isReachByTemp(row));
  return next ? { vipGrade: next.condictionValue, vipCount: maximum + (next.reward ?? 0) } : {};
}

/** The luck that the aura brings. */
function auraLabel(): string {
  const rows = PrivilegeTempCate.instance.getTempByMasAndSonType(FIELD_LUCK.masterType, FIELD_LUCK.sonType);
  // The row is found by its condition type alone, whether or not the player meets it; a missing
  // row shows 0.
  const row = rows.find(({ condictionType }) => condictionType === AURA_CONDITION);
  return Language.getString("ra_8", row?.reward ?? 0);
}
