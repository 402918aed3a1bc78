import { type EventDays, stageAt } from "@sandbox/server/guild/war/schedule";
import { MINUTE } from "@sandbox/server/runtime";
import type { Game } from "@tests/driver/Game";

/** Lets time pass until an event of two guilds has just come to this stage. */
export async function skipToStage(game: Game, days: EventDays, stage: number): Promise<void> {
  const wait = await game.onServer(({ now }) => {
    let time = now;
    while (stageAt(days, time).stage !== stage) time += MINUTE;
    return time - now;
  });
  if (wait > 0) await game.skip(wait + MINUTE);
}
