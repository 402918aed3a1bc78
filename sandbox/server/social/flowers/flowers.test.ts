/*
 * Plays the flower event against a test server, moving its clock by days through the round and
 * past its end. Friendships are written straight into the sender's circle, and flowers are given
 * on the server, so that each test starts with just what it needs. The last test guards the
 * balance between the rewards, the residents' scores and a player's effort.
 */
import { tierId } from "@sandbox/content/activity/defineActivity";
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { ActivityType } from "@/activity/model/ActivityType";
import { FunnyRequest } from "@/activity/model/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { FlowerPush, FlowerRequest } from "@/social/flowers/protocol";
import { RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { countOf, give } from "../../core/goods/inventory";
import { circle } from "../friends/circle";
import { FIRST_RESIDENT } from "../people/Resident";

const ROSE = 300131761;
const LOTUS = { tid: 300131762, essence: 14 };
const FLOWERS = [300131760, ROSE, LOTUS.tid];
/** What smelting yields at most to whoever has no VIP grade. */
const ESSENCE_A_DAY = 100;
const ROSES = 1000;
/**
 * A rose is worth five points, so a thousand of them bring 5000.
 */
const POINTS = 5 * ROSES;

it("counts flowers for both friends, tells who received them, and pays the places when the event is over", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const bob = server.login("bob");
  ann.onServer((player) => give(player, [{ tid: ROSE, count: ROSES }], GoodsReason.Quiet));
  // They are not friends yet, so this is refused, and the unchanged count shows that a refusal
  // costs no flowers.
  ann.attempt(FlowerRequest.send, bob.id, ROSE, 1);
  expect(ann.onServer((player) => countOf(player, ROSE))).toBe(ROSES);

  ann.onServer((player) => {
    circle.of(player).friends[bob.id] = 1;
  });
  ann.send(FlowerRequest.send, bob.id, ROSE, ROSES);
  expect(Object.values(bob.last(FlowerPush.gifts) ?? {})).toEqual([
    { uid: ann.id, name: "ann", tid: ROSE, count: ROSES },
  ]);
  const sent = ann.send(RankRequest.list, RankType.FLOWER_SP_RANK).last(RankPush.list);
  expect(sent).toMatchObject({ order: 1, score: POINTS });
  expect(sent?.rank?.[0]?.rankBoss).toMatchObject([{ name: "bob", score: POINTS }]);
  // Gives undefined when the claim succeeds and the words of the refusal otherwise, which is why
  // the second claim of a tier must give a string.
  const placeGift = (place: number) =>
    ann.attempt(FunnyRequest.reward, null, null, null, tierId(ActivityType.FlowerGiftRank, place));
  expect([placeGift(6), placeGift(6)]).toEqual([undefined, expect.any(String)]);
  const received = bob.send(RankRequest.list, RankType.FLOWER_LT_RANK).last(RankPush.list);
  expect(received).toMatchObject({ order: 1, score: POINTS });

  // The round is now in its closing day: nothing more can be sent, but the list still shows the
  // final places.
  server.advance(6 * DAY);
  const result = ann.send(RankRequest.list, RankType.FLOWER_SP_RANK).last(RankPush.list);
  expect([result?.order, result?.score, result?.rank?.[0]?.name]).toEqual([1, POINTS, "ann"]);

  // One day later the round is gone. Its prize can be claimed once, and the list starts again
  // without the old scores.
  server.advance(DAY);
  ann.send(RankRequest.claimLast, RankType.FLOWER_SP_RANK);
  expect(ann.attempt(RankRequest.claimLast, RankType.FLOWER_SP_RANK)).toContain("claimed already");
  const next = ann.send(RankRequest.list, RankType.FLOWER_SP_RANK).last(RankPush.list);
  expect(next).toMatchObject({ order: 0, score: 0 });
});

it("has a resident return a flower", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.onServer((player) => {
    give(player, [{ tid: ROSE, count: 1 }], GoodsReason.Quiet);
    circle.of(player).friends[FIRST_RESIDENT] = 1;
  });
  ann.send(FlowerRequest.send, FIRST_RESIDENT, ROSE, 1);
  // The answer waits at least three minutes and until the resident is online, so a whole day
  // leaves room for both.
  server.advance(DAY);
  expect(Object.values(ann.last(FlowerPush.gifts) ?? {})).toMatchObject([{ uid: FIRST_RESIDENT, count: 1 }]);
});

it("lets an eager player who never pays come first among those who send flowers, but not at once", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const { FlowerDayGift, FlowerTasks, FlowerTargets } = ActivityType;
  ann.gm("chapter 60");
  ann.onServer((player) => {
    circle.of(player).friends[FIRST_RESIDENT] = 1;
  });
  // Sends whatever the bag holds of each flower. It uses attempt because a flower may be missing,
  // and that must not end the test.
  const sendAll = () => {
    for (const tid of FLOWERS) {
      ann.attempt(
        FlowerRequest.send,
        FIRST_RESIDENT,
        tid,
        ann.onServer((player) => countOf(player, tid)),
      );
    }
  };
  const place = () => ann.send(RankRequest.list, RankType.FLOWER_SP_RANK).last(RankPush.list)?.order;
  const places = new Set<number | undefined>();
  for (let day = 1; day <= 6; day++) {
    // 100 essence at 14 for each lotus makes 7 lotuses a day.
    const lotuses = Math.floor(ESSENCE_A_DAY / LOTUS.essence);
    ann.onServer((player) => give(player, [{ tid: LOTUS.tid, count: lotuses }], GoodsReason.Quiet));
    // Rewards may be flowers, and sending them counts towards further tiers. So the bag is emptied
    // before each round of claims, and the tasks get a second turn after the targets.
    for (const type of [FlowerDayGift, FlowerTasks, FlowerTargets, FlowerTasks]) {
      sendAll();
      for (let place = 1; place <= 5; place++) ann.attempt(FunnyRequest.reward, null, null, null, tierId(type, place));
    }
    sendAll();
    // Only the first three days are noted: coming first within them would be too easy.
    if (day <= 3) places.add(place());
    server.advance(DAY);
  }
  // The final place is read after the sixth day has passed, when the residents' scores have
  // stopped growing.
  expect([places.has(1), place()]).toEqual([false, 1]);
});
