/*
 * Checks the opening races of a server: how a finished race is settled and which packs are on
 * sale. The first test moves time across a restart, so the race ends without anybody online. The
 * second stays on the first day and compares the packs of two races.
 */
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { starCompanions } from "@tests/shikigami/starCompanions";
import { expect, test } from "vitest";
import { GameOpenPush, GameOpenRequest } from "@/activity/gameOpen/protocol";
import { DAYS_PER_RACE, GAME_OPEN_PACKS, GAME_OPEN_RACES } from "@/activity/gameOpen/rules";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { PackRequest } from "@/shop/packs/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";

const [first, second] = GAME_OPEN_RACES;

test("a race that ends while the server is down pays each place once and names its winner", async () => {
  const server = await startTestServer();
  const ann = server.login("veteran");
  if (!first || !second) throw new Error("no races");
  // The first race is still running, so its winner can't be asked for yet.
  expect(ann.attempt(GameOpenRequest.step, null, 1)).toBeDefined();
  ann.onServer(starCompanions);

  // Half a day past the end of the first race lies within the second one, so the first list has
  // last places and the second has none.
  await server.restart((DAYS_PER_RACE + 0.5) * DAY);
  const again = server.login("veteran");
  expect(again.last(RankPush.lastPlaces)).toMatchObject({ [first.list]: { claimed: false } });
  expect(again.last(RankPush.lastPlaces)).not.toHaveProperty(second.list);
  // The same claim is made twice: the first pays, the second is refused.
  expect(again.attempt(RankRequest.claimLast, first.list)).toBeUndefined();
  expect(again.attempt(RankRequest.claimLast, first.list)).toBeDefined();
  const winner = again.send(RankRequest.lastList, first.list).last(RankPush.lastList)?.rank?.[0];
  expect(winner?.name).toBeTruthy();
  expect(again.send(GameOpenRequest.step, null, 1).last(GameOpenPush.step)?.[1]?.name).toBe(winner?.name);
});

test("only the packs of the running race are sold", async () => {
  const server = await startTestServer();
  const ann = server.login("veteran");
  const buy = (type = 0) => {
    const [gift] = IndulgenceGiftCate.instance.getTempByMasAndsontype(GAME_OPEN_PACKS, type);
    return ann.attempt(PackRequest.buy, null, gift?.tid ?? 0);
  };
  // True means refused: the second race's pack isn't sold yet, the first one's is.
  expect([buy(second?.type), buy(first?.type)].map(Boolean)).toEqual([true, false]);
});
