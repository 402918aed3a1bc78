/*
 * Plays the vaults through a test server as a client would, with the clock moved by hand. The
 * tests follow a visit from entry over the waves to its end, and check what is paid, what closes
 * the vault for the day and what survives a lost link. Expected numbers rest on waves of five and
 * a visit of 45 seconds.
 */
import { ForgingGoods } from "@sandbox/content/items/forging/goods";
import { RefiningMaterial } from "@sandbox/content/items/refining/content";
import { DAY, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { Currency } from "@/core/goods/currencies";
import { CampType } from "@/pve/campaign/camps";
import { CampaignPush } from "@/pve/campaign/protocol";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { profileOf, updateProfile } from "../../core/player/profile";

/**
 * The gold vault, as the camp type of its result shows below.
 */
const MAP = 31008;

it("pays for every toad as it falls, tells the haul at the end, and opens again the next day", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 17");
  const gold = () => ann.onServer((player) => profileOf(player).gold);
  const before = gold();
  // Reads the latest push only, so it must be called again once a new wave has come.
  const toads = () => ann.last(MapPush.nodes)?.map((toad) => toad?.id ?? 0) ?? [];
  // Each blow is far stronger than a keeper's life. The return value is the latest count pushed,
  // which is an older one if the blows felled nobody.
  const fell = (ids: number[]) =>
    ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: ids.map((id) => ({ id, v: 1e9 })) }]).last(CampaignPush.campKills);

  ann.send(MapRequest.enter, MAP);
  const first = toads();
  expect(fell(first.slice(0, 2))?.c).toBe(2);
  fell(first.slice(2));
  server.advance(20 * SECOND);
  const second = toads();
  // Late blows at those who have fallen count for nothing.
  fell(first);
  const haul = fell(second.slice(0, 1));
  // Five of the first wave and one of the second make 6. The repeated blows add nothing because
  // the second wave has other ids.
  expect(haul?.c).toBe(first.length + 1);
  // `t` is the haul before any pack bonus, so the two agree only for a player without one.
  expect(gold() - before).toBe(haul?.t);

  // A new wave brings no more time.
  for (let passed = 0; passed < 26; passed++) server.advance(SECOND);
  // The 20 seconds above and these 26 make 46, one more than a visit lasts.
  const awards = [{ tid: Currency.gold, count: haul?.t }];
  expect(ann.last(CampaignPush.campEnd)).toEqual({ ...haul, awards });
  expect(ann.last(MapPush.result)?.stype).toBe(CampType.Gold);
  expect(ann.attempt(MapRequest.enter, MAP)).toContain("closed for today");

  server.advance(DAY);
  expect(ann.last(CampaignPush.infiniteGold)?.visited).toBe(false);
});

it("keeps the rest of the time for a player whose link is lost, but not for one who leaves", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 17");
  ann.send(MapRequest.enter, MAP);
  server.advance(20 * SECOND);
  ann.loseLink();
  // Longer than a whole visit, to show that the time stands still while she is away.
  for (let passed = 0; passed < 60; passed++) server.advance(SECOND);

  const back = server.login("ann");
  expect(back.last(CampaignPush.infiniteGold)?.visited).toBe(false);
  back.send(MapRequest.enter, MAP);
  // Of 45 seconds 20 were used, so 25 are left and the 26th is past the end.
  for (let passed = 0; passed < 26; passed++) server.advance(SECOND);
  expect(back.last(MapPush.result)?.stype).toBe(CampType.Gold);

  server.advance(DAY);
  back.send(MapRequest.enter, MAP);
  // Leaving of her own accord keeps nothing, though hardly any time was used.
  back.send(MapRequest.exit);
  expect(back.attempt(MapRequest.enter, MAP)).toContain("closed for today");
});

it("opens a box for every warden of the mine, though the bag has no room for it", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 29");
  // With no room in the bag, the boxes must reach her some other way and still be counted.
  ann.onServer((player) => updateProfile(player, { materialBagSize: 0 }));
  ann.send(MapRequest.enter, 31009);
  const wave = ann.last(MapPush.nodes)?.map((node) => node?.id ?? 0) ?? [];
  const fell = (ids: number[]) =>
    ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: ids.map((id) => ({ id, v: 1e9 })) }]).last(CampaignPush.campKills);
  // The first of the wave is the warden, spared here: four keepers with 2 each make 8 and no box.
  // Felling him next brings 10 and the box.
  expect(fell(wave.slice(1))).toEqual({ t: 8, c: 4, b: 0 });
  expect(fell(wave.slice(0, 1))).toEqual({ t: 10, c: 5, b: 1 });
  for (let passed = 0; passed < 46; passed++) server.advance(SECOND);
  expect(ann.last(CampaignPush.campEnd)?.awards).toEqual([
    { tid: ForgingGoods.whetstone, count: 10 },
    { tid: RefiningMaterial.small, count: 1 },
  ]);
});
