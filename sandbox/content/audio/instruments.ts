import type { Voice } from "./Sound";

/** Plays one note: its start and length in seconds, its pitch in hertz. */
export type Instrument = (start: number, pitch: number, duration: number, gain?: number) => Voice[];

const PENTATONIC_SEMITONES = [0, 2, 4, 7, 9];
/** The D above middle C. */
const TONIC = 293.66;

/** The pitch of a step of the pentatonic scale that every sound shares; five steps make an octave. */
export function pitchOf(step: number): number {
  const octave = Math.floor(step / PENTATONIC_SEMITONES.length);
  const semitones = PENTATONIC_SEMITONES[step - octave * PENTATONIC_SEMITONES.length] ?? 0;
  return TONIC * 2 ** (octave + semitones / 12);
}

/** Each partial is a multiple of the pitch, its share of the loudness and its share of the length. */
function fromPartials(partials: [number, number, number][], manner: Partial<Voice> = {}): Instrument {
  return (start, pitch, duration, gain = 1) =>
    partials.map(([multiple, loudness, length]) => ({
      wave: "sine",
      start,
      pitch: pitch * multiple,
      duration: duration * length,
      gain: gain * loudness,
      ...manner,
    }));
}

export const zither = fromPartials(
  [
    [1, 1, 1],
    [2, 0.5, 0.7],
    [3, 0.28, 0.45],
    [4, 0.14, 0.3],
    [5, 0.08, 0.15],
  ],
  { vibrato: 0.004 },
);

export const bell = fromPartials([
  [1, 1, 1],
  [2.01, 0.3, 0.6],
  [2.76, 0.2, 0.35],
  [5.4, 0.06, 0.15],
]);

export const flute = fromPartials(
  [
    [1, 0.55, 1],
    [2, 0.14, 1],
    [3, 0.05, 1],
  ],
  { attack: 0.07, vibrato: 0.008, sustained: true },
);

export const drum: Instrument = (start, pitch, duration, gain = 1) => [
  { wave: "triangle", start, duration, pitch: pitch * 1.7, endPitch: pitch * 0.6, gain },
  { wave: "noise", start, duration: duration * 0.3, pitch: pitch * 9, endPitch: pitch * 3, gain: gain * 0.8 },
];
