import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GApp } from "@/core/GApp";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GuideView } from "@/core/guide/GuideView";
import { holdGuides, reportClosing } from "@/core/guide/viewReports";
import { DisplayQuality } from "@/core/settings/protocol";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { PopUI } from "@/core/ui/views/PopUI";
import { type PartsOf, type PointerTouch, row, Tween } from "@/engine";
import { EffectData } from "../effects/EffectData";
import { ITEM_ENTRANCE_MS, ResultsWinItem } from "./ResultsWinItem";
import { ITEM_GAP, ITEM_PITCH, ITEMS_PER_ROW, rewardBoxFrameSkin } from "./RewardBoxFrame.skin";
import { RewardEffect } from "./rewardEffects";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    REWARD_FRAME_CLOSE: [];
  }
}

export interface ReceivedGoods extends GoodsAmount {
  p2?: number;
}

const STAGGER_MS = 150;
/** For this long after opening no tap closes it, so that a player who is tapping away still sees the goods. */
const PROTECT_MS = 1000;
const COUNTDOWN_SECONDS = 10;
const FOLLOW = { ms: 100, margin: 20 };
const TITLE_GLOW = { scaleY: 0.6, alpha: 0.7 };
const GUIDE_SHOWN = 1;

/** Goods just received, dropping in one by one, the best first. A tap skips that, and the next one closes it. */
export class RewardBoxFrame extends PopUI<PartsOf<typeof rewardBoxFrameSkin>> {
  private phase: "opening" | "entrance" | "protected" | "countdown" = "opening";
  private goods: GoodsInfo[] = [];
  private readonly items: ResultsWinItem[] = [];
  private startTime = 0;
  private countDown = COUNTDOWN_SECONDS;

  constructor(id = "RewardBoxFrame") {
    super(id, rewardBoxFrameSkin);
  }

  override preData(goods: readonly ReceivedGoods[]): void {
    this.goods = goods
      .map(({ tid, count, p2 }) => Object.assign(new GoodsInfo(tid, count), { p2 }))
      .sort((a, b) => b.quality - a.quality);
  }

  protected override initEvent(): void {
    this.addEnginEvent(this, "tap", this.__stageTouchHandler, this, true);
    this.parts.show_mc.on("complete", this.showGoodsItems, this);
  }

  protected override initData(): void {
    this.startTime = GApp.timer;
    App.guide.execute(GuideView.RewardPop, GUIDE_SHOWN);
    this.own(() => DispatcherManager.dispatch(GEvent.REWARD_FRAME_CLOSE));
    holdGuides(this);
    reportClosing(this, GuideView.RewardPop);
    this.updateView();
  }

  protected override openEffect(): void {
    this.parts.show_mc.play();
  }

  /** Makes room for all goods, so that the box keeps its size while they come. */
  private updateView(): void {
    for (let first = 0; first < this.goods.length; first += ITEMS_PER_ROW) {
      const items = this.goods.slice(first, first + ITEMS_PER_ROW).map(() => new ResultsWinItem());
      items[0]?.on("change", () => this.__listUpdateHandler((first / ITEMS_PER_ROW) * ITEM_PITCH));
      this.parts.itemGroup.addChild(row({ gap: ITEM_GAP, justify: "center" }, ...items));
      this.items.push(...items);
    }
  }

  private showGoodsItems(): void {
    this.phase = "entrance";
    this.playTitleEffects();
    for (const [index, item] of this.items.entries()) item.set({ delay: index * STAGGER_MS, data: this.goods[index] });
    const last = this.items.at(-1);
    if (last) ClockManager.setTimeout(this.endEntrance, this, last.delay + ITEM_ENTRANCE_MS);
    else this.startCountDown();
  }

  private playTitleEffects(): void {
    if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
    const { titleGroup } = this.parts;
    titleGroup.addChildAt(App.uiEffFactory.getMovieEffect().set(TITLE_GLOW), 0).play(EffectData.js_guang);
    titleGroup.addChild(App.uiEffFactory.getBurst(RewardEffect.js_baodian2));
  }

  /** Keeps the newest row, which begins at `y`, in sight. */
  private __listUpdateHandler(y: number): void {
    const { scroller } = this.parts;
    const scrollV = y + ITEM_PITCH + FOLLOW.margin - scroller.height;
    if (scrollV > 0) Tween.get(scroller).to({ scrollV }, FOLLOW.ms);
  }

  /** The box covers the screen and hears every tap first. Once all goods show, a tap on them is for their tip. */
  private __stageTouchHandler(touch: PointerTouch): void {
    if (this.phase === "entrance") {
      touch.stopPropagation();
      this.skipGoodsTween();
    } else if (this.phase === "countdown" && !this.items.some((item) => item.contains(touch.target))) {
      this.__closeBtnHandler();
    }
  }

  private skipGoodsTween(): void {
    for (const item of this.items) item.skip();
    Tween.removeTweens(this.parts.scroller);
    this.parts.scroller.scrollV = Number.POSITIVE_INFINITY;
    this.endEntrance();
  }

  private endEntrance(): void {
    if (this.phase !== "entrance") return;
    const protectedFor = this.startTime + PROTECT_MS - GApp.timer;
    this.phase = "protected";
    if (protectedFor > 0) ClockManager.setTimeout(this.startCountDown, this, protectedFor);
    else this.startCountDown();
  }

  private startCountDown(): void {
    this.phase = "countdown";
    this.showCountDown();
    this.addGevent(QVEvent.HEARTBEAT, () => {
      this.countDown--;
      if (this.countDown > 0) this.showCountDown();
      else this.dispose();
    });
  }

  private showCountDown(): void {
    this.parts.tipTxt.richText = Language.getString("public158", this.countDown);
  }
}

/** The reward box with a line of rich text above the goods. */
export class RewardMotBoxFrame extends RewardBoxFrame {
  constructor() {
    super("RewardMotBoxFrame");
  }

  override preData(goods: readonly ReceivedGoods[], note = ""): void {
    super.preData(goods);
    this.parts.noteTxt.set({ richText: note, visible: note !== "" });
  }
}
