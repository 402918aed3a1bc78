/*
 * Carries the furnace traffic between client and server. Pushed records are shared out by kind:
 * the role's goes into App.refin, the other two to the keepers registered for them. The static
 * senders change no record themselves, so a result shows only once a push brings it. Unless told
 * otherwise they act on the role's furnace.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { FurnaceKind, type FurnaceRecord, RefiningPush, RefiningRequest, ROLE_FURNACE_KEY } from "./protocol";
import { furnaceKeepers } from "./refiningSlots";

/** The messages of all three furnaces. */
export class RefiningMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(RefiningPush.furnaces, this.responeMessage);
    this.listen(RefiningPush.lottery, (result) => {
      // A push without a result raises no event.
      if (result) DispatcherManager.dispatch(GEvent.REFININGTREASURE_UPDATE, result);
    });
  }

  private responeMessage(records: Partial<Record<FurnaceKind, FurnaceRecord>> | undefined): void {
    const own = records?.[FurnaceKind.Role];
    if (own) {
      // Stored before the event goes out, since its listeners read the new values from App.refin.
      App.refin.info = own;
      DispatcherManager.dispatch(GEvent.REFINING_UPDATE);
    }
    for (const kind of [FurnaceKind.LandGod, FurnaceKind.Eudemon]) {
      const record = records?.[kind];
      // A kind that is missing from the push keeps its record, and one without a keeper is
      // skipped.
      if (record) furnaceKeepers.get(kind)?.(record);
    }
  }

  static sendMessagePush(items: Record<string, number>, kind: FurnaceKind = FurnaceKind.Role): void {
    // The nulls hold the second and third places, so that items comes fourth.
    App.socket.sendArgs(RefiningRequest.putIn, kind, null, null, items);
  }

  /** Speeds up the slot that is refining. */
  static sendAddSpeeds(kind: FurnaceKind = FurnaceKind.Role): void {
    App.socket.sendArgs(RefiningRequest.speedCurrent, kind);
  }

  /** Speeds up as many slots as the time covers. */
  static sendAddSpeed(kind: FurnaceKind = FurnaceKind.Role): void {
    App.socket.sendArgs(RefiningRequest.speedMany, kind);
  }

  static sendGetReward(slot: number, kind: FurnaceKind = FurnaceKind.Role): void {
    App.socket.sendArgs(RefiningRequest.claim, kind, slot);
  }

  static sendGetAllReward(kind: FurnaceKind = FurnaceKind.Role): void {
    App.socket.sendArgs(RefiningRequest.claimAll, kind);
  }

  static takeUpItem(slot: number, kind: FurnaceKind = FurnaceKind.Role): void {
    App.socket.sendArgs(RefiningRequest.takeBack, kind, slot);
  }

  static sendLotter(kind: FurnaceKind = FurnaceKind.Role): void {
    App.socket.sendArgs(RefiningRequest.lottery, kind);
  }

  static requestUpdate(key = ROLE_FURNACE_KEY, kind: FurnaceKind = FurnaceKind.Role): void {
    App.socket.sendArgs(RefiningRequest.update, kind, null, null, key);
  }

  /**
   * Read once when the class is set up, so DirectBuyMsgProxy must be loaded by then.
   */
  static readonly buyGift = DirectBuyMsgProxy.buyGift;
}
