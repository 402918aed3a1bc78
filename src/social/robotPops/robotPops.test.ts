/*
 * Drives a robot's speech action with a stepped ticker and checks its timing and that no line is
 * repeated. The texts come from a mocked JSON file, and a spy on `MapChatPop.preData` reveals what
 * is said.
 */
import { bareLayers } from "@tests/unit/bareLayers";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { RobotVO } from "@/battle/records/RobotVO";
import { GApp } from "@/core/GApp";
import { resources, Texture, ticker } from "@/engine";
import { AvatarLayer } from "@/world/avatar/AvatarLayer";
import { MapChatPop } from "@/world/chat/MapChatPop";
import feature from "./feature";
import { RobotPopAction } from "./RobotPopAction";
import { RobotPopManager } from "./RobotPopManager";

// Mocked before the app starts, so that a load from the feature's start hook gets these lists too.
vi.spyOn(resources, "loadJson").mockResolvedValue({
  robot: { 1: { txts: ["一", "二", "三"] }, 2: { txts: ["甲", "乙"] } },
});
await startTestApp(bareLayers, feature);
GApp.avatarLayer = new AvatarLayer();
vi.spyOn(resources, "getTexture").mockReturnValue(Texture.blank(8, 8));

it("says each line of its kind once, at half a second and then every six seconds", async () => {
  await RobotPopManager.instance.load();
  const shown = vi.spyOn(MapChatPop.prototype, "preData");
  const action = RobotPopAction.create({ x: 0, y: 0, heady: 90 }, Object.assign(new RobotVO(), { robotType: 1 }));
  // Each step passes its due time by 20 ms. Clearing the spy first makes a silent step yield
  // undefined instead of the previous line.
  const said = [520, 6020, 6020, 6020].map((ms) => {
    shown.mockClear();
    ticker.step(ms);
    action.update();
    return shown.mock.lastCall?.[0];
  });
  // The pick is random, so the lines are compared sorted; the sort goes by character code, not by
  // the value of the numerals.
  expect(said.slice(0, 3).toSorted()).toEqual(["一", "三", "二"]);
  expect(said[3]).toBeUndefined();
  // The places that one robot has used are taken for every other.
  expect(RobotPopManager.instance.getOnePop(2)).toBeUndefined();
  RobotPopManager.instance.clear();
  expect(RobotPopManager.instance.getOnePop(2)).toMatch(/[甲乙]/);
  action.dispose();
});
