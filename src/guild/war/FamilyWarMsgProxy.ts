/*
 * Takes the server's messages about the guild war into `App.familywar` and then tells the views by
 * events. State is stored before the event goes out, so a listener can read it from the manager at
 * once. Streaks and kills are not stored: their data travels with the event.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { GuildWarPush, GuildWarRequest } from "./protocol";
import { shownStreak } from "./rules";

/** The panel that the phases of the war concern. */
const WAR_PANEL = 321;

export class FamilyWarMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // The manager may be kept, but its fields may not: `reset` and the start of a battle put new
    // objects in their place. The handlers therefore read the fields at each message.
    const { familywar } = App;
    this.listen(GuildWarPush.war, (payload) => {
      if (!payload) return;
      // The sides are taken out so that the flags go into `warInfo` without them; a side missing
      // from the message leaves the stored one untouched.
      const { s1, s2, ...flags } = payload;
      const { warInfo } = familywar;
      if (s1) this.oto(s1, warInfo.s1);
      if (s2) this.oto(s2, warInfo.s2);
      this.oto(flags, warInfo);
      DispatcherManager.dispatch(GEvent.UPDATE_FAMILY_WAR);
    });
    this.listen(GuildWarPush.phase, (payload) => {
      if (!payload) return;
      this.oto(payload, familywar.rewardInfo);
      DispatcherManager.dispatch(GEvent.RSP_PANEL_INFO, WAR_PANEL);
      DispatcherManager.dispatch(GEvent.FAMILY_WAR_REWARD);
    });
    this.listen(GuildWarPush.battle, (payload) => {
      if (!payload) return;
      this.oto(payload, familywar.battleInfo);
      DispatcherManager.dispatch(GEvent.FAMILY_WAR_BATTLE);
    });
    this.listen(GuildWarPush.strength, (strength) => {
      familywar.strength = strength;
      DispatcherManager.dispatch(GEvent.FAMILY_WAR_STRENGTH);
    });
    this.listen(GuildWarPush.streak, (streak) => {
      if (!streak) return;
      const count = shownStreak(streak.count);
      // A count without a banner in `killDict` raises no event. The others travel as a copy that
      // carries the shown count.
      if (familywar.killDict[count]) DispatcherManager.dispatch(GEvent.FAMILY_WAR_BARRAGE, { ...streak, count });
    });
    this.listen(GuildWarPush.kills, (list) => {
      if (list) DispatcherManager.dispatch(GEvent.FAMILY_WAR_KILL_INFO, list);
    });
    this.listen(GuildWarPush.skills, (payload) => {
      if (!payload) return;
      this.oto(payload, familywar.skillInfo);
      DispatcherManager.dispatch(GEvent.FAMILY_WAR_SKILL, payload.jt ?? 0);
    });
  }

  static sendFamilyWarSkill(skill: number): void {
    App.socket.sendArgs(GuildWarRequest.skill, null, skill, 0, 0);
  }
}
