/*
 * Tests feeding godwares, the looks and gifts that come with it, the skills and the power compared
 * for a seat, mostly through real client requests on a test server. Each server test begins with
 * startPalace, which logs in one player with everything unlocked and hands back a way to stock the
 * food of a seat. Requests go through send where they should succeed and through attempt where a
 * refusal is expected, whose message it returns. State that no push shows is read inside onServer.
 */
import { found } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { RecordKey } from "@/advance/shared/protocol";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { wingSystem } from "@/advance/wings/wingSystem";
import { ChildRequest } from "@/child/model/protocol";
import { AlbumType } from "@/collection/album/albumRows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsPush, GoodsReason } from "@/core/goods/protocol";
import { GodwarePush, GodwareRequest } from "@/pvp/skyPalace/godware/protocol";
import {
  calLxGodwareExp,
  godwareCap,
  godwareCard,
  godwareFood,
  godwareGrade,
  godwareRow,
  skillPowers,
} from "@/pvp/skyPalace/godware/rules";
import { SEATS, Seat } from "@/pvp/skyPalace/palace";
import { MailPush } from "@/social/mail/protocol";
import { CardAccount } from "../../advance/shared/CardAccount";
import { seriesPower } from "../../collection/album/album";
import { countOf, give } from "../../core/goods/inventory";
import { attributesOf, powerOf } from "../../core/player/power";
import { updateProfile } from "../../core/player/profile";
import { recordOf } from "../../social/chat/shownPiece";
import { comparedPower } from "./comparedPower";
import { godwares } from "./godwares";
import { crown } from "./holders";

async function startPalace() {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.onServer((player) => player.runGmCommand("unlock"));
  // Food is given as Quiet, so the stock itself cannot pass for the Reward that the first test
  // looks for among the gained goods.
  const stock = (seat: Seat, count: number) =>
    ann.onServer((player) => {
      const row = godwareRow(seat);
      if (row) give(player, [{ tid: godwareFood(row), count }], GoodsReason.Quiet);
    });
  return { server, ann, stock };
}

it("grants each godware's look with its first feeding, and takes no more than fits", async () => {
  const { ann, stock } = await startPalace();
  for (const seat of SEATS) {
    // Without food the request must be refused, so attempt returns a message; an accepted request
    // would give undefined.
    expect(ann.attempt(GodwareRequest.feed, seat)).toBeDefined();
    stock(seat, 1);
    const before = ann.onServer(powerOf);
    ann.send(GodwareRequest.feed, seat);
    // One piece of food is worth 10 points, and the first point already makes grade 1.
    expect(ann.last(GodwarePush.godware)?.[seat]).toMatchObject({ grade: 1, exp: 10 });
    expect(ann.onServer(powerOf)).toBeGreaterThan(before);
    // Except for the emperor's companion, whose page has its own box.
    expect(ann.last(GoodsPush.gained)?.reason === GoodsReason.Reward).toBe(seat !== Seat.Emperor);
  }
  // Far more than a full godware can take: over 3000 of the 5000 must be left afterwards, so
  // feeding pays only for what fits.
  stock(Seat.Mine, 5000);
  ann.send(GodwareRequest.feed, Seat.Mine);
  const row = godwareRow(Seat.Mine);
  expect(ann.last(GodwarePush.godware)?.[Seat.Mine]?.grade).toBe(row?.maxgrade);
  expect(ann.onServer((player) => countOf(player, row ? godwareFood(row) : 0))).toBeGreaterThan(3000);
  // Plenty of food remains here, so this refusal comes from the godware being full and not from an
  // empty bag.
  expect(ann.attempt(GodwareRequest.feed, Seat.Mine)).toBeDefined();
});

it("sends the gift of a godware's look to whoever has been full without it, and once", async () => {
  const { server, ann, stock } = await startPalace();
  stock(Seat.Mine, 5000);
  ann.send(GodwareRequest.feed, Seat.Mine);
  const card = Number(godwareRow(Seat.Mine)?.p3);
  // Feeding has already taken the gift, so its mark is set back to 0. That leaves a full godware
  // with an unclaimed gift, which no further feeding could bring, since a full one refuses food.
  ann.onServer((player) => new CardAccount(player, wingSystem).write("star", { [RecordKey.giftTaken(card)]: 0 }));
  // Counts the letters with goods in the whole mailbox that a fresh login receives, not just the
  // new ones.
  const giftsAfterLogin = () => {
    ann.logout();
    return server
      .login("ann")
      .last(MailPush.all)
      ?.filter(({ hasannex }) => hasannex).length;
  };
  // The first login mails the gift and marks it as taken. The second still finds one letter; a
  // gift sent again would make it two.
  expect([giftsAfterLogin(), giftsAfterLogin()]).toEqual([1, 1]);
});

it("has nothing else give the cards of godwares, which nobody could use", async () => {
  await startPalace();
  const { previewtemp, triggereventtemp, funnytemp, shopgoodstemp, droptemp } = TemplateManager.allTemplateData;
  // The tables are searched as one text, so an id is found wherever it stands, in a number field
  // or within a longer goods string. A match inside a longer number would fail the test too.
  const given = JSON.stringify([previewtemp, triggereventtemp, funnytemp, shopgoodstemp, droptemp]);
  const cards = SEATS.map(godwareRow).flatMap((row) => (row && godwareCard(row)) ?? []);
  // Seats without a row or card drop out of the list above, so the length is checked first;
  // otherwise an empty list would pass the next line for nothing.
  expect(cards).toHaveLength(SEATS.length);
  expect(cards.filter((card) => given.includes(String(costOf(card).tid)))).toEqual([]);
});

