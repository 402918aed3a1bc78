/*
 * Plays the defence of the gods plane through a test client: what a ticket buys, what waves and
 * victory pay, and when the server refuses. Time is moved by hand, because the server minds how
 * soon a wave is reported as cleared.
 */
import { SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { DefenceGoods } from "@/pve/defence/protocol";
import { DefenceOp, DefencePush, PlaneRequest } from "@/pve/godsPlane/protocol";
import { MapRequest } from "@/world/map/protocol";
import { countOf } from "../../core/goods/inventory";

const FIRST_CAMP = 32521;
const LAST_CAMP = 32526;
const WAVES = 5;

/**
 * Enters the map first, so that each test can start its defence from there. The held function
 * reads the count on the server at the moment it is called.
 */
async function startOn(map: number) {
  const server = await startTestServer();
  const ann = server.login("veteran");
  ann.send(MapRequest.enter, map);
  const held = (tid: number) => ann.onServer((player) => countOf(player, tid));
  return { server, ann, held };
}

it("takes a ticket, and pays for each wave and the victory once", async () => {
  const { server, ann, held } = await startOn(FIRST_CAMP);
  const [tickets, sand] = [held(DefenceGoods.Ticket), held(DefenceGoods.Sand)];
  ann.send(PlaneRequest.defend, DefenceOp.Start, FIRST_CAMP);
  expect(held(DefenceGoods.Ticket)).toBe(tickets - 1);
  // No time has passed since the start, so the wave cannot count yet.
  expect(ann.attempt(PlaneRequest.defend, DefenceOp.Cleared, 1)).toContain("too soon");

  for (let wave = 1; wave <= WAVES; wave++) {
    server.advance(20 * SECOND);
    ann.send(PlaneRequest.defend, DefenceOp.Cleared, 1);
  }
  expect(ann.last(DefencePush.defence)).toMatchObject({
    csr: { [DefenceGoods.Sand]: 30, [DefenceGoods.Chest]: 2 },
    cspr: { [DefenceGoods.Sand]: 20 },
    floors: { [FIRST_CAMP]: WAVES },
  });
  // The 30 from the waves and the 20 from the victory together make 50.
  expect(held(DefenceGoods.Sand)).toBe(sand + 50);
  // The last wave has ended the defence, so reporting once more cannot pay again.
  expect(ann.attempt(PlaneRequest.defend, DefenceOp.Cleared, 1)).toContain("no defence");
});

it("gives the ticket back once a day when the link is lost in a defence", async () => {
  const { server, held } = await startOn(FIRST_CAMP);
  const before = held(DefenceGoods.Ticket);
  // Both rounds fall on the same day and are compared with the count at the start. The first gets
  // its ticket back and leaves 0 missing; the second does not, which leaves 1.
  const left = [1, 2].map(() => {
    const client = server.login("veteran").send(MapRequest.enter, FIRST_CAMP);
    client.send(PlaneRequest.defend, DefenceOp.Start, FIRST_CAMP).logout();
    return before - server.login("veteran").onServer((player) => countOf(player, DefenceGoods.Ticket));
  });
  expect(left).toEqual([0, 1]);
});

it("lets nobody into a difficulty beyond his saints, and pays nothing after a loss", async () => {
  const strong = await startOn(LAST_CAMP);
  expect(strong.ann.attempt(PlaneRequest.defend, DefenceOp.Start, LAST_CAMP)).toContain("too weak");
  const { server, ann } = await startOn(FIRST_CAMP);
  ann.send(PlaneRequest.defend, DefenceOp.Start, FIRST_CAMP);
  ann.send(PlaneRequest.defend, DefenceOp.Lost, 1);
  // Enough time passes for a wave, so the refusal comes from the loss and not from haste.
  server.advance(60 * SECOND);
  expect(ann.attempt(PlaneRequest.defend, DefenceOp.Cleared, 1)).toContain("no defence");
});
