import { createMp3Encoder } from "wasm-media-encoders";
import type { Sound } from "../../audio/Sound";
import { SAMPLE_RATE, synthesise } from "../../audio/synthesise";

/** Kilobits a second; plenty for soft mono tones. */
const BITRATE = 32;

export async function encodeMp3(sound: Sound): Promise<Buffer> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: SAMPLE_RATE, channels: 1, bitrate: BITRATE });
  // The encoder reuses the memory that it returns, hence the copies.
  const body = Buffer.from(encoder.encode([synthesise(sound)]));
  return Buffer.concat([body, Buffer.from(encoder.finalize())]);
}
