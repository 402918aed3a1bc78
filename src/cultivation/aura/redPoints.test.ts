/*
 * Runs the red dot rules in a test app and pushes records through RoleAuraMsgProxy, to tell the
 * full check, which counts the fairies, from auraDot, which doesn't.
 */
import { replaceTables } from "@tests/unit/replaceTables";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { causesOf } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { AuraPush, AuraType } from "./protocol";
import { RoleAuraManager } from "./RoleAuraManager";
import { RoleAuraMsgProxy } from "./RoleAuraMsgProxy";
import { auraChecks, auraDot } from "./redPoints";

const app = await startTestApp(
  defineFeature({ models: () => ({ ra: RoleAuraManager.instance }), proxies: [RoleAuraMsgProxy] }),
);
Object.assign(App, { directBuy: { isPackDue: () => false } });

it("calls for the day's reward, though the fairies that its page leads to still wait", () => {
  replaceTables({ privilegetemp: {} });
  addRedPointChecks({ checkFindFairyEnterRed: () => true });
  // Only the aura itself is active, so the eggs can't add a daily reward of their own.
  vi.spyOn(App.ra, "checkAct").mockImplementation((type) => type === AuraType.Aura);
  app.push(AuraPush.record, { gcds: 1 });
  // With the reward claimed, auraDot has no cause left, and the fairies alone make the check true.
  expect([auraChecks.checkRoleAuraRed(), causesOf(auraDot)]).toEqual([true, []]);
  app.push(AuraPush.record, { gcds: 0 });
  expect(causesOf(auraDot)).toHaveLength(1);
});
