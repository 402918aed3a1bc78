/*
 * Checks the ring bond from the client's side, through real requests, pushes and power values on a
 * test server. One case marries two players, feeds a ring and divorces them; the other marries a
 * player to a resident and lets hours pass. Both rely on marryWithRing having supplied the ring
 * items before feedRing spends them.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { HOUR } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { GoodsReason } from "@/core/goods/protocol";
import { request } from "@/core/net/messages";
import { CouplePush } from "@/couple/model/protocol";
import { RingType, ringOperations } from "@/couple/ring/protocol";
import { ringSystem } from "@/couple/ring/ringSystem";
import { CardAccount } from "../../advance/shared/CardAccount";
import { give } from "../../core/goods/inventory";
import { powerOf } from "../../core/player/power";
import { updateProfile } from "../../core/player/profile";
import { personById, residents } from "../../social/people/people";
import { coupleOf, divorce, marry } from "../couples";

const FEED = ringOperations.grade?.[0] ?? 0;

const feedRing = (client: TestClient) => {
  // Eleven feeds are expected to end at grade 11, the number that the first test looks for.
  for (let grade = 0; grade < 11; grade++) client.send(request<unknown[]>(FEED), RingType.Ring, 1, 1);
};

function marryWithRing(client: TestClient, partnerId: number): void {
  client.onServer((player) => {
    updateProfile(player, { chapter: 60 });
    give(player, [{ tid: itemOf(RingType.Ring), count: 400 }], GoodsReason.Quiet);
    marry(player, personById(player.world, partnerId), 1);
  });
}

it("shares the rings while the marriage lasts, and leaves each their own", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  const power = () => bob.onServer(powerOf);
  const single = power();
  marryWithRing(ann, bob.id);
  const married = power();
  feedRing(ann);
  expect(bob.last(CouplePush.info)).toMatchObject({ partnerRing: 11, ring_per: 5 });
  expect(power()).toBeGreaterThan(married);

  ann.onServer((player) => {
    const couple = coupleOf(player);
    if (couple) divorce(player.world, couple);
  });
  // Exact equality shows that nothing of the bond stays behind in the power after the divorce.
  expect(power()).toBe(single);
  expect(ann.onServer((player) => new CardAccount(player, ringSystem).getGrade())).toBe(11);
});

it("passes on what a resident's ring gains, without a new login", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  // The most diligent resident is picked because the test needs one who plays enough within twelve
  // hours to gain a grade.
  const [busiest] = server.inWorld((world) => residents(world).sort((a, b) => b.diligence - a.diligence));
  marryWithRing(ann, busiest?.id ?? 0);
  feedRing(ann);
  const ring = () => ann.last(CouplePush.info)?.partnerRing;
  const before = ring();
  for (let hour = 0; hour < 12; hour++) server.advance(HOUR);
  // If no push has ever arrived, before is undefined and Infinity makes the comparison fail
  // instead of passing by accident.
  expect(ring()).toBeGreaterThan(before ?? Infinity);
  const power = ann.onServer(powerOf);
  // A fresh login should find the same power, which shows that the running session was already up
  // to date.
  expect(server.login("ann").onServer(powerOf)).toBe(power);
});
