import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { UIConst } from "@/core/ui/UIConst";
import { CampType } from "../campaign/camps";
import { type EntryCheck, enterCamp } from "../modes/entry/enterCamp";
import { usualChecks } from "../modes/entry/usualChecks";
import { CampSwitch, CampTab } from "./protocol";

/** Whether today's visit to the vault of the gold camp is still to come. Until the server has told, it is not. */
export const canVisitVault = whileOpen(CampSwitch.Gold, () => App.campaign.infGoldInfo.visited === false);

const GOLD_PAGE = 1;
const untouched: EntryCheck = { holds: canVisitVault, tip: () => ["vault_closed"] };
const explained: EntryCheck = { holds: () => false, ask: () => ["vault_ask"] };

export function visitVault(): void {
  enterCamp(App.campaign.getCampsByType(CampType.Gold)[0], {
    checks: [untouched, usualChecks.canSwitch, explained],
    back: [UIConst.CAMPAIGN, CampTab.Resources, GOLD_PAGE],
  });
}
