/*
 * Brings the server's red bag pushes into `App.rb` and sends the player's grabs and thanks. A list
 * is stored as soon as it comes, while the update event and the chat announcements wait for a
 * shared timer, so a burst of lists causes one refresh. An opened bag skips the timer: its record
 * is changed first, then the event goes out.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ClockManager } from "@/core/time/ClockManager";
import { type OpenedRedBag, RedBagPush, type RedBagRecord, RedBagRequest } from "./protocol";

/** Lists that arrive within this time are announced together. */
const BATCH_MS = 220;

export class RedBagMsgProxy extends MessageProxy {
  private readonly waiting = new Set<number>();
  private isScheduled = false;

  protected override addEvent(): void {
    this.listen(RedBagPush.list, ({ rc, redpkg_list: bags }) => {
      if (rc) App.rb.redBagGetDayCount = rc;
      if (bags) this.updateList(bags);
      // Cleared after `updateList`, which reads the flag to tell bags older than the login from
      // new ones.
      App.rb.isLogin = false;
    });
    this.listen(RedBagPush.opened, this.onOpened);
  }

  /** Grabs a share. */
  static sendOpenRedBag(id: number): void {
    App.socket.sendArgs(RedBagRequest.open, null, id);
  }

  /** @param thanks The number of the words, from 1. */
  static sendThankRedBag(id: number, thanks: number, giver: number): void {
    App.socket.sendArgs(RedBagRequest.thank, null, id, giver, thanks);
  }

  private updateList(bags: Record<number, RedBagRecord>): void {
    const { rb } = App;
    this.oto(bags, rb.redbagInfo.redBagList);
    const ids = Object.keys(bags).map(Number);
    if (rb.isLogin) rb.hideDisplayIds = [...new Set([...rb.hideDisplayIds, ...ids])];
    else for (const id of ids) this.waiting.add(id);
    if (this.isScheduled) return;
    this.isScheduled = true;
    // Later lists of a burst join `waiting` without moving the timer.
    ClockManager.setTimeout(this.announce, this, BATCH_MS);
  }

  private announce(): void {
    const ids = [...this.waiting];
    this.waiting.clear();
    // Reset before the dispatch, so a list that a listener brings in can start a new batch.
    this.isScheduled = false;
    DispatcherManager.dispatch(GEvent.RED_BAG_UPDATE);
    for (const id of ids) App.rb.sendRedBagToQuene(id);
  }

  private onOpened(opened: OpenedRedBag): void {
    const { id, r = 0, left, all } = opened;
    const bag = App.rb.redbagInfo.getOneRedBagById(id);
    if (bag) Object.assign(bag, { r, left, all });
    DispatcherManager.dispatch(GEvent.RED_BAG_OPEN_UPDATE, opened);
  }
}
