/*
 * Checks how news of a lucky draw reaches the other players who follow the draws, how long its red
 * packet can be taken, and when the dot for luck rewards lights up again. The tests raise the
 * drawn event by hand instead of drawing, so that the luck is certain.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { FunnyPush, FunnyRequest } from "@/activity/model/protocol";
import { DRAW_COMMENTS, GiftOp, LUCK_CLICK_FLAG, LuckPush, LuckRequest } from "@/draw/luck/protocol";
import { LuckType } from "@/draw/shared/protocol";
import { AttentionOp, BarrageRequest } from "@/social/barrage/protocol";
import { marks } from "../activity/marks";
import { MINUTE, SECOND } from "../runtime";
import { drawInfo, drawn } from "./shared/draws";

it("spreads a player's luck among the others who follow the draws, with a red packet for each", async () => {
  const server = await startTestServer();
  const [ann, ben, cat] = ["ann", "ben", "cat"].map((name) => server.login(name)) as [Login, Login, Login];
  // Cat does not follow yet, so she can serve as the one who is told nothing.
  for (const reader of [ann, ben]) reader.send(BarrageRequest.attention, AttentionOp.Follow, DRAW_COMMENTS);
  // Following brings news at once. Its id is kept to show later that Ann received nothing newer.
  const residentNews = [ann, ben].map((reader) => reader.last(LuckPush.news)?.id);
  expect(residentNews[0]).toBeGreaterThan(0);

  ann.onServer((player) => drawn.emit(player, LuckType.Gold, [{ tid: 7, count: 1, luck: 2, isCertain: false }]));
  const news = ben.last(LuckPush.news);
  expect(news).toMatchObject({ n: ann.onServer(({ name }) => name), t: 7 });
  // Ann's own luck is not reported to her, so her last news is still the first one.
  expect([ann.last(LuckPush.news)?.id, cat.last(LuckPush.news)]).toEqual([residentNews[0], undefined]);

  // His own luck takes nothing from what is still crossing his screen.
  ben.onServer((player) => drawn.emit(player, LuckType.Gold, [{ tid: 7, count: 1, luck: 2, isCertain: false }]));
  const grab = [LuckRequest.gift, GiftOp.RedPacket, LuckType.Gold, null, news?.id ?? 0] as const;
  // The same packet is asked for twice in a row: the first attempt succeeds, the second finds none
  // left for Ben.
  expect([ben.attempt(...grab), ben.attempt(...grab)]).toEqual([undefined, expect.stringContaining("no red packet")]);

  // Whoever comes late can catch the packet of what he is told, for as long as it crosses his screen.
  server.advance(MINUTE - 5 * SECOND);
  cat.send(BarrageRequest.attention, AttentionOp.Follow, DRAW_COMMENTS);
  // Cat is told 55 seconds after the draw. Nine seconds later it is 64 seconds old, over a minute,
  // but her own minute began when she was told.
  const told = cat.last(LuckPush.news)?.id ?? 0;
  server.advance(9 * SECOND);
  expect(cat.attempt(LuckRequest.gift, GiftOp.RedPacket, LuckType.Gold, null, told)).toBeUndefined();
  server.advance(MINUTE);
  // Now more than two minutes have passed since Ann's draw, so its packet is gone for Cat as well.
  expect(cat.attempt(...grab)).toContain("old news");
});

it("lights the dot of the rewards for luck again when another one is reached", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  const look = () => ann.send(FunnyRequest.clickFlag, LUCK_CLICK_FLAG);
  const drawWithLuck = (mhma: number) =>
    ann.onServer((player) => {
      // Sets the luck directly and raises the event without prizes, which is enough for the dot to
      // be looked at again.
      Object.assign(drawInfo(player, LuckType.Gold), { mhma });
      drawn.emit(player, LuckType.Gold, []);
    });
  const isSeen = () => ann.onServer((player) => marks.of(player).flags.includes(LUCK_CLICK_FLAG));

  look();
  drawWithLuck(10);
  const before = isSeen();
  drawWithLuck(20);
  // Luck of 10 leaves the dot seen, while 20 reaches another reward and takes the mark away, for
  // the client too.
  expect([before, isSeen(), ann.last(FunnyPush.marks)?.flags]).toEqual([true, false, []]);
  look();
  // The same luck again reaches nothing new, so the dot stays seen.
  drawWithLuck(20);
  expect(isSeen()).toBe(true);
});

type Login = ReturnType<Awaited<ReturnType<typeof startTestServer>>["login"]>;
