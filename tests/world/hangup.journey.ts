/*
 * Plays the idle run, duels on the road, a shared boss and the fights broken by stories, and
 * checks what the player sees and receives. Page state is read through fight and App, server state
 * through onServer. Progress is told from recorded requests and pushes, with one drops request
 * counted as one node met. Most journeys wait for an event with until and then compare, so a value
 * to compare with must be read before the step that changes it.
 */
import { ArenaMap, ChapterMap } from "@sandbox/content/world/maps/mapIds";
import { countOf } from "@sandbox/server/core/goods/inventory";
import type { Player } from "@sandbox/server/runtime";
import { woundRole } from "@sandbox/server/world/sharedMaps";
import { expect, type Game, journey } from "@tests/driver";
import { shownMap } from "@tests/support/steps";
import { Disguise, NOVICE_PLOT_STORY } from "@/battle/room/rules";
import { Currency } from "@/core/goods/currencies";
import { mergeGoods } from "@/core/goods/goodsList";
import { CampaignPush } from "@/pve/campaign/protocol";
import { HangupPush, HangupRequest } from "@/world/drops/protocol";
import { MapPush, MapRequest } from "@/world/map/protocol";

/**
 * Makes a function for login's seed option. The level follows from the chapter as 2 * chapter - 1,
 * so chapter 6 comes with level 11 and chapter 72 with level 143.
 */
function atChapter(chapter: number) {
  return (player: Player) => {
    player.runGmCommand(`chapter ${chapter}`);
    player.runGmCommand(`level ${2 * chapter - 1}`);
  };
}

/** A chapter of the land where they do. */
const AMBUSHED = 72;

const nodesMet = async (game: Game) => (await game.requests(HangupRequest.drops)).length;
const monsterPlaces = (game: Game) => game.evaluate(({ fight }) => fight.foes().map(({ x, y }) => ({ x, y })));
const mapFile = (game: Game) => game.evaluate(({ App }) => App.scene.scene?.mapData);

journey("the hero fights lap after lap, and what falls reaches the bag", async ({ game }) => {
  await game.login("ann", { hangup: true, seed: atChapter(6) });
  const map = await mapFile(game);
  // The expected shift of the packs after one lap: a monster at (x, y) is met again at (x +
  // lapWidth, y).
  const lapWidth = (map?.hor ?? 0) * (map?.w ?? 0);
  const nodesPerLap = map?.role?.nodes?.length ?? 0;
  const firstPack = await monsterPlaces(game);
  const screenX = () => game.evaluate(({ fight }) => fight.player().avatar.localToGlobal(0, 0).x);
  const anchor = await screenX();

  const cooldown = async () => Number((await game.texts("SkillToolItem[0]")).join(""));
  // Waiting for zero and then for more than 1 proves that the skill is used again after its
  // cooldown. An empty label also reads as zero, since Number("") is 0.
  await game.until(async () => (await cooldown()) === 0);
  await game.until(async () => (await cooldown()) > 1);
  await game.until("DropView");
  // One request more than the lap has nodes means that the first pack of the next lap has been
  // met.
  await game.until(async () => (await nodesMet(game)) > nodesPerLap, 90_000);
  expect(await monsterPlaces(game)).toEqual(firstPack.map(({ x, y }) => ({ x: x + lapWidth, y })));
  expect(await mapFile(game)).toEqual(map);
  // The hero has walked a whole lap, yet must stand at nearly the same place on the screen.
  expect(Math.abs((await screenX()) - anchor)).toBeLessThan(10);

  const collected = async () => {
    // The number of collect requests tells how many pushes count as picked up, oldest first. With
    // 5 pushes and 4 requests, the fifth is left out.
    const cleared = (await game.requests(HangupRequest.collect)).length;
    return (await game.pushes(HangupPush.drops)).slice(0, cleared).flat();
  };
  // Waits for something besides gold, so that the comparison covers other goods too.
  await game.until(async () => (await collected()).some(({ id }) => id !== Currency.gold), 120_000);
  const fallen = mergeGoods((await collected()).map(({ id, count }) => ({ tid: id, count })));
  // Makes the page load its holdings again, so the counts below don't rest on what it had added up
  // itself.
  await game.reload();
  for (const { tid, count } of fallen) {
    // Tasks pay too meanwhile.
    expect(await game.evaluate(({ App }, tid) => App.goods.getCountByTId(tid), tid)).toBeGreaterThanOrEqual(count);
  }
});

