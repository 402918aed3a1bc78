/*
 * Drives the shared card feature through requests on a test server, mostly with the wings and once
 * with fire. `playerWith` logs in a player with given goods and chapter, and adds two readers:
 * `held` for the stock and `records` for the wings' records. The tests send raw request ids and
 * arguments through `attempt`, which answers undefined on success and something else on a refusal,
 * and then compare stock, records and the last push.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { canClaim, heldTasks, skipToTask } from "@sandbox/server/guide/tasks/taskBook";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { fireSystem } from "@/advance/fire/fireSystem";
import { CardTask } from "@/advance/shared/protocol";
import { cardExtras } from "@/advance/shared/rules/cardAttrs";
import { PinionPush } from "@/advance/wings/protocol";
import { wingSystem } from "@/advance/wings/wingSystem";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { CommonPush } from "@/core/common/protocol";
import { goodsByCounts } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { request } from "@/core/net/messages";
import { PlayerPush } from "@/core/player/protocol";
import { GradeRewardRequest } from "@/guide/gradeReward/protocol";
import { TaskPush, TaskType } from "@/guide/task/protocol";
import { CardAccount } from "./CardAccount";

const [FOOD, CARD, SUBSTITUTE, PILL] = [itemOf(152), itemOf(153, 1), itemOf(153, 999), itemOf(223, 1)];
/**
 * A request id with its arguments, to be spread into `attempt`.
 */
const star = (card: number) => [795, 1, null, null, [card, 1, 0]] as const;
const wear = (card: number) => [798, 2, card] as const;

/**
 * The chapter decides whether the wings are open: the default of 20 is enough, while 2 is not.
 */
async function playerWith(goods: Record<number, number>, chapter = 20) {
  const ann = (await startTestServer()).login("ann");
  const gifts = goodsByCounts(goods);
  ann.onServer((player) => {
    updateProfile(player, { chapter });
    give(player, gifts, GoodsReason.Quiet);
  });
  return Object.assign(ann, {
    // Counts only the goods given at the start, in the order of `gifts`.
    held: () => ann.onServer((player) => gifts.map(({ tid }) => countOf(player, tid))),
    // Cloned, so that a snapshot taken earlier stays as it was when later requests change the
    // records.
    records: () => ann.onServer((player) => structuredClone(new CardAccount(player, wingSystem).records)),
  });
}

it("refuses with a tip, and spends nothing", async () => {
  const ann = await playerWith({ [CARD]: 1, [SUBSTITUTE]: 1, [itemOf(223, 2)]: 5 });
  // Uses up the only copy of card 1 to activate it, so that the cases below which need an active
  // card get past that point. The snapshot comes after this.
  ann.attempt(...star(1));
  const before = [ann.held(), ann.records()];
  const cases: [tip: string, id: number, ...args: unknown[]][] = [
    ["public015", 794, null, null, null, [1, 0, 1]],
    ["public015", ...star(2)], // the substitute activates nothing
    ["advance_unknown", ...star(77)],
    ["advance_not_active", 798, 2, 2],
    ["swa2", 795, 4, 2, 1],
    ["public015", 795, 5, 1],
    ["public113", 796, null, null, null, [1, 1, 0]],
    ["trump16", 797, null, null, null, [1, 1, 0]],
    ["public015", 946, 1, 1, null, null],
    ["advance_awake_closed", 985, 1, 1],
    ["advance_not_active", GradeRewardRequest.claim, null, 153, 2],
  ];
  // All cases run on the same player, and the stock and records are compared once at the end, so
  // anything spent by a single case shows up there.
  for (const [tip, id, ...args] of cases) {
    expect(ann.attempt(id, ...args), `${id} ${args}`).toBeDefined();
    expect(ann.last(CommonPush.tip)?.key, `${id} ${args}`).toBe(tip);
  }
  expect([ann.held(), ann.records()]).toEqual(before);
});

it("serves nobody for whom the system is still closed", async () => {
  const ann = await playerWith({ [CARD]: 1 }, 2);
  expect(ann.attempt(...star(1))).toBeDefined();
  // The card is still held, so the refused request charged nothing.
  expect(ann.held()).toEqual([1]);
});

it("feeds one-key to the next grade and no further, or with all that is left", async () => {
  const ann = await playerWith({ [FOOD]: 5 });
  ann.attempt(794, null, null, null, [1, 0, 1]);
  // Three of the five items bring 30 experience and grade 1, where one-key stops. The remaining
  // two then add 20, and 50 is still short of the next grade.
  expect([ann.last(PinionPush.grade), ann.held()]).toEqual([{ 1: 1, gp_1: 30 }, [2]]);
  ann.attempt(794, null, null, null, [1, 0, 1]);
  expect([ann.last(PinionPush.grade), ann.held()]).toEqual([{ 1: 1, gp_1: 50 }, [0]]);
});

