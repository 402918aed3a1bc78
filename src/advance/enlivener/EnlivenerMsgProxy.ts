import { CardMsgProxy } from "@/advance/shared/CardMsgProxy";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { EnlivenerPush, EnlivenerRequest, EnlivenerType } from "./protocol";

export class EnlivenerMsgProxy extends CardMsgProxy {
  constructor() {
    super(App.el);
  }

  static sendEquipUp(piece: number): void {
    App.socket.sendArgs(EnlivenerRequest.piece, EnlivenerType.piece, piece);
  }

  static sendEquipSkillUp(set: number): void {
    App.socket.sendArgs(EnlivenerRequest.set, EnlivenerType.set, set);
  }

  protected override addEvent(): void {
    super.addEvent();
    this.mirror(EnlivenerPush.equip, App.el.equip.equipInfo, GEvent.ENLIVENER_EQUIP);
  }
}
