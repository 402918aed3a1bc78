/*
 * Plays the wall's features through a started test server: clients log in, send the requests a
 * game client would, and the checks read the pushes that came back or look at the player's state
 * with onServer. A fresh server per test keeps posts, proposals and weddings from leaking between
 * them. Time moves by server.advance, which is how pauses run out and residents get round to
 * answering. Within a test the order of requests matters, since later steps build on the posts and
 * weddings of earlier ones.
 */
import { DAY, HOUR, MINUTE } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { CouplePush, CoupleRequest } from "@/couple/model/protocol";
import { PostResult, ProposeResult, Wall, WallPush, WallRequest } from "@/couple/wall/protocol";
import { BETROTHAL_TOKEN } from "@/couple/wall/rules";
import { ChatPush } from "@/social/chat/protocol";
import { countOf } from "../../core/goods/inventory";
import { coupleOf } from "../couples";

/**
 * Logs in one client per name, in the order given, and runs the unlock command on each before it
 * sends anything, because posting, paging and proposing are checked against the couple switch.
 */
async function singles(...names: string[]) {
  const server = await startTestServer();
  const clients = names.map((name) => server.login(name));
  for (const client of clients) client.gm("unlock");
  return { server, clients };
}

/**
 * The tests cast the client list to a tuple of this type. The compiler can't check its length, so
 * the tuple must have as many entries as names were passed; a surplus one would be undefined when
 * the test runs.
 */
type Client = Awaited<ReturnType<typeof singles>>["clients"][0];

it("marries two players by a post and an answer, and whoever offered the gift pays for it", async () => {
  const { clients } = await singles("ann", "bob", "cat");
  const [ann, bob, cat] = clients as [Client, Client, Client];
  // Reads the latest push at each call, so the same helper serves for one attempt after another.
  const result = () => ann.last(WallPush.localPosted)?.result;
  // A valid text without a token meets the gift check first. Refused attempts don't start the
  // pause between posts, so the next tries can follow at once.
  ann.send(WallRequest.post, Wall.Local, 1, "愿得一人心");
  expect(result()).toBe(PostResult.NoGift);
  ann.gm(`give ${BETROTHAL_TOKEN} 1`);
  // The token is there now, and the two blanks are trimmed to nothing, which is the next fault in
  // line.
  ann.send(WallRequest.post, Wall.Local, 1, "  ");
  expect(result()).toBe(PostResult.Empty);
  ann.send(WallRequest.post, Wall.Local, 1, "愿得\n\n一人心");
  expect(result()).toBe(PostResult.Posted);
  expect(ann.last(WallPush.ownPost)).toEqual({ wallstatus: 1, crossState: 0 });
  expect(bob.last(ChatPush.line)).toMatchObject({ text: "愿得 一人心", item: { pid: ann.id, gift: 1 } });
  expect(bob.send(WallRequest.page, Wall.Local, 1).last(WallPush.local)?.data[0]).toMatchObject({ nickname: "ann" });

  // Both suitors wait at the same time, so that accepting one shows what becomes of the other.
  for (const suitor of [bob, cat]) suitor.send(WallRequest.propose, ann.id, 1);
  expect(cat.last(WallPush.proposed)?.result).toBe(ProposeResult.Sent);
  expect(Object.keys(ann.last(CouplePush.invitations) ?? {})).toEqual([String(bob.id), String(cat.id)]);
  ann.send(WallRequest.answer, bob.id, 1);
  expect(bob.last(WallPush.proposed)?.result).toBe(ProposeResult.Accepted);
  expect(bob.last(CouplePush.info)).toMatchObject({ isWed: 1, partner: ann.id });
  expect(cat.last(WallPush.proposed)?.result, "she waits no longer").toBe(ProposeResult.Declined);
  expect(ann.last(WallPush.ownPost), "the wedding takes it down").toEqual({ wallstatus: 0, crossState: 0 });
  // Bob was never given a token and could still propose: the gift was offered by the post, so its
  // poster is charged.
  expect(ann.onServer((player) => countOf(player, BETROTHAL_TOKEN))).toBe(0);

  // Cat's proposal ended with the wedding, and neither an answer to it nor a new proposal finds a
  // post.
  ann.send(WallRequest.answer, cat.id, 1);
  expect(ann.last(WallPush.proposed)?.result).toBe(ProposeResult.PostGone);
  cat.send(WallRequest.propose, ann.id, 1);
  expect(cat.last(WallPush.proposed)?.result).toBe(ProposeResult.PostGone);
});

