/*
 * Draws one part with its worn piece or the legend weapon, its strengthen grade, its stone mark
 * and its dot. Each refresh runs through `updateStHandler`, whether it comes from an event, from
 * the first fill or from a new `equipPart`. That method also compares the grade with the one shown
 * before, and plays a burst when the player's last action raised it.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { slideFromSide } from "@/widgets/effects/slideFromSide";
import { TipsManager } from "@/widgets/items/TipsManager";
import { ALL_PARTS } from "../ForgingManager";
import { ForgingEffect } from "../forgingArt";
import { forgingEvents } from "../redPoints";
import { sonTypeAt } from "../rules";
import { CELL_SIZE, forgingItemSkin } from "./ForgingItem.skin";

/** The part in whose place the legend weapon shows. */
const WEAPON_PART = 1;

/**
 * The first two values equal those of `ForgingPage`, since ForgingView passes its page number
 * straight in as the type. Stones differs: it is 3 here and 2 there.
 */
export const CellType = { Strengthen: 0, Gems: 1, Stones: 3 } as const;

/** One worn part, in the ring or in its centre. A tap on a centre cell opens the piece's tip. */
export class ForgingItem extends BaseUI<PartsOf<typeof forgingItemSkin>> {
  override touchChildren = false;
  override touchThrough = false;
  /** The grade shown last, while the cell has stayed with its part. */
  private preGrade: number | undefined;

  constructor(
    private position: number,
    private readonly type: number,
    private readonly center = false,
    id = "ForgingItem",
  ) {
    super(id, forgingItemSkin);
  }

  get equipPart(): number {
    return this.position;
  }

  set equipPart(position: number) {
    // Forgets the old grade when the cell moves to another part. Otherwise going from a part at 5
    // to one at 8 could look like a rise and play the burst.
    if (position !== this.position) this.preGrade = undefined;
    this.position = position;
    this.updateStHandler();
  }

  get item(): GoodsInfo | undefined {
    return App.goods.getWornPiece(sonTypeAt(this.position));
  }

  set selected(selected: boolean) {
    this.parts.selectImg.visible = selected;
  }

  protected override initEvent(): void {
    this.refreshOn([...forgingEvents(), GEvent.EQUIP_BAG_UPDATE], this.updateStHandler);
    if (this.center)
      this.onTap(this, () => TipsManager.instance.show(this.showsWeapon ? this.parts.weaponIcon.data : this.item));
  }

  protected override initData(): void {
    this.updateStHandler();
    if (!this.center && App.gamesetting.tweenPlay) this.playTween();
  }

  /** The grade that the cell writes on its icon; 0 for none. */
  protected get grade(): number {
    // Gem and stone cells get 0, which writes no text and, as it never changes, plays no burst.
    return this.type === CellType.Strengthen ? App.forg.getStGrade(this.position) : 0;
  }

  protected get stoneLevel(): number {
    return App.forg.getStoneLvGrade(this.position);
  }

  protected get hasDot(): boolean {
    return this.type === CellType.Strengthen && RedPointUtils.checkStRedPoint(this.position);
  }

  private get showsWeapon(): boolean {
    return this.position === WEAPON_PART && App.lw.isActWeapon();
  }

  /**
   * Safe to call as often as events arrive: it sets each part of the cell anew from current data,
   * and only `preGrade` carries over from one call to the next.
   */
  private updateStHandler(): void {
    const { equipIcon, weaponGroup, gradeTxt, redPointImg } = this.parts;
    const { grade } = this;
    equipIcon.data = this.item;
    equipIcon.showEquipDefaultByPart(this.position);
    weaponGroup.visible = this.showsWeapon;
    equipIcon.visible = !this.showsWeapon;
    gradeTxt.text = grade > 0 ? Language.getString("skilldesc104", grade) : "";
    this.updateEvoTip(this.stoneLevel);
    redPointImg.visible = !this.center && this.hasDot;

    const { isOneKey } = App.forg;
    // `isOneKey` holds the position last strengthened, or `ALL_PARTS` after the one-key action.
    // With 3, only cells showing part 3 may burst, say when it goes from 4 to 5; with `ALL_PARTS`,
    // any cell whose grade changed may. An undefined `preGrade` means a first fill, which stays
    // quiet.
    const wasActedOn = isOneKey >= ALL_PARTS || isOneKey === this.position;
    if (wasActedOn && this.preGrade !== undefined && grade !== this.preGrade) this.playActivation();
    // Has to follow the comparison, which would otherwise find no change.
    this.preGrade = grade;
  }

  private updateEvoTip(level: number): void {
    this.parts.qua.set({
      visible: level > 0 && !this.showsWeapon,
      source: level > 0 ? IconManager.getForging(level) : "",
    });
  }

  private playActivation(): void {
    const key = this.center ? EffectData.QIANGHUA : ForgingEffect.cell;
    this.addChild(App.uiEffFactory.getBurst(key, CELL_SIZE / 2, CELL_SIZE / 2));
  }

  /**
   * Odd positions come from the left and even ones from the right. The last argument grows by
   * pairs: 0 for position 1, 1 for positions 2 and 3, 2 for positions 4 and 5.
   */
  private playTween(): void {
    slideFromSide(this, this.position % 2 === 1 ? "left" : "right", Math.floor(this.position / 2));
  }
}
