import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";

/** Leads to a higher grade: to the recharge, or where nobody can pay to the page that says how much is missing. */
export function seekGrade(): void {
  if (isChargingOpen()) SwitchHelps.openRecharge();
  else SwitchHelps.openVip();
}
