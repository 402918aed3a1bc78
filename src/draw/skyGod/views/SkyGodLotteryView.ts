/*
 * Runs the sky god's draw page. DrawDesk handles the two draw buttons, and asks this view for the
 * price, whether the activity is open and whether a great prize has been chosen. Each update takes
 * the edition from App.skygod and refreshes pictures, great prize, preview and prices from it. The
 * view keeps two things between updates: whether the slots have already risen, and which great
 * prize was last shown.
 */
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { showTimeLeft } from "@/activity/tiers/showTimeLeft";
import { ActivityView } from "@/activity/tiers/views/ActivityView";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { DisplayQuality } from "@/core/settings/protocol";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { DrawEffect } from "@/draw/shared/drawArt";
import { DrawPrompt } from "@/draw/shared/payDraw";
import { LotterySkgmEffView } from "@/draw/shared/views/LotterySkgmEffView";
import { type DisplayObject, Ease, type PartsOf, Tween } from "@/engine";
import { RankMsgProxy } from "@/social/ranks/RankMsgProxy";
import { RankType } from "@/social/ranks/RankType";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { EffectData } from "@/widgets/effects/EffectData";
import { ItemShowTween } from "@/widgets/lists/ItemShowTween";
import { SKY_GOD_LUCK } from "../protocol";
import { skyGodChoices } from "../rules";
import { sendSkygodLottery } from "../sendSkygodLottery";
import { getSkyGodLotteryBgIcon, getSkyGodLotteryBoyIcon } from "../skyGodArt";
import { SkyGLSelectPop } from "./SkyGLSelectPop";
import { SkyGodHelpPop } from "./SkyGodHelpPop";
import { SLOTS, skyGodSkin } from "./SkyGodLotteryView.skin";

/**
 * Slots 4 to 7 get lateMs as their layout value, the others 0.
 */
const RISE = { from: { x: 270, y: 500 }, scale: 0.5, lateFrom: 4, lateTo: 7, lateMs: 50 };
/**
 * Each further slot takes 90 ms longer per half swing, so that they do not move in step: slot 0
 * takes 1400 ms, slot 8 takes 2120.
 */
const FLOAT = { by: 8, ms: 1400, staggerMs: 90 };

/** Stays open when tokens run out. */
class SkyGodLotteryEffView extends LotterySkgmEffView {
  protected override readonly leavesWhenShort = false;
}

/** The sky god's draw: a great prize of one's own choice, and what else may fall from the sky. */
export class SkyGodLotteryView extends ActivityView<PartsOf<typeof skyGodSkin>> {
  /**
   * This field is set only after the base constructor has returned, so initEvent and initData,
   * which use it, must not run from there.
   */
  private readonly desk = new DrawDesk(this, {
    type: SKY_GOD_LUCK,
    // Only an explicit false closes the desk; as long as there is no activity data it counts as
    // open.
    isOpen: () => this.funnyData?.isProcessing !== false,
    promptKey: DrawPrompt.Gold,
    resultView: SkyGodLotteryEffView,
    offer: (draws) => App.skygod.offer(draws),
    send: sendSkygodLottery.draw,
    allows: () => this.hasChosen(),
  });
  private isFirst = true;
  /**
   * The tid of the great prize shown last, 0 for none. It lets updateBigReward tell a change from
   * a mere refresh.
   */
  private shownReward = 0;

