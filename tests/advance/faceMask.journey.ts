import { faceMaskOf } from "@sandbox/server/advance/faceMask";
import { faceMaskSystem } from "@/advance/faceMask/faceMaskSystem";
import { expect, journey } from "../driver";

journey("the masks devour, break through, and earn a pack that waits for the announcement", async ({ game }) => {
  await game.login("veteran");
  const grade = () => game.onServer((player) => faceMaskOf(player).account.getGrade());
  await game.openFrame(faceMaskSystem.screen);
  await game.tap("upgradeBtn");
  expect(await game.sees("PushPackFrame")).toBe(false);

  await game.tap("breakBtn");
  expect(await grade()).toBe(2);
  await game.until("吞噬加成 0% → 5%");
  expect(await game.sees("PushPackFrame")).toBe(false);
  await game.tap("okBtn");
  await game.until("PushPackFrame > 经验圆满，只欠点睛一笔");
  await game.tap("PushPackFrame > closeBtn");
  await game.until("FaceMaskAdvanceView > 礼包");

  await game.reload();
  await game.openFrame(faceMaskSystem.screen);
  expect(await grade()).toBe(2);
  await game.tap("giftBtn");
  await game.until("PushPackFrame > 经验圆满，只欠点睛一笔");
});
