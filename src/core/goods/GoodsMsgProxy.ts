/*
 * Turns pushes about goods into changes of `App.goods` and sends the player's item requests. Full
 * and partial bag records go straight to the store, while a gain push only drives the display and
 * leaves the counts alone. The static senders change nothing locally, so a caller sees a result
 * only once a push has brought it.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import type { PayloadOf } from "@/core/net/messages";
import { PlayerPush, type PopInfo } from "@/core/player/protocol";
import { type GoodsMove, GoodsPush, GoodsReason, GoodsRequest } from "./protocol";

const BOXED_REASONS: readonly GoodsReason[] = [GoodsReason.Reward, GoodsReason.OpenBox];
/**
 * These are tested before the boxed reasons; a reason in neither list ends in drop labels.
 */
const SILENT_REASONS: readonly GoodsReason[] = [GoodsReason.Quiet, GoodsReason.Upgrade, GoodsReason.Rename];

/** Keeps the bags current and sends the item requests, whose effects come back as bag events. */
export class GoodsMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(GoodsPush.all, (records) => App.goods.store.replaceAll(records));
    this.listen(GoodsPush.changed, (records) => App.goods.store.apply(records));
    // The handlers passed by name from here on use nothing of `this`, so they do not depend on
    // being bound.
    this.listen(GoodsPush.gained, this.onGained);
    this.listen(GoodsPush.fakeCounts, this.onFakeCounts);
    this.listen(PlayerPush.popInfo, this.onPopInfo);
  }

  private onGained({ reason, goods }: PayloadOf<typeof GoodsPush.gained>): void {
    if (!App.common.showsChanges || SILENT_REASONS.includes(reason)) return;
    if (BOXED_REASONS.includes(reason)) {
      App.common.showAward(goods);
    } else {
      App.goods.addDrops(goods);
      // This empties the whole list of drops, so goods noted earlier through `addDrops` show now
      // too.
      App.goods.playInBagEffect();
    }
  }

  private onFakeCounts(counts: number[]): void {
    // Stored before the dispatch, so that listeners read the new counts.
    App.goods.fakeNumList = counts;
    DispatcherManager.dispatch(GEvent.FAKE_NUM_GOODSUPDATE);
  }

  private onPopInfo(info: PopInfo): void {
    const { goods } = App;
    // 0 counts too: it is how the limit starts afresh.
    const { rglimit = goods.rglimit, smelted = goods.smelted } = info;
    // A field left out keeps its held value: with 50 and 3 held, a push of only `rglimit` 0 gives
    // 0 and 3, which counts as a change. Equal values raise no event.
    if (rglimit === goods.rglimit && smelted === goods.smelted) return;
    Object.assign(goods, { rglimit, smelted });
    DispatcherManager.dispatch(GEvent.SMELT_GOODS_CHANGE);
  }

  static useGoods(bag: number, id: number, count: number): void {
    App.socket.sendArgs(GoodsRequest.use, bag, id, count);
  }

  static movieItem(fromBag: number, toBag: number, id: number): void {
    App.socket.sendArgs(GoodsRequest.move, fromBag, toBag, id);
  }

  static movieItemBatch(moves: GoodsMove[]): void {
    // A list travels in the fourth place after the request; the three before it, which carry plain
    // numbers in other requests, are null.
    App.socket.sendArgs(GoodsRequest.moveBatch, null, null, null, moves);
  }

  /** Each entry maps one instance id to the count of its stack. */
  static sendSmeltingEquip(stacks: Record<number, number>[]): void {
    App.socket.sendArgs(GoodsRequest.smelt, null, null, null, stacks);
  }

  static sendBaseCompose(recipeId: number, count: number): void {
    App.socket.sendArgs(GoodsRequest.compose, recipeId, count);
  }

  static sendBatchCompose(recipeIds: number[]): void {
    App.socket.sendArgs(GoodsRequest.composeBatch, null, null, null, recipeIds);
  }

  /** Steps up the piece worn in that bag. */
  static sendComposeEquip(recipeId: number, bag: number): void {
    App.socket.sendArgs(GoodsRequest.composeWorn, recipeId, bag);
  }

  static sendCompseEquipVec(recipeIds: number[]): void {
    App.socket.sendArgs(GoodsRequest.composeWornBatch, null, null, null, recipeIds);
  }
}
