import type { FunnyBagVo } from "@/activity/model/FunnyBagVo";
import { StringUtil } from "@/core/utils/StringUtil";
import { SHOWS_LIMIT } from "../rules";

/** Rich text: how often the tier may still be bought today, where that is worth telling. */
export function limitOfTier(tier: FunnyBagVo): string {
  const { totalGet: storaged, haveGet: db } = tier;
  return tier.getConditionInfo()?.p7 === SHOWS_LIMIT ? StringUtil.getLimitStrByShopInfo({ storaged, db }) : "";
}
