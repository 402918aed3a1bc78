/*
 * Carries the server's messages about the guild scuffle into `App.fs` and tells the views by
 * events; the static request is the way out to the server. The handlers store first and dispatch
 * afterwards, so listeners read the new state. An info message begins the record anew, and the
 * later ones build on it.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GApp } from "@/core/GApp";
import { MessageProxy } from "@/core/net/MessageProxy";
import { UIConst } from "@/core/ui/UIConst";
import { enterMap } from "@/pve/modes/entry/enterCamp";
import { WarTab } from "@/pvp/skyPalace/palace";
import { type ScuffleInfo, ScufflePush, ScuffleRequest } from "./protocol";

/** Tells the panels of the map that its state is new. */
const SCUFFLE_PANEL = 370;

export class FamilyScuffleMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { fs } = App;
    this.listen(ScufflePush.info, this.__infoHandler);
    // Both objects are handed over once, at registration. That works because `reset` changes them
    // in place; were it to replace them, the mirror would hold the old ones.
    this.mirror(ScufflePush.score, fs.fSMapInfo, GEvent.FAMILY_SCUFFLE_SCORE);
    this.mirror(ScufflePush.playerBuff, fs.playerBuff, GEvent.FAMILY_SCUFFLE_PLAYER_BUFF);
    this.listen(ScufflePush.bossRecord, (record) => {
      fs.bossRecord = record;
      DispatcherManager.dispatch(GEvent.FAMILY_SCUFFLE_BOSS_RECORD);
    });
    this.listen(ScufflePush.guildStats, (rows) => {
      fs.fmStat = rows;
      DispatcherManager.dispatch(GEvent.FAMILY_SCUFFLE_FM_STAT);
    });
    this.listen(ScufflePush.fighterStats, (rows) => {
      fs.stat = rows;
      DispatcherManager.dispatch(GEvent.FAMILY_SCUFFLE_PER_STAT);
    });
    this.listen(ScufflePush.skill, this.__skillHandler);
    this.listen(ScufflePush.enter, this.__enterHandler);
  }

  /** @param op A `ScuffleOp`. */
  static requestFamilyScuffle(op: number, a?: number, b?: number): void {
    App.socket.sendArgs(ScuffleRequest.operate, op, a, b);
  }

  private __infoHandler(info: ScuffleInfo): void {
    App.fs.reset(info);
    DispatcherManager.dispatch(GEvent.RSP_PANEL_INFO, SCUFFLE_PANEL);
    DispatcherManager.dispatch(GEvent.FAMILY_SCUFFLE_TIME);
  }

  private __enterHandler({ mapId }: { mapId: number }): void {
    App.fs.fSMapInfo.joined = true;
    DispatcherManager.dispatch(GEvent.FAMILY_SCUFFLE_TIME);
    enterMap(mapId, [UIConst.LINGXIAO_WAR, WarTab.Scuffle]);
  }

  /** The skill of revival works at once; the others wait for a fitting blow. */
  private __skillHandler({ id }: { id: number }): void {
    // Fetched at each message, since `reset` puts a fresh queue and fresh cooldowns into the
    // record.
    const { skills, skillcd } = App.fs.fSMapInfo;
    // An id of 0 changes nothing and gives neither tip nor signal.
    if (!id) return;
    // Revival only notes the present frame time and never enters the queue. A skill bought twice
    // stands there twice, and `getSkillTotalNeed` counts its items both times.
    if (id === StaticData.LXW_SKILL_ID_4) skillcd[id] = GApp.timer;
    else skills.push(id);
    showTip("s19_1");
    DispatcherManager.dispatch(GEvent.FAMILY_SCUFFLE_SKILL);
  }
}
