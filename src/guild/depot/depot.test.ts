/*
 * Tests the depot through pushed messages and the rules that read its state: storing and
 * forgetting goods, slots, smelting filters and log lines. One app serves all the tests, so the
 * depot is emptied before each. The views are left out.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeEach, expect, it } from "vitest";
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { GoodsRecord } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import turnup from "@/cultivation/turnup/feature";
import modelFeature from "../model/feature";
import { GuildPush, GuildRequest } from "../model/protocol";
import { depotSlots } from "./depotRows";
import feature from "./feature";
import { DepotPush, FETCH_GOODS } from "./protocol";
import { readRecordLine } from "./recordLine";
import { depotRoom, GUILD_CHEST, SMELTED_PER_CHEST, smeltingValue } from "./rules";
import { filterEquips, NO_LIMIT, rebirthLimits, smeltable } from "./smelting";

const SWORD = 200130001;
const FINE_SWORD = 200160001;

/**
 * Models and proxies stay, so pushes run through the real handlers; the hooks and screens are
 * switched off because nothing here opens them.
 */
const app = await startTestApp(
  turnup,
  { ...modelFeature, register: undefined, start: undefined },
  { ...feature, register: undefined, frames: {}, popups: {} },
);
const record = (id: number, tid = SWORD): GoodsRecord => ({ id, tid, count: 1, btype: 1, time: 0 });
const idsOf = (records: readonly { id: number }[]) => records.map(({ id }) => id);

beforeEach(() => {
  // Clears goods and choices only. The guild's info is pushed again because the room of the depot
  // depends on its level.
  App.fdepot.forget();
  app.push(GuildPush.info, { id: 1, g: 1, n: "新盟" });
});

it("asks for the goods it lacks, holds each once, and lets go of what has left, chosen or not", () => {
  app.push(DepotPush.ids, [1, 2, 3]);
  expect(app.requests).toEqual([[GuildRequest.operate, FETCH_GOODS, 0, 0, [1, 2, 3]]]);
  app.push(DepotPush.goods, [record(1), record(2), record(3)]);
  // A known id with another tid replaces the record at its old place, so the order stays 1, 2, 3.
  app.push(DepotPush.goods, [record(2, FINE_SWORD)]);
  expect(idsOf(App.fdepot.depotInfo)).toEqual([1, 2, 3]);
  App.fdepot.chooseForSmelting(App.fdepot.depotInfo);

  app.push(DepotPush.ids, [2, 4]);
  // Only what was sent since the previous look at the requests is expected here, so the first
  // fetch does not show up again.
  expect(app.requests).toEqual([[GuildRequest.operate, FETCH_GOODS, 0, 0, [4]]]);
  // Ids and goods ids run in parallel and have to shrink together; piece 2 keeps the tid it was
  // given last.
  expect([App.fdepot.sectSmeltingArr, App.fdepot.sectSmeltingTidList]).toEqual([[2], [FINE_SWORD]]);
  app.push(DepotPush.ids, [0]);
  expect([App.fdepot.depotInfo, app.requests]).toEqual([[], []]);
});

it("stacks the chests, shows as many slots as the level has, and puts chests first", () => {
  const room = depotRoom(1) ?? 0;
  app.push(DepotPush.goods, [record(1), ...[2, 3, 4].map((id) => record(id, GUILD_CHEST)), record(5, FINE_SWORD)]);
  const slots = depotSlots(1, false);
  // Three chests share one slot, which takes two slots away from the room.
  expect(slots).toHaveLength(room - 2);
  expect(slots.slice(0, 4)).toMatchObject([{ tid: GUILD_CHEST, count: 3 }, { tid: FINE_SWORD }, { tid: SWORD }, null]);
  // The filtered view stacks nothing, so its length is the full room.
  expect(depotSlots(1, true)).toHaveLength(room);

  expect(idsOf(smeltable())).toEqual([1, 5]);
  // Without a limit on rebirth, only quality can keep piece 5 out.
  expect(idsOf(filterEquips(NO_LIMIT, 3))).toEqual([1]);
});

it("tells the gear of one rebirth from that of the others", () => {
  const [ofSecond, ofThird] = [200130005, 200130006];
  app.push(DepotPush.goods, [record(1), record(2, ofSecond), record(3, ofThird)]);
  app.push(PlayerPush.revolveLife, { grade: 6, turnupNum: 2 });
  // The filter for display wants the very rebirth, here 2, and drops the pieces of the first and
  // third.
  expect(depotSlots(1, true).slice(0, 2)).toMatchObject([{ id: 2 }, null]);
  // The filter for smelting takes everything up to the rebirth, so piece 1 comes along.
  expect(idsOf(filterEquips(2, NO_LIMIT))).toEqual([1, 2]);

  const ofPeak = 200130014;
  app.push(DepotPush.goods, [record(4, ofPeak)]);
  // The peak of piece 4 is the only one in the depot, so the last two limits are the highest
  // ordinary rebirth and that peak.
  const [ninth = 0, peak = 0] = rebirthLimits().slice(-2);
  expect(idsOf(filterEquips(ninth, NO_LIMIT))).toEqual([1, 2, 3]);
  expect(idsOf(filterEquips(peak, NO_LIMIT))).toEqual([1, 2, 3, 4]);
});

it("takes more than one piece for a chest, however good", () => {
  const values = TemplateManager.getRows("goodstemp").map(({ tid }) => smeltingValue([tid]));
  // Guards the next expectation, which would also hold if no value could be read and all were 0.
  expect(Math.max(...values)).toBeGreaterThan(0);
  expect(Math.max(...values)).toBeLessThan(SMELTED_PER_CHEST);
});

// Covers goods whose JSON itself contains "|", broken JSON, JSON that is null, and an empty line,
// which does not fit the pattern and falls back to zeros and empty text. Only the fields named in
// a case are compared.
it.each([
  ["100|云岫|1", { second: 100, name: "云岫", kind: 1, goods: undefined }],
  [`100|云岫|2|{"tid":${SWORD},"p5":"1|2"}`, { kind: 2, goods: { tid: SWORD, p5: "1|2" } }],
  ["100|云岫|1|{broken", { kind: 1, goods: undefined }],
  ["100|云岫|1|null", { kind: 1, goods: undefined }],
  ["", { second: 0, name: "" }],
])("reads the log line %s", (line, event) => {
  expect(readRecordLine(line)).toMatchObject(event);
});
