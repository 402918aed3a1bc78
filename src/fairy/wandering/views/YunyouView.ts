/*
 * Fills the wandering page from the player's current info and turns its buttons into requests. On
 * opening it asks the server for the info and the ranks, draws what is already held, and draws
 * again whenever an event tells of a change. Requests don't alter the info here, so the page
 * follows the server's answers. A heartbeat keeps the recovery text running and asks for the info
 * again when a fight is due.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GApp } from "@/core/GApp";
import { Currency } from "@/core/goods/currencies";
import { GuideView } from "@/core/guide/GuideView";
import { reportClosing } from "@/core/guide/viewReports";
import { bindRedPoint, showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { toChars } from "@/core/utils/basics";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { inPercent } from "@/core/utils/shares";
import { type Button, escapeMarkup } from "@/engine";
import { bindPackButton } from "@/role/suits/views/bindPackButton";
import { BarrageMsgProxy } from "@/social/barrage/BarrageMsgProxy";
import { AttentionOp } from "@/social/barrage/protocol";
import { placeTexts } from "@/social/ranks/kit/placeTexts";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { RankType } from "@/social/ranks/RankType";
import { renewWithPeriod } from "@/social/ranks/renewWithPeriod";
import type { BuyOffer } from "@/widgets/buy/BuyNumberFrame";
import { BuyType } from "@/widgets/buy/buyTypes";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { FairyPvpMsgProxy } from "../FairyPvpMsgProxy";
import {
  DEMON_PLACE,
  FairyPvpOp,
  LeaderOp,
  WANDERING_COMMENTS,
  WANDERING_TARGETS,
  WANDERING_TICKET,
} from "../protocol";
import { WANDERING_EVENTS, wanderingChecks } from "../redPoints";
import { nextBox } from "../rules";
import { type YunyouParts, yunyouSkin } from "./YunyouView.skin";

/**
 * Gives the guide's report for this screen its type: step 1 passes the button to point at, or
 * undefined if no opponent is left to beat.
 */
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.FairyPvp]: [step: 1, challengeBtn: Button<object> | undefined];
  }
}

/**
 * The least time between two taps on the change button that are acted on.
 */
const CHANGE_PAUSE_MS = 1000;
const MOST_REQUESTS = 4;
/** Under which the player says not to be asked again. */
const CHANGE_PROMPT = 10;
/** Whoever wants no more questions about the demon, which a free change raises too, has not agreed to pay. */
const DEMON_PROMPT = 19;
const FULL = 100;

/** The wandering screen: whom the player may fight, and what his victories have earned. */
export class YunyouView extends BaseUI<YunyouParts> {
  /** For a recovery that the server has not told of yet. */
  private requests = 0;

  constructor() {
    super("YunyouView", yunyouSkin);
  }

