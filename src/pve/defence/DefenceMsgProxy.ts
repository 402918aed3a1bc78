/*
 * Copies the server's defence push into `App.towerDefend` and then announces it by events, so that
 * listeners read the new values.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { type AthenaDefence, DefencePush } from "../godsPlane/protocol";

export class DefenceMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(DefencePush.defence, this.onDefence);
  }

  private onDefence({ monsters, ...info }: Partial<AthenaDefence>): void {
    const { towerDefend } = App;
    this.oto(info, towerDefend.athenadefentInfo);
    DispatcherManager.dispatch(GEvent.ATHENA_DEFEND_INFO);
    // A push without a monster list changes only the figures of the run and starts no wave.
    if (!monsters) return;
    towerDefend.monsterInfo = monsters;
    DispatcherManager.dispatch(GEvent.ATHENA_DEFEND_WAVE);
  }
}
