import { PrivilegeTempCate } from "../conditions/PrivilegeTempCate";
import type { LanguagePack } from "../text/Language";
import { ConfigManager } from "./ConfigManager";
import { IndulgenceGiftCate } from "./IndulgenceGiftCate";
import { PreviewTempCate } from "./PreviewTempCate";
import { mergeStaticData, type StaticValues } from "./StaticData";
import type { TableSet } from "./Tables";
import { type RawConfigValue, TemplateManager } from "./TemplateManager";
import { UpgradeTempCate } from "./UpgradeTempCate";

/** The resource that holds the game data; it belongs to the group loaded before the game starts. */
export const GAME_DATA_RESOURCE = "config_data_json";

/** The shape of that resource. */
export interface GameData {
  tables: TableSet;
  config: Record<string, RawConfigValue>;
  StaticData: Partial<StaticValues>;
}

/** The resource that holds the table rows and texts which the first fight does without. */
export const SECOND_WAVE_RESOURCE = "second_wave_json";

export interface SecondWaveData {
  tables: TableSet;
  texts: LanguagePack;
}

/** Fills every store from the built game data. The client and the sandbox server both start with this call. */
export function installGameData(data: GameData): void {
  TemplateManager.setup(data.tables, data.config);
  indexTables();
  mergeStaticData(data);
}

/** Adds rows to the installed tables. */
export function addTables(tables: TableSet): void {
  TemplateManager.addRows(tables);
  indexTables();
}

function indexTables(): void {
  const tables = TemplateManager.allTemplateData;
  ConfigManager.instance.clearCache();
  UpgradeTempCate.instance.setup(tables.upgradetemp);
  IndulgenceGiftCate.instance.setup(tables.indulgencegifttemp);
  PreviewTempCate.instance.setup(tables.previewtemp);
  PrivilegeTempCate.instance.setup(tables.privilegetemp);
}
