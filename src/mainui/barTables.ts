import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber } from "@/core/config/configParsers";
import { StaticData } from "@/core/config/StaticData";

/** What the operator decides about one type of button. The flags are 0 or 1. */
export interface BarRecord {
  /** Lower ones come first. */
  index: number;
  /** It belongs to an activity, and stands in the rows below the permanent buttons. */
  isTemp: number;
  /** It stays when the bar is collapsed. */
  isWhite: number;
  /** It asks for attention until it is tapped. */
  isSpec: number;
  /** The chapter and the VIP grade from which it shows. */
  chapter: number;
  vip: number;
}

export type BarRows = Record<string, Partial<BarRecord>>;

export interface BarGroups {
  /** The types that each group holds. */
  matchRelation: Record<string, readonly string[] | undefined>;
}

declare module "@/core/config/StaticData" {
  interface StaticValues {
    TOPTOOL_BAR_CONF: BarRows;
    TOPTOOL_BAR_BTN_GROUP: BarGroups;
    LEFTTOOL_BAR_CONFIG: BarRows;
    LEFTTOOL_BAR_BTN_GROUP: BarGroups;
    CHATTOOL_BAR_CONF: BarRows;
    CHATTOOL_BAR_BTN_GROUP: BarGroups;
    /** By button type, the server day from which it shows. */
    ICON_ACTIVE_OPEN: Record<string, number>;
  }
}

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The chapter from which a collapsed bar keeps only its white-listed buttons. */
    WHITE_BAR_CONDITION: number;
  }
}
ConfigManager.instance.define("WHITE_BAR_CONDITION", asNumber);

/** The bars that take any button, and the tables that order theirs. */
export const ROW_TABLES = {
  top: "TOPTOOL_BAR_CONF",
  left: "LEFTTOOL_BAR_CONFIG",
  chat: "CHATTOOL_BAR_CONF",
} as const;
export type OpenBar = keyof typeof ROW_TABLES;

const LAST = 9999;

export function barRecord(row: Partial<BarRecord> = {}): BarRecord {
  return { isTemp: 0, isWhite: 0, isSpec: 0, chapter: 0, vip: 0, ...row, index: row.index || LAST };
}

export function rowsOf(bar: OpenBar): BarRows {
  return StaticData[ROW_TABLES[bar]];
}

export function whiteListChapter(): number {
  return ConfigManager.instance.getDataByName(ConfigConst.WHITE_BAR_CONDITION) ?? 0;
}
