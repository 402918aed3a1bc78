import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { SkillTrack } from "@/battle/skills/protocol";
import { App } from "@/core/App";
import type { PrivilegeTemp, UpgradeTemp } from "@/core/config/rows";

/** The secret art that a general asks for, while the player lacks it. */
export function missingSecretArt({ p2 }: PrivilegeTemp): UpgradeTemp | undefined {
  const art = p2 ? rowOf(SkillTrack.Secret, Number(p2)) : undefined;
  return art && App.skill.getMiShuStar(art.sonType) === 0 ? art : undefined;
}
