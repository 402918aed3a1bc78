/*
 * Follows companions from the first one granted to their part in fights. Most journeys seed the
 * player with GM commands at login, then watch the client through slotsOnMap, the names on screen
 * or the hits that the server pushed. Several wait for things that only a running fight brings
 * about, so they poll with until and a generous limit instead of checking once.
 */
import { FIRST_COMPANION_CARD } from "@sandbox/content/shikigami/roster";
import { ArenaMap } from "@sandbox/content/world/maps/mapIds";
import type { Player } from "@sandbox/server/runtime";
import { shikigami } from "@sandbox/server/shikigami/shikigami";
import { expect, type Game, journey } from "@tests/driver";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { ShikigamiPush } from "@/shikigami/model/protocol";
import { MapPush } from "@/world/map/protocol";
import { dismissShows } from "../advance/cardSteps";

/**
 * Gives a plain array of the keys, and an empty one as well while there is no skgmfollow at all.
 */
const slotsOnMap = (game: Game) => game.evaluate(({ App }) => [...(App.skgmfollow?.shikigamis.keys() ?? [])]);

/**
 * Runs nothing yet: it returns a seed that login calls with the player, and the lines then run in
 * the order given.
 */
function commands(...lines: string[]) {
  return (player: Player) => {
    for (const line of lines) player.runGmCommand(line);
  };
}

/**
 * Finds the task by its reward instead of a fixed id, so it follows the content. The result is
 * undefined when no main task gives that card.
 */
function rescueTask(): number | undefined {
  return taskRows(TaskType.Main).find(({ reward }) => reward?.includes(String(FIRST_COMPANION_CARD)))?.tid;
}

journey("a main task grants the first companion, which follows once its slot is activated", async ({ game }) => {
  await game.login("ann", { hangup: true, seed: commands("chapter 5", "level 11", `task ${rescueTask()}`) });
  // The grant is awaited on the server first, then its show on the client, which has to be
  // dismissed before the buttons are tapped.
  await game.until(() => game.onServer((player) => 1 in shikigami.of(player).upstarInfo), 60_000);
  await game.until("GoodsAwardAvatarFrame");
  await dismissShows(game);
  // Owning the companion is not enough: nothing follows until activeBtn has been tapped. After the
  // reload below the same reading gives [1].
  expect(await slotsOnMap(game)).toEqual([]);
  await game.tap("shikigamiBtn");
  await game.tap("activeBtn");
  await game.tap("ShikigamiFrame > closeBtn");
  await game.until("小焰");

  await game.reload();
  expect(await slotsOnMap(game)).toEqual([1]);
  expect(await game.onServer((player) => shikigami.of(player).upstarInfo)).toEqual({ 1: 1 });
  // The card was used up by the grant and must not remain among the goods.
  expect(await game.evaluate(({ App }, tid) => App.goods.getCountByTId(tid), FIRST_COMPANION_CARD)).toBe(0);
});

journey("a legend follows under the name of its present life from the login on", async ({ game }) => {
  // Beyond the command, the seed writes the life grade of card 15 directly. The name awaited below
  // depends on both.
  const raise = (player: Player) => {
    player.runGmCommand("shikigami 15");
    shikigami.of(player).lifeGrades[15] = 2;
  };
  await game.login("ann", { seed: raise });
  await game.until("九霄·凝魂");
});

journey("four companions and a summoned one wound the chapter's boss", async ({ game }) => {
  // Expands to "shikigami 1" up to "shikigami 5", which run after the chapter, the level and the
  // boss task.
  const lineUp = [1, 2, 3, 4, 5].map((card) => `shikigami ${card}`);
  await game.login("ann", { hangup: true, seed: commands("chapter 30", "level 150", "bosstask", ...lineUp) });
  await game.tap("TaskBar > 挑战");
  await game.advance(6000);
  await game.tap("CallSkgmSkillItem");
  await game.until(async () => (await slotsOnMap(game)).includes(5));
  // The wait for the arrival has to come first: before the summon, slot 5 is missing too, and this
  // wait would pass at once.
  await game.until(async () => !(await slotsOnMap(game)).includes(5), 15_000);

  // Flattens the pushed batches into single hits and keeps k only where it is a number; other hits
  // vanish through the empty array.
  const strikers = (await game.pushes(MapPush.hits)).flat().flatMap(({ k }) => (typeof k === "number" ? k : []));
  // As sets, repeated strikes and their order do not matter, but a missing striker or an
  // unexpected number fails.
  expect(new Set(strikers)).toEqual(new Set([1, 2, 3, 4, 5]));
});

journey("the setting casts a summon by itself, and its button goes when its slot leaves", async ({ game }) => {
  await game.login("ann", { hangup: true, seed: commands("shikigami 5") });
  await game.evaluate(({ App }) => {
    App.gamesetting.autoSkgm = true;
  });
  // No button is tapped here, so slot 5 can only appear through the setting. The button is still
  // there afterwards.
  await game.until(async () => (await slotsOnMap(game)).includes(5), 15_000);
  expect(await game.count("CallSkgmSkillItem")).toBe(1);

  // An empty line-up is pushed straight to the client, without changing the server's records.
  await game.onServer((player) => player.push(ShikigamiPush.lineUp, []));
  expect(await game.count("CallSkgmSkillItem")).toBe(0);
});

journey("another player's companion strikes beside them on a shared map", async ({ game: ann, newGame }) => {
  const bob = await newGame();
  await ann.login("ann", { seed: commands("chapter 6", "level 11") });
  await bob.login("bob", { seed: commands("chapter 6", "level 11", "shikigami 2") });
  for (const game of [ann, bob]) await game.evaluate(({ App }, id) => App.scene.enter(id), ArenaMap.Shared);

  // Looks at the first role in Ann's fight. While Bob or his companion is absent the chain gives
  // undefined, which differs from "a", so the poll goes on.
  const isStriking = () => ann.evaluate(({ fight }) => fight.roles()[0]?.shikigamis.get(2)?.avatar.getAction() === "a");
  await ann.until(isStriking, 20_000);
  // Ann's seed gives her no companion, so the one view is that of Bob's. It has to go when he
  // leaves.
  expect(await ann.count("SkgmFollowView")).toBe(1);
  await bob.evaluate(({ fight }) => fight.controller().exit());
  await ann.advance(500);
  expect(await ann.count("SkgmFollowView")).toBe(0);
});

journey("a companion casts the treasure that goes along with it", async ({ game }) => {
  await game.login("ann", {
    hangup: true,
    seed(player) {
      // commands returns a function, so it is called with the player at once. The treasure is then
      // tied to slot 1, the slot in which companion 1 fights.
      commands("chapter 40", "level 150", "shikigami 1")(player);
      Object.assign(shikigami.of(player), {
        skgTreasure: { stars: { 1: 1 }, infusion: {} },
        useSkgTrea: [{ slot: 1, place: 1, treasure: 1 }],
      });
    },
  });
  await game.until("SkgmTreasureEffect", 60_000);
});
