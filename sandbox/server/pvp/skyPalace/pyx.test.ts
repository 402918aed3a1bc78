/*
 * Tests the order in which a pyx grows: its parts first, then the pyx itself, then the skill that
 * this unlocks. One player goes through pyx 1 step by step, and each step is tried too early
 * before it is allowed.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { costOf } from "@/advance/shared/rules/upgradeRows";
import { GoodsReason } from "@/core/goods/protocol";
import { PyxOp, PyxRequest } from "@/pvp/skyPalace/pyx/protocol";
import { give } from "../../core/goods/inventory";
import { powerOf } from "../../core/player/power";
import { pyxOf } from "./pyx";

it("lets a pyx rise once all its parts are ahead of it, which unlocks its skills", async () => {
  const server = await startTestServer();
  const ann = server.login("ann");
  ann.onServer((player) => player.runGmCommand("unlock"));
  const parts = ann.onServer((player) => pyxOf(player).partsOf(1));
  const [skill = 0, later = 0] = ann.onServer((player) => pyxOf(player).skillsOf(1));
  const stock = (count: number) =>
    ann.onServer((player) => {
      const pyx = pyxOf(player);
      // Covers the parts and the first skill, and leaves out parts or skills without a row.
      const rows = [...parts.map(pyx.partRow), pyx.skillRow(skill)].flatMap((row) => row ?? []);
      give(
        player,
        rows.map((row) => ({ tid: costOf(row).tid, count })),
        GoodsReason.Quiet,
      );
    });
  expect(ann.attempt(PyxRequest.raise, PyxOp.Parts, null, parts)).toBeDefined();
  stock(5);
  const before = ann.onServer(powerOf);
  ann.send(PyxRequest.raise, PyxOp.Parts, null, parts.slice(1));
  // One part is still at 0, and a single one lagging is enough to refuse.
  expect(ann.attempt(PyxRequest.raise, PyxOp.Suit, 1)).toContain("lx_pyx_needs_parts");
  ann.send(PyxRequest.raise, PyxOp.Parts, null, parts.slice(0, 1));
  // The goods for this skill are in stock, so it is the pyx's grade that holds it back.
  expect(ann.attempt(PyxRequest.raise, PyxOp.Skill, skill)).toContain("lx_pyx_skill_locked");
  ann.send(PyxRequest.raise, PyxOp.Suit, 1).send(PyxRequest.raise, PyxOp.Skill, skill);
  expect(ann.attempt(PyxRequest.raise, PyxOp.Skill, later)).toContain("lx_pyx_skill_locked");
  // Pyx and parts now both stand at 1. Level is not ahead, so the parts must rise again first.
  expect(ann.attempt(PyxRequest.raise, PyxOp.Suit, 1)).toContain("lx_pyx_needs_parts");
  expect(ann.onServer(powerOf)).toBeGreaterThan(before);
});
