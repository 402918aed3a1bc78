import { attrText } from "@/advance/shared/attrText";
import { levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { PhantomGodMsgProxy } from "../../PhantomGodMsgProxy";
import { SKILL_EVENTS } from "../../phantomEvents";
import { PhantomOp } from "../../protocol";
import { type TalentViewParts, talentViewSkin } from "./PhantomTalentView.skin";

/** The talent skills: groups of seven, opened by the number of active cards. */
export class PhantomTalentView extends BaseUI<TalentViewParts> {
  private currTemp: UpgradeTemp | undefined;

  constructor() {
    super("PhantomTalentView", talentViewSkin);
  }

  protected override initEvent(): void {
    const { itemList, skillItems, upgradeBtn, helpBtn } = this.parts;
    itemList.on("changing", (event) => {
      const card = itemList.items[event.index];
      const verdict = card && App.phd.god.skillCard(card);
      if (verdict?.ok) return;
      event.preventDefault();
      if (verdict) showTip(verdict.tip, ...verdict.args);
    });
    this.addEnginEvent(itemList, "change", this.showGroup);
    for (const item of skillItems) this.onTap(item, () => this.select(item.uptemp));
    this.onTap(upgradeBtn, () =>
      actOn(App.phd.god.skill(this.currTemp), () =>
        PhantomGodMsgProxy.sendPhantom(PhantomOp.Skill, this.currTemp?.sonType),
      ),
    );
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "PHANTOM_SKILL"));
    this.refreshOn(SKILL_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.parts.itemList.items = App.phd.god.skillCards();
    this.showGroup();
  }

  private get group(): UpgradeTemp[] {
    return App.phd.god.getTempArrByIndex(Number(this.parts.itemList.selectedItem?.p1 ?? 0));
  }

  private showGroup(): void {
    this.select(this.group[0]);
  }

  private select(skill: UpgradeTemp | undefined): void {
    this.currTemp = skill;
    this.updateView();
  }

  private updateView(): void {
    const { currTemp: row, group, parts } = this;
    for (const [index, item] of parts.skillItems.entries()) item.show(group[index], group[index] === row);
    if (!row) return;
    const { god } = App.phd;
    const level = god.getSkillGradeByType(row.sonType);
    const atTop = level >= row.maxgrade;
    const missing = atTop ? undefined : god.missingSkill(row);
    const titleOf = (at: number) => Language.getString("fairyroad53", row.name ?? "", at);

    parts.currTitle.text = titleOf(level);
    parts.currLab.richText = level > 0 ? attrText(levelAttrs(row, level)) : Language.getString("public010");
    parts.nextTitle.text = atTop ? "" : titleOf(level + 1);
    parts.nextLab.richText = atTop ? "" : attrText(levelAttrs(row, level + 1));
    parts.tipLab.text = missing ? Language.getString("fairyroad13", missing.name ?? "", Number(row.p3)) : "";
    parts.tipLab.visible = missing !== undefined;
    parts.needGroup.set({ visible: !atTop && !missing, cost: god.skillCost(row) });
    parts.upgradeBtn.visible = !atTop && !missing;
    parts.maxImg.visible = atTop;
    showRedPoint(parts.upgradeBtn, god.skill(row).ok);
  }
}
