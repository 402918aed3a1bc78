/*
 * Tests how worn cards show on a player and how the mask track grows. The first test wears one
 * card from each of three systems and compares what the player and a bystander are told. The
 * second leads the masks from no grade, through two meals, to a breakthrough, and checks after
 * each step the grade, the exp, the progress and the results that were pushed.
 */
import { MASK_CHAPTER } from "@sandbox/content/advance/chapters";
import { itemOf } from "@sandbox/content/advance/shared/RowBook";
import { ArenaMap } from "@sandbox/content/world/maps/mapIds";
import { give } from "@sandbox/server/core/goods/inventory";
import { updateProfile } from "@sandbox/server/core/player/profile";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { World } from "@sandbox/server/runtime/world/World";
import { expect, it, vi } from "vitest";
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { faceMaskSystem } from "@/advance/faceMask/faceMaskSystem";
import { FaceMaskPush, FaceMaskResult } from "@/advance/faceMask/protocol";
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { CommonPush } from "@/core/common/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { MapPush, MapRequest } from "@/world/map/protocol";
import { powerOf } from "../core/player/power";
import { faceMaskOf } from "./faceMask";
import { CardAccount } from "./shared/CardAccount";
import { cardOperations } from "./shared/cardOperations";

it("dresses a player in costume, artifact and mask, for themselves and for others", async () => {
  const server = await startTestServer();
  const [ann, bob] = [server.login("ann"), server.login("bob")];
  ann.onServer((player) => updateProfile(player, { chapter: MASK_CHAPTER }));
  // Both enter the same map, since Bob learns of Ann's new figure through the map's push.
  ann.send(MapRequest.enter, ArenaMap.Shared);
  bob.send(MapRequest.enter, ArenaMap.Shared);
  ann.onServer((player) => {
    for (const system of [fashionSystem, artifactSystem, faceMaskSystem]) {
      const account = new CardAccount(player, system);
      const second = { son: 2, kind: 0, oneKey: 0 };
      give(player, [{ tid: itemOf(system.types.card, 2), count: 1 }], GoodsReason.Quiet);
      cardOperations.star(account, second);
      // Raising a star makes the card owned but does not put it on, which takes the separate call
      // below.
      expect(account.shownCard()).toBe(0);
      cardOperations.wear(account, second);
    }
  });
  const dress = { b: "7402", w: "7502", mask: "7602" };
  expect(ann.last(PlayerPush.model)).toMatchObject(dress);
  // The bystander's message must carry the same three parts as the player's own, along with her
  // id.
  expect(bob.last(MapPush.roleFigure)).toMatchObject({ id: ann.id, ...dress });
});

it("begins the masks' track with their function, devours whole kinds, and breaks through at full exp", async () => {
  const ann = (await startTestServer()).login("ann");
  const [clay, wood, stone] = [302_600_001, 302_600_002, itemOf(378)];
  const state = () =>
    ann.onServer((player) => {
      const { account, track } = faceMaskOf(player);
      return [account.getGrade(), account.getGradeExp(), track.progress];
    });
  // No grade exists until the chapter opens the function.
  expect(state()[0]).toBe(0);
  ann.onServer((player) => {
    updateProfile(player, { chapter: MASK_CHAPTER });
    give(player, `${clay},5|${wood},3|${stone},2`, GoodsReason.Quiet);
  });
  // The change of chapter alone brings grade 1, with no exp and before anything is eaten.
  expect(state()).toEqual([1, 0, 0]);
  const power = ann.onServer(powerOf);
  // Luck is held at one value, so that the exp of each meal can be told beforehand.
  const luck = vi.spyOn(World.prototype, "random").mockReturnValue(0.99);

  // Names one kind, and all five pieces of it are eaten: 50 exp, which is half of what the grade
  // takes.
  ann.attempt(1103, 377, null, null, [1, 1]);
  expect(state()).toEqual([1, 50, 50]);
  // The grade is still 1, so the gain in power comes from the meal.
  expect(ann.onServer(powerOf)).toBeGreaterThan(power);
  const refused = (tip: string, ...args: unknown[]) => {
    expect(ann.attempt(1103, ...args)).toBeDefined();
    expect(ann.last(CommonPush.tip)?.key).toBe(tip);
  };
  // The clay is used up, so the same kind cannot be eaten again.
  refused("public015", 377, null, null, [1]);
  // Two stones are in the bag, yet it is the half-full track that is named as the reason.
  refused("facemask_not_full", 378, 1);

  const results = () => ann.pushes(FaceMaskPush.result).map(({ result }) => result);
  expect(results()).toEqual([]);
  ann.attempt(1103, 377, null, null, [2]);
  // Three pieces of wood bring 90 exp, and 50 + 90 makes 140. Progress stops at 100 while the exp
  // keeps what lies beyond.
  expect(state()).toEqual([1, 140, 100]);
  expect(results()).toEqual([FaceMaskResult.Filled]);
  luck.mockRestore();
  // The track is full now, so the refusal has moved on to the cost: two stones are too few and the
  // third makes it possible.
  refused("public015", 378, 1);
  ann.onServer((player) => give(player, `${stone},1`, GoodsReason.Quiet));
  expect(ann.attempt(1103, 378, 1)).toBeUndefined();
  // The exp is not taken away by the breakthrough, and what went beyond the first grade counts as
  // progress in the second.
  expect(state()).toEqual([2, 140, 20]);
  expect(results()).toEqual([FaceMaskResult.BrokeThrough]);
});
