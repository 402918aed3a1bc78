import { vyr } from "../log/vyr";

/** What this browser has kept. Storage is barred in some private windows, which begin anew each time. */
export function readFromDevice<T>(key: string): T | undefined {
  try {
    return JSON.parse(localStorage.getItem(key) ?? "null") ?? undefined;
  } catch {
    return undefined;
  }
}

/** For what is a matter of the device, or not worth a place on the server. */
export function keepOnDevice(key: string, value: unknown): void {
  try {
    localStorage.setItem(key, JSON.stringify(value));
  } catch (error) {
    vyr.warn(`"${key}" could not be stored`, error);
  }
}
