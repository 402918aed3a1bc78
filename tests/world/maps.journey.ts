/*
 * Plays map changes in the page and compares the map shown there with the one the server holds for
 * the player. In an arena both give the same id, while after a return to the chapter's landscape
 * the server holds none and storedMap gives undefined. Each journey logs in for itself, and its
 * steps build on the state that earlier ones left, so their order matters.
 */
import { ArenaMap, ChapterMap } from "@sandbox/content/world/maps/mapIds";
import { mapOf } from "@sandbox/server/world/maps";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { shownMap } from "@tests/support/steps";
import { MapRequest } from "@/world/map/protocol";

const VETERAN_HOME = ChapterMap.StarSea;
const storedMap = (game: Game) => game.onServer((player) => mapOf(player)?.id);
const enter = (game: Game, mapId: number) => game.evaluate(({ App }, id) => App.scene.enter(id), mapId);

journey("the landscape follows the chapter, and its name is announced", async ({ game }) => {
  await game.login("veteran");
  expect(await shownMap(game)).toBe(VETERAN_HOME);

  await game.gm("chapter 6");
  expect([await shownMap(game), await game.count("MapName")]).toEqual([ChapterMap.PeachRiver, 1]);
  await game.advance(2500);
  expect([await game.count("MapName"), await game.evaluate(({ App }) => App.layer.barLayer.alpha)]).toEqual([0, 1]);

  // A reload drops what the page remembers, so the landscape has to be found from the chapter
  // again.
  await game.reload();
  expect(await shownMap(game)).toBe(ChapterMap.PeachRiver);

  await game.gm("chapter 51");
  await game.advance(500);
  expect(await shownMap(game)).toBe(ChapterMap.MapleTemple);
  expect([await game.count("MapElementEffect"), await game.count("CloudEffect")]).toEqual([2, 1]);
});

journey("a forced exit and a lost connection lead back to the chapter, and a brief cut does not", async ({ game }) => {
  await game.login("veteran");
  // The second answer to a double tap must not end the fight that has just begun.
  for (let answer = 0; answer < 2; answer++) await enter(game, ArenaMap.Shared);
  // Both calls ask for the same arena, yet only one request may reach the server.
  expect((await game.requests(MapRequest.enter)).filter(([id]) => id === ArenaMap.Shared)).toHaveLength(1);
  expect([await shownMap(game), await storedMap(game)]).toEqual([ArenaMap.Shared, ArenaMap.Shared]);
  expect(await game.evaluate(({ App }) => App.scene.isCanSwitc())).toBe(false);

  await game.gm("leavemap");
  await game.tap("确定");
  expect([await shownMap(game), await storedMap(game)]).toEqual([VETERAN_HOME, undefined]);

  // This cut and the next get the same two seconds after the link returns. Only the brevity of the
  // first differs, so that alone decides whether the arena is kept.
  await enter(game, ArenaMap.Shared);
  await game.dropLink({ isBrief: true });
  await game.restoreLink();
  await game.advance(2000);
  expect([await shownMap(game), await storedMap(game)]).toEqual([ArenaMap.Shared, ArenaMap.Shared]);

  await game.dropLink();
  await game.restoreLink();
  await game.advance(2000);
  expect([await shownMap(game), await storedMap(game)]).toEqual([VETERAN_HOME, undefined]);
});

journey("a slow map gives way to a later entry, and a broken one changes nothing", async ({ game }) => {
  await game.login("veteran");
  const release = await game.holdDownloads(/2001\.json/);
  await enter(game, ArenaMap.Boss);
  expect(await game.evaluate(({ App }) => App.scene.switching)).toBe(true);
  // The second entry comes while the first still waits for its file. Releasing that file
  // afterwards must not bring the earlier map up over the later one.
  await enter(game, ChapterMap.SnowPass);
  await release();
  expect(await shownMap(game)).toBe(ChapterMap.SnowPass);

  // Expected before the route is made to fail, since the failed download is reported as an error.
  game.expectError(/2002|500/);
  await game.page.route(/2002\.json/, (route) => route.fulfill({ status: 500 }));
  await enter(game, ArenaMap.Shared);
  await game.advance(500);
  expect([await shownMap(game), await game.sees(/地图加载失败/)]).toEqual([ChapterMap.SnowPass, true]);
});

journey("banners and effects end by themselves, and report it once", async ({ game }) => {
  await game.login("veteran");
  await game.evaluate(({ App, Container, mapEffects }) => {
    // Each call adds one more named container, so a callback that ran twice would count as 2
    // further down.
    const report = (name: string) => () => App.layer.addChild(new Container().set({ name }));
    // The scene's offset is taken off so that the effects stand at fixed places in view however
    // far the map has scrolled. With x at -300, the gate gets 400 + 300 = 700.
    const { x = 0, y = 0 } = App.scene.scene ?? {};
    new mapEffects.MapLayersEffect().show(12);
    new mapEffects.MapRoundsEffect().show(3, report("roundOver"), 100);
    new mapEffects.MapBefallEnterEffect().show(report("foeHere"));
    new mapEffects.CloudEffect().start(100 - x, 700 - y, 160 - x);
    mapEffects.MapEffectAction.do({ name: "portal_gate", x: 400 - x, y: 700 - y, loop: 2, below: true });
  });
  const kinds = ["MapLayersEffect", "MapRoundsEffect", "MapBefallEnterEffect", "CloudEffect", "MapEffectView"];
  const counts = () => Promise.all(kinds.map((kind) => game.count(kind)));
  await game.advance(500);
  expect(await counts()).toEqual([1, 1, 1, 1, 1]);
  // Together with the 500 ms above, every effect has 2100 ms to remove itself.
  await game.advance(1600);
  expect(await counts()).toEqual([0, 0, 0, 0, 0]);
  expect([await game.count("roundOver"), await game.count("foeHere")]).toEqual([1, 1]);

  await game.evaluate(async ({ App, mapEffects }) => {
    await App.ui.showPopup("MonsterRewardView");
    new mapEffects.MapLayersEffect().show(12);
  });
  await game.advance(500);
  const isBelow = await game.evaluate(({ App, find }) => App.layer.isBehindBackdrop(find("MapLayersEffect")));
  expect(isBelow, "what the player reads lies above them").toBe(true);
});
