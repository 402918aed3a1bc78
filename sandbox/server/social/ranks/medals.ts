import { DAY, defineServerFeature, type Player, playerRecord } from "@sandbox/server/runtime";
import { MedalKind } from "@/social/chat/chatArt";
import { isResident, type Person } from "../people/people";

const LAST_PLACE = 3;
/** The most that a resident earns in a week. */
const ZEAL = 2;

const medals = playerRecord("honourMedals", (): Record<number, number> => ({}));

/** A paid list has closed with the player, or with the guild or band, in one of its first places. */
export function honour(player: Player, place: number, isOwn: boolean): void {
  if (place > LAST_PLACE) return;
  const kind = isOwn ? MedalKind.Own : MedalKind.Guild;
  const earned = medals.of(player);
  earned[kind] = (earned[kind] ?? 0) + 1;
}

function medalsOf(person: Person): Record<number, number> {
  if (!isResident(person)) return medals.of(person);
  const weeks = (person.world.now - person.world.openedAt) / (7 * DAY);
  const earned = (kind: number) => Math.floor(ZEAL * weeks * person.zeal(`medals${kind}`, 4));
  return Object.fromEntries(Object.values(MedalKind).map((kind) => [kind, earned(kind)]));
}

export default defineServerFeature({
  profile: (person) => ({ mhonor: medalsOf(person) }),
  // Beside the name there is room for one.
  chatSender(person) {
    const [[type, count] = [0, 0]] = Object.entries(medalsOf(person)).sort(([, a], [, b]) => b - a);
    return count > 0 ? { mhonorill: { type: Number(type), count } } : {};
  },
});
