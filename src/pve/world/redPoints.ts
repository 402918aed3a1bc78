import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { anyDot, dotOfChecks, dotWhile, type RedDot } from "@/core/redpoint/RedDot";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { RoadSwitch } from "@/fairy/road/protocol";
import { leftPreviewDot } from "@/mainui/preview/previews";
import { RankType } from "@/social/ranks/RankType";
import { RANK_EVENTS, rankChecks } from "@/social/ranks/redPoints";
import { doorDot } from "../timePlay/redPoints";

/** The deeds of the list of who has come furthest. */
export const furthestDot: RedDot = {
  check: () => rankChecks.checkGloriousRPByType(RankType.world_road),
  events: RANK_EVENTS,
};

/** What waits on the world screen and nowhere else: the idle income has a button of its own on the main screen. */
export const worldDot = anyDot(
  dotOfChecks(
    [() => App.world.canClaimBox, () => RedPointUtils.checkRoadEventRedPoint()],
    [GEvent.WORLD_CHAPTERBOX, GEvent.CHAPTER_CHANGE, GEvent.TRIGGER_EVENT_UPDATE, QVEvent.HEARTBEAT],
  ),
  furthestDot,
  leftPreviewDot,
);

/** All that waits for the player on the road's page. */
export const roadDot = anyDot(worldDot, {
  check: () => RedPointUtils.checkOfflineRedPoint(),
  events: [GEvent.OFFLINE_REWARD_INFO],
});

/** The space-time door at the top of the map. */
export const mapDot = dotWhile(() => isopen(RoadSwitch.TimeDoor, false), doorDot);
