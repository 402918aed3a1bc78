/*
 * Sends the claim for a pack, and turns the server's push of claimed steps into an event without
 * passing its content on.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { UnrealPush, UnrealRequest } from "./protocol";

export class UnrealMonsterMsgProxy extends MessageProxy {
  static requestGetReward(tid: number): void {
    // The request's arguments are typed as a pair whose first is null, so tid must come second.
    App.socket.sendArgs(UnrealRequest.claim, null, tid);
  }

  protected override addEvent(): void {
    this.listen(UnrealPush.rewards, () => DispatcherManager.dispatch(GEvent.UNREAL_MONSTER_REWARD));
  }
}
