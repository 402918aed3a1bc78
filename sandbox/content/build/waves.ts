import type { TableName } from "@/core/config/Tables";

/** The content of the features that `src/main/firstWave.ts` names. Any other module's comes with the second wave. */
const FIRST_WAVE_MODULES = new RegExp(
  `^sandbox/content/(${[
    "(core|widgets|login|world|battle)/",
    "mainui/(bars|settings)",
    "guide/(opening|story)",
    "shikigami/(companions|skills|talents)",
    "pve/campaign",
    "platform/indulge",
    // A condition's text names a realm or a stage of rebirth, and the header shows the portrait.
    "guide/realms",
    "cultivation/rebirth",
    "role/portraits",
  ].join("|")})`,
);

/**
 * Those of them whose texts are read on screens, which wait for the second wave, or answer what nobody does by then. One
 * that shows all the same has the browser fetch the second wave's fonts at once.
 */
const SCREEN_MODULES = new RegExp(
  `^sandbox/content/(${[
    "core/(attributes|common|goods)",
    "widgets/(gallery|frames|rows)",
    "battle/(results|debug)",
    "mainui/settings",
    "guide/story/chapters",
    "shikigami/talents",
    "pve/campaign",
    "platform/indulge",
    "role",
  ].join("|")})`,
);

/** What a new player sees first of all. */
const OPENING_MODULES = /^sandbox\/content\/(guide\/opening|mainui\/bars)\.ts$/;

const BATTLE_MODULES = /^sandbox\/content\/battle\//;

/** The login screens', from which their own manifest follows. */
const LOGIN_MODULES = /^sandbox\/content\/(login\/|widgets\/theme)/;
/** The build's own files for them. */
const LOGIN_FILES = /^(data\/login_language|fonts\/\w+_(login|common))\./;

/** What the map asks for by whatever id the server sends, and the build's own files. */
const FIRST_WAVE_FOLDERS = new RegExp(
  `^(${[
    "data|fonts|sound",
    "map|map_pc|avatar|figure|bones|effect|uieffect|skill_name",
    "icons/(goods|type|skill|buff|head|head_frame|boss_head|title|emoticon|boss_emoticon|chat_frame)",
  ].join("|")})/`,
);

/** The first wave looks these up by whatever id the server sends, so it has the rows of every feature. */
const FIRST_WAVE_TABLES: readonly string[] = [
  "goodstemp",
  "skilltemp",
  "bufftemp",
  "switchtemp",
  "privilegetemp",
  "camptemp",
] satisfies TableName[];

/** The client hears of activities from its server. */
const SERVER_TABLES: readonly string[] = ["funnytemp"] satisfies TableName[];

/** What these rows are said to be shows on screens only. */
const DESCRIBED_LATER: readonly string[] = ["goodstemp", "skilltemp"] satisfies TableName[];

export const isFirstWave = ({ file }: { file: string }): boolean => FIRST_WAVE_MODULES.test(file);

/** Whether a module's texts can show over the first fight. */
export const speaksOnMap = ({ file }: { file: string }): boolean => isFirstWave({ file }) && !SCREEN_MODULES.test(file);

export const speaksInOpening = ({ file }: { file: string }): boolean => OPENING_MODULES.test(file);

export const isLoginModule = (file: string): boolean => LOGIN_MODULES.test(file);

/** @param file The module that defines the file, or several for a sheet. */
export const isForLogin = ({ key, file }: { key: string; file: string }): boolean =>
  LOGIN_FILES.test(key) || file.split(", ").every(isLoginModule);

/** Whether the map may show a file before the second wave. All others show on screens. */
export const isForFirstFight = ({ key, file }: { key: string; file: string }): boolean =>
  FIRST_WAVE_FOLDERS.test(key) || file.split(", ").some((module) => isFirstWave({ file: module }));

/** Of all attributes, the first fight works out only those of its buffs. */
const isFirstWaveRow = (table: string, row: { file: string }): boolean =>
  table === "attrtemp" ? BATTLE_MODULES.test(row.file) : FIRST_WAVE_TABLES.includes(table) || isFirstWave(row);

/** Large, and looked up by number: a row here, a row there. The client reads them only then. */
const READ_ON_DEMAND: readonly string[] = ["attrtemp", "bosstemp", "triggereventtemp"] satisfies TableName[];

export const isReadOnDemand = (name: string): boolean => READ_ON_DEMAND.includes(name);

/** When the client gets a row, if at all. */
export function waveOf(table: string, row: { file: string }): "first" | "second" | "never" {
  if (SERVER_TABLES.includes(table)) return "never";
  return isFirstWaveRow(table, row) ? "first" : "second";
}

export const isDescribedLater = (name: string): boolean => DESCRIBED_LATER.includes(name);
