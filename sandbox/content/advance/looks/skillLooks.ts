/*
 * Turns a showpiece into skill effects by handing it the animation's time as its phase, so the
 * thing goes on idling while it rushes or appears.
 */
import type { Tone } from "@sandbox/content/art/color";
import { animate, swell } from "@sandbox/content/art/effects/animate";
import { ON_GROUND, shockwave } from "@sandbox/content/battle/effects/shapes";
import type { EffectRecipe } from "@sandbox/content/widgets/effects/effectSheets";
import { at } from "@sandbox/content/world/inking";
import type { Showpiece } from "./showpiece";

/** A phantom of the thing, rushing to the right. */
export function charging(draw: Showpiece): EffectRecipe {
  const frames = animate(240, 120, 4, (time) => at({ scale: 1.7, opacity: 0.85 }, draw(time)));
  return { ftime: 70, shootSpeed: 4, layers: [frames] };
}

/** The thing appears over the caster's head, and fades. */
export function summoned(draw: Showpiece, tone: Tone): EffectRecipe {
  const frames = animate(130, 130, 10, (time) => {
    // Full size and opacity are reached once swell is 0.5, as 0.3 + 1.4 * 0.5 = 1, and the cap
    // holds them there. At a swell of 0 the value is still 0.3.
    const presence = Math.min(1, 0.3 + 1.4 * swell(time));
    return at({ scale: 1.15 * presence, opacity: presence }, draw(time));
  });
  return {
    ftime: 90,
    layers: [
      { frames: shockwave(tone, 200), ...ON_GROUND },
      { frames, y: -170 },
    ],
  };
}
