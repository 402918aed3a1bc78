/*
 * Turns three of the server's war pushes into action. One sends the player into the map it names,
 * and the other two change the shared `App.lx.lxwMapInfo`. Those two dispatch their event last, so
 * listeners find the record already changed.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { MessageProxy } from "@/core/net/MessageProxy";
import { UIConst } from "@/core/ui/UIConst";
import { enterMap } from "@/pve/modes/entry/enterCamp";
import { cooldownsOf } from "@/pvp/battleground/warSkills";
import { WarTab } from "../palace";
import { WarPush } from "./protocol";

/** What the war's messages do beside filling the records of `App.lx`. */
export class WarMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(WarPush.enter, ({ mapId }) => enterMap(mapId, [UIConst.LINGXIAO_WAR, WarTab.War]));
    this.listen(WarPush.map, ({ cast, ...info }) => {
      // A push may carry only some fields; the rest keep their values. Without `cast` nothing is
      // spread, so the known cooldowns stay too.
      Object.assign(App.lx.lxwMapInfo, info, cast && { skillcd: cooldownsOf(cast) });
      DispatcherManager.dispatch(GEvent.LXW_MAP_INFO);
    });
    this.listen(WarPush.skill, this.__skillHandler);
  }

  /** The skill of revival works at once; the others wait for a fitting blow. */
  private __skillHandler({ skill }: { skill: number }): void {
    const { skills, skillcd } = App.lx.lxwMapInfo;
    // Its cooldown starts now, without a place in the queue.
    if (skill === StaticData.LXW_SKILL_ID_4) skillcd[skill] = GApp.timer;
    else skills.push(skill);
    DispatcherManager.dispatch(GEvent.LXW_MAP_SKILL);
  }
}
