import type { RoleHandler } from "@/battle/units/RoleHandler";
import { GApp } from "@/core/GApp";

/** Whoever has struck since then still counts as a striker. */
const GRUDGE_MS = 6000;

/**
 * Who of these has struck lately; the latest first.
 * @param blows By id, when each has struck last, on the frame clock.
 */
export function strikersAmong(foes: readonly RoleHandler[], blows: Readonly<Record<number, number>>): RoleHandler[] {
  const since = ({ data }: RoleHandler) => blows[data.id] ?? Number.NEGATIVE_INFINITY;
  return foes.filter((foe) => since(foe) > GApp.timer - GRUDGE_MS).sort((a, b) => since(b) - since(a));
}