it("lets only one of two proposals hold that are accepted at once", async () => {
  const { server, clients } = await singles("ann", "bob", "cat", "dan");
  const [ann, bob, cat, dan] = clients as [Client, Client, Client, Client];
  for (const poster of [ann, bob, dan]) {
    poster.gm(`give ${BETROTHAL_TOKEN} 1`);
    poster.send(WallRequest.post, Wall.Cross, 1, "来");
    // Cat now has three proposals open at once, one with each poster.
    cat.send(WallRequest.propose, poster.id, 1);
  }
  ann.send(WallRequest.answer, cat.id, 1);
  expect(bob.last(CouplePush.invitations), "cat waits for nobody else").toEqual({});
  // Bob answers although cat has left his list, as a client might whose answer was already on its
  // way.
  bob.send(WallRequest.answer, cat.id, 1);
  expect(bob.last(WallPush.proposed)?.result).toBe(ProposeResult.PostGone);
  expect(cat.onServer(coupleOf)?.members).toEqual([ann.id, cat.id]);
  // The refused answer never got as far as the charge, so bob keeps his token.
  expect(bob.onServer((player) => countOf(player, BETROTHAL_TOKEN))).toBe(1);

  server.advance(2 * HOUR);
  // Once divorced, cat is single again, so dan's answer can't fail merely because she is married:
  // it fails because her proposal didn't outlive the wedding.
  cat.send(CoupleRequest.divorce);
  dan.send(WallRequest.answer, cat.id, 1);
  expect(dan.last(WallPush.proposed)?.result, "cat asked before her wedding").toBe(ProposeResult.PostGone);
  expect(cat.onServer(coupleOf)).toBeUndefined();
});

it("marries nobody by a smaller gift than the post promised that was answered", async () => {
  const { server, clients } = await singles("ann", "bob", "cat");
  const [ann, bob, cat] = clients as [Client, Client, Client];
  ann.gm(`give ${BETROTHAL_TOKEN} 3`);
  ann.send(WallRequest.post, Wall.Local, 2, "来");
  // This proposal names gift 2, the one on the post as bob saw it. The later post offers gift 1.
  bob.send(WallRequest.propose, ann.id, 2);
  ann.send(WallRequest.withdraw);
  expect(ann.last(CouplePush.invitations), "nobody is left who could only be refused").toEqual({});
  // Exactly the pause between posts. The check is a strict "less than", so a post at the full
  // minute passes.
  server.advance(MINUTE);
  ann.send(WallRequest.post, Wall.Local, 1, "来");
  ann.send(WallRequest.answer, bob.id, 1);
  // Cat names gift 2 while the post now promises 1. The mismatch is treated like a post that is
  // gone, just as ann's answer to bob's old proposal is.
  cat.send(WallRequest.propose, ann.id, 2);
  for (const client of [ann, cat]) expect(client.last(WallPush.proposed)?.result).toBe(ProposeResult.PostGone);
  expect(ann.onServer(coupleOf)).toBeUndefined();
  // The proposal to the withdrawn post doesn't count as sent already.
  bob.send(WallRequest.propose, ann.id, 1);
  expect(bob.last(WallPush.proposed)?.result, "the new post is another question").toBe(ProposeResult.Sent);
});

