/*
 * Answers the red-dot questions about groups: whether a member can be lit, whether a gift can be
 * taken, and whether the tab as a whole needs a dot.
 */
import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { hasGift } from "../growth/gifts";
import { GiftKind, ShikigamiSwitch } from "../model/protocol";
import { CompanionGroups } from "./CompanionGroups";

/** Whether a member of the group waits to be lit. */
function checkShikigamiGroupLightPoint(group: number): boolean {
  // A group without progress counts as one without members and gets no dot.
  const members = CompanionGroups.instance.rules.fetterProgress(group)?.members ?? [];
  // The key is compared with undefined and not tested for truth, so a key of 0 would still be
  // tried.
  return members.some(({ lightKey, ready }) => !ready && lightKey !== undefined && App.ts.lightUp(lightKey).ok);
}

const checkShikigamiGroupRed = whileOpen(ShikigamiSwitch.Main, () => CompanionGroups.instance.dots.fetters());

export const groupChecks = {
  checkShikigamiGroupLightPoint,
  checkSkgmFetterGift: (group: number): boolean => hasGift(App.shikigami, GiftKind.Group, group),
  checkShikigamiGroupRed,
  checkShikigamiFetterRp: checkShikigamiGroupRed,
};
