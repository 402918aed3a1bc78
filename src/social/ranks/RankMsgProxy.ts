/*
 * Carries the ranking lists between the server and App.rank. The static methods just send requests
 * and return nothing; results come in through the pushes that addEvent hooks up. Lists pass
 * through toRankVo into one record for each type, with the last period's kept apart from the
 * current ones. Other payloads go into tables of App.rank or replace them whole. The handlers for
 * lists, worship, glorious data and last places dispatch an event once the data is stored.
 */
import { App } from "@/core/App";
import { DispatcherManager, type SignalName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { MessageProxy } from "@/core/net/MessageProxy";
import type { PushId } from "@/core/net/messages";
import { GloriousOp, type LastPlace, type RankPayload, RankPush, RankRequest } from "./protocol";
import type { RankType } from "./RankType";
import type { RankRecord } from "./RankVO";

/** The ranking lists, and what is worshipped and claimed in them. */
export class RankMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // keep and mirror get the table objects themselves, so these must not be swapped for new ones
    // later; RankManager declares them readonly. worship and lastPlaces do get replaced, and their
    // handlers go through App.rank each time.
    const { rank } = App;
    this.listen(RankPush.list, this.__rankListHandler);
    this.listen(RankPush.guildBoss, this.__rankListHandler);
    this.listen(RankPush.lastList, this.__lastRankListHandler);
    this.listen(RankPush.worship, this.__rankWorshipInfoHandler);
    for (const id of [RankPush.gloriousInfo, RankPush.crossGloriousInfo]) {
      this.keep(id, rank.glorious_info, GEvent.RANK_GLORIOUS_INFO);
    }
    for (const id of [RankPush.gloriousList, RankPush.crossGloriousList]) {
      this.keep(id, rank.gloriousList_info, GEvent.RANK_GLORIOUS_LIST);
    }
    this.mirror(RankPush.login, rank.loginRankInfo);
    this.listen(RankPush.lastPlaces, this.onLastPlaces);
    this.mirror(RankPush.general, rank._generalRankDic);
    this.mirror(RankPush.firstPlaces, rank.firstPlaces);
    this.mirror(RankPush.equipment, rank._equipInfo);
    // Battle stages share the two glorious tables, so RankManager's glorious look-ups read them as
    // well, but they have events of their own.
    this.mirror(RankPush.battleStages, rank.gloriousList_info, GEvent.BT_RANK_STAGE_LIST);
    this.mirror(RankPush.myBattleStages, rank.glorious_info, GEvent.BT_RANK_STAGE_INFO);
  }

  static getRankList(type: RankType): void {
    App.socket.sendArgs(RankRequest.list, type);
  }

  static sendGloriousInfo(op: typeof GloriousOp.Ask, type: RankType): void {
    App.socket.sendArgs(RankRequest.glorious, op, type);
  }

  static claimGlorious(type: RankType, value: number): void {
    App.socket.sendArgs(RankRequest.glorious, GloriousOp.Claim, type, value);
  }

  static sendCrossServerRank(type: RankType, ...extra: number[]): void {
    App.socket.sendArgs(RankRequest.crossServer, type, ...extra);
  }

  static sendBigCrossRank(type: RankType, guild?: number): void {
    App.socket.sendArgs(RankRequest.bigCross, type, guild);
  }

  /** @param op A `BattleStageOp`. @param value The stage to claim. */
  static sendBattleStage(op: number, type: RankType, value?: number): void {
    App.socket.sendArgs(RankRequest.battleStage, op, type, value);
  }

  static worship(type: RankType): void {
    App.socket.sendArgs(RankRequest.worship, type);
  }

  /** Asks for the list of the last period. */
  static getLastRankList(type: RankType): void {
    App.socket.sendArgs(RankRequest.lastList, type);
  }

  static claimLast(type: RankType): void {
    App.socket.sendArgs(RankRequest.claimLast, type);
  }

  private __rankListHandler(payload: RankPayload): void {
    const { type } = payload;
    const record = this.toRankVo(type, App.rank.getData(type), payload);
    DispatcherManager.dispatch(GEvent.RANK_UPDATE_DATA, record);
  }

  private __lastRankListHandler(payload: RankPayload): void {
    const { type } = payload;
    // isLast decides where a new record goes, and the known one must come from that same store.
    const record = this.toRankVo(type, App.rank.getLastData(type), payload, true);
    DispatcherManager.dispatch(GEvent.RANK_LAST_LIST, record);
  }

  private __rankWorshipInfoHandler(worship: Record<string, number>): void {
    App.rank.worship = worship;
    DispatcherManager.dispatch(GEvent.RANK_WORSHIP_UPDATE);
  }

  /** In place of the former ones: a list without a place is left out, and its old reward has gone out by mail. */
  private onLastPlaces(places: Record<string, LastPlace>): void {
    App.rank.lastPlaces = places;
    DispatcherManager.dispatch(GEvent.RANK_LAST_PLACES);
  }

  /** Keeps each payload under its rank type. */
  private keep<Payload extends { type: string }>(
    id: PushId<Payload>,
    table: Record<string, Payload>,
    event: SignalName,
  ): void {
    this.listen(id, (payload) => {
      // Unlike an assignment, this can't reach a prototype.
      this.oto({ [payload.type]: payload }, table);
      DispatcherManager.dispatch(event);
    });
  }

  private toRankVo(
    type: RankType,
    known: RankRecord | undefined,
    { rank = [], ...own }: RankPayload,
    isLast = false,
  ): RankRecord {
    // Copied before own, these reset what the payload leaves out: a known order of 5 becomes 0
    // when no order is sent, instead of lingering from an earlier payload.
    const absent = { score: 0, order: 0, lastscore: 0, lastsort: 0, number: 0, main: 0, lastname: "", name: "" };
    // Places count from 1 by position, so the third entry gets 3; a rank in the entry itself would
    // win, as it is spread later. getRankDataByLv reads place 3 at index 2 and so relies on the
    // entries coming in order of place.
    const list = rank.map((entry, index) => ({ rank: index + 1, ...entry, type }));
    // A known record is changed in place, so whoever holds it sees the new values. A payload
    // without rank empties the list.
    const record = Object.assign(known ?? {}, absent, own, { type, list, rtime: GApp.timer });
    // A known record is already in its map; only a new one has to be added.
    if (!known) App.rank[isLast ? "addLast" : "add"](record);
    return record;
  }
}
