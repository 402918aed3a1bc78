import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { CondHelp } from "@/core/conditions/CondHelp";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Currency } from "@/core/goods/currencies";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { sequence } from "@/core/utils/lists";
import type { PartsOf } from "@/engine";
import type { BuyOffer } from "@/widgets/buy/BuyNumberFrame";
import { BuyType } from "@/widgets/buy/buyTypes";
import { CampNumAlert } from "@/widgets/buy/CampNumAlert";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { CampaignMsgProxy } from "../../campaign/CampaignMsgProxy";
import { type CampTemp, CampType } from "../../campaign/camps";
import { type EntryCheck, enterCamp, enterMap } from "../../modes/entry/enterCamp";
import { usualChecks } from "../../modes/entry/usualChecks";
import { BossTab, FIELD_PURCHASES, FIELD_TICKET } from "../protocol";
import { bossesOfTurn, isStanding } from "../redPoints";
import { fieldLimits, recoverChallenges, standsFrom, tierGoods } from "../rules";
import { manyBossSkin } from "./ManyBossView.skin";

/** What an opener may ask for: a turn, counted from 0, and a boss by its camp id. */
export interface FieldJump {
  turn?: number;
  boss?: number;
}

const TURN_WIDTH = 92;
/** After a first boss was entered directly, its like have a cooldown of their own. */
const COOLED_CONDITION = 50;

/** The field bosses, turn by turn. */
export class ManyBossView extends BaseUI<PartsOf<typeof manyBossSkin>> {
  private readonly figure = this.parts.modelGroup.addChild(new FigureView());
  private jumpInfo: FieldJump = {};
  private currTemp: CampTemp | undefined;

  constructor() {
    super("ManyBossView", manyBossSkin);
  }

  preData(jumpInfo: FieldJump = {}): void {
    this.jumpInfo = jumpInfo;
    if (this.initFinish) this.selectTurnIndex(jumpInfo.turn);
  }

  selectTurnIndex(turn = App.campaign.getSelectedIndex("MULTI_BOSS_LABEL")): void {
    const { turnList, turnScroller } = this.parts;
    turnList.selectedIndex = turn;
    turnScroller.scrollH = Math.max(0, (turn - 2) * TURN_WIDTH);
    this.__turnLisSelectedHandler();
  }

  protected override initEvent(): void {
    const { turnList, bossList, challengeBtn, addBtn, preBtn, headView } = this.parts;
    turnList.on("change", this.__turnLisSelectedHandler, this);
    bossList.on("change", this.bossSelected, this);
    this.onTap(challengeBtn, this.__challengeBtnHandler);
    this.onTap(addBtn, this.buyChallenges);
    this.onTap(preBtn, () => void App.ui.showPopup("MuitBossRewardFrame", this.currTemp?.pre));
    this.onTap(headView, () => this.killerId && App.chat.showPlayerInfoByUid(this.killerId));
    this.refreshOn([GEvent.MANY_BOSS_COUNT, GEvent.GOODS_UPDATE], this.__updateCountHandler);
    this.addGevent(GEvent.BOSS_LUCKY_COUNT, this.updateLuck);
    this.addGevent(GEvent.CAMP_INFO_UPDATE, this.updateView);
    this.addGevent(GEvent.CAMPAIGM_ENTER, ({ mapId }) => this.enterAllowed(mapId));
    this.addGevent(QVEvent.HEARTBEAT, this.__heartHandler);
  }

  protected override initData(): void {
    const turns = ConfigManager.instance.getDataByName(ConfigConst.MULTI_BOSS_LABEL)?.length ?? 0;
    this.parts.turnList.items = sequence(turns, 1);
    this.selectTurnIndex(this.jumpInfo.turn);
    this.__updateCountHandler();
    this.updateLuck();
  }

  /** The next victories give more while luck lasts. */
  private updateLuck(): void {
    const count = App.pc.getRemainLuckyCount();
    this.parts.luckTxt.set({ visible: count > 0, text: Language.getString("pc_5", count) });
  }

  private get turn(): number {
    return Math.max(0, this.parts.turnList.selectedIndex);
  }

  /** Newcomers learn on bosses that they fight alone, in place of the first turn. */
  private get isSolo(): boolean {
    return this.turn === 0 && !App.campaign.isOverFiftyBoss;
  }

  private get killerId(): number {
    return App.campaign.getCampVoById(this.currTemp?.tid ?? 0).fu ?? 0;
  }

  private __turnLisSelectedHandler(): void {
    const first = App.campaign.getCampsByType(CampType.FirstFieldBoss);
    const bosses = this.isSolo && first.length > 0 ? [...first] : bossesOfTurn(this.turn + 1);
    if (bosses.length === 0) return;
    this.parts.bossList.items = bosses;
    this.parts.bossList.selectedIndex = this.getBossListIndex(bosses);
    this.bossSelected();
  }

