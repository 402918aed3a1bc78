/*
 * Turns a tier number into the data that the base item draws: the tier's demons, whether it is
 * open, and the grade to name while it is closed.
 */
import { App } from "@/core/App";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { StringUtil } from "@/core/utils/StringUtil";
import { type BossTurn, BossTurnItem } from "../../modes/page/BossTurnItem";
import { tierRow } from "../rules";

/** A tier of demons, or the grade that opens it. */
export class UltimateDemonVipItem extends BossTurnItem {
  protected override readonly events = ["VIP_INFO_UPDATE"] as const;

  protected override turnOf(tier: number): BossTurn {
    const row = tierRow(tier);
    const isOpen = PrivilegeHelp.isReachByTemp(row);
    // A closed tier without a row is labelled with grade 0.
    const label = isOpen ? undefined : StringUtil.getVipStr(row?.condictionValue ?? 0);
    return { bosses: App.campaign.getUltimateListByFloor(tier), isOpen, label };
  }
}
