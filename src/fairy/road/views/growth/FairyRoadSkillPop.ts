/*
 * Describes the active skill of the player's road and a list of passive skills for the shared
 * skill popup. The road manager is the popup's argument; describe() turns its type and step into a
 * SkillTip, and shownPassives() adds the passive lines. FAIRY_ROAD_STEP is named as the event to
 * follow, because the skill and the locked lines both depend on the step.
 */
import { BaseSkillTipPopUI, type SkillTip } from "@/advance/shared/views/popups/BaseSkillTipPopUI";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { fillPlaceholders, Language } from "@/core/text/Language";
import type { FairyRoadManager } from "../../FairyRoadManager";
import { passivesOf, roadSkill, roadSkillRow } from "../../rules/training";

/**
 * Both highlight colours are matched in lower case, and the `g` flag makes replace() change all of
 * them in a description, not just the first.
 */
const VALUE_COLORS = /#41ff28|#ffab3d/g;
const LOCKED_COLOR = "#989898";

/** The skill of the player's road, and the passive ones that its steps bring. */
export class FairyRoadSkillPop extends BaseSkillTipPopUI<[road: FairyRoadManager]> {
  constructor() {
    super("FairyRoadSkillPop");
  }

  protected override eventsOf() {
    return [GEvent.FAIRY_ROAD_STEP];
  }

  protected override describe({ fairyRoadType: type, fairyRoadStep: step }: FairyRoadManager): SkillTip {
    // At step 0 the skill of step 1 is shown, while the note below still names the real step 0.
    const skill = roadSkill(type, Math.max(1, step));
    // Without a skill row the defaults keep the popup drawable, and `details` becomes undefined.
    const { name = "", desc = "", icon = 0, atkcount = 0, cd = 0 } = skill ?? {};
    const detail = (key: string, value: string) => ({ desc: Language.getString(key), value });
    return {
      titleKey: "road_skill",
      icon: IconManager.getSkillIconByIcon(icon),
      name,
      note: Language.getString("road_step", Language.getString(`road_type_${type}`), step),
      blocks: [["shikigami14", fillPlaceholders(desc, [Language.getString(`fairyroad43_${type}`)])]],
      details: skill && [
        detail("skilldesc1", Language.getString("skilldesc101", atkcount)),
        detail("skilldesc2", Language.getString("skilldesc102", cd)),
        detail("skilldesc7", Language.getString("skilldesc5")),
      ],
      passives: shownPassives(type, step),
    };
  }
}

/** Those that the player has reached, and the next one. */
function shownPassives(type: number, step: number): string[] {
  const passives = passivesOf(roadSkillRow(type));
  // This relies on the passives being sorted by the step they need. With needs of 10, 20 and 30 at
  // step 12, the first locked index is 1 and slice(0, 2) keeps 10 and 20. At step 30 nothing is
  // locked, findIndex gives -1 and the whole list is shown.
  const firstLocked = passives.findIndex(([needed]) => step < needed);
  const shown = firstLocked < 0 ? passives : passives.slice(0, firstLocked + 1);
  return shown.flatMap(([needed, id]) => {
    const skill = TemplateManager.getSkillTempById(id);
    // An id without a config row gives no line; flatMap drops the empty array.
    if (!skill) return [];
    const { name, desc = "" } = skill;
    // The highlight colours turn grey, so that values in a locked line do not look active.
    const locked = () => Language.getString("fairyroad57", desc.replace(VALUE_COLORS, LOCKED_COLOR), needed);
    return Language.getString("skilldesc6", name, step >= needed ? desc : locked());
  });
}
