import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { TableSet } from "@/core/config/Tables";
import { TemplateManager } from "@/core/config/TemplateManager";

/** Puts a test's own tables in place of the built ones of the same names. Call it after the game data is installed. */
export function replaceTables(tables: TableSet): void {
  Object.assign(TemplateManager.allTemplateData, tables);
  // Tells whoever has worked something out from the tables, and the next server, that they are others now.
  TemplateManager.addRows({});
  PrivilegeTempCate.instance.setup(TemplateManager.getTable("privilegetemp"));
}
