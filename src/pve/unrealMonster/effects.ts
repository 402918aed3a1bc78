import { addEffectNames } from "@/widgets/effects/EffectData";

export const UnrealEffect = addEffectNames({
  /** Behind the monster on the page of the camps, and round its row. */
  UNREAL_CAMP_EFF1: "unreal_camp",
  UNREAL_CAMP_EFF2: "unreal_row",
  /** Behind the news that a rare monster is about. */
  YSRQ: "unreal_rare",
});
