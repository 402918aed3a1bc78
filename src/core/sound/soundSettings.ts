import { clamp } from "@/engine/math";
import { keepOnDevice, readFromDevice } from "../utils/deviceStorage";

/** Sound is a matter of the device, not of the account, so it is kept in the browser. */
const STORAGE_KEY = "soundSettings";

/** Volumes are percentages. */
export interface SoundSettings {
  bgmOpen: boolean;
  effOpen: boolean;
  bgmVolume: number;
  effVolume: number;
}

export function loadSoundSettings(): SoundSettings {
  const stored = readFromDevice<Partial<SoundSettings>>(STORAGE_KEY);
  return {
    bgmOpen: stored?.bgmOpen !== false,
    effOpen: stored?.effOpen !== false,
    bgmVolume: toVolume(stored?.bgmVolume ?? 60),
    effVolume: toVolume(stored?.effVolume ?? 100),
  };
}

export function saveSoundSettings(settings: SoundSettings): void {
  keepOnDevice(STORAGE_KEY, settings);
}

export function toVolume(percent: number): number {
  return clamp(Number(percent) || 0, 0, 100);
}
