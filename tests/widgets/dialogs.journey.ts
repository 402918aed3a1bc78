/*
 * Checks the question box and the notice of a lost link. One journey asks the same question three
 * times under one key, and the other drops the link and restores it.
 */
import { expect, journey } from "@tests/driver";

journey("a question is asked again after a no, and not after a yes with the box ticked", async ({ game }) => {
  await game.login("veteran");
  const ask = () =>
    game.evaluate(({ Alert, App }) =>
      Alert.show("继续吗？", { promptKey: 2, confirm: () => App.msgtip.show("已继续") }),
    );

  await ask();
  await game.tap("noBtn");
  expect(await game.sees("已继续")).toBe(false);
  await game.advance(200);

  await ask();
  await game.tap("yesBtn");
  await game.until("已继续");
  await game.advance(2000);

  // The earlier yes is remembered under the key, so this time confirm runs without a tap.
  await ask();
  await game.until("已继续");
  expect(await game.sees("继续吗？")).toBe(false);
});

journey("the player is told while the link is down", async ({ game }) => {
  await game.login("veteran");
  await game.dropLink();
  await game.until("linkNotice");
  await game.restoreLink();
  await game.until(async () => !(await game.sees("linkNotice")));
});
