import { seeded } from "../art/seeded";
import { bell, drum, flute, type Instrument, pitchOf, zither } from "./instruments";
import type { Sound, Voice } from "./Sound";

interface Style {
  beatsPerMinute: number;
  lead: Instrument;
  /** How many times its written length a note of the tune sounds. */
  ring: number;
  /** The step that the tune comes home to: 0 sounds bright, -1 grave. */
  home: number;
  /** The beats of a bar on which the drum falls. */
  drumBeats: number[];
}

const STYLES = {
  calm: { beatsPerMinute: 76, lead: flute, ring: 0.98, home: 0, drumBeats: [] },
  bright: { beatsPerMinute: 100, lead: zither, ring: 2.2, home: 0, drumBeats: [0] },
  mystic: { beatsPerMinute: 68, lead: bell, ring: 2.4, home: -1, drumBeats: [] },
  battle: { beatsPerMinute: 132, lead: zither, ring: 1.8, home: -1, drumBeats: [0, 1.5, 2, 3, 3.5] },
} satisfies Record<string, Style>;

const BEATS_PER_BAR = 4;
const OCTAVE = 5;
/** Note lengths in beats; each row fills a bar. */
const RHYTHMS = [
  [1, 0.5, 0.5, 1, 1],
  [1.5, 0.5, 1, 1],
  [0.5, 0.5, 1, 2],
  [1, 1, 0.5, 0.5, 1],
];
const CADENCE = [1, 0.5, 0.5, 2];
/** Eight bars as question and answer: the motif that each plays (none closes a phrase) over which bass step. */
const FORM: { motif?: string; bass: number }[] = [
  { motif: "a", bass: 0 },
  { motif: "b", bass: -1 },
  { motif: "a", bass: 0 },
  { bass: 3 },
  { motif: "c", bass: -1 },
  { motif: "b", bass: 1 },
  { motif: "a", bass: 3 },
  { bass: 0 },
];
/** The accompaniment's steps above the bass, one each half beat. */
const RIPPLE = [0, 3, 5, 3, 7, 5, 3, 5];

/** An eight-bar pentatonic loop of 15 to 28 seconds, in 60 to 75 KB. Another seed gives another tune. */
export function music(styleName: keyof typeof STYLES, seed: number | string = styleName): Sound {
  const style: Style = STYLES[styleName];
  const beat = 60 / style.beatsPerMinute;
  const voices: Voice[] = [];
  for (const [index, { motif, bass }] of FORM.entries()) {
    const barStart = index * BEATS_PER_BAR * beat;
    const root = style.home + bass;
    let start = barStart;
    for (const { step, beats } of motif ? compose(`${seed}/${motif}`, style.home) : closeOn(root)) {
      voices.push(...style.lead(start, pitchOf(OCTAVE + step), beats * beat * style.ring, 0.8));
      start += beats * beat;
    }
    for (const [half, step] of RIPPLE.entries()) {
      voices.push(...zither(barStart + (half * beat) / 2, pitchOf(root + step - OCTAVE), beat * 3, half ? 0.22 : 0.45));
    }
    for (const at of style.drumBeats) voices.push(...drum(barStart + at * beat, 70, 0.3, at ? 0.45 : 0.8));
  }
  return { voices, level: 0.5, reverb: 0.6, loop: FORM.length * BEATS_PER_BAR * beat };
}

interface Note {
  step: number;
  beats: number;
}

/** A bar that moves by small steps and stays within an octave. */
function compose(seed: string, home: number): Note[] {
  const random = seeded(seed);
  const pick = <T>(choices: readonly T[]) => choices[Math.floor(random() * choices.length)];
  let offset = pick([0, 2, 3]) ?? 0;
  return (pick(RHYTHMS) ?? CADENCE).map((beats) => {
    const note = { step: home + offset, beats };
    const move = pick([-1, -1, 1, 1, 2, -2]) ?? 1;
    offset += offset + move < -1 || offset + move > 4 ? -move : move;
    return note;
  });
}

/** A bar that falls step by step to rest on a note. */
function closeOn(step: number): Note[] {
  return CADENCE.map((beats, index) => ({ step: step + ([1, 2, 1, 0][index] ?? 0), beats }));
}
