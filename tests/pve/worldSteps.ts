import { fightOf } from "@sandbox/server/battle/bossRoom/Room";
import type { Game } from "@tests/driver";

/** What a reward box says once a tap closes it. */
const CLOSING_HINT = /^点击空白处关闭/;

/** Waits for a reward box, and closes it. */
export async function closeRewards(game: Game, box = "RewardBoxFrame"): Promise<void> {
  await game.until(box);
  await dismissRewards(game, box);
}

/** Closes whatever reward boxes show, as a player does who won't wait until they close by themselves. */
export function dismissRewards(game: Game, box = "RewardBoxFrame"): Promise<void> {
  return game.until(async () => {
    if (await game.sees(CLOSING_HINT)) await game.tap(CLOSING_HINT);
    return !(await game.sees(box));
  });
}

/** Waits until the player fights bosses, and leaves them to the next blows. */
export function weakenBosses(game: Game): Promise<void> {
  return game.until(() =>
    game.onServer((player) => {
      const fight = fightOf(player);
      for (const boss of fight?.room.bosses ?? []) boss.life = Math.min(boss.life, 1);
      return fight !== undefined;
    }),
  );
}
