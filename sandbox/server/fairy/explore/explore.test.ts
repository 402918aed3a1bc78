/*
 * Plays explorations and the land god through a test server, sending requests as a client would
 * and reading the pushes and the player's records. Each test starts from a fresh veteran with
 * three awakened bodies, and moves the server's clock instead of waiting. Where a long road would
 * lead to a state, such as a nearly reached grade or a full gauge, the test writes it into the
 * record directly.
 */
import { HOUR, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { LandGodOp, LandGodPush, LandGodRequest } from "@/fairy/explore/landGod/protocol";
import { wishTerms } from "@/fairy/explore/landGod/rules";
import { ExploreOp, ExplorePush, ExploreRequest } from "@/fairy/explore/protocol";
import { encountersAt, expOfGrade } from "@/fairy/explore/rules";
import { Fairy } from "@/fairy/finding/protocol";
import { FurnaceKind, RefiningPush, RefiningRequest } from "@/items/refining/protocol";
import { EVENT_DONE, EVENT_OPEN } from "@/pve/events/protocol";
import { countOf, give } from "../../core/goods/inventory";
import { finishEvent, triggerEvents } from "../../pve/events";
import { fairies } from "../finding/fairies";
import { growth } from "../growth/growth";
import { exploring } from "./explore";
import { landGod } from "./landGod";

const { Start, Claim, Quick } = ExploreOp;
const { LandGod } = FurnaceKind;
const INCENSE = 300232441;

/**
 * Bodies 1 to 3 are awakened and no others, which lets a test use body 4 for a refusal. The count
 * of held goods is read on the server at each call, so it can be compared before and after a
 * request.
 */
async function startExploring() {
  const server = await startTestServer();
  const ann = server.login("veteran");
  ann.onServer((player) => {
    fairies.of(player).fairies[Fairy.TenBodies] = { star: 1, exp: 0 };
    growth.of(player).tenBodies.grades = { 1: 1, 2: 1, 3: 1 };
  });
  const held = (tid: number) => ann.onServer((player) => countOf(player, tid));
  return { server, ann, held };
}

it("pays for an exploration once it is over, however long the player was away, and once", async () => {
  const { server, ann, held } = await startExploring();
  const { operate } = ExploreRequest;
  expect(ann.attempt(operate, Start, 1, null, { 1: [4] })).toContain("not awakened");
  // The doubled body gets past the checks made for each body, because the party is not among the
  // runs yet. The comparison with a set of the bodies is what refuses it.
  expect(ann.attempt(operate, Start, 1, null, { 1: [1, 1] })).toContain("one place");
  ann.send(operate, Start, 1, null, { 1: [1, 2] });
  expect(ann.attempt(operate, Start, 1, null, { 1: [3] })).toContain("there already");
  expect(ann.attempt(operate, Claim, 1)).toContain("not finished");

  server.advance(8 * HOUR);
  const before = held(INCENSE);
  ann.send(operate, Claim, 1);
  expect(held(INCENSE)).toBeGreaterThan(before);
  expect(ann.last(ExplorePush.state)).toMatchObject({ tb: [] });
  // The first claim took the run out of the record, so the second finds nobody at the place and
  // can't be paid again.
  expect(ann.attempt(operate, Claim, 1)).toContain("nobody");
});

it("lets a party's gain tell in the long run where a place has but two pieces to find", async () => {
  const { server, ann, held } = await startExploring();
  const before = held(INCENSE);
  // Two pieces at a gain of 1.2 make 2.4 for a run. Rounding each run down would give 10 after
  // five runs, whereas the test wants the full 12, so the fractions must not get lost.
  for (let run = 0; run < 5; run++) {
    ann.send(ExploreRequest.operate, Start, 1, null, { 1: [1, 2] });
    server.advance(HOUR + SECOND);
    ann.send(ExploreRequest.operate, Claim, 1);
  }
  expect(held(INCENSE) - before).toBe(5 * 2 * 1.2);
});

it("finishes the first exploration of a day for nothing and the next for points, and meets somebody at each grade", async () => {
  const { ann, held } = await startExploring();
  const { operate } = ExploreRequest;
  // With 15 points to start from, a single claim is enough to stand at grade 1.
  ann.onServer((player) => Object.assign(exploring.of(player), { exp: 15 }));
  const points = held(Currency.point);
  // Finishing moves the end of the run to the present, so the claim below needs no advance of the
  // clock.
  ann.send(operate, Start, 1, null, { 1: [1] }).send(operate, Quick, 1);
  expect(held(Currency.point)).toBe(points);
  ann.send(operate, Claim, 1);
  expect(ann.last(ExplorePush.progress)?.grd_1).toBe(1);
  // Were there no encounter for the grade, the id would be 0 and the state undefined, so the
  // expectation would fail rather than pass unnoticed.
  const [encounter = 0] = encountersAt(1);
  expect(ann.onServer((player) => triggerEvents.of(player)[encounter]?.state)).toBe(EVENT_OPEN);

  ann.send(operate, Start, 1, null, { 1: [1] }).send(operate, Quick, 1);
  expect(held(Currency.point)).toBeLessThan(points);
  // The run that was just finished has no time left, and it stays in the record until it is
  // claimed. That gives this refusal instead of the one for an empty place.
  expect(ann.attempt(operate, Quick, 1)).toContain("finished already");
});

it("goes on with a story that the explorers have come upon, one encounter after another", async () => {
  const { ann } = await startExploring();
  const grade = 3;
  // One point short of the grade, so that any gain reaches it. Writing the record directly opens
  // no encounters; the claim does that.
  ann.onServer((player) => Object.assign(exploring.of(player), { exp: expOfGrade(grade) - 1 }));
  ann.send(ExploreRequest.operate, Start, 1, null, { 1: [1] }).send(ExploreRequest.operate, Quick, 1);
  ann.send(ExploreRequest.operate, Claim, 1);
  const reached = () => ann.onServer((player) => encountersAt(grade).map((id) => triggerEvents.of(player)[id]?.state));
  expect(reached()).toEqual([EVENT_OPEN, undefined, undefined]);

  // Finishing the event is all that happens here: the explore feature listens for it and opens the
  // next encounter without another exploration.
  ann.onServer((player) => {
    const [first] = encountersAt(grade).flatMap((id) => TemplateManager.getTriggEventTempById(id) ?? []);
    if (first) finishEvent(player, first);
  });
  expect(reached()).toEqual([EVENT_DONE, EVENT_OPEN, undefined]);
});

it("keeps each offering to the land god in its place, and grants a wish for enough of them", async () => {
  const { server, ann } = await startExploring();
  // An empty place reads as 0, which makes gaps between offerings visible.
  const slots = () => ann.last(RefiningPush.furnaces)?.[LandGod]?.pis?.map((slot) => slot?.i ?? 0);
  ann.onServer((player) => give(player, [{ tid: INCENSE, count: 5 }], GoodsReason.Quiet));
  const putIn = (items: Record<string, number>) => [RefiningRequest.putIn, LandGod, null, null, items] as const;
  expect(ann.attempt(...putIn({ 1: INCENSE }))).toContain("not come yet");
  ann.send(LandGodRequest.operate, LandGodOp.Activate, 1);
  expect(ann.last(LandGodPush.stars)).toEqual({ stars: { 1: 1 }, shown: 1 });
  expect(ann.attempt(LandGodRequest.operate, LandGodOp.Activate, 1)).toContain("can't be activated");

  ann.send(...putIn({ 1: INCENSE, 3: INCENSE }));
  expect(slots()).toEqual([INCENSE, 0, INCENSE]);
  expect(ann.attempt(...putIn({ 3: INCENSE }))).toContain("taken");
  server.advance(8 * HOUR);
  ann.send(RefiningRequest.claim, LandGod, 1);
  // The third offering must not move up when the first is claimed. Once the last one is gone, the
  // list is empty instead of a row of zeros.
  expect(slots()).toEqual([0, 0, INCENSE]);
  expect(ann.attempt(RefiningRequest.claim, LandGod, 1)).toContain("empty slot");
  ann.send(RefiningRequest.claim, LandGod, 3);
  expect(slots()).toEqual([]);

  const { need, event } = wishTerms();
  expect(ann.attempt(RefiningRequest.lottery, LandGod)).toContain("not full");
  // Enough for two wishes: after the first one the gauge still holds a full need, so the second
  // request can only be refused because the event is open.
  ann.onServer((player) => Object.assign(landGod.of(player), { wish: 2 * need }));
  ann.send(RefiningRequest.lottery, LandGod);
  expect(ann.onServer((player) => triggerEvents.of(player)[event]?.state)).toBe(EVENT_OPEN);
  expect(ann.attempt(RefiningRequest.lottery, LandGod)).toContain("still open");
});
