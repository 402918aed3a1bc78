import { App } from "@/core/App";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { BaseGesturePlugin } from "@/core/ui/plugins/BaseGesturePlugin";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TipsManager } from "@/widgets/items/TipsManager";
import { type OfferLook, type OfferPopParts, offerPopSkin } from "./OfferPop.skin";
import { growthRowOf } from "./OfferStage";

/** What the window shows of an offer, beside its button; whatever is left out is hidden. */
export interface OfferTexts {
  rewards: readonly GoodsInfo[];
  /** In place of the window's own picture. */
  backdrop?: string;
  /** Rich text. */
  desc?: string;
  /** How much more it is worth than it costs, in per cent. */
  rebate?: number | string;
  /** The former price in yuan. */
  formerPrice?: number;
  /** The server second at which it ends. */
  endSecond?: number;
  /** Rich text: why it can't be bought yet. */
  limit?: string;
}

/** How far a finger goes to turn. */
const SWIPE = 60;
const ENTRANCE = 24;

/** The window of an offer. It shows the best of its goods large, and turns from one offer to the next. */
export abstract class OfferPop<Offer> extends BasePopFrame<OfferPopParts> {
  protected offers: readonly Offer[] = [];
  protected index = 0;

  constructor(
    id: string,
    private readonly look: OfferLook,
  ) {
    super(id, offerPopSkin(id, look));
  }

  protected get offer(): Offer | undefined {
    return this.offers[this.index];
  }

  protected override initEvent(): void {
    const { leftBtn, rightBtn, buyBtn, stages } = this.parts;
    const swipes = new BaseGesturePlugin(stages);
    this.own(() => swipes.dispose());
    swipes.on("complete", ({ distX }) => {
      if (Math.abs(distX) >= SWIPE) this.turn(distX < 0 ? 1 : -1);
    });
    this.onTap(stages, () => {
      if (this.offer && !stages.busy) TipsManager.instance.show(this.featured(this.offer));
    });
    this.onTap(leftBtn, () => this.turn(-1));
    this.onTap(rightBtn, () => this.turn(1));
    this.onTap(buyBtn, () => {
      if (this.offer) this.act(this.offer);
    });
  }

  protected override initData(): void {
    if (!this.offer) {
      this.dispose();
      return;
    }
    const goods = this.featured(this.offer);
    this.parts.stages.current.show(goods);
    this.presented(goods);
    this.updateView();
    this.enterTexts();
    TweenPlugin.showArrowTween(this.parts.leftBtn, -1);
    TweenPlugin.showArrowTween(this.parts.rightBtn, 1);
  }

  /** Draws the offer again, without its figure. */
  protected updateView(): void {
    const { offer, parts } = this;
    if (!offer) return;
    const {
      rewards,
      backdrop = this.look.backdrop,
      desc = "",
      rebate,
      formerPrice,
      endSecond,
      limit = "",
    } = this.describe(offer);
    parts.advertImg.source = backdrop;
    parts.itemList.goods = rewards;
    parts.descLab.set({ richText: desc, visible: desc !== "" });
    parts.rebateGroup.visible = Boolean(rebate);
    parts.rebateNum.text = `${rebate}%`;
    parts.formerLab.set({ visible: Boolean(formerPrice), richText: Language.getString("funny73", formerPrice ?? 0) });
    parts.timeTxt.set({ visible: endSecond !== undefined, endSecond });
    parts.limitLab.set({ richText: limit, visible: limit !== "" });
    parts.leftBtn.visible = this.index > 0;
    parts.rightBtn.visible = this.index < this.offers.length - 1;
    this.showAction(offer);
    parts.actionGroup.visible = parts.buyBtn.visible || parts.getImg.visible;
  }

  protected turn(step: number): void {
    const next = this.offers[this.index + step];
    const { stages } = this.parts;
    if (next === undefined || step === 0 || stages.busy) return;
    const goods = this.featured(next);
    this.index += step;
    stages.turn(Math.sign(step), (stage) => stage.show(goods));
    this.presented(goods);
    this.updateView();
    this.enterTexts();
  }

  /** What is said of an offer, and what it holds, close in on it from both sides. */
  private enterTexts(): void {
    if (!App.gamesetting.tweenPlay) return;
    const { descLab, itemList } = this.parts;
    TweenPlugin.showTopToBtmTween(descLab, null, undefined, ENTRANCE);
    TweenPlugin.showBtmToTopTween(itemList, null, undefined, ENTRANCE);
  }

  /** Hook: other goods have taken the stage. By default it tells what is special about an appearance. */
  protected presented(goods: GoodsInfo | undefined): void {
    const { attrPanel } = this.parts;
    attrPanel.upgradeTemp = growthRowOf(goods);
    attrPanel.mpTween();
  }

  /** Hook: the goods that stand on the stage; by default the first of the rewards. */
  protected featured(offer: Offer): GoodsInfo | undefined {
    return this.describe(offer).rewards[0];
  }

  protected abstract describe(offer: Offer): OfferTexts;

  /** Hook: brings `buyBtn` and `getImg` into line with the offer. */
  protected abstract showAction(offer: Offer): void;

  /** Hook: the button was tapped. */
  protected abstract act(offer: Offer): void;
}
