/*
 * Takes in the server's god ware changes, merges them into the manager's record and tells the rest
 * of the game.
 */
import type { SetRecord } from "@/advance/sets/SetSystem";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { GodWarePush } from "./protocol";

const STAR_KEY = "star_";

export class GodWareMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(GodWarePush.info, this._godwareInfoHandler);
  }

  private _godwareInfoHandler(changes: SetRecord): void {
    if (!changes || Object.keys(changes).length === 0) return;
    // Merge before dispatching, because listeners read the new values from the manager.
    this.oto(changes, App.godware.infoData);
    // If several wares gained stars, the last key wins: `star_7` and then `star_12` give 12.
    // Changes to suits or caps alone give 0.
    const raised = Object.keys(changes).findLast((key) => key.startsWith(STAR_KEY));
    DispatcherManager.dispatch(GEvent.GODWARE_INFOUPDATE, raised ? Number(raised.slice(STAR_KEY.length)) : 0);
  }
}
