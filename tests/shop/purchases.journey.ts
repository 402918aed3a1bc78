/*
 * Follows one purchase through everything that it touches: the pack, the points, the VIP grade, an
 * activity's tier and the goods. All five are read together by standing, once after a cancelled
 * payment, once after a paid one and once after a restart.
 */
import { tierId } from "@sandbox/content/activity/defineActivity";
import { SampleActivity } from "@sandbox/content/activity/SampleActivity";
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { SamplePack } from "@sandbox/content/shop/samplePacks";
import { expect, type Game, journey } from "@tests/driver";
import { TierStatus } from "@/activity/model/protocol";
import { PackType } from "@/shop/packs/rules";

const IDS = {
  shop: PackType.DayShop,
  pack: SamplePack.dailyChests,
  activity: SampleActivity.charge,
  tier: tierId(SampleActivity.charge, 1),
  chest: SampleGoods.treasureChest,
};

/**
 * IDS goes in as one object because evaluate passes a single argument. If the activity or its tier
 * is unknown, the tier is undefined and matches no expected status.
 */
const standing = (game: Game) =>
  game.evaluate(
    ({ App }, { shop, pack, activity, tier, chest }) => ({
      bought: App.directBuy.getGoodPackageStatus(shop, pack),
      points: App.playerVo.point,
      vip: App.vip.svipGrade,
      tier: App.funny.getFunnyVoById(activity)?.getBagById(tier)?.status,
      chests: App.goods.getCountByTId(chest),
    }),
    IDS,
  );

async function buyPack(game: Game, answer: "accept" | "dismiss"): Promise<void> {
  game.page.once("dialog", (dialog) => dialog[answer]());
  await game.evaluate(({ DirectBuyMsgProxy }, pack) => DirectBuyMsgProxy.buyGoodPackageWithTicket(pack), IDS.pack);
}

journey("a paid pack and the tier that it earns are still there after a reload", async ({ game, sandbox }) => {
  await game.login("ann");
  await game.gm("chapter 30");
  await buyPack(game, "dismiss");
  await game.until("支付未完成");
  expect(await standing(game)).toEqual({ bought: false, points: 0, vip: 0, tier: TierStatus.Unmet, chests: 0 });

  await buyPack(game, "accept");
  const paid = { bought: true, points: 60, vip: 1 };
  // Polled, because the effects of a payment reach the client some time after the dialog. The
  // chest comes later, with the tier's claim.
  await expect.poll(() => standing(game)).toEqual({ ...paid, tier: TierStatus.Claimable, chests: 0 });
  await game.evaluate(({ FunnyMsgProxy }, tier) => FunnyMsgProxy.sendReceiveReward(tier), IDS.tier);

  // Restarting the server as well shows that the purchase is stored and doesn't just live in its
  // memory.
  await sandbox.restart();
  await game.reload();
  expect(await standing(game)).toEqual({ ...paid, tier: TierStatus.Claimed, chests: 1 });
});
