/*
 * Registers the sky god's draw case, and exports the way to open it for the screens as well.
 */
import { calendar } from "@sandbox/content/activity/calendar";
import { defineDrawCases } from "@tests/draw/defineDrawCases";
import type { Game } from "@tests/driver";
import { SKY_GOD_LUCK, SkyGodActivity, SkyGodOp, SkyGodRequest } from "@/draw/skyGod/protocol";

/** With a great prize chosen. */
export async function openSkyGod(game: Game): Promise<void> {
  await game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyTypes([type]), SkyGodActivity.Draw);
  await game.advance(800);
  // The choice is sent as a bare request with prize 1 instead of by tapping, and the wait after it
  // leaves time for the answer.
  await game.evaluate(({ App }, [id, op]) => App.socket.sendArgs(id, op, 1), [
    SkyGodRequest.sky,
    SkyGodOp.Choose,
  ] as const);
  await game.advance(800);
}

export default defineDrawCases({
  name: "the sky god",
  type: SKY_GOD_LUCK,
  request: SkyGodRequest.sky,
  day: calendar.skyGod.firstDay,
  open: openSkyGod,
  preview: "descBtn",
  pity: "lastTxt",
});
