import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber, asNumbers } from "@/core/config/configParsers";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { HOUR_MINUTES, HOUR_SECONDS } from "@/core/time/units";
import { type TryRules, tryRules } from "@/pvp/shared/tries";
import { type HumanRecord, Identity, MinerOptionKind, Side, Tie } from "./protocol";

/** What an option costs, and what it does. */
export interface MinerTerms {
  costId: number;
  costCount: number;
  /** The product that overtime yields at once, and the seconds of work that this equals. */
  addNum?: number;
  time?: number;
  /** The product that an assessment adds to each hour. */
  rate?: number;
  /** The seconds by which a sale prolongs the work. */
  addTime?: number;
  /** The product that a fed dog digs up. */
  rewardCount?: number;
}

const OPTION_CONFIGS = {
  [MinerOptionKind.Overtime]: "BLACK_WORKSHOP_SLAVE_WORK_OVERTIME",
  [MinerOptionKind.Assessment]: "BLACK_WORKSHOP_SLAVE_ASSESSMENT",
  [MinerOptionKind.Sale]: "BLACK_WORKSHOP_SLAVE_SELLONESELF",
  [MinerOptionKind.Dog]: "BLACK_WORKSHOP_SLAVE_KILL",
} as const;

declare module "@/core/config/ConfigConst" {
  interface ConfigValues extends Record<(typeof OPTION_CONFIGS)[keyof typeof OPTION_CONFIGS], MinerTerms> {
    /** Of catches, and of rescues: those of a day, how many more can be bought, and the price of one. */
    BLACK_WORKSHOP_CATCHES: number[];
    BLACK_WORKSHOP_RESCUES: number[];
    /** What a miner brings up in an hour. */
    BLACK_WORKSHOP_OUTPUT: number;
  }
}
const config = ConfigManager.instance;
const asTerms = (raw: unknown): MinerTerms => JSON.parse(String(raw));
for (const name of Object.values(OPTION_CONFIGS)) config.define(name, asTerms);
config.define("BLACK_WORKSHOP_CATCHES", asNumbers);
config.define("BLACK_WORKSHOP_RESCUES", asNumbers);
config.define("BLACK_WORKSHOP_OUTPUT", asNumber);

/** Nothing for the release, which is free. */
export function minerTerms(kind: number): MinerTerms | undefined {
  const name = OPTION_CONFIGS[kind as keyof typeof OPTION_CONFIGS];
  return name && config.getDataByName(name);
}

export const optionCost = ({ costId: tid, costCount: count }: MinerTerms): GoodsAmount => ({ tid, count });

export const catchRules = (): TryRules => tryRules(config.getDataByName("BLACK_WORKSHOP_CATCHES"));
export const rescueRules = (): TryRules => tryRules(config.getDataByName("BLACK_WORKSHOP_RESCUES"));

/** How long a miner works before he goes free. */
export const WORK_SECONDS = 12 * HOUR_SECONDS;

/** The preview key of what the freed give their rescuers. */
export const RESCUE_THANKS = "btf_thanks";

/** Work is counted in whole minutes, each worth what a miner brings up in an hour, so that nothing is lost to rounding. */
export function workOf(minutes: number, isAssessed: boolean): number {
  const more = isAssessed ? (minerTerms(MinerOptionKind.Assessment)?.rate ?? 0) : 0;
  return minutes * ((config.getDataByName("BLACK_WORKSHOP_OUTPUT") ?? 0) + more);
}

export const productOfWork = (work: number): number => Math.floor(work / HOUR_MINUTES);
export const workForProduct = (product: number): number => product * HOUR_MINUTES;

export const JEER_PAUSE = 30;

/**
 * What somebody is to the player, as one number: 1 to 3 for the player, 4 to 6 for the band, each a master, a miner or
 * neither; 7 to 9 for a stranger who keeps the player, one of the band, or others; 10 to 12 for one who is kept by them;
 * 13 for one who is free.
 */
export function getCatchState(
  human: Pick<HumanRecord, "identity" | "teamIdentity" | "masterType" | "slaveType">,
): number | undefined {
  const { identity, teamIdentity, masterType = 0, slaveType = 0 } = human;
  const within = (kind: number, first: number) => (kind >= 1 && kind <= 3 ? first + kind - 1 : undefined);
  if (teamIdentity === Side.Self) return within(identity, 1);
  if (teamIdentity === Side.Mate) return within(identity, 4);
  if (identity === Identity.Master) return within(masterType, 7);
  if (identity === Identity.Miner) return within(slaveType, 10);
  return 13;
}

export const isMiner = ({ identity }: Pick<HumanRecord, "identity">): boolean => identity === Identity.Miner;

/** Whoever is no miner and no friend can be caught. */
export const canCatch = ({ identity, teamIdentity }: HumanRecord): boolean =>
  teamIdentity === Side.Stranger && identity !== Identity.Miner;

/** Anybody's miner can be rescued, except the player's own. */
export const canRescue = ({ identity, teamIdentity, slaveType }: HumanRecord): boolean =>
  identity === Identity.Miner && teamIdentity !== Side.Self && slaveType !== Tie.Player;
