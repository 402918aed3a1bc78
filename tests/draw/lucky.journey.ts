import { expect, journey } from "@tests/driver";
import { LuckyPush } from "@/draw/lucky/protocol";

journey("the light of the lucky draw stops on the prize that was won", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame("LuckyDrawFrame");
  await game.advance(1500);
  await game.tap("drawBtn");
  await game.advance(1200);
  await game.until("RewardBoxFrame");
  const answers = (await game.pushes(LuckyPush.pages)).filter(({ drawn }) => drawn);
  const cell = answers.at(-1)?.pages[1]?.index ?? -1;
  expect([answers.length, await game.count("wonImg")]).toEqual([1, 1]);
  expect(await game.sees(`cells${cell} > wonImg`)).toBe(true);
  await game.advance(3000);
});
