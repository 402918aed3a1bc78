/*
 * Shows the player's progress on the road and drives it with one button that joins, trains or
 * takes a step. initEvent binds the buttons, red dots and refresh events; updateView redraws
 * everything from App.fairyroad. advance() works out the case again at the tap and sends the
 * matching operation. The two sides share a tap pause, which updateView starts and advance()
 * respects.
 */
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import { Currency } from "@/core/goods/currencies";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { TurnupTab } from "@/cultivation/turnup/protocol";
import type { Button } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { FairyRoadMsgProxy } from "../../FairyRoadMsgProxy";
import { RoadOp, RoadSwitch } from "../../protocol";
import { EQUIP_EVENTS, ROAD_EVENTS, roadChecks, SKILL_EVENTS } from "../../redPoints";
import { roadArt } from "../../roadArt";
import {
  isStepDue,
  privilegePrice,
  stepCost,
  stepRow,
  trainingCost,
  trainingRow,
  trainingSpan,
} from "../../rules/training";
import { type PrestigeParts, prestigeSkin } from "./PrestigeView.skin";

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Prestige]: [step: 1, upgradeBtn: Button<object>];
  }
}

/** The step takes the button over from the training, for which a finger may still be tapping. */
const TRAINING_PAUSE_MS = 1000;

/** How far the player has come on the road, what takes him further, and the doors to all that grows with it. */
export class PrestigeView extends BaseUI<PrestigeParts> {
  private readonly pause = new TapGuard(TRAINING_PAUSE_MS);
  /**
   * Whether the last update showed training. It starts false, so a view opened with a step already
   * due does not pause.
   */
  private wasTraining = false;

  constructor() {
    super("PrestigeView", prestigeSkin);
  }

  protected override initEvent(): void {
    const { upgradeBtn, stepBtn, gradeTxt, skillBtn, equipBtn, talentBtn, giftBtn, privilegeBtn } = this.parts;
    const popup = (name: "FairyRoadAttrPop" | "FairyRoadUpstepAttrPop", row: ReturnType<typeof stepRow>) => () =>
      void App.ui.showPopup(name, row);
    this.onTap(upgradeBtn, this.advance);
    this.onTap(stepBtn, popup("FairyRoadAttrPop", stepRow()));
    this.onTap(gradeTxt, popup("FairyRoadUpstepAttrPop", trainingRow()));
    this.onTap(skillBtn, () => void App.ui.showPopup("FairyRoadSkillPop", App.fairyroad));
    this.onTap(equipBtn, () => void App.ui.open("FairyRoadBodyFrame"));
    this.onTap(talentBtn, () => SwitchHelps.openTurnup(TurnupTab.Talent));
    this.onTap(giftBtn, () => void App.ui.open("FairyRoadGiftFrame"));
    this.onTap(privilegeBtn, this.buyPrivilege);
    bindRedPoint(upgradeBtn, roadChecks.checkFRAdvanceRed, ROAD_EVENTS);
    bindRedPoint(equipBtn, roadChecks.checkFRBodyEquipRed, EQUIP_EVENTS);
    bindRedPoint(talentBtn, roadChecks.checkFRBodySkillRed, SKILL_EVENTS);
    this.refreshOn(ROAD_EVENTS, this.updateView);
    reportClosing(this, GuideView.Prestige);
  }

  protected override initData(): void {
    this.updateView();
    // The guide gets the button after updateView has set its label and visibility.
    App.guide.execute(GuideView.Prestige, 1, this.parts.upgradeBtn);
  }

  private updateView(): void {
    const {
      emblemImg,
      nameTxt,
      gradeTxt,
      trainingBar,
      costView,
      upgradeBtn,
      maxLab,
      skillBtn,
      talentBtn,
      privilegeBtn,
      stepBtn,
    } = this.parts;
    const { fairyroad } = App;
    const { fairyRoadType: type, fairyRoadStep: step, roadStepInfo, upstepInfo } = fairyroad;
    const hasJoined = type > 0;
    const isDue = isStepDue(roadStepInfo, upstepInfo);
    // Runs on the change from training to a due step, and has to come before wasTraining is
    // overwritten on the next line. Otherwise the change could not be seen and a leftover training
    // tap would take the step.
    if (isDue && this.wasTraining) this.pause.accept();
    this.wasTraining = hasJoined && !isDue;
    // A due step rules out the top, so the button stays for it even at the highest grade. Without
    // a training row the limit is 0, and any joined player with no step due counts as being at the
    // top.
    const isTop = hasJoined && !isDue && upstepInfo.grade >= (trainingRow()?.maxgrade ?? 0);
    const { passed, whole } = trainingSpan(upstepInfo);
    emblemImg.source = roadArt.emblem(type);
    nameTxt.text = hasJoined
      ? Language.getString("road_step", Language.getString(`road_type_${type}`), step)
      : Language.getString("road_none");
    gradeTxt.richText = hasJoined
      ? Language.getString("road_training", upstepInfo.grade)
      : Language.getString("road_none_hint");
    // A due step or the top fills the bar whatever `passed` says; otherwise 30 of 100 is drawn as
    // 30 of 100.
    trainingBar.set({ maximum: whole, value: isDue || isTop ? whole : passed, visible: hasJoined });
    // No cost is shown before joining or at the top. In between, it is the price of what the
    // button does next: the step if one is due, else the training.
    costView.cost = hasJoined && !isTop ? (isDue ? stepCost(roadStepInfo) : trainingCost(upstepInfo)) : undefined;
    upgradeBtn.label = Language.getString(hasJoined ? (isDue ? "road_take_step" : "road_train") : "road_join");
    upgradeBtn.visible = !isTop;
    maxLab.visible = isTop;
    stepBtn.visible = hasJoined;
    skillBtn.visible = hasJoined;
    talentBtn.visible = isopen(RoadSwitch.BodySkills, false);
    // The button goes once the privilege is bought, and is absent as long as there is none to
    // sell.
    privilegeBtn.visible = !fairyroad.buyState && fairyroad.privilege !== undefined;
  }

  private advance(): void {
    const { fairyroad } = App;
    // Joining comes before the pause check, so the pause cannot block it.
    if (fairyroad.fairyRoadType === 0) {
      void App.ui.showPopup("FairyRoadJoinPop");
      return;
    }
    if (this.pause.waiting) return;
    // Decided once, so that the effect and the operation sent always agree.
    const isStep = isStepDue(fairyroad.roadStepInfo, fairyroad.upstepInfo);
    actOn(fairyroad.can.advance(), () => {
      // The effect plays as the request goes out, not when an answer comes.
      if (isStep) SuccessTips.playEffect(SuccessTips.jinjie);
      FairyRoadMsgProxy.advance(isStep ? RoadOp.Step : RoadOp.Train);
    });
  }

  private buyPrivilege(): void {
    const { privilege } = App.fairyroad;
    // The description holds two texts parted by "|"; a missing part becomes an empty string.
    const [first = "", second = ""] = (privilege?.desc ?? "").split("|");
    const price = privilegePrice(privilege);
    const confirm = () => {
      // The points are read on confirming, not when the question opens. With a price of 100 and 60
      // points, the player is told that 40 are missing; with 100 points, `missing` is 0 and the
      // purchase is sent.
      const missing = price - App.playerVo.point;
      if (missing > 0) OutputAlert.show(Currency.point, missing);
      else FairyRoadMsgProxy.buyPrivilege();
    };
    Alert.show(Language.getString("road_privilege_ask", price, first, second), { confirm });
  }
}
