import { DAY, VETERAN } from "@sandbox/server/runtime";
import { loadFeatures } from "@sandbox/server/runtime/loadFeatures";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { starCompanions } from "@tests/shikigami/starCompanions";
import { expect, test } from "vitest";
import { DAYS_PER_RACE, GAME_OPEN_RACES } from "@/activity/gameOpen/rules";
import { MailPush, MailRequest } from "@/social/mail/protocol";
import { charged } from "../shop/payments";

/** How many kinds of goods came in the letters about an activity. */
function mailedFor(client: TestClient, activity: string): number {
  const subjectOf = (eid: number) => client.send(MailRequest.open, null, eid).last(MailPush.details)?.[0]?.args?.[0];
  const letters = client.pushes(MailPush.some).flat();
  return letters
    .filter(({ key, eid }) => key === "activity_pack" && subjectOf(eid) === activity)
    .flatMap((letter) => Object.keys(letter).filter((key) => key.startsWith("annex"))).length;
}

test.each([
  { activity: "福运转盘", day: 1, yuan: 60, kinds: 2 },
  { activity: "鸿蒙日充", day: 1, yuan: 6, kinds: 3 },
  { activity: "飞升累充", day: 3, yuan: 6, kinds: 2 },
  { activity: "天灯祈福", day: 6, yuan: 998, kinds: 8 },
  { activity: "自选奇珍", day: 12, yuan: 60, kinds: 2 },
])("$activity sends what was paid for and left when it ends", async ({ activity, day, yuan, kinds }) => {
  const server = await startTestServer();
  server.advance((day - 1) * DAY);
  const ann = server.login("ann");
  ann.onServer((player) => charged.emit(player, yuan));
  expect(mailedFor(ann, activity)).toBe(0);
  server.advance(8 * DAY);
  expect(mailedFor(ann, activity)).toBe(kinds);
});

test("the server doesn't start while an activity has a type that no feature knows", async () => {
  const { "activity/carnival": carnival, ...others } = await loadFeatures();
  expect(carnival).toBeDefined();
  await expect(startTestServer(others)).rejects.toThrow("全民狂欢");
});

test("goals of the opening races that were reached and left come by mail after the last of them", async () => {
  const server = await startTestServer();
  const ann = server.login(VETERAN);
  ann.onServer(starCompanions);
  server.advance((DAYS_PER_RACE * GAME_OPEN_RACES.length - 1) * DAY);
  expect(mailedFor(ann, "开服冲榜")).toBe(0);
  server.advance(DAY);
  expect(mailedFor(ann, "开服冲榜")).toBeGreaterThan(0);
});
