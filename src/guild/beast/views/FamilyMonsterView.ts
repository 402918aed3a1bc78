/*
 * Shows the guild's beast with its stage, power and progress ball, and below it the guild tasks
 * that feed it. Opening fills the parts from App.family and App.task; afterwards FAMILY_INFO
 * refreshes the beast, TASK_FAMILY_UPDATE the list, FAMILY_TASK the flight of goods and HEARTBEAT
 * the egg's countdown. Round buttons lead to popups and ranks, while a tap on the ball either
 * tells why the beast can't go up or sends the request. The view never raises the stage itself; it
 * draws what the family data says.
 */
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { bindRedPoint, showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { sequence } from "@/core/utils/lists";
import { inPercent } from "@/core/utils/shares";
import { CENTER, column, FILL, group, type PartsOf, skin } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskEntry } from "@/guide/task/taskEntry";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { BubbleEffect } from "@/widgets/effects/BubbleEffect";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { slideFromSide } from "@/widgets/effects/slideFromSide";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { flyGoods } from "@/widgets/flying/GoodsFlight";
import { claimList } from "@/widgets/kit/ClaimList";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { centredPower } from "@/widgets/numbers/FightView";
import { caption, clock, frameMetrics, outlinedText, redDot, roundButton, spacing, themeImage } from "@/widgets/theme";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { Position } from "../../model/positions";
import { GuildOp } from "../../model/protocol";
import { beastArt } from "../beastArt";
import { BEAST_EVENTS, beastChecks } from "../redPoints";
import { BEAST_EXP, beastRow, godAniCost, isStageDue } from "../rules";
import { experienceLine } from "./experienceLine";
import { FamilyMonsterEggPopUI } from "./FamilyMonsterEggPopUI";
import { FamilyMonsterRewardPop } from "./FamilyMonsterRewardPop";
import { FamilyMonsterSkillTips } from "./FamilyMonsterSkillTips";

/**
 * The ball, its plate and the bubble all take this side, so they are resized together.
 */
const BALL = { side: 92, rim: 6 } as const;
const PADDING = [0, frameMetrics.margin] as const;
/** How much of what a task brings is seen to fly. */
const GRAINS = sequence(4).map(() => ({ tid: BEAST_EXP, count: 1 }));

const beastSkin = skin("FamilyMonsterView", () => {
  const figure = cardFigure({ horizontalCenter: 0, top: 10 });
  const stage = stepView({ horizontalCenter: 0, top: 0 });
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const lightBtn = roundButton(beastArt("skill"), "family_beast_skill");
  const rankBtn = roundButton(beastArt("rank"), "rank_enter");
  const boxBtn = roundButton(beastArt("box"), "family_beast_box");
  const eggBtn = roundButton(beastArt("egg"), "family_beast_egg");
  const weekLab = caption({ width: 72, textAlign: "center" });
  const clockImg = clock({ width: 18, height: 18 });
  const bubble = new BubbleEffect();
  bubble.initData();
  bubble.fit(BALL.side, BALL.rim);
  const percentLab = outlinedText({ ...CENTER, bold: true });
  const ballDot = redDot({ right: 0, top: 0 });
  const ballLight = loopingEffect(CENTER);
  const eggLight = loopingEffect({ horizontalCenter: 0, top: 36 });
  eggBtn.addChild(eggLight);
  const ball = group(
    { width: BALL.side, height: BALL.side, touchThrough: false },
    themeImage("round", { width: BALL.side, height: BALL.side }),
    bubble,
    ballLight,
    percentLab,
    ballDot,
  );
  const expLab = caption();
  const taskList = claimList();
  const leftGroup = column({ left: 0, top: 10, gap: spacing.sm }, lightBtn, rankBtn);
  const rightGroup = column({ right: 0, top: 10, gap: spacing.sm, align: "center" }, boxBtn, eggBtn, clockImg, weekLab);
  const ballGroup = column({ left: 0, bottom: 0, gap: 2, align: "center" }, ball, experienceLine(expLab));
  const view = group({ height: 336 }, figure, stage, power, leftGroup, rightGroup, ballGroup);
  return {
    root: column({ ...FILL, gap: spacing.sm, padding: PADDING }, view, taskList),
    parts: {
      figure,
      stage,
      power,
      lightBtn,
      rankBtn,
      boxBtn,
      eggBtn,
      clockImg,
      weekLab,
      bubble,
      percentLab,
      ballDot,
      ball,
      ballLight,
      eggLight,
      expLab,
      taskList,
      leftGroup,
      rightGroup,
      ballGroup,
    },
  };
});