journey("what has fallen reaches the bag, though the player leaves before the pack is slain", async ({ game }) => {
  await game.login("ann", { hangup: true, seed: atChapter(6) });
  const gold = () => game.onServer((player) => countOf(player, Currency.gold));
  // Drops are on show, and the set of isDie values holds both true and false, so part of the pack
  // is slain and part still lives.
  const lootLiesThere = async () =>
    (await game.sees("DropView")) &&
    game.evaluate(({ fight }) => new Set(fight.foes().map(({ isDie }) => isDie)).size > 1);
  const leave = {
    forDuel: () =>
      game.evaluate(({ DispatcherManager, GEvent, fight }) =>
        DispatcherManager.dispatch(GEvent.PVP_ROBOT_INFO, fight.duelRobot(1e9, 1)),
      ),
    forMap: () => game.evaluate(({ App }, id) => App.scene.enter(id), ArenaMap.Shared),
  };
  for (const way of [leave.forDuel, leave.forMap]) {
    await game.until(lootLiesThere, 60_000);
    // Both must be read before leaving. A last push without gold adds 0 to the expected sum, and
    // no push at all counts as an empty list.
    const [before, loot = []] = [await gold(), (await game.pushes(HangupPush.drops)).at(-1)];
    await way();
    await game.advance(500);
    expect(await gold()).toBe(before + (loot.find(({ id }) => id === Currency.gold)?.count ?? 0));
    // Loads the game again so that the second way of leaving starts from a new run.
    await game.reload();
  }
});

journey("the first chapters pay without drops, also out of sight", async ({ game }) => {
  await game.login("ann", { hangup: true });
  await game.evaluate(({ App }) => App.avatarLayer.hide());
  // These three nodes must be met while the layer is hidden; the rest follow with it shown.
  await game.until(async () => (await nodesMet(game)) === 3);
  await game.evaluate(({ App }) => App.avatarLayer.show());
  await game.until(async () => {
    // Stands inside the condition so that it is checked at each poll, not just once the fifth node
    // is met.
    expect(await game.count("DropView")).toBe(0);
    return (await nodesMet(game)) === 5;
  });
  expect(await game.evaluate(({ App }) => App.playerVo.grade)).toBeGreaterThan(1);
});

journey("a sweeping blow spends its count on the living in range, and rouses the whole pack", async ({ game }) => {
  await game.login("ann", { hangup: true, seed: atChapter(6) });
  // Stops the scene so that the blows struck below are the ones that count.
  await game.evaluate(({ App }) => App.scene.scene?.stop());
  await game.advance(1000);
  const struck = await game.evaluate(({ fight }) => {
    const player = fight.player();
    const [dead, near, selected] = fight.foes();
    const blow = (count: number, range: number) => {
      // A foe counts as struck if its bruCount differs after the attack.
      const before = fight.foes().map(({ data }) => data.attr.bruCount);
      fight.controller().playerAttack(fight.sweep(count, range));
      return fight.foes().map(({ data }, index) => data.attr.bruCount !== before[index]);
    };
    // Killed beforehand to show that a dead foe isn't struck and uses up none of the count.
    dead?.die();
    player.selectedFoe = selected;
    // Fields are evaluated in order: roused is read after the short blow, which misses the near
    // foe, and before the long one, which hits it. So the near foe turns on the player without
    // being struck itself.
    return { short: blow(2, 10), roused: near?.selectedFoe === player, long: blow(2, 1000) };
  });
  // Range 10 reaches just the selected foe. Range 1000 reaches all three, and the count of 2 goes
  // to the two living ones.
  expect(struck).toEqual({ short: [false, false, true], roused: true, long: [false, true, true] });
});

