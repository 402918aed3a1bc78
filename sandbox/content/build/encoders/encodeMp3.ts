import { createMp3Encoder } from "wasm-media-encoders";
import type { Sound } from "../../audio/Sound";
import { SAMPLE_RATE, synthesise } from "../../audio/synthesise";

/** The lightest of LAME's presets for a variable rate. A constant one of the same weight garbles soft mono tones. */
const VBR_QUALITY = 9;

export async function encodeMp3(sound: Sound): Promise<Buffer> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate: SAMPLE_RATE, channels: 1, vbrQuality: VBR_QUALITY });
  // The encoder reuses the memory that it returns, hence the copies.
  const body = Buffer.from(encoder.encode([synthesise(sound)]));
  return Buffer.concat([body, Buffer.from(encoder.finalize())]);
}
