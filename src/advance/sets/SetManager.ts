import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { isopen } from "@/core/switches/switchTests";
import { SetState } from "./SetState";
import type { SetSystem } from "./SetSystem";

/** The client's model of a system of sets. */
export class SetManager extends SetState {
  /** The events after which any of its verdicts may have changed. */
  readonly events: readonly EventName[];

  constructor(system: SetSystem) {
    super(system, countHeld);
    this.events = [system.event, GEvent.GOODS_UPDATE];
  }

  /** Its red dot: for one set, or any. */
  readonly dot = (set?: UpgradeTemp): boolean =>
    isopen(this.system.switchId, false) && (set ? [set] : this.sets()).some((each) => this.canGrow(each));

  readonly pieceDot = (piece: UpgradeTemp): boolean => isopen(this.system.switchId, false) && this.raisePiece(piece).ok;

  /** Asks for the next level of a piece or a set. */
  sendRaise({ masType, sonType }: UpgradeTemp): void {
    const { request, types } = this.system;
    if (typeof request === "number") App.socket.sendArgs(request, masType, sonType);
    else App.socket.sendArgs(masType === types.set ? request.set : request.piece, null, sonType);
  }
}
