import { expect } from "@playwright/test";
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { powerOf } from "@sandbox/server/core/player/power";
import { profileOf } from "@sandbox/server/core/player/profile";
import type { Game } from "@tests/driver/Game";
import { GoodsReason } from "@/core/goods/protocol";

// What the server has stored

export const held = (game: Game, tid: number) => game.onServer((player) => countOf(player, tid));
export const chapterOf = (game: Game) => game.onServer((player) => profileOf(player).chapter);

export async function receive(game: Game, tid: number, count = 1): Promise<void> {
  await game.onServer((player) => give(player, [{ tid, count }], GoodsReason.Quiet));
}

// What the client shows

export const shownMap = (game: Game) => game.evaluate(({ App }) => App.scene.mapId);
export const hasDot = (game: Game, button: string) =>
  game.evaluate(({ find }, name) => Boolean(Reflect.get(find(name), "icon")), button);

/** Taps a button of the main screen that stands in a group while the group has others. */
export async function tapGrouped(game: Game, group: string, button: string): Promise<void> {
  if (!(await game.sees(button))) await game.tap(group);
  await game.tap(button);
}

/** Taps what must raise the player's power, and waits until the screen takes another tap. */
export async function tapForPower(game: Game, target: string): Promise<void> {
  const before = await game.onServer(powerOf);
  await game.tap(target);
  await game.advance(1100);
  expect(await game.onServer(powerOf), target).toBeGreaterThan(before);
}
