import type { CardManager } from "@/advance/shared/CardManager";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { type PillKind, SoulPush, SoulRequest } from "./protocol";

/** Keeps the soul model current and sends its requests. Bones and guide cards send by their own `requests`. */
export class SoulMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { record, bones, guide } = App.soul;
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
    for (const collection of [bones, guide]) this.follow(collection);
  }

  /** Not by `CardMsgProxy`, which would stage each new card as an appearance. */
  private follow({ system, records }: CardManager): void {
    const { star, fetter } = system.channels;
    this.listen(star.push, (changes) => {
      this.oto(changes, records.star);
      this.oto(changes, records.fetter);
      if (fetter?.event) DispatcherManager.dispatch(fetter.event);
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
