/*
 * Drives the dialogue requests through a test client and reads the results back from the last push
 * and from the player's goods. The first test is one long conversation over two days, so each step
 * relies on the lines stored by the steps before it. `attempt` yields the text of a refusal, which
 * the checks match by a fragment.
 */
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { DialogueOp, DialoguePush, PlaneRequest } from "@/pve/godsPlane/protocol";
import { PlotdialogueTempCate } from "@/pve/plotDialogue/PlotdialogueTempCate";
import { PlotRole, PlotType } from "@/pve/plotDialogue/protocol";
import { countOf } from "../core/goods/inventory";

it("stores what the character says on the way, ends the day at a reward, and pays it once", async () => {
  const server = await startTestServer();
  const ann = server.login("veteran");
  const type = PlotType.Athena;
  const lines = PlotdialogueTempCate.instance.getMasTypeTempByMas(type);
  const act = (op: number, line: number) => ann.send(PlaneRequest.dialogue, op, type, line);
  const record = () => ann.last(DialoguePush.dialogues)?.[type];
  const [first] = lines;
  const answers = lines.filter(({ role }) => role === PlotRole.Player);
  const gifts = lines.filter(({ reward }) => reward);
  // If the player has no answers at all, `answer` falls back to the opening line, but `other` is
  // then undefined and the guard below stops the test.
  const [answer = first, other] = answers;
  const [gift, secondGift] = gifts;
  if (!first || !answer || !other || !gift || !secondGift) throw new Error("The conversation is too short");

  // No gift before it has been reached, and no answer from another day.
  expect(ann.attempt(PlaneRequest.dialogue, DialogueOp.EndDay, type, secondGift.id)).toContain("out of reach");
  act(DialogueOp.Say, first.id);
  expect(ann.attempt(PlaneRequest.dialogue, DialogueOp.Claim, type, gift.id)).toContain("nothing to claim");
  act(DialogueOp.Say, answer.id);
  expect(ann.attempt(PlaneRequest.dialogue, DialogueOp.Say, type, other.id)).toContain("out of reach");
  act(DialogueOp.EndDay, gift.id);
  expect(record()?.o1).toBe(gift.id);
  // The line just before the gift was not asked for, so finding it here shows that the lines on
  // the way are stored too.
  expect(record()?.dp).toContain(gift.id - 1);

  const tid = Number.parseInt(gift.reward ?? "", 10);
  const before = ann.onServer((player) => countOf(player, tid));
  act(DialogueOp.Claim, gift.id);
  expect(ann.onServer((player) => countOf(player, tid))).toBeGreaterThan(before);
  expect(ann.attempt(PlaneRequest.dialogue, DialogueOp.Claim, type, gift.id)).toContain("nothing to claim");

  // An answer before the gift may be stored already; this one lies beyond it, where the ended day
  // matters.
  const nextAnswer = answers.find(({ id }) => id > gift.id);
  expect(ann.attempt(PlaneRequest.dialogue, DialogueOp.Say, type, nextAnswer?.id)).toContain("over for today");
  server.advance(DAY);
  // The new day empties the daily record, and the push sent at that moment reports 0.
  expect(record()?.o1).toBe(0);
  act(DialogueOp.Say, nextAnswer?.id ?? 0);
  expect(record()?.dp.at(-1)).toBe(nextAnswer?.id);
});

it("keeps the gifts of characters whom the player has not met", async () => {
  const ann = (await startTestServer()).login("ann");
  for (const type of Object.values(PlotType)) {
    const [first] = PlotdialogueTempCate.instance.getMasTypeTempByMas(type);
    expect(ann.attempt(PlaneRequest.dialogue, DialogueOp.Say, type, first?.id)).toBeDefined();
  }
});
