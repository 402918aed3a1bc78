import { showTip } from "@/core/common/notices";
import { openByName } from "@/core/switches/SwitchHelps";

/** Opens the profile of whoever holds a place; an empty place or a guild has none. */
export function showProfile(uid = 0): void {
  if (uid > 0) openByName("showPlayerInfoByUid", uid);
  else showTip("chat123");
}
