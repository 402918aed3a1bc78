/*
 * Gathers the animations of a fight under the names they are played by, and adds the sounds of
 * four skills. Recipes from the effect modules go through `effectSheets`, and the resulting sheets
 * are marked and handed on as content. The sounds use the same keys as the animations of their
 * skills, so a skill that is renamed must be renamed in both places.
 */
import { FightEffects } from "@/battle/visuals/FightEffects";
import { chime, hit, layered, whoosh } from "../audio/effects";
import type { Sound } from "../audio/Sound";
import { defineContent } from "../build/defineContent";
import { effectSheets } from "../widgets/effects/effectSheets";
import { frostbite, goldenBody, stormArmour, swordRing } from "./effects/auras";
import { cuts, swordRain, swordWheel } from "./effects/blades";
import { meteor, meteorTrail, poisoned, quake, venomCloud } from "./effects/bosses";
import { burning, explosion, FIRE, fireball, fireCrescent } from "./effects/fire";
import { iceBirth, iceShatter, iceSpikes } from "./effects/frost";
import { impact, ON_GROUND } from "./effects/shapes";
import { crackle, seal, thunderstorm } from "./effects/thunder";
import { appearance, dash, death, dizzyStars, fireBirth, gloomBirth } from "./effects/units";

/**
 * Keys in brackets come from the game's own `FightEffects`, so those names follow the game if they
 * change there; the others are plain strings. A layer may be bare frames if it needs no placing.
 * One that must lie beneath the figures, as in `cast_thunder`, spreads `ON_GROUND`.
 */
const animations = effectSheets({
  slash_1: cuts("cyan", 1),
  slash_2: cuts("cyan", -1),
  slash_3: cuts("gold", 1, -1),
  hit_spark: { ftime: 45, layers: [impact("orange", 110)] },

  skill_flame: { ftime: 55, shootSpeed: 6, layers: [fireCrescent] },
  hit_flame: explosion("orange", FIRE),
  skill_frost: iceSpikes,
  hit_frost: iceShatter,
  cast_thunder: { ftime: 60, layers: [{ frames: seal("violet", 190), ...ON_GROUND }] },
  skill_thunder: thunderstorm,
  hit_thunder: crackle,
  cast_swords: swordWheel,
  skill_swords: swordRain,
  skill_gale: cuts("jade", 1, -1, 1),
  skill_golden: explosion("gold"),

  boss_quake: quake,
  boss_venom: venomCloud,
  boss_breath: { ftime: 55, shootSpeed: 7, layers: [fireball(FIRE)] },
  boss_meteor: { ftime: 60, layers: [meteor] },
  boss_meteor_trail: { ftime: 50, layers: [meteorTrail] },
  hit_shadow: explosion("violet"),

  aura_golden: goldenBody,
  aura_swords: swordRing,
  aura_storm: stormArmour,
  aura_frost: frostbite,

  appear_ice: iceBirth,
  appear_fire: fireBirth,
  appear_gloom: gloomBirth,
  [FightEffects.SHOW_EFFECT]: appearance,
  [FightEffects.DIE_EFFECT]: death,
  [FightEffects.EFFECT_TUCI]: dash,
  [FightEffects.DIZZY]: dizzyStars,
  [FightEffects.BURNING]: burning,
  [FightEffects.POISONED]: { ftime: 80, layers: [poisoned] },
  [FightEffects.FIRE_SKILL_CAST]: { ftime: 90, layers: [seal("orange", 220)] },
});

/**
 * Thunder in two voices of noise: a sharp crack that drops from 5200 to 1400 within 0.12, and a
 * low roll that sets in 0.03 later and dies away at 0.93. The roll's slower attack leaves the
 * start to the crack.
 */
const rumble: Sound = {
  level: 0.7,
  reverb: 0.4,
  voices: [
    { wave: "noise", start: 0, duration: 0.12, pitch: 5200, endPitch: 1400, gain: 1, attack: 0.001 },
    { wave: "noise", start: 0.03, duration: 0.9, pitch: 260, endPitch: 70, gain: 1.4, attack: 0.02 },
  ],
};

/**
 * Each sheet is copied with its settings, and `busy` comes last so that it wins over a value the
 * sheet may already have.
 */
export default defineContent({
  // No frame shows for longer than a blink, so they can all be compressed hard.
  animations: Object.fromEntries(Object.entries(animations).map(([path, sheet]) => [path, { ...sheet, busy: true }])),
  sounds: {
    skill_flame: layered(0.24, whoosh(0.36, 260, 1300), hit(0.8)),
    skill_frost: layered(0.1, whoosh(0.2, 2400, 5200), chime([12, 14, 11, 15], 0.06), hit(0.2)),
    skill_thunder: layered(0.12, whoosh(0.24, 300, 900), hit(0.3), rumble),
    skill_swords: layered(0.13, chime([10, 13], 0.05), whoosh(0.3, 4200, 900), hit(0.1), hit(0.2), hit(0.1), hit(1)),
  },
});
