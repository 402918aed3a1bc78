/*
 * Describes the remaining draws for the sweep: the ten days' draw, the lamps, the treasury and the
 * sky god. The start day is that of the sky god's event. Two entries need more than a frame's
 * name, the fire lamps with some lit and the sky god with a prize chosen, and have functions to
 * open them.
 */
import { calendar } from "@sandbox/content/activity/calendar";
import { lamps } from "@sandbox/server/draw/lamps";
import { DAY } from "@sandbox/server/runtime";
import type { Game } from "@tests/driver";
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import { UIConst } from "@/core/ui/UIConst";
import { LampGoods, LampKind, LampPush } from "@/draw/lamps/protocol";
import { openSkyGod } from "./skyGod.draws";

/** As after some draws. */
async function litLamps(game: Game): Promise<void> {
  const brought = { itemId: LampGoods.oil, count: 1 };
  await game.onServer((player) => {
    const r = { 0: brought, 2: brought, 3: brought, 7: brought };
    // The spread makes a copy with `m` and `r` replaced, so the client shows lamps 0, 2, 3 and 7
    // lit while the server's record stays as it was.
    player.push(LampPush.fire, { ...lamps.of(player)[LampKind.Fire], m: 5, r });
  });
  await game.openFrame("FireLampLotteryFrame");
}

export default defineScreens({
  async start(game) {
    // Days count from 1, so an event that begins on day 8 needs 7 days skipped.
    await game.skip((calendar.skyGod.firstDay - 1) * DAY);
    await game.login("veteran");
  },
  screens: {
    tenDay: { frame: "TenDayDrawFrame", popups: { odds: "helpBtn" }, tabs: { packs: "灯礼" } },
    fireLamp: { open: litLamps, popups: { prizes: "previewBtn", help: "helpBtn" }, tabs: { packs: "灯油礼" } },
    lampsBesidePacks: { frame: UIConst.ONE_KILL_PACK, tabs: { fire: "神火灯", soul: "剑魄灯" } },
    treasury: { frame: UIConst.Treasury },
    skyGod: { open: openSkyGod, popups: { odds: "descBtn", choice: "changeBtn" } },
    weaponSoul: { frame: "WeaponSoulLotteryFrame", popups: { prizes: "previewBtn" } },
  },
});
