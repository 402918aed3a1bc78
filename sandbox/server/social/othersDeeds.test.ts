/*
 * Checks what one player sees of another's deeds, using three clients on one server. The first
 * test covers decisions made while somebody was away, which must wait for him as letters. The
 * second covers requests that rest on an outdated page, and the third covers changes that must
 * reach open pages unasked. Each test starts from the same founding of a guild and a band.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { CommonPush } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { PlayerRequest } from "@/core/player/protocol";
import { Sex } from "@/core/utils/StringConst";
import { CouplePush } from "@/couple/model/protocol";
import { Wall, WallRequest } from "@/couple/wall/protocol";
import { BETROTHAL_TOKEN } from "@/couple/wall/rules";
import { Position } from "@/guild/model/positions";
import { FoundingKind, GuildOp, GuildPush, GuildRequest, GuildResult } from "@/guild/model/protocol";
import { PortraitPart, PortraitRequest } from "@/role/personalize/protocol";
import { AuctionOp, AuctionPush, AuctionRequest } from "@/social/auction/protocol";
import { bidPrice } from "@/social/auction/rules";
import { FriendPush, FriendRequest, PrivateChat } from "@/social/friends/protocol";
import { MailPush } from "@/social/mail/protocol";
import { BandOp, BandPush, BandRequest } from "@/warband/model/protocol";
import { powerOf } from "../core/player/power";
import { marry } from "../couple/couples";
import { portraits } from "../role/portraits";

/** Ann leads a guild and a war band. */
async function start() {
  const server = await startTestServer();
  const [ann, bob, cat] = ["ann", "bob", "cat"].map((name) => {
    const client = server.login(name);
    client.gm("unlock");
    for (const tid of [Currency.point, Currency.lingyu]) client.gm(`give ${tid} 100000`);
    return client;
  }) as [TestClient, TestClient, TestClient];
  ann.send(GuildRequest.operate, GuildOp.Found, FoundingKind.Normal, null, "新盟");
  // The ids are taken from the info pushed to ann after each founding, as the other clients need
  // them to apply.
  const guild = ann.last(GuildPush.info)?.id ?? 0;
  ann.send(BandRequest.operate, BandOp.Found, null, null, "新队");
  const band = ann.last(BandPush.info)?.ti ?? 0;
  return { server, ann, bob, cat, guild, band };
}

it("tells whoever was away, in one letter each, what the others have decided about him", async () => {
  const { server, ann, bob, cat, guild, band } = await start();
  cat.send(GuildRequest.apply, guild);
  ann.send(GuildRequest.operate, GuildOp.Decide, cat.id, 1);
  // Cat is still online for both appointments, and the letters checked at the end include neither.
  for (const position of [Position.Elder, Position.Deputy]) ann.send(GuildRequest.appoint, cat.id, position);
  // Cat's application is never answered, so no band letter is expected for her.
  for (const client of [bob, cat]) client.send(BandRequest.operate, BandOp.Apply, band);
  bob.send(GuildRequest.apply, guild);
  ann.gm(`give ${BETROTHAL_TOKEN} 1`);
  ann.send(WallRequest.post, Wall.Local, 1, "愿得一人心");
  bob.send(WallRequest.propose, ann.id, 1);
  bob.gm("auction");
  const bid = (client: TestClient) => {
    // Fetches the lots afresh before each bid, so the price follows the present state: ann's bid
    // is reckoned after bob's and tops it.
    const lot = client.send(AuctionRequest.operate, AuctionOp.Lots).last(AuctionPush.lots)?.[1];
    client.send(AuctionRequest.operate, AuctionOp.Bid, 1, lot ? bidPrice(lot) : 0);
  };
  bid(bob);
  // Both must be gone before the decisions below, since the letters are for those who were away.
  for (const client of [bob, cat]) client.logout();

  // An answer of 0 declines and 1 accepts, here as for the band and the proposal.
  ann.send(GuildRequest.operate, GuildOp.Decide, bob.id, 0);
  ann.send(BandRequest.operate, BandOp.Decide, bob.id, 0);
  ann.send(WallRequest.answer, bob.id, 0);
  bid(ann);
  ann.send(GuildRequest.handOver, cat.id);

  const lettersTo = (name: string) =>
    server
      .login(name)
      .last(MailPush.all)
      ?.map(({ key }) => key);
  // The order counts: the letters stand in the order in which ann acted.
  expect(lettersTo("bob")).toEqual(["guild_declined", "band_declined", "proposal_declined", "auction_outbid"]);
  expect(lettersTo("cat")).toEqual([`guild_appointed_${Position.Leader}`]);
});

