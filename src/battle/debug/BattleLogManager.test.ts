/*
 * Runs the fight app with the debug feature and checks which hits the log keeps and what it notes
 * of the units.
 */
import { startFightApp } from "@tests/battle/arena";
import { expect, test } from "vitest";
import { App } from "@/core/App";
import { BattleData } from "../records/BattleData";
import { DamageVO } from "../records/DamageVO";
import { MonsterVO } from "../records/MonsterVO";
import debugFeature from "./feature";

await startFightApp(debugFeature);

test("once enabled, the log keeps the first 5,000 hits and the latest, with the attributes of the time", () => {
  const unit = Object.assign(new MonsterVO(), { attr: BattleData.of({ atk: 1200 }) });
  unit.attr.toBuffAttr({ atk: 300 });
  const log = (v: number) => App.battlelog.log(Object.assign(new DamageVO(), { v }), unit, unit);
  // Logged while the log is still off, so it must not appear below.
  log(0);
  App.battlelog.enable = true;
  for (let hit = 1; hit <= 5003; hit++) log(hit);
  // Changes the unit after the hits; the entries must still show the earlier values.
  unit.attr.init();

  const { entries } = App.battlelog;
  expect(entries.map(({ damage }) => damage.v).slice(4998)).toEqual([4999, 5000, 5003]);
  expect(entries[0]?.atk.attr).toEqual({ 攻击: "1200 | 300", is_henshin: false });
});
