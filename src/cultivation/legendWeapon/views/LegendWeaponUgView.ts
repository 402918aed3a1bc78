/*
 * Runs the weapon page, where the weapon is fed grade by grade and then breaks through at the end
 * of a step. Each of the weapon's events leads to `showMainInfo`, which redraws the page from
 * `App.lw` and then fills either the feeding or the break-through group. Taps ask `App.lw` for a
 * verdict and send a request; they do not change the records themselves, so the page follows when
 * the answer arrives as an event.
 */
import { BAR_GLINT } from "@/advance/shared/advanceArt";
import { confirmItemShow } from "@/advance/shared/confirmItemShow";
import { GRADES_PER_STEP } from "@/advance/shared/rules/curves";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import type { ParamsOf, Popup, PopupClass } from "@/core/ui/screens/screenTypes";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sumOf } from "@/core/utils/lists";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { weaponModel } from "../describeWeapon";
import { weaponGradeRow, weaponRow, weaponStepRow } from "../LegendWeapon";
import { LegendWeaponMsgProxy } from "../LegendWeaponMsgProxy";
import { FeedMode, LegendOp, LegendTrack } from "../protocol";
import { WEAPON_EVENTS } from "../weaponEvents";
import { LegendWeaponAttrPop, LegendWeaponUgAttrPop } from "./attrPops";
import { LegendWeaponRenamePop } from "./LegendWeaponRenamePop";
import { type WeaponUgParts, weaponUgSkin } from "./LegendWeaponUgView.skin";

/**
 * 15 minutes.
 */
const SHOW_INTERVAL_SECONDS = 900;

/** The weapon is fed up to the end of its step, and then breaks through to the next. */
export class LegendWeaponUgView extends BaseUI<WeaponUgParts> {
  constructor() {
    super("LegendWeaponUgView", weaponUgSkin);
  }

  protected override initEvent(): void {
    const { parts } = this;
    this.onTap(parts.attrBtn, () => popOnWeapon(LegendWeaponAttrPop));
    this.onTap(parts.gradeAttrBtn, () => popOnWeapon(LegendWeaponUgAttrPop));
    this.onTap(parts.renameBtn, () => popOnWeapon(LegendWeaponRenamePop));
    this.onTap(parts.showBtn, showWeapon);
    this.onTap(parts.lookBtn, wearNextLook);
    this.onTap(parts.upgradeBtn, upgrade);
    this.onTap(parts.stepBtn, breakThrough);
    // The sources shown are those of the first item that can feed the weapon, the same one that
    // the hint names.
    this.onTap(parts.sourceBtn, () => OutputAlert.showSources(App.lw.getAllUpCostVec()[0] ?? 0));
    this.refreshOn(WEAPON_EVENTS, this.showMainInfo);
  }

  protected override initData(): void {
    this.showMainInfo();
  }

  private showMainInfo(): void {
    const { parts } = this;
    const { lw } = App;
    const row = weaponRow();
    const grade = lw.getCurGrade();
    // Without a grade row the limit is 0, so the page then counts as being at the top.
    const atTop = grade >= (weaponGradeRow()?.maxgrade ?? 0);
    const atStepEnd = lw.isAtStepEnd();
    const { lwMainInfo, lwGradeInfo, lwStepInfo } = lw.records;
    // The power adds the caps of three records, and one that has not come yet adds 0. The souls'
    // cap is not in this sum.
    parts.power.update(sumOf([lwMainInfo, lwGradeInfo, lwStepInfo], ({ cap = 0 }) => cap));
    parts.stepBadge.updateStep(lw.getCurStep());
    parts.godForce.value = lw.stepAttrs()?.god_force;
    // The player's own name goes first; an empty one falls back to the name in the table.
    parts.nameLab.set({ text: lw.getWeaponName() || (row?.name ?? ""), quality: row?.qua ?? 0 });
    parts.figure.updatePart(weaponModel(lw.getWeaponAvatarIndex()), AvatarConsts.PART_WEAPON);
    // The remainder is 0 at the end of a step, which would show an empty row just when it is
    // complete. With 10 grades to a step, grade 23 shows 3 stars, and grade 30 shows 10 until the
    // break-through.
    parts.starView.value = atTop || atStepEnd ? GRADES_PER_STEP : grade % GRADES_PER_STEP;
    parts.gradeGroup.visible = !atTop && !atStepEnd;
    parts.stepGroup.visible = atStepEnd;
    parts.maxImg.visible = atTop;
    if (atTop || atStepEnd) {
      const text = Language.getString(atTop ? "public014" : "legendweapon14");
      // There is no next grade to measure here, so the bar is filled 1 of 1 and its numbers give
      // way to a text.
      parts.proBar.set({ maximum: 1, value: 1, labelFunction: () => text });
      parts.barGlint.key = undefined;
    }
    if (atStepEnd) this.updateStepGroup();
    else if (!atTop) this.updateGradeGroup(grade);
  }

