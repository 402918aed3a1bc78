/*
 * Follows one world of the spirits from its activation to its second grade, and checks at each
 * stage which step has to come first. Refusals are read as text, successes by the pushed grades,
 * the power and the goods that are left.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { CollectionSecPush, CollectionSecRequest } from "@/collection/worlds/protocol";
import { tracksOf, WORLDS, type World } from "@/collection/worlds/worlds";
import { countOf } from "../core/goods/inventory";
import { powerOf } from "../core/player/power";
import { worldsOf } from "./worlds";

it("lets a world grow once its series has a card, each request in its own world", async () => {
  const ann = (await startTestServer()).login("ann");
  const gm = (line: string) => ann.onServer((player) => player.runGmCommand(line));
  // The list gives the spirits first and the attire second; each entry holds the types of its own
  // tracks.
  const [spirits, attire] = ann.onServer(() => WORLDS.map((world: World) => tracksOf(world)));
  if (!spirits || !attire) throw new Error("no worlds");
  const { spirits: raise } = CollectionSecRequest;

  expect(ann.attempt(raise, spirits.world, 1)).toContain("switch_locked");
  gm("chapter 30");
  expect(ann.attempt(CollectionSecRequest.attire, attire.world, 1)).toContain("collection08_2");
  gm("shikigami 1");
  // The attire track is a real one, but the request for spirits must not raise it.
  expect(ann.attempt(raise, attire.world, 1)).toContain("not of this world");
  expect(ann.attempt(raise, spirits.refine, 1)).toContain("cts_activate_first");
  const before = ann.onServer(powerOf);
  // The push holds only the grade that changed, under its type and number.
  expect(ann.send(raise, spirits.world, 1).last(CollectionSecPush.spirits)).toEqual({ [spirits.world]: { 1: 1 } });
  expect(ann.onServer(powerOf)).toBeGreaterThan(before);
  // The next grade of the world waits for the refining, which in turn was refused until the world
  // was active.
  expect(ann.attempt(raise, spirits.world, 1)).toContain("cts_refine_first");

  // A point takes a key and some dust.
  const [key = 0, dust = 0] = ann.onServer(() => numbersOf(rowOf(spirits.points, 1)?.cost));
  gm(`give ${key} 1`);
  gm(`give ${dust} 1`);
  // The key is there, but one dust is too little.
  expect(ann.attempt(raise, spirits.points, 1)).toContain("public015");
  gm(`give ${dust} 2`);
  ann.send(raise, spirits.points, 1);
  // The point has used up the only key and two of the three dust, so one dust is left.
  expect(ann.onServer((player) => [countOf(player, key), countOf(player, dust)])).toEqual([0, 1]);
  expect(ann.attempt(raise, spirits.sword, 1)).toContain("cts_parts_first");

  // The tenth refining takes the world along.
  const [ember = 0] = ann.onServer(() => numbersOf(rowOf(spirits.refine, 1)?.cost));
  gm(`give ${ember} 9`);
  // Writes nine refinings straight into the record, so that a single request reaches the tenth.
  ann.onServer((player) => worldsOf(player).merge({ [spirits.refine]: { 1: 9 } }));
  // One request changes two tracks, and a single push brings both: refining from 9 to 10 and the
  // world from 1 to 2.
  expect(ann.send(raise, spirits.refine, 1).last(CollectionSecPush.spirits)).toEqual({
    [spirits.refine]: { 1: 10 },
    [spirits.world]: { 1: 2 },
  });
});
