/*
 * Renders sounds to samples and measures what comes out: the peak, the step from the last sample
 * to the first, the length of a loop and the pitch.
 */
import { expect, it } from "vitest";
import { chime, click, hit, layered, whoosh } from "./effects";
import { flute, pitchOf } from "./instruments";
import { music } from "./music";
import { SAMPLE_RATE, synthesise } from "./synthesise";

it.each([
  ["a click", click()],
  ["a chime", chime([0, 2, 5])],
  ["a swing and a blow", layered(0.1, whoosh(0.3, 500, 9000), hit(1))],
  ["a loop", music("battle")],
])("plays %s at its level, with no jump where its end meets its start", (_, sound) => {
  const samples = synthesise(sound);
  expect(samples.reduce((peak, sample) => Math.max(peak, Math.abs(sample)), 0)).toBeCloseTo(sound.level);
  expect(Math.abs((samples.at(-1) ?? 1) - (samples[0] ?? 0))).toBeLessThan(0.03);
  if (sound.loop) expect(samples.length / SAMPLE_RATE).toBeCloseTo(sound.loop);
});

it("is in tune: the fourth step of the scale is the A of 440 hertz", () => {
  const samples = synthesise({ voices: flute(0, pitchOf(3), 1), level: 1 });
  // A rise through zero comes once a cycle, so over one second the count is the pitch in hertz:
  // step 3 is seven semitones up, 293.66 * 2 ** (7 / 12) = 440.
  const rises = samples.filter((sample, index) => sample > 0 && (samples[index - 1] ?? 0) <= 0).length;
  expect(Math.abs(rises - 440)).toBeLessThan(3);
});
