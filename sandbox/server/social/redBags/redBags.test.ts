/*
 * Plays the red bags through on a test server whose clock is moved by hand, with clients that send
 * requests and read what was pushed to them. The first test follows one scheduled bag from its
 * arrival until it has closed and its record is dropped. The second samples the schedule for its
 * occasions, then gives a wedding bag and looks at who hears of it. Steps within a test build on
 * one another, so their order matters.
 */
import { DAY, HOUR, MINUTE, SECOND } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { Currency } from "@/core/goods/currencies";
import { ChatType, SpeakerKind } from "@/social/chat/ChatType";
import { ChatPush } from "@/social/chat/protocol";
import { GrabResult, RedBagKind, RedBagPush, RedBagRequest } from "@/social/redBags/protocol";
import { countOf } from "../../core/goods/inventory";
import { bagsAt, giveRedBag } from "./bags";

it("gives two players a share of a new red bag each, once, and passes on their thanks", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  for (const client of [ann, bob]) {
    client.gm("chapter 30");
    client.inbox.length = 0;
  }
  // A scheduled bag comes at most 90 minutes into its two-hour slot. If this slot's bag was due
  // before the server opened, the next comes within 120 + 90 = 210 minutes, so 240 are enough.
  for (let minute = 0; minute < 240 && !ann.last(RedBagPush.list); minute++) server.advance(MINUTE);
  const [bag] = Object.values(ann.last(RedBagPush.list)?.redpkg_list ?? {});
  const id = bag?.id ?? 0;
  expect(bag).toMatchObject({ r: GrabResult.None });

  const worth = (client: TestClient) => client.onServer((player) => countOf(player, Currency.lingyu));
  const shares = [ann, bob].map((client) => {
    const opened = client.send(RedBagRequest.open, null, id).last(RedBagPush.opened);
    const own = opened?.grabs.find(({ playerId }) => playerId === client.id);
    // The whole balance is compared with the share, so this holds only while the players start
    // with none of the currency.
    expect([opened?.r, worth(client)]).toEqual([GrabResult.Got, own?.count]);
    return own?.count;
  });
  expect(ann.last(ChatPush.line)).toMatchObject({ urt: SpeakerKind.RedBagNotice, name: "bob", count: shares[1] });
  ann.send(RedBagRequest.open, null, id);
  expect([worth(ann), worth(bob)]).toEqual(shares);

  ann.send(RedBagRequest.thank, null, id, 0, 2);
  expect(ann.attempt(RedBagRequest.thank, null, id, 0, 1)).toContain("thanked");
  // Bob already has his share, so opening again pays nothing and just brings him the current list.
  const grabs = bob.send(RedBagRequest.open, null, id).last(RedBagPush.opened)?.grabs;
  expect(grabs?.find(({ playerId }) => playerId === ann.id)).toMatchObject({ thanks: 2, count: shares[0] });

  // Rivals come within 50 minutes of the bag, so after an hour all nine are there. With the two
  // players that makes 11 of 12 shares, so nobody is cut off, and the bag is still open.
  server.advance(HOUR);
  const later = bob.send(RedBagRequest.open, null, id).last(RedBagPush.opened)?.grabs;
  expect(later?.length).toBeGreaterThan(grabs?.length ?? 0);
  expect(later?.slice(0, grabs?.length)).toEqual(grabs);
  server.advance(2 * HOUR);
  expect(bob.attempt(RedBagRequest.open, null, id)).toContain("no such red bag");

  const next = bob.onServer(({ world, now }) => bagsAt(world, now)[0]?.id ?? 0);
  bob.send(RedBagRequest.open, null, next);
  // Records of closed bags go when somebody grabs from another bag, which is why bob opens the
  // next one first.
  const kept = server.server.database.rows("SELECT key FROM records WHERE name = 'redBagGrabs'");
  expect(kept).toEqual([{ key: String(next) }]);
});

it("has a bag for every occasion within two weeks, and one in the name of players who marry", async () => {
  const server = await startTestServer();
  const [ann, bob, cat] = [server.login("ann"), server.login("bob"), server.login("cat")];
  const kinds = ann.onServer(({ world, now }) => {
    // 14 * 12 = 168 samples, two hours apart, touch each slot of the two weeks once.
    const evenings = Array.from({ length: 14 * 12 }, (_, slot) => bagsAt(world, now + DAY + slot * 2 * HOUR));
    return new Set(evenings.flat().map(({ occasion }) => occasion));
  });
  expect([...kinds].sort()).toEqual(["birth", "festival", "friend", "heaven", "noble", "wedding"]);

  for (const client of [ann, cat]) {
    client.gm("unlock");
    client.inbox.length = 0;
  }
  ann.onServer((player) => giveRedBag(player.world, "wedding", [player, player.world.player(bob.id)]));
  // The bag is dated one second ahead, so it isn't open before the clock moves.
  server.advance(2 * SECOND);
  const [bag] = Object.values(cat.last(RedBagPush.list)?.redpkg_list ?? {});
  expect(bag).toMatchObject({ type: RedBagKind.Couple, uid: ann.id, name: "ann", pname: "bob" });
  const notices = [ann, cat].map((client) =>
    client.pushes(ChatPush.line).filter(({ op }) => op === ChatType.CHANNEL_NOTICE),
  );
  // Ann gives the bag and so gets no banner; cat, who has the feature unlocked too, does.
  expect(notices).toMatchObject([[], [{ text: expect.stringContaining("ann与bob") }]]);
  cat.send(RedBagRequest.open, null, bag?.id ?? 0);
  expect(cat.last(RedBagPush.opened)?.r).toBe(GrabResult.Got);
});
