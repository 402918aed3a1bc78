/*
 * Fills the shared offer popup with the favour packs and may keep one of them back. `initView`
 * splits the packs into those shown and the one held in `skipFunnyVo`. The first close then adds
 * the held pack to the offers and turns to it instead of closing. With nothing held, closing goes
 * straight to the base class.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import type { FunnyVo } from "@/activity/model/FunnyVo";
import { skeletonAt } from "@/advance/shared/views/parts/skeletons";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { CENTER, Ease, FILL, Tween } from "@/engine";
import { ActivityPop } from "@/shop/showcase/ActivityPop";
import { CompanionGreeting } from "@/shop/showcase/CompanionGreeting";
import type { OfferTexts } from "@/shop/showcase/OfferPop";
import { growthRowOf } from "@/shop/showcase/OfferStage";
import { addBtnEff } from "@/widgets/effects/addBtnEff";

/**
 * Used when a pack's `p4` is empty or 0.
 */
const USUAL_REBATE = 888;
/** It turns behind the figure, as large as the stage is high. */
const SEAL = { ...CENTER, scaleX: 0.6, scaleY: 0.6 };
const RETURN = { delayMs: 150, ms: 600 } as const;

/** Sells the favour packs. Of several that are left, the last to be bought is held back until the player first wants to close. */
export class FavourPack1PopUI extends ActivityPop {
  private skipFunnyVo: FunnyVo[] = [];
  private readonly greeting = this.parts.stageGroup.addChild(new CompanionGreeting().set(FILL));

  constructor() {
    super("FavourPack1PopUI", { titleKey: "favour_pack", backdrop: "offer_favour_jpg" });
  }

  override __closeBtnHandler(): void {
    const [first] = this.skipFunnyVo;
    if (!first) {
      super.__closeBtnHandler();
      return;
    }
    this.offers = [...this.offers, ...this.skipFunnyVo];
    // Emptied before the turn, so that the next close finds nothing held and really closes.
    this.skipFunnyVo = [];
    // `turn` gets a distance, not a position: with two offers shown and index 0, the added pack
    // sits at 2 and the step is 2.
    this.turn(this.offers.indexOf(first) - this.index);
    this.springBack();
  }

  protected override initView(): void {
    const packs = App.funny.favourPackVo;
    const left = packs.filter((pack) => !App.funny.checkHasGetOver(pack));
    // If A, B and C are left and only A has `hasReceiveBag`, C is held back. A single remaining
    // pack is shown at once.
    const heldBack = left.length > 1 ? left.findLast(({ hasReceiveBag }) => !hasReceiveBag) : undefined;
    this.skipFunnyVo = heldBack ? [heldBack] : [];
    this.offers = packs.filter((pack) => pack !== heldBack);
    this.openOnNews();
    this.parts.stageGroup.addChildAt(skeletonAt(StaticData.FRAME_BONE2, SEAL), 1);
    App.funny.setClickFlag(ActivityType.FavourPack);
    addBtnEff(this.parts.buyBtn);
  }

  protected override presented(goods: GoodsInfo | undefined): void {
    super.presented(goods);
    this.greeting.show(growthRowOf(goods));
  }

  /** The window that was about to close is back with another pack. */
  private springBack(): void {
    // Leaves before the zoom is set to 0, or the window would stay invisible without the tween.
    if (!App.gamesetting.tweenPlay) return;
    const { frameGroup } = this.parts;
    Tween.removeTweens(frameGroup);
    Tween.get(frameGroup.set({ zoom: 0 }))
      .wait(RETURN.delayMs)
      .to({ zoom: 1 }, RETURN.ms, Ease.backOut);
  }

  protected override describe(pack: FunnyVo): OfferTexts {
    return { ...super.describe(pack), rebate: pack.p4 || USUAL_REBATE, desc: pack.describe };
  }
}
