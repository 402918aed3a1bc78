/*
 * Plays the war god's hall twice: once for a seat and its pay, once along the guide for newcomers.
 * The first journey follows the place and its earnings in the server's hall state. The second
 * follows the guide's arrows until the fight window is open.
 */
import { updateProfile } from "@sandbox/server/core/player/profile";
import { hallStateOf } from "@sandbox/server/pvp/warGodHall/warGodHall";
import { expect, journey } from "@tests/driver";
import { hasArrow, hasGuide, startGuide, tapArrow } from "@tests/guide/steps";
import { GuideId } from "@/core/guide/GuideId";
import { Hall } from "@/pvp/warGodHall/protocol";

journey("a player wins a seat in the war god's hall, which pays", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("ZhanShenHallFrame");
  await game.tap("ZhanshenStepItem[4]");
  await game.tap("ZhanshenSeatItem[0] > challengeBtn");
  await game.advance(2000);
  expect(await game.sees("ZhanshenFightPop"), "the seats would hide the fight").toBe(false);
  const results = ["ResultWinNoItemFrame", "PvPLoseFrame"];
  // Waits for a defeat too, so that a lost fight fails at the next tap instead of after the full
  // time limit.
  await game.until(async () => (await Promise.all(results.map((each) => game.sees(each)))).includes(true), 200_000);
  await game.tap("ResultWinNoItemFrame > closeBtn");
  await game.until("ZhanShenHallFrame", 30_000);
  expect((await game.onServer(hallStateOf)).places[Hall.Own]).toBe(5);

  // The seat pays by time, so an hour has to pass before there is anything to claim.
  await game.gm("clock 1");
  await game.reload();
  await game.openFrame("ZhanShenHallFrame");
  await game.tap("claimBtn");
  await game.until("RewardMotBoxFrame");
  const { places, records } = await game.onServer(hallStateOf);
  // The claim empties the stored items but leaves the player in the seat.
  expect({ place: places[Hall.Own], item: records[Hall.Own].item }).toEqual({ place: 5, item: {} });
});

journey("a newcomer is led to the lowest seats of the war god's hall", async ({ game }) => {
  // Guides are on for this login, and the seed changes the veteran's profile so that the guide can
  // start.
  await game.login("veteran", { guides: true, seed: (player) => updateProfile(player, { unguided: 0 }) });
  await startGuide(game, { gid: GuideId.WarGod });
  for (let arrow = 0; arrow < 3; arrow++) {
    await game.until(() => hasArrow(game));
    await tapArrow(game);
  }
  await game.until("ZhanshenFightPop");
  // After the third arrow the guide has to be over, with nothing left pointing into the open fight
  // window.
  expect([await hasGuide(game), await hasArrow(game)]).toEqual([false, false]);
});
