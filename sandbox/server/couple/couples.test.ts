/*
 * Tests marriages through what the clients of both halves, a bystander and the server see.
 * Weddings are made directly on the server with `marry`, whose first person is the poster and
 * whose second is the wooer. The clock of the test server is moved by hand, which brings on the
 * hours and days that the rules depend on.
 */
import { ArenaMap } from "@sandbox/content/world/maps/mapIds";
import { DAY, HOUR } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { CouplePush, CoupleRequest } from "@/couple/model/protocol";
import { CoupleTask } from "@/couple/tasks/protocol";
import { TaskPush, TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { ChatType } from "@/social/chat/ChatType";
import { ChatRequest } from "@/social/chat/protocol";
import { MailPush } from "@/social/mail/protocol";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { nothing } from "../social/groups";
import { personById } from "../social/people/people";
import { FIRST_RESIDENT } from "../social/people/Resident";
import { coupleOf, coupleRecord, inCouple, marry, partnerOf } from "./couples";

/**
 * A record with no use but to show that both halves reach the same one.
 */
const purse = coupleRecord("testPurse", nothing, () => ({ coins: 0 }));

it("gives both halves one marriage, whose records they share until they part", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  const cid = server.login("cid");
  // Cid shares a map with Ann, so that the change to her figure is pushed to him as well.
  for (const each of [ann, cid]) each.send(MapRequest.enter, ArenaMap.Shared);
  ann.onServer((player) => marry(player, player.world.player(bob.id), 1));
  expect(cid.last(MapPush.roleFigure)).toEqual({ id: ann.id, partnerName: "bob" });
  expect(ann.last(CouplePush.info)).toMatchObject({ isWed: 1, partnerName: "bob", wooer: bob.id, ol: 1 });
  // Each half sees the other's name, but the wooer is Bob for both.
  expect(bob.last(CouplePush.info)).toMatchObject({ isWed: 1, partnerName: "ann", wooer: bob.id, ol: 1 });

  ann.onServer((player) => purse.of(player.world, inCouple(player)).coins++);
  // Ann added the coin and Bob reads it, so there is one purse and not two.
  expect(bob.onServer((player) => purse.of(player.world, inCouple(player)).coins)).toBe(1);
  ann.logout();
  expect(bob.last(CouplePush.info)).toMatchObject({ ol: 0 });

  // A fresh marriage cannot be ended at once; the same request goes through two hours later.
  expect(bob.attempt(CoupleRequest.divorce)).toContain("cp129");
  server.advance(2 * HOUR);
  bob.send(CoupleRequest.divorce);
  expect(bob.last(CouplePush.info)).toMatchObject({ isWed: 0 });
  // Ann was offline during the divorce, so her state and the mail have to be waiting at login.
  const annAgain = server.login("ann");
  expect(annAgain.last(CouplePush.info)).toMatchObject({ isWed: 0 });
  expect(annAgain.last(MailPush.all)).toContainEqual(expect.objectContaining({ key: "divorce" }));
  expect(bob.attempt(CoupleRequest.divorce)).toContain("CP55");
});

it("ticks a task of the day off with the first word that is said", async () => {
  const server = await startTestServer();
  server.advance(DAY);
  const ann = server.login("veteran");
  ann.onServer((player) => marry(player, personById(player.world, FIRST_RESIDENT), 1));
  // Looks the row up by its kind, so that the test doesn't depend on a fixed `tid`.
  const chat = taskRows(TaskType.CoupleDay).find(({ type }) => type === CoupleTask.Chat);
  ann.send(ChatRequest.say, ChatType.CHANNEL_2, "早");
  expect(ann.last(TaskPush.tasks)).toContainEqual(expect.objectContaining({ tid: chat?.tid, pro: 1 }));
});

it("marries nobody twice", async () => {
  const ann = (await startTestServer()).login("ann");
  // Takes an offset from the first resident: 0 and 1 are two different people.
  const wed = (resident: number) =>
    ann.onServer((player) => marry(player, personById(player.world, FIRST_RESIDENT + resident), 1));
  wed(0);
  expect(() => wed(1)).toThrow("married");
  // The refusal comes before anything is written, so the second resident must still be single.
  expect(ann.onServer((player) => coupleOf(personById(player.world, FIRST_RESIDENT + 1)))).toBeUndefined();
});

it("shows when a resident to whom the player is married comes and goes", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.onServer((player) => marry(player, personById(player.world, FIRST_RESIDENT), 1));
  const told = new Set<number | undefined>();
  for (let hour = 0; hour < 24; hour++) {
    server.advance(HOUR);
    const presence = ann.last(CouplePush.info)?.ol;
    // Compares the last push with the server's own view each hour, so a missed push fails in the
    // hour it happens.
    expect(presence).toBe(ann.onServer((player) => Number(partnerOf(player)?.online)));
    told.add(presence);
  }
  // Both states must have occurred within the day. Otherwise a resident who never came or went
  // would pass the loop as well.
  expect(told.size).toBe(2);
});
