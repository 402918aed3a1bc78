/*
 * Drives the territory page, where two steps must be kept apart: the one the player has reached,
 * read afresh from App.territory, and the one on show, held in temp_step. Leafing changes only the
 * latter through showAvatar. TERRITORY_EXP redraws everything, while TERRITORY_TASK renews just
 * the tasks and the cost. Requests go out through TerritoryMsgProxy without touching the page,
 * which changes when those events arrive.
 */
import { confirmItemShow } from "@/advance/shared/confirmItemShow";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { clamp } from "@/engine/math";
import { taskEntry } from "@/guide/task/taskEntry";
import { TERRITORY, TERRITORY_TRACK } from "../protocol";
import { modelOf, riseCost, territoryAttrs, territoryRow, territorySkill } from "../rules";
import { TerritoryMsgProxy } from "../TerritoryMsgProxy";
import { getTerritoryName } from "../territoryArt";
import { TerritoryAttrPop } from "./TerritoryAttrPop";
import { TerritorySkillIconPop } from "./TerritorySkillIconPop";
import { territoryViewSkin } from "./TerritoryView.skin";
import { terrScale } from "./terrScale";

/** A step that the player has not reached yet. */
const AHEAD_ALPHA = 0.45;

/** The territory at its present step, whose neighbours can be leafed through, and the way to the next. */
export class TerritoryView extends BaseUI<PartsOf<typeof territoryViewSkin>> {
  /** The step on show. */
  private temp_step = 1;
  /** The player's own step when the page was last drawn. */
  private reached = -1;

  constructor() {
    super("TerritoryView", territoryViewSkin);
  }

  private get step(): number {
    return App.territory.getTerritoryStep(TERRITORY);
  }

  protected override initEvent(): void {
    const { preGradeBtn, nextGradeBtn, skillIcon, playBtn, attrBtn, showBtn, illBtn, cost, riseBtn, riseSeal } =
      this.parts;
    // The neighbour is passed on unchecked, since showAvatar clamps it to the steps that exist.
    this.onTap(preGradeBtn, () => this.showAvatar(this.temp_step - 1));
    this.onTap(nextGradeBtn, () => this.showAvatar(this.temp_step + 1));
    this.onTap(skillIcon, () => App.ui.popup("TerritoryFrame", TerritorySkillIconPop, null, TERRITORY));
    this.onTap(attrBtn, () => App.ui.popup("TerritoryFrame", TerritoryAttrPop, null, TERRITORY));
    this.onTap(playBtn, () => void App.ui.showPopup("TerritoryShowTerrPop", this.temp_step));
    this.onTap(showBtn, this.__showHandler);
    this.onTap(illBtn, () => TerritoryMsgProxy.useSkin(this.temp_step));
    // Both ways to rise share this request and go through the cost line: the button by its
    // binding, the seal by spend.
    const rise = () => TerritoryMsgProxy.sendStep(TERRITORY);
    cost.bind(riseBtn, rise);
    this.onTap(riseSeal, () => cost.spend(rise));
    this.addGevent(GEvent.TERRITORY_EXP, this.updateView);
    this.addGevent(GEvent.TERRITORY_TASK, this.initTask);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { step } = this;
    const { power, showBtn, topAttrs, topGroup } = this.parts;
    // Before the first step territoryAttrs gives undefined, so the power reads 0.
    power.update(territoryAttrs(step)?.attrcap ?? 0);
    showBtn.visible = step > 0;
    topAttrs.compare(territoryAttrs(step));
    topGroup.visible = step >= (territoryRow()?.maxgrade ?? 0);
    // Whoever has only chosen a look stays at the land that he has leafed to.
    this.showAvatar(step === this.reached ? this.temp_step : Math.max(1, step));
    // Set after the comparison above, which needs the old value. A rise from 2 to 3 turns the page
    // to land 3; a further update at 3 keeps the land leafed to. The initial -1 equals no step, so
    // the first drawing opens at the player's own land, or at land 1 for step 0.
    this.reached = step;
    this.initTask();
  }

  private initTask(): void {
    const row = territoryRow();
    const { taskList, tasks, riseGroup, riseSeal, cost } = this.parts;
    // This one answer decides between the two halves: either the tasks are listed or the rise with
    // its cost is offered, never both. The seal gets its word in the same case.
    riseGroup.visible = App.territory.isAllTaskFin(row);
    riseSeal.word = riseGroup.visible ? "tupo" : undefined;
    tasks.visible = !riseGroup.visible;
    taskList.entries = App.territory.tasks(row).map((task) => taskEntry(task));
    // Reckoned from the player's own step, not from the land on show, so leafing leaves the price
    // alone. At the last step it is undefined.
    cost.cost = riseCost(row, this.step);
  }

  private showAvatar(step: number): void {
    const row = territoryRow();
    if (!row) return;
    const { bones, stepLab, nameGroup, preGradeBtn, nextGradeBtn, skillIcon, skillLab } = this.parts;
    // Keeps the step within the row's range: with a maxgrade of 10, a call for 11 shows 10 and a
    // call for 0 shows 1.
    const shown = clamp(step, 1, row.maxgrade);
    const skill = territorySkill(shown);
    // Must be stored before showLook below, which compares it with the look in use and the step
    // reached.
    this.temp_step = shown;
    bones.source = IconManager.getBonesByName(modelOf(row, shown));
    bones.play("show");
    bones.scaleX = bones.scaleY = terrScale(row, shown);
    // A land ahead of the player is faded; the full alpha has to be set again for the others, as
    // the same bones serve every step.
    bones.set({ alpha: shown > this.step ? AHEAD_ALPHA : 1 });
    stepLab.text = Language.getString("territory_step", StringUtil.getNumString(shown));
    nameGroup.setQuality(row.qua ?? 0);
    nameGroup.setNameIcon(getTerritoryName(shown));
    skillIcon.icon = IconManager.getSkillIconByIcon(skill?.icon ?? 0);
    skillLab.text = skill?.name ?? "";
    preGradeBtn.visible = shown > 1;
    nextGradeBtn.visible = shown < row.maxgrade;
    this.showLook();
  }

  /** Whether others see this land or could. With a single one there is nothing to choose. */
  private showLook(): void {
    const { illBtn } = this.parts;
    const isInUse = App.territory.getCurrIll() === this.temp_step;
    const label = Language.getString(isInUse ? "advance_worn" : "advance_wear");
    // At step 3 the button shows on lands 1 to 3 and is gone on 4; at step 1 it does not show at
    // all. On the land in use it stays visible but disabled.
    illBtn.set({ label, visible: this.step > 1 && this.temp_step <= this.step, enabled: !isInUse });
  }

  private __showHandler(): void {
    const { step } = this;
    const cap = territoryAttrs(step)?.attrcap ?? 0;
    // The step reached goes in as both star and grade, whichever land is on show.
    const record = { mt: TERRITORY_TRACK, st: TERRITORY, cap, star: step, gr: step };
    confirmItemShow({ ...record, jt: 0, sw: 0, p1: 0, p2: 0, p3: 0, p4: 0 }, App.territory);
  }
}
