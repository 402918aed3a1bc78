/*
 * Turns the server's pushes about the whole game into changes of `App` state, events and notices,
 * and sends the matching requests through static methods. Handlers that keep data store it before
 * they dispatch, so listeners that read `App.common` find the new state. Requests return nothing
 * to their caller; whatever the server answers comes back as a push. Operate results pass on to
 * the reactions registered for their kind, and rename codes are turned into text at the end.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Slot } from "@/core/features/Slot";
import { GApp } from "@/core/GApp";
import { MessageProxy } from "@/core/net/MessageProxy";
import { LinkPush } from "@/core/net/wire";
import { type GameSettings, SettingsRequest } from "@/core/settings/protocol";
import { Language } from "@/core/text/Language";
import { msgTip } from "@/core/ui/msgTip";
import { showGameOver, showNotice, showServerNotice } from "./notices";
import { operateResults } from "./operateResults";
import { type Bulletin, CommonPush, CommonRequest, RenameResult, type TriggerEventRecord } from "./protocol";

/** The login part's message for one of its result codes. */
export const loginMessageSlot = new Slot<(code: number) => string>("login messages");

/** The pushes and requests that concern the whole game rather than one feature. */
export class CommonMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(CommonPush.time, (time) => App.clock.sync(time));
    this.listen(CommonPush.tip, (notice) => showServerNotice(notice, msgTip));
    this.listen(CommonPush.alert, (notice) => showServerNotice(notice, showNotice));
    this.listen(CommonPush.config, (values) => App.config.override(values));
    // A kind without a registered reaction is ignored: `{ c: 99, r: 1 }` shows and announces
    // nothing.
    this.listen(CommonPush.operateResult, (result) => operateResults.find(result.c)?.(result));
    this.listen(CommonPush.composeResult, (result) => DispatcherManager.dispatch(GEvent.COMPOSE_RESULT, result));
    this.listen(CommonPush.upgradeCrit, (info) => DispatcherManager.dispatch(GEvent.UPGRADE_CRIT_INFO, info));
    this.listen(CommonPush.medals, (medals) => this.oto(medals, App.playerVo.medalInfo));
    this.listen(CommonPush.renameResult, this.onRenameResult);
    this.listen(CommonPush.bulletin, this.onBulletin);
    this.listen(CommonPush.allTriggerEvents, this.__wsTriggerInfoHandler);
    this.listen(CommonPush.triggerEvents, this.onTriggerEvents);
    this.listen(CommonPush.dayRedPoints, this.onDayRedPoints);
    this.listen(CommonPush.gameFault, this.onGameFault);
    this.listen(LinkPush.replaced, () => showGameOver("login_replaced"));
    this.listen(LinkPush.forcedOffline, () => showGameOver("forced_offline"));
    // The payload fields `bosskill` and `onLineStatus` bear the same names as the fields of
    // `CommonManager`, so renaming one side alone would part them.
    this.mirror(CommonPush.bossKill, App.common);
    this.mirror(CommonPush.onlineStatus, App.common);
  }

  /**
   * The event goes out for every code, even one without a text, so the rename screen hears of a
   * failure too. Code 1 announces true without a notice; 113 announces false without one.
   */
  private onRenameResult({ res }: { res: number }): void {
    const message = renameMessage(res);
    if (message) showNotice(message);
    DispatcherManager.dispatch(GEvent.RENAME_RES_UI, res === RenameResult.Done);
  }

  private onBulletin(bulletin: Partial<Bulletin>): void {
    const { bulletinInfo } = App.common;
    // A push may bring only some fields, and the others keep what an earlier bulletin left there.
    // A push of `{ f: true }` alone thus opens the content that is already stored.
    this.oto({ utime: GApp.timer, ...bulletin }, bulletinInfo);
    // The content arrives with backslash sequences written out as two characters. This runs on the
    // stored text, which may have been converted before; a second pass finds nothing left to
    // replace.
    bulletinInfo.c = bulletinInfo.c.replaceAll("\\t", "\t").replaceAll("\\n", "\n");
    DispatcherManager.dispatch(GEvent.BULLETIN_INFO);
    if (bulletinInfo.f) DispatcherManager.dispatch(GEvent.BULLETIN_FORCED);
  }

  /**
   * The full set replaces the old records, so the dictionary is emptied before the merge.
   * `onTriggerEvents` reads `eventsDic` afresh and therefore sees the empty one, in which no event
   * can count as claimed.
   */
  private __wsTriggerInfoHandler(records: Record<string, TriggerEventRecord>): void {
    App.common.eventsDic = {};
    this.onTriggerEvents(records);
  }

  private onTriggerEvents(records: Record<string, TriggerEventRecord>): void {
    const { eventsDic } = App.common;
    const ids = Object.keys(records);
    // A lone event that has just lost its award was claimed by the player, who needs no news of that.
    const wasClaimed = ids.length === 1 && ids.every((id) => eventsDic[id]?.award && !records[id]?.award);
    // The merge has to follow the `wasClaimed` check, which compares the old award with the new
    // one. Object keys are strings, hence the conversion to numbers for the listeners.
    this.oto(records, eventsDic);
    if (ids.length > 0 && !wasClaimed) DispatcherManager.dispatch(GEvent.TRIGGER_EVENT_UPDATE, ids.map(Number));
  }

  private onDayRedPoints(clicked: Record<string, boolean>): void {
    // Each push carries all of today's clicks, so it replaces the record instead of being merged;
    // yesterday's entries would otherwise stay.
    App.common.dayRedPointInfo = clicked;
    DispatcherManager.dispatch(GEvent.DAY_HIDE_RED);
  }

  private onGameFault(): void {
    // Nothing here reconnects: the way on is the page reload that follows the dialog.
    App.socket.close();
    showGameOver("game_fault");
  }

  static sendSyncTime(): void {
    App.socket.sendArgs(CommonRequest.syncTime);
  }

  static sendBulletinInfo(): void {
    App.socket.sendArgs(CommonRequest.bulletin);
  }

  /** Asks for the data of a screen; the feature of that name answers with its own push. */
  static getUiData(name: string): void {
    App.socket.sendArgs(CommonRequest.uiData, name);
  }

  static sendDeviceInfo(kind: number): void {
    App.socket.sendArgs(CommonRequest.deviceInfo, kind);
  }

  static triggEvtOpt(eventId: number): void {
    App.socket.sendArgs(CommonRequest.triggerEvent, eventId);
  }

  static dayLoginRpClick(id: number): void {
    // The click is not noted locally. `checkDayRPClickStatus` changes its answer only when a
    // `dayRedPoints` push arrives.
    App.socket.sendArgs(CommonRequest.dayRedPointClick, id);
  }

  static saveGameSetting(settings: GameSettings): void {
    // The settings travel as the fourth argument, and the three nulls keep them in that place.
    App.socket.sendArgs(SettingsRequest.save, null, null, null, settings);
  }

  static newbieProgress(progress: number): void {
    App.socket.sendArgs(CommonRequest.newbieProgress, progress);
  }
}

/** The low codes are those of role creation; the high ones belong to renaming alone. */
function renameMessage(code: number): string | undefined {
  // Code 5 goes to the login part's function, and gives no text while the slot is empty. Code 101
  // reads the key `rename101`; 1, 50 and 113 lie outside both ranges and give undefined.
  if (code >= 2 && code <= 7) return loginMessageSlot.get()?.(code);
  return code >= 100 && code <= 112 ? Language.getString(`rename${code}`) : undefined;
}
