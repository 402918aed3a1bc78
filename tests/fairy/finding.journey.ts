/*
 * Four journeys through finding fairies and what they bring: draws and signing in, ghosts and
 * generals, likenesses, and a puppet in a fight shared by two players. Each puts progress into the
 * server's records instead of playing up to it. The first three then act through the screens and
 * compare with the server, while the last compares what two clients see of the same fight.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { fairies } from "@sandbox/server/fairy/finding/fairies";
import { generals, missionsToday } from "@sandbox/server/fairy/finding/generals";
import { puppets } from "@sandbox/server/fairy/finding/puppets";
import { HOUR, type Player } from "@sandbox/server/runtime";
import { expect, journey } from "@tests/driver";
import { openTip } from "@tests/items/tipSteps";
import { closeRewards } from "@tests/pve/worldSteps";
import { held } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { BoxCoin } from "@/draw/things/protocol";
import { Fairy, FairyGoods, FairyTrack } from "@/fairy/finding/protocol";

const WORLD_BOSS_MAP = 31120;

journey("a fairy is found by draws, raised, and signed in with", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => {
    // One draw short of success: the single draw below must give the fairy her first star.
    fairies.of(player).found[Fairy.SignIn] = 39;
  });
  // What raises a fairy does not gain one, however much of it there is.
  await game.gm(`give ${FairyGoods.dew} 3`);
  await openTip(game, itemOf(FairyTrack.Fairies, Fairy.SignIn));
  await game.until("GoodsCardTipsFrame > 前往");
  await game.tap("GoodsCardTipsFrame > closeBtn");
  await game.openFrame(UIConst.FIND_FAIRY);
  const draw = async () => {
    await game.tap("oneBtn > drawBtn");
    // The offer to draw again shows that the result is up and can be left.
    await game.until("再来1次");
    await game.tap("LotterySkgmEffView > backBtn");
  };
  await draw();
  expect(await game.onServer((player) => fairies.of(player).fairies[Fairy.SignIn]?.star)).toBe(1);
  await game.reload();

  // From now on draws count for the next fairy, though her turn comes at midnight.
  await game.openFrame(UIConst.FIND_FAIRY);
  await draw();
  // Read back instead of written down, since the point is that the bar agrees with the server.
  const found = await game.onServer((player) => fairies.of(player).found[Fairy.Ghosts]);
  expect(await game.textOf("bar > labelDisplay")).toContain(`${found}/120`);
  await game.closeFrame(UIConst.FIND_FAIRY);

  await game.openFrame(UIConst.FIND_FAIRY, 3, Fairy.SignIn);
  await game.tap("packBtn");
  await game.tap("GiftPackItem[0] > buyBtn");
  await closeRewards(game);
  expect(await game.sees("GiftPackItem[0] > hasTakenImg")).toBe(true);
  await game.tap("FindFairyPackPop > closeBtn");
  await game.tap("autoBtn");
  await game.advance(1500);
  expect(await game.onServer((player) => fairies.of(player).fairies[1]?.star)).toBe(2);

  await game.tap("privilegeBtn");
  await game.advance(800);
  await game.tap("FindFairyPriSignItem[0]");
  await game.advance(1500);
  // Signing in is checked on both sides: the server's count of days here, and the text on the
  // screen next.
  expect(await game.onServer((player) => fairies.of(player).days)).toBe(1);
  expect(await game.textOf("daysLab")).toContain("1");
});

journey("a ghost is caught in its card, and a general is called and served", async ({ game }) => {
  await game.login("veteran");
  await game.gm("unlock");
  await game.onServer((player) => {
    const record = fairies.of(player);
    for (const fairy of Object.values(Fairy)) record.fairies[fairy] = { star: 1, exp: 0 };
  });
  await game.reload();
  // Gives the item of ghost 1, the one that must stand in the record after the card is used.
  await game.gm(`give ${itemOf(FairyTrack.Ghosts, 1)} 1`);
  await game.openFrame(UIConst.FIND_FAIRY_PRI, Fairy.Ghosts, 0);
  await game.tap("FindFairyPriCardItem[0]");
  await game.tap("FindFairyPriCardPopUI > actBtn");
  await game.until("GoodsYiWenLuFrame");
  expect(await game.onServer((player) => fairies.of(player).ghosts)).toEqual([1]);

  await game.reload();
  await game.openFrame(UIConst.FIND_FAIRY_PRI, Fairy.TianJiang, 0);
  // The second general asks for a secret art, and leads to where it is taught.
  await game.tap("general2 > mainGroup");
  await game.tap("JumpAlert > yesBtn");
  await game.until("SealedBookFrame");
  await game.closeFrame("SealedBookFrame");
  await game.until("general1");
  await game.tap("general1 > mainGroup");
  await game.advance(2500);
  // The first tap calls the general; this second one, on the same spot, leads to the choice of
  // missions.
  await game.tap("general1 > mainGroup");
  await game.advance(800);
  await game.tap("八人");
  await game.advance(1500);
  // The first part is the record of general 1, the second the number of missions used today.
  expect(await game.onServer((player) => [generals.of(player), missionsToday.of(player).used])).toEqual([{ 1: 1 }, 1]);
  await game.until("战功 1/2");
});

journey("a likeness is won in a fight, yields sand while the player is away, and fills a box", async ({ game }) => {
  await game.login("veteran");
  await game.onServer((player) => {
    // She can be found once the ordinary fairies are.
    const found = [Fairy.SignIn, Fairy.Ghosts, Fairy.Dragons, Fairy.TenBodies, Fairy.DirtRebirth];
    for (const fairy of found) fairies.of(player).fairies[fairy] = { star: 1, exp: 0 };
  });
  await game.reload();
  await game.openFrame(UIConst.FIND_FAIRY_PRI, Fairy.DirtRebirth, 0);
  await game.tap("slot1 > openBtn");
  await game.advance(1500);
  await game.tap("slot1 > touchGroup");
  await game.advance(800);
  await game.tap("FFDirtRebirthCatchItem[4] > catchBtn");
  // The fight has to be played out, so the wait has a long limit; it ends once some slot holds a
  // puppet.
  await game.until(
    () => game.onServer((player) => Object.values(puppets.of(player).slots).some(({ puppet }) => puppet)),
    90_000,
  );
  // Time passes so that sand gathers, and the reload stands for the player's return.
  await game.skip(2 * HOUR);
  await game.reload();
  await game.openFrame(UIConst.FIND_FAIRY_PRI, Fairy.DirtRebirth, 0);
  // Measured before taking, as the player may already own some sand.
  const before = await held(game, BoxCoin.puppetSand);
  await game.tap("slot1 > takeBtn");
  await game.advance(1500);
  expect(await held(game, BoxCoin.puppetSand)).toBeGreaterThan(before + 100);

  // Somebody has made a likeness of the player in turn.
  await game.skip(8 * HOUR);
  await game.reload();
  await game.tap("catchLogBtn");
  await game.tap("CatchLogItem[0] > goBtn");
  await game.until("FFDirtRebirthView");
});

journey("a puppet strikes the foe of its master, and whoever fights beside them sees it", async ({ game, newGame }) => {
  const bob = await newGame();
  // Runs for both players at login. Both are raised to level 90, but only ann gets a puppet, so
  // the first puppet in the fight is hers.
  const seed = (player: Player) => {
    for (const order of ["unlock", "level 90"]) player.runGmCommand(order);
    const puppet = { uid: 1, name: "无名剑客", cap: 9000, b: "7403", sex: 2 };
    if (player.name === "ann") puppets.of(player).slots[1] = { since: player.second, puppet };
  };
  await game.login("ann", { seed });
  await bob.login("bob", { seed });
  await game.skip(1.1 * HOUR);
  // They enter one after the other, ann first. The map's number goes in as an argument, because
  // the function runs in the page.
  for (const player of [game, bob]) await player.evaluate(({ App }, mapId) => App.scene.enter(mapId), WORLD_BOSS_MAP);
  for (const player of [game, bob]) {
    await player.until("归属：ann", 60_000);
    // Asked of both clients, so bob too must see the puppet and the boss it has chosen.
    expect(await player.peek(({ fight }) => fight.puppets()[0]?.selectedFoe?.data.isboss)).toBe(true);
  }
});
