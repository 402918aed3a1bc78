/*
 * Sets up buffs as a feature: registers their effects and declares the two pooled classes.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { BuffAction } from "./BuffAction";
import { BuffInfo } from "./BuffInfo";
import { registerEffects } from "./effects/registerEffects";

export default defineFeature({ register: registerEffects, pools: [BuffAction, BuffInfo] });
