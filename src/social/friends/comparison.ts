import { inPercent } from "@/core/utils/shares";
export interface Bar {
  /** Of 100. */
  value: number;
  leads: boolean;
}

/** The bars of two powers: the greater one is full, and the left one leads when they are equal. */
export function comparedBars(left: number, right: number): [left: Bar, right: Bar] {
  const most = Math.max(left, right);
  const share = (power: number) => Math.floor(inPercent(power, most));
  return [
    { value: share(left), leads: left >= right },
    { value: share(right), leads: right > left },
  ];
}
