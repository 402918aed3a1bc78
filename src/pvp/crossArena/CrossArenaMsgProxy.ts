/*
 * Connects the server's messages about the arena with `App.crossArena`, which holds the state.
 * News of the season is written into the manager's record and then announced to the views; a found
 * rival goes to `windowInfo`, which asks the player. Requests leave through the static
 * `crossArenaRequest`, and entering the arena's map is handled here too.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { UIConst } from "@/core/ui/UIConst";
import { enterMap } from "@/pve/modes/entry/enterCamp";
import { type CrossArenaInfo, CrossArenaPush, CrossArenaRequest, SeasonStatus } from "./protocol";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    CROSS_ARENA_MAP: number;
    CROSS_FINALS_MAP: number;
  }
}

export class CrossArenaMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(CrossArenaPush.info, this.__infoHandler);
    // `rival` may be undefined; `windowInfo` then just ends the search without a question.
    this.listen(CrossArenaPush.found, ({ rival }) => App.crossArena.windowInfo(rival));
    DispatcherManager.addListener(GEvent.CROSS_ARENA_ENTER_MAP, this.__enterMapHandler, this);
    // The server has forgotten the search with the old connection.
    DispatcherManager.addListener(QVEvent.GAME_RECONNECTION, () => App.crossArena.endMatching());
  }

  /** @param op A `CrossOp`. */
  static crossArenaRequest(op: number, value = 0): void {
    App.socket.sendArgs(CrossArenaRequest.act, op, value);
  }

  private __infoHandler(info: CrossArenaInfo): void {
    const { crossArena } = App;
    // The record has to be up to date before the steps below, which read its status, and before
    // the event that tells others to read it.
    this.oto(info, crossArena.crossArenaVo);
    if (crossArena.crossArenaVo.status !== SeasonStatus.Over) crossArena.hasRank = false;
    DispatcherManager.dispatch(GEvent.CROSS_ARENA_INFO);
    // Until `sendOver` is set, the news is stored and announced but prompts nothing.
    if (App.common.sendOver) crossArena.promptByRound();
  }

  private __enterMapHandler(): void {
    const { crossArena } = App;
    // Ending the search first also withdraws an open question and stops its timer, which would
    // otherwise accept the match 15 seconds after it was asked.
    crossArena.endMatching();
    enterMap(crossArena.isFinals ? StaticData.CROSS_FINALS_MAP : StaticData.CROSS_ARENA_MAP, [UIConst.ARENA_CROSS]);
  }
}
