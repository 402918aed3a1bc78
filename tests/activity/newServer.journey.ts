/*
 * Plays two features of a new server: the announcement and payout of a finished race, and a group
 * buy joined by a ticket. Each prepares the server or the platform first, then acts by taps, and
 * finally reads the client's own data to see that the result was kept.
 */
import { SIX_YUAN_TICKET } from "@sandbox/content/shop/samplePacks";
import { expect, journey } from "@tests/driver";
import { closeRewards } from "@tests/pve/worldSteps";
import { starCompanions } from "@tests/shikigami/starCompanions";
import { tapGrouped } from "@tests/support/steps";
import { RankType } from "@/social/ranks/RankType";

const DAY = 86_400_000;

journey("a place in a finished race is announced, and pays", async ({ game }) => {
  await game.login("veteran");
  // The companions are readied before the two days pass, so that the player has a place when the
  // race ends.
  await game.onServer(starCompanions);
  await game.skip(2 * DAY);
  await game.reload();
  await game.evaluate(
    ({ App }, list) => void App.ui.showPopup("GameOpenLastRankPop", list),
    RankType.GAME_OPEN_SHIKIGAMI,
  );
  await game.until("GameOpenLastRankPop");
  await game.tap("GameOpenLastRankPop > claimBtn");
  await closeRewards(game);
  await game.tap("GameOpenLastRankPop > closeBtn");

  await tapGrouped(game, "group_opening", "game_open_rank");
  expect(await game.sees("WorldRankView > lastBtn")).toBe(false);
  await game.tap("gor_8");
  expect(await game.count("LastRacesView > ClaimRow")).toBe(1);
  expect(await game.evaluate(({ App }, list) => App.rank.getRewardStatus(list), RankType.GAME_OPEN_SHIKIGAMI)).toBe(
    true,
  );
});

journey("a player joins the day's group buy by a ticket, once asked, and takes its gifts", async ({ game }) => {
  await game.login("veteran");
  // With charging closed, the team page shows a notice to that effect until the player holds a
  // ticket.
  await game.evaluate(({ App }) => App.platform.getIsOpenCharge(false));
  await tapGrouped(game, "group_opening", "newservergrow");
  await game.tap("全服团购");
  await game.until("NSGTeamView > 充值暂未开放[0]");
  // Leaves the page while the ticket arrives, so that it is shown afresh with the ticket in hand.
  await game.tap("每日目标");
  await game.gm(`give ${SIX_YUAN_TICKET} 1`);
  await game.tap("全服团购");
  await game.tap("NSGTeamView > buyBtn");
  await game.until(/代金券购买/);
  // The first tap only asks; the player must not have joined before confirming.
  expect(await game.sees("已参团")).toBe(false);
  await game.tap("确定");
  await game.until("已参团");
  await closeRewards(game);
  await game.tap("NSGTeamView > claimBtn[0]");
  await closeRewards(game);
  await game.reload();
  // Read after the reload, so the purchase is not just something the page remembered.
  expect(await game.evaluate(({ App }) => App.nsg.buyInfo.bp_1)).toHaveLength(1);
});
