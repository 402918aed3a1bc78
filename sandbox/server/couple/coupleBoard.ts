import type { World } from "@sandbox/server/runtime";
import { shareOfWeek, weeklyZeal } from "../pvp/weeks";
import { cardOf, personById, residents } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
import type { Contestant, RankBoard } from "../social/ranks/RankBoard";
import { allCouples, type Couple, coupleOf, isMarried } from "./couples";

interface CoupleBoard extends Omit<RankBoard, "contestants" | "idOf"> {
  score(world: World, couple: Couple): number;
  /** What two residents who keep company have reached by now. */
  residentScore(pair: ResidentPair): number;
}

export type ResidentPair = readonly [Resident, Resident];

/** Neighbours keep company until one of them marries a player. */
export function residentPairs(world: World): ResidentPair[] {
  const everybody = residents(world);
  return everybody.flatMap((first, index) => {
    const second = everybody[index + 1];
    return index % 2 === 0 && second && !isMarried(first) && !isMarried(second) ? [[first, second] as const] : [];
  });
}

/** What two residents have reached together this week, who would come to `most` if both were at their keenest. */
export const weeklyPairScore = ([first, second]: ResidentPair, deed: string, most: number): number =>
  most * weeklyZeal(first, deed) * weeklyZeal(second, deed) * shareOfWeek(first.world);

/** A list of couples. Each of the two is paid for their place. */
export function coupleBoard({ score, residentScore, ...rest }: CoupleBoard): RankBoard {
  const contestant = (
    world: World,
    id: number,
    [first, second]: readonly [number, number],
    own: number,
  ): Contestant => ({
    id,
    score: Math.floor(own),
    entry: () => ({ ...cardOf(personById(world, first)), cp: cardOf(personById(world, second)) }),
  });
  return {
    ...rest,
    idOf: (player) => coupleOf(player)?.id ?? 0,
    contestants: (world) => [
      ...allCouples(world).map((couple) => contestant(world, couple.id, couple.members, score(world, couple))),
      ...residentPairs(world).map((pair) =>
        contestant(world, pair[0].id, [pair[0].id, pair[1].id], residentScore(pair)),
      ),
    ],
  };
}
