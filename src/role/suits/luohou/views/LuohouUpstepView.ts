/*
 * Runs the step page of a line: it dresses the line in better pieces, requests the raise of the
 * suit skill, and opens the composing, skill, attribute and harmony screens. `updateView` redraws
 * the bonus, harmony button, skill button and progress text together from the suit. The red dots
 * are bound apart from it, with checks of their own on the line events.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { GATE_EVENTS, isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { addLightRing } from "@/widgets/effects/addLightRing";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { EquipMsgProxy } from "../../EquipMsgProxy";
import { NewGodSuitOp, SuitSwitch } from "../../protocol";
import { LINE_EVENTS, suitChecks } from "../../redPoints";
import { skillIcon } from "../../suitArt";
import { goalColor } from "../../views/attrText";
import { bindPackButton } from "../../views/bindPackButton";
import { getGoodsStarByGrade, Line, packLineOf } from "../lines";
import type { SuitLine } from "../SuitLine";
import { LuohouAttrPop } from "./attrPops";
import { LinePage } from "./LinePage";
import { upstepSkin } from "./LinePage.skin";
import { LineSkillPop } from "./LineSkillPop";
import { LuohouComposePop } from "./LuohouComposePop";
import { SlotType } from "./LuohouGirdItem";
import { screenOf } from "./screenOf";

/** Dresses a line in its best pieces, and raises its suit skill once every part is ready. */
export class LuohouUpstepView extends LinePage<PartsOf<typeof upstepSkin>> {
  constructor(suit: SuitLine) {
    super("LuohouUpstepView", upstepSkin, suit, SlotType.Step);
  }

  protected override initEvent(): void {
    const { oneKeyBtn, skillBtn, bonusGroup, composeBtn, giftBtn, harmonyBtn, attrBtn } = this.parts;
    const { line } = this.suit;
    this.onTap(oneKeyBtn, this.wearBest);
    this.onTap(skillBtn, this.raiseSkill);
    this.onTap(bonusGroup, () => App.ui.popup(screenOf(line), LineSkillPop, null, this.suit));
    this.onTap(composeBtn, () => App.ui.popup(screenOf(line), LuohouComposePop, null, line));
    this.onTap(harmonyBtn, () => SwitchHelps.openHarmonyEquip());
    this.onTap(attrBtn, () => App.ui.popup(screenOf(line), LuohouAttrPop, null, line));
    bindPackButton(giftBtn, packLineOf(line));
    addLightRing(giftBtn);
    // The harmony button depends on a switch, so a gate change has to redraw the page too.
    this.refreshOn(GATE_EVENTS, this.updateView);
    bindRedPoint(oneKeyBtn, () => suitChecks.checkNGSuitBagRp(line), LINE_EVENTS);
    // The second check holds only when nothing can be composed: a full bag then still marks the
    // button while the line has upgrades left.
    const hasSpares = () => suitChecks.checkNGSuitCompoundRedPoint(line) || suitChecks.checkNGSuitBagFull(line);
    bindRedPoint(composeBtn, hasSpares, LINE_EVENTS);
    // This dot speaks for the harmony line, not for the line of this page.
    bindRedPoint(harmonyBtn, () => suitChecks.checkNGodSuitRP(Line.Harmony), LINE_EVENTS);
  }

  protected updateView(): void {
    const { suit } = this;
    this.showBonus({
      name: suit.suitRow?.name,
      icon: skillIcon(suit.line),
      grade: suit.skillGrade,
      attrsAt: (grade) => suit.skillAttrs(grade),
    });
    // On the harmony line itself the button would lead to the line already open.
    this.parts.harmonyBtn.visible = suit.line !== Line.Harmony && isopen(SuitSwitch.Harmony, false);
    this.showUpgradeEff();
    this.updatePro();
  }

  private showUpgradeEff(): void {
    const { skillGrade, line } = this.suit;
    const word = skillGrade > 0 ? SuccessTips.jinjie : SuccessTips.jihuo;
    // The word is there only while the skill can be raised; `undefined` takes it away again.
    this.parts.skillBtn.word = suitChecks.checkNGodSuitSkillUpgradeRp(line) ? word : undefined;
  }

  private updatePro(): void {
    const { skillGrade, isSkillMax, parts } = this.suit;
    const ready = this.suit.getCurrPro();
    // With skill grade 2 and 4 of 6 parts ready, the text gets the star of grade 3, the colour for
    // an unmet goal, 4 and 6.
    const goal = [getGoodsStarByGrade(skillGrade + 1), goalColor(ready >= parts.length), ready, parts.length];
    this.parts.proTxt.richText = isSkillMax
      ? ""
      : Language.getString(skillGrade > 0 ? "godsuit71" : "godsuit72", ...goal);
  }

  private wearBest(): void {
    // The button still looks for better pieces at the top skill grade, though its dot is off
    // there.
    const moves = this.suit.getNGsuitChangeListBySub();
    if (moves.length === 0) showTip("godsuit_no_better");
    else if (this.guard.accept()) GoodsMsgProxy.movieItemBatch(moves);
  }

  private raiseSkill(): void {
    if (!this.guard.accept()) return;
    // The grade before the raise decides: `jihuo` marks the step from 0, and a later one plays
    // `jinjie`.
    SuccessTips.playEffect(this.suit.skillGrade > 0 ? SuccessTips.jinjie : SuccessTips.jihuo);
    EquipMsgProxy.reqNewGodSuitInfo(NewGodSuitOp.RaiseSkill, this.suit.line);
  }
}
