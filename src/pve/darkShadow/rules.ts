/*
 * Turns the raw config and camp fields of the harmony boss into the forms that its pages and
 * checks use. The config is read at each call, under keys defined by the protocol module, which is
 * why that one is imported for its effect alone.
 */
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import type { CampTemp } from "../campaign/camps";
import { type DailyWindow, windowsOf } from "../campaign/schedule";
import { type ChallengeLimits, challengeLimits } from "../modes/steps/challengeLimits";
import { type DamageStep, damageSteps } from "../modes/steps/damageSteps";
import "./protocol";

export const harmonyWindows = (): DailyWindow[] =>
  windowsOf(ConfigManager.instance.getDataByName(ConfigConst.HARMONY_BOSS_TIME));

export const harmonyLimits = (): ChallengeLimits =>
  challengeLimits(ConfigManager.instance.getDataByName(ConfigConst.HARMONY_BOSS_CONFIG));

/**
 * An empty list when the config has no value, so callers can go through it without a check.
 */
export const harmonyMarks = (): readonly number[] =>
  ConfigManager.instance.getDataByName(ConfigConst.HARMONY_BOSS_LUCK) ?? [];

/** The least damage that has a place among players, and among guilds. */
export const harmonyLeast = ({ sp7 = 0, sp8 = 0 }: Pick<CampTemp, "sp7" | "sp8">): { self: number; guild: number } => ({
  self: Number(sp7),
  guild: Number(sp8),
});

/**
 * The camp's sp2 picks the set of steps: 3 leads to HARMONY_BOSS_DAMAGE_3 and harmony_damage_3,
 * and a camp without sp2 uses set 1.
 */
export const harmonySteps = ({ sp2 = 1 }: Pick<CampTemp, "sp2">): DamageStep[] =>
  damageSteps(`HARMONY_BOSS_DAMAGE_${sp2}`, `harmony_damage_${sp2}`);
