/*
 * Two journeys around the arrow that pointAtBag puts up: in the first nobody touches it until it
 * opens the bag itself, in the second the player taps before it does, and then reloads while it is
 * up.
 */
import { expect, journey } from "@tests/driver";
import { pointAtBag } from "./steps";

journey("an arrow left alone for ten seconds taps for the player", async ({ game }) => {
  await game.login("ann");
  await pointAtBag(game);
  // Half a second short of the ten, so the tip must still stand and the bag be closed; the wait
  // below crosses the mark.
  await game.advance(9500);
  expect(await game.textOf("tipTxt")).toContain("背包");
  expect(await game.sees("BagFrame")).toBe(false);

  await game.until("BagFrame", 1000);
  expect(await game.sees("tipTxt")).toBe(false);
});

journey("an arrow lets the player's own tap through, and is gone after a reload", async ({ game }) => {
  await game.login("ann");
  await pointAtBag(game);
  await game.advance(600);
  await game.click("bagBtn");
  await game.until("BagFrame", 1000);

  await pointAtBag(game);
  await game.reload();
  await game.tap("roleBtn");
  await game.until("RoleFrame", 1000);
});
