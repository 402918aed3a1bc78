/*
 * Judges a measured figure by a scale and logs it under the ids of the screens then visible.
 * `check` joins those ids into a combination, by which both `worst` and `logged` are kept.
 */
import { vyr } from "./vyr";

export interface WatchedScreen {
  readonly visible: boolean;
}

interface Scale {
  subject: string;
  unit: string;
  isWorse(value: number, than: number): boolean;
  recordedBeyond: number;
  /** Worst first. */
  grades: readonly { beyond: number; word: string; level: "log" | "warn" }[];
}

/** Follows one figure against the combination of open screens, and logs each bad case once. */
export class ScreenWatch {
  readonly screens = new Map<string | number, WatchedScreen | undefined>();
  /** The worst value seen, by combination. */
  readonly worst = new Map<string, number>();
  private readonly logged = new Set<string>();

  constructor(private readonly scale: Scale) {}

  check(value: number): void {
    // `isWorse` is called apart from its scale here, so an implementation must not rely on `this`.
    const { subject, unit, isWorse, recordedBeyond, grades } = this.scale;
    if (this.screens.size === 0 || !isWorse(value, recordedBeyond)) return;
    const combination = [...this.screens].map(([id, screen]) => (screen?.visible === false ? "" : `${id}_`)).join("");
    if (isWorse(value, this.worst.get(combination) ?? recordedBeyond)) this.worst.set(combination, value);

    const grade = grades.find(({ beyond }) => isWorse(value, beyond));
    // The value is part of the key: with screens 1 and 3 visible, 401 gives `1_3_401`, so 402
    // would be logged as well.
    if (!grade || this.logged.has(combination + value)) return;
    this.logged.add(combination + value);
    vyr[grade.level](`当前界面组合${subject} ${grade.word} ${combination};${unit}为${value}`);
  }
}
