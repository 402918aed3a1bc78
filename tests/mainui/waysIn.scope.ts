import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { AUTO_TASK_SWITCH } from "@/guide/task/rules";
import { barEntries } from "@/mainui/addBarButton";
import { ButtonBar } from "@/mainui/bars/ButtonBar";
import { boundSlots, SLOTS } from "@/mainui/bindSlot";
import { allPreviews } from "@/mainui/preview/previews";
import { TabButton } from "@/widgets/frame/TabButton";
import { isLitDot } from "../driver/dots.scope";
import { currentStage } from "../driver/page/currentStage";
import { labelsWithin, shownWithin } from "../driver/page/tree";

declare module "../driver/page/scope" {
  interface Scope {
    waysIn: typeof waysIn;
    follow: typeof follow;
    whatCalls: typeof whatCalls;
    turnOn: typeof turnOn;
    textsBehind: typeof textsBehind;
    announcements: typeof announcements;
    enterFunction: typeof enterFunction;
  }
}

const barOf = (type: string): ButtonBar<object> | undefined =>
  shownWithin(currentStage())
    .filter((it) => it instanceof ButtonBar)
    .find((bar) => bar.getBtnByType(type));

/** The types of the main screen's buttons, also of those in groups. */
export function waysIn(): string[] {
  const added = Object.values(barEntries).flatMap((bar) => bar.keys());
  const bound = boundSlots(Object.values(SLOTS).flat()).map(({ type }) => type);
  return [...added, ...bound].filter(barOf);
}

function clearScreen(): void {
  App.ui.closeAll();
  DispatcherManager.dispatch(GEvent.CLOSE_EVENT_POP);
  App.layer.popLayer.disposeChildren();
}

/** Leads from the bare map to where a button does, and gives whether its dot was lit. A group may keep that to itself. */
export function follow(type: string): boolean {
  clearScreen();
  const bar = barOf(type);
  const calls = bar?.getBtnByType(type)?.showRedPoint === true;
  bar?.clickBtnByType(type);
  return calls;
}

export function whatCalls() {
  const { uiLayer, popLayer, topLayer } = App.layer;
  const shown = [uiLayer, popLayer, topLayer].flatMap(shownWithin);
  const tabs = shown.filter((it) => it instanceof TabButton);
  return { hasDot: shown.some(isLitDot), litTabs: tabs.filter((tab) => tab.showRedPoint).map(({ label }) => label) };
}

const openViews = () => [App.layer.uiLayer, App.layer.popLayer, App.layer.topLayer];

export const textsBehind = (): string[] =>
  openViews()
    .flatMap(labelsWithin)
    .map(({ text }) => text);

/** Turns to the first open tab that is not among those seen, and gives its name. */
export function turnOn(seen: readonly string[]): string | undefined {
  const tabs = openViews()
    .flatMap(shownWithin)
    .filter((it) => it instanceof TabButton);
  const next = tabs.find((tab) => !tab.selected && !seen.includes(tab.label));
  next?.requestSelection?.();
  return next?.label;
}

/** The functions that are announced, by chapter. The automatic tasks are on the map itself. */
export const announcements = () => allPreviews().filter(({ switchId }) => switchId !== AUTO_TASK_SWITCH);

export function enterFunction(switchId: number): void {
  clearScreen();
  functionEntries.find(switchId)?.();
}
