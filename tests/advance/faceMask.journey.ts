/*
 * Plays the face masks' breakthroughs in the page and checks when their announcements and packs
 * appear. The first journey follows one pack from the announcement through a reload, then raises
 * the grade on the server to reach a later pack. The second makes two breakthroughs in quick
 * succession and expects their announcements in order.
 */
import { breakThrough, faceMaskOf } from "@sandbox/server/advance/faceMask";
import { faceMaskSystem } from "@/advance/faceMask/faceMaskSystem";
import { expect, journey } from "../driver";

journey("the masks devour, break through, and earn a pack that waits for the announcement", async ({ game }) => {
  await game.login("veteran");
  const grade = () => game.onServer((player) => faceMaskOf(player).account.getGrade());
  await game.openFrame(faceMaskSystem.screen);
  await game.tap("godSkillBtn");
  expect(await game.sees(/暂无属性加成/)).toBe(false);
  await game.tap("AdvanceSkillPop > closeBtn");
  await game.tap("upgradeBtn");
  expect(await game.sees("PushPackFrame")).toBe(false);

  await game.tap("breakBtn");
  expect(await grade()).toBe(2);
  await game.until("吞噬加成 0% → 5%");
  // The pack must hold back while the announcement is open, and appears only after that is
  // confirmed.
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
  await game.tap("PushPackFrame > closeBtn");
  await game.tap("FaceMaskFrame > closeBtn");

  await game.onServer((player) => {
    // The loop relies on each breakthrough raising the grade. It stops at 4, and the next one is
    // made in the page so that its announcement is seen.
    while (faceMaskOf(player).account.getGrade() < 4) breakThrough(player);
  });
  await game.openFrame(faceMaskSystem.screen);
  await game.tap("breakLight");
  await game.tap("okBtn");
  await game.tap("PushPackFrame > closeBtn");
  await game.tap("giftBtn1");
  await game.until("PushPackFrame > 突破之喜，白狐来贺");
});

journey("masks that break through twice at a double tap announce one grade after the other", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(faceMaskSystem.screen);
  await game.tap("upgradeBtn");
  await game.doubleTap("breakBtn");
  await game.until("BaseAdvanceSkillTip > 二阶");
  // Two grades were gained, but only one announcement may be open at a time; the second follows
  // the first confirmation.
  expect(await game.count("okBtn")).toBe(1);
  await game.tap("okBtn");
  await game.until("BaseAdvanceSkillTip > 三阶");
  await game.tap("okBtn");
  await game.until("PushPackFrame");
});
