import { ConfigManager } from "@/core/config/ConfigManager";
import { asTexts } from "@/core/config/configParsers";
import { GrabResult, type RedBagRecord } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** What a player may say in return for a share. */
    RED_BAG_RANDOM_TEXT: string[];
  }
}
ConfigManager.instance.define("RED_BAG_RANDOM_TEXT", asTexts);

/** A player has a share of so many red bags a day. */
export const MOST_GRABS = 8;

export const canGrab = ({ r, left, end }: RedBagRecord, grabbedToday: number, now: number): boolean =>
  r === GrabResult.None && left > 0 && end > now && grabbedToday < MOST_GRABS;
