import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";
import { lazyPage } from "@/widgets/kit/Tab";
import { addCpPage } from "../frame/addCpPage";
import { CpPage } from "../frame/CpPage";
import { hasMetSpouse } from "../npc/stages";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkCpAchiTaskByType(taskType: number): boolean;
  }
}

const checkCpAchiTaskByType = (taskType: number): boolean =>
  Object.values(App.task.getTasksByType(taskType)).some(isClaimable);

export default defineFeature({
  register() {
    addRedPointChecks({ checkCpAchiTaskByType });
    addCpPage({
      key: CpPage.Tasks,
      name: "taskBtn",
      label: "cp_tasks",
      page: lazyPage("CpPackgeView", () => import("./views/CpPackgeView")),
      admits: hasMetSpouse,
      redDot: {
        check: () => checkCpAchiTaskByType(TaskType.CoupleDay),
        events: [GEvent.CP_CPINFO, GEvent.TASK_CPCHI_DAY_UPDATE],
      },
    });
  },
});
