import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import { type GuideReports, type GuideViewId, VIEW_CLOSED } from "@/core/guide/GuideReport";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { DisplayObject, ToggleButtonGroup } from "@/engine";
import { CollapsibleBar } from "@/mainui/bars/CollapsibleBar";
import { MainToolBar } from "@/mainui/bars/MainToolBar";
import { RightToolsBar } from "@/mainui/bars/RightToolsBar";
import type { TableBar } from "@/mainui/bars/TableBar";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";
import type { SLOTS } from "@/mainui/bindSlot";
import { TabButton } from "@/widgets/frame/TabButton";
import type { GuideStep, Tip } from "./GuideStep";
import { isUncovered } from "./isUncovered";
import type { ReportBook } from "./ReportBook";
import { above } from "./tips";

type Reporter = keyof GuideReports;
type StepOf<View extends Reporter> = GuideReports[View][0];

/** A frame reports its tabs and its close button as its first step. */
const FRAME_STEP = 1;
const CLOSE_TIP = above("novice2");
/** The screen in the way is none of the guide's, so nothing has been achieved in it. */
const LEAVE_TIP = above("novice_leave");
const TAB_TIP = above("novice7");

/** Points at a control of a report: its first, or the one at that place. A control in a scroller may bring itself into sight. */
export function tap<View extends Reporter>(view: View, step: StepOf<View>, tip: Tip, place = 0): GuideStep {
  return (reports) => {
    const target = controlOf(reports, view, step, place);
    target?.emit("reveal");
    return { target, tip };
  };
}

export function tapClose(frame: Reporter): GuideStep {
  return (reports) => ({ target: closeButtonOf(reports, frame), tip: CLOSE_TIP });
}

/**
 * Leads out of any open screen first, as the task that starts a guide is often completed in one, and lets the player
 * finish with any pop-up.
 */
function onMainScreen(step: GuideStep): GuideStep {
  return (reports) => {
    const frame = App.ui.getExistUIFrame();
    if (!frame) return isUncovered(App.layer.barLayer) ? step(reports) : "wait";
    return { target: frame instanceof BaseFrame ? frame.closeButton : undefined, tip: LEAVE_TIP, detour: true };
  };
}

/** Calls for one of the guide's screens. */
export function open(screen: () => void): GuideStep {
  return onMainScreen(() => {
    screen();
    return "opened";
  });
}

/** Points at a control of the main screen. Without it there is no guide. */
export function enterBy(control: () => DisplayObject | undefined, tip: Tip): GuideStep {
  return onMainScreen(() => {
    const target = control();
    return target ? { target, tip } : "giveUp";
  });
}

/** Points at a button that may be folded away with its bar, or wait in a group. Either has to be opened first. */
export function enterByGrouped(bar: () => TableBar<object>, type: string, tip: Tip): GuideStep {
  return onMainScreen(() => {
    const [entrance, button] = [bar().getEntranceByType(type), bar().getBtnByType(type)];
    if (!entrance || !button) return "giveUp";
    if (!entrance.stage) unfold(bar());
    return button.stage ? { target: button, tip } : { target: entrance, tip, detour: true };
  });
}

/** A special fight has its own reason to fold a bar. */
function unfold(bar: TableBar<object>): void {
  if (bar instanceof CollapsibleBar && !TopToolsBar.instance.showBattleUI) bar.displayState = true;
}

export function enterByMainBar(slot: (typeof SLOTS.main)[number], tip: Tip): GuideStep {
  return enterBy(() => MainToolBar.instance.getBtnByType(slot), tip);
}

export function enterByRightBar(slot: (typeof SLOTS.right)[number], tip: Tip): GuideStep {
  return enterBy(() => RightToolsBar.instance.getBtnByType(slot), tip);
}

/** Points at the frame's tab of that key until it is selected, and then takes the step. */
export function viaTab(frame: Reporter, key: number, step: GuideStep): GuideStep {
  return (reports) => {
    const tab = tabOf(reports, frame, key);
    if (tab?.selected) return step(reports);
    tab?.emit("reveal");
    return { target: tab, tip: TAB_TIP, detour: true };
  };
}

/** Takes the step only while the frame shows the tab of that key. */
export function onTab(frame: Reporter, key: number, step: GuideStep): GuideStep {
  return (reports) => (tabOf(reports, frame, key)?.selected ? step(reports) : "wait");
}

export function until(isOver: (reports: ReportBook) => unknown): GuideStep {
  return (reports) => (isOver(reports) ? "done" : "wait");
}

export function untilReported(view: GuideViewId, step: number): GuideStep {
  return until((reports) => reports.of(view, step));
}

export const untilClosed = (view: GuideViewId): GuideStep => untilReported(view, VIEW_CLOSED);

export function pause(ms: number): GuideStep {
  let endsAt: number | undefined;
  return until(() => {
    endsAt ??= GApp.timer + ms;
    return GApp.timer >= endsAt;
  });
}

/** Ends the guide unless it still has something to teach. */
export function onlyIf(isUseful: () => boolean): GuideStep {
  return () => (isUseful() ? "done" : "giveUp");
}

/** Something that the guide does itself. */
export function act(work: (reports: ReportBook) => void): GuideStep {
  return (reports) => {
    work(reports);
    return "done";
  };
}

export function tellStory(key: string): GuideStep[] {
  let isTold = false;
  const onTold = () => {
    isTold = true;
  };
  return [onMainScreen(act(() => App.story.play(key, onTold))), until(() => isTold)];
}

export function controlOf(reports: ReportBook, view: Reporter, step: number, place = 0): DisplayObject | undefined {
  const control = reports.of(view, step)?.[place];
  return control instanceof DisplayObject ? control : undefined;
}

export function closeButtonOf(reports: ReportBook, frame: Reporter): DisplayObject | undefined {
  return controlOf(reports, frame, FRAME_STEP, 1);
}

/** By key, since a tab's position depends on which others are open. */
function tabOf(reports: ReportBook, frame: Reporter, key: number): TabButton | undefined {
  const [tabs] = reports.of(frame, FRAME_STEP) ?? [];
  if (!(tabs instanceof ToggleButtonGroup)) return undefined;
  return tabs.buttons.find((tab) => tab instanceof TabButton && tab.tabKey === key);
}
