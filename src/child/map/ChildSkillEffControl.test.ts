/*
 * Runs the show of the summoned children on a stepped ticker and checks their places, their stay
 * and their removal. `summon` writes straight into the records of `App.child`, because the control
 * reads from there who is at work.
 */
import { startArena } from "@tests/battle/arena";
import { expect, it, onTestFinished } from "vitest";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { GMath } from "@/core/utils/GMath";
import { ticker } from "@/engine";
import { ChildManager } from "../model/ChildManager";
import { ChildSkillEffControl } from "./ChildSkillEffControl";

await startArena(defineFeature({ models: () => ({ child: ChildManager.instance }) }));

const CASTER = { x: 0, y: 0 };
const FOE = { x: 400, y: 0 };

function summon(...children: number[]): ChildSkillEffControl {
  // One star makes a child owned; without it `getChild` gives nothing and nobody comes.
  for (const child of children) App.child.records.star[child] = 1;
  // Work is kept by place, counted from 1: children 4 and 5 become { 1: 4, 2: 5 }.
  App.child.family.record.work = Object.fromEntries(children.map((child, index) => [index + 1, child]));
  const control = new ChildSkillEffControl(CASTER, FOE);
  onTestFinished(() => control.dispose());
  return control;
}

it("stands the children round the target, the first towards the caster, for nine seconds", () => {
  const control = summon(1, 2, 3);
  // Entries are spread over one second, so all three have come by now.
  ticker.step(1000);
  const [first, ...others] = [...control.childrenList].map(({ x, y }) => ({ x: Math.round(x), y: Math.round(y) }));
  // The first place lies on the line to the caster, at 400 - 150.
  expect(first).toEqual({ x: 250, y: 0 });
  expect(others.map(({ x, y }) => Math.round(GMath.distance(x, y, FOE.x, FOE.y)))).toEqual([150, 150]);
  // The next two stand 45 degrees to either side of that line, hence one of each sign.
  expect(others.map(({ y }) => Math.sign(y)).sort()).toEqual([-1, 1]);

  ticker.step(7500);
  expect(control.childrenList.size).toBe(3);
  // At 11.5 seconds even the last to come has had its nine, finished its strike and faded.
  ticker.step(3000);
  expect(control.childrenList.size).toBe(0);
});

it("takes the children along when the map is left, and brings no more", () => {
  const control = summon(1, 2, 3, 4, 5, 6);
  ticker.step(500);
  const arrived = [...control.childrenList];
  expect(arrived.length).toBeLessThan(6);
  control.dispose();
  // Long enough for each cancelled entry to have come due.
  ticker.step(1000);
  expect(control.childrenList.size).toBe(0);
  expect(arrived.every(({ isDie }) => isDie)).toBe(true);
});
