/*
 * Lists the skills of a mode with their effect, cooldown and price. The mode comes in through
 * `preData`, which turns its skill ids into table rows for the list and then watches the scene, so
 * that the window closes once the player is on a map of another type.
 */
import type { SkillTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { QVEvent } from "@/core/events/QVEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, list, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, heading, hint, ONE_LINE, rowPlate, spacing, valueText } from "@/widgets/theme";
import type { FormationSkills } from "../FormationMode";

const itemSkin = skin("FamilyWarSkillHelpItem", () => {
  const icon = iconView({ width: 64, height: 64 });
  const nameTxt = heading();
  const descTxt = caption();
  const cooldownTxt = valueText(ONE_LINE);
  const costIcon = smallIcon({ isJump: true });
  const costTxt = valueText(ONE_LINE);
  const terms = row(
    { gap: spacing.xs },
    hint("familybattle29", ONE_LINE),
    cooldownTxt,
    hint("familybattle28", { ...ONE_LINE, width: 60, textAlign: "right" }),
    costIcon,
    costTxt,
  );
  return {
    root: rowPlate(icon, column({ flex: 1, gap: spacing.xs }, nameTxt, descTxt, terms)),
    parts: { icon, nameTxt, descTxt, cooldownTxt, costIcon, costTxt },
  };
});

/**
 * One skill of the list. It is for reading: casting is left to `FamilyWarSkillItem`, which draws
 * on the same table.
 */
class FamilyWarSkillHelpItem extends BaseItemRenderer<SkillTemp, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  /**
   * Fields that a row lacks fall back to 0 or to an empty description, so a skill without a price
   * shows a cost of 0.
   */
  protected override dataChanged({ icon = 0, name, desc = "", cd = 0, p1 = 0, p2 = 0 }: SkillTemp): void {
    const { parts } = this;
    parts.icon.icon = IconManager.getSkillIconByIcon(icon);
    parts.nameTxt.text = name;
    parts.descTxt.richText = desc;
    // `cd` counts seconds, as `FamilyWarSkillItem` divides the seconds left by it.
    parts.cooldownTxt.richText = Language.getString("skilldesc102", cd);
    // `p1` is the item that the skill costs and `p2` how many of it, the same pair that is checked
    // against the player's goods before a cast.
    parts.costIcon.goodsTid = p1;
    parts.costTxt.text = String(p2);
  }
}

const helpSkin = skin("FamilyWarSkillHelpPop", () => {
  const skillList = list({ renderer: FamilyWarSkillHelpItem, gap: spacing.sm });
  const frameGroup = popGroup("familybattle26", skillList);
  return { root: frameGroup, parts: { frameGroup, skillList } };
});

/** What the skills of the map do. It closes as the player leaves. */
export class FamilyWarSkillHelpPop extends BasePopFrame<PartsOf<typeof helpSkin>> {
  constructor() {
    super("FamilyWarSkillHelpPop", helpSkin);
  }

  override preData(mode: FormationSkills): void {
    // An id without a row gives an empty array, which `flatMap` drops. Of three ids with the
    // second unknown, two items remain, in the order of the bar.
    this.parts.skillList.items = mode.skills().flatMap((id) => TemplateManager.getRow("skilltemp", id) ?? []);
    this.addGevent(QVEvent.SCENE_SWITCH, (_mapId, type) => {
      // The type of the new map decides, not its id: a switch between two maps of the mode's types
      // leaves the window open.
      if (!mode.sceneTypes.includes(type)) this.dispose();
    });
  }
}
