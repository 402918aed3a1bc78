/*
 * Runs the page of the dragon draw. Taps on the draw buttons go through `desk`, which gets its
 * offers from here and sends the draw; the result comes back to `present`, which holds the prizes
 * in `prizes` until the balls have flashed. A wish takes another path: the tap sends it, and the
 * cards open once a trigger event update names the event that the activity points to. What the
 * page shows of balls, dragon and wishes is drawn from the activity's `actData` in `updateView`.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { LotteryMsgProxy } from "@/draw/shared/LotteryMsgProxy";
import { type DrawCostTable, type DrawOffer, parseCosts } from "@/draw/shared/prices";
import { CostKind, type DrawResult } from "@/draw/shared/protocol";
import type { Cancel, PartsOf } from "@/engine";
import { isDone } from "@/pve/events/rules";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TapGuard } from "@/widgets/kit/TapGuard";
import type { RewardBoxFrame } from "@/widgets/reward/RewardBoxFrame";
import { PrizeBox } from "../../drawEvent/PrizeBox";
import type { FunnyVo } from "../../model/FunnyVo";
import { followRanks } from "../../races/followRanks";
import { showTimeLeft } from "../../tiers/showTimeLeft";
import { ActivityView } from "../../tiers/views/ActivityView";
import { DragonWishMsgProxy } from "../DragonWishMsgProxy";
import { dragonPicture } from "../pictures";
import { DRAGON_WISH, DragonGoods } from "../protocol";
import {
  BALLS,
  DRAGON_STAGES,
  dragonStage,
  drawsAtOnce,
  growthSteps,
  priceOfDraws,
  quickGrade,
  wishesToGrow,
} from "../rules";
import { DragonWishHelpPop } from "./DragonWishHelpPop";
import { dragonWishSkin } from "./DragonWishView.skin";

/** The balls flash before the prizes come. */
const PRIZES_AFTER_MS = 1000;
const TIPS_MS = 3000;
/**
 * White leaves the picture's own colours as they are, while the grey of ASLEEP darkens them when
 * there is no wish to make.
 */
const AWAKE = 0xffffff;
const ASLEEP = 0x8088a0;

/** Draws light seven balls, all of which together wake the dragon for a wish. */
export class DragonWishView extends ActivityView<PartsOf<typeof dragonWishSkin>> {
  private readonly desk = new DrawDesk(this, {
    type: DRAGON_WISH.luckType,
    // Only an activity known to be over closes the desk. While there is no data yet, it counts as
    // open.
    isOpen: () => this.funnyData?.isProcessing !== false,
    send: ({ draws, kind }) => {
      // Noted before sending, because `updateView` hands it to the balls when the activity
      // changes.
      this.isOneDraw = draws === 1;
      LotteryMsgProxy.lotterySkgmSend(DRAGON_WISH.luckType, kind, draws);
    },
    present: (result) => this.present(result),
  });
  /**
   * Tied to the page's end, so prizes still held back then are shown and not lost.
   */
  private readonly prizes = new PrizeBox(this);
  private readonly wishGuard = new TapGuard();
  private isOneDraw = true;
  /** The player waits for the cards of a wish. */
  private isWishing = false;
  private hideTips: Cancel | undefined;

  constructor() {
    super("DragonWishView", dragonWishSkin);
  }

  private get costs(): DrawCostTable {
    // Parsed anew at each read, so nothing has to be refreshed if the template changes. Without a
    // template, `parseCosts` is given undefined.
    return parseCosts(TemplateManager.getLuckTemplete(DRAGON_WISH.luckType)?.cost1);
  }

  protected override initView(): void {
    const { prizes, wishEff, getBtn, drawBtn1, drawBtn2 } = this.parts;
    prizes.prizes = TemplateManager.getLuckTemplete(DRAGON_WISH.luckType)?.preview;
    wishEff.word = "zhaohuan";
    getBtn.label = Language.getString("dragonwish5", new GoodsInfo(DragonGoods.pearl).name);
    drawBtn1.parts.drawBtn.label = Language.getString("dragonwish3", 1);
    // Holds until `multiOffer` writes the number that can really be drawn at once.
    drawBtn2.parts.drawBtn.label = Language.getString("dragonwish3", BALLS);
  }

  protected override initEvent(): void {
    const { drawBtn, drawBtn1, drawBtn2, getBtn, helpBtn, descHelpBtn, ckboxQuick } = this.parts;
    this.desk.bind(drawBtn1, () => this.offer(1));
    this.desk.bind(drawBtn2, () => this.multiOffer());
    this.desk.addAids(getBtn);
    this.onTap(drawBtn, () => {
      // A second tap is dropped while the guard holds. `showCards` releases it when the cards of
      // the wish open.
      if (!this.wishGuard.accept()) return;
      this.isWishing = true;
      DragonWishMsgProxy.wish();
    });
    this.onTap(getBtn, () => OutputAlert.showSources(DragonGoods.pearl));
    this.onTap(helpBtn, () => App.ui.popup(null, DragonWishHelpPop));
    this.onTap(descHelpBtn, this.__descHelpClick);
    this.addEnginEvent(ckboxQuick, "change", () => DragonWishMsgProxy.setQuick(ckboxQuick.selected));
    // The method is passed unbound and uses `this`, so it depends on being called with the page as
    // its owner.
    this.addGevent(GEvent.TRIGGER_EVENT_UPDATE, this.showCards);
  }

