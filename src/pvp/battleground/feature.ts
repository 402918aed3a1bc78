/*
 * Passes the server's news of kills and battle stats on as game events, so that maps and panels
 * can listen without knowing the messages. The declarations give both events their payload types
 * and let a role carry its side.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { MessageProxy } from "@/core/net/MessageProxy";
import { BattlegroundPush, type KillNews, type StatRow } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** Somebody on the player's map has felled somebody else. */
    LXW_MAP_KILL: [news: KillNews];
    /**
     * The rows keep the order of the push, the best first.
     */
    BATTLE_STATS: [rows: readonly StatRow[]];
  }
}
declare module "@/battle/records/RoleVO" {
  interface RoleVO {
    /** The side taken in a battle. */
    camp?: number;
  }
}

class BattlegroundMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(BattlegroundPush.kill, (news) => DispatcherManager.dispatch(GEvent.LXW_MAP_KILL, news));
    this.listen(BattlegroundPush.stats, (rows) => DispatcherManager.dispatch(GEvent.BATTLE_STATS, rows));
  }
}

export default defineFeature({ proxies: [BattlegroundMsgProxy] });
