/*
 * Connects the masks to the server: it sends the requests of their track and passes the result
 * push on as a game event. The rest of the traffic is left to the shared card proxy.
 */
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { MAIN_TRACK } from "@/advance/shared/rules/CardState";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { FaceMaskPush, FaceMaskRequest, FaceMaskType } from "./protocol";

export class FaceMaskMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.facemask);
  }

  static onekeyDevour(kinds: number[]): void {
    // The two nulls hold the places of unused arguments, since `kinds` has to come fourth.
    App.socket.sendArgs(FaceMaskRequest.devour, FaceMaskType.devour, null, null, kinds);
  }

  static upGrade(): void {
    App.socket.sendArgs(FaceMaskRequest.breakThrough, FaceMaskType.grade, MAIN_TRACK);
  }

  protected override addEvent(): void {
    // Keeps the listeners of the shared proxy; the result push is added to them.
    super.addEvent();
    this.listen(FaceMaskPush.result, ({ result }) =>
      DispatcherManager.dispatch(GEvent.FACEMASK_UPGRADE_RESULT, result),
    );
  }
}
