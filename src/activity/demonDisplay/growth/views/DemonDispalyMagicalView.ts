/*
 * Draws one magical power, with its star, skill, price and cap, below a figure of the player that
 * casts in a loop. The owner hands over a row with preData, and updateView derives the panel from
 * that row and App.dd, again on each DEMON_DISPLAY_SIXTH. A tap on the star button only sends a
 * request: the new star appears once that event comes. Playing the skill breaks the loop for one
 * cast with its effect, then starts it again.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, group, type PartsOf, row, skin, Tween } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { costLine } from "@/widgets/kit/CostLine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { FightViewRollingPlugin } from "@/widgets/numbers/FightViewRollingPlugin";
import { generalStarView } from "@/widgets/numbers/GeneralStarView";
import { bodyText, footer, panel, pedestal, primaryButton, smallButton, spacing, stamp } from "@/widgets/theme";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { FigureBattleView } from "@/world/avatar/figures/FigureBattleView";
import { DemonDisplayMsgProxy } from "../../DemonDisplayMsgProxy";
import { isStillOn } from "../../isStillOn";
import { GrowthWatch } from "../GrowthWatch";
import { stepOfMagic } from "../redPoints";
import { miniSkill, TOP_STARS } from "../rules";
import { skillText } from "../skillText";

const LEFT_OUT = HidePart.Mount | HidePart.Wing;
/**
 * Height of the figure's feet above the bottom edge. The pedestal sits 36 lower, at 62 - 36 = 26.
 */
const FEET = 62;
const SCALE = 0.85;
/** The map's art, in which the player can cast, is smaller than that of screens. */
const FIGURE_SCALE = 2.1;
const CAST_MS = 1300;
const EFFECT = { above: 130, intervalMs: 100 };
const ANSWER_MS = 5000;

const magicalSkin = skin("DemonDispalyMagicalView", () => {
  const figure = new FigureBattleView().set({ scale: FIGURE_SCALE });
  // A point without size at the feet. The figure and the burst of playSkill are both its children,
  // so they share one origin and one scale.
  const stage = group({ horizontalCenter: 0, bottom: FEET, width: 0, height: 0, scaleX: SCALE, scaleY: SCALE }, figure);
  const playBtn = smallButton("dd_play", { right: 14, top: 14 });
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const skillIcon = iconView({ width: 64, height: 64 });
  const nameLab = qualityLabel({ size: 22, wordWrap: false });
  const attrTxt_1 = bodyText();
  const starView = generalStarView({ maxStar: TOP_STARS });
  const cost = costLine();
  const upStarBtn = primaryButton("public086");
  const upStarGroup = column({ ...FILL, gap: spacing.sm }, cost, footer(upStarBtn));
  const maxGradeImg = stamp("public014", "jade", { horizontalCenter: 0, verticalCenter: 0 });
  const root = column(
    { ...FILL, gap: spacing.sm },
    group({ flex: 1 }, pedestal({ horizontalCenter: 0, bottom: FEET - 36 }), stage, playBtn, power),
    row({ justify: "center" }, starView),
    panel(
      row({ gap: spacing.md }, skillIcon, column({ flex: 1, gap: 4 }, nameLab, attrTxt_1)),
      group({ height: 108 }, upStarGroup, maxGradeImg),
    ),
  );
  return {
    root,
    parts: {
      figure,
      stage,
      playBtn,
      power,
      skillIcon,
      nameLab,
      attrTxt_1,
      starView,
      cost,
      upStarBtn,
      upStarGroup,
      maxGradeImg,
    },
  };
});

/** One magical power: what it does, and the way to its next star. The player shows how it is cast. */
export class DemonDispalyMagicalView extends BaseUI<PartsOf<typeof magicalSkin>> {
  private currTemp: UpgradeTemp | undefined;
  /**
   * The cap shown last, from which the next roll starts. preData leaves it alone, so going from a
   * power worth 500 to one worth 800 rolls from 500 to 800.
   */
  private _lastCap = 0;
  private readonly watch = new GrowthWatch();
  private readonly rolling = new FightViewRollingPlugin();
  private readonly guard = new TapGuard(ANSWER_MS);

  constructor() {
    super("DemonDispalyMagicalView", magicalSkin);
    // The plugin is not among the parts of the skin, so its end is tied to that of the view here.
    this.own(() => this.rolling.dispose());
  }

