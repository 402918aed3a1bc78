/*
 * Finds the vault that belongs to a resource camp, tells by a dot when it can be visited, and
 * leads into it. The dot and the entry share isUnvisited, which reads the visit from the data of
 * the infinite camp and not from the vault's own type.
 */
import { App } from "@/core/App";
import type { RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { UIConst } from "@/core/ui/UIConst";
import { type CampTemp, CampType } from "../campaign/camps";
import { type EntryCheck, enterCamp } from "../modes/entry/enterCamp";
import { usualChecks } from "../modes/entry/usualChecks";
import type { ResourceCamp } from "../modes/floors/protocol";
import { isOfUse } from "./isOfUse";
import { CampTab, RESOURCE_TABS, type ResourceTab } from "./protocol";

/** Each camp's page leads to a vault, which can be visited once a day. */
const VAULTS: Readonly<Record<ResourceCamp, number>> = {
  [CampType.InfiniteExperience]: CampType.Experience,
  [CampType.InfiniteGold]: CampType.Gold,
  [CampType.InfiniteBatch]: CampType.Batch,
};

export function vaultOf({ type }: ResourceTab): CampTemp | undefined {
  return App.campaign.getCampsByType(VAULTS[type])[0];
}

/** Whether today's visit is still to come. Until the server has told, it is not. */
const isUnvisited = ({ type, switchId }: ResourceTab) =>
  whileOpen(switchId, () => App.infCamp.getInfCampInfo(type)?.visited === false);

/**
 * Usefulness counts for the dot only: at the top level the experience vault shows none, yet
 * visitVault doesn't refuse for that reason.
 */
export const vaultDot = (tab: ResourceTab): RedDot => ({
  check: () => isOfUse(tab) && isUnvisited(tab)(),
  events: ["EXP_CAMP_DATA", "GOLD_CAMP_DATA"],
});

/**
 * The tab must be an entry of RESOURCE_TABS itself, since indexOf compares by identity and would
 * give -1 for a copy.
 */
export function visitVault(tab: ResourceTab): void {
  const untouched: EntryCheck = { holds: isUnvisited(tab), tip: () => ["vault_closed"] };
  const explained: EntryCheck = { holds: () => false, ask: ({ type }) => [`vault_ask_${type}`] };
  enterCamp(vaultOf(tab), {
    checks: [untouched, usualChecks.canSwitch, explained],
    back: [UIConst.CAMPAIGN, CampTab.Resources, RESOURCE_TABS.indexOf(tab)],
  });
}
