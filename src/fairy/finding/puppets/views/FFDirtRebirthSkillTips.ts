import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, list, type PartsOf, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, heading, insetPanel, spacing, valueText } from "@/widgets/theme";
import { puppetSlots } from "../../rules/puppets";

const ICON = 72;

const slotSkin = skin("FFDirtRebirthSkillItem", () => {
  const placeLab = bodyText({ width: 90 });
  const stateLab = valueText({ flex: 1 });
  return { root: row({ gap: spacing.md }, placeLab, stateLab), parts: { placeLab, stateLab } };
});

/** A slot, and whose likeness stands in it. */
class FFDirtRebirthSkillItem extends BaseItemRenderer<number, PartsOf<typeof slotSkin>> {
  constructor() {
    super(slotSkin);
  }

  protected override dataChanged(slot: number): void {
    const { placeLab, stateLab } = this.parts;
    const puppet = App.ff.getPuppet(slot);
    placeLab.text = Language.getString("ff_puppet_place", this.itemIndex + 1);
    if (puppet) stateLab.text = `${puppet.name} ${StringUtil.formatNumber_8(puppet.cap)}`;
    else stateLab.text = Language.getString(App.ff.checkPuppetActive(slot) ? "ff_65" : "public227");
  }
}

const tipsSkin = skin("FFDirtRebirthSkillTips", () => {
  const icon = iconView({ width: ICON, height: ICON });
  const nameLab = heading();
  const descLab = bodyText();
  const slotList = list({ renderer: FFDirtRebirthSkillItem, gap: spacing.sm });
  const frameGroup = popGroup(
    "shikigami14",
    row({ gap: spacing.md }, icon, column({ flex: 1, gap: spacing.xs }, nameLab, descLab)),
    insetPanel(heading("ff_64"), slotList),
  );
  return { root: frameGroup, parts: { frameGroup, icon, nameLab, descLab, slotList } };
});

/** The skill that calls a puppet into the fight. It grows with the open slots. */
export class FFDirtRebirthSkillTips extends BasePopFrame<PartsOf<typeof tipsSkin>> {
  constructor() {
    super("FFDirtRebirthSkillTips", tipsSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.FIND_FAIRY_DIRT_REBIRTH], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { icon, nameLab, descLab, slotList } = this.parts;
    const skill = TemplateManager.getSkillTempById(App.ff.getDirtRebirthSkillId());
    slotList.items = puppetSlots().map(({ id }) => id);
    if (!skill) return;
    icon.icon = IconManager.getSkillIconByIcon(skill.icon ?? 0);
    nameLab.text = skill.name;
    descLab.richText = skill.desc ?? "";
  }
}
