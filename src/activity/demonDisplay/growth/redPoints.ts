import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { type GrowthStep, magicRows, magicStep, monkeyRows, monkeyStep } from "./rules";

export const stepOfMonkey = (row: UpgradeTemp): GrowthStep | undefined =>
  monkeyStep(row, App.dd.getMonkey(row.sonType));

export const stepOfMagic = (row: UpgradeTemp): GrowthStep | undefined =>
  magicStep(row, App.dd.monkeyInfo.magic?.[row.sonType]);

export const canPay = (step: GrowthStep | undefined): boolean =>
  step?.cost.every(({ tid, count }) => App.goods.getSpendableCount(tid) >= count) ?? false;

export const growthChecks = {
  checkDemonMonkeyRp: (): boolean => monkeyRows().some((row) => canPay(stepOfMonkey(row))),
  checkDemonMagicRp: (): boolean => magicRows().some((row) => canPay(stepOfMagic(row))),
};
