/*
 * Binds the shared view of passes with tasks to the war band's pass and task type.
 */
import { TaskType } from "@/guide/task/protocol";
import { PassType } from "@/shop/passes/rules";
import { TaskedPassView } from "@/shop/passes/views/TaskedPassView";

export class BattleTeamFlgView extends TaskedPassView {
  constructor() {
    super("BattleTeamFlgView", PassType.WarBand, TaskType.WarBandPass);
  }
}
