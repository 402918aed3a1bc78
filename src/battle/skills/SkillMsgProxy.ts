import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { SkillPush, SkillRequest } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    ACT_SKILLINFO_UPDATE: [];
    /** The stars of the learned skills may have changed. */
    SEALED_BOOK_FETTER: [];
    SKILL_INLAY_UPDATE: [];
  }
}

export class SkillMsgProxy extends MessageProxy {
  /** @param op An `InlayOp`. */
  static sendSkillInlay(slot: number, sonType: number, op: number): void {
    App.socket.sendArgs(SkillRequest.inlay, slot, sonType, op);
  }

  protected override addEvent(): void {
    this.listen(SkillPush.learned, (skills) => {
      App.skill.setLearned(skills);
      DispatcherManager.dispatch(GEvent.ACT_SKILLINFO_UPDATE);
      DispatcherManager.dispatch(GEvent.SEALED_BOOK_FETTER);
    });
    this.listen(SkillPush.inlaid, (slots) => {
      App.skill.skillInalyInfo = slots;
      DispatcherManager.dispatch(GEvent.SKILL_INLAY_UPDATE);
    });
  }
}
