import { numbersOf } from "@/advance/shared/rules/upgradeRows";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp } from "@/core/config/rows";
import { MINUTE_SECONDS } from "@/core/time/units";
import { FairyPrivilege } from "../protocol";

const SLOTS = [1, 2, 3, 4];
/** A puppet of this power yields nothing yet; each tenfold of it yields so much more a minute. */
const FIRST_POWER = 1000;
const PER_TENFOLD = 5;

export const REFRESH_SECONDS = 180;

/** The slots that exist. */
export const puppetSlots = (): PrivilegeTemp[] =>
  SLOTS.flatMap((slot) => PrivilegeTempCate.instance.getTempByMasAndSonType(FairyPrivilege.Puppets, slot)[0] ?? []);
export const puppetSlot = (id: number): PrivilegeTemp | undefined => puppetSlots().find((slot) => slot.id === id);

/** The least time after which income can be taken, and the time after which it stops growing. */
function limitsOf(id: number): { least: number; most: number } {
  const [least = 0, most = 0] = numbersOf(puppetSlot(id)?.p5);
  return { least, most };
}

export const puppetFormulas = {
  /** What a puppet of a power yields in a minute. */
  getDirtRebirthIncomeByCap: (cap: number): number =>
    Math.max(1, Math.floor(PER_TENFOLD * Math.log10(Math.max(1, cap) / FIRST_POWER))),
};

/** What a slot holds. A clock that runs behind the server's finds nothing. */
export function puppetIncome(id: number, cap: number, since: number, now: number, needsTime = true): number {
  if (since === 0) return 0;
  const { least, most } = limitsOf(id);
  const minutes = Math.floor(Math.max(0, Math.min(now - since, most)) / MINUTE_SECONDS);
  if (needsTime && minutes < Math.floor(least / MINUTE_SECONDS)) return 0;
  return puppetFormulas.getDirtRebirthIncomeByCap(cap) * minutes;
}

export const isIncomeFull = (id: number, since: number, now: number): boolean => now - since >= limitsOf(id).most;

/** The skill that so many open slots give. */
export const puppetSkill = (open: number): number => Number(puppetSlots()[0]?.p3 ?? 0) + Math.max(1, open);
