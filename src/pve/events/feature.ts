/*
 * Plugs trigger events into the app: it adds the manager to `App`, declares the pop-ups, guides
 * and story map, and on registration fills the shared registries. An event's type leads through
 * `eventPops` to a pop-up name, and the name leads to a view that is imported on demand. The views
 * are imported above as types only, so that listing them here doesn't load them.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import type { DisplayObject } from "@/engine";
import { eventStorySlot, MapStoryCampObiter } from "@/guide/story/MapStoryCampObiter";
import { FIGHT_MAP_BARS } from "@/mainui/BarType";
import { NoviceNodeCattle, NoviceNodeChaper } from "./guideNodes";
import { EventType, STORY_SCENE } from "./protocol";
import { eventPops, TriggerEventManager } from "./TriggerEventManager";
import type { AnswerDelayPop } from "./views/AnswerDelayPop";
import type { AnswerEventPop } from "./views/AnswerEventPop";
import type { CattleEventPop, ChapterEventPop } from "./views/CattleEventPop";
import type { CondGetEventPop } from "./views/CondGetEventPop";
import type { CountDownBoxEventPop } from "./views/CountDownBoxEventPop";
import type { FlopLotteryEventPop, OnceLotteryEventPop } from "./views/FlopLotteryEventPop";
import type { GoldGiftEvent } from "./views/GoldGiftEvent";
import type { RoadEventsPop } from "./views/RoadEventsPop";
import type { SingleTowerBossEvent } from "./views/SingleTowerBossEvent";
import type { TaskStoryEventPop } from "./views/TaskStoryEventPop";

declare module "@/core/App" {
  interface AppMembers {
    triggevt: TriggerEventManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkRoadEventRedPoint(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openRoadEvent(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    AnswerDelayPop: AnswerDelayPop;
    AnswerEventPop: AnswerEventPop;
    CattleEventPop: CattleEventPop;
    ChapterEventPop: ChapterEventPop;
    CondGetEventPop: CondGetEventPop;
    CountDownBoxEventPop: CountDownBoxEventPop;
    FlopLotteryEventPop: FlopLotteryEventPop;
    GoldGiftEvent: GoldGiftEvent;
    OnceLotteryEventPop: OnceLotteryEventPop;
    RoadEventsPop: RoadEventsPop;
    SingleTowerBossEvent: SingleTowerBossEvent;
    TaskStoryEventPop: TaskStoryEventPop;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    /**
     * Step 1 carries the challenge button, which the pop-up passes on once its opening effect has
     * ended.
     */
    [GuideView.ChapterEventPop]: [step: 1, challengeBtn: DisplayObject];
    [GuideView.CattleEventPop]: [step: 1, challengeBtn: DisplayObject];
  }
}

/**
 * The literal types matter: without `as const` the names would widen to plain strings and no
 * longer pass as pop-up ids. A type that has no entry in the registry opens nothing in
 * `triggerEvent`.
 */
const POPS = [
  [EventType.Condition, "CondGetEventPop"],
  [EventType.Gift, "GoldGiftEvent"],
  [EventType.CountDown, "CountDownBoxEventPop"],
  [EventType.FlopLottery, "FlopLotteryEventPop"],
  [EventType.OnceLottery, "OnceLotteryEventPop"],
  [EventType.Quiz, "AnswerEventPop"],
  [EventType.TowerBoss, "SingleTowerBossEvent"],
  [EventType.Story, "TaskStoryEventPop"],
] as const;

export default defineFeature({
  models: () => ({ triggevt: TriggerEventManager.instance }),
  maps: { [STORY_SCENE]: { controller: MapStoryCampObiter, hiddenBars: FIGHT_MAP_BARS } },
  popups: {
    AnswerDelayPop: () => import("./views/AnswerDelayPop"),
    AnswerEventPop: () => import("./views/AnswerEventPop"),
    CattleEventPop: () => import("./views/CattleEventPop"),
    // Shares a module with `CattleEventPop`, whose class it extends.
    ChapterEventPop: () => import("./views/CattleEventPop"),
    CondGetEventPop: () => import("./views/CondGetEventPop"),
    CountDownBoxEventPop: () => import("./views/CountDownBoxEventPop"),
    FlopLotteryEventPop: () => import("./views/FlopLotteryEventPop"),
    GoldGiftEvent: () => import("./views/GoldGiftEvent"),
    OnceLotteryEventPop: () => import("./views/FlopLotteryEventPop"),
    RoadEventsPop: () => import("./views/RoadEventsPop"),
    SingleTowerBossEvent: () => import("./views/SingleTowerBossEvent"),
    TaskStoryEventPop: () => import("./views/TaskStoryEventPop"),
  },
  guides: { [GuideId.Cattle]: NoviceNodeCattle, [GuideId.Chaper]: NoviceNodeChaper },
  register() {
    // `TriggerEventManager.triggerEvent` looks the pop-up up here by the type in the event's
    // template.
    for (const [type, pop] of POPS) eventPops.register(type, pop);
    addOpenHelpers({ openRoadEvent: () => void App.ui.showPopup("RoadEventsPop") });
    addRedPointChecks({
      // One event that can be got on with is enough. `roadEvents` has already dropped those that
      // are done or lie in later chapters, and `checkEventRP` refuses gifts, so a gift on its own
      // raises no red point.
      checkRoadEventRedPoint: () => App.triggevt.roadEvents.some((temp) => App.triggevt.checkEventRP(temp)),
    });
    // Supplies the story for a phase of the fight. The event comes from `mapEventId`, so that must
    // be set before the map asks. With the story id "s7" and phase 2 the result is "s7_2", but
    // only if that story has nodes; otherwise it is undefined.
    eventStorySlot.fill((phase) => {
      const temp = TemplateManager.getTriggEventTempById(App.triggevt.mapEventId);
      return App.triggevt.getEventStoryById(temp?.storyid, phase)?.id;
    });
  },
});
