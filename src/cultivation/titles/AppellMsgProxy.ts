/*
 * Receives the changes of the player's titles and sends the requests about them. A push is merged
 * into the rows of the title table, which AppellManager reads, and only then is APPELL_INFO_UPDATE
 * dispatched with the ids that were merged.
 */
import { App } from "@/core/App";
import type { AppellTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { AppellActivityAction } from "./AppellActivityAction";
import { AppellPush, AppellRequest, TitleOp, type TitleState, type TitlesPayload } from "./protocol";

/** The messages of the titles. */
export class AppellMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(AppellPush.titles, this.onTitles);
  }

  private onTitles(payload: TitlesPayload | undefined): void {
    if (!payload || Object.keys(payload).length === 0) return;
    // Tested against undefined because 0 is a real total, as when the last title ends.
    if (payload.cap !== undefined) App.appell.totalCap = payload.cap;
    // The key cap is among these too, but it becomes NaN, finds no state and is filtered out.
    const updated = Object.keys(payload)
      .map(Number)
      .filter((tid) => this.update(TemplateManager.getAppellTempById(tid), payload[tid]));
    DispatcherManager.dispatch(GEvent.APPELL_INFO_UPDATE, updated);
  }

  /** Answers whether there is such a title. One that is won while the player watches is presented. */
  private update(title: AppellTemp | undefined, state: TitleState | undefined): boolean {
    if (!title || !state) return false;
    const { value, isact, date, grade, p4, p5, ishide } = state;
    // Judged before the merge below, which overwrites the old isact.
    const isNew = isact && !title.isact && App.common.showsChanges;
    // The first four are overwritten even when absent, so a state without a grade clears it; p4
    // and p5 replace the row's values only when filled.
    Object.assign(title, { value, isact, date, grade, ...(p4 && { p4 }), ...(p5 && { p5 }) });
    if (ishide !== undefined) title.ishide = ishide;
    if (isNew) App.aqueue.addAction(AppellActivityAction, title);
    return true;
  }

  static sendAppellAct(op: number, titleId: number): void {
    App.socket.sendArgs(AppellRequest.act, op, titleId);
  }

  static sendAppellPriAct(titleId: number): void {
    App.socket.sendArgs(AppellRequest.activate, null, TitleOp.Activate, titleId);
  }
}
