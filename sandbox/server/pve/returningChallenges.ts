import { type Player, playerTimer, SECOND } from "@sandbox/server/runtime";
import { type KeptSupply, recover } from "@/pve/modes/steps/recovery";

interface ReturningChallenges<Count extends string, Since extends string> {
  timerName: string;
  kept: KeptSupply<Count, Since>;
  recordOf(player: Player): Record<Count | Since, number>;
  send(player: Player): void;
}

/** The challenges of a mode that come back with time. */
export function returningChallenges<Count extends string, Since extends string>({
  timerName,
  kept,
  recordOf,
  send,
}: ReturningChallenges<Count, Since>) {
  /** Whoever has none left is told, and sees a dot. */
  const timer = playerTimer(timerName, tell);

  function tell(player: Player): void {
    const next = recover(recordOf(player), kept, player.second);
    if (next) timer.set(player, next * SECOND);
    send(player);
  }

  function left(player: Player): number {
    const record = recordOf(player);
    recover(record, kept, player.second);
    return record[kept.count];
  }

  /** @param count Below zero, it takes challenges away. */
  function add(player: Player, count: number): void {
    const held = left(player);
    const record = recordOf(player);
    if (held >= kept.limits().most) record[kept.since] = player.second;
    record[kept.count] = Math.max(0, held + count);
    tell(player);
  }

  return { timer, tell, left, add };
}
