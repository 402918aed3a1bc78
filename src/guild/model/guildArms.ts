import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { IconManager } from "@/core/resources/IconManager";
import { type DisplayObject, type Group, group, image } from "@/engine";
import { BADGE_TYPE } from "../badge/badgeType";
import { guildArt } from "./guildArt";

/** The picture of a badge; without one, that of the arms that every guild begins with. */
export function badgePicture(badge = 0): string {
  const icon = rowOf(BADGE_TYPE, badge)?.icon;
  return icon ? IconManager.getFamilyBadgeIcon(icon) : guildArt("arms");
}

/** A guild's badge, and what is written on it. Give `badgeIcon` its source by `badgePicture`. */
export function guildArms(
  side: number,
  ...marks: DisplayObject[]
): { arms: Group; badgeIcon: ReturnType<typeof image> } {
  const badgeIcon = image(guildArt("arms")).set({ width: side, height: side });
  return { arms: group({ width: side, height: side }, badgeIcon, ...marks), badgeIcon };
}
