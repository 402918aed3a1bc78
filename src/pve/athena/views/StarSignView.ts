/*
 * Lists the star signs under a panel for the skill they give together. Both kinds of raise go out
 * through `AthenaMsgProxy.raiseStarSign`, told apart by their `StarSignOp`. The view refreshes the
 * panel and the rows refresh themselves, all from the steps held in `App.godsplane`.
 */
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, list, type PartsOf, scroller, skin } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { iconView } from "@/widgets/items/BaseIconView";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { costLine } from "@/widgets/kit/CostLine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, heading, page, rowPlate, smallPrimaryButton, spacing, stamp } from "@/widgets/theme";
import { PlaneTrack, StarSignOp } from "../../godsPlane/protocol";
import { signNeed, skillNeed, starSigns } from "../../godsPlane/rules/starSigns";
import { AthenaMsgProxy } from "../AthenaMsgProxy";
import { athenaArt } from "../athenaArt";
import { canRaiseSign, canRaiseSignSkill, signCost } from "../starSignVerdicts";
import { TalentPanel } from "./TalentPanel";

const itemSkin = skin("StarSignItem", () => {
  const signImg = iconView({ width: 66, height: 66 });
  const nameTxt = heading();
  const needTxt = caption();
  const cost = costLine();
  const upBtn = smallPrimaryButton("public088");
  const maxImg = stamp("public014", "jade");
  const words = column({ flex: 1, gap: spacing.xs }, nameTxt, needTxt);
  const root = rowPlate({ gap: spacing.md }, signImg, words, column({ align: "center" }, cost, upBtn, maxImg));
  return { root, parts: { signImg, nameTxt, needTxt, cost, upBtn, maxImg } };
});

/** A star sign, which rises with the model that it stands over. */
class StarSignItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof itemSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    this.refreshOn([GEvent.STARSIGN_INFO, ...HELD_COUNT_EVENTS]);
    // The guard is asked first, so a tap that it turns down neither checks nor sends anything. The
    // verdict is then worked out from the row's present data, not from the last drawing.
    this.onTap(this.parts.upBtn, () => this.guard.accept() && actOn(canRaiseSign(this.data), () => this.raise()));
  }

  private raise(): void {
    const sign = this.data?.sonType ?? 0;
    // Read before the request goes out, while the step is still the old one. A sign at 0 plays
    // `jihuo`, and one at 1 or more plays `jinjie`.
    const isFirst = App.godsplane.getStarSignStepByStype(sign) === 0;
    SuccessTips.playEffect(isFirst ? SuccessTips.jihuo : SuccessTips.jinjie);
    AthenaMsgProxy.raiseStarSign(StarSignOp.Sign, sign);
  }

  protected override dataChanged(sign: UpgradeTemp): void {
    const { signImg, nameTxt, needTxt, cost, upBtn, maxImg } = this.parts;
    const step = App.godsplane.getStarSignStepByStype(sign.sonType);
    // `undefined` means that there is no further step. The need text is then empty, the cost and
    // the button are hidden, and the stamp takes their place.
    const next = signNeed(sign, step);
    signImg.source = athenaArt.sign(sign.sonType);
    nameTxt.text = Language.getString("star_sign_name", sign.name ?? "", step);
    needTxt.text = next
      ? Language.getString(next.isAwake ? "star_sign_awake" : "star_sign_star", next.model?.name ?? "", next.need)
      : "";
    cost.set({ cost: signCost(sign), visible: next !== undefined });
    upBtn.visible = next !== undefined;
    maxImg.visible = next === undefined;
    // Uses the same check as the tap, so the red dot and the button follow one rule.
    showRedPoint(upBtn, canRaiseSign(sign).ok);
  }
}

const viewSkin = skin("StarSignView", () => {
  // The panel knows nothing of star signs: it gets the talent to show and the action to run, and
  // `updateView` passes it the verdict and the goal.
  const skillGroup = new TalentPanel(PlaneTrack.StarSignSkill, () => AthenaMsgProxy.raiseStarSign(StarSignOp.Skill, 1));
  const signList = list({ renderer: StarSignItem, gap: spacing.sm });
  return {
    root: page({ gap: spacing.sm }, skillGroup, scroller({ flex: 1 }, signList)),
    parts: { skillGroup, signList },
  };
});

/** The star signs, and the skill that they give together. */
export class StarSignView extends BaseUI<PartsOf<typeof viewSkin>> {
  constructor() {
    super("StarSignView", viewSkin);
  }

  protected override initEvent(): void {
    // Renews only the skill panel. The rows have their own listeners, which also cover the events
    // for held items.
    this.refreshOn([GEvent.STARSIGN_INFO, GEvent.ATHENAFAVORINFO], this.updateView);
  }

  protected override initData(): void {
    // Set once, because the rows read their steps anew when they are drawn. The list needs no new
    // items after a raise.
    this.parts.signList.items = starSigns();
    this.updateView();
  }

  private updateView(): void {
    const { godsplane } = App;
    // What the next skill step needs depends on the present one. With 12 steps over all signs and
    // a need of 20, the text is given 12 and 20.
    const need = skillNeed(godsplane.getStarSignSkillStep());
    const goal = Language.getString("star_skill_progress", godsplane.getStarSignAllStep(), need);
    this.parts.skillGroup.show(canRaiseSignSkill(), goal);
  }
}
