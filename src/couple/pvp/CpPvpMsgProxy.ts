import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import type { PayloadOf } from "@/core/net/messages";
import { UIConst } from "@/core/ui/UIConst";
import { enterMap } from "@/pve/modes/entry/enterCamp";
import { CpPage } from "../frame/CpPage";
import { type PvpInfo, PvpPush, PvpRequest } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    CP_PVP_NOR_INFO: [];
    /** A duel was lost, and a life with it. */
    CP_PVP_HP_DEL: [];
    /** The result of a run has been read. */
    CP_PVP_CHANGE_VIEW: [];
  }
}

export class CpPvpMsgProxy extends MessageProxy {
  /** @param op A `PvpOp`. */
  static sendPvp(op: number, box = 0): void {
    App.socket.sendArgs(PvpRequest.act, op, box);
  }

  protected override addEvent(): void {
    this.listen(PvpPush.info, this.__cpPvpInfoHandler);
    this.listen(PvpPush.match, this.__cpPvpMatchHandler);
  }

  private __cpPvpInfoHandler(info: PvpInfo): void {
    const { cp } = App;
    const { isMarried } = cp.cpInfo;
    // A divorce ends the run as well, but nobody has lost.
    const isLost = isMarried && info.life < cp.cpPvpInfo.life;
    cp.cpPvpInfo = info;
    cp.hasLostLife = isLost || (isMarried && cp.hasLostLife);
    DispatcherManager.dispatch(isLost ? GEvent.CP_PVP_HP_DEL : GEvent.CP_PVP_NOR_INFO);
  }

  private __cpPvpMatchHandler({ map, end, foes }: PayloadOf<typeof PvpPush.match>): void {
    const { cp } = App;
    cp.cpPvpEnemyInfo = foes;
    cp.cpPvpDeathUids = [];
    cp.cpPvpMapEndTime = end;
    enterMap(map, [UIConst.CPFRAME, CpPage.Pvp]);
  }
}
