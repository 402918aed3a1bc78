/*
 * Installs small tables and configuration values through `installGameData` and checks what the
 * managers and indexes make of them. The managers are shared by the whole file, so each test
 * installs the data that it needs before it asks. The last test adds a second wave of rows to a
 * table that is already installed.
 */
import { expect, it, vi } from "vitest";
import { atOnce } from "@/engine/time/inSlices";
import { ConfigConst } from "./ConfigConst";
import { ConfigManager } from "./ConfigManager";
import { asNumber, asNumberRows } from "./configParsers";
import { addSecondWave, installGameData, type SecondWavePiece } from "./GameData";
import { giftPackConditionSlot, IndulgenceGiftCate } from "./IndulgenceGiftCate";
import { PreviewTempCate } from "./PreviewTempCate";
import type { TableSet } from "./Tables";
import { TemplateManager } from "./TemplateManager";
import { UpgradeTempCate } from "./UpgradeTempCate";
import { UpgradeTemplate } from "./UpgradeTemplate";

/**
 * Declares the test's own keys, so that `ConfigConst.TEST_ZERO` and its parsed type are known to
 * the compiler.
 */
declare module "./ConfigConst" {
  interface ConfigValues {
    TEST_ZERO: number;
    TEST_ROWS_2: number[][];
  }
}

const install = (tables: TableSet, config = {}) => installGameData({ tables, config, StaticData: {} });
const row = (tid: number, masType = 153) => ({ tid, masType, sonType: 4, maxgrade: 2 });

it("parses a value once and keeps it, even a zero whose raw entry is deleted", () => {
  const config = ConfigManager.instance;
  config.define("TEST_ZERO", asNumber);
  config.define("TEST_ROWS_2", asNumberRows, "1,2|3,4");
  install({}, { test_zero: "0", NO_PARSER: "1" });
  // From here on a raw entry is deleted once it is parsed. The second 0 below must therefore come
  // from the kept value, which a mere check for truthiness would miss.
  ConfigConst.DELETE_CONFIG = true;

  expect([config.getDataByName(ConfigConst.TEST_ZERO), config.getDataByName(ConfigConst.TEST_ZERO)]).toEqual([0, 0]);
  expect(TemplateManager.getConfigValue("TEST_ZERO")).toBeUndefined();
  // Nothing was installed for this key, so the default text given to `define` is parsed. The name
  // is found in lower case too.
  expect(config.getDataByName("test_rows_2")).toEqual([
    [1, 2],
    [3, 4],
  ]);
  // An override must also displace a value that has already been parsed and kept.
  config.override({ test_rows_2: "5" });
  expect(config.getDataByName(ConfigConst.TEST_ROWS_2)).toEqual([[5]]);

  vi.spyOn(console, "warn").mockImplementation(() => {});
  expect([config.getDataByName("NO_PARSER"), config.getDataByName("NO_VALUE")]).toEqual([undefined, undefined]);
});

it("indexes upgrade rows by the last digits of their ids, and refuses two of one grade", () => {
  // 10001 and 20001 are both of grade 1 but differ in master type, so they do not clash.
  const rows = { 10001: row(10001), 10002: row(10002), 20001: row(20001, 379) };
  install({ upgradetemp: rows });
  const card = (p7: string) => ({ tid: 1, name: "", qua: 3, nbtype: 504, icon: 1, desc: "", p7 });

  expect(UpgradeTempCate.getTempByParams(153, 4, 2)).toBe(rows[10002]);
  expect(UpgradeTempCate.instance.getTempByParams(153, 5, 2)).toBeUndefined();
  expect(UpgradeTempCate.getUpgTempByGoodsTemp(card("210003,wing_4,4"))).toBe(rows[10001]);
  expect(UpgradeTempCate.getUpgTempByGoodsTemp(card("210021,mask_4,4"))).toBeUndefined();
  // There is no row 7: the quality falls back to 1 and the master type to 0.
  expect([UpgradeTemplate.getQualityByTid(7), UpgradeTemplate.getMasterTypeByTid(7)]).toEqual([1, 0]);
  // Every plain object inherits `constructor`, which must not pass for a row.
  expect(TemplateManager.getRow("upgradetemp", "constructor")).toBeUndefined();
  expect(() => install({ upgradetemp: { ...rows, 30002: row(30002) } })).toThrow("tid:30002, 10002");
});

it("groups gift packs and preview keys", () => {
  const pack = (tid: number, mastype: number, sontype: number, p4?: string) => ({ tid, mastype, sontype, p4 });
  install({
    indulgencegifttemp: { 1: pack(1, 3, 2), 2: pack(2, 3, 1, "7,10"), 3: pack(3, 3, 1, "7,30"), 4: pack(4, 11, 1) },
    previewtemp: { "41_1": "", "41_1_b": "", "41_2": "" },
  });
  // Pack 2 with "7,10" meets this condition and pack 3 with "7,30" does not, as 30 is above 20.
  giftPackConditionSlot.fill((type, value) => type === 7 && value <= 20);
  const packs = IndulgenceGiftCate.instance;

  expect(packs.getTempByMasAndsontypeOfP4(3, 1).map(({ tid }) => tid)).toEqual([2]);
  // Son types come in the order in which the packs first name them, not sorted. An unknown master
  // type gives undefined, not an empty list.
  expect([packs.getAllsontype(3), packs.getAllsontype(9)]).toEqual([[2, 1], undefined]);
  expect(packs.getAllGPackTempArr()).toHaveLength(3);
  expect(PreviewTempCate.getKeysByMasTypeAndSubType(41, 1)).toEqual(["41_1", "41_1_b"]);
});

it("reads large tables piece by piece, as their rows are asked for", () => {
  install({ attrtemp: { 15: { hp: 15 } } });
  const piece = (first: number, last: number, rows: string): SecondWavePiece => ({
    unread: { table: "attrtemp", ids: [first, last], rows },
  });
  // The rows of the second piece are no JSON. Adding it must not fail; only asking for an id
  // between 30 and 40 does.
  const pieces = [piece(10, 20, '{"10":{"hp":10},"20":{"hp":20}}'), piece(30, 40, "unreadable")];
  atOnce(addSecondWave(pieces.map((it) => JSON.stringify(it)).join("\n")));

  const find = TemplateManager.getAttriTempsById;
  // 15 comes from the first install, 10 and 20 from the added piece, and 25 lies in the gap
  // between the two pieces.
  expect([10, "15", 20, 25, undefined].map(find)).toEqual([{ hp: 10 }, { hp: 15 }, { hp: 20 }, undefined, undefined]);
  expect(() => find(30)).toThrow("unreadable");
  expect(TemplateManager.getRows("attrtemp")).toHaveLength(3);
});
