/*
 * Leads one player through the life of the legend weapon, from first pieces to a name, and then
 * checks the curves of experience and attributes by themselves. The steps of the first test build
 * on each other: goods left over and grades reached in one are counted on in the next, so their
 * order matters.
 */
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { GoodsReason } from "@/core/goods/protocol";
import { emptyLegendRecords, LegendWeapon } from "@/cultivation/legendWeapon/LegendWeapon";
import { FeedMode, LegendOp, LegendPush, LegendRequest, LegendTrack } from "@/cultivation/legendWeapon/protocol";
import { ACTIVATION } from "@/social/chat/ChatVO";
import { ChatPush } from "@/social/chat/protocol";
import { countOf, give } from "../core/goods/inventory";

it("awakens, is fed up to its step, breaks through, takes a soul and a name", async () => {
  const ann = (await startTestServer()).login("ann");
  ann.onServer((player) => player.runGmCommand("unlock"));
  const supply = (tid: number, count: number) =>
    ann.onServer((player) => give(player, [{ tid, count }], GoodsReason.Quiet));
  const held = (tid: number) => ann.onServer((player) => countOf(player, tid));
  // Two foods of different grade rows, so that the one-key feeding has a mix to choose from.
  const [small, large] = [itemOf(LegendTrack.Grade, 1), itemOf(LegendTrack.Grade, 3)];

  supply(itemOf(LegendTrack.Weapon), 30);
  const activate = () => ann.send(LegendRequest.weapon, LegendOp.Activate, 1, 0, null).last(LegendPush.main);
  // The weapon costs 50 pieces, so 30 are taken as progress without awakening it.
  expect(activate()).toMatchObject({ exp_1: 30 });
  expect(ann.attempt(LegendRequest.weapon, LegendOp.Rename, 1, 0, "诛仙")).toContain("not a name");
  supply(itemOf(LegendTrack.Weapon), 30);
  expect(activate()).toMatchObject({ exp_1: 50, grd_1: 1 });
  // Of the second 30 only the missing 20 are taken, which leaves 10.
  expect(held(itemOf(LegendTrack.Weapon))).toBe(10);
  // Other lines may stand in the chat, so just the player's own are compared.
  const own = ann.pushes(ChatPush.line).filter(({ name }) => name === "ann");
  expect(own).toMatchObject([{ item: { op: ACTIVATION, mt: LegendTrack.Weapon, lw: { index: 1 } } }]);

  supply(small, 100);
  supply(large, 3);
  const feed = () => ann.send(LegendRequest.weapon, LegendOp.Feed, 1, FeedMode.OneKey, []).last(LegendPush.grade);
  // A grade of the first band costs 100, so 200 experience makes grade 2.
  expect(feed()).toMatchObject({ exp_1: 200, grd_1: 2 });
  for (let times = 0; times < 6; times++) feed();
  expect(held(large)).toBe(0);
  // With the feeding at its end, a further request must be refused rather than pass without
  // effect.
  expect(ann.attempt(LegendRequest.weapon, LegendOp.Feed, 1, FeedMode.OneKey, [])).toBeTruthy();

  supply(itemOf(LegendTrack.Step), 5);
  ann.send(LegendRequest.weapon, LegendOp.Step, 1, 0, null);
  supply(itemOf(LegendTrack.Soul, 2), 1);
  ann.send(LegendRequest.raiseSoul, null, 2);
  expect(ann.last(LegendPush.souls)).toMatchObject({ grd_2: 1 });
  expect(ann.last(LegendPush.step)).toMatchObject({ grd_1: 2 });
  expect(ann.attempt(LegendRequest.weapon, LegendOp.Rename, 1, 0, "代练")).toContain("not a name");
  // The same name was refused before the weapon was awakened.
  ann.send(LegendRequest.weapon, LegendOp.Rename, 1, 0, "诛仙");
  expect(ann.last(LegendPush.renamed)).toEqual({ name: "诛仙" });
});

it("each band of ten grades costs twice the last, and gives half as much again", async () => {
  await startTestServer();
  const weapon = new LegendWeapon(emptyLegendRecords(), () => 0);
  // In hundreds, grades up to 10 cost 1 each, up to 20 cost 2 and up to 30 cost 4. Grade 11 thus
  // needs 10 + 2 = 12, grade 21 needs 10 + 20 + 4 = 34, and grade 50 needs 10 + 20 + 40 + 80 + 160
  // = 310.
  expect([0, 1, 10, 11, 20, 21, 50].map((grade) => weapon.getNeedExp(grade) / 100)).toEqual([
    0, 1, 10, 12, 30, 34, 310,
  ]);
  // Grades give 1 each in the first band, 1.5 in the second and 2.25 in the third: 10 + 1.5 =
  // 11.5, and 25 + 2.25 = 27.25.
  expect([1, 10, 11, 20, 21].map((grade) => weapon.getGradeAttrRate(grade))).toEqual([1, 10, 11.5, 25, 27.25]);
});
