/*
 * Carries the dungeon's messages both ways. Pushes from the server are written into
 * `App.fallfairy` and announced as events, which the screens listen for; the static methods send
 * the player's requests and return nothing, so their outcome arrives as a push.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ClockManager } from "@/core/time/ClockManager";
import { MS_PER_SECOND } from "@/core/time/units";
import { INVITATION_SECONDS } from "./FallFairyManager";
import { FallFairyPush, FallFairyRequest } from "./protocol";

/**
 * An invitation still counts at exactly 60 seconds, so the refresh waits one second more, until it
 * no longer does.
 */
const INVITATION_MS = (INVITATION_SECONDS + 1) * MS_PER_SECOND;

export class FallFairyMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { fallfairy } = App;
    this.mirror(FallFairyPush.info, fallfairy.campInfo, GEvent.FALLFAIRY_INFO);
    this.listen(FallFairyPush.chat, ({ cnn, cc, cuid }) => {
      fallfairy.chatInfo.push({ name: cnn, msg: cc, cuid });
      DispatcherManager.dispatch(GEvent.FALL_FAIRY_CHAT);
    });
    this.listen(FallFairyPush.invitation, (invitation) => {
      showTip("fallf21", invitation.name);
      // Kept by team, so a second invitation from the same team replaces the first and starts its
      // time anew.
      fallfairy.inviteList[invitation.tid] = { ...invitation, inviteTime: App.clock.serverSecond };
      DispatcherManager.dispatch(GEvent.FALL_FAIRY_INVITE);
      // The button for it goes when nobody has answered.
      ClockManager.setTimeout(() => DispatcherManager.dispatch(GEvent.REFRESH_TEAM_LIST), this, INVITATION_MS);
    });
    // With `es` set the team goes in. Otherwise the tip names the first one or two of `list`, and
    // an empty list shows nothing.
    this.listen(FallFairyPush.entry, ({ es, list = [] }) => {
      const [first, second] = list;
      if (es) DispatcherManager.dispatch(GEvent.FALL_FAIRY_ENTER);
      else if (first && second) showTip("fallf30", first, second);
      else if (first) showTip("fallf31", first);
    });
    this.listen(FallFairyPush.run, (change) => fallfairy.updateRun(change));
    // `resultInfo` is read when the push arrives, because `beginRun` puts a new object there for
    // each run.
    this.listen(FallFairyPush.result, (cards) => this.oto(cards, fallfairy.resultInfo));
  }

  /** @param op A `FallFairyOp`. */
  static fallFairySend(op: number, value?: number | string): void {
    App.socket.sendArgs(FallFairyRequest.operate, op, value);
  }

  static sendDamageRank(): void {
    App.socket.sendArgs(FallFairyRequest.damageRank, null);
  }

  static buySkill(skillId: number): void {
    App.socket.sendArgs(FallFairyRequest.buySkill, null, skillId);
  }

  static buyRelive(): void {
    App.socket.sendArgs(FallFairyRequest.revive, null);
  }
}
