/*
 * Mails the rewards of reached but unclaimed goals when a kind of task has ended for good. Callers
 * may call it repeatedly, as a record of settled task types lets it work once for each player and
 * type. It relies on being called only after the end.
 */
import { type Player, playerRecord } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { parseGoodsList } from "@/core/goods/goodsList";
import { taskRows } from "@/guide/task/rules";
import { isOpen } from "../core/switches";
import { canClaim } from "../guide/tasks/taskBook";
import { sendMail } from "../social/mail/mail";

const settled = playerRecord("settledGoals", (): number[] => []);

/** For a function whose tasks are over for good: what was reached and never claimed comes by mail, once. */
export function mailLastGoals(player: Player, switchId: number, taskType: number): void {
  const types = settled.of(player);
  if (types.includes(taskType)) return;
  // Noted before the switch is checked: if the function is closed to the player now, opening it
  // later brings no mail.
  types.push(taskType);
  if (!isOpen(player, switchId)) return;
  const reached = taskRows(taskType).filter((row) => canClaim(player, row));
  const goods = reached.flatMap(({ reward }) => parseGoodsList(reward));
  const { name = "" } = TemplateManager.getSwitchObjById(switchId) ?? {};
  // With nothing reached, no empty letter is sent.
  if (goods.length > 0) sendMail(player, { key: "activity_pack", args: [name], goods });
}
