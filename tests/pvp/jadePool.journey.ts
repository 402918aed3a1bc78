/*
 * Lets a guild member fill the jade pool, claim the rewards and see the next week begin. The guild
 * has to be founded and the water given before the page is opened, and the totals are checked
 * after a reload.
 */
import { shares } from "@sandbox/server/pvp/skyPalace/pool";
import { DAY } from "@sandbox/server/runtime";
import { expect, journey } from "@tests/driver";
import { foundGuild } from "@tests/guild/guildSteps";
import { held } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { PoolRequest } from "@/pvp/skyPalace/pool/protocol";
import { WATER } from "@/pvp/skyPalace/pool/rules";

journey("a member pours water into the jade pool, and claims what it and he have reached", async ({ game }) => {
  await game.login("veteran");
  await foundGuild(game);
  await game.gm(`give ${WATER} 100`);
  const before = await held(game, WATER);
  await game.tap("group_social");
  await game.tap("family");
  await game.tap("FamilyMonsterBtn");
  await game.tap("LingXiaoYaoChiView > mainBtn");
  await game.evaluate(({ App }, pour) => {
    // The count runs from 1 to 79, so 79 requests go out. With the tap on the main button before
    // them that makes 80 pours, which matches the 80 water spent and the score of 800, ten for
    // each.
    for (let count = 1; count < 80; count++) App.socket.sendArgs(pour);
  }, PoolRequest.pour);
  await game.until("池水 800");
  await game.tap("boxBtn");
  await game.tap("LingXiaoYaoChiRewardPopUI > getBtn");
  await game.until("已领取");
  await game.reload();
  expect(await game.onServer((player) => shares.of(player))).toMatchObject({ score: 800, wsb: 2 });
  expect(await held(game, WATER)).toBe(before - 80);

  // The next week's pool is open to whoever is still on its page.
  await game.openFrame(UIConst.FAMILY_TREE);
  await game.skip(7 * DAY);
  await game.until(async () => (await game.textOf("timeLab")).includes("6天"));
});
