/*
 * Runs the same feeding twice with a scripted random source, first without luck and then with two
 * crits, and compares the exp.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it, vi } from "vitest";
import { wingSystem } from "@/advance/wings/wingSystem";
import { CommonPush } from "@/core/common/protocol";
import { feed } from "./feed";

it("tries the luck of every portion, and tells of all crits at once", async () => {
  const ann = (await startTestServer()).login("ann");
  const masType = wingSystem.types.grade ?? 0;
  const [plain, lucky] = ann.onServer((player) => {
    const chance = vi.spyOn(player.world, "random").mockReturnValue(0.99);
    const without = feed(player, masType, 10, 4);
    // Ten items in portions of four make 4, 4 and 2. The factors 2, 1 and 3 give 8 + 4 + 6 = 18
    // against a plain 10, hence 1.8.
    chance.mockReturnValueOnce(0).mockReturnValueOnce(0.99).mockReturnValueOnce(0.07);
    const withTwo = feed(player, masType, 10, 4);
    chance.mockRestore();
    return [without, withTwo];
  });
  // The first portion, of four items, counts double, and the last, of two, threefold.
  expect(lucky).toBe(plain * 1.8);
  expect(ann.last(CommonPush.upgradeCrit)).toEqual({ masType, crits: [2, 3] });
});
