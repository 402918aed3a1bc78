/*
 * Draws the weapon as an item icon, either the player's own or one that `setInfo` was given. The
 * field `owner` decides between them: while it is 0 the icon follows the player's state through
 * events, and afterwards those refreshes leave it alone.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import type { LegendWeaponRecord } from "@/items/tips/tipSlots";
import { builder } from "@/widgets/builder";
import { GoodsItemView } from "@/widgets/items/GoodsItemView";
import { TipsManager } from "@/widgets/items/TipsManager";
import { stepMark } from "../weaponArt";

/** The icon of the legend weapon with its step, which shows while it is awake: the player's own, unless told another's. */
export class LegendWeaponGoodsItem extends GoodsItemView {
  private owner = 0;

  constructor() {
    super("LegendWeaponGoodsItem");
    this.showNumTxt = false;
  }

  setInfo(record: LegendWeaponRecord, owner: number): this {
    this.owner = owner;
    // Stored so that the tip, which is opened with this uid, can find the record through the tip
    // slot.
    App.lw.seen.set(owner, record);
    this.draw(record.index, record.step);
    return this;
  }

  protected override initEvent(): void {
    super.initEvent();
    this.refreshOn([GEvent.LEGENDWEAPON_MAINIFNO, GEvent.LEGENDWEAPON_UPSTEPINFO], this.drawOwn);
  }

  protected override initData(): void {
    this.drawOwn();
  }

  protected override showTips(): void {
    TipsManager.instance.show(this.data, false, undefined, this.owner || undefined);
  }

  private drawOwn(): void {
    const { lw } = App;
    // Before activation the step is passed as 0, which hides the icon.
    if (!this.owner) this.draw(lw.getWeaponAvatarIndex(), lw.isActWeapon() ? lw.getCurStep() : 0);
  }

  /**
   * Needs both a known appearance and a step above 0: index 2 with step 0 still sets the data of
   * `looks()[1]` but stays hidden.
   */
  private draw(index = 1, step = 0): void {
    const tid = App.lw.looks()[index - 1]?.tid;
    this.visible = tid !== undefined && step > 0;
    this.data = tid === undefined ? undefined : new GoodsInfo(tid);
    if (this.visible) this.addTypeIcon(stepMark(step));
  }
}

export const legendWeaponItem = builder(LegendWeaponGoodsItem);
