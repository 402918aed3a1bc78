/*
 * Starts an activation show from a test without any goods, and does nothing while the slot is
 * empty.
 */
import { activationShowSlot } from "@/items/tips/tipSlots";

declare module "../driver/page/scope" {
  interface Scope {
    showEmoticon: typeof showEmoticon;
  }
}

export function showEmoticon(sonType: number, name: string): void {
  activationShowSlot.get()?.({ tid: 0, masType: 144, sonType, maxgrade: 1, name }, 144);
}
