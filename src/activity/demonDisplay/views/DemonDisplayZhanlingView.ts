import { TaskType } from "@/guide/task/protocol";
import { PassType } from "@/shop/passes/rules";
import { TaskedPassView } from "@/shop/passes/views/TaskedPassView";

/** The pass of an edition, with daily tasks that also earn gourds for its draw. */
export class DemonDisplayZhanlingView extends TaskedPassView {
  constructor() {
    super("DemonDisplayZhanlingView", PassType.DemonDisplay, TaskType.DemonPass);
  }
}
