import { GApp } from "@/core/GApp";

/** False under a full-screen frame and in a hidden tab, where the fight goes on without its numbers and effects. */
export function isFightInSight(): boolean {
  return GApp.avatarLayer.visible && !globalThis.document?.hidden;
}