  preData(power: UpgradeTemp): void {
    this.currTemp = power;
    // Without this, going from a power with one star to one with three would play the star banner
    // though nothing had grown.
    this.watch.reset();
    this.updateView();
  }

  protected override initEvent(): void {
    const { cost, upStarBtn, playBtn } = this.parts;
    cost.bind(upStarBtn, () => {
      const step = this.currTemp && stepOfMagic(this.currTemp);
      // The step is worked out anew at the tap. The guard is asked last, so a tap that has no step
      // or comes after the end does not use it up.
      if (step && isStillOn() && this.guard.accept())
        DemonDisplayMsgProxy.requestMonkeyData(step.op, this.currTemp?.sonType ?? 0);
    });
    this.onTap(playBtn, this.playSkill);
    this.addGevent(GEvent.DEMON_DISPLAY_SIXTH, () => {
      // Released on growth of whatever kind, since the event does not say which request it
      // answers.
      this.guard.release();
      this.updateView();
    });
  }

  protected override initData(): void {
    // sex stands after the spread, so the value of playerVo wins over one in the model.
    FigureUtils.updateAvatar({ ...App.player.model, sex: App.playerVo.sex }, this.parts.figure, LEFT_OUT);
    this.rehearse();
    this.updateView();
  }

  private updateView(): void {
    const { currTemp: power } = this;
    // preData may come before the view is ready. The row is then kept in currTemp, and initData
    // calls this again.
    if (!power || !this.initFinish) return;
    const { nameLab, skillIcon, attrTxt_1, starView, cost, upStarBtn, upStarGroup, maxGradeImg } = this.parts;
    const { sonType, name = "", qua = 0 } = power;
    const star = App.dd.getMagicalstarGrade(sonType);
    const isActive = App.dd.getMagicalActiveStatue(sonType);
    const step = stepOfMagic(power);
    // Star 0 is read as 1 there, so a power that is not active yet already shows the skill of its
    // first star.
    const skill = miniSkill(power, star);
    nameLab.set({ text: name, quality: qua });
    if (skill) {
      skillIcon.icon = IconManager.getSkillIconByIcon(skill.icon ?? 0);
      attrTxt_1.richText = skillText(skill);
    }
    starView.currStar = star;
    cost.cost = step?.cost;
    upStarBtn.label = Language.getString(isActive ? "public086" : "public153");
    // At five stars there is no step. Price and button then make room for the stamp, which lies in
    // the same box.
    upStarGroup.visible = step !== undefined;
    maxGradeImg.visible = step === undefined;
    // look stores the state as well as comparing it, so it has to run on each redraw. Powers have
    // no grade, and its answer is not needed here.
    this.watch.look({ isActive, star });
    this.showPower(App.dd.getMagicalCap(sonType));
  }

  private showPower(power: number): void {
    // A redraw that leaves the cap as it was does not roll the number again.
    if (power !== this._lastCap) this.rolling.play(this.parts.power, this._lastCap, power);
    this._lastCap = power;
  }

  /** The player casts towards the viewer, again and again. */
  private rehearse(): void {
    this.parts.figure.direction8 = AvatarConsts.B_B;
    // One cast every 1300 ms until the tween is removed.
    Tween.get(this.parts.figure, { loop: true }).call(this.cast, this).wait(CAST_MS);
  }

  private cast(): void {
    this.parts.figure.setAction(AvatarConsts.ACTION_ATTACK_II);
  }

  private playSkill(): void {
    const { figure, stage, playBtn } = this.parts;
    const key = this.currTemp?.p10;
    // A power without p10 has no effect to show, so the button stays and the loop goes on.
    if (!key) return;
    const burst = App.uiEffFactory.getSkillTrial(String(key), 0, -EFFECT.above, EFFECT.intervalMs);
    playBtn.visible = false;
    burst.on("complete", () => {
      // The view may have been closed before the burst ends.
      if (!this.disposed) playBtn.visible = true;
    });
    stage.addChild(burst);
    // The loop never ends by itself, and its casts would fall between this one and its wait.
    Tween.removeTweens(figure);
    figure.direction8 = AvatarConsts.R_B;
    // Back to the loop after 1300 ms, whether or not the burst is over. The button waits for the
    // burst.
    Tween.get(figure).call(this.cast, this).wait(CAST_MS).call(this.rehearse, this);
  }
}
