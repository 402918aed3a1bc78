/*
 * Runs the main big skill screen: it shows the skill in use, feeds the shared grade once or in a
 * run, and opens the pop-ups for attributes, pills, stars and fight slots. Taps send requests
 * through `SkillMsgProxy`; the big skill events then lead back to `updateView`, which redraws
 * everything from `App`. The one-key run is driven by the upgrade event, which asks it to go on.
 * `shownGrade` remembers the last grade drawn, so that a rise can be told from a plain redraw.
 */
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { actOn } from "@/advance/shared/views/actOn";
import { OneKeyRun } from "@/advance/shared/views/OneKeyRun";
import { SkillMsgProxy } from "@/battle/skills/SkillMsgProxy";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { EffectData } from "@/widgets/effects/EffectData";
import { OpenFeaturesView } from "../../../unveiling/OpenFeaturesView";
import { FIRST_BIG_SKILL, SkillSwitch } from "../../protocol";
import { skillChecks } from "../../redPoints";
import { bigSkillRow } from "../../rules/BigSkillRules";
import { BIG_SKILL_EVENTS } from "../../skillEvents";
import { playSkill } from "../playSkill";
import { popOnSkills } from "../popOnSkills";
import { BigSkillAttrPop } from "./BigSkillAttrPop";
import { BigSkillFightPop } from "./BigSkillFightPop";
import { BigSkillSwallowPop } from "./BigSkillSwallowPop";
import { BigSkillUpStarPop } from "./BigSkillUpStarPop";
import { type BigSkillParts, bigSkillSkin } from "./BigSkillView.skin";
import { bigSkillAt } from "./bigSkillAt";

const STAGE_LOOK = { look: { part: "b" } } as const;
/** The middle of the seal over the figure. */
const SEAL = { x: 250, y: 230 };

/** The big skill in use, and the grade that all of them share. */
export class BigSkillView extends BaseUI<BigSkillParts> {
  /**
   * Field initialisers run after `super()` returns, so `parts` is there to hand over the button.
   */
  private readonly oneKeyRun = new OneKeyRun(this, this.parts.onekeyBtn, {
    // The `true` given to `feed` matches the `true` sent with the request; the plain upgrade
    // button uses `false` in both places. Changing one without the other would check a different
    // feed from the one asked for.
    verdict: () => App.skillGrowth.big.feed(true),
    send: () => SkillMsgProxy.bigSkillGrade(FIRST_BIG_SKILL, true),
    switched: () => this.updateView(),
  });
  /**
   * Undefined until the first draw, which keeps the screen from flashing a rise when it opens.
   */
  private shownGrade: number | undefined;

  constructor() {
    super("BigSkillView", bigSkillSkin);
  }

  protected override initEvent(): void {
    const { attrBtn, pillBtn, starBtn, fightBtn, playBtn, upgradeBtn, onekeyBtn } = this.parts;
    this.onTap(attrBtn, () => popOnSkills(BigSkillAttrPop));
    this.onTap(pillBtn, () => popOnSkills(BigSkillSwallowPop));
    this.onTap(starBtn, () => popOnSkills(BigSkillUpStarPop));
    this.onTap(fightBtn, () => popOnSkills(BigSkillFightPop));
    this.onTap(playBtn, () => {
      // Looked up at the tap and not when binding, as the skill in use can change while the screen
      // is open.
      const skill = bigSkillRow(this.shown);
      if (skill) playSkill(bigSkillAt(skill), this.parts.stage, [playBtn]);
    });
    this.onTap(upgradeBtn, () => {
      actOn(App.skillGrowth.big.feed(false), () => SkillMsgProxy.bigSkillGrade(FIRST_BIG_SKILL, false));
    });
    this.onTap(onekeyBtn, () => this.oneKeyRun.toggle());
    this.refreshOn(BIG_SKILL_EVENTS, this.updateView);
    this.addGevent(GEvent.BIG_SKILL_UPGRADE, () => this.oneKeyRun.goOn());
    // Undoes the hiding that `initData` does while the book is sealed.
    this.addGevent(GEvent.AVATAR_SHOW, () => {
      this.parts.figure.visible = this.parts.playBtn.visible = true;
    });
  }

  protected override initData(): void {
    // A true status means that the feature is still sealed: figure and play button hide, and the
    // seal takes their place on the stage.
    const isSealed = App.openfeatures.getStatus(SkillSwitch.Book);
    const { stage, figure, playBtn } = this.parts;
    figure.visible = playBtn.visible = !isSealed;
    if (isSealed) {
      const seal = new OpenFeaturesView().show(SkillSwitch.Book, SEAL.x, SEAL.y, Language.getString("skill_tab_big"));
      stage.addChild(seal);
    }
    this.updateView();
  }

  private get shown(): number {
    // `||` and not `??`, because `getCurrIll` may give 0 for no skill in use, and that too has to
    // fall back to the first.
    return App.skill.getCurrIll() || FIRST_BIG_SKILL;
  }

  private updateView(): void {
    const { parts, shown } = this;
    const { big } = App.skillGrowth;
    const row = bigSkillRow(shown);
    if (!row) return;
    const star = App.skill.getBigSkillCurrStar(shown);
    const progress = big.progress();
    const grade = big.getBigSkillCurrGrade();
    // Compared before `shownGrade` is overwritten. Going from 3 to 4 plays the burst; a redraw at
    // 4 does not.
    if (this.shownGrade !== undefined && grade > this.shownGrade) this.playUpgrade();
    this.shownGrade = grade;
    parts.figure.show(STAGE_LOOK, row);
    parts.namePlate.show(row);
    parts.starView.currStar = star;
    parts.power.update(powerOf(sumAttrs(big.attrs())));
    parts.gradeLab.text = Language.getString("public119", grade);
    parts.descLab.richText = TemplateManager.getSkillTempById(bigSkillAt(row))?.desc ?? "";
    // An undefined progress stands for the last grade: the upgrade controls give way to the stamp,
    // and the bar is left as it was.
    parts.upgradeGroup.visible = progress !== undefined;
    parts.maxLab.visible = progress === undefined;
    if (progress) parts.proBar.set({ maximum: progress.span, value: progress.exp });
    parts.cost.cost = big.foodCost();
    showRedPoint(parts.upgradeBtn, big.feed(false).ok);
    parts.onekeyBtn.label = Language.getString(this.oneKeyRun.on ? "6" : "public089");
    // No dot while the run is on, since the button then serves to stop it. The label changes with
    // the same flag, which is why `switched` redraws the view.
    showRedPoint(parts.onekeyBtn, !this.oneKeyRun.on && big.reachesNextGrade());
    showRedPoint(parts.starBtn, skillChecks.checkBigSkillEnterRed());
    showRedPoint(parts.pillBtn, skillChecks.checkBigSkillPillPoint());
  }

  /** The next grade flashes up over the figure. */
  private playUpgrade(): void {
    const { figure } = this.parts;
    const burst = App.uiEffFactory.getBurst(EffectData.QIANGHUA, figure.width / 2, figure.height / 2);
    // Kept out of the layout so that the burst does not shift or resize what the figure holds.
    figure.addChild(burst).includeInLayout = false;
  }
}
