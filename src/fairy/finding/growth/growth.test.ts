/*
 * Runs the red-point rules and the ring geometry of the fairies' growth against a started test
 * app. State comes in through `app.push`, as server messages would, so the checks read it from
 * `App` by their usual getters. The app is shared by all the tests here, and what one pushes stays
 * for the next. Before each test every fairy is put back to one star, because the checks turn down
 * a fairy without one.
 */
import { startTestApp } from "@tests/unit/startTestApp";
import { beforeEach, expect, it } from "vitest";
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import conditions from "@/core/conditions/feature";
import { PlayerPush } from "@/core/player/protocol";
import { CampType } from "@/pve/campaign/camps";
import campaignFeature from "@/pve/campaign/feature";
import finding from "../feature";
import { Fairy, FairyTrack, FindFairyPush } from "../protocol";
import { dragTurn, placeOnRing } from "./cosms/ring";
import { bestRule } from "./godRules/bestRule";
import { FairyGrowthPush } from "./protocol";
import { growthChecks } from "./redPoints";

const app = await startTestApp(conditions, campaignFeature, finding);
app.push(PlayerPush.info, { grade: 200, chapter: 100 });
const ocean = App.campaign.getCampsByType(CampType.StarOcean)[0];
/**
 * Read from the same field as in `checkFFStarOceanRp`, so the cases follow the configured top
 * floor.
 */
const TOP = Number(ocean?.sp8);

beforeEach(() => {
  const all = Object.values(Fairy).map((fairy) => [fairy, { star: 1, exp: 0 }]);
  app.push(FindFairyPush.record, { fairies: Object.fromEntries(all) });
});

it("chooses the rule that can rise, and of several the least grown", () => {
  const rules = rowsOf(FairyTrack.GodRules);
  app.push(PlayerPush.attributes, { attrs: { icedam: 9999, electdam: 9999 }, totalCap: 0 });
  app.push(FairyGrowthPush.godRules, { grades: { 2: 3, 3: 1 } });
  expect(bestRule(rules)).toBe(2);
  app.push(PlayerPush.attributes, { attrs: { icedam: 0, electdam: 0 }, totalCap: 0 });
  expect(bestRule(rules)).toBe(0);
});

// In order: too little power, where the sweep left doesn't count below the top; enough power; best
// at the top without a sweep, where power no longer helps; best at the top with one.
it.each([
  { l_: 3, hl_: 3, c_: 1, power: 0, dot: false },
  { l_: 3, hl_: 3, c_: 0, power: 1e12, dot: true },
  { l_: 0, hl_: TOP, c_: 0, power: 1e12, dot: false },
  { l_: TOP, hl_: TOP, c_: 1, power: 0, dot: true },
])("marks the star ocean while a floor or a sweep is left: %j", ({ power, dot, ...record }) => {
  app.push(PlayerPush.attributes, { attrs: {}, totalCap: power });
  app.push(FairyGrowthPush.starOcean, record);
  expect(growthChecks.checkFFStarOceanRp()).toBe(dot);
});

it("turns the ring a degree further than the finger, also across the line behind it", () => {
  const middle = { x: 0, y: 0 };
  const at = (degrees: number) => ({ x: Math.cos((degrees * Math.PI) / 180), y: Math.sin((degrees * Math.PI) / 180) });
  // The results fit 5/12 of the finger's angle plus one degree: 90 * 5/12 + 1 = 38.5, and 20 *
  // 5/12 + 1 = 9.33.
  expect(dragTurn(at(0), at(90), middle)).toBeCloseTo(38.5);
  // From 170 to -170 is 20 degrees the short way, not -340; the next line takes the same way back.
  expect(dragTurn(at(170), at(-170), middle)).toBeCloseTo(9.33, 1);
  expect(dragTurn(at(-170), at(170), middle)).toBeCloseTo(-9.33, 1);
  expect(placeOnRing(90)).toMatchObject({ inFront: true });
  expect(placeOnRing(270)).toMatchObject({ inFront: false });
});
