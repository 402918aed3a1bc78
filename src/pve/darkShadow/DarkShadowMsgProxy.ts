import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { DarkShadowPush, DarkShadowRequest } from "./protocol";

export class DarkShadowMsgProxy extends MessageProxy {
  static sendHmBossPanel(op: number, value?: number): void {
    App.socket.sendArgs(DarkShadowRequest.harmonyBoss, op, value);
  }

  static sendFmBossBuyCount(): void {
    App.socket.sendArgs(DarkShadowRequest.buyHarmony, null);
  }

  protected override addEvent(): void {
    const { hmBossInfo, hmDrawInfo } = App.dsa;
    const { panelInfo, countInfo } = hmBossInfo;
    this.mirror(DarkShadowPush.harmonyPanel, panelInfo, GEvent.HARMONY_BOSS_INFO);
    this.mirror(DarkShadowPush.harmonyCounts, countInfo, GEvent.HARMONY_BOSS_COUNT);
    this.mirror(DarkShadowPush.harmonyDraw, hmDrawInfo, GEvent.HARMONY_DRAW_INFO);
  }
}
