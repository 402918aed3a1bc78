import { TemplateManager } from "@/core/config/TemplateManager";
import { type Group, group } from "@/engine";
import { ONE_LINE, outlinedText } from "@/widgets/theme";
import type { SkillToolItem } from "./SkillToolItem";
import { SKILL_BUTTON_SIZE } from "./SkillToolItem.skin";

const BUTTON = { width: SKILL_BUTTON_SIZE, height: SKILL_BUTTON_SIZE };
/** Across the foot, as on the buttons of the other bars. */
const NAME = {
  horizontalCenter: 0,
  bottom: -8,
  size: 16,
  bold: true,
  maxWidth: SKILL_BUTTON_SIZE,
  touchEnabled: false,
} as const;

/** A button that the player has to reach says what it does: by default, the name of its skill. */
export function namedSkillButton(item: SkillToolItem, name = nameOf(item)): Group {
  return group(BUTTON, item.set({ horizontalCenter: 0 }), outlinedText({ ...ONE_LINE, ...NAME, text: name }));
}

function nameOf({ data }: SkillToolItem): string {
  return (data && TemplateManager.getSkillTempById(data.tid)?.name) ?? "";
}
