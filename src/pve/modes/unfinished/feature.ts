/*
 * Takes the server's push about a fight still going on, notes it as offered and queues the action
 * that asks the player back.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { GConfig } from "@/core/GConfig";
import { MessageProxy } from "@/core/net/MessageProxy";
import { UnfinishedPush } from "./protocol";
import { ReturnToFightAction } from "./ReturnToFightAction";
import { setOffered } from "./unfinishedFight";

class UnfinishedMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(UnfinishedPush.fight, (fight) => {
      if (!GConfig.AUTO_POPUPS) return;
      // Must come before the action is queued: `execute` asks `isReturnOffered` and gives up at
      // once when nothing is noted.
      setOffered(fight);
      App.aqueue.addAction(ReturnToFightAction, fight);
    });
  }
}

export default defineFeature({ proxies: [UnfinishedMsgProxy] });
