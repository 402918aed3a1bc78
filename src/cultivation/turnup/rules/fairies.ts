import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber } from "@/core/config/configParsers";
import type { PrivilegeTemp, TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { TurnupPrivilege } from "../protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The searches for fairies that a day allows. */
    SEARCH_GOD_MAX_COUNT: number;
  }
}
declare module "@/core/config/rows" {
  interface TriggerEventTemp {
    /** The node of the fairy that it belongs to. */
    fairy?: number;
  }
}
ConfigManager.instance.define("SEARCH_GOD_MAX_COUNT", asNumber);

export const maxSearches = (): number => ConfigManager.instance.getDataByName(ConfigConst.SEARCH_GOD_MAX_COUNT) ?? 0;

/** So many searches for one fairy earn her keepsake. */
export const SEARCHES_PER_KEEPSAKE = 10;

/** The row whose conditions open a node. Its `p3` is the fairy's keepsake, a goods text. */
export const fairyRow = (node: number): PrivilegeTemp | undefined =>
  PrivilegeTempCate.instance.getTempByMasAndSonType(TurnupPrivilege.Fairy, node)[0];

/** What a fairy's searches lead to, one after another and then from the first again. */
export const eventsOfFairy = (node: number): TriggerEventTemp[] =>
  TemplateManager.getRows("triggereventtemp").filter(({ fairy }) => fairy === node);
