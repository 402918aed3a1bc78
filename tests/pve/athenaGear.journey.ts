/*
 * Follows Athena's weapon and her gold clothes from the first upgrade to the skill and the
 * blessing. Upgrades are made by tapping, while the server's plane data is read, and once changed,
 * directly to reach or confirm a state that would take long to play.
 */
import { planeOf } from "@sandbox/server/pve/godsPlane/planes";
import { expect, journey } from "@tests/driver";
import { UIConst } from "@/core/ui/UIConst";
import { AthenaTab } from "@/pve/athena/protocol";
import { ClaimState } from "@/widgets/kit/claimState";
import { tapForPower } from "../support/steps";

journey("Athena's weapon rises part by part as far as her favour allows, and then its skill", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.ATHENA, AthenaTab.Weapon);
  await game.tap("AthenaWeaponView > skillBtn");
  // The skill is refused until the parts have 6 levels in total.
  await game.until("部件总等级达到6后可进阶");
  await game.tap("AthenaWeaponItem[0]");
  await tapForPower(game, "AthenaWeaponPartTips > upStepBtn");
  // Lifts part 1 to level 12 on the server, past what was earned. The reload then brings the new
  // level to the page.
  await game.onServer((player) => Object.assign(planeOf(player).athenaWeaponInfo.parts, { 1: 12 }));
  await game.reload();

  await game.openFrame(UIConst.ATHENA, AthenaTab.Weapon);
  await game.tap("AthenaWeaponItem[0]");
  await game.until("好感达到13级后可继续提升");
  await game.tap("AthenaWeaponPartTips > upStepBtn");
  await game.until("好感不足，部件暂不能再提升");
  await game.tap("AthenaWeaponPartTips > closeBtn");
  await tapForPower(game, "AthenaWeaponView > skillBtn");
  // Part 1 is still at 12, so the refused upgrade changed nothing, while the skill has reached its
  // first grade.
  expect(await game.onServer((player) => planeOf(player).athenaWeaponInfo)).toEqual({
    parts: { 1: 12 },
    suits: { 1: 1 },
  });
});

journey("the gold clothes rise all at once, give their skill, and take a blessing that stays", async ({ game }) => {
  await game.login("veteran");
  await game.openFrame(UIConst.ATHENA, AthenaTab.Clothes);
  await tapForPower(game, "GoldClothesView > oneKeyBtn");
  await tapForPower(game, "GoldClothesView > skillBtn");
  expect(await game.onServer((player) => planeOf(player).getGoldClothesGrade())).toBe(1);
  // The first target is reached, and its pack is free.
  const chest = await game.evaluate(({ find }) => Reflect.get(find("GoldClothesView > boxBtn"), "state"));
  expect(chest).toBe(ClaimState.Claimable);

  await game.tap("clothesBlessTab");
  await game.tap("GoldCBlessView > refreshBtn");
  await game.advance(1000);
  await tapForPower(game, "GoldCBlessRefleshItem[0] > takeBtn");
  const blessing = await game.onServer((player) => planeOf(player).getGoldClothesAttrid(1, 1));
  // Without this check the comparison after the reload would also pass with two zeros.
  expect(blessing).toBeGreaterThan(0);
  await game.reload();
  // This time the page's own copy is read, and it has to agree with the value the server held
  // before the reload.
  expect(await game.evaluate(({ App }) => App.godsplane.getGoldClothesAttrid(1, 1))).toBe(blessing);
});
