/*
 * Takes the player through both sides of the factory: first as the master of a miner who works and
 * yields a product, then as a captive who asks for help. Catching, overtime and rescue are done by
 * taps, while the player's own capture is written on the server. Hours are skipped for the work
 * and minutes for the rescue, and the bonds are read back from the server to check the outcome.
 */
import { HOUR } from "@sandbox/server/runtime";
import { residents } from "@sandbox/server/social/people/people";
import { bandOf } from "@sandbox/server/warband/bands";
import { bind, isBound, minersOf } from "@sandbox/server/warband/factory/bonds";
import { part } from "@sandbox/server/warband/membership";
import { expect, journey } from "@tests/driver";
import { FACTORY_PRODUCT } from "@/warband/factory/protocol";
import { closeRewards } from "../pve/worldSteps";
import { held } from "../support/steps";
import { foundBand } from "./bandSteps";

journey(
  "a player catches a miner, drives him on and is paid, and calls for help when he is caught",
  async ({ game }) => {
    await game.login("veteran");
    await foundBand(game);
    await game.evaluate(({ SwitchHelps }) => SwitchHelps.openBlackFactoryCatch());
    await game.until("BlackFactoryHumanItem[0]");
    // Luck has a say in a fight between equals.
    const weakest = await game.evaluate(({ App }) => {
      const caps = App.blf.originInfo.rl.map(({ cap }) => cap);
      // Turns the weakest candidate into an index in the list on screen, where the team's members
      // of identity 2 come before the candidates in rl. With caps of 900, 400 and 700 and two such
      // members, the index is 1 + 2 = 3. Among equals the first is taken.
      return caps.indexOf(Math.min(...caps)) + App.blf.originInfo.team.filter(({ identity }) => identity === 2).length;
    });
    await game.tap(`BlackFactoryHumanItem[${weakest}] > catchBtn`);
    await game.until("BlackFactoryWinFrame > closeBtn", 10_000);
    await game.tap("BlackFactoryWinFrame > closeBtn");
    await game.tap("mineBtn");
    await game.tap("BlackFactoryMinerItem[0] > 加班");
    await game.tap("确定");
    await game.until(/矿工挥汗如雨/);

    await game.skip(2 * HOUR);
    await game.reload();
    // The bond must still stand after two hours, or there would be no miner left to collect from.
    expect(await game.onServer((player) => minersOf(player).length)).toBe(1);
    await game.openFrame("BlackFactoryFrame", 1);
    await game.tap("BlackFactoryMineView > getBtn");
    await game.until("GoodsFlight");
    // Half a second into the flight the box must still be absent, so the check has to come before
    // closeRewards.
    await game.advance(500);
    expect(await game.sees("RewardBoxFrame"), "no reward box covers the product on its way").toBe(false);
    await closeRewards(game);
    expect(await held(game, FACTORY_PRODUCT)).toBe(24);

    await game.onServer((player) => {
      // Looks for a resident who isn't bound yet, which passes over the miner caught above.
      const master = residents(player.world).find((person) => !isBound(person));
      if (master) bind(player, master);
    });
    await game.reload();
    await game.openFrame("BlackFactoryFrame", 0);
    await game.tap("BlackFactoryCatchView > helpBtn");
    await game.tap("BlackFactoryRescueItem[2] > helpBtn");
    // Six minutes are enough for the help to arrive, after which the player is no longer bound.
    await game.skip(0.1 * HOUR);
    expect(await game.onServer(isBound)).toBe(false);
    // The popup goes away by itself once the player is free, so it is waited for and not tapped.
    await game.until(async () => !(await game.sees("BlackFactoryRescuePop")), 2000);
    await game.closeFrame("BlackFactoryFrame");
    await game.tap("catchLogBtn");
    await game.until("CatchLogPop > CatchLogItem");

    // The factory lets nobody in without a band, where a captive may need help all the same.
    await game.onServer((player) => {
      const [master] = residents(player.world);
      const band = bandOf(player);
      if (!master || !band) return;
      // The player is bound again before leaving the band, so the log's entry leads to a rescue
      // that is still needed.
      bind(player, master);
      part(band, player);
    });
    await game.tap("CatchLogPop > CatchLogItem[0] > goBtn");
    await game.until("BlackFactoryRescuePop");
  },
);
