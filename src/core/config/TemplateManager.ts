import type { Table, TableName, TableSet, Tables } from "./Tables";
import { type UnreadPiece, UnreadRows } from "./UnreadRows";

/** A configuration value as the table holds it: a number, or a text that is often a list to be split. */
export type RawConfigValue = string | number;

type Id = number | string | undefined;

let tables: TableSet = {};
let unread = new UnreadRows();
let changes = 0;
/** By table. */
let rowLists = new WeakMap<object, readonly unknown[]>();
const configValues = new Map<string, RawConfigValue>();

const getterOf =
  <Name extends TableName>(name: Name) =>
  (id: Id) =>
    TemplateManager.getRow(name, id);

/** What is worked out from the tables, and only once until they change. */
export function fromTables<T>(workOut: () => T): () => T {
  let known: { value: T; changes: number } | undefined;
  return () => {
    if (known?.changes !== changes) known = { value: workOut(), changes };
    return known.value;
  };
}

/** Makes sure that the row can be found, or all of the table. */
function readUp(name: string, id?: number): void {
  for (const rows of unread.take(name, id)) Object.assign((tables as Record<string, object>)[name] ?? {}, rows);
}

function noteChange(): void {
  changes++;
  rowLists = new WeakMap();
}

/** The template store: read-only tables by name, and the raw configuration values. Unknown ids give nothing. */
export class TemplateManager {
  static setup(newTables: TableSet, config: Readonly<Record<string, RawConfigValue>>): void {
    tables = newTables;
    unread = new UnreadRows();
    noteChange();
    configValues.clear();
    for (const [name, value] of Object.entries(config)) TemplateManager.setConfigValue(name, value);
  }

  /** Adds rows, and what the present ones still lack. */
  static addRows(added: TableSet): void {
    const present: Record<string, Record<string, unknown>> = tables;
    const isNew = ([name]: [string, object]) => !present[name];
    // In place, since a large table comes in many pieces, and models keep rows.
    for (const [name, rows] of Object.entries(added)) {
      const table = present[name] ?? {};
      for (const [id, row] of Object.entries(rows)) {
        const known = table[id];
        if (typeof known === "object" && known) Object.assign(known, row);
        else table[id] = row;
      }
    }
    tables = { ...tables, ...Object.fromEntries(Object.entries(added).filter(isNew)) };
    noteChange();
  }

  /** Adds rows that are new, to be read when they are asked for. */
  static addUnread(piece: UnreadPiece): void {
    tables = { [piece.table]: {}, ...tables };
    unread.add(piece);
    noteChange();
  }

  /** Without the rows that nobody has asked for yet. */
  static get readTables(): TableSet {
    return tables;
  }

  static get allTemplateData(): TableSet {
    for (const name of unread.tables) readUp(name);
    return tables;
  }

  static getTable<Name extends TableName>(name: Name): Table<Name> {
    readUp(name);
    return tables[name] ?? {};
  }

  /** The rows of a table; numeric ids come in ascending order. */
  static getRows<Name extends TableName>(name: Name): readonly Tables[Name][] {
    const table = TemplateManager.getTable(name);
    const rows = rowLists.get(table) ?? Object.values(table);
    rowLists.set(table, rows);
    return rows as readonly Tables[Name][];
  }

  static getRow<Name extends TableName>(name: Name, id: Id): Tables[Name] | undefined {
    readUp(name, Number(id));
    const table: Table<Name> = tables[name] ?? {};
    return id !== undefined && Object.hasOwn(table, id) ? table[id] : undefined;
  }

  /** Configuration names are the same in any letter case. */
  static getConfigValue(name: string): RawConfigValue | undefined {
    return configValues.get(name.toUpperCase());
  }

  /** The empty text for a value that is not configured. */
  static getConfigText(name: string): string {
    return String(TemplateManager.getConfigValue(name) ?? "");
  }

  static setConfigValue(name: string, value: RawConfigValue): void {
    configValues.set(name.toUpperCase(), value);
  }

  static deleteConfigByName(name: string): void {
    configValues.delete(name.toUpperCase());
  }

  static getPreviewByTypeId(type: number, id: number | string): string | undefined {
    return TemplateManager.getPreviewByKey(`${type}_${id}`);
  }

  static readonly getGoodsTempsById = getterOf("goodstemp");
  static readonly getAttriTempsById = getterOf("attrtemp");
  static readonly getAffixattrTempById = getterOf("affixattrtemp");
  static readonly getPreviewByKey = getterOf("previewtemp");
  static readonly getSkillTempById = getterOf("skilltemp");
  static readonly getBuffTempById = getterOf("bufftemp");
  static readonly getLuckTemplete = getterOf("lucktemp");
  static readonly getTriggEventTempById = getterOf("triggereventtemp");
  static readonly getTriggEventCondTempById = getterOf("triggercondtemp");
  static readonly getAppellTempById = getterOf("appelltemp");
  static readonly getComposeTempById = getterOf("forgetemp");
  static readonly getSwitchObjById = getterOf("switchtemp");
  static readonly getTaskById = getterOf("tasktemp");
  static readonly getExploreTaskTempById = getterOf("exploretasktemp");
  static readonly getShareTaskTempById = getterOf("sharetasktemp");
  static readonly getAuctionTempById = getterOf("auctiontemp");
}
