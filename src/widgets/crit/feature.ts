/*
 * Registers the crit picture as a pooled class for `GObj.create`.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { UpgradeCritAction } from "./UpgradeCritAction";

export default defineFeature({ pools: [UpgradeCritAction] });
