import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { chargeGateSlot } from "@/core/player/charging";
import { bindRedPoint, showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { StringUtil } from "@/core/utils/StringUtil";
import { powerText } from "@/social/people/powerText";
import { rewardKey } from "@/social/ranks/rankSteps";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { addTries } from "../../shared/addTries";
import { tryOffer } from "../../shared/tries";
import { DanBattleMsgProxy } from "../DanBattleMsgProxy";
import { danArt } from "../danArt";
import { DAN_TICKET, DAN_UI_DATA, DanOp } from "../protocol";
import { DAN_EVENTS, danChecks } from "../redPoints";
import { DAN_RANKS, danRewards, danTries } from "../rules";
import { challengeRival } from "./DanBattleItem";
import { type DanBattleParts, danBattleSkin } from "./DanBattleView.skin";

/** The player's dan: its first place, and the others whose rank is to be had. */
export class DanBattleView extends BaseUI<DanBattleParts> {
  constructor() {
    super("DanBattleView", danBattleSkin);
  }

  /** Others grow, and fight for the ranks among themselves. */
  pageShown(): void {
    CommonMsgProxy.getUiData(DAN_UI_DATA);
  }

  protected override initEvent(): void {
    const { rankBtn, rewardBtn, recordBtn, upBtn, addBtn, firstBtn, firstFigure } = this.parts;
    const { danbattle } = App;
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank(DAN_RANKS, danbattle.dan));
    this.onTap(rewardBtn, () => void App.ui.showPopup("DanRankRewardPop"));
    this.onTap(recordBtn, () => void App.ui.showPopup("DanBattleRecordPop"));
    this.onTap(upBtn, () => void App.ui.showPopup("UpCapPop"));
    this.onTap(firstBtn, this.challengeFirst);
    this.onTap(firstFigure, () => App.chat.showPlayerInfoByUid(danbattle.first?.uid ?? 0));
    this.onTap(addBtn, () =>
      addTries({
        offer: tryOffer(danbattle.danBattleInfo, danTries()),
        ticket: DAN_TICKET,
        question: "fairyroad77",
        buy: () => DanBattleMsgProxy.sendLevelBattle(DanOp.Buy, 1),
      }),
    );
    showRedPoint(upBtn, true);
    // Nobody else is worth a fight then, and no rival below has a dot.
    bindRedPoint(firstBtn, () => danbattle.isSecond && danChecks.checkDanBattleChallenge(), DAN_EVENTS);
    bindRedPoint(rankBtn, danChecks.checkDanRankRP, DAN_EVENTS);
    bindRedPoint(rewardBtn, danChecks.checkDanRankStepRP, DAN_EVENTS);
    this.refreshOn([GEvent.DAN_BATTLE_INFO], this.updateView);
    this.refreshOn([GEvent.PLAYER_ATTR_UPDATE], this.updatePower);
  }

  protected override initData(): void {
    this.updateView();
    this.updatePower();
  }

  /** The rivals show theirs. */
  private updatePower(): void {
    this.parts.capTxt.text = Language.getString("yunyou_power", StringUtil.formatNumber_4(App.player.totalCap));
  }

  private updateView(): void {
    const { danImg, danTxt, rankTxt, timeTxt, ruleTxt, rivalList, countTxt, addBtn, rewards } = this.parts;
    const { danbattle } = App;
    const { dan } = danbattle;
    const { rk, et, count } = danbattle.danBattleInfo;
    danImg.source = danArt.getLevelBattle(dan);
    danTxt.text = Language.getString(`danbattle04_${dan}`);
    rankTxt.text = rk ? Language.getString("rank88", rk) : Language.getString("public042");
    timeTxt.endSecond = Math.floor(et / 1000);
    const summit = danbattle.isAtTop ? "danbattle_held" : "danbattle_summit";
    ruleTxt.text = Language.getString(dan < DAN_RANKS.length ? "danbattle07" : summit);
    rivalList.items = danbattle.rivals;
    addBtn.visible = danbattle.canRise;
    countTxt.richText = Language.getString(
      "teamcopy32",
      count > 0 ? "#4eff28" : Color.sff2d2d,
      count,
      danTries().daily,
    );
    rewards.goods = App.goods.getGoodsListByPreId(rewardKey(danRewards(dan), 1) ?? "");
    this.updateFirst();
  }

  private get isFirst(): boolean {
    return App.danbattle.first?.uid === App.playerVo.uid;
  }

  private updateFirst(): void {
    const { firstFigure, firstMark, firstVip, firstTxt, firstCapTxt, firstBtn, leadImg } = this.parts;
    const { first } = App.danbattle;
    firstFigure.visible = firstMark.visible = first !== undefined;
    firstVip.visible = Boolean(first?.svip && chargeGateSlot.get()?.isOpen());
    firstVip.setVipGrade(first?.vip, first?.svip);
    firstBtn.visible = first !== undefined && !this.isFirst;
    leadImg.visible = this.isFirst;
    if (first) FigureUtils.updateAvatar(first, firstFigure, HidePart.Mount);
    firstTxt.text = first?.name ?? "";
    firstCapTxt.text = first ? powerText(first.cap) : "";
  }

  private challengeFirst(): void {
    const { first, danBattleInfo } = App.danbattle;
    const needed = App.danbattle.getChallengeNeedVip();
    if (!first) return;
    if (danBattleInfo.count <= 0) showTip("southrelic28");
    else if (needed > App.vip.svipGrade) showTip("danbattle18", needed);
    else challengeRival(first);
  }
}
