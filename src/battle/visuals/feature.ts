/*
 * Hands the battle's effect views and floating skill names to the feature as its pooled classes.
 * `FightEffects` is imported by path alone, for what loading it does.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { SkillNameView } from "./banners/SkillNameView";
import "./FightEffects";
import { SpikeView } from "./SkillImpaleOne";
import { SkillImpaleView } from "./SkillImpaleView";
import { SkillParabolaView } from "./SkillParabolaView";
import { SkillShootView } from "./SkillShootView";
import { GroundView, SkillView } from "./SkillView";

export default defineFeature({
  pools: [SkillView, GroundView, SkillShootView, SkillParabolaView, SkillImpaleView, SpikeView, SkillNameView],
});
