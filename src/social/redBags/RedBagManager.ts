import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { chargeGateSlot } from "@/core/player/charging";
import { RedPointQueueUtil } from "@/core/redpoint/RedPointQueueUtil";
import { singleton } from "@/core/utils/singleton";
import { ChatType } from "../chat/ChatType";
import { ChatVO } from "../chat/ChatVO";
import { GrabResult, type RedBagRecord } from "./protocol";
import { canGrab } from "./rules";

class RedBagInfo {
  redBagList: Record<number, RedBagRecord> = {};

  getOneRedBagById(id: number): RedBagRecord | undefined {
    return this.redBagList[id];
  }
}

/** The red bags of the server (`App.rb`). */
export class RedBagManager {
  readonly redbagInfo = new RedBagInfo();
  /** The bags that the player grabbed today. */
  redBagGetDayCount = 0;
  /** Until the first list has come. */
  isLogin = true;
  /** Bags that the chat does not announce, as they are older than the login. */
  hideDisplayIds: number[] = [];
  private readonly announced = new Set<number>();

  static get instance(): RedBagManager {
    return singleton(RedBagManager);
  }

  /** All bags that have not been taken back, newest first. */
  get current(): RedBagRecord[] {
    const bags = Object.values(this.redbagInfo.redBagList);
    return bags.filter(({ end }) => end > App.clock.serverSecond).reverse();
  }

  isGetRedBag(id: number): boolean {
    return this.redbagInfo.getOneRedBagById(id)?.r === GrabResult.Got;
  }

  canGrab(bag: RedBagRecord): boolean {
    return canGrab(bag, this.redBagGetDayCount, App.clock.serverSecond);
  }

  getLastAndAllCount(id: number): [left: number, all: number] {
    const { left = 0, all = 0 } = this.redbagInfo.getOneRedBagById(id) ?? {};
    return [left, all];
  }

  /** Has the chat announce a bag, once. */
  sendRedBagToQuene(id: number): void {
    if (this.announced.has(id) || this.hideDisplayIds.includes(id)) return;
    this.announced.add(id);
    RedPointQueueUtil.instance.addRedBagId(id);
  }

  /** Adds a line that shows the bag as a card. Where paying is closed there are no cards, and the line would be empty. */
  sendRedBagToChat(id: number): void {
    const bag = this.redbagInfo.getOneRedBagById(id);
    if (!bag || !chargeGateSlot.get()?.isOpen()) return;
    const { type, uid, name, sex = 0, head = 0, hfrm = 0, vip = 0, svip = 0, relife = 0, apid = 0 } = bag;
    const giver = { uid, name, sex, head, hfrm, vip, svip, relife, apid };
    const rtime = App.clock.serverTime;
    // What nobody gives comes from the heavens.
    const op = uid > 0 ? ChatType.CHANNEL_2 : ChatType.CHANNEL_10;
    const line = ChatVO.of({ ...giver, op, redBagType: type, redBagId: id, rtime });
    App.chat.addOneChatVo(line);
    DispatcherManager.dispatch(GEvent.CHAT_UPDATE, line);
  }
}
