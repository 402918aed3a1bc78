import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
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
import { coupleOf, divorce, marry } from "../couples";

const FEED = ringOperations.grade?.[0] ?? 0;

it("shares the rings while the marriage lasts, and leaves each their own", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  const power = () => bob.onServer(powerOf);
  const single = power();
  ann.onServer((player) => {
    updateProfile(player, { chapter: 60 });
    give(player, [{ tid: itemOf(RingType.Ring), count: 400 }], GoodsReason.Quiet);
    marry(player, player.world.player(bob.id), 1);
  });
  const married = power();
  for (let grade = 0; grade < 11; grade++) ann.send(request<unknown[]>(FEED), RingType.Ring, 1, 1);
  expect(bob.last(CouplePush.info)).toMatchObject({ partnerRing: 11, ring_per: 5 });
  expect(power()).toBeGreaterThan(married);

  ann.onServer((player) => {
    const couple = coupleOf(player);
    if (couple) divorce(player.world, couple);
  });
  expect(power()).toBe(single);
  expect(ann.onServer((player) => new CardAccount(player, ringSystem).getGrade())).toBe(11);
});
