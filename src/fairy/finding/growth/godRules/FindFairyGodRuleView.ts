/*
 * Runs the god rule page: initData gives the sorted rules to the wheel's buttons and selects one,
 * and a change in the toggle group leads through __itemChangeHandler to updateView, which redraws
 * names, attributes and foot for the selected rule. A tap on the upgrade button checks again and
 * sends a request; the result shows when the rule event arrives. shownGrade keeps the grade last
 * taken for the selected rule, so that this event can choose a success effect.
 */
import { attrText } from "@/advance/shared/attrText";
import { levelAttrs, powerOf } from "@/advance/shared/rules/cardAttrs";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, ToggleButtonGroup } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { colors, cssColor } from "@/widgets/theme";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { withFairyWanted } from "../../frame/ensureGained";
import { Fairy, FairyTrack } from "../../protocol";
import { fairyFrame } from "../growthArt";
import { GrowthOp } from "../protocol";
import { growthChecks } from "../redPoints";
import { elementDamage } from "../rules/elementDamage";
import { thresholdOf } from "../rules/levels";
import { bestRule } from "./bestRule";
import { FindFairyGodRuleAttrPop } from "./FindFairyGodRuleAttrPop";
import { godRuleSkin } from "./FindFairyGodRuleView.skin";

/** Six rules of the world, each of which rises with the hero's damage of its element. */
export class FindFairyGodRuleView extends BaseUI<PartsOf<typeof godRuleSkin>> {
  /**
   * Field values are set after the base constructor has run, so the parts of the skin must already
   * exist by then.
   */
  private readonly group = new ToggleButtonGroup(this.parts.slots);
  private readonly guard = new TapGuard();
  /**
   * Belongs to the selected rule only, so __itemChangeHandler takes it anew whenever the selection
   * changes.
   */
  private shownGrade = 0;

  constructor() {
    super("FindFairyGodRuleView", godRuleSkin);
  }

  private get row(): UpgradeTemp | undefined {
    return this.group.currSelectedButton?.uptemp;
  }

  protected override initEvent(): void {
    const { upgradeBtn, attrBtn } = this.parts;
    this.group.on("change", this.__itemChangeHandler, this);
    // The page creates the group itself, so it also has to dispose of it when it goes.
    this.own(() => this.group.dispose());
    this.onTap(upgradeBtn, this.__upgradeHandler);
    this.onTap(attrBtn, this.__attrBtnHandler);
    this.addGevent(GEvent.FIND_FAIRY_GOD_RULE, this.__infoUpdateHandler);
    // These events redraw the page but leave shownGrade alone, so they play no effect.
    this.refreshOn([GEvent.PLAYER_ATTR_UPDATE, GEvent.FIND_FAIRY], this.updateView);
  }

  protected override initData(): void {
    const { slots } = this.parts;
    const rules = rowsOf(FairyTrack.GodRules).sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
    // With fewer rules than places, the index runs past the end, uptemp becomes undefined and that
    // button hides itself.
    for (const [index, slot] of slots.entries()) slot.uptemp = rules[index];
    // The cut keeps the result within the places that have a button. bestRule takes the lowest
    // key: a rule at place 2 with grade 3 that can rise scores 0 + 30 + 2 = 32 and beats one at
    // place 0 with grade 0 that cannot, which scores 100000. Nothing here calls updateView, so the
    // first filling of the page relies on the group's change event.
    this.group.selectedIndex = bestRule(rules.slice(0, slots.length));
  }

  private __itemChangeHandler(): void {
    this.shownGrade = this.row ? App.ff.getGodRuleGradeBySub(this.row.sonType) : 0;
    this.updateView();
  }

  private __infoUpdateHandler(): void {
    // Has to be read before the handler, which overwrites shownGrade; otherwise old and new would
    // be equal and no effect would play.
    const before = this.shownGrade;
    this.__itemChangeHandler();
    if (this.shownGrade !== before) SuccessTips.playEffect(before === 0 ? SuccessTips.jihuo : SuccessTips.jinjie);
  }

  private updateView(): void {
    const { row } = this;
    if (!row) return;
    const { nameImg, gradeLab, nextGradeLab, maxImg } = this.parts;
    const grade = App.ff.getGodRuleGradeBySub(row.sonType);
    const atTop = grade >= row.maxgrade;
    nameImg.source = fairyFrame(`ff_rule_name${row.sonType}`);
    gradeLab.text = Language.getString("public105", grade);
    // There is no grade above maxgrade, so at the top the label is emptied and the next box
    // carries only its closing words.
    nextGradeLab.text = atTop ? "" : Language.getString("public105", grade + 1);
    maxImg.visible = atTop;
    this.updateAttr(row, grade);
    this.showCondition(row, grade);
  }

  private updateAttr(row: UpgradeTemp, grade: number): void {
    const { attrLab, nextAttrLab, power } = this.parts;
    // Worked out even at the top, where the attribute label does not use it. At grade 0 it stands
    // for grade 1.
    const next = levelAttrs(row, grade + 1);
    attrLab.richText = grade === 0 ? Language.getString("public010") : attrText(levelAttrs(row, grade));
    nextAttrLab.richText = grade < row.maxgrade ? attrText(next) : Language.getString("public014");
    // A rule at grade 0 has no power of its own yet, so the power of grade 1 is shown as a
    // preview; from grade 1 on, the figure comes from App.ff.
    power.update(grade > 0 ? App.ff.getGodRuleCap(row.sonType) : powerOf(next));
  }

  private showCondition(row: UpgradeTemp, grade: number): void {
    const { conditionTxt, upgradeBtn } = this.parts;
    // The threshold depends on the present grade, so the number asked for is read again after each
    // rise.
    const need = thresholdOf(row, grade);
    const have = elementDamage(App.player.playerAttrsInfo, row);
    const canRise = growthChecks.checkOneFFGodRuleRp(row);
    upgradeBtn.set({ visible: canRise, label: Language.getString(grade > 0 ? "public088" : "public012") });
    showRedPoint(upgradeBtn, canRise);
    // Text and button share one spot: the text shows only when there is a threshold and the rule
    // cannot rise yet.
    conditionTxt.visible = need > 0 && !canRise;
    const progress = Language.getString("familycollege11", have, need);
    // Having exactly as much as needed counts as reached: with 500 of 500, need > have is false
    // and the gain colour is used.
    const color = cssColor(need > have ? colors.warning : colors.gain);
    // Each rule has a sentence of its own, found by sonType, which takes the colour and the number
    // needed as its arguments.
    const words = Language.getString(`ff_38_${row.sonType}`, cssColor(colors.gain), need);
    conditionTxt.richText = withFairyWanted(`${words}<font color='${color}'>${progress}</font>`, Fairy.GodRules);
  }

  private __upgradeHandler(): void {
    const { row } = this;
    if (!row || !this.guard.accept()) return;
    // Checked again at the tap, since the button may have been drawn from older state; if the rule
    // cannot rise, a notice appears and no request is sent.
    if (growthChecks.checkOneFFGodRuleRp(row)) FindFairyMsgProxy.godRuleUpgrade(GrowthOp.Raise, row.sonType);
    else showTip("public113");
  }

  private __attrBtnHandler(): void {
    App.sound.playEff(SoundIds.click_3);
    if (this.row) App.ui.popup(UIConst.FIND_FAIRY_PRI, FindFairyGodRuleAttrPop, null, this.row.sonType);
  }
}
