/*
 * Plays the rank lists through a test server: worship, deeds, the greeting at login, the close of
 * periods, claims and the pay of guilds. Clients send requests and read the last push back,
 * `onServer` changes a player directly, and `advance` moves the clock over the midnights at which
 * periods close. Requests that should fail go through `attempt`, which gives the error's text, or
 * undefined when the request succeeds.
 */
import { DAY, defineServerFeature, HOUR, MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { CommonRequest } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { CHAPTER_BOX } from "@/pve/world/protocol";
import { MailPush } from "@/social/mail/protocol";
import { GloriousOp, RankPush, RankRequest } from "@/social/ranks/protocol";
import { RankType } from "@/social/ranks/RankType";
import { rankTabs } from "@/social/ranks/rankScreen";
import { gloriousDeeds } from "@/social/ranks/rules";
import { countOf } from "../../core/goods/inventory";
import { updateProfile } from "../../core/player/profile";
import { allGuilds } from "../../guild/guilds";
import { admit } from "../../guild/membership";
import { loadFeatures } from "../../runtime/loadFeatures";
import { senderOf } from "../chat/sender";
import { winnerOfLast } from "./lastPeriod";
import { everyDays, peopleBoard } from "./RankBoard";
import { boardsOf, standingsOf } from "./standings";
import { addRankScore, rankScoreOf } from "./tally";

/**
 * Enough to put a player first in the list of grades at once.
 */
const TOP = 1e15;

it("places players among residents, lets each be worshipped once a day and pays a deed once", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const list = () => ann.send(RankRequest.list, RankType.rank_grade).last(RankPush.list);
  expect(list()).toMatchObject({ order: expect.any(Number), score: 1 });
  // The score is still 1, below the milestone of 30. The refusal comes before the deeds are
  // pushed, so no pioneer is noted yet.
  expect(ann.attempt(RankRequest.glorious, GloriousOp.Claim, RankType.rank_grade, 30)).toContain("not reached");

  ann.onServer((player) => updateProfile(player, { gp: TOP, chapter: 20 }));
  expect(list()).toMatchObject({ order: 1, score: expect.any(Number) });
  expect(list()?.rank?.[0]).toMatchObject({ uid: ann.id, name: "ann", bworship: 0 });

  // Ann leads the list herself, so she worships her own entry and its count goes from 0 to 1.
  ann.send(RankRequest.worship, RankType.rank_grade);
  expect(ann.last(RankPush.worship)).toEqual({ [RankType.rank_grade]: 1 });
  // The worship request pushes the list again, so it need not be asked for.
  expect(ann.last(RankPush.list)?.rank?.[0]?.bworship).toBe(1);
  expect(ann.attempt(RankRequest.worship, RankType.rank_grade)).toContain("worshipped");
  // This list is not on the rank screen, which is checked before the day's mark.
  expect(ann.attempt(RankRequest.worship, RankType.arena_week)).toContain("no worship");

  const claim = [RankRequest.glorious, GloriousOp.Claim, RankType.rank_grade, 30] as const;
  expect(ann.attempt(...claim)).toBeUndefined();
  expect(ann.last(RankPush.gloriousInfo)?.got).toEqual([30]);
  // The claim's own push is the first look at the pioneers, and ann leads at that moment.
  expect(ann.last(RankPush.gloriousList)?.first[30]).toBe("ann");
  expect(ann.attempt(...claim)).toContain("claimed already");
});

it("has glorious deeds for every list of the rank screen", async () => {
  await startTestServer();
  // Comparing with an empty array makes a failure show the tabs that lack deeds.
  expect(rankTabs().filter(({ rankType }) => gloriousDeeds(rankType).length === 0)).toEqual([]);
});

it("greets a player once a day with the leaders of the list in which he stands best, and with his own place", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  expect(ann.last(RankPush.login)).toEqual({});
  ann.onServer((player) => updateProfile(player, { chapter: 60 }));
  // The greeting is pushed only at login, so she has to log in again after the change.
  const greeting = Object.entries(server.login("ann").last(RankPush.login) ?? {});
  expect(greeting).toMatchObject([["17102", expect.any(Array)]]);
  // The array must match in length too, so exactly one row is marked as her own.
  expect(greeting[0]?.[1].filter(({ me }) => me)).toMatchObject([{ u: ann.id }]);
  // This login still greets. Only the click on the greeting's key makes the next one push an empty
  // object.
  server.login("ann").send(CommonRequest.dayRedPointClick, 17102);
  expect(server.login("ann").last(RankPush.login)).toEqual({});
});

