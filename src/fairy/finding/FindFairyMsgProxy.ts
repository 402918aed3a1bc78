/*
 * Carries the fairies' messages both ways. Pushes from the server end up in the state that App.ff
 * holds, and the handlers here then dispatch an event so that views read that state again. The
 * static methods only send a request; they change nothing locally.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { ShowAvatarAction } from "@/core/ui/actions/ShowAvatarAction";
import { RobotKind } from "@/pve/campaign/robots";
import { FairyGrowthMsgProxy } from "./growth/FairyGrowthMsgProxy";
import {
  type DirtRebirthRecord,
  type FairyRaise,
  FairyTrack,
  FindFairyPush,
  type FindFairyRecord,
  FindFairyRequest,
  PuppetOp,
} from "./protocol";

/** The messages of the fairies. */
export class FindFairyMsgProxy extends FairyGrowthMsgProxy {
  protected override addEvent(): void {
    super.addEvent();
    this.listen(FindFairyPush.record, this.onRecord);
    this.listen(FindFairyPush.puppets, this.onPuppets);
    this.listen(FindFairyPush.puppetFoe, (robot) => App.campaign.addRobot(robot, RobotKind.Puppet));
    this.mirror(FindFairyPush.generals, App.ff.generalInfo, GEvent.FIND_FAIRY_TIAN_JIANG);
  }

  private onRecord(record: FindFairyRecord | undefined): void {
    if (!record) return;
    const { ff, common } = App;
    const gained = Object.keys(record.fairies ?? {}).map(Number);
    // Both lists must be taken before oto brings the record into serverInfo, because getStarGrade
    // and getGhostStarGrade read that same object. Afterwards a fairy just gained would already
    // have her stars and would not count as new. While showsChanges is false, both lists stay
    // empty and nothing is presented.
    const isNew = (fairy: number) => common.showsChanges && ff.getStarGrade(fairy) === 0;
    const shown = gained.filter(isNew);
    const caught = (record.ghosts ?? []).filter((card) => common.showsChanges && ff.getGhostStarGrade(card) === 0);
    this.oto(record, ff.serverInfo);
    // Ghost cards are queued ahead of fairies when one record brings both.
    for (const card of caught) App.aqueue.addAction(ShowAvatarAction, FairyTrack.Ghosts, card, 1, FairyTrack.Ghosts);
    for (const fairy of shown) App.aqueue.addAction(ShowAvatarAction, FairyTrack.Fairies, fairy, 1, FairyTrack.Fairies);
    DispatcherManager.dispatch(GEvent.FIND_FAIRY);
  }

  private onPuppets(record: DirtRebirthRecord | undefined): void {
    if (!record) return;
    App.ff.dirtRebirthInfo.update(record);
    DispatcherManager.dispatch(GEvent.FIND_FAIRY_DIRT_REBIRTH);
  }

  static dirtRebirthRefresh(): void {
    FindFairyMsgProxy.puppet(PuppetOp.Refresh, 0);
  }

  /**
   * The uid may be left out; it then goes to sendArgs as undefined in the last place.
   */
  static puppet(op: PuppetOp, slot: number, uid?: number): void {
    App.socket.sendArgs(FindFairyRequest.puppet, op, slot, uid);
  }

  static requestSign(): void {
    App.socket.sendArgs(FindFairyRequest.sign);
  }

  static requestVipSign(day: number): void {
    App.socket.sendArgs(FindFairyRequest.vipSign, day);
  }

  static requestGhostUpg(card: number): void {
    App.socket.sendArgs(FindFairyRequest.activateGhost, card);
  }

  static raise(op: FairyRaise, fairy: number): void {
    App.socket.sendArgs(FindFairyRequest.raise, op, fairy);
  }

  static reqTianJiang(op: number, node: number): void {
    App.socket.sendArgs(FindFairyRequest.unlockGeneral, op, node);
  }
}
