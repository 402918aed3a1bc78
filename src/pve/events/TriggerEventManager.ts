import { App } from "@/core/App";
import type { TriggerEventRecord } from "@/core/common/protocol";
import type { TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Registry } from "@/core/features/Registry";
import type { PopupId } from "@/core/ui/screens/screenTypes";
import { singleton } from "@/core/utils/singleton";
import { EventRequest, EventType } from "./protocol";
import { isDone, isOnRoad, newestStory } from "./rules";
import { TriggerEventHelp } from "./TriggerEventHelp";

/** The pop-up of each type of event. It is given the event's template. */
export const eventPops = new Registry<number, PopupId>("trigger event pop-ups");

/** The small encounters that features put on their maps (`App.triggevt`). */
export class TriggerEventManager {
  /** The quiz whose prize is to be shown, and whether it was answered rightly. */
  curEventTemp: TriggerEventTemp | undefined;
  isRight = false;
  /** The story event whose fight is being entered. */
  mapEventId = 0;

  static get instance(): TriggerEventManager {
    return singleton(TriggerEventManager);
  }

  get eventsDic(): Record<string, TriggerEventRecord> {
    return App.common.eventsDic;
  }

  /** The events by the road that the player has reached and not finished. */
  get roadEvents(): TriggerEventTemp[] {
    return TemplateManager.getRows("triggereventtemp").filter(
      (temp) => isOnRoad(temp, App.playerVo.chapter) && !isDone(this.getInfoById(temp.id)),
    );
  }

  /** Whether the road still holds events for the player to reach. */
  get hasEventsAhead(): boolean {
    return TemplateManager.getRows("triggereventtemp").some(({ chapter = 0 }) => chapter > App.playerVo.chapter);
  }

  getInfoById(id: number): TriggerEventRecord | undefined {
    return this.eventsDic[id];
  }

  triggerEvent(id: number): void {
    const temp = TemplateManager.getTriggEventTempById(id);
    const pop = temp && eventPops.find(temp.type);
    if (pop) void App.ui.showPopupByName(pop, [temp]);
  }

  getEventStoryById(storyId: string | undefined, stage: number): { id: string } | undefined {
    const id = `${storyId}_${stage}`;
    return storyId && App.story.getStoryNodeData(id).length > 0 ? { id } : undefined;
  }

  getNewestStoryBossEvent(id: number): TriggerEventTemp | undefined {
    return newestStory(id, (event) => this.getInfoById(event));
  }

  /** Whether the player could get on with the event now, for nothing. */
  checkEventRP(temp: TriggerEventTemp): boolean {
    const info = this.getInfoById(temp.id);
    if (isDone(info) || temp.type === EventType.Gift) return false;
    if (temp.type === EventType.Condition) return TriggerEventHelp.isReachById(temp.fincondid);
    if (temp.type === EventType.CountDown) return (info?.endtime ?? 0) <= App.clock.serverSecond;
    return App.player.totalCap >= Number((temp.type === EventType.TowerBoss ? temp.p2 : temp.p3) ?? 0);
  }

  /** Picks a card or gives an answer, both from 1. */
  choose(id: number, choice: number): void {
    App.socket.sendArgs(EventRequest.choose, id, choice);
  }

  startCountDown(id: number): void {
    App.socket.sendArgs(EventRequest.startCountDown, id);
  }
}
