/*
 * Carries the children's messages both ways. The static senders put work, dress and birth requests
 * on the socket, while the proxies tie incoming pushes to the managers under `App.child`, which
 * must therefore exist before a proxy is made.
 */
import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { type BirthKind, ChildPush, ChildRequest, type Outfit } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A child was born, or the children's work or gear has changed. */
    CHILD_BIRTH: [];
  }
}

export class ChildMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.child);
  }

  static sendWork(place: number, child: number): void {
    App.socket.sendArgs(ChildRequest.work, place, child);
  }

  static sendDress(changes: Outfit[]): void {
    App.socket.sendArgs(ChildRequest.dress, changes);
  }

  static sendBirth(kind: BirthKind): void {
    App.socket.sendArgs(ChildRequest.birth, kind);
  }

  protected override addEvent(): void {
    super.addEvent();
    // Both pushes are announced as `CHILD_BIRTH`, which `ChildManager.events` lists, so the red
    // dots follow them too.
    this.mirror(ChildPush.family, App.child.family.record, GEvent.CHILD_BIRTH);
    this.mirror(ChildPush.partner, App.child.partner, GEvent.CHILD_BIRTH);
  }
}

/**
 * Gear needs no pushes beyond those of every card system, just its own manager.
 */
export class ChildWeaponMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.child.weapons);
  }
}

export class ChildWingMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.child.wings);
  }
}
