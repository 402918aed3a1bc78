/*
 * Drives forging, gems and refining through a test server: players log in and send requests, and
 * the checks read pushes, refusals or state on the server. An attempt yields the refusal, or
 * undefined when the request went through. Where reaching a state by requests would take long,
 * onServer writes it straight into the forging record. The closing table of cases calls a rule
 * directly and needs no server.
 */
import { ForgingGoods, gemId } from "@sandbox/content/items/forging/goods";
import { STONE_NAMES, TOP_STRENGTH } from "@sandbox/content/items/forging/tables";
import { RefiningMaterial } from "@sandbox/content/items/refining/content";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { ConditionType } from "@/core/conditions/ConditionType";
import { totalCount } from "@/core/goods/goodsList";
import { GoodsRequest } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { mergeCost } from "@/items/forging/gemRules";
import { ForgingPush, ForgingRequest, ForgingTask } from "@/items/forging/protocol";
import { FurnaceKind, type FurnaceSlot, RefiningPush, RefiningRequest, RefiningTask } from "@/items/refining/protocol";
import { slotTerms, speedableIndexes } from "@/items/refining/rules";
import { canClaim } from "../guide/tasks/taskBook";
import { forging } from "./forging";
import { gemsOf } from "./forging/gems";

it("refuses forging that is not open, paid for or earned", async () => {
  const ann = (await startTestServer()).login("ann");
  const veteran = (await startTestServer()).login("veteran");
  expect(ann.attempt(ForgingRequest.strengthen, null, 1)).toBeDefined();
  // These refusals come after the switch check in raiseMaster and raiseStoneMaster, so they also
  // show that forging is open to the veteran.
  expect(veteran.attempt(ForgingRequest.raiseMaster, null, 1)).toContain("fall short");
  expect(veteran.attempt(ForgingRequest.raiseStoneMaster, 1, 1)).toContain("fall short");

  // The last argument asks for one round, so each of the ten parts goes from 0 to 1 and stops,
  // even if goods are left over.
  veteran.send(ForgingRequest.strengthenAll, null, null, null, true);
  expect(veteran.last(ForgingPush.strength)?.grades).toEqual(Array(10).fill(1));
});

it("swaps in better gems without losing any, and merges a gem once for a repeated request", async () => {
  const veteran = (await startTestServer()).login("veteran");
  // The clone freezes what the stacks held at this moment, so later requests can't alter a result
  // already taken.
  const gems = () => veteran.onServer((player) => structuredClone(gemsOf(player)));
  // Inlaid and loose gems are added up together, so moving a gem between the bags leaves the total
  // as it was.
  const total = () => totalCount([...gems().inlaid, ...gems().loose]);
  // The first call fills the holes from what the veteran has. The gem given afterwards is then the
  // better one that the second call must swap in.
  veteran.send(ForgingRequest.inlayAll, 1).gm(`give ${gemId(1, 2)} 1`);
  const before = total();
  veteran.send(ForgingRequest.inlayAll, 1);
  // Picks the gem by its hole key. If none lies there, tid falls back to 0 and the comparison
  // below fails with a readable difference.
  const { id = 0, tid = 0 } = gems().inlaid.find(({ p1 }) => p1 === 11) ?? {};
  expect([tid, total()]).toEqual([gemId(1, 2), before]);

  veteran.send(ForgingRequest.merge, null, null, tid, id);
  // The first merge used up the gem with this id, so the same request sent again must be refused
  // without a second charge.
  expect(veteran.attempt(ForgingRequest.merge, null, null, tid, id)).toBeDefined();
  // The merged gem takes the place of the old one, one for one, so the drop of 6 is the price in
  // loose gems. Five, as tried in the next line, are too few.
  expect(total()).toBe(before - 6);
  expect(mergeCost(gemId(1, 2), [{ tid: gemId(1, 1), count: 5 }])).toBeUndefined();
});

it("lets stones be decomposed once no part takes any more", async () => {
  const veteran = (await startTestServer()).login("veteran");
  const { evolutionStone } = ForgingGoods;
  const decompose = () => veteran.attempt(GoodsRequest.compose, evolutionStone, 1);
  // The end of fill is exclusive, so 9 raises indexes 0 to 8 and leaves the tenth part below the
  // last stone level, which keeps the recipe locked.
  const evolveFirst = (parts: number) =>
    veteran.onServer((player) => void forging.of(player).stones.fill(STONE_NAMES.length - 1, 0, parts));
  evolveFirst(9);
  expect(decompose()).toContain("locked");
  evolveFirst(10);
  expect(decompose()).toBeUndefined();
});

