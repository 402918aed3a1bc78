import { App } from "@/core/App";
import { showNotice } from "@/core/common/notices";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { LoadingConst } from "@/core/host/LoadingConst";
import type { PlatformSdk } from "@/core/host/PlatformSdk";
import { vyr } from "@/core/log/vyr";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { singleton } from "@/core/utils/singleton";
import { ACTION_DONE, ExtraAction, hostOffers } from "./ExtraAction";
import { PlatformMsgProxy } from "./PlatformMsgProxy";
import { type AwardCount, awardKey, type PlatformAward, PlatformSwitch, TAMSIN_FOLLOWED } from "./protocol";
import { claimsLeft } from "./rules";

/** The main part's side of the platform SDK (`App.platform`). */
export class PlatformManager {
  readonly awardsDic: Record<string, AwardCount> = {};
  /** 1 or 2 in a mini client. */
  miniClientType = 0;
  private chargeOpen = true;

  static get instance(): PlatformManager {
    return singleton(PlatformManager);
  }

  constructor() {
    vyrPlatSdk.isOpenCharge(this.getIsOpenCharge, this);
  }

  /** Whether anything that leads to paying may be offered. */
  get isOpenChange(): boolean {
    return SwitchHelps.isopen(PlatformSwitch.Charging, false) && !SwitchHelps.hide_ios_recharge() && this.chargeOpen;
  }

  getIsOpenCharge(answer: unknown): void {
    this.chargeOpen = Boolean(answer);
    DispatcherManager.dispatch(GEvent.OPEN_CHARGE_SATUS);
  }

  getInfoByType(type: number): AwardCount | undefined {
    return this.awardsDic[awardKey(type)];
  }

  isReceived(type: number): boolean {
    return claimsLeft(this.getInfoByType(type)) <= 0;
  }

  /**
   * Claims the reward of what the player has just done on the host. A video may cost the link, so the claim is repeated
   * once the server tells its counts anew and has not counted this one.
   */
  claimDeed(type: PlatformAward): void {
    const claimed = () => this.getInfoByType(type)?.c ?? 0;
    const before = claimed();
    const claim = () => PlatformMsgProxy.platformAward(type);
    const check = () => {
      if (claimed() === before) claim();
      else DispatcherManager.removeListener(GEvent.PLATFORM_REWARD_UPDATE, check);
    };
    DispatcherManager.addListener(GEvent.PLATFORM_REWARD_UPDATE, check);
    claim();
  }

  reported(type: string, data: object): void {
    globalThis.vyrPlatSdk?.gameReport?.(type, data, (...answer: unknown[]) => vyr.log("数据上报返回:", ...answer));
  }

  request(...args: Parameters<PlatformSdk["request"]>): void {
    globalThis.vyrPlatSdk?.request?.(...args);
  }

  /**
   * Has the host judge a text that other players will see. Go on only from the callback, where 0 means clean.
   *
   * @param scene 1 for a role's name, 3 for a guild's or war band's, 4 for a team notice, else 0.
   */
  checkContent(scene: number, content: string, callback: (retCode: number) => void): void {
    if (LoadingConst.checkState) callback(ACTION_DONE);
    else vyrPlatSdk.gameExtraAction(ExtraAction.CONTENTCHECK, { scene, content }, ({ retCode }) => callback(retCode));
  }

  /** Puts a text on the clipboard, and tells the player how that went. */
  copyText(data: string): void {
    vyrPlatSdk.gameExtraAction(ExtraAction.SET_CLIPBOARD, { data }, ({ retCode }) =>
      showNotice(Language.getString(retCode === ACTION_DONE ? "qqcustom4" : "qqcustom5")),
    );
  }

  /** Claims the tamsin channel's follow reward for a player who came in through the followed account. */
  tmsOpear(): void {
    if (!LoadingConst.IS_TAMSIN || SwitchHelps.checkIsClose(PlatformSwitch.TamsinFollow, false)) return;
    if (!hostOffers(ExtraAction.SHOWFOCUS)) return;
    const attention = Number.parseInt(vyrPlatSdk.getMiniLaunchOpt()?.query?.attention ?? "", 10);
    if (attention && !App.playerVo.rbc_1) PlatformMsgProxy.sendTmsReward(TAMSIN_FOLLOWED);
  }
}
