/*
 * Connects forging to the server: three pushes are mirrored into the records of App.forg, each
 * with its own update event, and the static methods send the requests. No sender changes local
 * state, so a result becomes visible when a push comes back.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ForgingPush, ForgingRequest, type MasterKind, STONE_KIND } from "./protocol";

/** Strengthening, gems, stone evolution and their masters. Gems are goods, and come back with the goods pushes. */
export class ForgingMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(ForgingPush.strength, App.forg.forg, GEvent.FORGING_ST_UPDATE);
    this.mirror(ForgingPush.masters, App.forg.master, GEvent.FORGING_MASTER_UPDATE);
    this.mirror(ForgingPush.stones, App.forg.stoneInfo, GEvent.STONE_UPDATE);
  }

  static __sendst(position: number): void {
    App.socket.sendArgs(ForgingRequest.strengthen, null, position);
  }

  static __sendstoneKey(oneRound?: boolean): void {
    // Arguments go by place, so the nulls keep oneRound in the fourth slot. Dropping one would
    // shift it into another field.
    App.socket.sendArgs(ForgingRequest.strengthenAll, null, null, null, oneRound);
  }

  static __sendMaster(kind: MasterKind): void {
    App.socket.sendArgs(ForgingRequest.raiseMaster, null, kind);
  }

  static __sendGemOneKey(): void {
    App.socket.sendArgs(ForgingRequest.inlayAll, 1);
  }

  static __sendGemoneKeyMerge(sonType: number, belowGrade?: number, position?: number): void {
    // An omitted belowGrade or position is sent as undefined in its slot.
    App.socket.sendArgs(ForgingRequest.mergeAll, sonType, belowGrade, null, position);
  }

  static __sendGemMerge(gemId: number, tid: number): void {
    // The order differs from the parameters: tid goes in the third slot and gemId in the fourth.
    App.socket.sendArgs(ForgingRequest.merge, null, null, tid, gemId);
  }

  static sendRemoveGem(gemId: number): void {
    App.socket.sendArgs(ForgingRequest.removeGem, null, gemId);
  }

  static sendStoreEvo(position: number): void {
    // The stone kind takes the first slot and pushes the position to the second, where
    // strengthening has it too.
    App.socket.sendArgs(ForgingRequest.evolve, STONE_KIND, position);
  }

  static sendStoreEvoMaster(kind: number): void {
    App.socket.sendArgs(ForgingRequest.raiseStoneMaster, STONE_KIND, kind);
  }
}
