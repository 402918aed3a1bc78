/*
 * Merges the texts, tables, configuration and JSON of all modules and plans the data files from
 * them. Texts and rows are gathered across modules first and then picked by wave, so that a new
 * player loads little before the game starts. Each file goes to the plan and also to `documents`,
 * where planFonts finds the characters to keep, so the data must be planned before the fonts.
 */
import type { SecondWavePiece } from "@/core/config/GameData";
import type { TableName, Tables } from "@/core/config/Tables";
import type { UnreadPiece } from "@/core/config/UnreadRows";
import { appendTo, groupBy } from "@/core/utils/lists";
import { DATA_GROUP, SECOND_WAVE_GROUP } from "@/engine/resources/formats";
import type { Texts } from "./defineContent";
import { type JsonPart, mergeJson } from "./mergeJson";
import type { Plan } from "./Plan";
import type { PlannedSource } from "./PlannedContent";
import { jsonArtifact, linesArtifact } from "./RecipeCache";
import { type Entry, Section, sharedKeys } from "./Section";
import { isDescribedLater, isFirstWave, isReadOnDemand, speaksInOpening, speaksOnMap, waveOf } from "./waves";

/** The merged texts and tables, for the steps that check them and cut the fonts to them. */
export interface MergedData {
  /**
   * Includes the login texts, which planData adds.
   */
  texts: Section<Texts[string]>;
  loginTexts: Texts;
  /**
   * By table name, with the rows of all waves together.
   */
  tables: Map<string, Section<unknown>>;
  /** Every JSON file by path. */
  documents: Map<string, unknown>;
  /** The values whose texts can show before the second wave has come, some of them in one weight only. */
  shownFirst: Record<"opening" | "any" | "regular" | "bold", unknown[]>;
}

/** The owner of files that no single module defines. */
export const THE_BUILD = "the content build";

const GAME_DATA = "config_data";
const SECOND_WAVE = "data/second_wave.txt";
const SERVER_TABLES = "data/server_tables.json";
/** Of JSON. A phone reads and adds so much in a few milliseconds. */
const PIECE_LENGTH = 16_000;

/** Plans the language packs, the tables, the static data and all other JSON. */
export function planData(plan: Plan, sources: readonly PlannedSource[]): MergedData {
  const loginTexts = Section.gather(sources, "text", (content) => content.loginTexts);
  const texts = Section.gather(sources, "text", (content) => content.texts);
  for (const { key, value, file } of loginTexts.entries()) texts.add(key, value, file);
  const tables = gatherTables(sources);
  const config = Section.gather(sources, "configuration value", (content) => content.config);

  const documents = new Map<string, unknown>();
  // Plans a file and records its value under the same path, so that the fonts cover what it says.
  const addDocument = (path: string, value: unknown, file: string) => {
    plan.add(path, { artifact: jsonArtifact(value) }, file);
    documents.set(path, value);
  };
  // Resources that a module puts in a group itself get no default group below. planFiles adds them
  // to their own groups afterwards.
  const grouped = new Set(sources.flatMap(({ content }) => Object.values(content.groups ?? {}).flat()));
  const addResource = (name: string, value: unknown, group = DATA_GROUP) => {
    addDocument(`data/${name}.json`, value, THE_BUILD);
    const resource = plan.name(`data/${name}.json`, THE_BUILD);
    if (!grouped.has(resource)) plan.addToGroup(group, resource);
  };

  addResource("login_language", loginTexts.toRecord(), "login");
  // Login texts belong to the first language pack whichever module defines them, and so stay out
  // of the second wave.
  const comesFirst = (text: Entry<unknown>) => isFirstWave(text) || loginTexts.has(text.key);
  addResource("language", texts.toRecord(comesFirst));
  const firstRows = rowsOfWave(tables, "first");
  // Rows whose descriptions can wait keep an empty `desc` here. The real one travels with the
  // second wave.
  const undescribed = { ...firstRows, ...changeDescribed(firstRows, (row) => ({ ...row, desc: "" })) };
  // The empty StaticData is there even if no module gives any, and merges with the parts of those
  // that do.
  const gameData = { tables: undescribed, config: config.toRecord(), StaticData: {} };
  for (const [name, parts] of gatherJson(sources, gameData)) {
    // A merged file is loaded as a whole, so a single part from the first wave brings all of it
    // forward.
    const isNeededFirst = name === GAME_DATA || parts.some(isFirstWave);
    addResource(name, mergeJson(name, parts), isNeededFirst ? DATA_GROUP : SECOND_WAVE_GROUP);
  }
  const secondWave = inPieces(
    { ...rowsOfWave(tables, "second"), ...changeDescribed(firstRows, ({ desc }) => ({ desc })) },
    texts.toRecord((text) => !comesFirst(text)),
  );
  plan.add(SECOND_WAVE, { artifact: linesArtifact(secondWave) }, THE_BUILD);
  plan.addToGroup(SECOND_WAVE_GROUP, plan.name(SECOND_WAVE, THE_BUILD));
  // addDocument is not used for this file, as it is written in lines, so it has to be recorded
  // here for the fonts.
  documents.set(SECOND_WAVE, secondWave);
  // Rows that belong to neither wave go to a file that gets no group here.
  addDocument(SERVER_TABLES, rowsOfWave(tables, "never"), THE_BUILD);
  for (const { key, value, file } of Section.gather(sources, "file", (content) => content.jsonFiles).entries()) {
    addDocument(key, value, file);
  }
  return { texts, loginTexts: loginTexts.toRecord(), tables, documents, shownFirst: shownFirst(sources) };
}

