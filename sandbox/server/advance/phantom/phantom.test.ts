/*
 * Runs the phantom feature on a test server and checks two things against the configured rows:
 * that the blessing's reward reaches an absent player by letter after the day has changed, and
 * that the suit of each phantom has the expected number of parts.
 */
import { DAY } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { blessStep } from "@/advance/phantom/blessing";
import { PARTS_PER_SUIT, partsOfSuit } from "@/advance/phantom/PhantomState";
import { PhantomType } from "@/advance/phantom/protocol";
import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { parseGoodsList } from "@/core/goods/goodsList";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { MailPush } from "@/social/mail/protocol";
import { countFor } from "../../guide/tasks/taskBook";

it("tells whoever was away in a letter what the blessing has brought at midnight", async () => {
  const server = await startTestServer();
  const veteran = server.login("veteran");
  // The tasks are counted up to `mv` but no claim is requested, so the reward has to come from the
  // change of day.
  veteran.onServer((player) => {
    for (const row of taskRows(TaskType.PhantomBless)) countFor(player, row, row.mv);
  });
  veteran.logout();
  server.advance(DAY);

  const letters =
    server
      .login("veteran")
      .last(MailPush.all)
      ?.filter(({ key }) => key === "day_over") ?? [];
  // The tasks themselves bring what the first step does.
  const [gift] = parseGoodsList(blessStep(1)?.reward);
  expect(letters.flatMap(Object.values)).toContain(gift?.tid);
});

it("has a suit of qi parts for every phantom", async () => {
  await startTestServer();
  // Equal lengths collapse to one entry in the set, so a single odd suit fails the comparison, and
  // so does an empty list of phantoms.
  const parts = rowsOf(PhantomType.card).map(({ sonType }) => partsOfSuit(rowOf(PhantomType.suit, sonType)).length);
  expect(new Set(parts)).toEqual(new Set([PARTS_PER_SUIT]));
});
