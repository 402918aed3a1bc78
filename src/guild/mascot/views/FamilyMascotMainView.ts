/*
 * Runs the page on which members feed the guild's mascot. `initEvent` ties the buttons to requests
 * and popups, `initData` asks for fresh data and plays the entrance, and `updateView` redraws
 * everything from the manager's growth and the activity. Nothing is counted ahead here: a fruit is
 * sent, and its gain is shown when the server's answer arrives as an event. That same answer
 * drives feeding with a held finger, as `showFed` calls `feedOn` for the next fruit.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { showTimeLeft } from "@/activity/tiers/showTimeLeft";
import { ActivityView } from "@/activity/tiers/views/ActivityView";
import { BAR_GLINT } from "@/advance/shared/advanceArt";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GObj } from "@/core/pools/GObj";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { StageManager } from "@/core/StageManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { type DisplayObject, type PartsOf, random, Tween } from "@/engine";
import { RankType } from "@/social/ranks/RankType";
import { EffectData } from "@/widgets/effects/EffectData";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { LongPress } from "@/widgets/items/LongPress";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumViewCritAction } from "@/widgets/numbers/NumViewCritAction";
import { colors, cssColor } from "@/widgets/theme";
import { FamilyMascotMsgProxy } from "../FamilyMascotMsgProxy";
import { MascotOp } from "../protocol";
import { mascotChecks } from "../redPoints";
import { mascotModel, mascotNext } from "../rules";
import { FamilyMascotBattlePop } from "./FamilyMascotBattlePop";
import { mascotMainSkin } from "./FamilyMascotMainView.skin";
import { FamilyMascotUpRewardPop } from "./FamilyMascotUpRewardPop";

/** The first of them beg for fruit, which nobody can give once the activity is over or the mascot grown. */
const SAYINGS = { hungry: 2, all: 5 };
/** In the sky, from its middle. They go up one after another. */
const FIREWORKS = [
  { x: 0, y: 150 },
  { x: 150, y: 230 },
  { x: -150, y: 210 },
];
const NEXT_FIREWORK_MS = 100;
/** Between two fruits while a finger rests on the button. */
const NEXT_FRUIT_MS = 150;
/**
 * The left column is in place after 250 ms, the right one after 100 + 250 = 350 ms.
 */
const ENTRANCE = { distance: 30, ms: 250, rightWaitsMs: 100 };
/**
 * What can change the red points on the two buttons: activity data, and joining or leaving a
 * guild.
 */
const EVENTS = [GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE, GEvent.FAMILY_INFO];

/** The mascot that the guild raises together for as long as the activity lasts. */
export class FamilyMascotMainView extends ActivityView<PartsOf<typeof mascotMainSkin>> {
  /**
   * No saying has this number, so the first draw is free among them all.
   */
  private saying = -1;
  /**
   * True from a long press until the finger is lifted, wherever on the stage that happens.
   */
  private isFeedingOn = false;

  constructor() {
    super("FamilyMascotMainView", mascotMainSkin);
  }

