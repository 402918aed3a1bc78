import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { conditionTypes } from "@/core/conditions/addCondition";
import type { GiftPackTemp } from "@/core/config/rows";
import { FEN_PER_YUAN } from "@/core/player/protocol";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { singleton } from "@/core/utils/singleton";
import { PlatformSwitch } from "../bridge/protocol";
import { Identity } from "./protocol";
import { birthDateOf, ORDER_LIMIT, PlayTime } from "./rules";

export const LeaveKind = { Curfew: 1, TimeUsedUp: 2 } as const;

/** The player's anti-addiction record; see `IndulgeState`. */
export class IndulgeVo {
  t = 0;
  ith = 0;
  ictk: number = Identity.Unregistered;
}

/** The limits on play time and spending for anybody but a registered adult (`App.indulge`). */
export class IndulgeManager {
  readonly indulgeVO = new IndulgeVo();
  /** Whether the leave notice shows, or is on its way. */
  isOpenAuthen = false;

  static get instance(): IndulgeManager {
    return singleton(IndulgeManager);
  }

  get isLimited(): boolean {
    return this.indulgeVO.ictk !== Identity.Adult && SwitchHelps.isopen(PlatformSwitch.Indulge, false);
  }

  get isRegistered(): boolean {
    return this.indulgeVO.ictk !== Identity.Unregistered;
  }

  /** Shows the leave notice. Being told again does not restart its countdown. */
  leaveGame(kind: number): void {
    if (this.isOpenAuthen) return;
    this.isOpenAuthen = true;
    const text = Language.getString(kind === LeaveKind.Curfew ? "indulge_curfew" : "indulge_used_up");
    void App.ui.showPopup("IndulgeLeaveView", text).then((notice) => notice ?? vyrPlatSdk.gameLogout());
  }

  checkCertiCode(cardNumber: string): boolean {
    return birthDateOf(cardNumber) !== undefined;
  }

  /** Calls back when the player may take an income now, and otherwise says why not. */
  checkIncome(callback: () => void, receiver?: unknown): void {
    if (this.isLimited && this.indulgeVO.t >= PlayTime.NoIncome) showTip("indulge_no_income");
    else callback.call(receiver);
  }

  /** Whether an order of this many fen may be placed. With `explain`, a refusal says why and offers registering. */
  checkPayorder(fee: number, explain = false): boolean {
    if (!this.isLimited || fee <= ORDER_LIMIT) return true;
    if (explain) {
      showTip("indulge_order_limit", ORDER_LIMIT / FEN_PER_YUAN);
      if (!this.isRegistered) void App.ui.showPopup("IndulgeRegisterView");
    }
    return false;
  }

  /** How far the player has come towards the first condition of a gift pack. */
  getUpgradeModleTarGiftPro({ type1 }: GiftPackTemp): number {
    return (type1 && conditionTypes.get(type1)?.progress?.()) || 0;
  }
}