journey("where foes lie in ambush, the hero stands fast and they come to him", async ({ game }) => {
  await game.login("ann", { hangup: true, seed: atChapter(AMBUSHED) });
  expect(await shownMap(game)).toBe(ChapterMap.GhostMarket);
  await game.until(async () => (await nodesMet(game)) > 3, 60_000);

  await game.gm("bosstask");
  await game.tap("TaskBar > goBtn");
  await game.until(async () => (await game.requests(MapRequest.attack)).length > 0, 20_000);
});

journey("a long run leaves nothing behind", async ({ game }) => {
  await game.login("ann", { hangup: true, seed: atChapter(6) });
  const playOn = () =>
    game.evaluate(async ({ census, fight }) => {
      await fight.race(300_000);
      const { listeners, timers, tweens, frameCallbacks } = census();
      return listeners + timers + tweens + frameCallbacks;
    });
  // The first run sets the baseline, so whatever is created once and then kept doesn't count as
  // growth.
  const early = await playOn();
  await playOn();
  // Forty nodes pass meanwhile, so that one thing lost at each would show.
  expect((await playOn()) - early).toBeLessThan(40);
});

// The life and attack are the robot's: 200 and 1 let the hero win, 1e9 and 1e6 make him lose. The
// two cases also cover a chapter with ambushes and one without.
for (const { outcome, hp, atk, chapter } of [
  { outcome: "won", hp: 200, atk: 1, chapter: AMBUSHED },
  { outcome: "lost", hp: 1e9, atk: 1e6, chapter: 6 },
]) {
  journey(`a duel on the road is ${outcome}, and the run goes on`, async ({ game }) => {
    await game.login("ann", { hangup: true, seed: atChapter(chapter) });
    await game.evaluate(
      ({ DispatcherManager, GEvent, fight }, { hp, atk }) =>
        DispatcherManager.dispatch(GEvent.PVP_ROBOT_INFO, fight.duelRobot(hp, atk)),
      { hp, atk },
    );
    await game.until("MapBefallEnterEffect");
    await game.until(() => game.evaluate(({ fight }) => fight.controller().mapStatus === 1));
    expect(await game.evaluate(({ App }) => App.scene.isCanSwitc()), "nobody slips away to another fight").toBe(false);
    await game.until(() => game.evaluate(({ fight }) => fight.controller().mapStatus === 6));
    expect(await game.evaluate(({ fight }) => fight.player().isDie)).toBe(outcome === "lost");

    const met = await nodesMet(game);
    await game.evaluate(({ DispatcherManager, GEvent }) => DispatcherManager.dispatch(GEvent.RESULT_CLOSE));
    // Asks for two more nodes than were met when the duel ended: from 4 it waits for 6, so a
    // single late request isn't taken for the run going on.
    await game.until(async () => (await nodesMet(game)) > met + 1);
    expect(await game.sees("exitBtn")).toBe(false);
  });
}

journey("two players fight one boss; the fallen revive, and the dismissed return", async ({ game: ann, newGame }) => {
  const bob = await newGame();
  const enter = (game: Game) => game.evaluate(({ App }, id) => App.scene.enter(id), ArenaMap.Shared);
  // Wraps the one player in an array, which gives the same shape as others and lets the two be
  // compared directly.
  const own = (game: Game) =>
    game.evaluate(({ fight }) => [fight.player()].map(({ data: { id, x, y }, isDie }) => ({ id, x, y, isDie })));
  const others = (game: Game) =>
    game.evaluate(({ fight }) => fight.roles().map(({ data: { id, x, y }, isDie }) => ({ id, x, y, isDie })));
  const bossLife = (game: Game) => game.evaluate(({ fight }) => fight.foes()[0]?.data.attr.lefthp);
  await ann.login("ann", { seed: atChapter(6) });
  await bob.login("bob", { seed: atChapter(6) });
  await enter(ann);
  await enter(bob);
  const arrival = await others(ann);

  await ann.advance(4000);
  // Bob must have moved on Ann's page since he arrived, or the match below could hold for two
  // figures that stand still.
  expect(await others(ann)).not.toEqual(arrival);
  expect([await others(ann), await others(bob)]).toEqual([await own(bob), await own(ann)]);
  const strikers = new Set((await ann.pushes(MapPush.hits)).flat().map(({ u }) => u));
  // Both players' ids must occur among the hits pushed to Ann, so both took part in the fight.
  for (const [player] of [await own(ann), await own(bob)]) expect(strikers).toContain(player?.id);
  expect(await bossLife(ann)).toBe(await bossLife(bob));

  // The inner call wounds by 0 to learn the life left, and the outer one takes all but 1 of it.
  // With 500 left it deals 499, and the next blow of the fight brings him down.
  await bob.onServer((player) => woundRole(player, woundRole(player, 0) - 1));
  await bob.until("RevivalView");
  expect(await others(ann)).toMatchObject([{ isDie: true }]);
  await bob.until(async () => !(await bob.sees("RevivalView")));
  expect([await own(bob), await others(ann)]).toMatchObject([[{ isDie: false }], [{ isDie: false }]]);

  await bob.gm("leavemap");
  await bob.tap("确定");
  // Bob is back on his chapter's map, and Ann's page no longer has him.
  expect([await shownMap(bob), await others(ann)]).toEqual([ChapterMap.PeachRiver, []]);
});

