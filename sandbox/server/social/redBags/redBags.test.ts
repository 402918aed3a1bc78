import { HOUR, MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { Currency } from "@/core/goods/currencies";
import { SpeakerKind } from "@/social/chat/ChatType";
import { ChatPush } from "@/social/chat/protocol";
import { GrabResult, RedBagPush, RedBagRequest } from "@/social/redBags/protocol";
import { countOf } from "../../core/goods/inventory";

it("gives two players a share of a new red bag each, once, and passes on their thanks", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  for (const client of [ann, bob]) {
    client.gm("chapter 30");
    client.inbox.length = 0;
  }
  for (let minute = 0; minute < 240 && !ann.last(RedBagPush.list); minute++) server.advance(MINUTE);
  const [bag] = Object.values(ann.last(RedBagPush.list)?.redpkg_list ?? {});
  const id = bag?.id ?? 0;
  expect(bag).toMatchObject({ r: GrabResult.None });

  const worth = (client: TestClient) => client.onServer((player) => countOf(player, Currency.lingyu));
  const shares = [ann, bob].map((client) => {
    const opened = client.send(RedBagRequest.open, null, id).last(RedBagPush.opened);
    const own = opened?.grabs.find(({ playerId }) => playerId === client.id);
    expect([opened?.r, worth(client)]).toEqual([GrabResult.Got, own?.count]);
    return own?.count;
  });
  expect(ann.last(ChatPush.line)).toMatchObject({ urt: SpeakerKind.RedBagNotice, name: "bob", count: shares[1] });
  ann.send(RedBagRequest.open, null, id);
  expect([worth(ann), worth(bob)]).toEqual(shares);

  ann.send(RedBagRequest.thank, null, id, 0, 2);
  expect(ann.attempt(RedBagRequest.thank, null, id, 0, 1)).toContain("thanked");
  const grabs = bob.send(RedBagRequest.open, null, id).last(RedBagPush.opened)?.grabs;
  expect(grabs?.find(({ playerId }) => playerId === ann.id)).toMatchObject({ thanks: 2, count: shares[0] });

  server.advance(HOUR);
  const later = bob.send(RedBagRequest.open, null, id).last(RedBagPush.opened)?.grabs;
  expect(later?.length).toBeGreaterThan(grabs?.length ?? 0);
  expect(later?.slice(0, grabs?.length)).toEqual(grabs);
  server.advance(2 * HOUR);
  expect(bob.attempt(RedBagRequest.open, null, id)).toContain("no such red bag");
});
