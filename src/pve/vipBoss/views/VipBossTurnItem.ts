import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { type BossTurn, BossTurnItem } from "../../modes/page/BossTurnItem";
import { isVipBossDue, VIP_BOSS_EVENTS } from "../redPoints";

/** The turn of the player's own grade stands out among those that are open. */
export class VipBossTurnItem extends BossTurnItem {
  protected override readonly events = VIP_BOSS_EVENTS;

  protected override turnOf(turn: number): BossTurn {
    const isOwn = turn === App.campaign.getSelectedIndex("VIP_BOSS_LABEL") + 1;
    const bosses = App.campaign.getAllVipBossTempDict()[turn] ?? [];
    const isOpen = CondHelp.isReachByTemp(bosses[0]);
    return { bosses, isOpen, isPast: !isOwn, dot: isOwn && bosses.some(isVipBossDue) };
  }
}
