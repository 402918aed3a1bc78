/*
 * Explains the skill of the beast itself in a panel, and below it the skill of each skin, hidden
 * skins included. The texts come from the skill table, and the band's data decides whether they
 * are coloured or grey. The beast's skill grows by numbers worked out from its grade, whereas a
 * skin takes another skill row for each star.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { DateUtil } from "@/core/utils/DateUtil";
import { list, type PartsOf, row, skin, stripMarkup } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, caption, colors, heading, panel, sectionHeading, spacing } from "@/widgets/theme";
import { beastRow, skinRows } from "../rules";

/**
 * The levels of a skill lie one after another in the table: with `skillid` 500, level 3 is row
 * 503.
 */
const skillOf = ({ skillid = 0 }: UpgradeTemp, level: number) => TemplateManager.getRow("skilltemp", skillid + level);

const itemSkin = skin("EudemonSkillTipsItem", () => {
  const nameTxt = heading({ textAlign: "left", flex: 1 });
  const timeTxt = caption();
  const descTxt = bodyText({ textAlign: "left" });
  return { root: panel({ gap: 4 }, row(nameTxt, timeTxt), descTxt), parts: { nameTxt, timeTxt, descTxt } };
});

/** The skill of a skin: grey until a star is lit, and again once its time has passed. */
class EudemonSkillTipsItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    // The heartbeat is needed because the time left is counted from the server's present second.
    this.refreshOn([QVEvent.HEARTBEAT, GEvent.BT_EUDEMON_INFO]);
  }

  protected override dataChanged(shown: UpgradeTemp): void {
    const { nameTxt, timeTxt, descTxt } = this.parts;
    // A hidden skin counts as unlit whatever the band's data says about it.
    const star = shown.hide ? 0 : App.bt.getEudemonSkinStar(shown.sonType);
    // Without a star the skill of the first star is shown, in grey, as a foretaste.
    const skill = skillOf(shown, star || 1);
    // This is negative when no end is recorded, but it is printed only for a skin with a star.
    const left = (App.bt.btEudemonDataInfo.ext?.[shown.sonType]?.e ?? 0) - App.clock.serverSecond;
    nameTxt.set({ text: skill?.name ?? "??", textColor: star > 0 ? colors.textGold : colors.textMuted });
    descTxt.richText = star > 0 ? (skill?.desc ?? "") : stripMarkup(skill?.desc ?? "");
    descTxt.textColor = star > 0 ? colors.text : colors.textMuted;
    if (shown.hide) timeTxt.richText = Language.getString("public032");
    else timeTxt.richText = star > 0 ? Language.getString("time_left", DateUtil.formatDateBySec5_3(left)) : "";
  }
}

const tipsSkin = skin("EudemonSkillTips", () => {
  const nameTxt = heading({ textAlign: "left" });
  const descTxt = bodyText({ textAlign: "left" });
  const skins = list({ renderer: EudemonSkillTipsItem, gap: spacing.xs });
  const frameGroup = popGroup("eudemon_fourglod2", panel(nameTxt, descTxt), sectionHeading("eudemon_fourglod3"), skins);
  return { root: frameGroup, parts: { frameGroup, nameTxt, descTxt, skins } };
});

/** What the beast and the skins of the four gods do for the band. */
export class EudemonSkillTips extends BasePopFrame<PartsOf<typeof tipsSkin>> {
  constructor() {
    super("EudemonSkillTips", tipsSkin);
  }

  protected override initData(): void {
    this.parts.skins.items = skinRows();
    this.refreshOn([GEvent.BT_EUDEMON_INFO], this.showOwnSkill);
    this.showOwnSkill();
  }

  private showOwnSkill(): void {
    const { nameTxt, descTxt } = this.parts;
    const beast = beastRow();
    // The level stays 1 at every grade; the grade enters through `share` instead.
    const skill = beast && skillOf(beast, 1);
    if (!skill) return;
    const { grade = 0 } = App.bt.btEudemonDataInfo;
    // The values are tenths of a per cent for each grade: 5 at grade 4 gives 5 * 4 * 0.1, shown as
    // 2.0%. Grade 0 shows the numbers of grade 1.
    const share = (value = 0) => `${(value * (grade || 1) * 0.1).toFixed(1)}%`;
    // Each mark is replaced once, at its first place in the text.
    const text = (skill.desc ?? "").replace("{p1}", share(skill.p1)).replace("{p2}", share(skill.p2));
    nameTxt.text = skill.name;
    descTxt.richText = grade > 0 ? text : stripMarkup(text);
    descTxt.textColor = grade > 0 ? colors.text : colors.textMuted;
  }
}
