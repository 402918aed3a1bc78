/*
 * Checks what becomes of things earned in the draws and not used up: oil without a lamp, a paid
 * turn of the ring, a draw earned by power, and a ring that is full. The tests cause the earning
 * by events or GM commands, then look at the letters and pushes the client received.
 */
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, test, vi } from "vitest";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import { GoldGoods } from "@/draw/gold/protocol";
import { LampGoods, LampKind } from "@/draw/lamps/protocol";
import { lampTerms, stageAwards } from "@/draw/lamps/rules";
import { LuckyOp, LuckyPage, LuckyPush, LuckyRequest } from "@/draw/lucky/protocol";
import { CELLS } from "@/draw/lucky/rules";
import { MailPush } from "@/social/mail/protocol";
import { countOf, give } from "../core/goods/inventory";
import { charged } from "../shop/payments";
import { lamps } from "./lamps";

/**
 * A push carries a list of letters, so the lists are joined first. The result covers the letters
 * pushed so far, not just the newest.
 */
const letters = (client: TestClient, wanted: string) =>
  client
    .pushes(MailPush.some)
    .flat()
    .filter(({ key }) => key === wanted);

async function startPlayer() {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.onServer((player) => player.runGmCommand("unlock"));
  return { server, ann };
}

test("oil that finds no lamp any more becomes draw coins", async () => {
  const { ann } = await startPlayer();
  const buy = (count: number) =>
    ann.onServer((player) => give(player, [{ tid: LampGoods.oil, count }], GoodsReason.Purchase));
  // Stages are still open here, so the oil stays in the bag and no letter comes.
  buy(2);
  expect(letters(ann, "lamps_over")).toEqual([]);
  // Stages count from 1, so one more than the number of awards means that the last stage is won.
  ann.onServer((player) =>
    Object.assign(lamps.of(player)[LampKind.Fire], { l: stageAwards(LampKind.Fire).length + 1 }),
  );
  buy(3);
  expect(ann.onServer((player) => countOf(player, LampGoods.oil))).toBe(0);
  // The 2 bought earlier are exchanged along with the 3 new ones, in a single letter for 5.
  expect(letters(ann, "lamps_over")).toEqual([
    expect.objectContaining({ annex1: GoldGoods.coin, count1: 5 * lampTerms(LampKind.Fire).worth }),
  ]);
});

test("a turn of the ring that was paid for and not made is made at midnight", async () => {
  const { server, ann } = await startPlayer();
  const pay = (yuan: number) => ann.onServer((player) => charged.emit(player, yuan));
  const turn = () => ann.attempt(LuckyRequest.recharge, LuckyOp.Draw, LuckyPage.Recharge);
  pay(6);
  expect(turn()).toBeUndefined();
  server.advance(DAY);
  // The turn of the first day was made, so midnight has nothing to make up for.
  expect(letters(ann, "lucky_missed")).toEqual([]);
  expect(turn()).toContain("no draw earned");
  pay(6);
  server.advance(2 * DAY);
  // Two midnights pass this time, but one unused turn is made up for once.
  expect(letters(ann, "lucky_missed")).toHaveLength(1);
});

function earnDrawsAt(powers: readonly number[]): void {
  // Bound before the spy takes its place. A call through TemplateManager inside the mock would end
  // up in the mock again without end.
  const configText = TemplateManager.getConfigText.bind(TemplateManager);
  vi.spyOn(TemplateManager, "getConfigText").mockImplementation((name) =>
    name === "LUCKY_DRAW_POWERS" ? powers.join() : configText(name),
  );
}

test("a draw that power has earned is still there when the power is gone", async () => {
  const { ann } = await startPlayer();
  earnDrawsAt([20_000]);
  const left = () =>
    ann.send(LuckyRequest.pages, LuckyOp.Refresh, LuckyPage.Power).last(LuckyPush.pages)?.pages[LuckyPage.Power]?.left;
  expect(left()).toBe(0);
  // The power is high just between these two commands, and no page is asked for meanwhile. The
  // draw must therefore be noted when the power rises, not when the player looks.
  ann.gm("level 300");
  ann.gm("level 1");
  expect(left()).toBe(1);
  // The spy sits on an object that the next test uses too, so it has to be removed.
  vi.restoreAllMocks();
});

test("a full ring waits for the player to start the next round", async () => {
  const { ann } = await startPlayer();
  // Twice as many thresholds as cells, so draws are left over when the ring is full and the
  // refusal comes from the finished round.
  earnDrawsAt(sequence(2 * CELLS, 1));
  const ask = (op: typeof LuckyOp.Draw | typeof LuckyOp.NextRound) =>
    ann.attempt(LuckyRequest.pages, op, LuckyPage.Power);
  const won = () => ann.last(LuckyPush.pages)?.pages[LuckyPage.Power]?.won?.length;
  expect(ask(LuckyOp.NextRound)).toContain("goes on");
  for (let turn = 0; turn < CELLS; turn++) expect(ask(LuckyOp.Draw)).toBeUndefined();
  expect(won()).toBe(CELLS);
  expect(ask(LuckyOp.Draw)).toContain("round is over");
  // The elements are evaluated from left to right, so won reads the ring after the next round has
  // begun.
  expect([ask(LuckyOp.NextRound), won()]).toEqual([undefined, 0]);
  vi.restoreAllMocks();
});
