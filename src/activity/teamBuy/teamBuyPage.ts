import { lazyPage } from "@/widgets/kit/Tab";
import type { ActivityPage } from "../frame/activityPages";
import { TierStatus } from "../model/protocol";
import { isForSale } from "./rules";

/** How a team buy is shown. Each stands in the hub of another feature, which says how it opens. */
export const teamBuyPage: ActivityPage = {
  page: lazyPage("TeamBuyView", () => import("./views/TeamBuyView")),
  redDot: ({ bagList }) => bagList.some((tier) => tier.status === TierStatus.Claimable && !isForSale(tier)),
};
