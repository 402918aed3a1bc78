import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { stopAutoTaskSlot } from "@/core/guide/guideSlots";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { NoviceNodeAutoTask, NoviceNodeMainBoss, NoviceNodeTaskButton } from "./guideNodes";
import { TaskManager } from "./TaskManager";
import { TaskMsgProxy } from "./TaskMsgProxy";
import { TaskBar } from "./views/TaskBar";

declare module "@/core/App" {
  interface AppMembers {
    task: TaskManager;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /**
     * Starts the fight against a chapter's boss, or says why it cannot start now. The boss needs a moment to arrive, and
     * turns back if it is not awaited any more.
     */
    callMainBoss(bossId: number, isAwaited?: () => boolean): void;
  }
}

function callMainBoss(bossId: number, isAwaited?: () => boolean): void {
  if (App.scene.isCanSwitc()) DispatcherManager.dispatch(GEvent.CALL_MAIN_BOSS, bossId, isAwaited);
}

export default defineFeature({
  guides: {
    [GuideId.MainBoss]: NoviceNodeMainBoss,
    [GuideId.TaskButton]: NoviceNodeTaskButton,
    [GuideId.AutoTask]: NoviceNodeAutoTask,
  },
  register() {
    addOpenHelpers({ callMainBoss });
    stopAutoTaskSlot.fill(() => TaskBar.instance.stopForGuide());
  },
  models: () => ({ task: new TaskManager() }),
  proxies: [TaskMsgProxy],
  steps: {
    *bars() {
      yield TaskBar.instance;
      yield App.ui.addBar(TaskBar.instance);
    },
  },
});
