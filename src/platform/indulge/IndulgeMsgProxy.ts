import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { LinkPush } from "@/core/net/wire";
import { LeaveKind } from "./IndulgeManager";
import { Identity, IndulgePush, IndulgeRequest, type IndulgeState } from "./protocol";

/** The anti-addiction state, and real-name registration. */
export class IndulgeMsgProxy extends MessageProxy {
  /** The link is new, and its first state has yet to come. */
  private startsAfresh = false;

  protected override addEvent(): void {
    this.listen(LinkPush.welcome, () => {
      this.startsAfresh = true;
    });
    this.listen(IndulgePush.state, this.onState);
  }

  private onState(state: IndulgeState): void {
    const record = App.indulge.indulgeVO;
    // A 0 leaves the play time as it is, and so would not tell that the player has rested while the link was down.
    if (this.startsAfresh) record.t = 0;
    this.startsAfresh = false;
    for (const field of ["t", "ith", "ictk"] as const) record[field] = state[field] || record[field];

    if (state.as) App.indulge.leaveGame(LeaveKind.Curfew);
    else if (state.ith && record.ictk !== Identity.Adult) App.indulge.leaveGame(LeaveKind.TimeUsedUp);
    else DispatcherManager.dispatch(GEvent.INDULGE_UPDATE);
  }

  static register(cardNumber: string, name: string): void {
    App.socket.sendArgs(IndulgeRequest.register, null, null, null, cardNumber, name);
  }
}
