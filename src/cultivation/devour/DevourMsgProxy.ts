/*
 * Ties both pushes to the tables of App.devour under the single event DEVOUR_INFO, so that
 * listeners need no other, and sends the request to eat a food.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { DevourPush, DevourRequest } from "./protocol";

/** The messages of devouring. */
export class DevourMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(DevourPush.foods, App.devour.devourInfo, GEvent.DEVOUR_INFO);
    this.mirror(DevourPush.steps, App.devour.devourStepInfo, GEvent.DEVOUR_INFO);
  }

  static sendInfo(food: number): void {
    App.socket.sendArgs(DevourRequest.eat, null, food);
  }
}
