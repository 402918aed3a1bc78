/*
 * Decides when the shura realm shows its red dot, a check that its guide shares.
 */
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { SHURA_SWITCH } from "./protocol";
import { SHURA_TYPES } from "./rules";

/**
 * The dot is checked again on these events, as the challenges left come from taleInfo.
 */
export const SHURA_EVENTS = ["TALE_INFO_UPDATE"] as const;

/** A challenge is left, and a boss within reach. */
export const checkShura = whileOpen(
  SHURA_SWITCH,
  () =>
    (App.campaign.taleInfo.taleNum ?? 0) > 0 &&
    SHURA_TYPES.some((type) => App.campaign.getCampsByType(type).some((camp) => CondHelp.isReachByTemp(camp))),
);
