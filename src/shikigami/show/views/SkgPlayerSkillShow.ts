import type { SkillTemp, UpgradeTemp } from "@/core/config/rows";
import { ShikigamiSkillTips } from "../../stars/views/ShikigamiSkillTips";

/** The skills of another player's companion, without what the viewer's own would add. */
export class SkgPlayerSkillShow extends ShikigamiSkillTips {
  protected override presentOf(card: UpgradeTemp): UpgradeTemp {
    return card;
  }

  protected override stepOf(): number {
    return 0;
  }

  protected override cooldownOf({ cd = 0 }: SkillTemp): number {
    return cd;
  }

  protected override supportOf(): number {
    return 0;
  }
}
