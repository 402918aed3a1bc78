/*
 * Puts a speech bubble on the stage, taps its text after 300 ms and expects the text to be gone.
 */
import { expect, journey } from "@tests/driver";

journey("a figure's speech bubble shows its text until it is tapped", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ avatars, stage }) => {
    stage.addChild(new avatars.AvatarChatView2().set({ x: 140, y: 240 })).setContent("道友请留步");
  });
  await game.advance(300);
  await game.tap("道友请留步");
  expect(await game.sees("道友请留步")).toBe(false);
});
