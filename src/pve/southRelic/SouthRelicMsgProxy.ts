import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { WANDERING_SCENE } from "@/fairy/wandering/protocol";
import { MapOutcome } from "@/world/map/protocol";
import { type RelicSweep, SouthRelicPush, SouthRelicRequest } from "./protocol";

export class SouthRelicMsgProxy extends MessageProxy {
  /**
   * @param op A `RelicOp`.
   * @param tierId The great reward that is claimed; any other operation names the event.
   */
  static southRelicBoss(
    op: number,
    bossId: number | null = null,
    tierId = App.funny.southRelicVo?.bagList[0]?.id,
  ): void {
    if (tierId) App.socket.sendArgs(SouthRelicRequest.act, op, null, null, tierId, bossId);
  }

  /** Repeats the player's best fight against the owner of a boss. */
  static southMopup(bossId: number): void {
    App.socket.sendArgs(SouthRelicRequest.sweep, bossId, null, null, null);
  }

  protected override addEvent(): void {
    this.listen(SouthRelicPush.info, (info) => {
      if (!info.bosses) return;
      Object.assign(App.southRelic.bossInfo, info);
      DispatcherManager.dispatch(GEvent.SOUTH_RELIC_INFO);
    });
    this.listen(SouthRelicPush.sweepError, ({ tip }) => DispatcherManager.dispatch(GEvent.SOUTH_MOPUP_ERROR, tip));
    this.listen(SouthRelicPush.sweep, this.showSweep);
  }

  /** Wanderers who are beaten without a fight are told of in the same way. */
  private showSweep(result: RelicSweep): void {
    if (result.stype === WANDERING_SCENE) {
      Object.assign(App.result, { goodsList: result.awards ?? [], skgm_damageDir: {} });
      void App.ui.showPopup(result.r === MapOutcome.Win ? "PvPWinFrame" : "PvPLoseFrame", result);
      return;
    }
    App.southRelic.curIndex = result.grade ?? 0;
    void App.ui.showPopup("SouthResultFrame", result);
  }
}
