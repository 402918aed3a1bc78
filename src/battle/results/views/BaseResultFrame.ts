import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { holdGuides } from "@/core/guide/viewReports";
import { DisplayQuality } from "@/core/settings/protocol";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { PopUI } from "@/core/ui/views/PopUI";
import { type DisplayObject, type PartsOf, type PointerTouch, row, Tween } from "@/engine";
import { TopBulletinBar } from "@/mainui/notices/TopBulletinBar";
import { EffectData } from "@/widgets/effects/EffectData";
import { ITEM_ENTRANCE_MS, ResultsWinItem } from "@/widgets/reward/ResultsWinItem";
import { RewardEffect } from "@/widgets/reward/rewardEffects";
import type { MapResult } from "@/world/map/protocol";
import { type ResultLook, ResultLooks } from "../resultArt";
import { leaveResult } from "../resultOpeners";
import { goodsRoom, resultFrameSkin } from "./BaseResultFrame.skin";

const ITEMS_PER_ROW = 5;
const STAGGER_MS = 120;
const FADE_MS = 200;
const COUNTDOWN_SECONDS = 10;

/**
 * The result of a fight: a title lands, then come the mode's rows, the goods one by one and a countdown to closing.
 * A mode overrides `createRows`, and the frame grows to hold them.
 */
export class BaseResultFrame extends PopUI<PartsOf<typeof resultFrameSkin>> {
  protected resultData: MapResult | undefined;
  /** Closing returns to the chapter map; otherwise it announces `RESULT_CLOSE`. */
  protected isback = false;
  /** A tap beside the goods closes the frame. */
  protected canSkip = false;
  protected itemDatas: GoodsInfo[] = [];
  protected countDown = COUNTDOWN_SECONDS;

  private readonly items: ResultsWinItem[] = [];
  private hasLeft = false;

  constructor(
    id: string,
    private readonly look: ResultLook = ResultLooks.victory,
  ) {
    super(id, resultFrameSkin);
  }

  override preData(result: MapResult, isback = false): void {
    this.resultData = result;
    this.isback = isback;
    const goods = GoodsInfo.listOf(result.awards ?? []);
    this.itemDatas = goods.sort((a, b) => b.quality - a.quality);
  }

  override enabelTouchClose(): boolean {
    return !this.canSkip;
  }

  override dispose(): void {
    const leaves = this.initFinish && !this.hasLeft;
    this.hasLeft = true;
    super.dispose();
    if (leaves) this.leave();
  }

  protected override initEvent(): void {
    const { show_mc, closeBtn } = this.parts;
    show_mc.on("itemComplete", this.__itemCompleteHandler, this);
    show_mc.on("complete", this.__completeHandler, this);
    this.onTap(closeBtn, this.__closeHandler);
    this.onTap(this, this.__stageTouchHandler);
    this.addGevent(GEvent.SCENE_LEAVE, this.closeWithScene);
  }

  protected override initData(): void {
    holdGuides(this);
    TopBulletinBar.instance.makeWayFor(this);
    this.updateView();
  }

  /** The show takes the place of a pop-up's usual entrance. */
  protected override openEffect(): void {}

  /** Lays everything out unseen, so that the frame keeps its size while it fills. */
  protected updateView(): void {
    const { backImg, crestImg, titleImg, infoGroup, rewardGroup, goodsScroller, itemGroup } = this.parts;
    backImg.source = this.look.band;
    crestImg.source = this.look.crest;
    titleImg.source = this.look.title;
    for (const view of this.resultData ? this.createRows(this.resultData) : []) infoGroup.addChild(view);
    infoGroup.visible = infoGroup.numChildren > 0;
    goodsScroller.maxHeight = goodsRoom(infoGroup.height);

    this.items.push(...this.itemDatas.map(() => new ResultsWinItem()));
    for (let first = 0; first < this.items.length; first += ITEMS_PER_ROW) {
      itemGroup.addChild(row({ gap: 4, justify: "center" }, ...this.items.slice(first, first + ITEMS_PER_ROW)));
    }
    rewardGroup.visible = this.items.length > 0;
    this.playShow();
  }

  /** Hook: what the mode shows between the title and the goods. */
  protected createRows(_result: MapResult): DisplayObject[] {
    return [];
  }

  /** Hook: whether a tap there has a use of its own, and doesn't close the frame. */
  protected keepsOpen(target: DisplayObject): boolean {
    return this.items.some((item) => item.contains(target));
  }

  protected playShow(): void {
    App.sound.playEff(this.look.radiant ? SoundIds.war_win_1 : SoundIds.war_lose_1);
    this.parts.show_mc.play();
  }

  protected __itemCompleteHandler(target: object): void {
    if (target !== this.parts.titleImg || !this.showsTitleEffects()) return;
    const { effectGroup } = this.parts;
    effectGroup.addChild(App.uiEffFactory.getMovieEffect()).play(EffectData.js_guang);
    effectGroup.parent?.addChild(App.uiEffFactory.getBurst(RewardEffect.js_baodian2));
  }

  protected showsTitleEffects(): boolean {
    return this.look.radiant && App.gamesetting.isHigher(DisplayQuality.High);
  }

  protected __completeHandler(): void {
    this.showResultItem();
    this.showGoodsItems();
  }

  protected showResultItem(): void {
    Tween.get(this.parts.infoGroup.set({ shiftY: 16 })).to({ alpha: 1, shiftY: 0 }, FADE_MS);
  }

  /** The countdown follows the last of them. */
  protected showGoodsItems(): void {
    Tween.get(this.parts.rewardGroup).to({ alpha: 1 }, FADE_MS);
    for (const [index, item] of this.items.entries()) {
      item.set({ delay: index * STAGGER_MS, data: this.itemDatas[index] });
    }
    ClockManager.setTimeout(this.startCountDown, this, this.items.length * STAGGER_MS + ITEM_ENTRANCE_MS);
  }

  protected startCountDown(): void {
    this.canSkip = true;
    this.parts.closeBtn.visible = true;
    this.showCountDown();
    this.addGevent(QVEvent.HEARTBEAT, this.__heartbeatHandler);
  }

  protected __closeHandler(): void {
    this.dispose();
  }

  /** Lets the game go on. Runs once, however the frame is closed. */
  protected leave(): void {
    leaveResult(this.isback);
  }

  private __heartbeatHandler(): void {
    this.countDown--;
    if (this.countDown > 0) this.showCountDown();
    else this.__closeHandler();
  }

  private showCountDown(): void {
    this.parts.tipTxt.richText = Language.getString("public158", this.countDown);
  }

  private __stageTouchHandler(touch: PointerTouch): void {
    if (this.canSkip && !this.keepsOpen(touch.target)) this.__closeHandler();
  }

  /** The map that waited for this frame is gone, and the next one must not hear of it. */
  private closeWithScene(): void {
    this.hasLeft = true;
    this.dispose();
  }
}