/** The beast that the guild raises together, and the tasks that feed it. */
export class FamilyMonsterView extends BaseUI<PartsOf<typeof beastSkin>> {
  /** The day's experience from the player's tasks, as far as it has been shown. */
  private gained = App.family.taskInfo.gz;
  private readonly guard = new TapGuard();

  constructor() {
    super("FamilyMonsterView", beastSkin);
  }

  protected override initEvent(): void {
    const { lightBtn, rankBtn, boxBtn, eggBtn, ball } = this.parts;
    const lists = [RankType.family_monster_rank_1, RankType.family_monster_rank_2];
    this.onTap(lightBtn, () => App.ui.popup(null, FamilyMonsterSkillTips, null, App.family));
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank(lists, 1));
    this.onTap(boxBtn, () => App.ui.popup(null, FamilyMonsterRewardPop, null));
    this.onTap(eggBtn, () => App.ui.popup(null, FamilyMonsterEggPopUI, null));
    this.onTap(ball, this.raise);
    actAsButton(ball);
    // These dots follow BEAST_EVENTS by themselves and need no call from the refresh methods
    // below.
    bindRedPoint(boxBtn, beastChecks.checkFamilyAwardRedPoint, BEAST_EVENTS);
    bindRedPoint(eggBtn, beastChecks.checkFamilyEggRedPoint, BEAST_EVENTS);
    bindRanksDot(rankBtn, RankType.family_monster_rank_2);
    this.refreshOn([GEvent.FAMILY_INFO], this.updateView);
    this.refreshOn([GEvent.TASK_FAMILY_UPDATE], this.showTasks);
    this.refreshOn([GEvent.FAMILY_TASK], this.showGain);
    this.refreshOn([QVEvent.HEARTBEAT], this.showWeek);
  }

  /**
   * showGain is left out because gained starts from the total at the moment the view is made, so
   * tasks claimed earlier send nothing flying.
   */
  protected override initData(): void {
    this.updateView();
    this.showTasks();
    this.showWeek();
    if (App.gamesetting.tweenPlay) this.enter();
  }

  private enter(): void {
    const { figure, leftGroup, rightGroup, ballGroup } = this.parts;
    TweenPlugin.showBtmToTopTween(figure);
    slideFromSide(leftGroup, "left", 0);
    slideFromSide(rightGroup, "right", 0);
    slideFromSide(ballGroup, "left", 1);
  }

  private updateView(): void {
    const { figure, stage, power, bubble, percentLab, ballDot, ballLight, expLab } = this.parts;
    const { sme = 0, fcap = 0 } = App.family.familyInfo;
    const level = App.family.fmaGrade;
    const beast = beastRow();
    stage.updateStep(level);
    // The stage display needs only the level. Everything below needs the beast's row, and without
    // one it keeps what it showed before.
    if (!beast) return;
    figure.show({ look: { part: "b" } }, beast);
    power.update(fcap);
    ballLight.key = isStageDue(level, sme) ? EffectData.TONGYONG : undefined;
    // At the top there is no next stage to measure against, so the ball is simply full and the dot
    // off. Returning here keeps the code below from asking for the cost of a stage beyond
    // maxgrade.
    if (level >= beast.maxgrade) {
      bubble.progress = 100;
      percentLab.text = "100%";
      expLab.text = Language.getString("familymonster05");
      showRedPoint(ballDot, false);
      return;
    }
    // Costs are running totals, as sme is, so the present stage's total is taken off both. With
    // totals of 100 for this stage and 300 for the next, an sme of 150 makes needed 200, fills a
    // quarter of the ball and hands 50 and 200 to the label.
    const from = godAniCost(level, beast);
    const needed = godAniCost(level + 1, beast) - from;
    // Rounding down keeps 199 of 200 at 99, so the words for a full ball wait until the whole cost
    // is there.
    const percent = Math.floor(inPercent(sme - from, needed));
    bubble.progress = percent;
    const nextStep = level > 0 ? "public088" : "public012";
    // From 100 on, words replace the number, and their key depends on whether the beast has
    // reached its first stage. An sme below the present stage's total would give a negative share,
    // which is written as 0%.
    percentLab.text = percent >= 100 ? Language.getString(nextStep) : `${Math.max(0, percent)}%`;
    expLab.text = Language.getString("public022", Math.max(0, sme - from), needed);
    // The light on the ball is for everyone once a stage is due. The dot also asks for the Elder
    // right, because raise() turns other members away.
    showRedPoint(ballDot, isStageDue(level, sme) && App.family.holds(Position.Elder));
  }

  private showTasks(): void {
    const tasks = Object.values(App.task.getTasksByType(TaskType.Guild));
    this.parts.taskList.entries = tasks.map((task) => {
      const entry = taskEntry(task);
      // Placed after the spread so that it replaces any rewards from the entry. The beast's
      // experience is put before the task's own goods as another goods text: a p1 of 20 gives the
      // BEAST_EXP id, a comma, 20, a bar and then the reward.
      return { ...entry, rewards: `${BEAST_EXP},${task.tem?.p1 ?? 0}|${task.tem?.reward ?? ""}` };
    });
  }

  /** What a claimed task has brought flies to the beast. */
  private showGain(): void {
    const { gz } = App.family.taskInfo;
    // Only a rise sends goods flying, and the same GRAINS whatever the amount. Going from 40 to 60
    // starts one flight; a repeated event with 60 starts none.
    if (gz > this.gained) flyGoods(this, GRAINS, this.parts.taskList, this.parts.ball);
    // Stored even when the total falls. After a drop from 80 to 0, a later 20 is compared with 0
    // and flies; against a kept 80 it would not.
    this.gained = gz;
  }

  /**
   * Running on the heartbeat keeps the remaining time moving and lets the egg become due without a
   * family event. Light, clock and caption all hang on the same isDue, so the clock is hidden
   * whenever the light is on.
   */
  private showWeek(): void {
    const time = DateUtil.formatDateBySec1_1(DateUtil.getEndWeekSec());
    const isDue = beastChecks.checkFamilyEggRedPoint();
    this.parts.eggLight.key = isDue ? EffectData.TONGYONG : undefined;
    this.parts.clockImg.visible = !isDue;
    this.parts.weekLab.text = isDue
      ? Language.getString("familymonster16")
      : Language.getString("familymonster14", time);
  }

  /**
   * Refusals come in a fixed order: top stage, missing experience, then rank. A member without the
   * Elder right is therefore told of missing experience first.
   */
  private raise(): void {
    const { family } = App;
    const level = family.fmaGrade;
    const experience = family.familyInfo.sme ?? 0;
    const beast = beastRow();
    if (!beast) return;
    // With a total of 300 for the next stage and 150 held, 150 are missing; zero or less means
    // that there is enough. At maxgrade the result goes unused, since the first branch below
    // answers before it is looked at.
    const missing = godAniCost(level + 1, beast) - experience;
    if (level >= beast.maxgrade) showTip("public091");
    else if (missing > 0) OutputAlert.show(BEAST_EXP, missing);
    else if (!family.holds(Position.Elder)) showTip("family309");
    else if (this.guard.accept()) {
      // The guard is asked last, so taps refused above never reach it, and the request goes out
      // only for a tap that it accepts.
      showTip("fashion28");
      FamilyMsgProxy.sendFamily(GuildOp.RaiseBeast);
    }
  }
}
