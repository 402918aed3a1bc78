import { atOnce } from "@/engine/time/inSlices";
import { PrivilegeTempCate } from "../conditions/PrivilegeTempCate";
import { Language, type LanguagePack } from "../text/Language";
import { ConfigManager } from "./ConfigManager";
import { IndulgenceGiftCate } from "./IndulgenceGiftCate";
import { PreviewTempCate } from "./PreviewTempCate";
import { mergeStaticData, type StaticValues } from "./StaticData";
import type { TableSet } from "./Tables";
import { type RawConfigValue, TemplateManager } from "./TemplateManager";
import type { UnreadPiece } from "./UnreadRows";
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
export const SECOND_WAVE_RESOURCE = "second_wave_txt";

/** Each line of that resource is one, and is read by itself, so that nobody has to wait for the whole. */
export interface SecondWavePiece {
  tables?: TableSet;
  unread?: UnreadPiece;
  texts?: LanguagePack;
}

/** Fills every store from the built game data. The client and the sandbox server both start with this call. */
export function installGameData(data: GameData): void {
  TemplateManager.setup(data.tables, data.config);
  atOnce(indexTables());
  mergeStaticData(data);
}

/** Adds the second wave's rows and texts to the installed ones, and pauses after each piece. */
export function* addSecondWave(lines: string): Generator<void> {
  for (const line of lines.split("\n")) {
    addPiece(JSON.parse(line));
    yield;
  }
  yield* indexTables();
}

function addPiece({ tables, unread, texts }: SecondWavePiece): void {
  if (tables) TemplateManager.addRows(tables);
  if (unread) TemplateManager.addUnread(unread);
  if (texts) Language.add(texts);
}

function* indexTables(): Generator<void> {
  const tables = TemplateManager.readTables;
  ConfigManager.instance.clearCache();
  yield* UpgradeTempCate.instance.read(tables.upgradetemp);
  yield* IndulgenceGiftCate.instance.read(tables.indulgencegifttemp);
  yield* PreviewTempCate.instance.read(tables.previewtemp);
  yield* PrivilegeTempCate.instance.read(tables.privilegetemp);
}
