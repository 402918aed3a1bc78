/*
 * Draws one monkey of the list with a single button for whatever it can do next. dataChanged
 * derives the row from App.dd, with stepOfMonkey giving the price, the label and whether there is
 * a button at all. The tap asks stepOfMonkey again and sends its op. The answer comes as
 * DEMON_DISPLAY_SIXTH, which releases the guard and redraws, and the watch then compares the new
 * state with the last one to celebrate a rise.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { Language } from "@/core/text/Language";
import { ColumnLayout, column, group, image, type PartsOf, row, skin } from "@/engine";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { costLine } from "@/widgets/kit/CostLine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BaseListTween } from "@/widgets/lists/BaseListTween";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { fightView } from "@/widgets/numbers/FightView";
import { FightViewRollingPlugin } from "@/widgets/numbers/FightViewRollingPlugin";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, linkButton, ONE_LINE, rowPlate, smallPrimaryButton, spacing, stamp } from "@/widgets/theme";
import { DemonDisplayMsgProxy } from "../../DemonDisplayMsgProxy";
import { demonArt } from "../../demonArt";
import { isStillOn } from "../../isStillOn";
import { GrowthOp } from "../../protocol";
import { GrowthWatch } from "../GrowthWatch";
import { nextMonkey, stepOfMonkey } from "../redPoints";
import { TOP_STARS } from "../rules";
import { DemonDispalyMonkeyActSkillTips } from "./DemonDispalyMonkeyActSkillTips";

const PORTRAIT = { width: 104, height: 132 };
const ANSWER_MS = 5000;
/**
 * Labels for the three steps that monkeyStep can give. The steps of magical powers are left out,
 * hence Partial.
 */
const ACTIONS: Partial<Record<GrowthOp, string>> = {
  [GrowthOp.Activate]: "public153",
  [GrowthOp.Grade]: "dd_grade_up",
  [GrowthOp.Star]: "public086",
};

const itemSkin = skin("DemonDispalyMonkeyItem", () => {
  const iconView = image(PORTRAIT);
  const typeImg = qualityBadge({ left: 4, top: 4 });
  const nameLab = qualityLabel(ONE_LINE);
  const gradeLab = caption(ONE_LINE);
  const starView = generalStarView({ maxStar: TOP_STARS, star_width: 24, star_height: 24 });
  const power = fightView();
  const skillBtn1 = linkButton("dd_skill");
  // A star also takes jade, for which there is no room beside the food.
  const cost = costLine({ layout: new ColumnLayout({ gap: 2, align: "center" }) });
  const upBtn = smallPrimaryButton();
  const maxImg = stamp("public014");
  const mainGroup = rowPlate(
    row(
      { flex: 1, gap: spacing.md },
      group(iconView, typeImg),
      column(
        { flex: 1, gap: 6 },
        row({ gap: spacing.sm }, nameLab, gradeLab),
        row(starView),
        group({ height: 48 }, power),
      ),
      column({ width: 130, gap: spacing.sm, align: "center" }, skillBtn1, cost, upBtn, maxImg),
    ),
  );
  return {
    root: mainGroup,
    parts: { mainGroup, iconView, typeImg, nameLab, gradeLab, starView, power, skillBtn1, cost, upBtn, maxImg },
  };
});

/** A monkey. One button activates it, feeds it, and gives it a star as soon as one is due. */
export class DemonDispalyMonkeyItem extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof itemSkin>> {
  private readonly watch = new GrowthWatch();
  private readonly rolling = new FightViewRollingPlugin();
  private readonly motion = new BaseListTween(4);
  /** Until the server has answered. */
  private readonly guard = new TapGuard(ANSWER_MS);
  /**
   * The cap shown last, or 0 before the first draw.
   */
  private curCap = 0;

  constructor() {
    super(itemSkin);
  }

  protected override initEvent(): void {
    const { cost, upBtn, skillBtn1 } = this.parts;
    cost.bind(upBtn, () => {
      // Taken at the tap and not kept from the last draw, so the op fits the state that App.dd
      // holds now.
      const step = this.data && stepOfMonkey(this.data);
      // accept stands last, so that a tap without a step, or after the end, leaves the guard free
      // for the next one.
      if (step && isStillOn() && this.guard.accept())
        DemonDisplayMsgProxy.requestMonkeyData(step.op, this.data?.sonType ?? 0);
    });
    this.onTap(skillBtn1, () => {
      // The row goes along as the argument that the popup's describe receives.
      if (this.data) App.ui.popup("DemonDispalySixthFrame", DemonDispalyMonkeyActSkillTips, null, this.data);
    });
    this.addGevent(GEvent.DEMON_DISPLAY_SIXTH, () => {
      // Each item hears this event, whichever monkey has grown, so they are all released and drawn
      // again together.
      this.guard.release();
      this.redraw();
    });
  }

  protected override dataChanged(monkey: UpgradeTemp): void {
    const { iconView, typeImg, nameLab, gradeLab, starView, cost, upBtn, maxImg } = this.parts;
    const { sonType, name = "", qua = 0 } = monkey;
    const { dd } = App;
    const [grade, star] = [dd.getMonkeyGrade(sonType), dd.getMonkeystarGrade(sonType)];
    const isActive = dd.getMonkeyActiveStatue(sonType);
    // With a maxgrade of 250 and no star, grade 47 asks for 1 + 4 = 5 food. At grade 50 the first
    // star is due, and the step becomes a star for 20 food and 30 points.
    const step = stepOfMonkey(monkey);
    iconView.set({ source: demonArt.monkey(sonType), alpha: isActive ? 1 : 0.6 });
    typeImg.show(qua);
    nameLab.set({ text: name, quality: qua });
    gradeLab.text = Language.getString("public105", grade);
    starView.currStar = star;
    cost.set({ cost: step?.cost, visible: step !== undefined });
    // Without a step the label falls back to that of a grade, but the button is hidden then.
    upBtn.set({ label: Language.getString(ACTIONS[step?.op ?? GrowthOp.Grade] ?? ""), visible: step !== undefined });
    // No step is left once the grade has reached maxgrade and no star is due. The stamp then
    // stands in for price and button.
    maxImg.visible = step === undefined;
    this.showPower(dd.getMonkeyCap(sonType));
    // look has to run on each draw, because it also stores the state for the next comparison. The
    // first draw has nothing to compare with and does not flash.
    if (this.watch.look({ isActive, star, grade })) goldFlash(iconView);
    this.motion.registerTarget(this, this.itemIndex);
    this.motion.enterTween();
    // Leads the guide to the first monkey that can be paid for. The rows are compared by identity,
    // so the list must hold the very objects that monkeyRows gives, not copies.
    if (monkey === nextMonkey()) App.guide.execute(GuideView.DemonCard, 2, upBtn);
  }

  private showPower(power: number): void {
    // From 300 to 340 the number rolls. With nothing but 0 to start from, it is set at once.
    if (this.curCap) this.rolling.play(this.parts.power, this.curCap, power);
    else this.parts.power.update(power);
    this.curCap = power;
  }
}
