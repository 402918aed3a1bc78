import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { type PillKind, SoulPush, SoulRequest } from "./protocol";

/** A new guide card is presented like those of the card systems. */
export class SoulGuideMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.soul.guide);
  }
}

/** Keeps the soul model current and sends its requests. Bones and guide cards send by their own `requests`. */
export class SoulMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { record, bones } = App.soul;
    this.listen(SoulPush.rings, (rings) => {
      record.rings = rings;
      DispatcherManager.dispatch(GEvent.SOUL_INFO_UPDATE);
    });
    this.listen(SoulPush.force, (force) => {
      record.force = force;
      DispatcherManager.dispatch(GEvent.SOUL_FORCE_INFO_UPDATE);
    });
    this.listen(SoulPush.bodyStars, (stars) => {
      record.bodyStars = stars;
      DispatcherManager.dispatch(GEvent.SOUL_BODY_UPGRADE);
    });
    // Not by `CardMsgProxy`: a tap raises a whole suit of bones, and each new one would be presented.
    this.listen(SoulPush.bones, (changes) => {
      this.oto(changes, bones.records.star);
      this.oto(changes, bones.records.fetter);
      DispatcherManager.dispatch(GEvent.SOUL_GUIDE_INFO_UPDATE);
    });
  }

  static sendUnlockSoul(bag: number): void {
    App.socket.sendArgs(SoulRequest.unlock, bag);
  }

  static sendFuseSoulCrystal(bag: number): void {
    App.socket.sendArgs(SoulRequest.fuse, bag);
  }

  static sendBigSkill(bag: number): void {
    App.socket.sendArgs(SoulRequest.bigSkill, bag);
  }

  static sendForceUpgrade(soul: number, oneKey: boolean): void {
    App.socket.sendArgs(SoulRequest.feed, soul, oneKey ? 1 : 0);
  }

  static actSkill(sonType: number): void {
    App.socket.sendArgs(SoulRequest.learnSkill, sonType);
  }

  static sendTakePills(soul: number, kind: PillKind): void {
    App.socket.sendArgs(SoulRequest.takePills, soul, kind);
  }

  static sendBodyUpgrade(bodyType: number): void {
    App.socket.sendArgs(SoulRequest.raiseBody, bodyType);
  }
}
