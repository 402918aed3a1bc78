/*
 * Plays the band's expedition through two journeys that mix taps in the client with direct changes
 * to the server's state. The first picks a line-up, weakens the boss at the first position and
 * beats it; the second starts the band at a later position and lets companions dig there while
 * hours are skipped. Both need a band before the frame is opened, and both check that the layer
 * has moved on by one position.
 */
import { HOUR } from "@sandbox/server/runtime";
import { bandOf } from "@sandbox/server/warband/bands";
import { mines } from "@sandbox/server/warband/divine/cells";
import { climbOf } from "@sandbox/server/warband/divine/climb";
import { expect, journey } from "@tests/driver";
import { closeRewards } from "@tests/pve/worldSteps";
import { hasDot, held } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { BEAST_EXP } from "@/warband/beast/rules";
import { eventsAt, FIRST_POSITION, positionOf } from "@/warband/divine/positions";
import { foundBand } from "./bandSteps";

journey("a band's legion beats the boss that bars its way, and the next one waits", async ({ game }) => {
  await game.login("veteran");
  await foundBand(game);
  await game.openFrame(UIConst.BATTLE_TEAM);
  await game.tap("灵岛");
  await game.tap("神域远征");

  await game.tap("changeBtn");
  await game.tap("DivineExpUpMainPop > onekeyBtn");
  // The list as filled by onekeyBtn is kept for the later comparisons. It needs two entries at
  // least, or nothing would be left to fight with once the first is taken down.
  const lineUp = await game.evaluate(({ App }) => App.dem.getFightList(149));
  expect(lineUp.length).toBeGreaterThan(1);
  // One is taken down in the list of places.
  await game.tap("DivineExpUpMainPop > placeLists2 > FighterPlaceItem[0]");
  await game.tap("DivineExpFightPop > placeList > FighterPlaceItem[0]");
  expect(await game.evaluate(({ App }) => App.dem.getFightList(149))).toEqual(lineUp.slice(1));
  await game.tap("DivineExpFightPop > closeBtn");
  await game.tap("DivineExpUpMainPop > closeBtn");

  await game.onServer((player) => {
    const band = bandOf(player);
    const [boss = 0] = eventsAt(FIRST_POSITION);
    // Sets the boss's life to 1500 under its event's id before the challenge opens, so that the
    // fight can be won within the 60 seconds allowed below.
    if (band) climbOf(player.world, band).bosses[boss] = { life: 1500, attacks: [] };
  });
  await game.tap("challengeBtn");
  await game.tap("朔风狼主");
  await game.tap("DExpBossPop > challengeBtn");
  await game.until("首领陨落", 60_000);
  await game.tap("DExpBattleMainView > okBtn");
  await game.until("GoodsFlight");
  expect(await game.sees("DExpBossPop")).toBe(false);

  // The reload makes the client ask for its state afresh, so the next two checks show that both
  // the step forward and the shortened line-up outlast the page.
  await game.reload();
  expect(await game.evaluate(({ App }) => App.dem.layer)).toBe(positionOf(1, 1, 2));
  expect(await game.evaluate(({ App }) => App.dem.getFightList(149))).toEqual(lineUp.slice(1));
  await game.openFrame("DivineExpeditionFrame");
  const food = await held(game, BEAST_EXP);
  await game.tap("awardBtn");
  await game.tap("DivineBattleRewardPop > getBtn");
  await closeRewards(game);
  // How much has piled up depends on the time passed, so only a rise is checked.
  expect(await held(game, BEAST_EXP)).toBeGreaterThan(food);
});

journey(
  "companions dig in a mine of the expedition while the player is away, which opens the way as well",
  async ({ game }) => {
    await game.login("veteran");
    await foundBand(game);
    await game.onServer((player) => {
      const band = bandOf(player);
      // Nothing is pushed to the client here, hence the reload before the frame is opened.
      if (band) climbOf(player.world, band).layer = positionOf(1, 1, 2);
    });
    await game.reload();
    await game.openFrame("DivineExpeditionFrame");
    expect(await hasDot(game, "DivineExpeditionView > challengeBtn")).toBe(true);
    await game.tap("challengeBtn");
    await game.tap("星铁矿脉");
    await game.tap("MiningEventPop > allrightBtn");
    await game.tap("MiningEventUpPop > onekeyBtn");
    await game.tap("MiningEventUpPop > sendBtn");
    // The id is above 0 while the dig is under way and back at 0 once its yield has been claimed.
    // The dot on challengeBtn goes out in the meantime, as nothing is left to start.
    const mine = await game.onServer((player) => mines.of(player).meid);
    expect(mine).toBeGreaterThan(0);
    await game.closeFrame(UIConst.SPACE_DIVINE);
    expect(await hasDot(game, "DivineExpeditionView > challengeBtn")).toBe(false);

    await game.skip(8 * HOUR);
    await game.reload();
    await game.openFrame("DivineExpeditionFrame");
    await game.tap("oreBtn");
    await game.tap("MiningEventPop > allrightBtn");
    await closeRewards(game);
    expect(await game.onServer((player) => mines.of(player).meid)).toBe(0);
    // Claiming the yield moves the band from the second position to the third, just as beating a
    // boss would.
    expect(await game.evaluate(({ App }) => App.dem.layer)).toBe(positionOf(1, 1, 3));
  },
);