  protected override initData(): void {
    const { rankEntry, helpBtn } = this.parts;
    followRanks(this, rankEntry, App.dragonwish.race);
    TweenPlugin.showBtnTween(helpBtn);
    DragonWishMsgProxy.askForRecords();
    this.desk.showNext();
  }

  protected updateView(activity: FunnyVo): void {
    const { balls, drawBtn, wishTxt, descLab, timeTxt, ckboxQuick } = this.parts;
    const { p1: draws, p2: wishes, p5 } = activity.actData;
    for (const ball of balls) ball.show({ draws, wishes }, this.isOneDraw);
    drawBtn.visible = wishes > 0;
    wishTxt.text = Language.getString("dragonwish_wishes", wishes);
    // Counts the draws left until all balls are lit. With seven balls, 9 draws give 7 - 2 = 5.
    // After exactly 7 or 14 draws it gives 7 and not 0, as a new round begins.
    descLab.richText = activity.isProcessing
      ? Language.getString(wishes > 0 ? "dragonwish_more" : "dragonwish4", BALLS - (draws % BALLS))
      : "";
    showTimeLeft(timeTxt, activity);
    // The box mirrors the activity's `p5.xy` and not the last tap, so it falls in line with the
    // data at each update.
    ckboxQuick.set({
      visible: activity.isProcessing && App.vip.svipGrade >= quickGrade(),
      selected: p5.xy === true,
    });
    this.updateDragonBg(activity);
    // Comes last because an offer depends on the activity too: `multiOffer` reads the quick option
    // from it.
    this.desk.reprice();
  }

  private updateDragonBg(activity: FunnyVo): void {
    const { dragonImg, bgIcon, descHelpBtn } = this.parts;
    const { p2: wishes, p5 } = activity.actData;
    const stage = dragonStage(growthSteps(activity), p5.granted ?? 0);
    dragonImg.set({ source: dragonPicture(stage), tint: wishes > 0 ? AWAKE : ASLEEP });
    // Only the last stage has scenery of its own. The source is cleared otherwise, so that no
    // earlier picture stays behind.
    bgIcon.source = stage >= DRAGON_STAGES ? sceneryName("dragon_wish_grown") : undefined;
    descHelpBtn.visible = stage < DRAGON_STAGES;
  }

  private offer(draws: number): DrawOffer | undefined {
    const cost = priceOfDraws(this.costs, draws);
    // Without a price for this number of draws there is no offer, and undefined is returned.
    // Holding exactly the cost is enough: 10 held against a cost of 10 is affordable.
    return cost && { draws, kind: CostKind.First, cost, affordable: App.goods.getCountByTId(cost.id) >= cost.count };
  }

  /** The button says how many it will draw. */
  private multiOffer(): DrawOffer | undefined {
    const isQuick = this.funnyData?.actData.p5.xy === true;
    // Depends on the pearls held as well as the quick option, so the label is rewritten whenever
    // an offer is asked for. Label and offer use the same `draws` and cannot disagree.
    const draws = drawsAtOnce(this.costs, App.goods.getCountByTId(DragonGoods.pearl), isQuick);
    this.parts.drawBtn2.parts.drawBtn.label = Language.getString("dragonwish3", draws);
    return this.offer(draws);
  }

  private present(result: DrawResult): RewardBoxFrame {
    const reveal = () => {
      this.prizes.open();
      DragonWishMsgProxy.askForRecords();
    };
    // The timer is set before the result is added, but fires later, so `open` finds it. If two
    // results are waiting by then, the first call shows both in one box, and the second finds none
    // and only asks for the records.
    ClockManager.setTimeout(reveal, this, PRIZES_AFTER_MS);
    return this.prizes.add(result);
  }

  private showCards(ids: readonly number[]): void {
    const id = this.funnyData?.actData.p5.i ?? 0;
    const temp = TemplateManager.getTriggEventTempById(id);
    // Trigger events also change for other reasons, so the cards open only if a wish was sent from
    // here, the update names the activity's own event, its template exists and it is not done yet.
    if (!this.isWishing || !temp || !ids.includes(id) || isDone(App.triggevt.getInfoById(id))) return;
    // Cleared before the popup opens, so that a further update of the same event does not open it
    // twice.
    this.isWishing = false;
    this.wishGuard.release();
    void App.ui.showPopup("DragonWishEventPop", temp);
  }

  /** What the dragon still takes to grow. */
  private __descHelpClick(): void {
    const { descTipsGroup, descTipsLab } = this.parts;
    const steps = growthSteps(this.funnyData ?? {});
    const granted = this.funnyData?.actData.p5.granted ?? 0;
    const lines = steps.flatMap((_, index) => {
      // Index 0 stands for the step from stage 1 to 2, hence `index + 1` and `index + 2` in the
      // text. Steps that need no more wishes give no line.
      const wishes = wishesToGrow(steps, granted, index + 1);
      return wishes > 0 ? [Language.getString("dragonwish9", wishes, index + 1, index + 2)] : [];
    });
    // Drops the timer of an earlier opening. Otherwise a panel opened at 0 s, closed at 1 s and
    // opened again at 2 s would vanish at 3 s, after one second instead of three.
    this.hideTips?.();
    descTipsLab.text = lines.join("\n");
    descTipsGroup.visible = !descTipsGroup.visible;
    if (descTipsGroup.visible) {
      this.hideTips = ClockManager.setTimeout(() => descTipsGroup.set({ visible: false }), this, TIPS_MS);
    }
  }
}