/**
 * A piece has rows of one table or some texts, and a long table gives several pieces. Rows read on
 * demand stay a JSON string within the JSON, so parsing the piece does not yet parse them.
 */
function inPieces(tables: Record<string, object>, texts: Texts): SecondWavePiece[] {
  const pieces = Object.entries(tables).flatMap(([name, rows]) =>
    split({ ...rows }).map((part) =>
      isReadOnDemand(name) ? { unread: unreadPiece(name, part) } : { tables: { [name]: part } },
    ),
  );
  return [...pieces, ...split(texts).map((part) => ({ texts: part }))];
}

/**
 * Needs numeric row ids and at least one row. The range may have gaps: rows 3, 7 and 12 give [3,
 * 12].
 */
function unreadPiece(name: string, rows: object): UnreadPiece {
  const ids = Object.keys(rows).map(Number);
  return { table: name as TableName, ids: [Math.min(...ids), Math.max(...ids)], rows: JSON.stringify(rows) };
}

/**
 * Cuts a record by the running length of its values as JSON, without their keys. Values of 10,000,
 * 5,000 and 3,000 characters bring the total to 10,000, 15,000 and 18,000, so the first two share
 * piece 0 and the third opens piece 1. A value is never divided, so one long value can make a
 * piece exceed the limit. An empty record gives no pieces.
 */
function split<Value>(record: Readonly<Record<string, Value>>): Record<string, Value>[] {
  let length = 0;
  const pieceOf = ([, value]: [string, Value]) => {
    length += JSON.stringify(value).length;
    return Math.floor(length / PIECE_LENGTH);
  };
  return Object.values(groupBy(Object.entries(record), pieceOf)).map((piece) => Object.fromEntries(piece));
}

function rowsOfWave(tables: MergedData["tables"], wave: ReturnType<typeof waveOf>): Record<string, object> {
  const parts = [...tables].flatMap(([name, table]) => {
    const rows = table.toRecord((row) => waveOf(name, row) === wave);
    // Tables without rows in this wave are left out altogether.
    return Object.keys(rows).length > 0 ? [[name, rows]] : [];
  });
  return Object.fromEntries(parts);
}

/** The rows whose descriptions can wait until screens open. */
function changeDescribed(tables: Record<string, object>, change: (row: { desc?: string }) => object) {
  const changed = (rows: object) => Object.fromEntries(Object.entries(rows).map(([id, row]) => [id, change(row)]));
  // Only the tables described later come back, so planData spreads them over all first rows to
  // keep the others.
  const described = Object.entries(tables).filter(([name]) => isDescribedLater(name));
  return Object.fromEntries(described.map(([name, rows]) => [name, changed(rows)]));
}

/** What the first wave says: in bubbles without bold, and the names of figures and loot in bold alone. */
function shownFirst(sources: readonly PlannedSource[]): MergedData["shownFirst"] {
  const own = sources.filter(isFirstWave).map(({ content }) => content);
  // Takes the rows as the modules define them, from all modules unless `from` narrows them down.
  const rowsOf = <Name extends TableName>(name: Name, from = sources.map(({ content }) => content)) =>
    from.flatMap(({ tables }) => Object.values<Tables[Name]>({ ...tables?.[name] }));
  const loot = new Set(rowsOf("droptemp").flatMap(({ goods }) => goods));
  // Figures count only from modules of the first wave, but loot from any module, as long as some
  // drop lists its `tid`.
  const named = [...rowsOf("upgradetemp", own), ...rowsOf("goodstemp").filter(({ tid }) => loot.has(tid))];
  const speakers = sources.filter(speaksOnMap).map(({ content }) => content);
  const opening = sources.filter(speaksInOpening).map(({ content }) => content);
  return {
    opening: opening.flatMap(({ texts, json, jsonFiles }) => [texts, json, jsonFiles]),
    any: speakers.flatMap(({ texts, staticData }) => [texts, staticData]),
    regular: [...speakers.map(({ json }) => json), ...rowsOf("chaptertemp", own).map(({ name }) => name)],
    bold: [...speakers.map(({ jsonFiles }) => jsonFiles), ...named.map(({ name }) => name)],
  };
}

function gatherTables(sources: readonly PlannedSource[]): MergedData["tables"] {
  const gatherRows = (name: string) =>
    Section.gather(sources, `${name} row`, (content) => {
      // The wider type allows a lookup by any string, and a module without this table gives
      // undefined.
      const tables: Record<string, Record<string, unknown> | undefined> = { ...content.tables };
      return tables[name];
    });
  return new Map(sharedKeys(sources, (content) => content.tables).map((name) => [name, gatherRows(name)]));
}

/**
 * Collects the parts of each JSON file by name, leaving it to mergeJson to refuse clashes. Static
 * data is wrapped in its key so that it lands beside the tables in the game data.
 */
function gatherJson(sources: readonly PlannedSource[], gameData: object): Map<string, JsonPart[]> {
  const parts = new Map<string, JsonPart[]>();
  const add = (name: string, value: object, file: string) => appendTo(parts, name, { file, value });
  add(GAME_DATA, gameData, THE_BUILD);
  for (const { file, content } of sources) {
    if (content.staticData) add(GAME_DATA, { StaticData: content.staticData }, file);
    for (const [name, value] of Object.entries(content.json ?? {})) add(name, value, file);
  }
  return parts;
}
