/*
 * Sells war skills: a list with price and button for each, under a count of the items still free
 * to spend. `preData` supplies the mode; its skill event rebuilds the list and the count, while a
 * change of goods touches the count alone. Each row gets the mode along with its skill, so that it
 * can read the queue and the cooldowns from the mode's record and start the purchase through
 * `offerWarSkill`.
 */
import type { SkillTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, list, type PartsOf, row, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, heading, rowPlate, smallPrimaryButton, spacing, valueText } from "@/widgets/theme";
import type { BattleMode } from "../BattleMode";
import { isCooling, offerWarSkill, spareSkillItems, warSkillItem } from "../warSkills";

/**
 * One row's data. The mode travels with the skill because a row has no other way to the battle's
 * record.
 */
interface Offer {
  mode: BattleMode;
  skill: SkillTemp;
}

const skillItemSkin = skin("MapLXWarSkillItem", () => {
  const icon = iconView({ width: 64, height: 64 });
  const nameTxt = heading();
  const descTxt = caption();
  const costIcon = smallIcon();
  const costTxt = valueText();
  const buyBtn = smallPrimaryButton("lxw_buy");
  const price = column({ gap: spacing.xs, align: "center" }, row({ gap: spacing.xs }, costIcon, costTxt), buyBtn);
  return {
    root: rowPlate(icon, column({ flex: 1, gap: spacing.xs }, nameTxt, descTxt), price),
    parts: { icon, nameTxt, descTxt, costIcon, costTxt, buyBtn },
  };
});

class MapLXWarSkillItem extends BaseItemRenderer<Offer, PartsOf<typeof skillItemSkin>> {
  constructor() {
    super(skillItemSkin);
  }

  protected override initEvent(): void {
    // The button can be tapped whatever its label says; `offerWarSkill` checks again and tells the
    // player why a purchase is refused.
    this.onTap(this.parts.buyBtn, () => this.data && offerWarSkill(this, this.data.mode, this.data.skill));
    // A cooldown runs out by time alone, so the label is checked again on every heartbeat.
    this.refreshOn([QVEvent.HEARTBEAT], this.updateButton);
  }

  protected override dataChanged({ skill }: Offer): void {
    const { icon, nameTxt, descTxt, costIcon, costTxt } = this.parts;
    icon.icon = IconManager.getSkillIconByIcon(skill.icon ?? 0);
    nameTxt.text = skill.name;
    descTxt.richText = skill.desc ?? "";
    // `p1` is the item that pays for the skill and `p2` how many of it are needed.
    costIcon.goodsTid = skill.p1 ?? 0;
    costTxt.text = String(skill.p2 ?? 0);
    this.updateButton();
  }

  /**
   * Picks one of three labels. The queue has to be tested first, because `isCooling` is also true
   * for a queued skill, which would then read as cooling instead of waiting. A skill cast at
   * 10,000 ms with a `cd` of 30 cools until 40,000 ms, and can be bought again from then on.
   */
  private updateButton(): void {
    if (!this.data) return;
    const { mode, skill } = this.data;
    const waits = mode.record.skills.includes(skill.id);
    const key = waits ? "lxw_waits" : isCooling(mode.record, skill) ? "lxw_cools" : "lxw_buy";
    this.parts.buyBtn.label = Language.getString(key);
  }
}

const skillPopSkin = skin("MapLXWarSkillPop", () => {
  const costIcon = smallIcon({ isJump: true });
  const countTxt = valueText();
  const skillList = list({ renderer: MapLXWarSkillItem, gap: spacing.sm });
  const held = row({ gap: spacing.xs, justify: "center" }, caption("lxw_items"), costIcon, countTxt);
  const frameGroup = popGroup("lxw11", held, scroller({ height: 430 }, skillList));
  return { root: frameGroup, parts: { frameGroup, costIcon, countTxt, skillList } };
});

/** The skills that are for sale in a battle. */
export class MapLXWarSkillPop extends BasePopFrame<PartsOf<typeof skillPopSkin>> {
  private mode: BattleMode | undefined;

  constructor() {
    super("MapLXWarSkillPop", skillPopSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.MAP_RESULT, GEvent.SCENE_LEAVE], this.dispose);
  }

  override preData(mode: BattleMode): void {
    this.mode = mode;
    // One icon serves for the whole window: the item that pays for the first war skill is taken to
    // pay for them all.
    this.parts.costIcon.goodsTid = warSkillItem();
    this.refreshOn([mode.skillEvent], this.updateView);
    this.refreshOn([GEvent.GOODS_UPDATE], this.updateCount);
    this.updateView();
  }

  private updateView(): void {
    const { mode } = this;
    if (!mode) return;
    // An id without a row in the table yields an empty array, which `flatMap` drops, so no blank
    // row appears.
    this.parts.skillList.items = mode.skills().flatMap((id) => {
      const skill = TemplateManager.getRow("skilltemp", id);
      return skill ? { mode, skill } : [];
    });
    // A change in the queue also changes how many items are promised, so the count follows the
    // list.
    this.updateCount();
  }

  /**
   * Shows what is left after the queue is paid for: with 10 items held and skills for 3 and 4
   * waiting, it says 3. It never falls below 0.
   */
  private updateCount(): void {
    if (this.mode) this.parts.countTxt.text = String(spareSkillItems(this.mode.record));
  }
}