it("closes a list's period once, starts its scores afresh and pays each place once", async () => {
  const type = RankType.cross_arena_server_rank;
  // The chapter boxes stand in for rewards: previews 309_5 and 309_10.
  const rewards = { ends: [5, 10], preview: CHAPTER_BOX, byPlace: true };
  // A list of its own with a period of two days, scored by the tally alone, so that the expected
  // places follow from the points below.
  const duels = defineServerFeature({
    rankBoards: {
      [type]: peopleBoard({ score: (player) => rankScoreOf(player, type), period: everyDays(2), rewards }),
    },
  });
  const server = await startTestServer({ ...(await loadFeatures()), duels });
  const ann = server.login("ann");
  const bob = server.login("bob");
  // Eve scores nothing and shows what happens without a place.
  const eve = server.login("eve");
  ann.onServer((player) => addRankScore(player, type, 10));
  // The points add up to 25, which puts bob ahead of ann with 10.
  bob.onServer((player) => {
    addRankScore(player, type, 20);
    addRankScore(player, type, 5);
  });
  expect(ann.send(RankRequest.list, type).last(RankPush.list)).toMatchObject({ order: 2, score: 10 });
  // No period has closed yet, so there is no place to be paid for.
  expect(ann.attempt(RankRequest.claimLast, type)).toContain("no place");

  server.advance(2 * DAY);
  // `toEqual` passes over keys that are undefined, so a missing season does not matter.
  expect(bob.last(RankPush.lastPlaces)).toEqual({ [type]: { place: 1, claimed: false } });
  // Ann's second place earns one medal; eve has none, and so no count.
  expect([ann, eve].map((client) => client.onServer(senderOf).mhonorill?.count)).toEqual([1, undefined]);
  // The live list starts empty, while the last list below still has ann's place and score.
  expect(ann.send(RankRequest.list, type).last(RankPush.list)).toMatchObject({ order: 0, rank: [] });
  expect(ann.send(RankRequest.lastList, type).last(RankPush.lastList)).toMatchObject({ order: 2, score: 10 });

  const gold = () => ann.onServer((player) => countOf(player, Currency.gold));
  const before = gold();
  ann.send(RankRequest.claimLast, type);
  expect(ann.last(RankPush.lastPlaces)).toEqual({ [type]: { place: 2, claimed: true } });
  // How much she gets depends on the reward tables, so only the increase is checked.
  expect(gold()).toBeGreaterThan(before);
  expect(ann.attempt(RankRequest.claimLast, type)).toContain("claimed already");
  expect(eve.attempt(RankRequest.claimLast, type)).toContain("no place");

  // The second close mails what is left of the first period. Ann has claimed and gets no letter,
  // bob gets one. Nobody has scored since, so no new places arise.
  server.advance(2 * DAY);
  const letters = [ann, bob].map(
    (client) =>
      client
        .pushes(MailPush.some)
        .flat()
        .filter(({ key }) => key === "rank_unclaimed").length,
  );
  expect(letters).toEqual([0, 1]);
});

it("pays a guild's place only to members who have come as far as what the list is about", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  ann.gm("chapter 24");
  bob.gm("unlock");
  for (const client of [ann, bob]) {
    client.onServer((player) => {
      // Both join the same guild and so share its place; only how far each has come can make a
      // difference.
      const [guild] = allGuilds(player.world);
      if (guild) admit(guild, player);
    });
  }
  server.advance(DAY);
  const places = (client: typeof ann) => Object.keys(client.last(RankPush.lastPlaces) ?? {});
  expect(places(bob)).toContain(RankType.MGOD_FAMILY);
  expect(places(ann)).not.toContain(RankType.MGOD_FAMILY);

  // However long he is away, what he has not claimed fills no more letters than it has kinds.
  bob.logout();
  // Several periods close while bob is away, and each adds to the letters for unclaimed rewards.
  server.advance(4 * DAY);
  const letters = (server.login("bob").last(MailPush.all) ?? []).filter(({ key }) => key === "rank_unclaimed");
  const kinds = letters
    .flatMap(({ annex1, annex2, annex3, annex4 }) => [annex1, annex2, annex3, annex4])
    .filter(Boolean);
  // A letter has four annexes, so more than four kinds need at least two letters. The next check
  // then shows that no kind is repeated, even across letters.
  expect(kinds.length).toBeGreaterThan(4);
  expect(new Set(kinds).size).toBe(kinds.length);
});

it("ends each list with the scores that it showed a minute before", async () => {
  const server = await startTestServer();
  server.login("ann");
  // Stops a minute before midnight, so that the next step crosses just this one.
  server.advance(13 * DAY + 14 * HOUR - MINUTE);
  const shown = server.inWorld(
    (world) => new Map([...boardsOf(world)].map(([type, board]) => [type, standingsOf(world, board)[0]?.score ?? 0])),
  );
  server.advance(MINUTE);
  const ended = server.inWorld((world) =>
    [...boardsOf(world)].flatMap(([type, { period, divisions }]) =>
      period?.(world) && !divisions ? [{ type, score: winnerOfLast(world, type)?.score ?? 0 }] : [],
    ),
  );
  // Without this, the check below would also pass if no list had ended.
  expect(ended.length).toBeGreaterThan(30);
  // Allows 2 points and one percent: a leader shown with 1000 may end between 988 and 1012.
  const isFar = (score: number, before: number) => Math.abs(score - before) > 2 + before / 100;
  expect(ended.filter(({ type, score }) => isFar(score, shown.get(type) ?? 0))).toEqual([]);
});
