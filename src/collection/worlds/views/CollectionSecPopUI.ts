/*
 * Puts together the content of the skill popup for a world and leaves the drawing to
 * `BaseSkillTipPopUI`. The row names the world, and the world's own grade serves as the step of
 * its skill.
 */
import { SkillKind } from "@/advance/shared/advanceArt";
import { dimmedUnless } from "@/advance/shared/dimmedUnless";
import { stepText } from "@/advance/shared/views/parts/BaseStepView";
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { worldArt } from "../worldArt";
import { WORLD_EVENTS } from "../worldEvents";
import { worldOf } from "../worlds";
import { skillFigures, worldGroups, worldSkillText } from "../worldTexts";

/** The skill of a world, with all that makes it stronger. It is opened with the world's row. */
export class CollectionSecPopUI extends BaseSkillTipPopUI<[row: UpgradeTemp | undefined]> {
  constructor() {
    super("CollectionSecPopUI");
  }

  protected override eventsOf() {
    return WORLD_EVENTS;
  }

  /**
   * Copes with a missing row or an unknown world: the master type falls back to 0, the step to 0,
   * the text to an empty one, and details and passives are left undefined. At step 0 the skill's
   * text is still there, but dimmed.
   */
  protected override describe(row: UpgradeTemp | undefined): SkillTip {
    const world = worldOf(row?.masType ?? 0);
    const step = world ? App.collectionSec.getGradeByMasAndSonType(world.type) : 0;
    return {
      titleKey: "cts_world_skill",
      icon: worldArt.icon(row?.masType ?? 0, 1),
      name: row?.name ?? "",
      kind: SkillKind.Triggered,
      quality: row?.qua,
      note: stepText(step),
      blocks: [["shikigami14", world ? dimmedUnless(step > 0, worldSkillText(world)) : ""]],
      details: world && skillFigures(world),
      passivesKey: "cts_19_1",
      passives: world && worldGroups(world),
    };
  }
}
