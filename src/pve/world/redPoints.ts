import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { checkByName } from "@/core/redpoint/RedPointUtils";
import type { RedDot } from "@/widgets/kit/Tab";

/** Whether anything waits for the player on the world screen. */
export const roadDot: RedDot = {
  check: () => App.world.canClaimBox || checkByName("checkOfflineRedPoint") || checkByName("checkRoadEventRedPoint"),
  events: [
    GEvent.WORLD_CHAPTERBOX,
    GEvent.CHAPTER_CHANGE,
    GEvent.OFFLINE_REWARD_INFO,
    GEvent.TRIGGER_EVENT_UPDATE,
    QVEvent.HEARTBEAT,
  ],
};
