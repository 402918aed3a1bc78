/*
 * Adds a skill box to the shared feeding page and counts the skill in the dragon's power. The
 * skill is a row of a second track, found by the dragon's own `sonType`, and its grade is kept
 * apart from the dragon's grade. Each redraw runs the shared page first and then the skill box,
 * while activation opens a popup about the skill that came with the dragon.
 */
import { godForceArt } from "@/advance/godforce/godForceArt";
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { slotButton } from "@/advance/shared/views/parts/SlotButton";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { column, image, type PartsOf, row, skin } from "@/engine";
import { bodyText, goldPanel, heading, spacing } from "@/widgets/theme";
import { FairyTrack } from "../../../protocol";
import { dragonKind } from "../FedKind";
import { FedTrackView } from "./FedTrackView";
import { fedTrackSkin } from "./FedTrackView.skin";
import { FindFairyDragonCardItem } from "./FindFairyDragonCardItem";
import { FindFairyDragonSkillTip } from "./FindFairyDragonSkillTip";
import { FindFairySkillTip } from "./FindFairySkillTip";
import { skillAt, skillIconOf } from "./gradedSkill";

/** The skill takes room from the dragon, whose tail must stay clear of its power. */
const DRAGON = { width: 244, height: 244, verticalCenter: -25 } as const;

const dragonSkin = skin("FindFairyDragonView", () => {
  const skillIcon = slotButton();
  const skillName = heading({ textAlign: "left" });
  const skillDesc = bodyText();
  const skillBox = goldPanel(
    row({ gap: spacing.md }, skillIcon, column({ flex: 1, gap: spacing.xs }, skillName, skillDesc)),
  );
  const { root, parts } = fedTrackSkin(FindFairyDragonCardItem, [], skillBox);
  // Applied over the shared values, so the picture shrinks here without changing the ten-body
  // page.
  parts.bgImg.set(DRAGON);
  parts.maxImg.verticalCenter = 14;
  // Index 0 puts the god force mark above the condition's text and bar, and it hides together with
  // them.
  parts.conditionGroup.addChildAt(image({ source: godForceArt.mark }), 0);
  return { root, parts: { ...parts, skillIcon, skillName, skillDesc, skillBox } };
});

/** Dragons, each of which is tamed by god force, fed with scales and carries a skill. */
export class FindFairyDragonView extends FedTrackView<PartsOf<typeof dragonSkin>> {
  constructor() {
    super("FindFairyDragonView", dragonSkin, dragonKind);
  }

  protected override initEvent(): void {
    super.initEvent();
    this.onTap(this.parts.skillIcon, () => {
      // The skill is looked up at the tap, so it fits the dragon selected by then; without a skill
      // the tap does nothing.
      const skill = this.row && skillRow(this.row);
      if (skill) App.ui.popup(UIConst.FIND_FAIRY_PRI, FindFairyDragonSkillTip, null, skill);
    });
  }

  protected override updateView(): void {
    super.updateView();
    if (this.row) this.showSkillInfo(this.row);
  }

  protected override attrsOf(dragon: UpgradeTemp, grade: number) {
    // A skill at grade 0 counts as grade 1, matching the preview that the page gives of a dragon
    // not yet activated. The last entry may be undefined when there is no skill row.
    const skillGrade = Math.max(1, App.ff.getDragonSkill(dragon.sonType));
    return [...super.attrsOf(dragon, grade), levelAttrs(skillRow(dragon), skillGrade)];
  }

  /**
   * Replaces the common activation effect, so a dragon without a skill row is activated with no
   * popup and no effect.
   */
  protected override showActivation(dragon: UpgradeTemp): void {
    const skill = skillRow(dragon);
    // The arguments are the base id of the attributes, the grade 1 that a new skill starts at, and
    // the skill row.
    if (skill) App.ui.popup(UIConst.FIND_FAIRY_PRI, FindFairySkillTip, null, skill.attrid ?? 0, 1, skill);
  }

  /** A dragon without a skill must not keep the words of the last one. */
  private showSkillInfo(dragon: UpgradeTemp): void {
    const { skillBox, skillIcon, skillName, skillDesc } = this.parts;
    const row = skillRow(dragon);
    const grade = App.ff.getDragonSkill(dragon.sonType);
    const skill = row && skillAt(row, grade);
    skillBox.visible = skill !== undefined;
    if (!skill) return;
    // An unlearnt skill reads as level 1, in line with `skillAt`, which describes grade 0 by the
    // first template. The flag passed to the icon still tells the two apart, being false at 0 and
    // true at 1.
    const level = Language.getString("public105", Math.max(1, grade));
    skillIcon.show(skillIconOf(row, grade), level, grade > 0);
    skillName.text = skill.name;
    skillDesc.richText = skill.desc ?? "";
  }
}

/**
 * Dragons and their skills share `sonType`, which makes the lookup direct. Being a constant below
 * the class, it can be used inside methods but not while the class itself is being defined.
 */
const skillRow = ({ sonType }: UpgradeTemp): UpgradeTemp | undefined => rowOf(FairyTrack.DragonSkills, sonType);
