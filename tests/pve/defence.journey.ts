/*
 * Plays one defence twice, first with weak saints who lose and then with stronger ones who win.
 * The login seeds the plane as already opened, the zodiac wakes two signs, and the goods for
 * raising them are handed out between the two fights. The outcome is read from the server's record
 * of floors and from the sand held, and once more after a reload.
 */
import { PLANE_CHAPTER } from "@sandbox/content/pve/godsPlane/plane";
import { defence } from "@sandbox/server/pve/godsPlane/defence";
import { planeOf } from "@sandbox/server/pve/godsPlane/planes";
import { expect, type Game, journey } from "@tests/driver";
import { DefenceGoods } from "@/pve/defence/protocol";
import { PlaneSwitch } from "@/pve/godsPlane/protocol";
import { held, receive } from "../support/steps";

const FIRST_CAMP = 32521;

/** Watches until the defence has ended this way. */
async function watch(game: Game, result: string): Promise<void> {
  // Sixty steps of 5000 ms make 300 seconds at most, and the loop stops early once the frame
  // shows. The check after it fails if the time ran out.
  for (let waited = 0; waited < 300 && !(await game.sees(result)); waited += 5) await game.advance(5000);
  expect(await game.sees(result)).toBe(true);
}

/** The first tap unveils a mode, and the next one leads inside. */
async function enter(game: Game, temple: string, screen: string): Promise<void> {
  await game.tap(temple);
  // The unveiling needs its time before the second tap can lead inside.
  await game.advance(1500);
  await game.tap(temple);
  await game.until(screen);
}

journey("saints who are too weak lose a defence, grow in the zodiac and win the next", async ({ game }) => {
  await game.login("ann", {
    seed(player) {
      const plane = planeOf(player);
      // Both switches get the player's present second, and the favour starts at 0, so the opening
      // need not be played.
      Object.assign(plane.panel_info, { at: player.second, mat: { [PlaneSwitch.Olympus]: player.second } });
      plane.athenaActInfo[PlaneSwitch.Athena] = player.second;
      plane.athenaFavorInfo.exp[1] = 0;
    },
  });
  await game.gm(`chapter ${PLANE_CHAPTER + 2}`);
  await game.openFrame("OlympusFrame");
  await enter(game, "temple8", "ZodiacFrame");
  for (const sign of [0, 1]) {
    await game.tap(`ZodiacItem[${sign}] > signGroup`);
    await game.advance(2500);
  }
  // The screen counts signs from 0 and the server from 1, so items 0 and 1 are kept under 1 and 2.
  expect(await game.onServer((player) => planeOf(player).zodiacInfo)).toEqual({
    1: { grade: 1, exp: 0 },
    2: { grade: 1, exp: 0 },
  });
  await game.tap("ZodiacFrame > closeBtn");
  await enter(game, "temple4", "AthenaDefendView");

  // Out of reach, as is the one before it: the first stays chosen.
  await game.tap("AthenaDefendTypeItem[2]");
  await game.tap("challengeBtn");
  await watch(game, "AthenaDefendLoseFrame");
  // No record counts as 0, which the next check turns down. A lost defence must have held one to
  // four of the five waves.
  const lost = await game.onServer((player) => defence.of(player).floors[FIRST_CAMP] ?? 0);
  expect(lost).toBeGreaterThan(0);
  expect(lost).toBeLessThan(5);
  await game.advance(3000);
  await game.tap("zodiacBtn");
  await game.until("ZodiacFrame");

  await receive(game, DefenceGoods.Sand, 100);
  await receive(game, DefenceGoods.Dew, 100);
  // Four raises for each of the two signs, from grade 1 to 5.
  for (let grade = 1; grade < 5; grade++) {
    for (const sign of [0, 1]) {
      await game.tap(`ZodiacItem[${sign}] > upBtn`);
      await game.advance(1500);
    }
  }
  // At grade 5 a further raise is refused with a hint to raise Athena's favour first.
  await game.tap("ZodiacItem[0] > upBtn");
  await game.until(/提升天女好感/);

  // Closing it leads back to the defence.
  await game.tap("ZodiacFrame > closeBtn");
  await game.until("AthenaDefendView");
  // Counted after the upgrades, so what they cost doesn't blur the gain.
  const before = await held(game, DefenceGoods.Sand);
  await game.tap("challengeBtn");
  await watch(game, "AthenaDefendWinFrame2");
  await game.advance(3000);
  // Five waves of 6, and 20 for the victory.
  expect((await held(game, DefenceGoods.Sand)) - before).toBe(50);
  // After the reload the floor and the sand come from the server and not from what the client
  // remembered.
  await game.reload();
  expect(await game.evaluate(({ App }, camp) => App.towerDefend.getHighestFloor(camp), FIRST_CAMP)).toBe(5);
  expect(await held(game, DefenceGoods.Sand)).toBe(before + 50);
});