  /** The boss that was asked for, or else the first that can be fought now. */
  private getBossListIndex(bosses: readonly CampTemp[]): number {
    const canFight = (camp: CampTemp) => CondHelp.isReachByTemp(camp) && this.lessTime(camp) <= 0;
    const wanted = bosses.findIndex((camp) => camp.tid === this.jumpInfo.boss && canFight(camp));
    return Math.max(0, wanted >= 0 ? wanted : bosses.findIndex(canFight));
  }

  private bossSelected(): void {
    this.currTemp = this.parts.bossList.selectedItem;
    this.updateView();
  }

  private updateView(): void {
    const camp = this.currTemp;
    if (!camp) return;
    const { nameTxt, killerGroup, killerTxt, headView, rewardList } = this.parts;
    const { fn, sex = 1, head = 0, pf = 0 } = App.campaign.getCampVoById(camp.tid);
    nameTxt.text = camp.name;
    killerGroup.visible = Boolean(fn);
    killerTxt.text = Language.getString("boss_first_killer", fn ?? "");
    headView.player = { sex, head, hfrm: pf };
    rewardList.goods = tierGoods(camp.pre, 0);
    if (camp.avate) this.figure.updatePart(camp.avate);
    this.__heartHandler();
  }

  /** The seconds until the boss can be challenged. */
  private lessTime(camp: CampTemp): number {
    const { timeTarget, isOverFiftyBoss, cdTime } = App.campaign;
    if (timeTarget && isOverFiftyBoss && cdTime > 0 && camp.conval === COOLED_CONDITION) return cdTime;
    const { entrytime = 0, ...state } = App.campaign.getCampVoById(camp.tid);
    return Math.max(entrytime, standsFrom(state)) - App.clock.serverSecond;
  }

  private __updateCountHandler(): void {
    const count = App.campaign.manyBossCount;
    const color = count > 0 ? Color.C : Color.D;
    this.parts.countTxt.richText = Language.getString("campaign20", color, count, fieldLimits().most);
    this.recoverTime();
  }

  private recoverTime(): void {
    const counts = App.campaign.manyBossCountInfo;
    const before = counts.c_;
    const next = recoverChallenges(counts, App.clock.serverSecond);
    const { recoverTxt } = this.parts;
    recoverTxt.visible = next !== undefined;
    if (next === undefined) return;
    const time = DateUtil.formatDateBySec5_3(next - App.clock.serverSecond);
    recoverTxt.richText = Language.getString("shura8", time, fieldLimits().regained);
    if (before !== counts.c_) this.__updateCountHandler();
  }

  /** Two clocks that know nothing of one another: the next challenge, and the boss's revival. */
  private __heartHandler(): void {
    this.recoverTime();
    if (!this.currTemp) return;
    const { challengeBtn, timeTxt } = this.parts;
    const seconds = this.isSolo ? 0 : this.lessTime(this.currTemp);
    challengeBtn.visible = seconds <= 0;
    timeTxt.set({ visible: seconds > 0, endSecond: App.clock.serverSecond + seconds });
  }

  private __challengeBtnHandler(): void {
    const { reached, waited, canSwitch, bagRoom } = usualChecks;
    const isAlive: EntryCheck = { holds: isStanding, tip: () => ["shura11"] };
    const hasChallenge: EntryCheck = {
      holds: () => App.campaign.manyBossCount > 0,
      otherwise: () => CampNumAlert.show(FIELD_TICKET, this.purchasesLeft, this.buyChallenges, this),
    };
    if (this.isSolo) {
      enterCamp(this.currTemp, {
        checks: [reached, canSwitch, bagRoom],
        prepare: () => {
          App.campaign.timeTarget = true;
        },
      });
      return;
    }
    const entered = waited(({ tid }) => App.campaign.getCampVoById(tid).entrytime ?? 0);
    enterCamp(this.currTemp, {
      checks: [reached, entered, isAlive, hasChallenge, canSwitch, bagRoom],
      request: ({ mapid }) => CampaignMsgProxy.checkEnter(mapid),
    });
  }

  private enterAllowed(mapId: number): void {
    if (mapId === this.currTemp?.mapid) enterMap(mapId, [UIConst.BOSS, BossTab.Field, { turn: this.turn }]);
  }

  private get purchasesLeft(): number {
    const { masterType, sonType } = FIELD_PURCHASES;
    return PrivilegeTempCate.instance.getTotalReward(masterType, sonType) - App.campaign.manyBossBuyCount;
  }

  private buyChallenges(): void {
    const canBuy = this.purchasesLeft;
    if (canBuy <= 0) {
      showTip("campaign5");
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
    };
    void App.ui.showPopup("BuyNumberFrame", offer);
  }
}
