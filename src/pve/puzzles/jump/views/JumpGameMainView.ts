/*
 * Runs the page of the jump game between resting, with the start panel shown, and playing, with
 * the field open to touch. The start button leads through playGameHandler to play, the field hands
 * each outcome to report, and report sends it on. When the activity data then bring another
 * randomId, updateView moves the clouds on or sets them out afresh. shownId remembers which jump
 * the field shows, and isPlaying decides between the two ways.
 */
import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { TierStatus } from "@/activity/model/protocol";
import { followRanks } from "@/activity/races/followRanks";
import { showTimeLeft } from "@/activity/tiers/showTimeLeft";
import { ActivityView } from "@/activity/tiers/views/ActivityView";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { type Group, type PartsOf, Tween } from "@/engine";
import { RankType } from "@/social/ranks/RankType";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { ClaimState } from "@/widgets/kit/claimState";
import { playTerms } from "../../plays";
import { TierRewardsPop } from "../../views/TierRewardsPop";
import { isTaught, JUMP_ITEM, JumpResult, JumpStep } from "../rules";
import { jumpSkin } from "./JumpGameMainView.skin";
import { JumpGameRevivalView } from "./JumpGameRevivalView";

const REVIVAL_SECONDS = 5;
/** Where the start panel and the way to the race go when the play begins, which needs the whole sky. */
const ASIDE = { panel: { shiftX: 0, shiftY: 60 }, rankGroup: { shiftX: -60, shiftY: 0 } } as const;
const IN_PLACE = { shiftX: 0, shiftY: 0 };
const LEAVING_MS = 200;

/** A way of clouds into the sky. Whoever misses one goes on from the last with the next play. */
export class JumpGameMainView extends ActivityView<PartsOf<typeof jumpSkin>> {
  /** The jump that the clouds are set out for. */
  private shownId: number | undefined;
  private isPlaying = false;
  private revival: JumpGameRevivalView | undefined;

  constructor() {
    super("JumpGameMainView", jumpSkin);
  }

  /** The offer to go on would lie over the next page. */
  pageHidden(): void {
    this.revival?.dispose();
  }

