import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { GuideView } from "@/core/guide/GuideView";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { openByName, SwitchHelps } from "@/core/switches/SwitchHelps";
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
import { ExchangeTab } from "@/shop/exchange/protocol";
import { RankType } from "@/social/ranks/RankType";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { GoldGoods, HUNDRED } from "../protocol";
import { isHundredOffered, nextMilestone } from "../rules";
import { goldViewSkin } from "./LotterySkgmGoldView.skin";

const THEME_WEEK = 1;

/** The companions' draw: what it can bring, what comes for certain, and one, ten or a hundred draws. */
export class LotterySkgmGoldView extends BaseUI<PartsOf<typeof goldViewSkin>> {
  private readonly desk: DrawDesk;

  constructor(readonly type: number = LuckType.Gold) {
    super("LotterySkgmGoldView", goldViewSkin);
    this.desk = new DrawDesk(this, {
      type,
      promptKey: DrawPrompt.Gold,
      resultView: type === LuckType.Gold ? LotterySkgmEffView : LotterySkgmVipEffView,
      present: (result) => (result.i.length >= HUNDRED ? this.showReward(result) : undefined),
    });
  }

  protected override initEvent(): void {
    const { rankBtn, helpBtn, sourceBtn, stageBtn, luckBtn, shopBtn, oneBtn, tenBtn, hundredBox, targetGroup } =
      this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    this.addEnginEvent(hundredBox, "change", this.updateHundred);
    this.onTap(rankBtn, () => openByName("openWorldRank", [RankType.LSKGM_RANK]));
    this.onTap(helpBtn, () => App.ui.popup(null, LotterySkgmHelpPop, null, this.type));
    this.onTap(sourceBtn, () => OutputAlert.show(GoldGoods.ticket));
    this.onTap(stageBtn, () => App.ui.popup(null, LotterySkgmRankStagePop, null, this.type));
    this.onTap(luckBtn, () => App.ui.popup(null, LskgmSuperLuckView, null, this.type));
    this.onTap(shopBtn, () => SwitchHelps.openExchangeShop(ExchangeTab.Lottery));
    bindRedPoint(stageBtn, () => luckChecks.checkLskgmPointByType(this.type), [GEvent.LOTTERY_SKGM]);
    bindRedPoint(luckBtn, () => luckChecks.chrckLskgmSuperPoint(this.type), [GEvent.LOTTERY_SKGM, GEvent.CLICKFLAG]);
    this.onTap(targetGroup, () => App.goods.showGoodsTips(this.milestone?.tid ?? 0));
    this.refreshOn([GEvent.LOTTERY_SKGM], this.updateCounts);
    this.refreshOn([GEvent.FUNNY_TEMP_UPDATE], this.showTime);
  }

  protected override initData(): void {
    const { preview = "" } = TemplateManager.getLuckTemplete(this.type) ?? {};
    this.parts.itemList.items = preview.split(",").map((tid) => new GoodsInfo(Number(tid), 1));
    this.updateCounts();
    this.showTime();
    TweenPlugin.showTopToBtmTween(this.parts.targetGroup);
    App.guide.execute(GuideView.Lottery, 2, this.parts.tenBtn.parts.drawBtn);
    this.desk.showNext();
  }

  private get total(): number {
    return App.lottery.getTotalTimes(this.type);
  }

  private get milestone() {
    return nextMilestone(this.total);
  }

  private updateCounts(): void {
    const { targetGroup, targetTxt, targetIcon, pityTxt } = this.parts;
    const { milestone } = this;
    targetGroup.visible = milestone !== undefined;
    if (milestone) {
      const { name } = new GoodsInfo(milestone.tid);
      targetIcon.goodsTid = milestone.tid;
      targetTxt.richText = Language.getString("lottery_target", milestone.total - this.total, name);
    }
    const [guarantee] = parseGuarantees(TemplateManager.getLuckTemplete(this.type)?.pity);
    const left = guarantee && drawsLeft(App.lottery.skgmInfo[this.type], guarantee.draws, [guarantee.id]);
    pityTxt.richText = left === undefined ? "" : Language.getString("lottery_pity", left);
    this.updateHundred();
  }

  /** Offered to who has drawn long enough, and only while the box is ticked. */
  private updateHundred(): void {
    const { hundredBtn, hundredBox } = this.parts;
    const isOffered = isHundredOffered(DateUtil.openServerDay(), this.total);
    hundredBox.visible = isOffered;
    hundredBtn.visible = isOffered && hundredBox.selected;
    if (hundredBtn.visible) this.desk.bind(hundredBtn, HUNDRED);
  }

  private showTime(): void {
    this.parts.themeTime.endSecond = App.funny.getThemeWeekNextTime(THEME_WEEK);
  }

  private showReward(result: DrawResult): LotterySkgmRewardView {
    const view = new LotterySkgmRewardView();
    view.setGoodsInfo(result.i.map(parsePrize));
    view.show();
    LotteryMsgProxy.reportShown(result);
    return view;
  }
}
