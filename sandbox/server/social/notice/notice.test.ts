/*
 * Lets time pass until a login notice reaches ann, then checks that it names the strongest
 * resident and came promptly.
 */
import { MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { NoticePush } from "@/social/notice/protocol";
import { residents } from "../people/people";

it("tells when the strongest of the server comes online", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  // Gives up after 36 hours of server time.
  for (let minutes = 0; minutes < 36 * 60 && !ann.last(NoticePush.login); minutes++) server.advance(MINUTE);
  const strongest = server.inWorld((world) =>
    residents(world).reduce((best, resident) => (resident.progress.power > best.progress.power ? resident : best)),
  );
  expect(ann.pushes(NoticePush.login)).toMatchObject([{ uid: strongest.id, name: strongest.name }]);
  const now = server.inWorld((world) => world.now);
  // The server looks once a minute, so the visit must have begun within the last two minutes.
  expect([strongest.isOnlineAt(now), strongest.isOnlineAt(now - 2 * MINUTE)]).toEqual([true, false]);
});
