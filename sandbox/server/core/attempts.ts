import { dailyRecord, type Player, playerRecord } from "@sandbox/server/runtime";

/** The free attempts of each day, and those that were bought or came from tickets: they stay until they are used. */
export function attempts(name: string, free: () => number) {
  const today = dailyRecord(`${name}Used`, () => ({ count: 0 }));
  const extra = playerRecord(`${name}Extra`, () => ({ count: 0 }));
  return {
    left: (player: Player): number => Math.max(0, free() - today.of(player).count) + extra.of(player).count,
    /** Ask first whether one is left. */
    use(player: Player): void {
      if (today.of(player).count < free()) today.of(player).count++;
      else extra.of(player).count--;
    },
    add(player: Player, count: number): void {
      extra.of(player).count += count;
    },
  };
}
