import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber } from "@/core/config/configParsers";
import type { PrivilegeTemp, TriggerEventTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { FairyPrivilege } from "../protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The missions of the heavenly generals that a day allows. */
    TIAN_JIANG_MAX_COUNT: number;
  }
}
declare module "@/core/config/rows" {
  interface TriggerEventTemp {
    /** The node of the heavenly general whose mission it is. */
    general?: number;
  }
}
ConfigManager.instance.define("TIAN_JIANG_MAX_COUNT", asNumber);

export const maxMissions = (): number => ConfigManager.instance.getDataByName("TIAN_JIANG_MAX_COUNT") ?? 0;

export const generalNodes = (): readonly number[] =>
  PrivilegeTempCate.instance.getAllSontype(FairyPrivilege.Generals) ?? [];

/** The row whose conditions open a node. Its `p2` names the secret art that the node asks for besides. */
export const generalRow = (node: number): PrivilegeTemp | undefined =>
  PrivilegeTempCate.instance.getTempByMasAndSonType(FairyPrivilege.Generals, node)[0];

/** A general's missions, which come one after another and then from the first again. */
export const eventsOfGeneral = (node: number): TriggerEventTemp[] =>
  TemplateManager.getRows("triggereventtemp").filter(({ general }) => general === node);

/** A question, and then the choice of spoils that it has earned. */
export const MISSIONS_PER_ROUND = 2;
