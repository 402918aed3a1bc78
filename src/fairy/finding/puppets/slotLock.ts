/*
 * Returns the text of the first condition that fails, the slot's own privilege or the gaining of
 * the DirtRebirth fairy, and an empty string when both hold.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { PrivilegeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { Fairy } from "../protocol";
import { fairyRow } from "../rules/fairies";

/** What keeps a puppet's slot locked; nothing once it can be opened. */
export function slotLock(slot: PrivilegeTemp): string {
  // Checked first, so a player who meets neither condition is told of this one.
  if (!PrivilegeHelp.isReachByTemp(slot)) return Language.getString("ff_56", slot.condictionValue ?? 0);
  const isGained = App.ff.getStarGrade(Fairy.DirtRebirth) > 0;
  return isGained ? "" : Language.getString("ff_23", fairyRow(Fairy.DirtRebirth)?.name ?? "");
}
