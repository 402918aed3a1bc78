import { readFileSync } from "node:fs";
import { join } from "node:path";
import { type GameData, installGameData, type SecondWavePiece } from "@/core/config/GameData";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Language, type LanguagePack } from "@/core/text/Language";
import { ensureTables } from "../../tools/build/ensureContent";
import { paths } from "../../tools/paths";

interface BuiltData extends GameData {
  texts: LanguagePack;
}

/** Outlives the modules, which each test file of a worker loads anew. */
const worker = globalThis as { builtData?: BuiltData };

// With this module, since no test's time is meant to pay for it.
if (!worker.builtData) {
  await ensureTables();
  worker.builtData = readBuiltData();
}
const { texts, ...gameData } = worker.builtData;

/** Installs the built tables and texts. A test may change the tables, but not their rows. */
export function loadGameData(): void {
  const tables = Object.entries(gameData.tables).map(([name, rows]) => [name, { ...rows }]);
  installGameData({ ...gameData, tables: Object.fromEntries(tables) });
  Language.init({ ...texts });
}

/** Both waves and the server's own tables in one. */
function readBuiltData(): BuiltData {
  const read = (name: string) => readFileSync(join(paths.tables, "data", name), "utf8");
  const data: GameData = JSON.parse(read("config_data.json"));
  const texts: LanguagePack = JSON.parse(read("language.json"));
  TemplateManager.setup(data.tables, {});
  for (const line of read("second_wave.txt").split("\n")) {
    const piece: SecondWavePiece = JSON.parse(line);
    TemplateManager.addRows(piece.tables ?? {});
    if (piece.unread) TemplateManager.addUnread(piece.unread);
    Object.assign(texts, piece.texts);
  }
  TemplateManager.addRows(JSON.parse(read("server_tables.json")));
  const tables = TemplateManager.allTemplateData;
  for (const rows of Object.values(tables)) Object.values(rows).forEach(Object.freeze);
  return { ...data, tables, texts };
}
