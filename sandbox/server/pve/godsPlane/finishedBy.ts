/*
 * Counts a task as finished once it has been claimed.
 */
import { isClaimed } from "@sandbox/server/guide/tasks/taskBook";
import type { Player } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { IsFinished } from "@/pve/godsPlane/rules/activation";

/** Tells which tasks a player has finished. */
export function finishedBy(player: Player): IsFinished {
  return (tid) => {
    const row = TemplateManager.getTaskById(tid);
    // A tid without a task row counts as unfinished.
    return row !== undefined && isClaimed(player, row);
  };
}
