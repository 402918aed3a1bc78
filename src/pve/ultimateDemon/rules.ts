import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp } from "@/core/config/rows";
import { sequence } from "@/core/utils/lists";
import { DEMON_TIERS } from "./protocol";

const PER_TIER = 3;
/** Seconds after leaving a demon before it may be faced again. */
export const DEMON_REENTRY = 3;

// Tiers, and the positions of the demons among all of them, count from 1.

export const tierOf = (position: number): number => Math.ceil(position / PER_TIER);
export const positionIn = (tier: number, index: number): number => PER_TIER * (tier - 1) + index + 1;

const tierRows = (): readonly PrivilegeTemp[] => PrivilegeTempCate.instance.getMasTypeTempByMas(DEMON_TIERS) ?? [];

export const demonTiers = (): number[] => sequence(tierRows().length, 1);

/** What opens a tier. */
export const tierRow = (tier: number): PrivilegeTemp | undefined => tierRows()[tier - 1];
