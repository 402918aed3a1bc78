import { addEffectNames } from "@/widgets/effects/EffectData";

/** One line high, so that it fits between the hero's feet and the notices. */
export const TRIAL_BAR = { width: 258, height: 34 };

export const TrialEffect = addEffectNames({
  /** Lights round the bar of a complete trial. Loops. */
  WANCHENGRENWU: "wanchengrenwu",
});