  protected override initEvent(): void {
    const { helpBtn, boxBtn, rankEntry, startBtn, plays, field } = this.parts;
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "JUMP_GAME"));
    this.onTap(boxBtn, () => App.ui.popup(null, TierRewardsPop, null, this.funnyData));
    this.onTap(plays.parts.plusBtn, this.addHandler);
    this.onTap(startBtn, this.playGameHandler);
    field.onEnd = (landed) => this.report(landed);
    followRanks(this, rankEntry, { list: RankType.JUMP_RANK, activity: App.funny.getJumpLocalRankVo() });
    this.addGevent(GEvent.DATA_RENEWED, this.setOut);
    // The page starts at rest, with the field closed to touch and the panel in place.
    this.play(false);
  }

  protected updateView(activity: FunnyVo): void {
    const { timeLab, layerTxt, boxBtn, plays, field, hintTxt } = this.parts;
    const { p1: layer, p5 } = activity.actData;
    showTimeLeft(timeLab, activity);
    boxBtn.state = activity.hasReceiveBag ? ClaimState.Claimable : ClaimState.Unreached;
    layerTxt.text = Language.getString("jumpgame_5", layer);
    this.showTarget(activity);
    // Time, layer and target can be shown without jump data, but the clouds and plays cannot.
    if (!p5.jump) return;
    plays.show(activity, p5.jump.plays);
    hintTxt.richText = Language.getString(isTaught(layer) ? "jumpgame_10" : "jumpgame_11", plays.count);
    // Redraws for the same jump stop here, so a change of texts or plays doesn't disturb a press
    // or a flight.
    if (this.shownId === p5.jump.randomId) return;
    // Shifting needs a cloud that was just reached, so it is kept for a running play. The first
    // drawing and a new jump that comes at rest set out both clouds anew.
    if (this.shownId !== undefined && this.isPlaying) field.advance(p5.jump.randomId, layer);
    else field.reset(p5.jump.randomId, layer);
    this.shownId = p5.jump.randomId;
  }

  /** A lost link may have taken the report of a landing with it. */
  private setOut(): void {
    this.shownId = undefined;
    this.redraw();
  }

  private showTarget({ bagList, isProcessing }: FunnyVo): void {
    const { targetTxt, rewards, startBtn, plays } = this.parts;
    // The first unmet tier in list order is the target. With none left the text is jumpgame_7, and
    // outside the event it is public035.
    const target = isProcessing ? bagList.find(({ status }) => status === TierStatus.Unmet) : undefined;
    const word = isProcessing ? "jumpgame_7" : "public035";
    targetTxt.text = target ? Language.getString("jumpgame_6", target.totalFinish) : Language.getString(word);
    startBtn.enabled = plays.parts.plusBtn.visible = isProcessing;
    rewards.goods = target?.rewardGoodsList;
  }

  private playGameHandler(): void {
    if (!this.funnyData?.isProcessing) showTip("public035");
    else if (this.parts.plays.count < 1) showTip("climbstairs_9");
    else this.play(true);
  }

  private play(isPlaying: boolean): void {
    const { hintTxt, field } = this.parts;
    this.isPlaying = hintTxt.visible = isPlaying;
    field.touchEnabled = isPlaying;
    this.showPanel(!isPlaying);
  }

  private showPanel(isShown: boolean): void {
    for (const name of ["panel", "rankGroup"] as const) {
      const part: Group = this.parts[name];
      // Touch changes at once, not after the fade, so the start button can't be tapped while it is
      // leaving.
      part.touchChildren = isShown;
      if (isShown) part.visible = true;
      // A hide that is still running would set visible to false at its end, even after the panel
      // had been called back.
      Tween.removeTweens(part);
      Tween.get(part)
        .to({ ...(isShown ? IN_PLACE : ASIDE[name]), alpha: Number(isShown) }, LEAVING_MS)
        .set({ visible: isShown });
    }
  }

  private report(landed: boolean): void {
    const { funnyData, shownId = 0 } = this;
    if (!funnyData) return;
    const result = landed ? JumpResult.Landed : JumpResult.Missed;
    // Both outcomes are sent, with the number of the jump they belong to, before the ways part.
    FunnyMsgProxy.sendJumpFunnyState(funnyData.type, JumpStep.Ended, result, shownId);
    // Once the event is over, no landing leads on.
    if (landed && funnyData.isProcessing) return;
    // The count on show still includes the play that was just lost, so going on takes at least 2.
    const canGoOn = funnyData.isProcessing && this.parts.plays.count > 1;
    this.play(false);
    // The same number and layer give the same leap, so the missed cloud is set out where it was.
    this.parts.field.reset(shownId, funnyData.actData.p1);
    if (canGoOn && this.visible) this.offerRevival();
  }

  /** The start panel is back once nobody wants it. */
  private offerRevival(): void {
    const revival = new JumpGameRevivalView();
    this.revival = revival;
    // The call to play just before has brought the panel back, so it is hidden again while the
    // offer stands.
    this.showPanel(false);
    this.own(() => revival.dispose());
    // Runs however the offer ends. A tap has already called play(true) by then, so the panel stays
    // away; otherwise isPlaying is false and it returns. If the page itself is disposed, its parts
    // are left alone.
    revival.own(() => {
      if (!this.disposed) this.showPanel(!this.isPlaying);
    });
    revival.show(REVIVAL_SECONDS, () => this.play(true));
  }

  /** What is in the bag is offered for use. */
  private addHandler(): void {
    const { funnyData } = this;
    if (funnyData && this.parts.plays.count >= playTerms(funnyData).most) showTip("climbstairs_17");
    else if (!App.goods.offerUse(JUMP_ITEM)) OutputAlert.show(JUMP_ITEM, 1);
  }
}
