import { DamageCode } from "../records/DamageCode";

/** The `p1` of a skill row. */
export const Element = { Burn: 1, Ice: 2, Elect: 3, Poison: 4, Shadow: 5, Light: 6 } as const;

/** In the order of `Element`. The stem begins the names of the element's attributes. */
export const ELEMENTS = [
  { stem: "burn", code: DamageCode.Burn },
  { stem: "ice", code: DamageCode.Ice },
  { stem: "elect", code: DamageCode.Elect },
  { stem: "poisn", code: DamageCode.Poison },
  { stem: "shadow", code: DamageCode.Shadow },
  { stem: "light", code: DamageCode.Light },
] as const;

export type ElementInfo = (typeof ELEMENTS)[number];
export type ElementStem = ElementInfo["stem"];

export function elementOf(element: number | undefined): ElementInfo | undefined {
  return element ? ELEMENTS[element - 1] : undefined;
}

/** No weakness makes an element more than four times as strong. */
export const LEAST_ELEMENT_RESIST = 0.25;
