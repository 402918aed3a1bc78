import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { BAG_EVENTS } from "@/core/goods/bagEvents";
import { MessageProxy } from "@/core/net/MessageProxy";
import { RedPointQueueUtil } from "@/core/redpoint/RedPointQueueUtil";
import { confirmTicket } from "@/shop/payment/confirmTicket";
import { progressEvents } from "./progressEvents";
import {
  type ActivityDefinition,
  type ActivityMarks,
  type ActivityProgress,
  FunnyPush,
  FunnyRequest,
  type TierExtra,
} from "./protocol";

const GOODS_EVENTS = [...BAG_EVENTS, GEvent.POINT_CHANGE];

/** Keeps the activity model current, and sends the claims and purchases of tiers. */
export class FunnyMsgProxy extends MessageProxy {
  /** As they last came: pages that ask for fresh records must not be rebuilt for the same ones. */
  private definitions: ActivityDefinition[] = [];

  protected override addEvent(): void {
    this.listen(FunnyPush.definitions, this.onDefinitions);
    this.listen(FunnyPush.progress, this.onProgress);
    this.listen(FunnyPush.marks, this.onMarks);
    for (const event of GOODS_EVENTS) DispatcherManager.addListener(event, App.funny.__goodsUpdateHandler, App.funny);
  }

  protected override removeEvent(): void {
    for (const event of GOODS_EVENTS) {
      DispatcherManager.removeListener(event, App.funny.__goodsUpdateHandler, App.funny);
    }
  }

  private *onDefinitions(definitions: ActivityDefinition[]): Generator<void> {
    // The first ones come while all features start, and spare themselves the comparison.
    const isSameLength = definitions.length === this.definitions.length;
    if (isSameLength && JSON.stringify(definitions) === JSON.stringify(this.definitions)) return;
    this.definitions = definitions;
    yield* App.funny.define(definitions);
    DispatcherManager.dispatch(GEvent.FUNNY_TEMP_UPDATE);
  }

  private *onProgress(changes: ActivityProgress[]): Generator<void> {
    for (const progress of changes) yield App.funny.update(progress);
    const ids = changes.map(({ id }) => id);
    RedPointQueueUtil.instance.addFunnyId(ids);

    const events = ids.map((id) => progressEvents.find(App.funny.getFunnyVoById(id)?.type ?? 0));
    for (const event of new Set(events)) if (event) DispatcherManager.dispatch(event);
  }

  private onMarks(marks: ActivityMarks): void {
    App.funny.setMarks(marks);
    DispatcherManager.dispatch(GEvent.CLICKFLAG);
    DispatcherManager.dispatch(GEvent.EXCHANGE_ONCE_RED_POINT);
  }

  /** Claims, exchanges or buys a tier. The server's answer is the refreshed activity. */
  static sendReceiveReward(tierId: number, count?: number | null, extra?: TierExtra): void {
    App.socket.sendArgs(FunnyRequest.reward, null, count ?? null, null, tierId, extra);
  }

  /** Buys a tier for money, or for a recharge ticket if the player holds one and agrees. */
  static buyFunnyBagWithTicket(tierId: number, count: number | null | undefined, extra: TierExtra, yuan: number): void {
    confirmTicket(yuan, () => FunnyMsgProxy.sendReceiveReward(tierId, count, extra));
  }

  /** Asks for fresh records of these activity types. */
  static sendFunnyData(types: number[]): void {
    App.socket.sendArgs(FunnyRequest.refresh, types);
  }

  static sendJumpFunnyState(
    type: number,
    step: number,
    result: number,
    roundId: number,
    position?: { x: number; y: number },
  ): void {
    App.socket.sendArgs(FunnyRequest.jumpState, type, step, result, roundId, position);
  }

  static sendWealthGodDraw(count: number, costKind: number, tierId: number): void {
    App.socket.sendArgs(FunnyRequest.wealthGodDraw, count, costKind, tierId);
  }

  static sendFamilyMascot(tierId: number): void {
    App.socket.sendArgs(FunnyRequest.mascotReward, tierId);
  }

  static sendChargeLotteryReset(type: number): void {
    App.socket.sendArgs(FunnyRequest.chargeLotteryReset, type);
  }
}
