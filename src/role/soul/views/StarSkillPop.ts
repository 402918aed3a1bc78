import { SkillKind } from "@/advance/shared/advanceArt";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { soulIcons } from "../soulArt";
import { starLines } from "./starLines";

interface StarSkill {
  icon: UpgradeTemp["p1"];
  star: number;
  /** As rich text. */
  effect: string;
  /** The text key above what each star gives, where that comes on top of the effect. */
  levels?: string;
}

/** The skill of a soul body or of a suit of bones, with what each star gives. */
export abstract class StarSkillPop extends BaseSkillTipPopUI<[row: UpgradeTemp]> {
  protected abstract skillOf(row: UpgradeTemp): StarSkill;

  protected override describe(row: UpgradeTemp): SkillTip {
    const { icon, star, effect, levels = "advance_levels" } = this.skillOf(row);
    return {
      titleKey: "advance_skill",
      icon: soulIcons.getSoulSkillIcon(icon ?? 0),
      name: row.name ?? "",
      kind: SkillKind.Passive,
      quality: row.qua,
      note: Language.getString(star > 0 ? "advance_stars" : "advance_inactive", star),
      blocks: [
        ["advance_effect", effect],
        [levels, starLines(row, star)],
      ],
    };
  }
}
