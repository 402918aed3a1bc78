import { anyDot } from "@/core/redpoint/RedDot";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { townTenants } from "./buildings";

/** What the town leads to: its buildings, the day's pay and the donations. */
export const townDot = anyDot(
  () => townTenants.values().flatMap(({ dot }) => dot ?? []),
  { check: () => RedPointUtils.familyDailySalaryRP(), events: ["FAMILY_WELFARE"] },
  { check: () => RedPointUtils.checkDonateRedPointHandler(), events: ["FAMILY_DONATE_INFO", "GOODS_UPDATE"] },
);