journey("the fight waits for a boss's first words, and the result for its last", async ({ game }) => {
  await game.login("ann", { seed: atChapter(6) });
  for (const order of ["level 60", "bosstask"]) await game.gm(order);
  // From here stories wait for the journey to end them, which holds the fight at a known point.
  await game.evaluate(({ fight }) => fight.stories.takeOver());
  const story = async () => (await game.evaluate(({ fight }) => fight.stories.current?.key)) ?? "";
  const endStory = () => game.evaluate(({ fight }) => fight.stories.end());

  await game.tap("TaskBar > goBtn");
  // The pattern asks for digits right after boss_, so a key that starts with boss_die_ doesn't
  // match.
  await game.until(async () => /^boss_\d+$/.test(await story()));
  await game.advance(3000);
  // Three seconds without an attack request show that the fight waits for the story.
  expect(await game.requests(MapRequest.attack)).toEqual([]);

  await endStory();
  await game.until(async () => (await story()).startsWith("boss_die_"), 70_000);
  // Leaves ample time for the result or the drops to appear too early, while the last words are
  // still open.
  await game.advance(8000);
  expect([await game.sees("MainBossWinFrame"), await game.sees("DropView")]).toEqual([false, false]);
  await endStory();
  await game.until("DropView");
  await game.until("MainBossWinFrame");
});

journey(
  "the novice plot breaks off the fight, which goes on in another land against the true form",
  async ({ game }) => {
    await game.login("ann");
    await game.gm("bosstask");
    await game.tap("TaskBar > goBtn");
    const reports = async () => (await game.requests(MapRequest.attack)).length;
    const foes = () => game.evaluate(({ fight }) => fight.foes().map(({ data }) => [data.model, data.attr.lefthp]));
    // A second attack request shows that the fight is under way before the plot breaks in.
    await game.until(async () => (await reports()) > 1);

    await game.evaluate(({ fight }) => fight.stories.takeOver());
    await game.onServer((player) => player.push(CampaignPush.novicePlot));
    await game.advance(1000);
    // Read one second after the push, once the plot has taken hold. The foe's life is kept to
    // compare with the true form's, and is undefined if there is no foe.
    const [before, [[, life] = []]] = [await reports(), await foes()];
    await game.advance(2000);
    expect([await game.evaluate(({ fight }) => fight.stories.current?.key), await reports()]).toEqual([
      NOVICE_PLOT_STORY,
      before,
    ]);

    const downloads: string[] = [];
    // Must listen before the story ends, since ending it is what starts the loading of the other
    // land.
    game.page.on("request", (request) => downloads.push(request.url()));
    await game.evaluate(({ fight }) => fight.stories.end());
    // One foe is left, with another model but the same life, so the damage already done carries
    // over.
    expect(await foes()).toEqual([[Disguise.shed, life]]);
    await game.advance(1500);
    expect(downloads.join()).toMatch(new RegExp(`/${ChapterMap.StarSea}/\\d+_\\d+\\.`));
    // Another story plays in the new land and has to be ended too before the win is shown.
    await game.until(() => game.evaluate(({ fight }) => fight.stories.playing));
    await game.evaluate(({ fight }) => fight.stories.end());
    await game.until("MainBossWinFrame");
  },
);
