import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { manyBossCountSlot } from "@/mainui/sideTips/SpecialTipsBar";
import { BossOffers } from "./BossOffers";

export default defineFeature({
  register: () => manyBossCountSlot.fill(() => App.campaign.manyBossCount),
  start: () => new BossOffers().listen(),
});
