/*
 * Shows one group of a talent tree at a time and lets the player raise the chosen skill. Choosing
 * a group selects its first skill, choosing a skill stores its row, and both end in `updateView`,
 * which redraws everything from the tree. The view keeps only the chosen row; levels, costs and
 * verdicts are asked of the tree anew at each redraw, which the tree's events also set off.
 */
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import type { TalentTree } from "./TalentTree";
import { type TalentTreeParts, talentTreeSkin } from "./TalentTreeView.skin";
import { treeSkillText } from "./treeSkillText";

/** The page of a `TalentTree`: its groups, the skills of the chosen one, and what raises the chosen skill. */
export class TalentTreeView extends BaseUI<TalentTreeParts> {
  private currTemp: UpgradeTemp | undefined;

  constructor(
    id: string,
    private readonly tree: TalentTree,
  ) {
    super(id, talentTreeSkin(id, tree));
  }

  protected override initEvent(): void {
    const { itemList, skillItems, upgradeBtn, helpBtn } = this.parts;
    const { tree } = this;
    // Cancelling the event keeps the old group selected when the new one may not be entered. An
    // index without an item is cancelled too, but without a tip, as there is no verdict to quote.
    itemList.on("changing", (event) => {
      const group = itemList.items[event.index];
      const verdict = group && tree.canEnter(group);
      if (verdict?.ok) return;
      event.preventDefault();
      if (verdict) showTip(verdict.tip, ...verdict.args);
    });
    this.addEnginEvent(itemList, "change", this.showGroup);
    // The row is read at the tap, not here, so one handler per place serves whichever group is on
    // show.
    for (const item of skillItems) this.onTap(item, () => this.select(item.uptemp));
    this.onTap(upgradeBtn, () => actOn(tree.canRaise(this.currTemp), () => this.currTemp && tree.raise(this.currTemp)));
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", tree.help));
    // Redraws without selecting again, so the chosen skill stays chosen after a raise.
    this.refreshOn(tree.events, this.updateView);
  }

  protected override initData(): void {
    const { itemList } = this.parts;
    itemList.items = this.tree.groups();
    if (App.gamesetting.tweenPlay) TweenPlugin.showTopToBtmTween(itemList);
    // Called directly, so the first drawing does not depend on a change event from the list.
    this.showGroup();
  }

  private get group(): UpgradeTemp[] {
    const { selectedItem } = this.parts.itemList;
    return selectedItem ? this.tree.skillsOf(selectedItem) : [];
  }

  private showGroup(): void {
    const { itemList, emblemImg } = this.parts;
    emblemImg.source = itemList.selectedItem && this.tree.art.emblem?.(itemList.selectedItem);
    this.select(this.group[0]);
  }

  private select(skill: UpgradeTemp | undefined): void {
    this.currTemp = skill;
    this.updateView();
  }

  private updateView(): void {
    const { currTemp: row, group, parts, tree } = this;
    // Every place is refreshed, even with no row chosen. A group of five skills passes undefined
    // to the last two places, which clears what a larger group left there.
    for (const [index, item] of parts.skillItems.entries()) item.show(group[index], group[index] === row);
    if (!row) return;
    const level = tree.levelOf(row);
    const atTop = level >= row.maxgrade;
    // At the top nothing can stand in the way any more, so the question is not asked.
    const obstacle = atTop ? "" : this.obstacleTo(row);
    const titleOf = (at: number) => Language.getString("fairyroad53", row.name ?? "", at);

    parts.currTitle.text = titleOf(level);
    parts.currLab.richText = treeSkillText(row, level);
    // At the top the present effect has the whole width.
    parts.nextGroup.visible = !atTop;
    parts.nextTitle.text = atTop ? "" : titleOf(level + 1);
    parts.nextLab.richText = atTop ? "" : treeSkillText(row, level + 1);
    // The lower area has three states: the stamp at the top level, the tip while something is
    // missing, or else the cost and the button. With a `maxgrade` of 10, level 10 shows the stamp
    // alone, and level 9 shows either of the other two.
    parts.tipLab.set({ text: obstacle, visible: obstacle !== "" });
    parts.needGroup.set({ visible: !atTop && !obstacle, cost: tree.costOf(row) });
    parts.upgradeBtn.visible = !atTop && !obstacle;
    parts.maxImg.visible = atTop;
    showRedPoint(parts.upgradeBtn, tree.canRaise(row).ok);
  }

  /** What has to come before the skill, whatever it costs. The first group is on show before it opens. */
  private obstacleTo(skill: UpgradeTemp): string {
    // A closed group is reported before a missing skill, so only the first reason is shown.
    const { selectedItem } = this.parts.itemList;
    const entry = selectedItem && this.tree.canEnter(selectedItem);
    if (entry && !entry.ok) return Language.getString(entry.tip, ...entry.args);
    const missing = this.tree.missing(skill);
    return missing ? Language.getString("fairyroad13", missing.name ?? "", Number(skill.p3)) : "";
  }
}