it("lets a task to strengthen parts wait only while there is a part to strengthen", async () => {
  const veteran = (await startTestServer()).login("veteran");
  const task = taskRows(TaskType.Rebirth).find(({ type }) => type === ForgingTask.Strengthen);
  const isDoneWith = (parts: number) =>
    veteran.onServer((player) => {
      forging.of(player).strength.fill(TOP_STRENGTH, 0, parts);
      return task && canClaim(player, task);
    });
  // With nine parts at the top the tenth can still be raised, so the task waits. The order
  // matters, since both calls change the same record. A missing task row would give undefined and
  // fail here too.
  expect([isDoneWith(9), isDoneWith(10)]).toEqual([false, true]);
});

it("refines in turn while the player is away, and gives nothing early", async () => {
  const server = await startTestServer();
  const veteran = server.login("veteran");
  const { small, great } = RefiningMaterial;
  veteran.send(RefiningRequest.putIn, 1, null, null, { 1: small, 2: small, 3: great });
  // Slot 3 was filled by the request above and slot 7 was not, so the two attempts cover both
  // halves of the same refusal.
  expect(veteran.attempt(RefiningRequest.putIn, 1, null, null, { 3: small })).toContain("taken or locked");
  expect(veteran.attempt(RefiningRequest.putIn, 1, null, null, { 7: small })).toContain("taken or locked");
  expect(veteran.attempt(RefiningRequest.claim, 1, 1)).toContain("not finished");
  expect(veteran.attempt(RefiningRequest.takeBack, 1, 1)).toContain("begun");

  veteran.logout();
  // Time passes only after the logout, so the progress checked below must be worked out without
  // the player being online.
  server.advance(250_000);
  // Several pushes may each carry some furnaces. Assigning them in order leaves the latest entry
  // for each one.
  const furnaces = Object.assign({}, ...server.login("veteran").pushes(RefiningPush.furnaces));
  expect(furnaces[FurnaceKind.Role].pis.map(({ s }: FurnaceSlot) => s)).toEqual([1, 1, 0]);
});

it("counts a material once for a task, however often it is taken out and put in again", async () => {
  const veteran = (await startTestServer()).login("veteran");
  const { small } = RefiningMaterial;
  const task = taskRows(TaskType.Day).find(({ type }) => type === RefiningTask.PutIn);
  const isDone = () => veteran.onServer((player) => task && canClaim(player, task));
  veteran.send(RefiningRequest.putIn, 1, null, null, { 1: small, 2: small });
  veteran.send(RefiningRequest.takeBack, 1, 2).send(RefiningRequest.putIn, 1, null, null, { 2: small });
  // Three materials have been put in by now, counting slot 2 twice. The task asks for 3 and is
  // still open, so the second time didn't count; slot 3 then completes it.
  expect([task?.mv, isDone()]).toEqual([3, false]);
  veteran.send(RefiningRequest.putIn, 1, null, null, { 3: small });
  expect(isDone()).toBe(true);
});

it("gives the next slot of the furnace to a grade that the player reaches before a chapter", async () => {
  await startTestServer();
  // Grades up to 3 and chapters up to 9 count as reached. So VIP3 comes ahead of chapter 15, while
  // VIP7, not reached, comes after chapter 25.
  const terms = slotTerms((type, value) => value <= (type === ConditionType.SuperVip ? 3 : 9));
  const texts = ["第9关开启", "第9关开启", "第9关开启", "VIP3开启", "第15关开启", "第25关开启", "VIP7开启"];
  expect(terms.map(({ desc }) => desc)).toEqual(texts);
});

const endingAt = (t: number, s = 0): FurnaceSlot => ({ i: 0, t, s });

it.each([
  { time: 100, pis: [endingAt(1100), endingAt(1050), endingAt(1050)], covered: [0, 1] },
  { time: 30, pis: [endingAt(900, 1), null, endingAt(1100)], covered: [2] },
  { time: 30, pis: [endingAt(500), endingAt(1100), endingAt(1100)], covered: [1] },
  { time: 0, pis: [endingAt(1100)], covered: [] },
])("speed-up time of $time s covers $covered", ({ covered, ...record }) => {
  // A slot needn't be covered in full: in the second case index 2 ends 100 after the 1000 passed
  // in, yet a time of 30 still names it. The empty slot before it keeps its index.
  expect(speedableIndexes(record, 1000)).toEqual(covered);
});
