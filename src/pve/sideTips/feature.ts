/*
 * Connects the boss tips to the side tip bar: it supplies the boss count and a factory for each
 * tip type, then starts BossOffers, which asks for tips. Two types share BossReviveTip, which
 * tells them apart by tipType.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { manyBossCountSlot, sideTipViews } from "@/mainui/sideTips/SpecialTipsBar";
import { SpecialTipType } from "@/mainui/sideTips/SpecialTipType";
import { BossOffers } from "./BossOffers";
import { BossReviveTip } from "./BossReviveTip";
import { UltimateBossTips } from "./UltimateBossTips";

export default defineFeature({
  register() {
    manyBossCountSlot.fill(() => App.campaign.manyBossCount);
    sideTipViews.register(SpecialTipType.TYPE_BOSS_REVIVE, () => new BossReviveTip());
    sideTipViews.register(SpecialTipType.FAMILYTRIAL_BOSS, () => new BossReviveTip());
    sideTipViews.register(SpecialTipType.ULTIMATE_BOSS, () => new UltimateBossTips());
  },
  start: () => new BossOffers().listen(),
});
