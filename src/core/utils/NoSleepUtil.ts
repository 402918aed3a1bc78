import { keepScreenAwake } from "@/engine";

let allowSleep: (() => void) | undefined;

/** Keeps the screen on while the game plays itself. */
export const NoSleepUtil = {
  enable(): void {
    allowSleep ??= keepScreenAwake();
  },

  disable(): void {
    allowSleep?.();
    allowSleep = undefined;
  },
};
