/*
 * Runs the ray page: initData sorts and lists the rays and picks one, and a selection leads
 * through __selectHandler to updateView, which redraws everything for the selected row. A tap on
 * the button only sends a request; the new grade shows when the ray event arrives. shownGrade
 * remembers the grade last taken for the selected ray, so that this event can tell a rise from a
 * plain refresh and play the fitting effect.
 */
import { levelAttrs, powerOf } from "@/advance/shared/rules/cardAttrs";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { GATE_EVENTS } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import type { PartsOf } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { colors, cssColor } from "@/widgets/theme";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { withFairyWanted } from "../../frame/ensureGained";
import { Fairy, FairyTrack } from "../../protocol";
import { skillAt, skillIconOf } from "../fed/views/gradedSkill";
import { growthIcons } from "../growthArt";
import { GrowthOp } from "../protocol";
import { growthChecks } from "../redPoints";
import { thresholdOf } from "../rules/levels";
import { FindFairyFiveRaySkillTip } from "./FindFairyFiveRaySkillTip";
import { fiveRaySkin } from "./FindFairyFiveRayView.skin";

/** The five rays, each of which rises as the player comes far enough in something. */
export class FindFairyFiveRayView extends BaseUI<PartsOf<typeof fiveRaySkin>> {
  private readonly guard = new TapGuard();
  /**
   * Grade of the selected ray when it was last selected or reported; 0 stands for a ray not yet
   * awake or for no selection.
   */
  private shownGrade = 0;

  constructor() {
    super("FindFairyFiveRayView", fiveRaySkin);
  }

  private get row(): UpgradeTemp | undefined {
    return this.parts.rayList.selectedItem;
  }

  protected override initEvent(): void {
    const { rayList, upgradeBtn, skillIcon } = this.parts;
    this.addEnginEvent(rayList, "change", this.__selectHandler);
    this.onTap(upgradeBtn, () => {
      // The row is tested before the guard, so accept() is not called for a tap that has nothing
      // to send.
      if (this.row && this.guard.accept()) FindFairyMsgProxy.fiveRayUpgrade(GrowthOp.Raise, this.row.sonType);
    });
    this.onTap(skillIcon, () => {
      if (this.row) App.ui.popup(UIConst.FIND_FAIRY_PRI, FindFairyFiveRaySkillTip, null, this.row);
    });
    this.addGevent(GEvent.FIND_FAIRY_FIVE_RAY, this.__infoUpdateHandler);
    // These events may change power, condition or button but go straight to updateView, so
    // shownGrade stays as it is and no success effect is played.
    this.refreshOn(
      [GEvent.GOODS_UPDATE, GEvent.PLAYER_ATTR_UPDATE, GEvent.FIND_FAIRY, ...GATE_EVENTS],
      this.updateView,
    );
  }

  protected override initData(): void {
    const { rayList } = this.parts;
    // A row without a sort value counts as 0 and so comes before those with a positive one.
    const rays = rowsOf(FairyTrack.FiveRays).sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
    rayList.items = rays;
    // Opens on the first ray that can rise. If that is the third, the index is 2; if there is
    // none, findIndex gives -1 and Math.max turns it into 0, the first ray.
    rayList.selectedIndex = Math.max(0, rays.findIndex(growthChecks.checkOneFFFiveRayRp));
    rayList.scrollToIndex(rayList.selectedIndex);
    // Called directly so that the page is filled even if setting the index in code raises no
    // change event.
    this.__selectHandler();
  }

  private __selectHandler(): void {
    // Must be taken anew at each selection, or the next ray event would compare the grade of one
    // ray with that of another.
    this.shownGrade = this.row ? App.ff.getFiveRayGradeBySub(this.row.sonType) : 0;
    this.updateView();
  }

  private __infoUpdateHandler(): void {
    // Read first, because __selectHandler overwrites shownGrade. Going from 0 to 1 plays jihuo,
    // from 1 to 2 jinjie, and an event that leaves this ray's grade alone plays nothing.
    const before = this.shownGrade;
    this.__selectHandler();
    if (this.shownGrade > before) SuccessTips.playEffect(before === 0 ? SuccessTips.jihuo : SuccessTips.jinjie);
  }

  private updateView(): void {
    const { row } = this;
    if (!row) return;
    const { bgImg, nameGroup, stepView, godForce, power } = this.parts;
    const grade = App.ff.getFiveRayGradeBySub(row.sonType);
    // A ray at grade 0 shows the attributes and power of grade 1, as a preview of what waking it
    // gives; from grade 1 on, its own are shown.
    const attrs = levelAttrs(row, Math.max(1, grade));
    bgImg.source = growthIcons.getFindFiveRayBg(row.sonType);
    nameGroup.setNameIcon(growthIcons.getFindFiveRayName(row.sonType));
    nameGroup.setQuality(row.qua ?? 0);
    stepView.updateStep(grade);
    godForce.value = attrs?.god_force;
    power.update(powerOf(attrs));
    this.showSkillInfo(row, grade);
    this.showAdvanceInfo(row, grade);
  }

  private showAdvanceInfo(row: UpgradeTemp, grade: number): void {
    const { conditionTxt, upgradeBtn, maxImg } = this.parts;
    const need = thresholdOf(row, grade);
    // The same check drives the red dot in the list, so button and dot agree on whether the ray
    // can rise.
    const canRise = growthChecks.checkOneFFFiveRayRp(row);
    maxImg.visible = grade >= row.maxgrade;
    // The label depends on the grade: public012 while the ray is at 0, public088 once it has a
    // grade.
    upgradeBtn.set({ visible: canRise, label: Language.getString(grade > 0 ? "public088" : "public012") });
    showRedPoint(upgradeBtn, canRise);
    // Hidden when there is no threshold to name, or when the ray can rise and the button takes the
    // same spot.
    conditionTxt.visible = need > 0 && !canRise;
    if (conditionTxt.visible) {
      conditionTxt.richText = withFairyWanted(conditionText(Number(row.p3), need), Fairy.FiveRays);
    }
  }

  /** A ray without a skill must not keep the words of the last one. */
  private showSkillInfo(row: UpgradeTemp, grade: number): void {
    const { skillBox, skillIcon, skillName, skillDesc } = this.parts;
    const skill = skillAt(row, grade);
    skillBox.visible = skill !== undefined;
    if (!skill) return;
    // A ray at 0 is labelled with grade 1, and the last argument is then false, so the icon can
    // tell a preview from a skill in force.
    skillIcon.show(skillIconOf(row, grade), Language.getString("public105", Math.max(1, grade)), grade > 0);
    skillName.text = skill.name;
    skillDesc.richText = skill.desc ?? "";
  }
}

/** What a grade asks for, with its number and the player's progress in colour. */
function conditionText(type: number, need: number): string {
  const coloured = (text: string, color: number) => `<font color='${cssColor(color)}'>${text}</font>`;
  // Replacing by a string changes only the first match, so the number is coloured once. If the
  // words write it in another form, such as a shortened one, nothing matches and they stay plain.
  const words = PrivilegeHelp.getCondDescByCond(type, need).replace(String(need), coloured(String(need), colors.gain));
  const value = PrivilegeHelp.getCondProValue(type);
  const progress = Language.getString("familycollege11", StringUtil.formatNumber(value), need);
  // The colour follows the condition's own check and not a comparison of the two numbers shown, so
  // it stays right for a condition that is not a plain "at least".
  const isReached = PrivilegeHelp.checkReachByCondType(type, need);
  return words + Language.getString("ff_37") + coloured(progress, isReached ? colors.gain : colors.warning);
}
