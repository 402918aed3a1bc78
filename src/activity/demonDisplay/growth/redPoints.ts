import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { type GrowthStep, magicRows, magicStep, monkeyRows, monkeyStep } from "./rules";

export const stepOfMonkey = (row: UpgradeTemp): GrowthStep | undefined =>
  monkeyStep(row, App.dd.getMonkey(row.sonType));

export const stepOfMagic = (row: UpgradeTemp): GrowthStep | undefined =>
  magicStep(row, App.dd.monkeyInfo.magic?.[row.sonType]);

export const canPay = (step: GrowthStep | undefined): boolean =>
  step?.cost.every(({ tid, count }) => App.goods.getSpendableCount(tid) >= count) ?? false;

/** The first monkey that can grow now. */
export const nextMonkey = (): UpgradeTemp | undefined => monkeyRows().find((row) => canPay(stepOfMonkey(row)));

/** Whether a player without any monkey can win one. */
export const firstMonkeyWaits = (): boolean =>
  nextMonkey() !== undefined && !monkeyRows().some(({ sonType }) => App.dd.getMonkeyActiveStatue(sonType));

// The hub may be open as the edition ends, and nothing grows after that.
export const growthChecks = {
  checkDemonMonkeyRp: (): boolean => !App.dd.isEnd() && nextMonkey() !== undefined,
  checkDemonMagicRp: (): boolean => !App.dd.isEnd() && magicRows().some((row) => canPay(stepOfMagic(row))),
};
