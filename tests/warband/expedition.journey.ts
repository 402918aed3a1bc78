/*
 * Follows a band's expedition from the first fight to the payment. One boss is beaten in play, the
 * rest of the page is passed by writing to the server's climb, and the draw is then checked
 * against the goods held.
 */
import { bandOf } from "@sandbox/server/warband/bands";
import { climbs } from "@sandbox/server/warband/expedition";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards, weakenBosses } from "@tests/pve/worldSteps";
import { held } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { BEAST_EXP } from "@/warband/beast/rules";
import { foundBand } from "./bandSteps";

/**
 * Reads the client's copy of the record, which is why the change on the server below needs a
 * reload first.
 */
const recordOf = (game: Game) => game.evaluate(({ App }) => App.bt.expeditonInfo);

journey("a band's expedition pays each member for what all have passed", async ({ game }) => {
  await game.login("veteran");
  await foundBand(game);
  await game.openFrame(UIConst.BATTLE_TEAM);
  await game.tap("战队远征");
  await game.tap("ExpeditionChapterItem[0] > goBtn");
  await game.tap("ExpeditionView > challengeBtn");
  await game.until("NpcHpView", 20_000);
  expect(await game.textOf("ChaosMapView > timeTxt"), "the time runs from the first blow").toBe("01:00");
  await weakenBosses(game);
  await game.until("ExpeditionView", 60_000);
  expect(await recordOf(game)).toMatchObject({ ep: 1, el: 0, ecc: 3 });

  // Members pass the rest of the page.
  await game.onServer((player) => {
    const band = bandOf(player);
    // Raises the passed count from 1 to 5 without fighting.
    if (band) climbs.of(player.world, band).passed[1] = 5;
  });
  await game.reload();
  await game.openFrame(UIConst.EXPEDITION);
  const food = await held(game, BEAST_EXP);
  await game.tap("drawBtn");
  await closeRewards(game);
  // With 5 passed and nothing drawn so far, the draw pays exactly 10. The el field then rises from
  // 0 to 5, level with ep, and the page goes on to the sixth level.
  expect(await held(game, BEAST_EXP)).toBe(food + 10);
  await game.until("第6层");
  expect(await recordOf(game)).toMatchObject({ ep: 5, el: 5 });
});
