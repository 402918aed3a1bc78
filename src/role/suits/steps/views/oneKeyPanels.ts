/*
 * Shows a model, a rule and one button that raises many parts in a single request. The shared
 * panel does the drawing, the red point and the tap, and asks an action object for what differs
 * between stepping up and casting. Step events redraw the rule, and a tap fetches the list again
 * before anything is sent.
 */
import { showTip } from "@/core/common/notices";
import { GoodsMsgProxy } from "@/core/goods/GoodsMsgProxy";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { footer, hint, primaryButton } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { EquipMsgProxy } from "../../EquipMsgProxy";
import { STEP_EVENTS } from "../../redPoints";
import { suitFigureStand, suitPanel } from "../../views/suitStage";
import type { StepSuit } from "../StepSuit";
import { FAMILY_LOOKS } from "./familyLooks";

const oneKeyPanelSkin = skin("OneKeyPanel", () => {
  const { stand, figure } = suitFigureStand();
  const ruleTxt = hint({ textAlign: "center" });
  const oneKeyBtn = primaryButton();
  return { root: suitPanel([stand], [ruleTxt, footer(oneKeyBtn)]), parts: { figure, ruleTxt, oneKeyBtn } };
});

/**
 * What sets one panel apart from another. The list is a function, not a value, so that the red
 * point and each tap work from the state of that moment rather than from when the panel was built.
 */
interface OneKeyAction {
  figure: string;
  /** Text keys. */
  label: string;
  rule: string;
  list(): number[];
  send(list: number[]): void;
  /** Whether every part is at the top. */
  isDone(): boolean;
  /** A text key that says why the list is empty, where it is not for want of material. */
  excuse?(): string | undefined;
}

/** A figure in the suit, and the button that raises every part that can be raised. */
abstract class OneKeyPanel extends BaseUI<PartsOf<typeof oneKeyPanelSkin>> {
  private readonly guard = new TapGuard();

  constructor(
    id: string,
    private readonly action: OneKeyAction,
  ) {
    // The action field is assigned only once this call has returned, so initData, which reads it,
    // must not run from within the base constructor.
    super(id, oneKeyPanelSkin);
    this.parts.figure.updatePart(action.figure, AvatarConsts.PART_BODY);
    this.parts.oneKeyBtn.label = Language.getString(action.label);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.oneKeyBtn, this.raiseAll);
    // The dot and the tap ask the same list, so a lit dot means that a tap finds parts to send.
    bindRedPoint(this.parts.oneKeyBtn, () => this.action.list().length > 0, STEP_EVENTS);
    this.refreshOn(STEP_EVENTS, this.showRule);
  }

  protected override initData(): void {
    this.showRule();
  }

  private showRule(): void {
    // isDone is taken off its object and so called without a "this"; the actions therefore give it
    // as an arrow function.
    const { rule, isDone } = this.action;
    this.parts.ruleTxt.text = Language.getString(isDone() ? "godsuit69" : rule);
  }

  private raiseAll(): void {
    const list = this.action.list();
    // An empty list only brings a tip: the action's excuse if it has one, else the general text.
    // It never reaches the guard, so such a tap does not count against the next one.
    if (list.length === 0) showTip(this.action.excuse?.() ?? "revelry09");
    else if (this.guard.accept()) {
      this.action.send(list);
      showTip("fashion28");
    }
  }
}

export class GodSuitEquipView extends OneKeyPanel {
  constructor(suit: StepSuit) {
    super("GodSuitEquipView", {
      figure: FAMILY_LOOKS[suit.family.key].stepFigure,
      label: "store088",
      rule: "godsuit_step_rule",
      list: () => suit.getAllStepTypeVec(),
      send: GoodsMsgProxy.sendCompseEquipVec,
      isDone: () => suit.isAtTopStep,
    });
  }
}

export class GodSuitCastView extends OneKeyPanel {
  constructor({ family, cast }: StepSuit) {
    const { castFigure, castLabel, allCastTip } = FAMILY_LOOKS[family.key];
    super("GodSuitCastView", {
      figure: castFigure,
      label: castLabel,
      rule: "godsuit_cast_rule",
      list: () => cast.oneKeyList(),
      send: (subs) => EquipMsgProxy.castParts(cast.type, subs),
      // The god family has no allCastTip, so there an empty list gives the general tip even when
      // everything is at the top.
      isDone: () => cast.isAllMax,
      excuse: () => (cast.isAllMax ? allCastTip : undefined),
    });
  }
}
