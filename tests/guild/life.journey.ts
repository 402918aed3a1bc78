/*
 * Follows the goods that flow through a guild's daily life: salary, donations, worship, altar,
 * depot and bids. Most steps share one pattern: read a balance, act through the interface, close
 * the rewards, then compare with a new reading. A balance must therefore be read just before the
 * step it measures, or after everything else that touches the same goods. The last journey only
 * checks that the introduction appears a single time.
 */
import { charge } from "@sandbox/server/core/goods/inventory";
import { guildOf } from "@sandbox/server/guild/guilds";
import { expect, journey } from "@tests/driver";
import { closeRewards } from "@tests/pve/worldSteps";
import { held, receive } from "@tests/support/steps";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { altarPrice } from "@/guild/altar/rules";
import { BID_TOKEN } from "@/guild/bids/protocol";
import { donationPoints } from "@/guild/depot/rules";
import { DEPOT_COIN, GUILD_COIN, GUILD_HONOUR } from "@/guild/model/rules";
import { foundGuild } from "./guildSteps";

const SWORD = 200130001;
/** The run of the altar's light, and the look at what it has won. */
const DRAW_MS = 4000;

journey("a member takes, gives, worships and draws in the town, and nothing is paid twice", async ({ game }) => {
  await game.login("veteran");
  await foundGuild(game);
  await game.tap("group_social");
  await game.tap("family");

  const coins = await held(game, GUILD_COIN);
  await game.tap("salaryBoxBtn");
  await game.tap("FamilyWelfarePop > claimBtn");
  await closeRewards(game);
  // This balance is also the base for the altar check further down, so nothing between the two may
  // change the guild coins. Donating, worshipping and the honour shop are expected to leave them
  // alone.
  const paid = await held(game, GUILD_COIN);
  expect(paid).toBeGreaterThan(coins);

  await game.tap("upgradeBtn");
  await game.tap("FamilyDonateItem[1] > donateBtn");
  await game.tap("FamilyDonatePop > closeBtn");
  expect(await game.onServer((player) => guildOf(player)?.built)).toBeGreaterThan(0);
  await game.tap("ppGroup");
  await game.tap("FamilyWorshipItem[0] > chooseBtn");
  expect(await game.sees("ppGroup")).toBe(false);

  // Read after worshipping, so that the purchase below is the only thing measured.
  const honour = await held(game, GUILD_HONOUR);
  await game.tap("worshipGroupBtn");
  await game.tap("BaseShopItem[0] > buyBtn");
  await game.tap("BuyFrame > buyBtn");
  await closeRewards(game);
  expect(await held(game, GUILD_HONOUR)).toBeLessThan(honour);
  await game.tap("closeBtn");

  await game.tap("FamilySectDepotBtn");
  await game.tap("tenBtn");
  // The rewards can be closed only once the draw has run its course on screen.
  await game.advance(DRAW_MS);
  await closeRewards(game);
  // The ten draws must cost exactly their price. If altarPrice had none to give, the check would
  // demand an unchanged balance.
  expect(await held(game, GUILD_COIN)).toBe(paid - (altarPrice(1, 10) ?? 0));

  // The client starts afresh, so the claimed mark must come from what the server remembers.
  await game.reload();
  await game.tap("group_social");
  await game.tap("family");
  await game.tap("salaryBoxBtn");
  expect(await game.sees("FamilyWelfarePop > claimBtn")).toBe(false);
  expect(await game.sees("FamilyWelfarePop > claimedMark")).toBe(true);
});

journey("the depot takes spare pieces and gives others, and lots go to those who bid", async ({ game }) => {
  await game.login("veteran");
  await foundGuild(game);
  await receive(game, SWORD, 3);
  await game.tap("group_social");
  await game.tap("family");
  await game.tap("FamilyWelfareBtn");

  await game.tap("donateBtn");
  await game.tap("FDepotDonateItem[0]");
  await game.tap("FDepotDonateItem[1]");
  await game.tap("FDepotDonateItem[2]");
  // A full bag smelts by itself.
  await game.onServer((player) => void charge(player, [{ tid: SWORD, count: 1 }], GoodsReason.Quiet));
  // Three pieces were picked, but one has since been taken from the bag on the server. Only the
  // two that are left may be credited, hence twice the points of one sword.
  await game.tap("FDepotDonatePop > okBtn");
  expect(await held(game, DEPOT_COIN)).toBe(2 * donationPoints(SWORD));
  await game.tap("FDepotDonatePop > closeBtn");

  // The extra coins make sure that a piece can be paid for, and the balance is read after they
  // arrive so that they don't hide its cost.
  await receive(game, DEPOT_COIN, 1000);
  const points = await held(game, DEPOT_COIN);
  await game.tap("FDepotBagItem[0]");
  await game.tap("yesBtn");
  await closeRewards(game);
  expect(await held(game, DEPOT_COIN)).toBeLessThan(points);
  await game.tap("smeltBtn");
  await game.tap("FDepotSmeltingPop > allBtn");
  await game.tap("FDepotSmeltingPop > smeltBtn");
  await game.tap("FDepotSmeltingPop > closeBtn");

  await game.tap("bidTab");
  // The exchange pays for the tokens with this currency, and those tokens then cover the bid and
  // the shop purchase.
  const jade = await held(game, Currency.point);
  await game.tap("exchangeBtn");
  await game.tap("maxBtn");
  await game.tap("BuyNumberFrame > buyBtn");
  await closeRewards(game);
  expect(await held(game, Currency.point)).toBeLessThan(jade);
  await game.tap("FamilyBidItem[0] > bidBtn");
  await game.tap("yesBtn");
  expect(await game.sees("FamilyBidItem[0] > leadingMark")).toBe(true);

  await game.tap("bidShopTab");
  // Read after the bid, so that a drop can come only from the purchase.
  const tokens = await held(game, BID_TOKEN);
  await game.tap("BaseShopItem[0] > buyBtn");
  await game.tap("FamilyBidBuyFrame > buyBtn");
  expect(await held(game, BID_TOKEN)).toBeLessThan(tokens);
});

journey("a new member is shown round the guild once", async ({ game }) => {
  // The guides are switched on for this login because the introduction is what the journey looks
  // for.
  await game.login("ann", { guides: true });
  await foundGuild(game);
  await game.openFrame(UIConst.FAMILY);
  await game.tap("FamilyNewbieGuidePop > closeBtn");
  await game.advance(600);
  await game.closeFrame(UIConst.FAMILY);
  await game.openFrame(UIConst.FAMILY);
  // On the second opening the main view must be there and the introduction must not, which rules
  // out a pass merely because nothing had opened.
  expect([await game.sees("FamilyMainView"), await game.sees("FamilyNewbieGuidePop")]).toEqual([true, false]);
});
