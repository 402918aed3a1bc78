/*
 * Fits the shared revenge popup to the escorts by giving it their bounties, their record, their
 * prizes and their request.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { RevengePop } from "@/pvp/shared/revenge/RevengePop";
import type { RevengeKind, RevengeRecord } from "@/pvp/shared/revenge/rules";
import { EscortOp } from "../protocol";
import { ESCORT_BOUNTIES } from "../rules";
import { YaoChiMsgProxy } from "../YaoChiMsgProxy";

export class YaoChiRevengePop extends RevengePop {
  constructor() {
    super("YaoChiRevengePop", GEvent.YAOCHI_INFO_UPDATE, ESCORT_BOUNTIES);
  }

  protected override record(): RevengeRecord {
    // Read from the manager at each call, so the popup sees the record as it stands after an
    // update.
    return App.yaochi.yaochiInfo.revenge;
  }

  protected override prizeOf(preview: string): GoodsAmount[] {
    return App.fairyroad.prizeOf(preview);
  }

  protected override send(uid: number, kind: RevengeKind): void {
    // Whom to pay back comes first and in which way second, as the two values of one request.
    YaoChiMsgProxy.sendYaochi(EscortOp.Revenge, uid, kind);
  }
}
