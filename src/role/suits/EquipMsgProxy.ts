/*
 * Carries the suits' traffic with the server. Incoming pushes are mirrored into the records that
 * App.equip holds, each with an event of its own, and the static methods send the requests.
 * Callers that know only a row's master type use raisePart and castParts, which choose the fitting
 * request.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { EquipPush, EquipRequest, type NewGodSuitOp } from "./protocol";
import { GOD_SUIT } from "./steps/families";

/** The suits' grades, and their requests. Stepping up and composing are requests of the goods. */
export class EquipMsgProxy extends MessageProxy {
  /**
   * The record objects are handed over here, so App.equip must keep these same objects. The three
   * god suit pushes each fill one section of that suit's record, while Qisha and Pojun each have a
   * whole record.
   */
  protected override addEvent(): void {
    const { equip } = App;
    this.mirror(EquipPush.godStep, equip.godSuitCast, GEvent.GOD_UP_STEP);
    this.mirror(EquipPush.godQuench, equip.quenChingData, GEvent.GOD_QUEN_CHING);
    this.mirror(EquipPush.godCast, equip.suitCastData, GEvent.GOD_SUIT_CAST);
    this.mirror(EquipPush.qisha, equip.qishaInfo, GEvent.QISHA_INFO_UPDATE);
    this.mirror(EquipPush.pojun, equip.pojunInfo, GEvent.POJUN_INFO_UPDATE);
    this.mirror(EquipPush.newGodSuit, equip.newGodSuitInfo, GEvent.NEW_GODSUIT_INFO);
  }

  /** Quenches or casts one part of any family, by the master type of its rows. */
  static raisePart(type: number, sub: number): void {
    // The god suit has separate requests for quenching and casting that carry no master type.
    // Other types share one request and must send theirs.
    if (type === GOD_SUIT.quenchType) EquipMsgProxy.requestPartQuenChing(sub);
    else if (type === GOD_SUIT.castType) EquipMsgProxy.requestPartGodSuitCast(sub);
    else EquipMsgProxy.pojunReq(type, sub);
  }

  /**
   * Only the god suit's cast type has its own request for several parts; any other type goes out
   * with its list of parts.
   */
  static castParts(type: number, subs: number[]): void {
    if (type === GOD_SUIT.castType) EquipMsgProxy.requestAutoGodSuitCast(subs);
    else EquipMsgProxy.pojunOneKeyReq(type, subs);
  }

  static requestWear(id: number): void {
    // The nulls hold the unused places, so that the id stays the fourth value after the request.
    App.socket.sendArgs(EquipRequest.wear, null, null, null, id);
  }

  /** Quenches a family's parts evenly until the material runs out. */
  static requestQuenChing(type: number): void {
    // The master type takes the second place here, where the requests for a single part carry the
    // part.
    App.socket.sendArgs(EquipRequest.quenchAll, 1, type);
  }

  static requestPartQuenChing(sub: number): void {
    App.socket.sendArgs(EquipRequest.quenchGodPart, 1, sub);
  }

  static requestPartGodSuitCast(sub: number): void {
    App.socket.sendArgs(EquipRequest.castGodPart, 1, sub);
  }

  static requestAutoGodSuitCast(subs: number[]): void {
    // The list of parts goes in the fourth place, and the nulls keep it there.
    App.socket.sendArgs(EquipRequest.castGodParts, 1, null, null, subs);
  }

  static pojunReq(type: number, sub: number): void {
    App.socket.sendArgs(EquipRequest.raisePart, type, sub);
  }

  static pojunOneKeyReq(type: number, subs: number[]): void {
    App.socket.sendArgs(EquipRequest.castParts, type, null, null, subs);
  }

  static reqNewGodSuitInfo(op: NewGodSuitOp, sub: number): void {
    // The operation comes first and decides what is asked for, and the second number says for
    // which sub.
    App.socket.sendArgs(EquipRequest.newGodSuit, op, sub);
  }
}
