/*
 * Checks how a field of drops splits stacks, spaces the drops and lights the rare ones. Each test
 * fills a field, lets everything fall at one spot and reads the calls that reach a spy on the drop
 * action, which still makes real views. Time moves only by stepping the ticker, so falls and
 * flights run without waiting.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { GApp } from "@/core/GApp";
import { Currency } from "@/core/goods/currencies";
import { sum, sumOf } from "@/core/utils/lists";
import { resources, Texture, ticker } from "@/engine";
import { AvatarLayer } from "../avatar/AvatarLayer";
import { DropAction } from "./DropAction";
import { DropField } from "./DropField";
import { DropLight } from "./protocol";

vi.mock("@/core/resources/BitmapIcon", async () => ({ BitmapIcon: (await import("@/engine")).Bitmap }));
await startTestApp();
GApp.avatarLayer = new AvatarLayer();
vi.spyOn(resources, "getTexture").mockReturnValue(Texture.blank(8, 8));
const SPOT = { x: 500, y: 800 };

// Three records leave 12 of the 15 places, and the stack of five needs four of them: 7 views. Six
// of those scatter, so the show takes 1000 + (98 + 96 + 94 + 92 + 90 + 88) = 1558 ms. Two stacks
// of 900 fill all 15 places, with the large remainders left in two of the drops.
it.each([
  { counts: [1], views: 1, showMs: 0 },
  { counts: [5, 1, 1], views: 7, showMs: 1558 },
  { counts: [900, 900], views: 15, showMs: 2190 },
])("spreads stacks of $counts as $views drops that add up", ({ counts, views, showMs }) => {
  const delayDo = vi.spyOn(DropAction, "delayDo").mockClear();
  const field = new DropField({ x: 400, y: 800 });
  field.setWaiting(counts.map((count) => ({ id: Currency.gold, count })));
  expect(field.dropAll(SPOT)).toBe(showMs);

  const { calls, results } = delayDo.mock;
  expect(calls.map(([, , , delay]) => delay)).toEqual(Array.from({ length: views }, (_, place) => 98 * place));
  expect(calls[0]?.[2]).toEqual(SPOT);
  expect(sumOf(calls, ([{ count }]) => count)).toBe(sum(counts));

  // Steps just past the time when the last drop rests. The first pick-up empties the field, so the
  // second finds nothing.
  ticker.step(field.dropGoodsing + 20);
  expect([field.dropGoodsing, field.pickUp(), field.pickUp()]).toEqual([0, true, false]);
  // The last of 15 views waits 14 * 25 = 350 ms and flies for 320, so 1000 ms cover every flight.
  ticker.step(1000);
  expect(results.every(({ value }) => value.disposed)).toBe(true);
});

it("lets no drop cover another's name, or the hero", () => {
  const delayDo = vi.spyOn(DropAction, "delayDo").mockClear();
  // The collector stands 20 pixels from the spot, so even the first drop has to give way to the
  // hero's area.
  const field = new DropField({ x: 480, y: 800 });
  field.setWaiting([SampleGoods.curio(3), SampleGoods.curio(4), Currency.gold].map((id) => ({ id, count: 4 })));
  field.dropAll(SPOT);
  const spots = delayDo.mock.calls.map(([{ id }, , { x, y }]) => ({ x, y, width: id === Currency.gold ? 30 : 84 }));
  const overlaps = (a: (typeof spots)[0], b: (typeof spots)[0]) =>
    Math.abs(a.x - b.x) < (a.width + b.width) / 2 && Math.abs(a.y - b.y) < 30;
  // Three stacks of four split into 12 single drops, which stays under the limit of 15.
  expect(spots).toHaveLength(12);
  expect(spots.flatMap((spot, index) => spots.slice(index + 1).filter((other) => overlaps(spot, other)))).toEqual([]);
  expect(spots.filter((spot) => overlaps(spot, { x: 480, y: 800, width: 90 }))).toEqual([]);
});

it("lets a treasure shine wherever it falls, and another rare find only in the middle", () => {
  const delayDo = vi.spyOn(DropAction, "delayDo").mockClear();
  const field = new DropField({ x: 400, y: 800 });
  const [treasure, find] = [SampleGoods.curio(3), SampleGoods.curio(4)];
  // The last record falls first and straight down, so it keeps its light. The other find scatters
  // and loses it, while the treasure keeps its own.
  field.setWaiting([
    { id: treasure, count: 1, sg: DropLight.Always },
    { id: find, count: 1, sg: DropLight.Straight },
    { id: find, count: 1, sg: DropLight.Straight },
  ]);
  field.dropAll(SPOT);
  expect(delayDo.mock.calls.map(([{ id, sg }]) => [id, Boolean(sg)])).toEqual([
    [find, true],
    [find, false],
    [treasure, true],
  ]);
});
