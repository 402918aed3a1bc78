/*
 * Runs the page of the companions' draw, with one, ten or a hundred draws and the prizes that are
 * certain to come. A DrawDesk handles the draw buttons and the results, while this class fills in
 * the texts and decides which buttons are seen. The handlers are bound in initEvent, initData
 * fills the page, and later events refresh just the part they concern. No count is stored here:
 * the total is read from App.lottery each time, under the type given to the constructor.
 */
import { GOD_TRIAL_SWITCH } from "@/activity/godTrial/rules";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GuideView } from "@/core/guide/GuideView";
import { bindRedPoint, showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DateUtil } from "@/core/utils/DateUtil";
import { luckChecks } from "@/draw/luck/redPoints";
import { LotterySkgmRankStagePop, LskgmSuperLuckView } from "@/draw/luck/views/DrawGiftPop";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { LotteryMsgProxy } from "@/draw/shared/LotteryMsgProxy";
import { DrawPrompt } from "@/draw/shared/payDraw";
import { drawsLeft, parseGuarantees, parsePrize } from "@/draw/shared/prizes";
import { type DrawResult, LuckType } from "@/draw/shared/protocol";
import { LotterySkgmEffView, LotterySkgmVipEffView } from "@/draw/shared/views/LotterySkgmEffView";
import { LotterySkgmHelpPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { LotterySkgmRewardView } from "@/draw/shared/views/LotterySkgmRewardView";
import type { PartsOf } from "@/engine";
import { areCardsOffered } from "@/shop/cards/redPoints";
import { ExchangeTab } from "@/shop/exchange/protocol";
import { ShopTab } from "@/shop/frame/protocol";
import { mysticalDot } from "@/shop/frame/redPoints";
import { askForList } from "@/social/ranks/askForList";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { addLightRing } from "@/widgets/effects/addLightRing";
import { EffectData } from "@/widgets/effects/EffectData";
import { glowBehind } from "@/widgets/effects/glowBehind";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { GoldGoods, HUNDRED } from "../protocol";
import { isHundredOffered, nextMilestone } from "../rules";
import { goldViewSkin } from "./LotterySkgmGoldView.skin";

/** The companions' draw: what it can bring, what comes for certain, and one, ten or a hundred draws. */
export class LotterySkgmGoldView extends BaseUI<PartsOf<typeof goldViewSkin>> {
  private readonly desk: DrawDesk;

  constructor(readonly type: number = LuckType.Gold) {
    super("LotterySkgmGoldView", goldViewSkin);
    this.desk = new DrawDesk(this, {
      type,
      promptKey: DrawPrompt.Gold,
      resultView: type === LuckType.Gold ? LotterySkgmEffView : LotterySkgmVipEffView,
      // What counts is the number of prizes in the result. With 100 or more the reward list is
      // shown from here; with 10 no view is returned.
      present: (result) => (result.i.length >= HUNDRED ? this.showReward(result) : undefined),
    });
  }

  protected override initView(): void {
    const { targetGroup, trialBtn, motesEff } = this.parts;
    glowBehind(targetGroup);
    addLightRing(trialBtn);
    motesEff.fineKey = EffectData.ty_lizi;
  }

  protected override initEvent(): void {
    const { rankEnter, helpBtn, sourceBtn, stageBtn, luckBtn, shopBtn, cardBtn, mysticalBtn, targetGroup } = this.parts;
    const { trialBtn } = this.parts;
    const { oneBtn, tenBtn, hundredBtn, hundredBox } = this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    // A function and not a number, because the offer depends on the box at that moment. Without a
    // tick it is undefined, so there is nothing to pay for.
    this.desk.bind(hundredBtn, () => (hundredBox.selected ? App.lottery.offer(this.type, HUNDRED) : undefined));
    // The desk doesn't know the box, so a tick has to lead to reprice, which updateHundred calls
    // at its end.
    this.addEnginEvent(hundredBox, "change", this.updateHundred);
    rankEnter.rankFunc = () => SwitchHelps.openWorldRank([RankType.LSKGM_RANK]);
    bindRanksDot(rankEnter.parts.rankBtn, RankType.LSKGM_RANK);
    this.refreshOn([GEvent.RANK_UPDATE_DATA], this.updateRank);
    this.onTap(helpBtn, () => App.ui.popup(null, LotterySkgmHelpPop, null, this.type));
    this.onTap(sourceBtn, () => OutputAlert.showSources(GoldGoods.ticket));
    this.onTap(stageBtn, () => App.ui.popup(null, LotterySkgmRankStagePop, null, this.type));
    this.onTap(luckBtn, () => App.ui.popup(null, LskgmSuperLuckView, null, this.type));
    this.onTap(cardBtn, () => SwitchHelps.openPriCard2());
    this.onTap(trialBtn, () => SwitchHelps.openGodTrial());
    // The trial ends at midnight.
    this.refreshOn([QVEvent.UPDATE_HOUR24], this.showTrial);
    this.onTap(mysticalBtn, () => SwitchHelps.openShopFrame(ShopTab.Mystical));
    this.onTap(shopBtn, () => SwitchHelps.openExchangeShop(ExchangeTab.Lottery));
    bindRedPoint(stageBtn, () => luckChecks.checkLskgmPointByType(this.type), [GEvent.LOTTERY_SKGM]);
    bindRedPoint(luckBtn, () => luckChecks.chrckLskgmSuperPoint(this.type), [GEvent.LOTTERY_SKGM, GEvent.CLICKFLAG]);
    // The milestone is worked out at the tap, so the tips follow the draws made since the page
    // opened. The pill is hidden while there is none.
    this.onTap(targetGroup, () => App.goods.showGoodsTips(this.milestone?.tid ?? 0));
    this.refreshOn([GEvent.LOTTERY_SKGM], this.updateCounts);
    this.refreshOn(mysticalDot.events, this.showBargains);
  }

  protected override initData(): void {
    // Asks for the list and shows at once what is already held; RANK_UPDATE_DATA then runs
    // updateRank again.
    askForList(RankType.LSKGM_RANK);
    this.updateRank();
    const { preview = "" } = TemplateManager.getLuckTemplete(this.type) ?? {};
    const { cardBtn, itemList } = this.parts;
    // The preview is a list of goods ids with commas between them, so "11,12,13" makes three
    // cards.
    itemList.items = preview.split(",").map((tid) => new GoodsInfo(Number(tid), 1));
    this.updateCounts();
    this.showTrial();
    // Asked only here, so the button stays as it is until initData runs again.
    cardBtn.visible = areCardsOffered();
    this.showBargains();
    TweenPlugin.showTopToBtmTween(this.parts.targetGroup);
    App.guide.execute(GuideView.Lottery, 2, this.parts.tenBtn.parts.drawBtn);
    this.desk.showNext();
  }

  pageShown(): void {
    // Paired with leave in pageHidden, so the barrage runs only while the page is in view.
    this.parts.barrageLab.follow();
  }

  pageHidden(): void {
    this.parts.barrageLab.leave();
  }

  private updateRank(): void {
    // Without a list, or with an empty one, this is undefined, so a former leader is not left
    // standing.
    this.parts.rankEnter.firstPlayerInfo = App.rank.getData(RankType.LSKGM_RANK)?.list?.[0];
  }

  private get total(): number {
    return App.lottery.getTotalTimes(this.type);
  }

  /**
   * Worked out anew at each read. With rows at 100 and 300, a total of 250 gives 300. Past the
   * last row its number repeats, so a total of 650 gives 900.
   */
  private get milestone() {
    return nextMilestone(this.total);
  }

  private updateCounts(): void {
    const { targetGroup, targetTxt, targetIcon, pityTxt } = this.parts;
    // Read once, so that the icon, the name and the number all come from the same milestone.
    const { milestone } = this;
    targetGroup.visible = milestone !== undefined;
    if (milestone) {
      const { name } = new GoodsInfo(milestone.tid);
      targetIcon.goodsTid = milestone.tid;
      // The number is what is still to go: 50 for a milestone at 300 after 250 draws. It is at
      // least 1, as a milestone always lies above the total.
      targetTxt.richText = Language.getString("lottery_target", milestone.total - this.total, name);
    }
    // Just the first guarantee of the luck row is shown. If there is none, the line is emptied; a
    // count of 0 would still be written.
    const [guarantee] = parseGuarantees(TemplateManager.getLuckTemplete(this.type)?.pity);
    const left = guarantee && drawsLeft(App.lottery.skgmInfo[this.type], guarantee.draws, [guarantee.id]);
    pityTxt.richText = left === undefined ? "" : Language.getString("lottery_pity", left);
    // The total also decides whether a hundred draws are offered, so this must follow each change
    // of the counts. It makes the desk reprice as well.
    this.updateHundred();
  }

  /** Shown to who has drawn long enough, and grey until the box is ticked. */
  private updateHundred(): void {
    const { hundredBtn, hundredBox } = this.parts;
    // Both limits must be met, day 9 of the server and 1000 draws in all. On day 20 with 999 draws
    // the button and its box stay hidden together.
    hundredBtn.visible = hundredBox.visible = isHundredOffered(DateUtil.openServerDay(), this.total);
    this.desk.reprice();
  }

  private showTrial(): void {
    // Both conditions must hold. They are asked when the page is filled and again at
    // UPDATE_HOUR24.
    this.parts.trialBtn.visible = App.gt.isExit && isopen(GOD_TRIAL_SWITCH, false);
  }

  /** The way to the mystical shop, while it has a bargain for the player. */
  private showBargains(): void {
    const { mysticalBtn } = this.parts;
    mysticalBtn.visible = mysticalDot.check();
    // The dot follows the button, so it is lit whenever the button can be seen.
    showRedPoint(mysticalBtn, mysticalBtn.visible);
  }

  /**
   * Turns the raw prizes into goods and shows them. The result is reported right after the view
   * opens, without waiting for it to close, and the view goes back to the desk as the one that
   * presents this result.
   */
  private showReward(result: DrawResult): LotterySkgmRewardView {
    const view = new LotterySkgmRewardView();
    view.setGoodsInfo(result.i.map(parsePrize));
    view.show();
    LotteryMsgProxy.reportShown(result);
    return view;
  }
}
