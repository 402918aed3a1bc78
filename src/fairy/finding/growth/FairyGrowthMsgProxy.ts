/*
 * Links the growth records in App.ff with the server. On the way in, addEvent pairs each push with
 * the record that belongs to it and the event that goes with it. On the way out, the static
 * methods send an operation and a target through the socket. They change no record themselves, so
 * a caller sees nothing new when they return.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { FairyGrowthPush, FairyGrowthRequest } from "./protocol";

/** The messages of what grows on the pages of the fairies. */
export class FairyGrowthMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    // App.ff must stand before this runs, since its record objects themselves are passed on here.
    const { ff } = App;
    this.mirror(FairyGrowthPush.dragons, ff.dragons, GEvent.FIND_FAIRY_DRAGON);
    this.mirror(FairyGrowthPush.tenBodies, ff.tenBodies, GEvent.FIND_FAIRY_TEN_AVATAR);
    this.mirror(FairyGrowthPush.fiveRays, ff.fiveRays, GEvent.FIND_FAIRY_FIVE_RAY);
    this.mirror(FairyGrowthPush.godRules, ff.godRules, GEvent.FIND_FAIRY_GOD_RULE);
    this.mirror(FairyGrowthPush.godWares, ff.godWares, GEvent.FIND_FAIRY_GOD_WARE);
    this.mirror(FairyGrowthPush.microCosms, ff.microCosms, GEvent.FIND_FAIRY_MICRO_COSM);
    this.mirror(FairyGrowthPush.starOcean, ff.starOceanInfo, GEvent.FIND_FAIRY_STAR_OCEAN);
  }

  /**
   * The operation goes before the target, here and in the other requests. Both are plain numbers,
   * so a swap would still compile.
   */
  static autoUpgrade(op: number, dragon: number): void {
    App.socket.sendArgs(FairyGrowthRequest.dragon, op, dragon);
  }

  static avatarUpgrade(op: number, sonType: number): void {
    App.socket.sendArgs(FairyGrowthRequest.tenBody, op, sonType);
  }

  static fiveRayUpgrade(op: number, ray: number): void {
    App.socket.sendArgs(FairyGrowthRequest.fiveRay, op, ray);
  }

  static godRuleUpgrade(op: number, rule: number): void {
    App.socket.sendArgs(FairyGrowthRequest.godRule, op, rule);
  }

  static godWareUpgrade(op: number, ware: number): void {
    App.socket.sendArgs(FairyGrowthRequest.godWare, op, ware);
  }

  static microCosmUpgrade(op: number, cosm: number): void {
    App.socket.sendArgs(FairyGrowthRequest.microCosm, op, cosm);
  }
}
