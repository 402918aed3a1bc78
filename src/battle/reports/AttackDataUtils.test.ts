/*
 * Drives the hit queue with a hand-stepped frame clock and reads what it sends from the test app's
 * list of requests. Both tests share one app and one queue, so the first has to leave the queue
 * empty for the second.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeEach, expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { ticker } from "@/engine";
import { MapRequest } from "@/world/map/protocol";
import { SceneManager } from "@/world/scene/SceneManager";
import { AttackVO } from "../records/AttackVO";
import { DamageVO } from "../records/DamageVO";
import { UnitType } from "../records/UnitType";
import { ResultManager } from "../results/ResultManager";
import { AttackDataUtils } from "./AttackDataUtils";

const app = await startTestApp();
// The queue asks the scene whether it is switching and passes each record to the result manager,
// so both must exist before anything is queued.
App.scene = new SceneManager();
App.result = new ResultManager();
const counted = vi.spyOn(App.result, "calculateSkgmBattleDamage");

const attack = Object.assign(new AttackVO(), { uid: 7, isplayer: true });
const hitOf = (values: Partial<DamageVO>) => Object.assign(new DamageVO(), { id: 9, at: UnitType.Node, ...values });
/**
 * Gives the number of records in each request since the last call, as `splice` empties the list.
 * The records come fourth in a frame, after the command and two zeros.
 */
const batches = () => app.requests.splice(0).map((frame) => (Array.isArray(frame[3]) ? frame[3].length : 0));

beforeEach(() => {
  app.requests.length = 0;
  counted.mockClear();
});

it("sends six records every 300 ms, and none while the scene switches", () => {
  for (let v = 1; v <= 14; v++) AttackDataUtils.addAttackData(attack, [hitOf({ v })]);
  const switching = vi.spyOn(App.scene, "switching", "get").mockReturnValue(true);
  ticker.step(1000);
  expect(batches()).toEqual([]);

  switching.mockRestore();
  // The blocked second did not move the next send time, so the first 50 ms already release six. At
  // 200 ms more the gap of 300 is not over, at 100 more it is, and the last step sends the two
  // left of 14.
  const sent = [50, 200, 100, 320].map((ms) => {
    ticker.step(ms);
    return batches();
  });
  expect(sent).toEqual([[6], [], [6], [2]]);
});

it("reports only the player's side, keeps hits on robots to itself and leaves out empty extras", () => {
  AttackDataUtils.addAttackData(new AttackVO(), [hitOf({ v: 1 })]);
  AttackDataUtils.addAttackData(attack, []);
  AttackDataUtils.addAttackData(attack, [hitOf({ v: 2 })], UnitType.Robot);
  AttackDataUtils.addAttackData(attack, [hitOf({ v: 3, c: [2], wg: 5 })]);
  ticker.step(320);
  const record = { u: 7, st: attack.skillId, l: [{ id: 9, at: UnitType.Node, v: 3, c: [2], wg: 5 }] };
  expect(app.requests).toEqual([[MapRequest.attack, 0, 0, [record]]]);
  // The hit on the robot and the one on the node are both counted for the companions, though only
  // the latter was sent.
  expect(counted).toHaveBeenCalledTimes(2);
});
