import { showTip } from "@/core/common/notices";
import { openByName } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { isChargingOpen } from "./OutputAlert";

/** Offers the way to the recharge, or says without a question what is needed where nobody can pay. */
export function offerRecharge(question: string, ...needed: Parameters<typeof showTip>): void {
  if (isChargingOpen()) Alert.show(Language.getString(question), { confirm: () => openByName("openRecharge") });
  else showTip(...needed);
}