it("shows the present state to whoever taps what somebody else has changed", async () => {
  const { ann, bob, cat, guild, band } = await start();
  const tip = (client: TestClient) => client.last(CommonPush.tip)?.key;
  // Uses `attempt`, because several of these requests are meant to be refused.
  const operate = (client: TestClient, op: number, id: number, answer: number | null = null) =>
    client.attempt(BandRequest.operate, op, id, answer, null);

  // Bob now has a band of his own, so ann's invitation comes too late and her list of candidates
  // must come back without him.
  bob.send(BandRequest.operate, BandOp.Found, null, null, "别队");
  operate(ann, BandOp.Invite, bob.id);
  expect(tip(ann)).toBe("band_invited_late");
  expect(ann.last(BandPush.candidates)?.map(({ uid }) => uid)).not.toContain(bob.id);

  // Cat has to be invited while the band still exists. Ann then leaves as its only member, and cat
  // is left holding an invitation to a band that is gone.
  operate(ann, BandOp.Invite, cat.id);
  ann.send(BandRequest.operate, BandOp.Leave);
  ann.send(GuildRequest.leave);
  // Applying carries no answer, while answering with 1 accepts the invitation. Both name the
  // vanished band and must end in the same tip.
  for (const [op, answer] of [
    [BandOp.Apply, null],
    [BandOp.Answer, 1],
  ] as const) {
    operate(cat, op, band, answer);
    expect(tip(cat)).toBe("band_gone");
  }
  // The failed answer also has to clear the stale invitation from cat's page.
  expect(cat.last(BandPush.invitations)).toEqual([]);
  cat.attempt(GuildRequest.apply, guild);
  expect(cat.last(GuildPush.result)).toBe(GuildResult.NoGuild);
  // The refusal alone isn't enough: the list must be sent again without the guild.
  expect(cat.last(GuildPush.list)?.map(({ id }) => id)).not.toContain(guild);
});

it("shows a new name, head and power to the spouse, the guild and the band at once", async () => {
  const { ann, bob, cat, guild, band } = await start();
  bob.send(GuildRequest.apply, guild);
  ann.send(GuildRequest.operate, GuildOp.Decide, bob.id, 1);
  bob.send(BandRequest.operate, BandOp.Apply, band);
  ann.send(BandRequest.operate, BandOp.Decide, bob.id, 1);
  // Marries them directly on the server, without a token or a proposal.
  ann.onServer((player) => marry(player, player.world.player(bob.id), 1));
  // Opens a chat window with bob, so that his card stands on that page too.
  ann.send(FriendRequest.chat, PrivateChat.Open, bob.id, 0);
  // Emptied so that `last` finds only what is pushed from here on. Ann sends nothing more, so
  // every update must come unasked.
  ann.inbox.length = 0;
  bob.send(PlayerRequest.rename, Sex.BOY, "青衫客");
  expect(ann.last(FriendPush.windows)?.[0]?.cvo.name).toBe("青衫客");
  expect(ann.last(CouplePush.info)?.partnerName).toBe("青衫客");
  expect(ann.last(GuildPush.info)?.mlist?.map(({ name }) => name)).toContain("青衫客");
  // The band shows the name with the server before it, unlike the other three pages.
  expect(ann.last(BandPush.info)?.tl?.[bob.id]?.name).toBe("S1.青衫客");

  // A function, because each check needs the latest push of all three pages.
  const shown = () => [
    ann.last(CouplePush.info),
    ann.last(GuildPush.members)?.find(({ uid }) => uid === bob.id),
    ann.last(BandPush.info)?.tl?.[bob.id],
  ];
  bob.gm("level 200");
  // The expected power is read from the server after the level change, so no fixed figure has to
  // be kept up to date.
  const cap = bob.onServer(powerOf);
  expect(shown()).toMatchObject([{ cap }, { cap }, { cap }]);
  const head = 2;
  // Puts head 2 among those bob owns, so that he can ask to wear it.
  bob.onServer((player) => void Object.assign(portraits.of(player)[PortraitPart.Head], { [head]: 1 }));
  bob.send(PortraitRequest.use, PortraitPart.Head, head);
  expect(shown()).toMatchObject([{ head }, { head }, { head }]);

  cat.send(GuildRequest.apply, guild);
  cat.send(BandRequest.operate, BandOp.Apply, band);
  // Drops the lists pushed when cat applied, so only those sent after her power changed can
  // satisfy the check.
  ann.inbox.length = 0;
  cat.gm("level 200");
  const applicant = [{ cap: cat.onServer(powerOf) }];
  expect([ann.last(GuildPush.applicants), ann.last(BandPush.applicants)]).toMatchObject([applicant, applicant]);
});
