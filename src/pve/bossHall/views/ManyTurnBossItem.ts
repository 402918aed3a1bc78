/*
 * Feeds a tab of the turn row from the red-point helpers: the turn's bosses, whether it is open,
 * and its dot.
 */
import { type BossTurn, BossTurnItem } from "../../modes/page/BossTurnItem";
import { bossChecks, bossesOfTurn, FIELD_EVENTS, isTurnOpen } from "../redPoints";

export class ManyTurnBossItem extends BossTurnItem {
  protected override readonly events = FIELD_EVENTS;

  protected override turnOf(turn: number): BossTurn {
    const dot = bossChecks.checkManyBossRedpointByTurn(turn);
    return { bosses: bossesOfTurn(turn), isOpen: isTurnOpen(turn), dot };
  }
}
