/*
 * Adapts the common guild fight page to the tower. The constructor hands the base class a table of
 * settings, and the overrides translate `App.familyboss.trialTowerInfo` into what that class draws
 * and checks. The base class drives the redraw and calls `showFoe` for the stage, the life bar and
 * the best result. A tap on the challenge button goes through the shared checks and then, for a
 * player with a best result, to the sweep window.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { inPercent, PERCENT } from "@/core/utils/shares";
import { DRAW_TOKEN } from "@/pvp/skyPalace/draw/protocol";
import { RankType } from "@/social/ranks/RankType";
import { pictureNumber } from "@/widgets/numbers/PictureNumber";
import { colors, glassPanel, hint, ONE_LINE, spacing } from "@/widgets/theme";
import { FamilyBossMsgProxy } from "../FamilyBossMsgProxy";
import { TowerOp, TrialsTab } from "../protocol";
import { TOWER_EVENTS, trialsChecks } from "../redPoints";
import { DAMAGE_UNIT, LAST_STEP, stageDamage, TRIAL_TOWER } from "../rules";
import { GuildFightView, type Standing } from "./GuildFightView";
import { TrialTowerMopupPop } from "./TrialTowerMopupPop";

const { formatNumber_4, formatNumber_7 } = StringUtil;

/** The tower that a guild climbs by the damage of all its members. */
export class TrialTowerView extends GuildFightView {
  /**
   * Must stand before `bestGroup`, whose initialiser uses it. Both are set after the base
   * constructor returns, so that constructor must not call `showFoe`.
   */
  private readonly bestNum = pictureNumber();
  private readonly bestGroup = this.parts.scene.addChild(
    glassPanel(
      { left: 0, top: 44, width: 148, padding: spacing.sm, gap: spacing.xs, align: "center" },
      hint("trial_tower_best", { ...ONE_LINE, textColor: colors.textGold }),
      this.bestNum,
    ),
  );

  constructor() {
    super({
      id: "TrialTowerView",
      tab: TrialsTab.Tower,
      fight: TRIAL_TOWER,
      ranks: { players: RankType.TRIAL_TOWER_RANK, guilds: RankType.TRIAL_TOWER_CORSS_RANK },
      help: "TRIAL_TOWER",
      leader: "trialtower_4",
      events: TOWER_EVENTS,
      canChallenge: trialsChecks.checkTrialTowerChallengeRP,
      hasAward: trialsChecks.checkTrialTowerAwardRP,
      openAwards: () => void App.ui.showPopup("TrialTowerStepAwardPop"),
      awardLabel: "cboss_10",
      award: DRAW_TOKEN,
    });
  }

  /**
   * `isOver` is left out, so the base class keeps the count of challenges visible even after the
   * last stage.
   */
  protected override standing(): Standing {
    const { l: step, count: left, bc: bought, ccc: made, stime: endsAt } = App.familyboss.trialTowerInfo;
    return { step, left, bought, made, endsAt };
  }

  /**
   * One number covers all boxes: with `sas` at 10, the boxes for 5 and 10 are taken and the one
   * for 15 is not.
   */
  protected override isBoxTaken(target: number): boolean {
    return App.familyboss.trialTowerInfo.sas >= target;
  }

  protected override buy(): void {
    FamilyBossMsgProxy.reqTrialTower(TowerOp.Buy);
  }

  protected override showFoe(isPassed: boolean): void {
    const { l, familyDamage, md } = App.familyboss.trialTowerInfo;
    // After the last stage `l` is one higher than `LAST_STEP`; the cap keeps the name and the goal
    // on the last stage, and `isPassed` then fills the bar.
    const stage = Math.min(l, LAST_STEP);
    const goal = stageDamage(stage) * DAMAGE_UNIT;
    const reached = isPassed ? goal : Math.min(familyDamage, goal);
    const { nameTxt, lifeBar, challengeBtn } = this.parts;
    nameTxt.text = Language.getString(isPassed ? "trial_tower_passed" : "trial_tower_stage", stage);
    // Rounding down keeps 999 of 1000 at 99, so the bar is not full too early. A goal of 0 shows
    // as full instead of being divided by.
    lifeBar.set({ visible: true, value: goal > 0 ? Math.floor(inPercent(reached, goal)) : PERCENT });
    // The function holds on to the figures of this call, so it has to be set anew at each redraw.
    lifeBar.labelFunction = () => Language.getString("public022", formatNumber_4(reached), formatNumber_4(goal));
    challengeBtn.label = Language.getString(md > 0 ? "vip16" : "37");
    this.bestGroup.visible = md > 0;
    this.bestNum.text = formatNumber_7(md);
  }

  /** Whoever has fought before may leave it at that. */
  protected override __challengeBtnHandler(): void {
    const { md } = App.familyboss.trialTowerInfo;
    // This check comes after the shared ones. The callback starts `challenge` without it;
    // otherwise the choice to fight would lead back to the same window.
    this.challenge({
      holds: () => md === 0,
      otherwise: () => App.ui.popup(null, TrialTowerMopupPop, null, () => this.challenge()),
    });
  }
}
