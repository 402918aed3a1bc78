import { defineFeature } from "@/core/features/defineFeature";
import { MessageProxy } from "@/core/net/MessageProxy";
import { FightClock } from "./FightClock";
import { RoomPush } from "./protocol";

class RoomMsgProxy extends MessageProxy {
  private clock: FightClock | undefined;

  protected override addEvent(): void {
    this.listen(RoomPush.deadline, ({ second }) => {
      this.clock?.dispose();
      this.clock = new FightClock();
      this.clock.show(second);
    });
  }
}

export default defineFeature({ proxies: [RoomMsgProxy] });