  constructor() {
    super("SkyGodLotteryView", skyGodSkin);
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, getBtn, descBtn, changeBtn, emptyGroup, rankEnter } = this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    this.desk.addAids(getBtn);
    this.onTap(getBtn, () => OutputAlert.showSources(App.skygod.offer(1)?.cost.id ?? 0));
    this.onTap(descBtn, () => App.ui.popup(null, SkyGodHelpPop));
    // Passed unbound, so it relies on onTap calling it with this view as its this.
    this.onTap(changeBtn, this.choose);
    this.onTap(emptyGroup, this.choose);
    rankEnter.rankFunc = () => SwitchHelps.openWorldRank([RankType.SKYGOD_LOTTERY_RANK]);
    this.refreshOn([GEvent.RANK_UPDATE_DATA], this.updateRank);
  }

  /**
   * Asks for the rank list and at once shows what App.rank already holds; RANK_UPDATE_DATA calls
   * updateRank again for newer data.
   */
  protected override initData(): void {
    RankMsgProxy.getRankList(RankType.SKYGOD_LOTTERY_RANK);
    this.updateRank();
    this.desk.showNext();
  }

  protected updateView(activity: FunnyVo): void {
    const { bgImg, boyImg, timeLab, lastTxt, getBtn } = this.parts;
    const step = App.skygod.getCurStep();
    bgImg.source = getSkyGodLotteryBgIcon(step);
    boyImg.source = getSkyGodLotteryBoyIcon(step);
    showTimeLeft(timeLab, activity);
    lastTxt.set({ visible: activity.isProcessing, richText: Language.getString("td_5", App.skygod.getLastCount()) });
    getBtn.label = Language.getString("td_6", new GoodsInfo(App.skygod.offer(1)?.cost.id).name);
    this.updateBigReward(step);
    this.updatePreview(step);
    this.desk.reprice();
  }

  private updateBigReward(step: number): void {
    const { rewardCard, emptyGroup, changeBtn, bigRewardGroup, glowEff } = this.parts;
    // 0 stands for no choice. An index that is not among this edition's choices also ends up as no
    // prize, and the empty picture shows.
    const chosen = skyGodChoices(step).find(({ id }) => id === App.skygod.getCurUpIndex());
    emptyGroup.visible = !chosen;
    rewardCard.visible = chosen !== undefined;
    // The prize can be changed only while the activity runs, although the card stays visible after
    // that.
    changeBtn.visible = rewardCard.visible && this.funnyData?.isProcessing === true;
    if (chosen) rewardCard.data = GoodsInfo.of(chosen);
    glowEff.fineKey = chosen ? EffectData.CK_JINKA : undefined;
    // The burst plays only when one prize replaces another. Going from tid 11 to 12 plays it;
    // opening the page, a first choice from none, or a refresh with the same tid does not.
    if (chosen && this.shownReward && this.shownReward !== chosen.tid) {
      const { width, height } = bigRewardGroup;
      bigRewardGroup.addChild(App.uiEffFactory.getBurst(DrawEffect.LOTTERY_KAIJIANG, width / 2, height / 2));
    }
    this.shownReward = chosen?.tid ?? 0;
  }

  private updatePreview(step: number): void {
    const { preview = "" } = TemplateManager.getLuckTemplete(SKY_GOD_LUCK) ?? {};
    // The preview holds one id per edition, joined by commas, and editions count from 1: with
    // "a,b" edition 2 takes "b". getCurStep turns 0 and unreadable values into 1, so neither gives
    // index -1.
    const goods = App.goods.getGoodsListByPreId(preview.split(",")[step - 1] ?? "");
    for (const [index, slot] of this.parts.slots.entries()) {
      slot.data = goods[index];
      // There may be fewer goods than slots: six goods leave slots 6 to 8 hidden, and goods past
      // the ninth are not shown.
      slot.visible = goods[index] !== undefined;
      if (this.isFirst) this.reveal(slot, index);
    }
    // Cleared after the loop so that every slot gets its entrance in the first pass. Later updates
    // then change the goods without sending the slots back below.
    this.isFirst = false;
  }

  /** The prizes rise from below, and then drift. */
  private reveal(slot: DisplayObject, index: number): void {
    const place = SLOTS[index];
    if (!place) return;
    const rise = new ItemShowTween();
    rise.registerTween(slot, {
      bPos: RISE.from,
      bScale: RISE.scale,
      ePos: place,
      eScale: place.scale,
      layout: index >= RISE.lateFrom && index <= RISE.lateTo ? RISE.lateMs : 0,
      // Drifting starts from the callback of the rise, and is left out at the lower display
      // qualities.
      callFunc: () => {
        if (App.gamesetting.isHigher(DisplayQuality.Middle)) drift(slot, index);
      },
    });
    rise.show();
  }

  /**
   * The entry is hidden without a rank activity. The first player stays undefined until a list
   * with at least one entry is there.
   */
  private updateRank(): void {
    const { rankEnter } = this.parts;
    rankEnter.visible = App.skygod.rankFunny !== undefined;
    rankEnter.firstPlayerInfo = App.rank.getData(RankType.SKYGOD_LOTTERY_RANK)?.list?.[0];
  }

  private choose(): void {
    if (this.funnyData?.isProcessing) App.ui.popup(null, SkyGLSelectPop);
    else showTip("public035");
  }

  /** Without a great prize there is nothing to draw for. */
  private hasChosen(): boolean {
    // Not a silent test: without a choice it shows a tip and opens the choice popup, or a second
    // tip if the activity is not running. The draw is refused either way, and the player has to
    // tap again after choosing.
    if (App.skygod.getCurUpIndex()) return true;
    showTip("mb_11");
    this.choose();
    return false;
  }
}

function drift(slot: DisplayObject, index: number): void {
  const ms = FLOAT.ms + index * FLOAT.staggerMs;
  // Moves shiftY and leaves y alone, so the slot keeps the place that the rise gave it. Ending at
  // 0 lets the loop restart without a jump.
  Tween.get(slot, { loop: true }).to({ shiftY: -FLOAT.by }, ms, Ease.sineInOut).to({ shiftY: 0 }, ms, Ease.sineInOut);
}
