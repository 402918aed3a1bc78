import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { NewSwordPush, NewSwordRequest } from "./protocol";

export class NewSwordMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(NewSwordPush.stars, App.ns.starInfo, GEvent.NEW_SWORD_STAR);
    this.mirror(NewSwordPush.ups, App.ns.upInfo, GEvent.NEW_SWORD_UP);
  }

  /** Activates a sword or adds a star. */
  static upStar(sword: number): void {
    App.socket.sendArgs(NewSwordRequest.upStar, null, sword);
  }

  static partStar(sword: number, part: number): void {
    App.socket.sendArgs(NewSwordRequest.partStar, null, sword, part);
  }

  static upGrade(sword: number, count: number, item: number): void {
    App.socket.sendArgs(NewSwordRequest.upGrade, null, sword, 0, item, count);
  }

  static partGrade(part: number): void {
    App.socket.sendArgs(NewSwordRequest.partGrade, null, part);
  }

  static swordFight(position: number, sword: number): void {
    App.socket.sendArgs(NewSwordRequest.swordFight, null, position, sword);
  }
}
