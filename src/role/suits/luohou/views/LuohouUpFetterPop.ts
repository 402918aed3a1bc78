/*
 * Shows the fetter of one line, its present bonus against that of the next grade, and sends the
 * request to raise it. `preData` picks the suit, `initData` redraws from it on the line events,
 * and `raise` asks the suit again at the tap. The grade is not changed here; a later redraw picks
 * it up from the suit.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { type PartsOf, skin } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { popGroup } from "@/widgets/frame/PopGroup";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import { bodyText, footer, heading, insetPanel, primaryButton } from "@/widgets/theme";
import { EquipMsgProxy } from "../../EquipMsgProxy";
import { NewGodSuitOp } from "../../protocol";
import { LINE_EVENTS } from "../../redPoints";
import { Line } from "../lines";
import { fetterGoalText } from "./fetterGoalText";

const fetterPopSkin = skin("LuohouUpFetterPop", () => {
  const gradeTxt = heading({ textAlign: "center" });
  const attrs = attrComparison();
  const goalTxt = bodyText({ textAlign: "center" });
  const upBtn = primaryButton();
  const frameGroup = popGroup("godsuit_fetter", insetPanel(gradeTxt, attrs), goalTxt, footer(upBtn));
  return { root: frameGroup, parts: { frameGroup, gradeTxt, attrs, goalTxt, upBtn } };
});

/** Raises a line's fetter, which costs nothing once all its parts are upgraded far enough. */
export class LuohouUpFetterPop extends BasePopFrame<PartsOf<typeof fetterPopSkin>> {
  private readonly guard = new TapGuard();
  private suit = App.equip.line(Line.Luohou);

  constructor() {
    super("LuohouUpFetterPop", fetterPopSkin);
  }

  /**
   * Until `initFinish` is set, the new suit is only stored and nothing is drawn.
   */
  override preData(line: Line): void {
    this.suit = App.equip.line(line);
    if (this.initFinish) this.initData();
  }

  protected override initEvent(): void {
    this.onTap(this.parts.upBtn, this.raise);
    this.refreshOn(LINE_EVENTS, this.initData);
  }

  protected override initData(): void {
    const { gradeTxt, attrs, goalTxt, upBtn } = this.parts;
    const { fetterGrade: grade, fetterGoal: goal, canRaiseFetter } = this.suit;
    gradeTxt.richText = Language.getString(goal ? "godsuit_next_grade" : "godsuit_top_grade", grade, grade + 1);
    // Without a goal there is no next grade to compare with. At grade 2 with a goal, the
    // comparison is with grade 3.
    attrs.compare(this.suit.fetterAttrs(), goal && this.suit.fetterAttrs(grade + 1));
    goalTxt.richText = fetterGoalText(this.suit);
    // A goal that is not yet met leaves the button enabled, so that a tap can explain itself
    // through the tip in `raise`.
    upBtn.set({ enabled: goal !== undefined, label: Language.getString(grade > 0 ? "public088" : "godsuit_activate") });
    showRedPoint(upBtn, canRaiseFetter);
  }

  private raise(): void {
    if (!this.suit.canRaiseFetter) showTip("godsuit_fetter_short");
    else if (this.guard.accept()) {
      // The effect goes by the grade before the raise: `jihuo` from 0, `jinjie` from 1 up.
      SuccessTips.playEffect(this.suit.fetterGrade > 0 ? SuccessTips.jinjie : SuccessTips.jihuo);
      EquipMsgProxy.reqNewGodSuitInfo(NewGodSuitOp.RaiseFetter, this.suit.line);
    }
  }
}
