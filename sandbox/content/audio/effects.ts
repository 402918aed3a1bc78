import { bell, drum, type Instrument, pitchOf } from "./instruments";
import type { Sound } from "./Sound";

/** A wood block, for buttons. */
export function click(pitch = 900): Sound {
  return {
    level: 0.4,
    voices: [
      { wave: "sine", start: 0, duration: 0.07, pitch, endPitch: pitch * 0.8, gain: 1, attack: 0.001 },
      { wave: "noise", start: 0, duration: 0.025, pitch: pitch * 3, gain: 0.4, attack: 0.001 },
    ],
  };
}

/** Steps of the scale in a row: `chime([5, 8])` for a coin, `chime([0, 2, 3, 5, 8])` for a new level. */
export function chime(steps: readonly number[], gap = 0.09, instrument: Instrument = bell): Sound {
  const ring = (index: number) => (index === steps.length - 1 ? 0.9 : 0.5);
  const voices = steps.flatMap((step, index) => instrument(index * gap, pitchOf(step), ring(index)));
  return { level: 0.55, reverb: 0.35, voices };
}

/** A blow, from a light tap (0) to a crushing one (1). */
export function hit(weight = 0.5): Sound {
  const duration = 0.14 + 0.3 * weight;
  return {
    level: 0.5 + 0.3 * weight,
    voices: [
      ...drum(0, 170 - 100 * weight, duration),
      { wave: "noise", start: 0, duration: duration * 0.6, pitch: 3200, endPitch: 700, gain: 0.7, attack: 0.001 },
    ],
  };
}

/** Rushing air: a swing, a spell, a page. The two pitches say whether it rises or falls. */
export function whoosh(duration = 0.3, pitch = 500, endPitch = 2600): Sound {
  return {
    level: 0.45,
    voices: [{ wave: "noise", start: 0, duration, pitch, endPitch, gain: 1, attack: duration / 2 }],
  };
}

/** Several sounds as one, each `gap` seconds after the one before: `layered(0.15, whoosh(), hit())`. */
export function layered(gap: number, ...sounds: Sound[]): Sound {
  return {
    level: Math.max(...sounds.map((sound) => sound.level)),
    reverb: Math.max(...sounds.map((sound) => sound.reverb ?? 0)),
    voices: sounds.flatMap(({ voices }, index) =>
      voices.map((voice) => ({ ...voice, start: voice.start + index * gap })),
    ),
  };
}
