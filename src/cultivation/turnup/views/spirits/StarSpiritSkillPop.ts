/*
 * Builds a centred popup for one star spirit, with its effect, its name and grade, and a text of
 * what it gives at that grade. The skin lays out the parts, preData fills them from the spirit's
 * config row, and a tap on the popup disposes it.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { PopUI } from "@/core/ui/views/PopUI";
import { CENTER, group, type PartsOf, skin } from "@/engine";
import { bodyText, caption, goldPanel, heading, hint, insetPanel, ONE_LINE, spacing, stamp } from "@/widgets/theme";

const EFFECT_SIZE = 104;

const starSpiritSkillSkin = skin("StarSpiritSkillPop", () => {
  const effectGroup = group({ width: EFFECT_SIZE, height: EFFECT_SIZE });
  const nameLab = heading(ONE_LINE);
  const attrLab = bodyText({ textAlign: "center" });
  const bdImg = stamp("turnup_bound", "jade", { visible: false });
  const root = group(
    CENTER,
    goldPanel(
      { width: 340, gap: spacing.md, align: "center", padding: [24, 20] },
      effectGroup,
      nameLab,
      bdImg,
      insetPanel({ width: 300 }, caption("shikigami14", ONE_LINE), attrLab),
      hint("turnup_tap_on", ONE_LINE),
    ),
  );
  return { root, parts: { effectGroup, nameLab, attrLab, bdImg } };
});

/** A star spirit and what it gives. A tap closes it. */
export class StarSpiritSkillPop extends PopUI<PartsOf<typeof starSpiritSkillSkin>> {
  constructor() {
    super("StarSpiritSkillPop", starSpiritSkillSkin);
  }

  override preData(spirit: UpgradeTemp): void {
    const { effectGroup, nameLab, attrLab, bdImg } = this.parts;
    // A grade of 0, or none at all, counts as 1, so the name and the description are those of the
    // first grade.
    const grade = App.turnup.getXingLingGrade(spirit.sonType) || 1;
    // The effect is added and nothing is removed, so preData is meant to run once for each popup.
    // Without a modulstr the group stays empty but keeps its space.
    if (spirit.modulstr) effectGroup.addChild(App.uiEffFactory.getUIEffect(spirit.modulstr).set({ x: 10, y: 10 }));
    nameLab.richText = Language.getString("turnup061", spirit.name ?? "", grade);
    attrLab.richText = App.turnup.getDescByTemp(spirit, grade);
    // Hidden in the skin, and shown just for a row that has a skillid.
    bdImg.visible = spirit.skillid !== undefined;
  }

  protected override initEvent(): void {
    this.onTap(this, this.dispose);
  }
}