  protected override initEvent(): void {
    const { helpBtn, rankBtn, rewardBtn, battleBtn, figureGroup, joinBtn, cost, feedBtn, stepBtn } = this.parts;
    const lists = [RankType.FAMILY_MASCOT_RANK, RankType.FAMILY_MASCOT_PERSON_RANK];
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "FAMILY_MASCOT"));
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank(lists));
    this.onTap(rewardBtn, () => App.ui.popup(null, FamilyMascotUpRewardPop, null));
    this.onTap(battleBtn, () => App.ui.popup(null, FamilyMascotBattlePop, null));
    this.onTap(figureGroup, this.showPopImg);
    this.onTap(joinBtn, () => void SwitchHelps.openFamily());
    // Both buttons share the price line, which `updateView` sets to the cost of the one that is
    // visible.
    cost.bind(feedBtn, () => FamilyMascotMsgProxy.sendMscotFeed(MascotOp.Feed));
    cost.bind(stepBtn, () => FamilyMascotMsgProxy.sendMscotFeed(MascotOp.StepUp));
    bindRedPoint(rewardBtn, mascotChecks.checkFamilyMascotUpRewardRP, EVENTS);
    bindRedPoint(battleBtn, mascotChecks.checkFamilyMascotBattleRP, EVENTS);
    // Sends the first fruit at once. Those after it follow from `showFed`.
    new LongPress(feedBtn, () => {
      this.isFeedingOn = true;
      this.feedOn();
    });
    for (const end of ["touchEnd", "touchCancel"] as const) {
      // Heard on the stage and not on the button, as the finger may have slid off before it is
      // lifted.
      this.addEnginEvent(StageManager.stage, end, () => {
        this.isFeedingOn = false;
      });
    }
    // Membership decides whether the feed, battle and join buttons are seen, so the page is drawn
    // anew.
    this.refreshOn([GEvent.FAMILY_INFO], this.redraw);
    this.addGevent(GEvent.FAMILY_MASCOT_FED, this.showFed);
  }

  protected override initData(): void {
    FunnyMsgProxy.sendFunnyData([ActivityType.Mascot]);
    this.showPopImg();
    // The setting spares the player the sliding and the button's tween, but not the fireworks
    // below.
    if (App.gamesetting.tweenPlay) {
      slideIn(this.parts.leftGroup, -ENTRANCE.distance);
      slideIn(this.parts.rightGroup, ENTRANCE.distance, ENTRANCE.rightWaitsMs);
      TweenPlugin.showBtnTween(this.parts.feedBtn);
    }
    for (const [index, place] of FIREWORKS.entries()) {
      const firework = this.parts.sky.addChild(App.uiEffFactory.getMovieEffect().set(place));
      // The three start after 0, 100 and 200 ms, though all are placed at once.
      ClockManager.setTimeout(() => firework.play(EffectData.UI_YANHUA), this, NEXT_FIREWORK_MS * index);
    }
  }

  protected updateView(activity: FunnyVo): void {
    const { fm, family } = App;
    const { growth, getBattleVo: battles } = fm;
    const { step, grade, exp } = growth;
    const { parts } = this;
    const top = activity.p1;
    const isGrown = grade > top;
    // A grown mascot is one grade past the top, so its values are read at the top: with `p1` 5 and
    // grade 6, those of grade 5.
    const [need, hp, atk] = fm.getMascotAttrByGrade(Math.min(grade, top), step);
    // Undefined once the activity is over, outside a guild or when fully grown. Price, hint and
    // both buttons then vanish together.
    const next = activity.isProcessing && family.isJoin ? mascotNext(activity, growth) : undefined;
    showTimeLeft(parts.timeLab, activity);
    parts.figure.updatePart(mascotModel(step));
    parts.nameTxt.text = Language.getString("fm_name");
    // Fully grown, it is one stage beyond the last.
    parts.stageView.updateStep(Math.min(step + 1, activity.bagList.length));
    parts.maxImg.visible = isGrown;
    parts.gradeTxt.text = Language.getString("fm_grade", fm.shownGrade());
    parts.attrTxt.text = Language.getString("fm_attrs", hp, atk);
    // A grown mascot has no experience left to count, so its bar is simply drawn full.
    parts.expBar.set({ maximum: need, value: isGrown ? need : exp });
    // An empty bar has no head to shine on, and a full-grown mascot's bar no longer moves.
    parts.barGlint.key = exp > 0 && !isGrown ? BAR_GLINT : undefined;
    parts.cost.set({ visible: next !== undefined, cost: next?.cost });
    parts.feedBtn.visible = parts.feedTxt.visible = next?.op === MascotOp.Feed;
    parts.stepBtn.visible = next?.op === MascotOp.StepUp;
    parts.joinBtn.visible = !family.isJoin;
    // One of the two rankings is enough to offer the button.
    parts.rankBtn.visible = (fm.getPersonRankVo ?? fm.getRankVo) !== undefined;
    parts.rewardBtn.visible = fm.getUpGradeRewardVo !== undefined;
    parts.battleBtn.visible = battles?.isProcessing === true && family.isJoin;
    parts.countTxt.visible = parts.battleBtn.visible;
    const color = cssColor(battles?.p2 ? colors.gain : colors.warning);
    parts.countTxt.richText = Language.getString("fm_14", color, battles?.p2 ?? 0, battles?.p1 ?? 0);
  }

  /** The mascot never says the same thing twice in a row. */
  private showPopImg(): void {
    const previous = this.saying;
    const { getMainVo: activity, getMascotGrade: grade } = App.fm;
    const canEat = activity?.isProcessing && grade <= activity.p1;
    const first = canEat ? 0 : SAYINGS.hungry;
    // Draws again until the number differs. A mascot that can eat has sayings 1 to 5, any other 3
    // to 5: there a random 0.5 gives 2 + 1 + floor(1.5) = 4. Since more than one is left to choose
    // from, the loop comes to an end.
    while (this.saying === previous) this.saying = first + 1 + Math.floor(random.next() * (SAYINGS.all - first));
    this.parts.bubble.show(Language.getString(`fm_say_${this.saying}`));
  }

  /** Each fruit waits until the mascot has eaten the last one, as that may have filled its stage. */
  private feedOn(): void {
    const { cost, feedBtn } = this.parts;
    // When a stage is full the feed button gives way to the step button, so a held finger stops
    // there and never pays for the step.
    if (this.isFeedingOn && feedBtn.visible && cost.affordable) FamilyMascotMsgProxy.sendMscotFeed(MascotOp.Feed);
  }

  private showFed(experience: number, crit: number): void {
    const { figureGroup } = this.parts;
    // The number needs a place on the whole screen, while the burst below is a child of the group
    // and uses its coordinates.
    const { x, y } = figureGroup.localToGlobal(0, -160);
    GObj.create(NumViewCritAction)
      .set({ x, y })
      .start(experience, crit > 1 ? NumberFont.PowerUp : NumberFont.Power);
    figureGroup.addChild(App.uiEffFactory.getBurst(EffectData.QIANGHUA, 0, -100));
    // This also runs after a single tap, where `feedOn` finds no finger held and does nothing. The
    // pause leaves time for the page to take in the new growth.
    ClockManager.setTimeout(this.feedOn, this, NEXT_FRUIT_MS);
  }
}

function slideIn(side: DisplayObject, shiftX: number, wait = 0): void {
  // The start state comes before the wait, so that a side which has to wait is already shifted and
  // unseen.
  Tween.get(side).set({ shiftX, alpha: 0 }).wait(wait).to({ shiftX: 0, alpha: 1 }, ENTRANCE.ms);
}
