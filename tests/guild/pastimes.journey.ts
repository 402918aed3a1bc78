import { nineSwordRecords } from "@sandbox/server/collection/nineSwords";
import { guildOf } from "@sandbox/server/guild/guilds";
import { hunters } from "@sandbox/server/guild/hunter/hunters";
import { mascots } from "@sandbox/server/guild/mascot/mascots";
import { pools } from "@sandbox/server/guild/swordPool";
import { DAY, MINUTE } from "@sandbox/server/runtime";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { receive } from "@tests/support/steps";
import { ActivityType } from "@/activity/model/ActivityType";
import { Currency } from "@/core/goods/currencies";
import { MASCOT_FOOD, MASCOT_PEARL } from "@/guild/mascot/rules";
import { foundGuild } from "./guildSteps";

async function enterTown(game: Game): Promise<void> {
  await game.tap("group_social");
  await game.tap("family");
}

const boxesOf = (game: Game) => game.onServer((player) => hunters.of(player).boxes);

journey("a member hunts, has a box sped up by others and opens it, and worships the sword pool", async ({ game }) => {
  await game.login("ann");
  await game.gm("chapter 60");
  await closeRewards(game);
  await foundGuild(game);
  await game.gm(`give ${Currency.sect_dd_count} 2`);
  await game.gm(`give ${Currency.point} 500`);
  await enterTown(game);
  await game.tap("FamilyHunterBtn");
  await game.tap("bossArea");
  await game.advance(1500);
  await game.tap("FamilyHunterItem[0] > actBtn");
  await game.advance(1000);
  await game.tap("FamilyHunterItem[0] > actBtn");
  await game.skip(30 * MINUTE);
  const [box] = await boxesOf(game);
  expect(box?.count).toBeGreaterThan(0);
  await game.reload();
  await game.skip(60 * MINUTE);
  await enterTown(game);
  await game.tap("FamilyHunterBtn");
  await game.tap("FamilyHunterItem[0] > actBtn");
  await closeRewards(game);
  expect(await boxesOf(game)).toEqual([]);
  await game.tap("closeBtn");

  await game.onServer((player) => Object.assign(nineSwordRecords.of(player), { star_1: 1 }));
  await game.tap("FamilyBossBtn");
  await game.tap("SwordPoolView > worshipBtn");
  await game.advance(1000);
  expect(await game.sees("mbImg")).toBe(true);
  await game.skip(DAY);
  await game.tap("SwordPoolView > worshipBtn");
  await game.advance(1000);
  await game.tap("SwordPoolView > upBtn");
  const poolLevel = () =>
    game.onServer((player) => {
      const guild = guildOf(player);
      return guild && pools.of(player.world, guild).level;
    });
  expect(await poolLevel()).toBe(1);
  await game.reload();
  await enterTown(game);
  await game.tap("FamilyBossBtn");
  expect(await game.textOf("SwordPoolView > levelTxt")).toBe("剑池1级");
});

journey("members feed the guild's mascot into its next stage, and send it to fight", async ({ game }) => {
  await game.login("ann");
  await game.gm("chapter 60");
  await closeRewards(game);
  await foundGuild(game);
  await receive(game, MASCOT_FOOD, 100);
  await receive(game, MASCOT_PEARL, 1);
  await game.skip(4 * DAY);
  await game.reload();
  await closeRewards(game);
  await game.tap("group_festivals");
  await game.tap("funny_33");
  await game.tap(`activity_${ActivityType.Mascot}`);
  while (!(await game.sees("stepBtn"))) {
    await game.tap("feedBtn");
    await game.advance(600);
  }
  await game.tap("stepBtn");
  await game.advance(1000);
  expect(await game.textOf("FamilyMascotMainView > gradeTxt")).toBe("5级");

  await game.tap("battleBtn");
  await game.tap("fightBtn");
  await game.until(
    async () => (await game.sees("FamilyMascotBattleWinFrame")) || game.sees("FamilyMascotBattleLoseFrame"),
  );
  await game.reload();
  const mascot = await game.onServer((player) => {
    const guild = guildOf(player);
    return guild && { ...mascots.of(player.world, guild) };
  });
  expect(mascot).toMatchObject({ step: 1 });
  expect(await game.evaluate(({ App }) => App.fm.getBattleVo?.p2)).toBe(2);
});
