/*
 * Tests how kills reported by a client turn into drops and goods, on a test server whose clock the
 * tests move themselves. A node takes two requests, one to report the monsters and one to collect,
 * and `slay` sends both, while `held` reads on the server what the player ended up with. Kills are
 * limited by time, so tests that need many of them call `advance` between nodes. Expected amounts
 * are multiples of `killReward`, which leaves only the number of kills to spell out.
 */
import { suitPieceId } from "@sandbox/content/role/gather";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { World } from "@sandbox/server/runtime/world/World";
import { expect, it, vi } from "vitest";
import { seaPetSystem } from "@/advance/seaPet/seaPetSystem";
import { costOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { GoodsSonTypeArray } from "@/core/goods/GoodsSonTypeArray";
import { gradeOf, sonTypeOf } from "@/core/goods/goodsKinds";
import { experienceForLevel } from "@/core/player/rules";
import { HangupPush, HangupRequest } from "@/world/drops/protocol";
import { killReward } from "@/world/drops/rules";
import { CardAccount } from "../advance/shared/CardAccount";
import { countOf, templateOf } from "../core/goods/inventory";
import { stacksIn } from "../core/goods/stacks";
import { updateProfile } from "../core/player/profile";
import { equipmentFor } from "./loot";

const held = (client: TestClient, tid: number) => client.onServer((player) => countOf(player, tid));

function slay(client: TestClient, monsters: number) {
  // The drops are those announced before collecting; without any such push the list is empty.
  const drops = client.send(HangupRequest.drops, monsters).last(HangupPush.drops) ?? [];
  client.send(HangupRequest.collect);
  return drops;
}

it("pays for a node once, and only when it is cleared", async () => {
  const ann = (await startTestServer()).login("ann");
  // The second report replaces the uncollected node of the first, so 4 kills are paid and not 7.
  // Both fit in the opening rush of twelve.
  ann.send(HangupRequest.drops, 3).send(HangupRequest.drops, 4);
  expect(held(ann, Currency.gp)).toBe(0);

  // The first request empties the pack, and the second finds no kills in it and gives nothing.
  ann.send(HangupRequest.collect).send(HangupRequest.collect);
  expect(held(ann, Currency.gp)).toBe(4 * killReward(1).exp);
  expect(held(ann, Currency.gold)).toBe(4 * killReward(1).gold);
});

it("raises experience and coins by what a noble is promised", async () => {
  const ann = (await startTestServer()).login("ann");
  // Set before the node is met, because the rates are applied when the drops are rolled and not
  // when they are collected.
  ann.onServer((player) => updateProfile(player, { svip: 2 }));
  slay(ann, 10);
  // Ten kills raised by a tenth are worth eleven.
  expect(held(ann, Currency.gp)).toBe(11 * killReward(1).exp);
  expect(held(ann, Currency.gold)).toBe(11 * killReward(1).gold);
});

it("believes no more kills than time allows, however often the player asks or reconnects", async () => {
  const server = await startTestServer();
  // Of the million, only the largest rush of twelve is believed.
  slay(server.login("ann"), 1_000_000);
  const ann = server.login("ann");
  // The time spent is stored with the player, so the new connection has no kills left and not even
  // coins fall.
  expect(slay(ann, 4)).toEqual([]);
  // At 800 ms for a kill, 1600 ms allow two of the four that are asked for next.
  server.advance(1600);
  slay(ann, 4);
  expect(held(ann, Currency.gp)).toBe((12 + 2) * killReward(1).exp);
});

// Chapters 5 and 6 lie on either side of the point from which drops are shown. In the last case
// the bag holds three pieces, so exactly three may fall however long the player fights.
it.each([
  { chapter: 5, equipBagSize: 200, least: 0, most: 0 },
  { chapter: 6, equipBagSize: 200, least: 20, most: 60 },
  { chapter: 6, equipBagSize: 3, least: 3, most: 3 },
])("drops equipment by chapter and room: %o", async ({ least, most, ...profile }) => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.onServer((player) => updateProfile(player, profile));
  let fallen = 0;
  for (let node = 0; node < 40; node++) {
    // Coins are among the drops as well, so only equipment is counted.
    fallen += slay(ann, 12).filter(({ id }) => templateOf(id).nbtype === BagType.Equipment).length;
    // A full rush takes 12 * 800 = 9600 ms, so each of the 40 nodes grants all twelve kills, 480
    // in total.
    server.advance(10_000);
  }
  const pieces = ann.onServer((player) => stacksIn(player, BagType.Equipment).length);
  // A piece that was announced but found no room in the bag would make these two differ.
  expect(pieces, "all that was seen to fall").toBe(fallen);
  expect(pieces).toBeGreaterThanOrEqual(least);
  expect(pieces).toBeLessThanOrEqual(most);
});

// Rebirths 27 and 28 at the same level lie on either side of a step from one tier to the next.
it.each([
  { level: 29, rebirth: 0, tier: 1 },
  { level: 200, rebirth: 0, tier: 3 },
  { level: 200, rebirth: 1, tier: 4 },
  { level: 54, rebirth: 6, tier: 5 },
  { level: 200, rebirth: 27, tier: 12 },
  { level: 200, rebirth: 28, tier: 13 },
  { level: 200, rebirth: 72, tier: 21 },
])("drops one tier of equipment at a time: %o", async ({ tier, ...finder }) => {
  await startTestServer();
  const worn = equipmentFor(finder).filter(({ tid }) => GoodsSonTypeArray.EQUIP_TYPE_ARRAY.includes(sonTypeOf(tid)));
  // Comparing sets fails when a second tier is mixed in, and also when nothing falls at all.
  expect(new Set(worn.map(({ tid }) => gradeOf(tid)))).toEqual(new Set([tier]));
});

it("drops what is of use once until the player has it: the traces of a sea pet, the pieces of a suit", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const [pet] = rowsOf(seaPetSystem.types.card);
  if (!pet) throw new Error("no sea pets");
  // Both are raised because drops go by the lower of the player's own level and the one that the
  // chapter allows.
  ann.onServer((player) => updateProfile(player, { chapter: 40, gp: experienceForLevel(80) }));
  // A roll of 0 is below any positive chance, so each such row of the table yields a find.
  const luck = vi.spyOn(World.prototype, "random").mockReturnValue(0);
  const wanted = [costOf(pet).tid, suitPieceId(1, 1)];
  const found = () => {
    const drops = slay(ann, 1).map(({ id }) => id);
    return wanted.map((tid) => drops.includes(tid));
  };
  expect(found()).toEqual([true, true]);

  // Activating the pet is what makes its traces useless. The suit's piece needs no such step, as
  // `slay` has already collected it.
  ann.onServer((player) => new CardAccount(player, seaPetSystem).raise("star", pet.sonType));
  server.advance(1000);
  expect(found()).toEqual([false, false]);
  // The spy sits on the prototype and would fix the luck of other worlds too.
  luck.mockRestore();
});
