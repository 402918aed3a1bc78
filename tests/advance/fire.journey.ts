/*
 * Takes the fire from unlit to its second step through the page. The steps build on each other:
 * talents are refused until the fire is lit, and stepping up needs both a full bar and stones.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { fireOf } from "@sandbox/server/advance/fire";
import { charge, countOf } from "@sandbox/server/core/goods/inventory";
import { FireType } from "@/advance/fire/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { expect, journey } from "../driver";

const STONE = itemOf(FireType.step);

journey("the fire is lit, stops at its cap, and steps up once the stones are there", async ({ game }) => {
  await game.login("veteran");
  // Takes away all stones first, so that the early attempt to step up fails and the later gift of
  // 2 reads exactly 2/2.
  await game.onServer((player) => charge(player, [{ tid: STONE, count: countOf(player, STONE) }], GoodsReason.Upgrade));
  const step = () => game.onServer((player) => fireOf(player).account.getStep());
  await game.tap("roleBtn");
  await game.tap("fireBtn");
  await game.tap("TalentItem[0]");
  await game.tap("upStepBtn");
  await game.until("请先激活灵火");
  await game.tap("TalentTips > closeBtn");

  await game.tap("upgradeBtn");
  await game.until("激活成功");
  await game.tap("okBtn");
  // The button disappears at the step's cap, which ends the loop. It is back once the fire has
  // stepped up.
  while (await game.sees("upgradeBtn")) await game.tap("upgradeBtn");
  expect(await game.textOf("proBar")).toContain("本阶已圆满");

  await game.tap("stepBtn");
  await game.tap("OutputAlert > closeBtn");
  expect(await step()).toBe(1);

  await game.gm(`give ${STONE} 2`);
  await game.until("stepCost > 2/2");
  await game.tap("stepBtn");
  await game.until("进阶成功");
  await game.tap("okBtn");
  expect([await step(), await game.textOf("stepView"), await game.sees("upgradeBtn")]).toEqual([2, "二阶", true]);

  await game.reload();
  const skills = await game.evaluate(({ App }) =>
    [...App.skillai.specialSkill.values()].map(({ grade, eff }) => [grade, eff]),
  );
  // After the reload the page must hold exactly one special skill, at the grade of the new step.
  expect(skills).toEqual([[2, "7201"]]);
});
