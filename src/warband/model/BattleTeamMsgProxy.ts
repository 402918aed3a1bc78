/*
 * Takes the server's pushes about the band into `App.bt` and offers static methods that send
 * requests. A push is stored first and announced by an event afterwards, as listeners read the
 * model rather than the message. The requests return nothing: what they bring about arrives as
 * pushes. The band's own record gets special care in `onInfo`, since it also tells that membership
 * has ended.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { leaveBandScreens } from "./bandScreens";
import { BandPush, type BandRecord, BandRequest } from "./protocol";

/** Keeps the war band's model current, and sends what is done in the band. */
export class BattleTeamMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // The model must exist by now, because `mirror` is given its record objects here, once for
    // each push.
    const { bt } = App;
    this.listen(BandPush.info, this.onInfo);
    this.mirror(BandPush.creation, bt.btCreateReturnInfo, GEvent.BATTLETEAM_BULID_INFO);
    this.listen(BandPush.list, (bands) => {
      bt.bands = bands;
      DispatcherManager.dispatch(GEvent.BT_LIST);
    });
    this.listen(BandPush.applicants, (applicants) => {
      bt.applicants = applicants;
      DispatcherManager.dispatch(GEvent.BT_APPLY_LIST);
    });
    this.listen(BandPush.invitations, (invitations) => {
      bt.invitations = invitations;
      DispatcherManager.dispatch(GEvent.BT_BEINVITA_LIST);
    });
    // Candidates are not kept in the model. They travel with the event, so only views listening at
    // that moment get them.
    this.listen(BandPush.candidates, (people) => DispatcherManager.dispatch(GEvent.BT_INVITA_LIST, people));
    this.listen(BandPush.events, (events) => {
      bt.btrecordInfo = events;
      DispatcherManager.dispatch(GEvent.BT_RECORD_LIST);
    });
    this.listen(BandPush.deeds, (deeds) => {
      bt.btAchieveListmentList = deeds;
      // Shares its event with the band's events above, so a listener can't tell from it which of
      // the two lists is new.
      DispatcherManager.dispatch(GEvent.BT_RECORD_LIST);
    });
    this.mirror(BandPush.beast, bt.btEudemonDataInfo, GEvent.BT_EUDEMON_INFO);
    this.listenToModes();
  }

  /** @param first Whom or what it is about. @param text A name. */
  static reqBattleTeamInfo(op: number, first?: number | null, second?: number | null, text?: string): void {
    // Arguments go by position, so a caller skips one with null: a rename sends the operation,
    // null, null and the name.
    App.socket.sendArgs(BandRequest.operate, op, first, second, text);
  }

  static reqBTExpedition(op: number, count?: number): void {
    App.socket.sendArgs(BandRequest.expedition, op, count);
  }

  static sendTrialEnterTeam(op: number, first?: number): void {
    App.socket.sendArgs(BandRequest.trial, op, first);
  }

  static sendRelay(op: number, first?: number): void {
    App.socket.sendArgs(BandRequest.relay, op, first);
  }

  private listenToModes(): void {
    const { bt } = App;
    this.mirror(BandPush.trialCounts, bt.trialCampInfo, GEvent.BT_TRIAL_INFO_UPDATE);
    this.mirror(BandPush.trialRecords, bt.btTrialTeamInfo, GEvent.BT_TRIAL_TEAM_INFO);
    // No event is dispatched for the result. Whoever shows it reads the cards and the score from
    // the model.
    this.listen(BandPush.trialResult, ({ cards, score }) => {
      bt.resultInfo = cards;
      bt.trialScoreInfo = score;
    });
    this.listen(BandPush.relayForm, (form) => {
      bt.pvpPlayerForm = form;
      DispatcherManager.dispatch(GEvent.BT_PVP_FORM);
    });
    this.listen(BandPush.relayFallen, (fallen) => {
      bt.pvpDiePlayerUid = fallen;
      DispatcherManager.dispatch(GEvent.BT_PVP_FALLEN);
    });
    this.mirror(BandPush.relayCounts, bt.pvpCountInfo, GEvent.BT_PVP_INFO);
    this.mirror(BandPush.expedition, bt.expeditonInfo, GEvent.BATTLE_TEAM_EXPED_INFO);
    this.mirror(BandPush.draw, bt.drawInfo, GEvent.LOTTERY_SKGM);
  }

  /** Nothing of a former band stays with a player who has left it. */
  private onInfo(info: BandRecord): void {
    const { bt } = App;
    // Read before the record is replaced, as afterwards nothing would tell that the player had
    // been a member.
    const wasMember = bt.isJoin;
    // A push with a band id brings changed fields only, so it is merged: `{ ti: 5, merit: 30 }`
    // keeps the name and members. Without an id everything is dropped except the season's end and
    // number, which hold for players outside bands too.
    bt.teamInfo = info.ti ? { ...bt.teamInfo, ...info } : { et: info.et, period: info.period };
    if (!info.ti) bt.btrecordInfo = bt.btAchieveListmentList = [];
    DispatcherManager.dispatch(GEvent.MY_BT_INFO_UPDATE);
    // Runs only when membership ends, not for a player who had no band before. By then the model
    // is up to date, so `isJoin` is already false for the screens that open.
    if (wasMember && !bt.isJoin) leaveBandScreens();
  }
}
