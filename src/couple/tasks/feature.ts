/*
 * Adds the page of the couple's daily tasks, with its go-to link and its red dot. The dot's check
 * is also registered under its own name, so that other code can ask it for any task type. Opening
 * the link goes through `SwitchHelps.openCp` to the same page key that `addCpPage` registers here.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";
import { lazyPage } from "@/widgets/kit/Tab";
import { addCpPage } from "../frame/addCpPage";
import { CpPage } from "../frame/CpPage";
import { COUPLE_SWITCH } from "../model/rules";
import { hasMetSpouse } from "../npc/stages";
import { COUPLE_TASKS_JUMP } from "./protocol";

declare module "@/core/redpoint/RedPointUtils" {
  // Merged into the shared interface; the name must match the key given to `addRedPointChecks`
  // below.
  interface RedPointChecks {
    checkCpAchiTaskByType(taskType: number): boolean;
  }
}

/**
 * One claimable task is enough. A type without tasks gives false, as `some` does on an empty list.
 */
const checkCpAchiTaskByType = (taskType: number): boolean =>
  Object.values(App.task.getTasksByType(taskType)).some(isClaimable);

export default defineFeature({
  register() {
    addRedPointChecks({ checkCpAchiTaskByType });
    addJump(COUPLE_TASKS_JUMP, () => SwitchHelps.openCp(CpPage.Tasks), {
      openType: COUPLE_SWITCH,
      page: UIConst.CPFRAME,
    });
    addCpPage({
      key: CpPage.Tasks,
      name: "taskBtn",
      label: "cp_tasks",
      page: lazyPage("CpPackgeView", () => import("./views/CpPackgeView")),
      admits: hasMetSpouse,
      redDot: {
        // The dot asks only for the daily couple tasks. The events cover both a change of the
        // couple and a change of those tasks.
        check: () => checkCpAchiTaskByType(TaskType.CoupleDay),
        events: [GEvent.CP_CPINFO, GEvent.TASK_CPCHI_DAY_UPDATE],
      },
    });
  },
});
