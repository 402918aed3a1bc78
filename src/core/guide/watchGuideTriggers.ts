import { App } from "../App";
import { TemplateManager } from "../config/TemplateManager";
import { DispatcherManager, type EventName } from "../events/DispatcherManager";
import { GEvent } from "../events/GEvent";
import type { GuideList } from "./GuideEntry";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    COMPLETE_TASK: [taskId: number];
  }
}

/** Starts the guides that are listed for a completed task, the next chapter, the next realm or the next rebirth. */
export function watchGuideTriggers(): void {
  DispatcherManager.addListener(GEvent.COMPLETE_TASK, (taskId) => {
    if (taskId > 0) startListed("task_guide", taskId);
  });
  watchSteps("chapter_guide", GEvent.CHAPTER_CHANGE, () => App.playerVo.chapter);
  watchSteps("turnup_guide", GEvent.TURNUP_GRADE_UPDATE, () => App.player.turnupInfo.grade);
  watchSteps("relife_guide", GEvent.REVOLVELIFE_UPDATE, () => App.player.revolveLifeInfo.grade);
}

/** What the initial data bring is where the player stands, not a step; nor is a leap or a repeat. */
function watchSteps(list: GuideList, event: EventName, read: () => number): void {
  let lastSeen: number | undefined;
  DispatcherManager.addListener(GEvent.SEND_OVER, () => {
    lastSeen = read();
  });
  DispatcherManager.addListener(event, () => {
    if (lastSeen === undefined) return;
    const step = read() - lastSeen;
    lastSeen = read();
    if (step === 1 || step < 0) startListed(list, lastSeen);
  });
}

function startListed(list: GuideList, value: number): void {
  const entry = App.guide.findGuideTempById(value, TemplateManager.getRows(list));
  if (!entry?.ignore) App.guide.do(entry);
}
