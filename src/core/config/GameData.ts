import { PrivilegeTempCate } from "../conditions/PrivilegeTempCate";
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

/** Fills every store from the built game data. The client and the sandbox server both start with this call. */
export function installGameData(data: GameData): void {
  TemplateManager.setup(data.tables, data.config);
  ConfigManager.instance.clearCache();
  UpgradeTempCate.instance.setup(data.tables.upgradetemp);
  IndulgenceGiftCate.instance.setup(data.tables.indulgencegifttemp);
  PreviewTempCate.instance.setup(data.tables.previewtemp);
  PrivilegeTempCate.instance.setup(data.tables.privilegetemp);
  mergeStaticData(data);
}
