/*
 * Checks the boss announcement by sending a list with one open activity and driving the heartbeat
 * by hand. Activity 202 stands second among the four bosses, hence the payload 2. Three minutes
 * are 180 beats with looks at beats 5, 65 and 125, yet only the first look announces.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { QVEvent } from "@/core/events/QVEvent";
import { HOUR_SECONDS } from "@/core/time/units";
import timedFeature from "./feature";
import { TimedActivityPush } from "./protocol";

it("announces a boss once a day, also to whoever stays through midnight", async () => {
  const app = await startTestApp(timedFeature);
  const announced = app.record("AK_BOSS_OPEN");
  const start = App.clock.serverSecond;
  app.push(TimedActivityPush.list, {
    time: [{ id: StaticData.DAILY_ACTIVITY_202, start, end: start + HOUR_SECONDS }],
  });
  const minutes = (count: number) => {
    for (let beat = 0; beat < count * 60; beat++) DispatcherManager.dispatch(QVEvent.HEARTBEAT);
  };
  minutes(3);
  expect(announced).toEqual([["AK_BOSS_OPEN", 2]]);

  // Clears the marks while the activity is still open, so the next look, at beat 185, announces it
  // again.
  DispatcherManager.dispatch(QVEvent.UPDATE_HOUR24);
  minutes(3);
  expect(announced).toHaveLength(2);
});
