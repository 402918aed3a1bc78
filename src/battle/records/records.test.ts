/*
 * Runs the records feature in a test app and checks two things: server pushes reach the player's
 * unit record through the events that the feature listens to, and a monster's `show` string is
 * read correctly.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it } from "vitest";
import { App } from "@/core/App";
import { PlayerPush } from "@/core/player/protocol";
import feature from "./feature";
import { MonsterVO } from "./MonsterVO";

it("the player's unit follows the player, and a reset keeps only the base attributes", async () => {
  const app = await startTestApp(feature);
  const { playerBattleVo: unit, playerBattleData: attr } = App.player;
  app.push(PlayerPush.info, { uid: 42, name: "青云", grade: 3 });
  app.push(PlayerPush.model, { b: "body", w: "sword" });
  app.push(PlayerPush.attributes, { attrs: { hp: 500, atk: 20 }, totalCap: 99 });
  app.push(PlayerPush.heads, { owned: {}, current: 7 });
  expect(unit).toMatchObject({ id: 42, name: "青云", level: 3, model: "body", w: "sword", cap: 99, head: 7 });

  // The buff's 5 lies on top of the base attack, so the push that makes the base 30 gives 35. The
  // life left stays at 500 - 120 = 380 although the maximum rises to 600; only `init` drops the
  // buff, refills the life and zeroes the count.
  attr.toBuffAttr({ atk: 5 });
  attr.deducthp(120);
  attr.hitCount++;
  app.push(PlayerPush.attributes, { attrs: { hp: 600, atk: 30 }, totalCap: 120 });
  expect([attr.atk, attr.t_atk, attr.t_lefthp]).toEqual([30, 35, 380]);
  attr.init();
  expect([attr.t_atk, attr.t_lefthp, attr.hitCount]).toEqual([30, 600, 0]);
});

// Without a part after the bar there is no effect, and the delay is dropped too.
it.each([
  ["300|smoke", { delay: 300, effect: "smoke" }],
  ["300", {}],
])("a monster that shows as %s", (show, effect) => {
  expect(Object.assign(new MonsterVO(), { show }).showEffect).toEqual(effect);
});
