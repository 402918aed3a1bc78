/*
 * Drives the skill feature through a test server. Requests go in as a client would send them,
 * supplies and some records are set directly on the server side, and results are read from the
 * last push or from the stored record. Each test starts its own server, so nothing carries over
 * between them.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { SkillChapter } from "@sandbox/content/cultivation/skillLoot";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { InlayOp, RaiseOp, SkillPush, SkillRequest, SkillTrack } from "@/battle/skills/protocol";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason, GoodsRequest } from "@/core/goods/protocol";
import { FIRST_BIG_SKILL } from "@/cultivation/skills/protocol";
import { countOf, give } from "../core/goods/inventory";
import { powerOf } from "../core/player/power";
import { growthOf, skills } from "./skillAccount";

const { Book, BookStar, BookStudy, Shentong, ShentongStar, Secret, BigGrade, BigStar, BigPill } = SkillTrack;

/**
 * Logs in and moves the player to the chapter by command, which also teaches the skills due by
 * then. The helpers act on this one player.
 */
async function loginAt(chapter: number) {
  const ann = (await startTestServer()).login("ann");
  ann.onServer((player) => player.runGmCommand(`chapter ${chapter}`));
  const supply = (tid: number, count: number) =>
    ann.onServer((player) => give(player, [{ tid, count }], GoodsReason.Quiet));
  // A refusal is tested with attempt, which returns the message; this helper is for raises that
  // should succeed.
  const raise = (track: number, op: number, sonType: number) => ann.send(SkillRequest.raise, track, op, sonType);
  const power = () => ann.onServer(powerOf);
  return { ann, supply, raise, power };
}

it("inlays only learned skills, each once, and locks the slots that are out of reach", async () => {
  const ann = (await startTestServer()).login("ann");
  const inlay = (sonType: number, op: number) =>
    ann.send(SkillRequest.inlay, 0, sonType, op, Book).last(SkillPush.inlaid);
  expect(ann.attempt(SkillRequest.inlay, 0, 3, InlayOp.FirstEmptySlot, Book)).toContain("not learned");

  // Written straight into the record, so the skill is learned but, unlike one gained through a
  // raise, not yet worn.
  ann.onServer((player) => skills.of(player).learned.push({ sonType: 3, grade: 1, star: 1 }));
  inlay(3, InlayOp.FirstEmptySlot);
  // The second request finds skill 3 already worn and changes nothing, so it does not fill a third
  // slot.
  expect(inlay(3, InlayOp.FirstEmptySlot)).toEqual([1, 3, 0, 0, -1, -1]);
  expect(inlay(1, InlayOp.TakeOff)).toEqual([0, 3, 0, 0, -1, -1]);
  // Wearing the best names no skill, so 0 passes where the other operations would answer that it
  // is not learned.
  expect(inlay(0, InlayOp.WearBest)).toEqual([1, 3, 0, 0, -1, -1]);
  // Level 30 opens the fifth slot, which turns from -1 to 0; the level change alone sends the
  // slots again.
  ann.gm("level 30");
  expect(ann.last(SkillPush.inlaid)).toEqual([1, 3, 0, 0, 0, -1]);
});

it("a book rises to the cap of its stars, is studied, and a new one is learned from its item", async () => {
  const { ann, supply, raise, power } = await loginAt(20);
  const book = (sonType: number) =>
    ann.onServer((player) => skills.of(player).learned.find((s) => s.sonType === sonType));
  const before = power();
  supply(Currency.fairyism, 100_000);
  raise(Book, RaiseOp.AllGrades, 1);
  // Chapter 20 is past all four lessons, so four books are known, and each stops at grade 10 with
  // one star.
  expect(ann.onServer((player) => skills.of(player).learned.map(({ grade }) => grade))).toEqual([10, 10, 10, 10]);
  expect(power()).toBeGreaterThan(before);
  // The cap refuses this, not the purse: after the star below, the same raise goes through with no
  // more currency supplied.
  expect(ann.attempt(SkillRequest.raise, Book, RaiseOp.Grade, 1)).toBeTruthy();

  supply(itemOf(BookStar, 1), 2);
  raise(Book, RaiseOp.Star, 1);
  raise(Book, RaiseOp.Grade, 1);
  supply(itemOf(BookStudy), 1);
  raise(Book, RaiseOp.Study, 1);
  expect(book(1)).toEqual({ sonType: 1, grade: 11, star: 2, study: 1 });

  // Book 5 is not among the lessons, so a star raise is what learns it, and without its item that
  // is refused.
  expect(ann.attempt(SkillRequest.raise, Book, RaiseOp.Star, 5)).toBeTruthy();
  supply(itemOf(BookStar, 5), 1);
  raise(Book, RaiseOp.Star, 5);
  // The first star teaches the book at grade 1 and star 1 and does not count as a second star.
  expect(book(5)).toMatchObject({ grade: 1, star: 1 });
  expect(ann.onServer((player) => countOf(player, itemOf(BookStar, 5)))).toBe(0);

  // A hidden book cannot be learned by a star raise; reaching the rebirth named in its p1 teaches
  // it.
  const secret = rowsOf(Book).find(({ hide }) => hide);
  supply(itemOf(BookStudy), 9);
  expect(ann.attempt(SkillRequest.raise, Book, RaiseOp.Star, secret?.sonType ?? 0)).toBeTruthy();
  ann.gm(`rebirth ${secret?.p1} 1`);
  expect(book(secret?.sonType ?? 0)).toMatchObject({ grade: 1, star: 1 });
});