  /**
   * Binds taps, red dots and events before any answer is awaited. Fights with the leader and the
   * demon first ask whether the scene can be switched, as they lead away from this screen.
   */
  protected override initEvent(): void {
    const { rankBtn, rewardBtn, targetBtn, changeBtn, addBtn, demonBtn, leaderBtn } = this.parts;
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.YUNYOU_RANK]));
    this.onTap(rewardBtn, () => void App.ui.showPopup("YunyouRewardPopUI"));
    this.onTap(changeBtn, this.change);
    this.onTap(addBtn, this.addFights);
    this.onTap(leaderBtn, () => {
      if (App.scene.isCanSwitc()) FairyPvpMsgProxy.sendFairyLeader(LeaderOp.Challenge);
    });
    this.onTap(demonBtn, () => {
      if (App.scene.isCanSwitc()) FairyPvpMsgProxy.sendFairyPvp(FairyPvpOp.Challenge, DEMON_PLACE);
    });
    bindRedPoint(rewardBtn, wanderingChecks.checkFRUpPVPRed, WANDERING_EVENTS);
    bindPackButton(targetBtn, WANDERING_TARGETS);
    bindRanksDot(rankBtn, RankType.YUNYOU_RANK);
    // Goods count too, as the whole page is redrawn after them, with prices and red dots.
    this.refreshOn([GEvent.FAIRY_PVP, GEvent.YUNYOU_STEP_AWARD, GEvent.GOODS_UPDATE], this.updateView);
    this.addGevent(GEvent.YUNYOU_RECORED, this.updateRecords);
    this.addGevent(GEvent.RANK_UPDATE_DATA, this.updateRank);
    renewWithPeriod(this, RankType.YUNYOU_RANK);
    // The countdown has no timer of its own; without the heartbeat it would stand still between
    // two pushes.
    this.addGevent(QVEvent.HEARTBEAT, this.updateCount);
    reportClosing(this, GuideView.FairyPvp);
  }

  protected override initData(): void {
    const { yunyou } = App;
    const { rankGroup, priceIcon, hero } = this.parts;
    TweenPlugin.showTopToBtmTween(rankGroup);
    priceIcon.goodsTid = Currency.point;
    FigureUtils.updateAvatar({ ...App.player.model, sex: App.playerVo.sex }, hero, HidePart.Mount);
    hero.setAction(AvatarConsts.ACTION_WALK);
    // Following starts anew with each link. The list is emptied first, so that records from before
    // don't stay beside those that come now. It is emptied in place, which keeps the same array
    // for whoever holds it.
    this.askPerLink(() => {
      yunyou.yyEventList.length = 0;
      BarrageMsgProxy.attentionFrame(AttentionOp.Follow, WANDERING_COMMENTS);
    });
    // The counterpart of the follow above: the view leaves the comments again when it closes.
    this.own(() => BarrageMsgProxy.attentionFrame(AttentionOp.Leave, WANDERING_COMMENTS));
    FairyPvpMsgProxy.sendFairyPvp(FairyPvpOp.Ask);
    RankMsgProxy.getRankList(RankType.YUNYOU_RANK);
    // Draws what is already known without waiting for the two answers, which redraw the page
    // later.
    this.updateView();
    this.updateRecords();
    this.updateRank();
  }

  private updateView(): void {
    const { opponents, stageBar, priceGroup, priceTxt, demonGroup, recordGroup } = this.parts;
    const { fairyPvpInfo } = App.yunyou;
    demonGroup.visible = fairyPvpInfo.demon;
    recordGroup.visible = !fairyPvpInfo.demon;
    const foes = fairyPvpInfo.list;
    for (const [place, item] of opponents.entries()) {
      // A place beyond the end of the list gives undefined, which the card has to bear, as before
      // the first answer.
      item.show(foes[place]);
      // All four cards show the same dot: it tells that the fights are full, not that one opponent
      // is special.
      showRedPoint(item.challengeBtn, wanderingChecks.checkFRChallengeRed());
    }
    // With an empty list there is nobody to point at yet, so the guide isn't told of the step.
    if (foes.length > 0) {
      // The strict comparison passes over empty places, whose `beaten` is undefined. With the
      // first two beaten, the guide gets the button of the third.
      const next = opponents.find((_, place) => foes[place]?.beaten === false);
      App.guide.execute(GuideView.FairyPvp, 1, next?.challengeBtn);
    }

    this.updateRank();
    const box = nextBox(fairyPvpInfo);
    const { dscore } = fairyPvpInfo;
    // With 45 points on the way to 60 the bar stands at 75. A reached box that is still unclaimed
    // remains the next one, so 70 of 60 has to be cut to 100. Without a next box the bar is full
    // and the label ends in MAX.
    stageBar.set({
      labelFunction: () => Language.getString("yunyou_score", `${dscore}/${box ?? "MAX"}`),
      value: box === undefined ? FULL : Math.min(FULL, Math.floor(inPercent(dscore, box))),
    });
    const price = App.yunyou.getYunyouRefreshPrice();
    // Undefined means that no change is left today and hides the price, while 0 is a real price
    // and reads as free.
    priceGroup.visible = price !== undefined;
    priceTxt.text = price === 0 ? Language.getString("public_free") : toChars(price);
    this.updateCount();
  }

  /** The fights left or, while they recover, when the next one is due. */
  private updateCount(): void {
    const { countTxt } = this.parts;
    const { yunyou } = App;
    const [maximum, interval, gain] = yunyou.fairyRecoverTime;
    const count = yunyou.getYunyouNum();
    const color = count > 0 ? Color.s4eff28 : Color.sff2d2d;
    const words = Language.getString("yunyou07", color, count, maximum);
    // Counted from the server's clock: a recovery that began at second 1000 and takes 600 has 150
    // left at second 1450.
    const remaining = yunyou.getCountTime() + interval - App.clock.serverSecond;
    const isRecovering = maximum > 0 && count < maximum;
    const isDue = isRecovering && remaining <= 0;
    // The heartbeat comes here again while an answer is on its way, so the limit keeps a due
    // recovery from causing a request at every beat.
    if (isDue && this.requests < MOST_REQUESTS) {
      this.requests++;
      FairyPvpMsgProxy.sendFairyPvp(FairyPvpOp.Ask);
    }
    // A due recovery shows the count alone, so the text never holds a time of zero or less.
    countTxt.richText =
      isRecovering && !isDue
        ? `${words}\n${Language.getString("shura8", DateUtil.formatDateBySec5_3(remaining), gain)}`
        : words;
  }

  private updateRecords(): void {
    this.parts.recordList.items = App.yunyou.getYYEventList();
  }

  private updateRank(): void {
    const record = App.rank.getData(RankType.YUNYOU_RANK);
    const [first] = record?.list ?? [];
    // The name was chosen by a player and goes into rich text, where unescaped markup in it would
    // be read as formatting. Without a first player, the fallback is told whether the ranks have
    // arrived at all.
    const words = first?.uid
      ? `${escapeMarkup(first.name ?? "")}　${Language.getString("soaring06", first.score)}`
      : placeTexts(undefined, record !== undefined).name;
    this.parts.firstTxt.richText = Language.getString("yunyou_first", words);
    // The leader can't be challenged while the ranks are unknown, by himself, or a second time on
    // the same day.
    const isOther = first?.uid !== undefined && first.uid !== App.playerVo.uid;
    this.parts.leaderBtn.visible = isOther && !App.yunyou.fairyPvpInfo.leaderMet;
  }

  private change(): void {
    const { yunyou } = App;
    // The time is kept in the shared state rather than in this view, so closing and opening the
    // page doesn't shorten the pause.
    if (GApp.timer - yunyou.refreshTime < CHANGE_PAUSE_MS) {
      showTip("yunyou10");
      return;
    }
    // Noted before the price is looked at, so a tap that ends in a tip or a question starts the
    // pause too.
    yunyou.refreshTime = GApp.timer;
    const price = yunyou.getYunyouRefreshPrice();
    // Holds the price of this tap. If it changes while a question is open, the request still names
    // the one that the player saw.
    const send = () => FairyPvpMsgProxy.sendFairyPvp(FairyPvpOp.Change, price);
    // The order matters: undefined is ruled out before prices are compared, and lack of jade
    // before any question. A demon is asked about even if the change is free. Where that question
    // is silenced, a free change goes out at once and a paid one still meets its own question.
    if (price === undefined) showTip("shop67");
    else if (App.playerVo.point < price) SwitchHelps.openRecharge();
    else if (yunyou.fairyPvpInfo.demon && !Alert.PromptDict.get(DEMON_PROMPT)) {
      const words = Language.getString(price === 0 ? "yunyou18_free" : "yunyou18", price);
      Alert.show(words, { confirm: send, promptKey: DEMON_PROMPT, promptDefault: false });
    } else if (price === 0) send();
    else Alert.show(Language.getString("yunyou17", price), { confirm: send, promptKey: CHANGE_PROMPT });
  }

  private addFights(): void {
    const { yunyou } = App;
    const [maximum] = yunyou.fairyRecoverTime;
    // Nothing can be added at the maximum, so neither a ticket nor a purchase is offered there.
    if (yunyou.getYunyouNum() >= maximum) showTip("yunyou08");
    else if (!App.goods.offerUse(WANDERING_TICKET)) this.buyFights();
  }

  private buyFights(): void {
    // Missing values become 0, which makes the comparison below fail and leads to the ticket's
    // sources instead of an offer.
    const [bought = 0, most = 0, price = 0] = App.yunyou.getYunyouBuyConf();
    if (most > bought) {
      // With 3 of 10 bought, 7 remain to be bought, while `maximum` still names the 10 of the
      // whole day.
      const canBuy = most - bought;
      const offer: BuyOffer = {
        type: BuyType.FairyRoad,
        price,
        goodsId: Currency.point,
        canBuy,
        allowed: canBuy,
        maximum: most,
      };
      const ask = Language.getString("fairyroad73", price, bought, most);
      Alert.show(ask, { confirm: () => void App.ui.showPopup("BuyNumberFrame", offer) });
    } else OutputAlert.show(WANDERING_TICKET);
  }
}