it("lets residents stand by a post that was answered the day before", async () => {
  const { server, clients } = await singles("ann");
  const [ann] = clients as [Client];
  server.advance(14 * HOUR - MINUTE);
  // A page number past the end is clamped to the last page, so with two pages the requests for 3
  // to 6 would bring page 2 again. Repeated posts do no harm to the checks below.
  const posts = [1, 2, 3, 4, 5, 6].flatMap(
    (page) => ann.send(WallRequest.page, Wall.Local, page).last(WallPush.local)?.data ?? [],
  );
  for (const { postId, gift } of posts.filter(({ ol }) => !ol)) ann.send(WallRequest.propose, postId, gift);
  server.advance(24 * HOUR);
  expect(ann.last(WallPush.proposed)?.result).toBe(ProposeResult.Accepted);
  // Looks through all the results and not just the last, so a single resident whose post had
  // vanished overnight would fail the test.
  expect(ann.pushes(WallPush.proposed).map(({ result }) => result)).not.toContain(ProposeResult.PostGone);

  // Nobody marries one resident after the other for their gifts.
  ann.send(CoupleRequest.divorce);
  // Fetches the page anew each time, since the first post may have changed after a week. The
  // attempt yields the refusal, or undefined if the request went through.
  const answer = () => {
    const [post] = ann.send(WallRequest.page, Wall.Local, 1).last(WallPush.local)?.data ?? [];
    return ann.attempt(WallRequest.propose, post?.postId, post?.gift);
  };
  expect(answer()).toContain("cp_gift_pause");
  // The pause counts from the wedding, which lies before this point, so seven more days are enough
  // to end it.
  server.advance(7 * DAY);
  expect(answer()).toBeUndefined();
});

it("brings residents to a lone player, by the player's post and by theirs", async () => {
  const { server, clients } = await singles("ann", "bob", "cat", "dan");
  const [ann, bob, cat, dan] = clients as [Client, Client, Client, Client];
  for (const client of [ann, cat]) {
    client.gm(`give ${BETROTHAL_TOKEN} 1`);
    client.send(WallRequest.post, Wall.Local, 1, "有人吗");
  }
  server.advance(10 * MINUTE);
  // The invitations are keyed by the suitor's id. Keys are strings, hence the Number before it is
  // sent back.
  const [suitor] = Object.keys(ann.last(CouplePush.invitations) ?? {});
  ann.send(WallRequest.answer, Number(suitor), 1);
  expect(ann.last(CouplePush.info)).toMatchObject({ isWed: 1, partner: Number(suitor) });

  const posts = bob.send(WallRequest.page, Wall.Local, 1).last(WallPush.local)?.data ?? [];
  // Ann's post went down with her wedding, and bob and dan have none, so at most one of these is a
  // player's, cat's. More than two means that residents post too.
  expect(posts.length).toBeGreaterThan(2);
  for (const { postId, gift } of posts) bob.send(WallRequest.propose, postId, gift);
  const asked = bob
    .send(WallRequest.page, Wall.Local, 1)
    .last(WallPush.local)
    ?.data.map((post) => post.asked);
  // The set folds the flags of the whole page into one value; a single post not marked as asked
  // would add a 0.
  expect(new Set(asked), "everybody still thinks about it").toEqual(new Set([1]));
  bob.send(WallRequest.propose, posts[0]?.postId ?? 0, posts[0]?.gift ?? 0);
  expect(bob.last(WallPush.proposed)?.result).toBe(ProposeResult.AlreadySent);
  server.advance(24 * 60 * MINUTE);
  expect(bob.onServer(coupleOf)).toBeDefined();
  expect(bob.last(WallPush.proposed)?.result, "the others keep quiet after the wedding").toBe(ProposeResult.Accepted);
  // A day later cat's post still stands, because a post comes down by a wedding or a withdrawal
  // and she has had neither.
  dan.send(WallRequest.propose, cat.id, 1);
  expect(dan.last(WallPush.proposed)?.result, "cat has not answered anybody").toBe(ProposeResult.Sent);
});
