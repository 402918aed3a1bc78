/*
 * Fills in the hooks of LampView for a draw without a separate claim: one request without
 * arguments both lights a lamp and, on a fully lit stage, fetches the prize.
 */
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { TaskHelp } from "@/core/links/TaskHelp";
import { Language } from "@/core/text/Language";
import { WEAPON_SOULS_JUMP } from "@/cultivation/legendWeapon/protocol";
import type { LampDrawInfo } from "@/draw/shared/protocol";
import { LampMsgProxy } from "../LampMsgProxy";
import { LampKind } from "../protocol";
import { isStageLit, lampTerms } from "../rules";
import { LampView } from "./LampView";

/** The lamps of the weapon's souls. Once all burn, the next draw wakes the soul. */
export class WeaponSoulLotteryView extends LampView {
  constructor() {
    super("WeaponSoulLotteryView", LampKind.WeaponSoul);
  }

  protected override initEvent(): void {
    super.initEvent();
    const { jumpLab } = this.parts;
    const { name } = new GoodsInfo(lampTerms(LampKind.WeaponSoul).item);
    jumpLab.set({ visible: true, label: Language.getString("legendweapon28", name) });
    this.onTap(jumpLab, () => TaskHelp.skip(WEAPON_SOULS_JUMP));
  }

  /**
   * The first branch must not begin the session, because announceAward does so itself before it
   * delays the request.
   */
  protected light(): void {
    if (isStageLit(this.info)) this.announceAward(LampMsgProxy.sendWeaponSoulLottery);
    else if (this.session.begin()) LampMsgProxy.sendWeaponSoulLottery();
  }

  /**
   * The prize is shown as a card at all stages, and a finished draw stays at stage m.
   */
  protected showAward(info: LampDrawInfo): void {
    this.showStageAward(Math.min(info.l, info.m), true);
  }
}