it("shentong wait for the phantom god, and secret arts for their items", async () => {
  const { ann, supply, raise, power } = await loginAt(SkillChapter.Secrets);
  supply(itemOf(ShentongStar, 1), 1);
  // The item is at hand, so what is missing is the phantom god and not the goods.
  expect(ann.attempt(SkillRequest.raise, Shentong, RaiseOp.Star, 101)).toBeTruthy();
  const before = power();
  supply(itemOf(Secret, 1), 2);
  raise(Secret, RaiseOp.Star, 1);
  // The two items supplied carry the art to star 1 and no further.
  expect(ann.attempt(SkillRequest.raise, Secret, RaiseOp.Star, 1)).toBeTruthy();
  expect(ann.onServer((player) => skills.of(player).secrets)).toEqual({ 1: 1 });
  expect(power()).toBeGreaterThan(before);
});

it("a new shentong takes the place of the least one that is worn, unless that is better", async () => {
  const { ann } = await loginAt(SkillChapter.Shentong);
  const slotFor = (sonType: number, worn: number[]) =>
    ann.onServer((player) => {
      skills.of(player).shentongSlots = worn;
      return growthOf(player).shentong.slotForNew(sonType);
    });
  // The empty slot at index 1 is taken before any worn skill is replaced.
  expect(slotFor(101, [102, 0, 104])).toBe(1);
  // With no slot empty, 101 at index 1 is the least worn and gives way to 103.
  expect(slotFor(103, [104, 101, 102])).toBe(1);
  // The least worn is 102, which is better than 101, so the answer is -1 and nothing is replaced.
  expect(slotFor(101, [104, 103, 102])).toBe(-1);
});

it("uses the first big skill until the player places another, which trades places with it", async () => {
  const { ann, supply, raise } = await loginAt(15);
  const second = FIRST_BIG_SKILL + 1;
  supply(itemOf(BigStar, 1), 3);
  supply(itemOf(BigStar, 2), 3);
  raise(BigStar, RaiseOp.Star, FIRST_BIG_SKILL);
  raise(BigStar, RaiseOp.Star, second);
  const big = () => ann.onServer((player) => skills.of(player).big);
  // The second skill has its star but no place, as at this point only the first slot is open to
  // it.
  expect(big()).toMatchObject({ used: FIRST_BIG_SKILL, slots: [FIRST_BIG_SKILL, 0, 0] });
  expect(ann.attempt(SkillRequest.placeBigSkill, 2, second)).toBeTruthy();
  ann.send(SkillRequest.placeBigSkill, 0, second);
  // The second came from no other slot, so the first drops out instead of moving elsewhere.
  expect(big()).toMatchObject({ used: second, slots: [second, 0, 0] });

  ann.gm("level 60");
  const third = FIRST_BIG_SKILL + 2;
  supply(itemOf(BigStar, 3), 3);
  raise(BigStar, RaiseOp.Star, third);
  // At level 60 the new skill fills the next slot by itself, yet the one in use stays.
  expect(big()).toMatchObject({ used: second, slots: [second, third, 0] });
  ann.send(SkillRequest.placeBigSkill, 0, third);
  // The third came from slot 1, so the second moves there: a swap.
  expect(big()).toMatchObject({ used: third, slots: [third, second, 0] });

  supply(itemOf(BigGrade), 3);
  raise(BigGrade, RaiseOp.ManyGrades, FIRST_BIG_SKILL);
  supply(itemOf(BigPill), 40);
  ann.send(SkillRequest.takeBigPills, 1, 30);
  // Three items give 30 experience, 10 apiece, and 30 of the 40 pills are taken.
  expect(big()).toMatchObject({ exp: 30, pills: 30 });
  // Ten pills are left over, so it is the limit that refuses and not a lack of items.
  expect(ann.attempt(SkillRequest.takeBigPills, 1, 1)).toBeTruthy();
});

it("lets what the big skills are fed with be decomposed once they are at their top grade", async () => {
  const { ann, supply } = await loginAt(15);
  supply(itemOf(BigGrade), 1);
  const decompose = () => ann.attempt(GoodsRequest.compose, itemOf(BigGrade), 1);
  expect(decompose()).toContain("locked");
  ann.onServer((player) => {
    // Far more experience than the grades should need, set directly to reach the top without
    // feeding.
    skills.of(player).big.exp = 1e9;
  });
  expect(decompose()).toBeUndefined();
});
