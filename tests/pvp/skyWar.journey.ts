/*
 * Plays one war with two clients, from signing up the day before to the result. The clock is moved
 * by commands between the phases, while the fight itself runs on among the population. Ann signs
 * up, leaves the map once and comes back; Bob enters only when the war is open. The checks set the
 * server's field and warrior records beside what both clients display.
 */
import { TALISMAN } from "@sandbox/content/pvp/skyPalace/war/talisman";
import { fields } from "@sandbox/server/battle/battleground/Battleground";
import { warriorOf } from "@sandbox/server/pvp/skyPalace/war/warriors";
import { placeOf } from "@sandbox/server/world/sharedMaps";
import { expect, journey } from "@tests/driver";
import type { Game } from "@tests/driver/Game";
import { receive } from "@tests/support/steps";
import { UIConst } from "@/core/ui/UIConst";
import { Camp, WAR_MAP } from "@/pvp/skyPalace/war/battlefield";

/**
 * Reads the shared field on the server. There may be none, so the caller falls back to an empty
 * set of fighters.
 */
const fieldOf = (game: Game) => game.onServer(({ world }) => fields.get(world, WAR_MAP));

async function enterWar(game: Game): Promise<void> {
  await game.openFrame(UIConst.LINGXIAO_WAR);
  await game.tap("LingXiaoWarView > enterBtn");
  await game.until("WarTopView", 20_000);
  await game.advance(6000);
}

/** Holds the joystick towards the own side's corner, away from where the player goes by itself. */
async function steerHome(game: Game): Promise<void> {
  const placeX = () => game.onServer((player) => placeOf(player)?.x ?? 0);
  // The mouse works in page coordinates, so the point on the stage is converted first.
  const { x, y } = await game.pagePoint({ x: 375, y: 620 });
  const { mouse } = game.page;
  const before = await placeX();
  await mouse.move(x, y);
  await mouse.down();
  // The intermediate steps give the joystick a drag to follow instead of a single jump.
  await mouse.move(x - 60, y, { steps: 3 });
  await game.advance(1500);
  // Measured on the server while the button is still held: the player must have gone more than 100
  // to the left within the second and a half.
  expect(await placeX()).toBeLessThan(before - 100);
  await mouse.up();
}

/** Answers which frame it was. */
async function closeResult(game: Game): Promise<string> {
  const hasWon = () => game.sees("LXWarWinFrame");
  // Either side may win, so the wait accepts both frames and the one found decides which button is
  // tapped.
  await game.until(async () => (await hasWon()) || (await game.sees("LXWarLoseFrame")), 20_000);
  const frame = (await hasWon()) ? "LXWarWinFrame" : "LXWarLoseFrame";
  await game.tap(`${frame} > closeBtn`);
  return frame;
}

journey("two players fight the war of the sky palace to its end among the population", async ({ game, newGame }) => {
  const bob = await newGame();
  for (const [each, name] of [
    [game, "ann"],
    [bob, "bob"],
  ] as const) {
    await each.login(name);
    await each.gm("unlock");
    await each.advance(3000);
  }
  await game.gm("clock 24");
  await game.openFrame(UIConst.LINGXIAO_WAR);
  await game.tap("LingXiaoWarView > enterBtn");
  await game.until("signImg");
  // Signing up sets joined, but the war is counted only once it has been fought.
  expect(await game.onServer(warriorOf)).toMatchObject({ joined: true, count: 0 });
  await game.closeFrame(UIConst.LINGXIAO_WAR);

  await game.gm("clock 10");
  await game.openFrame(UIConst.LINGXIAO_WAR);
  await game.tap("LingXiaoWarView > enterBtn");
  await game.until("MapLXWarEnterScoreTips");
  // Leaves during the countdown, to see that its view does not stay behind on another map.
  await game.evaluate(({ App }) => App.scene.enterChapter());
  await game.advance(3000);
  expect(await game.sees("MapLXWarStartView"), "the count ends with the map").toBe(false);
  await game.closeFrame(UIConst.LINGXIAO_WAR);
  // Leaving the field starts a wait before the next entry; setting it to 0 lets Ann return at
  // once. The void keeps the record from being sent back as the result.
  await game.onServer((player) => void Object.assign(warriorOf(player), { waitsUntil: 0 }));
  await enterWar(game);
  await steerHome(game);
  await enterWar(bob);
  await game.advance(20_000);
  const [ann, other] = [await game.onServer(({ id }) => id), await bob.onServer(({ id }) => id)];
  const { fighters = {} } = (await fieldOf(game)) ?? {};
  expect([fighters[ann]?.side, fighters[other]?.side]).toEqual([Camp.Red, Camp.Blue]);
  // Only the sum is certain to be positive, as one of the two may not have scored yet.
  expect((fighters[ann]?.score ?? 0) + (fighters[other]?.score ?? 0)).toBeGreaterThan(0);
  // Both clients must show the same score for the red side, though only Ann belongs to it.
  expect(await game.textOf("redTxt")).toBe(await bob.textOf("redTxt"));

  await game.tap("WarTopView > chips3");
  await game.tap("WarSideView > skillBtn");
  // Brings the talismans needed to get as far as the confirmation. That alert is left open on
  // purpose until the war ends.
  await receive(game, TALISMAN, 5);
  await game.tap("MapLXWarSkillItem[1] > buyBtn");
  expect(await game.sees("BaseAlert")).toBe(true);
  await game.gm("clock 1");
  // Both results are awaited together, as the war ends for both players at the same moment.
  const frames = await Promise.all([closeResult(game), closeResult(bob)]);
  // Sorted, because it is open who wins; there has to be exactly one winner and one loser.
  expect(frames.sort()).toEqual(["LXWarLoseFrame", "LXWarWinFrame"]);
  await game.until("LingXiaoWarView", 20_000);
  // What the war sold goes with it.
  expect([await game.sees("MapLXWarSkillPop"), await game.sees("BaseAlert")]).toEqual([false, false]);
  await game.reload();
  expect(await game.onServer(warriorOf)).toMatchObject({ count: 1, cjc: 1 });
  await game.openFrame(UIConst.LINGXIAO_WAR);
  expect(await game.sees("endImg")).toBe(true);
});
