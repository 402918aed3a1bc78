import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { FuncOpenAction } from "@/core/ui/actions/FuncOpenAction";

/** Queues the show of a skill, which flies to its button once the main screen is free. */
export function showNewSkill(row: UpgradeTemp | undefined): void {
  if (row) App.aqueue.addAction(FuncOpenAction, "CardAndSkillActivityFarme", row, row.masType);
}