it.each([
  ["talisman", Seat.War],
  ["companion", Seat.Emperor],
])("shows the %s of a godware in the chat for what the godware gives by now", async (_look, seat) => {
  const { ann, stock } = await startPalace();
  const row = godwareRow(seat);
  // Returns the power shown in the chat less the godware's own, after feeding. A missing row or
  // record gives undefined, which fails the comparison below.
  const shownAfter = (food: number) => {
    stock(seat, food);
    ann.send(GodwareRequest.feed, seat);
    return ann.onServer((player) => {
      const record = godwares.of(player)[seat];
      const { cap = 0 } = recordOf(player, { mt: Number(row?.p2), st: Number(row?.p3) });
      return row && record ? cap - godwareCap(row, record) : undefined;
    });
  };
  // What is left is the god force of the look itself, or all that the companion gives.
  const rest = shownAfter(1);
  expect(rest).toBeGreaterThan(0);
  // The godware has grown by up to 500 more pieces of food, yet the remainder is the same. Had the
  // shown piece kept the power of its first feeding, the remainder would have shrunk.
  expect(shownAfter(500)).toBe(rest);
});

it("counts a godware's look for no more than that in the album and in the children's work", async () => {
  const { ann, stock } = await startPalace();
  // Feeds a seat's godware once and returns its look with the power that the chat shows for it,
  // the yardstick for the two other places.
  const lookOf = (seat: Seat) => {
    stock(seat, 1);
    ann.send(GodwareRequest.feed, seat);
    const { p2: mt, p3: st } = found(godwareRow(seat), "no such godware");
    return { st: Number(st), cap: ann.onServer((player) => recordOf(player, { mt: Number(mt), st: Number(st) }).cap) };
  };
  const wings = lookOf(Seat.Mine);
  // The wings are the player's only attire that counts here, so the whole series must equal their
  // power exactly; the godware added a second time would make it more.
  expect(ann.onServer((player) => seriesPower(player, AlbumType.Attire))).toBe(wings.cap);
  const child = lookOf(Seat.GuildBoss);
  ann.send(ChildRequest.work, 1, child.st);
  expect(ann.onServer((player) => attributesOf(player).child_cap)).toBe(child.cap);
});

it("awakens a godware's skill only for the holder of its seat, with power enough", async () => {
  const { ann, stock } = await startPalace();
  const row = godwareRow(Seat.Emperor);
  stock(Seat.Emperor, 1);
  ann.send(GodwareRequest.feed, Seat.Emperor);
  // Changes the row that the server itself reads: the first skill now needs a power of 1, which
  // any player has, and the second one out of reach. The outcome thus does not hang on the
  // configured numbers.
  if (row) row.p5 = "1,999999999999";
  expect(skillPowers(row)).toHaveLength(2);
  // Power is enough already, so only the seat is lacking.
  expect(ann.attempt(GodwareRequest.raiseSkill, Seat.Emperor)).toContain("lxsq_not_holder");
  ann.onServer((player) => {
    crown(player.world, Seat.Emperor, player.id);
    // Power is counted when something changes it.
    updateProfile(player, { chapter: 90 });
  });
  const before = ann.onServer(powerOf);
  ann.send(GodwareRequest.raiseSkill, Seat.Emperor);
  expect(ann.onServer(powerOf)).toBeGreaterThan(before);
  // She still holds the seat, so this time it is the second threshold that refuses, and the skill
  // must stay at 1.
  expect(ann.attempt(GodwareRequest.raiseSkill, Seat.Emperor)).toContain("lxsq16_1");
  expect(ann.onServer((player) => godwares.of(player)[Seat.Emperor]?.skill)).toBe(1);
});

it("compares for every seat the power of its kind, godware included", async () => {
  const { ann, stock } = await startPalace();
  const compared = () => ann.onServer((player) => SEATS.map((seat) => comparedPower(player, seat)));
  ann.onServer((player) => {
    // One star for card 1 of each card system gives every seat something to compare from the
    // start, which the minimum below confirms.
    for (const { cardSystem } of player.world.features.having("cardSystem")) {
      new CardAccount(player, cardSystem).raise("star", 1);
    }
  });
  const before = await compared();
  expect(Math.min(...before)).toBeGreaterThan(0);

  for (const seat of SEATS) {
    stock(seat, 1);
    ann.send(GodwareRequest.feed, seat);
  }
  const after = await compared();
  // Collects the powers that did not rise, so a failure shows which values stood still. An equal
  // power counts as a failure too.
  expect(after.filter((power, index) => power <= (before[index] ?? 0))).toEqual([]);
});

it("reaches a grade with the last point of the one before", () => {
  // Only the fields that the two functions need are given; the cast lets such a partial row pass
  // the type check.
  const row = { fp: 30, maxgrade: 3 } as never;
  const end = calLxGodwareExp(row, 1);
  // No points mean grade 0, and a single one grade 1. At end - 1 the grade is still 1, at end
  // exactly it is 2, and 9999 stops at the maxgrade of 3.
  expect([0, 1, end - 1, end, 9999].map((exp) => godwareGrade(row, exp))).toEqual([0, 1, 1, 2, 3]);
});
