import { fairyRows } from "@/fairy/finding/rules/fairies";
import type { Resident } from "../../social/people/Resident";

/** One more is gained every so many chapters from here. */
const SEARCH = { from: 34, chapters: 9 };
const STARS_BETWEEN = 3;

/** The stars of the fairies that a resident has gained, the first of them the highest. */
export function fairiesOfResident({ progress }: Resident): Record<number, number> {
  const gained = Math.max(0, Math.floor((progress.chapter - SEARCH.from) / SEARCH.chapters));
  const fairies = fairyRows().filter(({ hide }) => !hide);
  return Object.fromEntries(
    fairies.slice(0, gained).map(({ sonType }, index) => [sonType, 1 + STARS_BETWEEN * (gained - 1 - index)]),
  );
}
