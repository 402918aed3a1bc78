/*
 * Shows the skills of a fight as a row of cells with a help button behind them. Constructing the
 * view puts it on the map overlay, and the same mode object then serves the cells and the help
 * pop-up.
 */
import { prepareWarSkillTitles } from "@/battle/visuals/warSkillTitles";
import { App } from "@/core/App";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, row, skin } from "@/engine";
import { helpButton, spacing } from "@/widgets/theme";
import type { FormationSkills } from "../FormationMode";
import { FamilyWarSkillHelpPop } from "./FamilyWarSkillHelpPop";
import { FamilyWarSkillItem } from "./FamilyWarSkillItem";

const skillSkin = skin("FamilyWarSkillView", () => {
  const cells = row({ gap: spacing.sm });
  const helpBtn = helpButton();
  return {
    root: row({ horizontalCenter: 0, bottom: 40, gap: spacing.sm }, cells, helpBtn),
    parts: { cells, helpBtn },
  };
});

/** The skills of a fight in formation, at the bottom of the map. */
export class FamilyWarSkillView extends BaseUI<PartsOf<typeof skillSkin>> {
  constructor(private readonly mode: FormationSkills) {
    super("FamilyWarSkillView", skillSkin);
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  /**
   * Reads `mode`, which is assigned only after `super()` has returned, so this must not run from
   * within the base constructor.
   */
  protected override initData(): void {
    const skills = this.mode.skills();
    prepareWarSkillTitles(skills);
    for (const skill of skills) {
      // The third argument is true for the last skill of the list, compared by identity.
      this.parts.cells.addChild(new FamilyWarSkillItem(this.mode, skill, skill === skills.at(-1)));
    }
    this.onTap(this.parts.helpBtn, () => App.ui.popup(null, FamilyWarSkillHelpPop, null, this.mode));
  }
}
