/*
 * Ties the daily hub into the game: its frame, its ways in, its red dot checks, two of its tabs
 * and its main-screen buttons. Taps, jumps and the function entry all go through
 * SwitchHelps.openDailyFrame, which openHelper builds here from the screen, the switch and the tab
 * key. The dots draw on dailyChecks, whose answers change with the events announced here. The
 * buttons are bound in the later config step, because their dot covers the hub as a whole.
 */
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { announcePlayerField } from "@/core/player/fieldEvents";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { bindSlot } from "@/mainui/bindSlot";
import { showsPreviews } from "@/mainui/preview/previews";
import { addHubTab, hubRedDot } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { DailyJump, DailySwitch, DailyTab } from "./protocol";
import { queueEvents } from "./queueRows";
import { DAY_TASK_EVENTS, dailyChecks } from "./redPoints";
import type { DailyFrame } from "./views/DailyFrame";

/**
 * Taken from the object itself, so a check added to dailyChecks is typed on RedPointUtils without
 * a second list to keep in step.
 */
type DailyChecks = typeof dailyChecks;

declare module "@/core/events/GEvent" {
  interface GameEvents {
    ACVALUE_CHANGE: [];
    ACVALUE_REWARD_CHANGE: [];
    /** The player has come to look at the day's tasks. */
    DAY_TASKS_SHOWN: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends DailyChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openDailyFrame(tab?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    DailyFrame: DailyFrame;
  }
}

function addTabs(): void {
  addHubTab(UIConst.TASK, {
    key: DailyTab.Tasks,
    order: DailyTab.Tasks,
    name: "taskBtn",
    label: "daily_tab_tasks",
    title: "daily_json.daily_title_1_png",
    switchId: DailySwitch.DayTasks,
    page: lazyPage("TaskEveryDayFrame", () => import("./views/TaskEveryDayFrame")),
    redDot: { check: dailyChecks.checkDailyTogRed, events: DAY_TASK_EVENTS },
  });
  addHubTab(UIConst.TASK, {
    key: DailyTab.Queue,
    order: DailyTab.Queue,
    name: "queueBtn",
    label: "daily_tab_queue",
    title: "daily_json.daily_title_2_png",
    page: lazyPage("TaskQueueView", () => import("./views/TaskQueueView")),
    redDot: {
      check: dailyChecks.checkDailyQueueRp,
      // The rows register after this tab.
      get events() {
        // A plain property would call queueEvents while addTabs runs and keep just the events of
        // the rows known at that moment.
        return queueEvents();
      },
    },
  });
}

function bindHubButton(): void {
  // One object serves both the slot and the bar button, so their tap and dot can't drift apart.
  const button = { click: () => SwitchHelps.openDailyFrame(DailyTab.Tasks), dot: hubRedDot(UIConst.TASK) };
  bindSlot("dailyBtn", button);
  // The function preview holds that slot for a while after the hub has opened.
  addBarButton("top", { ...button, type: "dailyHub", switches: [DailySwitch.Hub], check: showsPreviews });
}

export default defineFeature({
  frames: { [UIConst.TASK]: () => import("./views/DailyFrame") },
  register() {
    // The event carries no data, so a listener reads the new value from App.playerVo.
    announcePlayerField("acvalue", GEvent.ACVALUE_CHANGE);
    announcePlayerField("acbox", GEvent.ACVALUE_REWARD_CHANGE);
    // Other features reach the checks through RedPointUtils; the glory deeds tab calls
    // checkDailyRedpoint there with its own task type.
    addRedPointChecks(dailyChecks);
    addOpenHelpers({
      openDailyFrame: openHelper({
        screen: UIConst.TASK,
        switches: [DailySwitch.Hub],
        pageEvent: "SELECT_TASK_VIEW",
        // Without a tab this yields [undefined], so the caller has then chosen no page.
        params: (tab) => [tab],
      }),
    });
    functionEntries.register(DailySwitch.Hub, () => SwitchHelps.openDailyFrame());
    addJump(DailyJump.Tasks, () => SwitchHelps.openDailyFrame(DailyTab.Tasks), { openType: DailySwitch.DayTasks });
    addJump(DailyJump.Queue, () => SwitchHelps.openDailyFrame(DailyTab.Queue), { openType: DailySwitch.Hub });
    addTabs();
  },
  // By then every feature has added its tabs.
  steps: { config: bindHubButton },
});
