/*
 * Connects the server's pushes to the state in App.turnup and offers static senders for the
 * requests. Pushes update the manager's records, and events then tell the views to read them
 * again.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { PlayerPush } from "@/core/player/protocol";
import { type HouseOp, type HouseRecord, TurnupPush, TurnupRequest } from "./protocol";

declare module "@/core/player/protocol" {
  interface PopInfo {
    reborn_pop_up?: unknown;
  }
}

/** The messages of the hero's own growth. */
export class TurnupMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { turnup } = App;
    this.listen(TurnupPush.houses, this.onHouses);
    this.mirror(TurnupPush.roots, turnup.linggenInfo, GEvent.LINGGEN_INFO);
    this.mirror(TurnupPush.fairies, turnup.searchFairyInfo, GEvent.SEARCH_FAIRY);
    this.listen(PlayerPush.popInfo, (info) => {
      turnup.hasReciveData = true;
      // A push without reborn_pop_up keeps the earlier value, yet still counts as the arrival of
      // the small states.
      turnup.taskClickInfo = info?.reborn_pop_up ?? turnup.taskClickInfo;
    });
  }

  private onHouses(record: HouseRecord | undefined): void {
    if (!record) return;
    this.oto(record, App.turnup.thouseFightInfo);
    // The flag is read from this push, not from the stored record, where an older value could
    // linger. Storing comes first, so listeners find the new house data.
    if (record.dntl) DispatcherManager.dispatch(GEvent.XINGLING_DROW, record.drop);
    DispatcherManager.dispatch(GEvent.TURNUPHOUSE_INFOUPDATE);
  }

  static sendTurnupHouseMsg(op: HouseOp, house = 0, cards?: string[]): void {
    // The null fills the unused third place of the request, keeping cards in the fourth.
    App.socket.sendArgs(TurnupRequest.house, op, house, null, cards);
  }

  static sendLinggenUpgrade(root: number): void {
    App.socket.sendArgs(TurnupRequest.cultivateRoot, null, root);
  }

  static sendLinggenBrake(root: number): void {
    App.socket.sendArgs(TurnupRequest.breakRoot, null, root);
  }

  static sendSearchFairy(node: number): void {
    App.socket.sendArgs(TurnupRequest.unlockFairy, node);
  }

  static sendRebirth(): void {
    App.socket.sendArgs(TurnupRequest.rebirth);
  }
}
