/*
 * Checks the formations through requests to a test server: how they are raised, how cards are
 * placed in them, how far resonance goes and when flags may be decomposed. The first test earns
 * its state step by step, so the order of its requests matters. The others write top grades
 * straight into the records, with `topOf` as their source.
 */
import { SkgmGoods } from "@sandbox/content/shikigami/supplies";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { GoodsRequest } from "@/core/goods/protocol";
import { ZhenFaOp, ZhenFaPush, ZhenFaRequest, ZhenFaType, zhenFaKey } from "@/shikigami/formation/protocol";
import { resonanceLevels } from "@/shikigami/formation/ZhenFaState";
import { SkgmType } from "@/shikigami/model/protocol";
import { powerOf } from "../core/player/power";
import { formations, zhenFaOf } from "./formation";
import { shikigami } from "./shikigami";

/**
 * Maps the `sonType` of each row to its `maxgrade`. Should several rows share a `sonType`, the
 * last one counts.
 */
const topOf = (type: number) => Object.fromEntries(rowsOf(type).map(({ sonType, maxgrade }) => [sonType, maxgrade]));

it("raises a formation by eight upgrades and a break, which opens a place for a further card", async () => {
  const ann = (await startTestServer()).login("ann");
  const gm = (line: string) => ann.onServer((player) => player.runGmCommand(line));
  const power = () => ann.onServer(powerOf);
  expect(ann.attempt(ZhenFaRequest.grade, null, 1)).toContain("switch_locked");
  for (const line of ["chapter 40", "shikigami 1", "shikigami 2", `give ${SkgmGoods.flag} 500`]) gm(line);

  const place = (index: number, card: number) => ann.attempt(ZhenFaRequest.operate, ZhenFaOp.Place, 1, index, card);
  expect(place(1, 3)).toContain("not owned");
  // The formation starts with one open place; the break further down opens the second.
  expect(place(2, 1)).toContain("closed");
  expect(place(1, 1)).toBeFalsy();

  const before = power();
  for (let upgrade = 0; upgrade < 8; upgrade++) ann.send(ZhenFaRequest.grade, null, 1);
  expect(power()).toBeGreaterThan(before);
  // The ninth upgrade is refused although flags are left, because the break must come first. The
  // break in turn is refused until there are seals to pay for it.
  expect(ann.attempt(ZhenFaRequest.grade, null, 1)).toContain("zhenfa_break_due");
  expect(ann.attempt(ZhenFaRequest.break, null, 1)).toContain("public015");
  gm(`give ${SkgmGoods.seal} 5`);
  expect(ann.send(ZhenFaRequest.break, null, 1).last(ZhenFaPush.info)).toEqual({ st_1: 1 });

  // A card leaves its old place, in whichever formation that is.
  ann.send(ZhenFaRequest.operate, ZhenFaOp.Place, 2, 1, 1);
  // Card 1 now stands in formation 2, and filling does not take it from there, so formation 1 gets
  // card 2 alone.
  ann.send(ZhenFaRequest.operate, ZhenFaOp.Fill, 1, 0, 0);
  const placed = () => ann.onServer((player) => [1, 2].map((formation) => zhenFaOf(player).getFightList(formation)));
  expect(placed()).toEqual([[2], [1]]);
  ann.send(ZhenFaRequest.operate, ZhenFaOp.Remove, 2, 1, 0);
  ann.send(ZhenFaRequest.operate, ZhenFaOp.Fill, 1, 0, 0);
  // With card 1 free again, both cards fit, which shows that the break has opened the second
  // place.
  expect(placed()[0]).toHaveLength(2);

  // The natural formation takes cards from the start, and nothing raises it.
  ann.send(ZhenFaRequest.operate, ZhenFaOp.Place, 4, 2, 1);
  expect(ann.onServer((player) => zhenFaOf(player).getFightList(4))).toEqual([1]);
  for (const request of [ZhenFaRequest.grade, ZhenFaRequest.break]) expect(ann.attempt(request, null, 4)).toBeTruthy();
});

it("lets the strongest companions reach the last level of resonance", async () => {
  const ann = (await startTestServer()).login("veteran");
  ann.onServer((player) => {
    Object.assign(shikigami.of(player), { upstarInfo: topOf(SkgmType.Card), lifeGrades: topOf(SkgmType.LifeGrade) });
    // Resonance needs the formation's own steps as well as strong cards, so formation 1 is put at
    // its highest step.
    formations.of(player)[zhenFaKey.step(1)] = topOf(ZhenFaType.Step)[1] ?? 0;
  });
  ann.send(ZhenFaRequest.operate, ZhenFaOp.Fill, 1, 0, 0);
  // Levels count from 1, so the last one equals the length of the list.
  expect(ann.onServer((player) => zhenFaOf(player).resonanceOf(1))).toBe(resonanceLevels().length);
});

it("lets flags be decomposed once no formation can take more", async () => {
  const ann = (await startTestServer()).login("ann");
  ann.onServer((player) => player.runGmCommand(`give ${SkgmGoods.flag} 3`));
  const decompose = () => ann.attempt(GoodsRequest.compose, SkgmGoods.flag, 1);
  const fill = (formation: number) =>
    ann.onServer((player) => {
      // Writes the grade directly, without paying flags, so the three given stay in the bag for
      // the decomposing.
      formations.of(player)[zhenFaKey.grade(formation)] = topOf(ZhenFaType.Grade)[formation] ?? 0;
    });
  fill(1);
  fill(2);
  // Formation 3 can still use flags, and one such formation is enough to keep them locked.
  expect(decompose()).toContain("locked");
  fill(3);
  expect(decompose()).toBeUndefined();
});
