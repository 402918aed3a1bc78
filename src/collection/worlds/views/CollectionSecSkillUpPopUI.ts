/*
 * Describes one skill and its stars for the shared tip popup, which receives everything as a
 * single SkillTip. It offers no way to raise the skill, and reads the grade from the shared
 * collection state each time it describes.
 */
import { SkillKind } from "@/advance/shared/advanceArt";
import { dimmedUnless } from "@/advance/shared/dimmedUnless";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { starsOfSkill } from "../WorldState";
import { worldArt } from "../worldArt";
import { WORLD_EVENTS } from "../worldEvents";
import { inOneLine, trackText } from "../worldTexts";

/** A skill of a world with all of its stars at a glance, grey until they light up. */
export class CollectionSecSkillUpPopUI extends BaseSkillTipPopUI<[skill: UpgradeTemp]> {
  constructor() {
    super("CollectionSecSkillUpPopUI");
  }

  protected override eventsOf() {
    return WORLD_EVENTS;
  }

  protected override describe(skill: UpgradeTemp): SkillTip {
    const { masType, sonType, name = "", qua } = skill;
    // This one grade decides the note, the main text and every star. At grade 3 a star that needs
    // 3 is bright and one that needs 5 is dimmed. At grade 0 the main text previews grade 1,
    // dimmed.
    const grade = App.collectionSec.getGradeByMasAndSonType(masType, sonType);
    return {
      titleKey: "advance_skill",
      icon: worldArt.icon(masType, sonType),
      name,
      kind: SkillKind.Triggered,
      quality: qua,
      note: Language.getString(grade > 0 ? "public105" : "advance_inactive", grade),
      blocks: [["shikigami14", dimmedUnless(grade > 0, trackText(skill, Math.max(1, grade)))]],
      passivesKey: "soul103",
      passives: starsOfSkill(skill).map(({ row, needGrade }) =>
        dimmedUnless(grade >= needGrade, Language.getString("23", row.name ?? "", inOneLine(trackText(row, 1)))),
      ),
    };
  }
}
