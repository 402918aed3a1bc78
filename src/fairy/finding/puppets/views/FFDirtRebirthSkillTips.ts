/*
 * Shows the puppet skill in a popup: its icon, texts and three figures on top, and a list of all
 * puppet slots below. updateView fills everything from App.ff and the skill templates, once at the
 * start and again on each puppet event. Each list row works out its own state from the slot it is
 * given, so the popup itself keeps no state.
 */
import { SkillKind, skillKindArt } from "@/advance/shared/advanceArt";
import { SkillAttrItem } from "@/advance/shared/views/parts/growthRows";
import { skillBuffIds } from "@/battle/records/skillTables";
import { App } from "@/core/App";
import type { PrivilegeTemp, SkillTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { MS_PER_SECOND } from "@/core/time/units";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, group, image, list, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, colors, heading, insetPanel, spacing, stamp, themeArt, valueText } from "@/widgets/theme";
import { Fairy } from "../../protocol";
import { puppetSlots } from "../../rules/puppets";
import { slotLock } from "../slotLock";

const ICON = 72;
const MARK = 26;

const slotSkin = skin("FFDirtRebirthSkillItem", () => {
  const markImg = image({ width: MARK, height: MARK });
  const placeLab = bodyText({ width: 90 });
  const stateLab = valueText({ flex: 1 });
  return { root: row({ gap: spacing.md }, markImg, placeLab, stateLab), parts: { markImg, placeLab, stateLab } };
});

/** A slot, and whose likeness stands in it. */
class FFDirtRebirthSkillItem extends BaseItemRenderer<PrivilegeTemp, PartsOf<typeof slotSkin>> {
  constructor() {
    super(slotSkin);
  }

  /**
   * A puppet is looked for first, then whether the slot is open. This gives three rows: a tick
   * with name and power, a plus with the text for an empty slot, or a lock with the reason.
   */
  protected override dataChanged(slot: PrivilegeTemp): void {
    const { markImg, placeLab, stateLab } = this.parts;
    const puppet = App.ff.getPuppet(slot.id);
    const isOpen = App.ff.checkPuppetActive(slot.id);
    markImg.source = themeArt(puppet ? "tick" : isOpen ? "round_plus" : "lock");
    // itemIndex counts from 0, so the first row is shown as place 1.
    placeLab.text = Language.getString("ff_puppet_place", this.itemIndex + 1);
    // Set on every call, because a row that was muted for a closed slot must get its normal colour
    // back once the slot opens.
    stateLab.textColor = isOpen ? colors.text : colors.textMuted;
    if (puppet) stateLab.text = `${puppet.name} ${powerText(puppet.cap)}`;
    else stateLab.text = isOpen ? Language.getString("ff_65") : closedText(slot);
  }
}

/**
 * Declared below the class that uses it. That works because it is read only when a row is drawn,
 * after the module has loaded.
 */
const powerText = (cap: number): string => Language.getString("appell16", StringUtil.formatNumber_8(cap));

/**
 * An empty reason means that nothing locks the slot any more and it only waits to be opened, so it
 * gets a different text from one with an unmet condition.
 */
function closedText(slot: PrivilegeTemp): string {
  const reason = slotLock(slot);
  return reason ? Language.getString("ff_puppet_closed", reason) : Language.getString("public227");
}

const tipsSkin = skin("FFDirtRebirthSkillTips", () => {
  const icon = iconView({ width: ICON, height: ICON });
  const kindImg = image({ horizontalCenter: 0, bottom: -6, source: skillKindArt(SkillKind.Passive) });
  const nameLab = heading();
  const descLab = bodyText();
  const activeMark = stamp("flg_active", "jade");
  const attrList = list({ renderer: SkillAttrItem, horizontal: true, gap: spacing.lg });
  const slotList = list({ renderer: FFDirtRebirthSkillItem, gap: spacing.sm });
  const frameGroup = popGroup(
    "shikigami14",
    row(
      { gap: spacing.md },
      group({ width: ICON, height: ICON }, icon, kindImg),
      column({ flex: 1, gap: spacing.xs }, nameLab, descLab),
      activeMark,
    ),
    row({ justify: "center" }, attrList),
    insetPanel(heading("ff_64"), slotList),
  );
  return { root: frameGroup, parts: { frameGroup, icon, nameLab, descLab, activeMark, attrList, slotList } };
});

/** The damage, how long the puppet stays, and the pause between two calls. */
function attrsOf(skill: SkillTemp) {
  // Columns that the row leaves out count as 0, so the three figures are still listed.
  const { damagep1 = 0, cd = 0 } = skill;
  // Only the skill's first buff is used, as its period tells how long the puppet stays. Without a
  // buff the id is 0.
  const [callId = 0] = skillBuffIds(skill);
  // If no buff row is found, the stay is shown as 0 instead of failing.
  const stay = TemplateManager.getBuffTempById(callId)?.periodValue ?? 0;
  // damagep1 is in tenths, so 1500 is shown as 150. The stay is in milliseconds, so 8000 becomes
  // 8, while cd goes into the same text undivided.
  return [
    { title: Language.getString("skilldesc19"), desc: Language.getString("skilldesc103", damagep1 / 10) },
    { title: Language.getString("skilldesc20"), desc: Language.getString("skilldesc102", stay / MS_PER_SECOND) },
    { title: Language.getString("skilldesc2"), desc: Language.getString("skilldesc102", cd) },
  ];
}

/** The skill that calls a puppet into the fight. It grows with the open slots. */
export class FFDirtRebirthSkillTips extends BasePopFrame<PartsOf<typeof tipsSkin>> {
  constructor() {
    super("FFDirtRebirthSkillTips", tipsSkin);
  }

  protected override initData(): void {
    // Opening or filling a slot can change both the rows and the skill id, so the popup is filled
    // again while it is open.
    this.refreshOn([GEvent.FIND_FAIRY_DIRT_REBIRTH], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { icon, nameLab, descLab, activeMark, attrList, slotList } = this.parts;
    const skill = TemplateManager.getSkillTempById(App.ff.getDirtRebirthSkillId());
    // The slots and the mark are set before the skill is checked, so they appear even when no
    // skill row is found.
    slotList.items = puppetSlots();
    // A star grade above 0 means that the fairy is gained, the same test that the red points use.
    activeMark.visible = App.ff.getStarGrade(Fairy.DirtRebirth) > 0;
    // Without a row the icon, texts and figures stay as they were.
    if (!skill) return;
    icon.icon = IconManager.getSkillIconByIcon(skill.icon ?? 0);
    nameLab.text = skill.name;
    // Goes in as rich text, so markup in the description is rendered; a missing one becomes an
    // empty string.
    descLab.richText = skill.desc ?? "";
    attrList.items = attrsOf(skill);
  }
}
