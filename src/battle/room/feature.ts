import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { MessageProxy } from "@/core/net/MessageProxy";
import { FightClock } from "./FightClock";
import { RoomPush } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** When a fight ends whose map counts down itself. It is told anew when a fight that stood still goes on. */
    FIGHT_DEADLINE: [second: number];
  }
}

class RoomMsgProxy extends MessageProxy {
  private clock: FightClock | undefined;

  protected override addEvent(): void {
    this.listen(RoomPush.deadline, ({ second, hasMeter }) => {
      if (hasMeter) {
        DispatcherManager.dispatch(GEvent.FIGHT_DEADLINE, second);
        return;
      }
      this.clock?.dispose();
      this.clock = new FightClock();
      this.clock.show(second);
    });
  }
}

export default defineFeature({ proxies: [RoomMsgProxy] });
