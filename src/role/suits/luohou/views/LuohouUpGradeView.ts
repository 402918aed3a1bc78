/*
 * Shows the fetter bonus of a line and leads to raising its parts and fetter. The one-key button
 * upgrades parts by a single request for the whole line, while the fetter is raised in its own
 * pop-up, which two places open. The suit is given at construction, and `updateView` reads the
 * current grade and goal from it.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import type { PartsOf } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { EquipMsgProxy } from "../../EquipMsgProxy";
import { NewGodSuitOp } from "../../protocol";
import { LINE_EVENTS, suitChecks } from "../../redPoints";
import { fetterIcon, suitPicture } from "../../suitArt";
import type { SuitLine } from "../SuitLine";
import { LuohouUgAttrPop } from "./attrPops";
import { fetterGoalText } from "./fetterGoalText";
import { LinePage } from "./LinePage";
import { upgradeSkin } from "./LinePage.skin";
import { SlotType } from "./LuohouGirdItem";
import { LuohouUpFetterPop } from "./LuohouUpFetterPop";
import { screenOf } from "./screenOf";

/** The upgrade grades of a line's parts, and its fetter. */
export class LuohouUpGradeView extends LinePage<PartsOf<typeof upgradeSkin>> {
  constructor(suit: SuitLine, id = "LuohouUpGradeView") {
    super(id, upgradeSkin, suit, SlotType.Upgrade);
  }

  protected override initEvent(): void {
    const { oneKeyBtn, upStepBtn, bonusGroup, attrBtn } = this.parts;
    const { line } = this.suit;
    this.onTap(oneKeyBtn, this.upgradeAll);
    for (const way of [upStepBtn, bonusGroup]) {
      this.onTap(way, () => App.ui.popup(screenOf(line), LuohouUpFetterPop, null, line));
    }
    this.onTap(attrBtn, () => App.ui.popup(screenOf(line), LuohouUgAttrPop, null, line));
    // The dot and `upgradeAll` both ask `nextToUpgrade`, so it shows when a tap has something to
    // raise.
    bindRedPoint(oneKeyBtn, () => suitChecks.checkNGSuitUpGradeOneKeyRP(line), LINE_EVENTS);
    bindRedPoint(upStepBtn, () => suitChecks.checkNGSuitFetterUpGradeRP(line), LINE_EVENTS);
  }

  protected updateView(): void {
    const { suit } = this;
    this.showBonus({
      name: suit.upgradeRow?.name,
      icon: suitPicture(fetterIcon(suit.line)),
      grade: suit.fetterGrade,
      attrsAt: (grade) => suit.fetterAttrs(grade),
    });
    this.parts.proTxt.richText = fetterGoalText(suit);
  }

  /**
   * With no part to upgrade, the tip tells apart a line whose upgrades are all at the top from one
   * that cannot go on now. The guard is asked only after that, so a refused tap never reaches it.
   */
  private upgradeAll(): void {
    if (!this.suit.nextToUpgrade()) showTip(this.suit.areUpgradesMax ? "godsuit69" : "revelry09");
    else if (this.guard.accept()) {
      SuccessTips.playEffect(SuccessTips.qianghua);
      EquipMsgProxy.reqNewGodSuitInfo(NewGodSuitOp.UpgradeAll, this.suit.line);
    }
  }
}