  private updateGradeGroup(grade: number): void {
    const { proBar, barGlint, costList, sourceGroup, sourceTxt, upgradeBtn } = this.parts;
    const { lw } = App;
    // Experience is counted in all from grade 0, so the bar takes off what the present grade
    // already cost. If grade 3 needs 300 and grade 4 needs 450, 360 in all shows as 60 of 150.
    const from = lw.getNeedExp(grade);
    const items = lw.getAllUpCostVec();
    // Only held items are offered for feeding; with none held, the hint to their source takes the
    // place of the list.
    const held = items.filter((tid) => App.goods.getCountByTId(tid) > 0);
    // Never below 0, even if the experience is less than the present grade's threshold.
    const value = Math.max(0, lw.getCurExp() - from);
    // Clearing the label function matters after a break-through, as the full bar's text would
    // otherwise stay.
    proBar.set({ maximum: lw.getNeedExp(grade + 1) - from, value, labelFunction: undefined });
    barGlint.key = value > 0 ? BAR_GLINT : undefined;
    costList.items = held;
    sourceGroup.visible = held.length === 0;
    sourceTxt.text = Language.getString("legendweapon30", TemplateManager.getGoodsTempsById(items[0] ?? 0)?.name ?? "");
    showRedPoint(upgradeBtn, lw.reachesNextGrade());
  }

  private updateStepGroup(): void {
    const { nowStepLab, nextStepLab, stepCost, stepBtn } = this.parts;
    const { lw } = App;
    const step = lw.getCurStep();
    const row = weaponStepRow();
    nowStepLab.text = stepText(step);
    nextStepLab.text = stepText(step + 1);
    // Without a step row the cost is left undefined. The item comes from the row, but the count is
    // worked out for the present step.
    stepCost.cost = row && { tid: costOf(row).tid, count: lw.getBreakNeedCost(step) };
    showRedPoint(stepBtn, lw.breakThrough().ok);
  }
}

/**
 * One line for a step: its number, its god force rounded to a whole, and the step times
 * `GRADES_PER_STEP`, so 30 for step 3 with 10 grades to a step. A step without attributes counts
 * as 0 god force.
 */
function stepText(step: number): string {
  const godForce = Math.round(App.lw.stepAttrs(step)?.god_force ?? 0);
  const effect = Language.getString("legendweapon13", godForce, GRADES_PER_STEP * step);
  return `${Language.getString("public090", step)}　${effect}`;
}

/**
 * Ties each popup to the frame that this page belongs to. `ParamsOf` has the compiler check the
 * extra arguments against the popup's own.
 */
function popOnWeapon<P extends Popup>(popup: PopupClass<P>, ...params: ParamsOf<P>): void {
  App.ui.popup("LegendWeaponFrame", popup, null, ...params);
}

function upgrade(): void {
  actOn(App.lw.feed(), () => {
    // Only ids are sent for one-key feeding, without a count. The effect starts right after
    // sending and does not wait for the answer.
    LegendWeaponMsgProxy.requestUpgrade(
      FeedMode.OneKey,
      App.lw.itemsForNextGrade().map(({ tid }) => tid),
    );
    SuccessTips.playEffect(SuccessTips.zhulian);
  });
}

/**
 * The verdict is the one that lights the button's dot, so both follow the same conditions.
 */
function breakThrough(): void {
  actOn(App.lw.breakThrough(), () => {
    LegendWeaponMsgProxy.sendWeaponInfo(LegendOp.Step);
    SuccessTips.playEffect(SuccessTips.tupo);
  });
}

function wearNextLook(): void {
  // Steps through the looks in a ring that counts from 1: with three of them, 1 leads to 2 and 3
  // leads back to 1. The look travels in the request's `mode` place.
  const next = (App.lw.getWeaponAvatarIndex() % App.lw.looks().length) + 1;
  const verdict = App.lw.wear(next);
  if (verdict.ok) LegendWeaponMsgProxy.sendWeaponInfo(LegendOp.Look, 1, next);
  // Past the last one that is open, the first comes again.
  else if (App.lw.getWeaponAvatarIndex() > 1) LegendWeaponMsgProxy.sendWeaponInfo(LegendOp.Look, 1, 1);
  else showTip(verdict.tip, ...verdict.args);
}

/** Posts the weapon to the chat. It has to wait longer than the cards, with which it shares the time of the last show. */
function showWeapon(): void {
  // `mt` is the same `LegendTrack.Weapon` under which the feature registers its chat handler.
  const weapon = { mt: LegendTrack.Weapon, st: 1, cap: App.lw.getTotalCap(), star: 1, gr: 1, jt: 0, sw: 0 };
  confirmItemShow({ ...weapon, p1: 0, p2: 0, p3: 0, p4: 0 }, App.trump, SHOW_INTERVAL_SECONDS);
}
