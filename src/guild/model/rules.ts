import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber, asNumbers } from "@/core/config/configParsers";
import { StringUtil } from "@/core/utils/StringUtil";
import { FoundingKind } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The SVIP grade and the price in points of founding a guild, and the same with a name of one's own. */
    FAMILY_GENERAL_CREATE: number[];
    FAMILY_SUPER_CREATE: number[];
    /** Seconds after leaving a guild during which no other takes the player. */
    FAMILY_JOB_CD: number;
    FAMILY_RENAME_COST: number;
  }
}
ConfigManager.instance.define("FAMILY_GENERAL_CREATE", asNumbers, "3,100");
ConfigManager.instance.define("FAMILY_SUPER_CREATE", asNumbers, "7,100");
ConfigManager.instance.define("FAMILY_JOB_CD", asNumber, 0);
ConfigManager.instance.define("FAMILY_RENAME_COST", asNumber, 0);

export const GUILD_SWITCH = 177;
/** While it is open, nobody can change a notice. */
export const NOTICE_LOCK_SWITCH = 219;

/** The kind of chat line in which a guild looks for members. */
export const RECRUITS = 20;

/** Measures the level of the guild. */
export const GUILD_LEVEL_CONDITION = 46;

/** What members earn and spend: in the guild's shops and at the altar, in the depot, and on the beast's blood. */
export const GUILD_COIN = 113801001;
export const DEPOT_COIN = 116000001;
export const GUILD_HONOUR = 310401801;
/** Lets a player who has just left a guild join the next at once. */
export const COOLDOWN_CURE = 500401500;
export const COOLDOWN_CURE_KIND = 31800;

export const MOST_NAME_LENGTH = 12;
export const MOST_NOTICE_LENGTH = 120;
export const MOST_APPLICANTS = 30;

/** The levels of a guild in the upgrade table: `needgp` is what must be built up, `p1` the room for members. */
export const GUILD_LEVELS = { masType: 126, sonType: 1 } as const;

const levelRow = (level: number) => rowOf(GUILD_LEVELS.masType, GUILD_LEVELS.sonType, level);

export const memberLimit = (level: number): number => Number(levelRow(level)?.p1 ?? 0);

/** What must be built up for a level; nothing beyond the last. */
export const builtFor = (level: number): number | undefined => levelRow(level)?.needgp;

export function levelForBuilt(built: number): number {
  let level = 1;
  while ((builtFor(level + 1) ?? Number.POSITIVE_INFINITY) <= built) level++;
  return level;
}

/** What founding asks for. */
export function foundingTerms(kind: number): { svip: number; price: number } {
  const name = kind === FoundingKind.Premium ? ConfigConst.FAMILY_SUPER_CREATE : ConfigConst.FAMILY_GENERAL_CREATE;
  const [svip = 0, price = 0] = ConfigManager.instance.getDataByName(name) ?? [];
  return { svip, price };
}

export const renameCost = (): number => ConfigManager.instance.getDataByName(ConfigConst.FAMILY_RENAME_COST) ?? 0;

/** The last second in which no guild takes a player who left one at that time; 0 for one who never did. */
export function cooldownEnd(leftAt: number): number {
  return leftAt && leftAt + (ConfigManager.instance.getDataByName(ConfigConst.FAMILY_JOB_CD) ?? 0);
}

export const isNameTooLong = (name: string): boolean => StringUtil.getStringLength(name) > MOST_NAME_LENGTH;
