/*
 * Takes in the two pushes of the lake: each one updates `App.spiritlake` and has an event of its
 * own. A push with a count of 0 or none leaves the last count standing.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { SpiritPush } from "./protocol";

export class SpiritLakeMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(SpiritPush.lake, (info) => {
      const lake = App.spiritlake;
      // Only a real count replaces the last one.
      lake.spLakeCount = info.ed || lake.spLakeCount;
      // Must come before the dispatch, as listeners read the lake and get nothing with the event.
      this.oto(info, lake.spLakeDic);
      DispatcherManager.dispatch(GEvent.SPIRITLAKE_UPDATE);
    });
    this.mirror(SpiritPush.skill, App.spiritlake.spSkillDic, GEvent.SPIRITLAKE_SKILL_UPDATE);
  }
}