it("spends a card's own items before the substitute, for stars and for awakening", async () => {
  const ann = await playerWith({ [CARD]: 11, [SUBSTITUTE]: 3 });
  for (let stars = 0; stars < 5; stars++) ann.attempt(...star(1));
  // Five stars have cost 9 of the 11 cards, and no substitute was touched while own cards
  // sufficed.
  expect(ann.held()).toEqual([2, 3]);
  expect(ann.attempt(...star(1))).toContain("treasure_2_6");

  ann.attempt(985, 1, 1);
  ann.attempt(985, 1, 1);
  // Two awakenings take three items in all: the last two own cards, then one substitute.
  expect([ann.records().awake, ann.held()]).toEqual([{ 1: 2 }, [0, 2]]);
  expect(ann.attempt(985, 1, 1)).toBeDefined();
});

it("swallows pills up to the room of the stars, sends their map whole, and gives the gift once", async () => {
  const ann = await playerWith({ [CARD]: 2, [PILL]: 30, [itemOf(223, 2)]: 1, 302200001: 25 });
  ann.attempt(...star(1));
  ann.attempt(...star(1));
  ann.attempt(795, 5, 1);
  // Only 10 of the 30 pills of the first kind fit, and the single one of the second goes in. The
  // third kind had none to swallow but is still listed with 0.
  expect(ann.last(PinionPush.stars)).toEqual({ nsd_1: { 1: 10, 2: 1, 3: 0 }, cnsd_1: 1150 });
  // The first kind is now full, so one more is refused although 20 are left in stock.
  expect(ann.attempt(795, 4, 1, 1)).toBeDefined();
  ann.attempt(799, 3);
  // Of the 25 pool pills, 20 go in.
  expect(ann.records().star.swallowed).toBe(20);

  expect(ann.attempt(GradeRewardRequest.claim, null, 153, 1)).toBeUndefined();
  expect(ann.attempt(GradeRewardRequest.claim, null, 153, 1)).toBeDefined();
});

it("counts the stars of its cards for a task", async () => {
  const ann = await playerWith({ [CARD]: 1 });
  ann.onServer((player) =>
    skipToTask(player, TaskType.Main, ({ type, tar }) => type === CardTask.Stars && tar === 153),
  );
  // Asks whether the held main task could be claimed, without claiming it, so it can be called
  // before and after the star.
  const isDone = () => ann.onServer((player) => heldTasks(player, TaskType.Main).map((task) => canClaim(player, task)));
  expect(isDone()).toEqual([false]);
  ann.attempt(...star(1));
  expect(isDone()).toEqual([true]);
});

// The task names card 2, yet wearing card 3 completes it too, so both are tried.
it.each([2, 3])("tells at once that the task to wear the second card is done by wearing card %i", async (card) => {
  const ann = await playerWith({ [itemOf(153, card)]: 1 });
  ann.onServer((player) => skipToTask(player, TaskType.Main, ({ tar }) => tar === itemOf(153, 2)));
  const progressAfter = ([id, ...args]: readonly [number, ...unknown[]]) =>
    ann
      .send(request<unknown[]>(id), ...args)
      .last(TaskPush.tasks)
      ?.find(({ tt }) => tt === TaskType.Main);
  // Activating the card sends no progress of the main task; only wearing it does.
  expect(progressAfter(star(card))).toBeUndefined();
  expect(progressAfter(wear(card))).toMatchObject({ pro: 1 });
});

it("counts a growing effect once for each owned card, and tells the counter", async () => {
  // Card 4 carries the growing effect, so it comes first and its gain can be read after each
  // further card.
  const cards = [4, 1, 2];
  const ann = await playerWith(Object.fromEntries(cards.map((card) => [itemOf(153, card), 1])));
  const gains = cards.map((card) => {
    ann.attempt(...star(card));
    return ann.onServer((player) => {
      const wings = new CardAccount(player, wingSystem);
      // Only the extras of card 4 are summed, so what the other cards give themselves doesn't blur
      // the result.
      return sumAttrs(wings.activeCards().flatMap((owned) => (owned.sonType === 4 ? cardExtras(wings, owned) : []))).hp;
    });
  });
  // Each owned card adds 2000, card 4 itself included, which makes 6000 for three, and the pushed
  // counter says 3.
  expect(gains).toEqual([2000, 4000, 6000]);
  expect(ann.last(PlayerPush.growthRecord)).toEqual({ "1_153_4": 3 });
});

it("holds an effect back until its card has the star for it", async () => {
  const ann = await playerWith({});
  const gains = [1, 2, 3].map(() =>
    ann.onServer((player) => {
      const fire = new CardAccount(player, fireSystem);
      // Raises the star directly, without rules or payment, so the player needs no goods. The
      // three rounds reach stars 1, 2 and 3, and the effect sets in at the third.
      fire.raise("star", 4);
      return sumAttrs(fire.activeCards().flatMap((card) => cardExtras(fire, card))).crit_dmgup;
    }),
  );
  expect(gains).toEqual([0, 0, 120]);
});
