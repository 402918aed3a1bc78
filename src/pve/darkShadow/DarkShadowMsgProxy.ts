/*
 * Carries the messages of the dark shadow and its harmony boss between client and server. Static
 * methods send the requests, while addEvent ties the pushes to the records of App.dsa and to the
 * events that views and red dots refresh on. The answer to a challenge is handled apart, since it
 * leads into a duel map.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { UIConst } from "@/core/ui/UIConst";
import { RoadTab } from "@/fairy/road/protocol";
import { RobotKind, type RobotPayload } from "../campaign/robots";
import { enterMap } from "../modes/entry/enterCamp";
import { ShadowPush, ShadowRequest } from "./areas/protocol";
import { DarkShadowPush, DarkShadowRequest } from "./protocol";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    DARKSHADOW_KING_MAPID: number;
  }
}

export class DarkShadowMsgProxy extends MessageProxy {
  /** @param op A `ShadowOp`. */
  static reqDarkShadowInfo(op: number, value?: number): void {
    App.socket.sendArgs(ShadowRequest.act, op, value);
  }

  static sendHmBossPanel(op: number, value?: number): void {
    App.socket.sendArgs(DarkShadowRequest.harmonyBoss, op, value);
  }

  static sendFmBossBuyCount(): void {
    App.socket.sendArgs(DarkShadowRequest.buyHarmony, null);
  }

  protected override addEvent(): void {
    // The records are fetched once and handed over as mirror targets, so App.dsa must keep these
    // same objects for as long as the proxy listens.
    const { dsaInfo, hmBossInfo, hmDrawInfo } = App.dsa;
    const { panelInfo, countInfo } = hmBossInfo;
    this.mirror(ShadowPush.info, dsaInfo, GEvent.HARMONY_PANEL_INFO);
    this.mirror(ShadowPush.king, dsaInfo.kingInfo, GEvent.HARMONY_PANEL_INFO);
    this.listen(ShadowPush.duel, this.startDuel);
    this.mirror(DarkShadowPush.harmonyPanel, panelInfo, GEvent.HARMONY_BOSS_INFO);
    this.mirror(DarkShadowPush.harmonyCounts, countInfo, GEvent.HARMONY_BOSS_COUNT);
    this.mirror(DarkShadowPush.harmonyDraw, hmDrawInfo, GEvent.HARMONY_DRAW_INFO);
  }

  private startDuel({ result, king }: { result: number; king?: RobotPayload }): void {
    if (result !== 1) return;
    // The king's copy is registered before the map is entered, so the duel can find its opponent.
    App.campaign.addRobot(king, RobotKind.DarkShadow);
    enterMap(StaticData.DARKSHADOW_KING_MAPID, [UIConst.FAIRY_ROAD, RoadTab.DarkShadow]);
  }
}
