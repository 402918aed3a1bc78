import { addEffectNames } from "@/widgets/effects/EffectData";

/** Stones that fall without end. */
export const { changjing_shitou: ROCKFALL } = addEffectNames({ changjing_shitou: "changjing_shitou" });

/** The speech line with which the player takes flight. */
export const FLIGHT_WORDS = "2_1";
