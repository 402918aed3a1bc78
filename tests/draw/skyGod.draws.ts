import { DAY } from "@sandbox/server/runtime";
import { defineDrawCases } from "@tests/draw/defineDrawCases";
import type { Game } from "@tests/driver";
import { SKY_GOD_LUCK, SkyGodActivity, SkyGodOp, SkyGodRequest } from "@/draw/skyGod/protocol";

const FIRST_DAY = 10;

/** On the first day of his first edition, with a great prize chosen. */
export async function openSkyGod(game: Game): Promise<void> {
  const day = await game.onServer(({ world }) => world.openDay);
  if (day < FIRST_DAY) {
    await game.skip((FIRST_DAY - day) * DAY);
    await game.reload();
  }
  await game.evaluate(({ SwitchHelps }, type) => SwitchHelps.openFunnyTypes([type]), SkyGodActivity.Draw);
  await game.advance(800);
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
  open: openSkyGod,
  preview: "descBtn",
  pity: "lastTxt",
});
