import { seeded } from "../art/seeded";
import type { Sound, Voice } from "./Sound";

export const SAMPLE_RATE = 24000;

const DEFAULT_ATTACK = 0.003;
/** A struck voice has fallen to e to the minus this by its end. */
const DECAY = 5;
/** Every voice fades to silence over this last share of its length, or it would end in a click. */
const RELEASE_SHARE = 0.3;
const VIBRATO_HERTZ = 5;
const NOISE_DAMPING = 0.7;
const REVERB_TAIL = 0.9;
const REVERB_FEEDBACK = 0.7;
/** Seconds; no two share a rhythm, or the echo would ring. */
const REVERB_DELAYS = [0.0437, 0.0571, 0.0683, 0.0797];
/** One turn of a sine. Music needs one for every sample of every voice, and looking it up is quicker. */
const SINES = new Float32Array(8192).map((_, index, { length }) => Math.sin((2 * Math.PI * index) / length));

/** Renders a sound to mono samples. */
export function synthesise(sound: Sound): Float32Array {
  const end = Math.max(...sound.voices.map((voice) => voice.start + voice.duration));
  let samples: Float32Array = new Float32Array(toSamples(end + (sound.reverb ? REVERB_TAIL : 0)) + 1);
  for (const [index, voice] of sound.voices.entries()) addVoice(samples, voice, seeded(index));
  if (sound.reverb) addReverb(samples, sound.reverb);
  if (sound.loop) samples = fold(samples, toSamples(sound.loop));
  let peak = Number.EPSILON;
  for (const sample of samples) peak = Math.max(peak, Math.abs(sample));
  return samples.map((sample) => (sample * sound.level) / peak);
}

function addVoice(samples: Float32Array, voice: Voice, random: () => number): void {
  const { pitch, endPitch = pitch, vibrato = 0 } = voice;
  const first = toSamples(voice.start);
  const count = toSamples(voice.duration);
  const next = voice.wave === "noise" ? bandOfNoise(random) : oscillator(voice.wave);
  const slide = (endPitch / pitch) ** (1 / count);
  const fading = voice.sustained ? 1 : Math.exp(-DECAY / count);
  for (let index = 0, hertz = pitch, gain = voice.gain; index < count; index++, hertz *= slide, gain *= fading) {
    const time = index / SAMPLE_RATE;
    const progress = index / count;
    const waver = vibrato ? 1 + vibrato * progress * sine(VIBRATO_HERTZ * time) : 1;
    add(samples, first + index, next(hertz * waver) * gain * envelope(voice, time, progress));
  }
}

function envelope({ attack = DEFAULT_ATTACK }: Voice, time: number, progress: number): number {
  const rise = Math.min(1, time / attack);
  const release = Math.min(1, (1 - progress) / RELEASE_SHARE);
  return rise * release;
}

function oscillator(wave: "sine" | "triangle"): (hertz: number) => number {
  let turns = 0;
  return (hertz) => {
    turns += hertz / SAMPLE_RATE;
    return wave === "sine" ? sine(turns) : triangle(turns);
  };
}

function sine(turns: number): number {
  return SINES[Math.floor((turns - Math.floor(turns)) * SINES.length)] ?? 0;
}

function triangle(turns: number): number {
  return 1 - 4 * Math.abs(turns - 0.25 - Math.round(turns - 0.25));
}

/** White noise through a state-variable band-pass filter, which is stable up to about a sixth of the rate. */
function bandOfNoise(random: () => number): (hertz: number) => number {
  let low = 0;
  let band = 0;
  return (hertz) => {
    const step = 2 * Math.sin(Math.PI * Math.min(hertz / SAMPLE_RATE, 1 / 6));
    low += step * band;
    band += step * (random() * 2 - 1 - low - NOISE_DAMPING * band);
    return band;
  };
}

function addReverb(samples: Float32Array, amount: number): void {
  const dry = samples.slice();
  for (const delay of REVERB_DELAYS) {
    const line = new Float32Array(toSamples(delay));
    let softened = 0;
    for (let index = 0; index < dry.length; index++) {
      const echo = line[index % line.length] ?? 0;
      softened += (echo - softened) * 0.5;
      line[index % line.length] = (dry[index] ?? 0) + softened * REVERB_FEEDBACK;
      add(samples, index, (echo * amount) / REVERB_DELAYS.length);
    }
  }
}

function fold(samples: Float32Array, length: number): Float32Array {
  const loop = new Float32Array(length);
  for (const [index, sample] of samples.entries()) add(loop, index % length, sample);
  return loop;
}

function add(samples: Float32Array, index: number, value: number): void {
  samples[index] = (samples[index] ?? 0) + value;
}

function toSamples(seconds: number): number {
  return Math.round(seconds * SAMPLE_RATE);
}
