/*
 * Plays through the pages on which found fairies let the player raise dragons, bodies, rays, god
 * wares and microcosms. The journeys seed fairies or records on the server, reload so that the
 * client has them, act through the pages, and then read server state or page text. Each logs in
 * for itself and so does not build on another.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { fairies } from "@sandbox/server/fairy/finding/fairies";
import { growth } from "@sandbox/server/fairy/growth/growth";
import { starOcean } from "@sandbox/server/fairy/growth/starOcean";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { closeRewards } from "@tests/pve/worldSteps";
import { tapForPower } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { Fairy, FairyTrack } from "@/fairy/finding/protocol";

/**
 * Closes the frame first, so a page of another fairy that is still open cannot stay in the way.
 * Tabs count from 0.
 */
async function openPage(game: Game, fairy: Fairy, tab = 0): Promise<void> {
  await game.closeFrame(UIConst.FIND_FAIRY_PRI);
  await game.openFrame(UIConst.FIND_FAIRY_PRI, fairy, tab);
}

/**
 * Writes star 1 and no experience over whatever was recorded for these fairies. Callers reload
 * before they open a page.
 */
const gain = (game: Game, ...gained: Fairy[]) =>
  game.onServer((player) => {
    for (const fairy of gained) fairies.of(player).fairies[fairy] = { star: 1, exp: 0 };
  });

journey("a dragon, a body, a ray and a god ware are awakened and raised, and stay so", async ({ game }) => {
  await game.login("veteran");
  await gain(game, Fairy.Dragons, Fairy.TenBodies, Fairy.FiveRays, Fairy.GodWares);
  await game.onServer((player) => Object.assign(growth.of(player).microCosms, { big: 3 }));
  await game.reload();

  await openPage(game, Fairy.GodWares);
  await game.tap("FindFairyGodWareItem[0]");
  await tapForPower(game, "upBtn");
  // Time passes before the same button is used again. The two taps have different effects: ware 1
  // ends with both a grade and a step of 1.
  await game.advance(2000);
  await tapForPower(game, "upBtn");
  await game.tap("FindFairyGodWareUpPop > closeBtn");
  await game.advance(1000);

  // What dragons eat leads to them.
  await game.closeFrame(UIConst.FIND_FAIRY_PRI);
  // The item is worked out on this side and handed over as an argument, and void keeps the page
  // from returning a result.
  await game.evaluate(({ App }, scales) => void App.goods.showGoodsTips(scales), itemOf(FairyTrack.Dragons));
  await game.tap("GoodsDetailsTipFrame > 前往");
  await tapForPower(game, "activeBtn");
  await game.until("FindFairySkillTip");
  await game.tap("FindFairySkillTip > closeBtn");
  await game.advance(1000);
  // Activation brings dragon 1 to grade 1, and this raises it to 2, the grade expected after the
  // reload.
  await tapForPower(game, "onekeyBtn");

  await openPage(game, Fairy.TenBodies);
  await tapForPower(game, "activeBtn");
  await openPage(game, Fairy.FiveRays);
  await tapForPower(game, "upgradeBtn");

  await game.reload();
  // Read after the reload, so this is what the server kept and not what the page still remembers.
  const stored = await game.onServer((player) => growth.of(player));
  expect(stored).toMatchObject({
    dragons: { grades: { 1: 2 } },
    tenBodies: { grades: { 1: 1 } },
    fiveRays: { grades: { 1: 1 } },
    godWares: { grades: { 1: 1 }, steps: { 1: 1 } },
  });
  await openPage(game, Fairy.Dragons);
  expect(await game.textOf("FindFairyDragonCardItem[0] > gradeLab")).toBe("2级");
});

journey("without the fairy her pages show what she would bring, and name her when asked", async ({ game }) => {
  await game.login("veteran");
  await openPage(game, Fairy.TenBodies);
  // No fairy was gained here, so the button answers with a request to get her first.
  await game.tap("activeBtn");
  await game.until(/请先获得/);
  await game.closeFrame(UIConst.FIND_FAIRY_PRI);

  // A veteran is past the chapter that the first ray waits for.
  await game.openFrame(UIConst.FIND_FAIRY_PRI, Fairy.FiveRays);
  expect(await game.textOf("conditionTxt")).toContain("请先获得五曜");
});

journey("the big microcosm pays for idle hours, and the star ocean leads back to its page", async ({ game }) => {
  await game.login("veteran");
  await gain(game, Fairy.MicroCosms, Fairy.GodWares);
  await game.onServer((player) => {
    const steps = { 1: 1, 2: 1, 3: 1, 4: 1, 5: 1, 6: 1 };
    // 7200 seconds are two hours of idle output waiting to be taken.
    Object.assign(growth.of(player).microCosms, { steps, big: 1, time: player.second - 7200 });
  });
  await game.reload();
  await openPage(game, Fairy.MicroCosms);
  // Whoever turns the ring by a ball does not mean to open it.
  await game.drag("FindFairyMicroCosmItem2 > ballImg", { x: 40 });
  expect(await game.sees("FindFairyMicroCosmUpPop")).toBe(false);
  await game.tap("outputBtn");
  await game.tap("takeBtn");
  await game.advance(1000);
  // Taking the output moves the time from two hours ago to about now. The minute's slack covers
  // the seconds that pass during the steps.
  expect(await game.onServer((player) => player.second - growth.of(player).microCosms.time)).toBeLessThan(60);
  await closeRewards(game);

  await openPage(game, Fairy.GodWares, 1);
  await game.tap("FFStarOceanView > challengeBtn");
  await game.until("FFStarOceanCampView");
  // Asked anew on each call, because the value changes while the fight runs.
  const floor = () => game.onServer((player) => starOcean.of(player).l_);
  await game.until(async () => (await floor()) > 0, 60_000);
  await game.tap("退出");
  await game.tap("确定");
  await game.until("FFStarOceanView");
  // The view names the next floor: with 1 stored it must show 第2层.
  expect(await game.texts("FFStarOceanView")).toContain(`第${(await floor()) + 1}层`);
});
