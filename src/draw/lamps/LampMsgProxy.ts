import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { type FireLampOp, LampPush, LampRequest } from "./protocol";

export class LampMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(LampPush.fire, (info) => {
      App.lottery.fireLampInfo = info;
      DispatcherManager.dispatch(GEvent.FIRELAMPLOTTERY_INFO);
    });
    this.listen(LampPush.weaponSoul, (info) => {
      App.lottery.weaponsoulInfo = info;
      DispatcherManager.dispatch(GEvent.WEAPONSOUL_LOTTERYINFO);
    });
  }

  static sendFireLampLottery(op: FireLampOp): void {
    App.socket.sendArgs(LampRequest.fire, op);
  }

  static sendWeaponSoulLottery(): void {
    App.socket.sendArgs(LampRequest.weaponSoul);
  }
}
