import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows, asNumbers } from "@/core/config/configParsers";
import { request } from "@/core/net/messages";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** What opens each turn of VIP bosses: a condition's type and value. */
    VIP_BOSS_LABEL: number[][];
    /** The seconds of the day between which they can be fought. */
    VIP_BOSS_OPEN: number[];
  }
}
ConfigManager.instance.define("VIP_BOSS_LABEL", asNumberRows);
ConfigManager.instance.define("VIP_BOSS_OPEN", asNumbers);

export const VipBossRequest = { sweep: request<[mapId: number]>(32220) };
