/*
 * Plays the lucky draw and the day's wheel, and checks where the light stops, that a lost link
 * does not hide a prize, and when a payment is no longer asked for. Time is advanced in steps, as
 * the prize appears some time after the tap.
 */
import { charged } from "@sandbox/server/shop/payments";
import { expect, journey } from "@tests/driver";
import { LuckyPush, LuckyRequest } from "@/draw/lucky/protocol";

journey("the light of the lucky draw stops on the prize that was won", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("LuckyDrawFrame");
  await game.advance(1500);
  await game.tap("drawBtn");
  await game.advance(1200);
  await game.until("RewardBoxFrame");
  const answers = (await game.pushes(LuckyPush.pages)).filter(({ drawn }) => drawn);
  // The last answer with a draw in it names the won cell. Without one the index is -1, which
  // matches no cell on the screen, and the check fails.
  const cell = answers.at(-1)?.pages[1]?.index ?? -1;
  expect([answers.length, await game.count("wonImg")]).toEqual([1, 1]);
  expect(await game.sees(`cells${cell} > wonImg`)).toBe(true);
  await game.advance(3000);
});

journey("a prize of the lucky draw is shown although the link was lost with its answer", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("LuckyDrawFrame");
  await game.planCut({ at: "request", only: [LuckyRequest.pages], pushesAfter: 0 });
  await game.tap("drawBtn");
  await game.restoreLink();
  // The draw button was tapped once, so the prize must come back with the link and not from a
  // second draw.
  await game.until("RewardBoxFrame");
});

journey("the day's wheel asks for a payment only until one has earned its turn", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("PurpleLuckyDrawFrame");
  expect(await game.sees("nextBtn")).toBe(true);
  // The payment is announced on the server directly. The client, whose frame stays open, then has
  // to take the button away by itself.
  await game.onServer((player) => charged.emit(player, 6));
  await game.advance(500);
  expect(await game.sees("nextBtn")).toBe(false);
  await game.tap("drawBtn");
  await game.until("RewardBoxFrame");
});
