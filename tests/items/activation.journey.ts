import { expect, journey } from "@tests/driver";

journey("activation shows take turns, and each waits for a tap", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ showEmoticon }) => {
    showEmoticon(1, "微笑");
    showEmoticon(2, "大笑");
  });
  await game.until("closeTxt");
  expect(await game.sees("大笑")).toBe(false);
  await game.tap("closeTxt");
  await game.until("大笑");
  await game.until("closeTxt");
  await game.tap("closeTxt");
  await game.advance(1000);
  expect(await game.evaluate(({ App }) => App.guide.isShowPop)).toBe(false);
});

journey("a new skill flies to a free button, and its show ends by itself", async ({ game }) => {
  await game.login("ann");
  await game.evaluate(({ showSkillBook }) => showSkillBook());
  await game.until("CardAndSkillActivityFarme");
  await game.advance(5000);
  expect(await game.sees("CardAndSkillActivityFarme")).toBe(false);
});
