import { clamp } from "@/engine/math";
import { vyr } from "../log/vyr";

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
  const stored = readStored();
  return {
    bgmOpen: stored?.bgmOpen !== false,
    effOpen: stored?.effOpen !== false,
    bgmVolume: toVolume(stored?.bgmVolume ?? 60),
    effVolume: toVolume(stored?.effVolume ?? 100),
  };
}

export function saveSoundSettings(settings: SoundSettings): void {
  try {
    localStorage.setItem(STORAGE_KEY, JSON.stringify(settings));
  } catch (error) {
    vyr.warn("The sound settings could not be stored", error);
  }
}

export function toVolume(percent: number): number {
  return clamp(Number(percent) || 0, 0, 100);
}

function readStored(): Partial<SoundSettings> | null {
  try {
    return JSON.parse(localStorage.getItem(STORAGE_KEY) ?? "null");
  } catch {
    // Storage is barred in some private windows.
    return null;
  }
}
