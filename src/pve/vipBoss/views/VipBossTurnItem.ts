import { App } from "@/core/App";
import { type BossTurn, BossTurnItem } from "../../modes/page/BossTurnItem";
import { isVipBossDue, VIP_BOSS_EVENTS } from "../redPoints";

/** Only the turn of the player's own grade is uncovered. */
export class VipBossTurnItem extends BossTurnItem {
  protected override readonly events = VIP_BOSS_EVENTS;

  protected override turnOf(turn: number): BossTurn {
    const isOpen = turn === App.campaign.getSelectedIndex("VIP_BOSS_LABEL") + 1;
    const bosses = App.campaign.getAllVipBossTempDict()[turn] ?? [];
    return { bosses, isOpen, dot: isOpen && bosses.some(isVipBossDue) };
  }
}
