import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GApp } from "@/core/GApp";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { RewardBoxAction } from "@/core/ui/actions/RewardBoxAction";
import { DateUtil } from "@/core/utils/DateUtil";
import { singleton } from "@/core/utils/singleton";
import { CommonMsgProxy } from "./CommonMsgProxy";
import { type Bulletin, dayRedPointKey, ONLINE, type TriggerEventRecord } from "./protocol";

const TIME_SYNC_INTERVAL_MS = 60_000;
const NO_MORE_SYNC = 999_999_999;
const SECONDS_PAST_MIDNIGHT = 100;

/** What concerns the whole game rather than one feature (`App.common`). */
export class CommonManager {
  /** The last bulletin; `utime` is the frame time of its arrival. */
  readonly bulletinInfo: Bulletin & { utime: number } = { utime: 0, t: "", c: "", f: false };
  eventsDic: Record<string, TriggerEventRecord> = {};
  dayRedPointInfo: Record<string, boolean> = {};
  lanternInfo = 0;
  bosskill = 0;
  onLineStatus: number = ONLINE;
  /** Set at `ENTER_WORLD`: the initial data has all arrived. */
  inWorld = false;
  /** Set at `SEND_OVER`: every feature has it. */
  sendOver = false;
  /** How much of the features that start during the first fight is there. */
  loadedPercent = 0;
  /** While set, awards collect in `delayAwardList`, until `showHeldAwards`. */
  isSaveAwardList = false;
  delayAwardList: GoodsAmount[] = [];
  private lastTimeSync = 0;

  static get instance(): CommonManager {
    return singleton(CommonManager);
  }

  init(): void {
    DispatcherManager.addListener(QVEvent.HEARTBEAT, this.syncTimeWhenDue, this);
  }

  /** Another attempt begins anew, but takes nothing back. */
  noteLoaded(share: number): void {
    this.loadedPercent = Math.max(this.loadedPercent, Math.floor(share * 100));
    DispatcherManager.dispatch(GEvent.FEATURES_LOADING);
  }

  /** Every feature has much to do now, so they take their turns in steps. */
  *completeLogin(): Generator<void> {
    this.sendOver = true;
    yield* DispatcherManager.dispatchInSteps(GEvent.SEND_OVER);
  }

  /** Whether a change deserves its effects and tips, which the initial data and replayed pushes do not. */
  get showsChanges(): boolean {
    return this.inWorld && !App.socket.isReplaying && this.onLineStatus === ONLINE;
  }

  checkDayRPClickStatus(id: number): boolean {
    return Boolean(this.dayRedPointInfo[dayRedPointKey(id)]);
  }

  showAward(goods: GoodsAmount[]): void {
    if (this.isSaveAwardList) this.delayAwardList.push(...goods);
    else App.aqueue.addAction(RewardBoxAction, goods);
  }

  /** Shows in one box what has come while awards were held back. */
  showHeldAwards(): void {
    const goods = this.delayAwardList;
    this.isSaveAwardList = false;
    this.delayAwardList = [];
    if (goods.length > 0) this.showAward(mergeGoods(goods));
  }

  /** For trying out the day change: moves the client's clock past midnight and stops correcting it. */
  changeServerTime(): void {
    this.lastTimeSync = NO_MORE_SYNC;
    App.clock.serverTime += (DateUtil.getEndDaySec() + SECONDS_PAST_MIDNIGHT) * 1000;
    DispatcherManager.dispatch(GEvent.FUNNY_TEMP_UPDATE);
  }

  private syncTimeWhenDue(): void {
    if (GApp.timer - this.lastTimeSync < TIME_SYNC_INTERVAL_MS) return;
    this.lastTimeSync = GApp.timer;
    CommonMsgProxy.sendSyncTime();
  }
}
