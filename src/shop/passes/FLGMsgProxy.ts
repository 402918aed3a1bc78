import { FunnyRequest } from "@/activity/model/protocol";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { FlgRewardAction } from "./FlgRewardAction";
import { HALL_PASSES } from "./passTracks";
import { ClaimOp, PassPush, type PassRecords, PassRequest, type PassTrackId } from "./protocol";

/** Keeps the passes current, and claims their rewards. */
export class FLGMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(PassPush.records, this.onRecords);
  }

  /** A pass that was paid for after its screen had been left shows what it has brought. */
  private onRecords(records: PassRecords | undefined): void {
    if (!records) return;
    const isNews = (type: number) => records[type]?.active && App.flg.getDataByType(type)?.active === false;
    const bought = App.ui.existUI ? [] : HALL_PASSES.filter(isNews);
    this.oto(records, App.flg.flgData);
    DispatcherManager.dispatch(GEvent.FU_LI_GUAN);
    for (const type of bought) App.aqueue.addAction(FlgRewardAction, type);
  }

  static requestReward(tierId: number, track: PassTrackId, passType: number): void {
    App.socket.sendArgs(PassRequest.claim, ClaimOp.One, tierId, track, passType);
  }

  /** Everything that can be claimed, on both tracks. */
  static requestAllReward(passType: number): void {
    App.socket.sendArgs(PassRequest.claim, ClaimOp.All, passType);
  }

  /** The same towards the pass of an activity. */
  static requestFunnyFlg(tierId: number, op: number): void {
    App.socket.sendArgs(FunnyRequest.reward, null, null, null, tierId, { op });
  }
}
