/*
 * Carries skill changes between the server and the player's records in `App.skill`. The static
 * senders only put a request on the socket and change nothing locally. The listeners replace a
 * whole record with what the server pushes and then dispatch an event without data, so whoever
 * hears it has to read the new state from the records. That is why each handler stores before it
 * announces.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { RaiseOp, SkillPush, SkillRequest, SkillTrack } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    ACT_SKILLINFO_UPDATE: [];
    /** The stars or the studies of the learned skills may have changed. */
    SEALED_BOOK_FETTER: [];
    SKILL_INLAY_UPDATE: [];
    SHEN_TONG_UPG: [];
    /** Other shentong are worn. */
    SHEN_TONG_WITH: [];
    MI_SHU_UPG: [];
    /** The grade, a star or the pills of the big skills. */
    BIG_SKILL_UPGRADE: [];
    BIG_SKILL_USE: [];
  }
}

export class SkillMsgProxy extends MessageProxy {
  /** @param op An `InlayOp`. */
  static sendSkillInlay(slot: number, sonType: number, op: number): void {
    App.socket.sendArgs(SkillRequest.inlay, slot, sonType, op, SkillTrack.Book);
  }

  /** @param op An `InlayOp`. */
  static sendShenTongWith(op: number, slot: number, sonType: number): void {
    // The message takes the slot and the skill before the op, unlike this method's parameters.
    App.socket.sendArgs(SkillRequest.inlay, slot, sonType, op, SkillTrack.Shentong);
  }

  /** @param op A `RaiseOp`. */
  static sendBookUpg(op: number, sonType: number): void {
    App.socket.sendArgs(SkillRequest.raise, SkillTrack.Book, op, sonType);
  }

  static sendSkillStudy(sonType: number): void {
    SkillMsgProxy.sendBookUpg(RaiseOp.Study, sonType);
  }

  /** @param op A `RaiseOp`. */
  static sendShenTongUpg(op: number, sonType: number): void {
    App.socket.sendArgs(SkillRequest.raise, SkillTrack.Shentong, op, sonType);
  }

  static sendMiShuUpg(sonType: number): void {
    App.socket.sendArgs(SkillRequest.raise, SkillTrack.Secret, RaiseOp.Star, sonType);
  }

  static bigSkillGrade(sonType: number, oneKey: boolean): void {
    // Grades and stars of big skills go up on separate tracks; `oneKey` changes only the op, not
    // the track.
    App.socket.sendArgs(SkillRequest.raise, SkillTrack.BigGrade, oneKey ? RaiseOp.ManyGrades : RaiseOp.Grade, sonType);
  }

  static bigSkillStar(sonType: number): void {
    App.socket.sendArgs(SkillRequest.raise, SkillTrack.BigStar, RaiseOp.Star, sonType);
  }

  static usePill(sonType: number, count: number): void {
    App.socket.sendArgs(SkillRequest.takeBigPills, sonType, count);
  }

  static sendUse(slot: number, sonType: number): void {
    App.socket.sendArgs(SkillRequest.placeBigSkill, slot, sonType);
  }

  protected override addEvent(): void {
    // The handlers keep hold of this one object and swap its fields, so the object itself must not
    // be replaced.
    const { records } = App.skill;
    const announce = DispatcherManager.dispatch;
    this.listen(SkillPush.learned, (skills) => {
      records.learned = skills;
      announce(GEvent.ACT_SKILLINFO_UPDATE);
      announce(GEvent.SEALED_BOOK_FETTER);
    });
    this.listen(SkillPush.inlaid, (slots) => {
      records.slots = slots;
      announce(GEvent.SKILL_INLAY_UPDATE);
    });
    this.listen(SkillPush.shentong, (skills) => {
      records.shentong = skills;
      announce(GEvent.SHEN_TONG_UPG);
    });
    this.listen(SkillPush.shentongWorn, (slots) => {
      records.shentongSlots = slots;
      announce(GEvent.SHEN_TONG_WITH);
    });
    this.listen(SkillPush.secrets, (stars) => {
      records.secrets = stars;
      announce(GEvent.MI_SHU_UPG);
    });
    this.listen(SkillPush.big, (big) => {
      // Compared before the old record is overwritten. The slots are compared by content, as
      // joined text: [5, 0, 0] and [5, 7, 0] become "5,0,0" and "5,7,0", which counts as a change.
      // A push that alters only stars or pills announces the upgrade alone.
      const changesUse = big.used !== records.big.used || String(big.slots) !== String(records.big.slots);
      records.big = big;
      announce(GEvent.BIG_SKILL_UPGRADE);
      if (changesUse) announce(GEvent.BIG_SKILL_USE);
    });
  }
}
