import { TemplateManager } from "@/core/config/TemplateManager";

/** What a player can make from some level or rebirth on. */
export interface MakeTemp {
  id: number;
  needgrade: number;
  /** The rebirth grade needed. */
  step?: number;
  /** A goods text. */
  cost: string;
  /** The possible pieces as a goods text, with their weights in place of counts. */
  pool: string;
  /** The highest bonus on the base attributes, in percent. */
  maxBonus: number;
  /** The extra attribute records that a piece may get, each with a chance of its own. */
  attrs: number[];
  attrChance: number;
}

declare module "@/core/config/Tables" {
  interface Tables {
    maketemp: MakeTemp;
  }
}

/** The best that the level and the rebirth allow. */
export function makeRowFor(level: number, rebirth: number): MakeTemp | undefined {
  return TemplateManager.getRows("maketemp").findLast(
    ({ needgrade, step = 0 }) => needgrade <= level && step <= rebirth,
  );
}
