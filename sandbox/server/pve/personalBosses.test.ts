/*
 * Follows one player through three days of personal bosses on a test server: a paid victory, a
 * missed day offered for retrieval, and a sweep after a rise in privilege. The steps build on each
 * other, so the chest totals and the advanced days depend on their order.
 */
import { SampleGoods } from "@sandbox/content/core/goods/sampleGoods";
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { RetrievePush, RetrieveType } from "@/guide/retrieve/protocol";
import { CampaignPush } from "@/pve/campaign/protocol";
import { PersonalBossRequest } from "@/pve/personalBoss/protocol";
import { PassType } from "@/shop/passes/rules";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { countOf } from "../core/goods/inventory";
import { recordOf } from "../shop/passes/passBook";

const FIRST = 32280;
const SECOND_BOSS = 32281;
/**
 * Even at chapter 40 this map is refused.
 */
const OUT_OF_REACH = 32289;

it("lets a boss of one's own pay as often as it does in a day, and nobles sweep those they have beaten", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.gm("chapter 40");
  const chests = () => ann.onServer((player) => countOf(player, SampleGoods.travelChest));
  expect(ann.attempt(MapRequest.enter, OUT_OF_REACH)).toContain("out of reach");

  const [boss] = ann.send(MapRequest.enter, FIRST).last(MapPush.nodes) ?? [];
  // One blow takes the boss's full life, using the id and life it had on first entry.
  const fell = () => ann.send(MapRequest.attack, 0, 0, [{ u: 0, l: [{ id: boss?.id ?? 0, v: boss?.hp ?? 0 }] }]);
  fell();
  expect(ann.last(CampaignPush.singleBoss)).toMatchObject({ [FIRST]: 1, [SECOND_BOSS]: 0 });
  expect(chests()).toBe(1);
  expect(ann.attempt(PersonalBossRequest.sweep)).toContain("may not sweep");

  const missed = () => ann.last(RetrievePush.info)?.[RetrieveType.PersonalBosses]?.[SampleGoods.travelChest];
  // The victory used up the first day, so nothing is missed. After a second day without a fight,
  // one chest is.
  server.advance(DAY);
  expect([ann.last(CampaignPush.singleBoss)?.[FIRST], missed()]).toEqual([0, undefined]);
  server.advance(DAY);
  expect(missed()).toBe(1);
  ann.gm("vip 5");
  ann.send(MapRequest.enter, FIRST);
  expect(ann.send(PersonalBossRequest.sweep).last(CampaignPush.singleBoss)).toMatchObject({
    [FIRST]: 2,
    [SECOND_BOSS]: 0,
  });
  // One chest from the fight and two from the sweep; the pass counts the same three victories.
  expect(chests()).toBe(3);
  expect(ann.onServer((player) => recordOf(player, PassType.Boss).value)).toBe(3);
  expect(ann.attempt(PersonalBossRequest.sweep)).toContain("no boss is left");

  // What was swept in the middle of its fight has paid.
  fell();
  expect(chests()).toBe(3);
});
