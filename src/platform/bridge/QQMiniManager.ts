import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import type { MiniLaunchOptions } from "@/core/host/PlatformSdk";
import { vyr } from "@/core/log/vyr";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { singleton } from "@/core/utils/singleton";
import { SHARE_QUERY_CHANGED } from "@/login/share/QQMiniShare";
import { ExtraAction, hostOffers } from "./ExtraAction";
import { PlatformMsgProxy } from "./PlatformMsgProxy";
import { PlatformSwitch, type ShareInfo, ShareOp } from "./protocol";

const COLLECTION_SCENES: readonly number[] = [1022, 1023];

/** Whether the game can be shared from this host. */
export function checkQQShare(): boolean {
  return SwitchHelps.isopen(PlatformSwitch.Share, false) && hostOffers(ExtraAction.SHAREMESSAGE);
}

/** Today's sharing, and how the player last came back to the game (`App.qqmini`). */
export class QQMiniManager {
  readonly shareInfo: ShareInfo = { time: 0, count: 0, award: 0 };
  readonly canReceived = false;
  private shownWith: MiniLaunchOptions = {};

  static get instance(): QQMiniManager {
    return singleton(QQMiniManager);
  }

  init(): void {
    App.qqShare.on(SHARE_QUERY_CHANGED, this.onShow, this);
    // Sharing leads out of the game, which may be ended or lose its link meanwhile, and the report with it.
    for (const event of [GEvent.SEND_OVER, QVEvent.GAME_RECONNECTION]) {
      DispatcherManager.addListener(event, this.checkShareQuery, this);
    }
  }

  get onShowData(): MiniLaunchOptions {
    return this.shownWith;
  }

  /** Whether the player came in from the host's favourites. */
  get isCollEnter(): boolean {
    return COLLECTION_SCENES.includes(this.shownWith.scene ?? 0);
  }

  /** A share counts once the player has come back through the very link that was sent. */
  checkShareQuery(): void {
    if (!checkQQShare()) return;
    const { shareUID, shareTime } = App.qqShare;
    vyr.log("检查分享参数：shreUID:", shareUID, "shareTime:", shareTime);
    if (shareUID !== App.playerVo.uid || !App.qqShare.checkSign()) return;
    vyr.log("发送分享成功！");
    PlatformMsgProxy.qqShareOption(ShareOp.Report, shareUID, shareTime);
  }

  private onShow(): void {
    this.shownWith = App.qqShare.onShowData;
    this.checkShareQuery();
    DispatcherManager.dispatch(GEvent.QQ_MINI_ONSHOW);
  }
}
