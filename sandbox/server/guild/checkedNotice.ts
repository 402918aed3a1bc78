import type { Player } from "@sandbox/server/runtime";
import { NOTICE_LOCK_SWITCH } from "@/guild/model/rules";
import { isCleanText } from "../../platform/isCleanText";
import { refuseWithTip } from "../core/notices";
import { isOpen } from "../core/switches";

/** What an officer tells all members, if it may be told. */
export function checkedNotice(player: Player, text: string): string {
  if (isOpen(player, NOTICE_LOCK_SWITCH)) refuseWithTip("family_notice_locked");
  if (!isCleanText(text)) refuseWithTip("family_notice_refused");
  return text.trim();
}
