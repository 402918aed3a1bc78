import type { World } from "@sandbox/server/runtime";
import { RankType } from "@/social/ranks/RankType";
import { BeastEffect } from "@/warband/beast/rules";
import { cardOf, nameAcrossServers, type Person } from "../social/people/people";
import type { RankBoard } from "../social/ranks/RankBoard";
import { addRankScore } from "../social/ranks/tally";
import { allBands, type Band, bandOf, captainOf, onlineMembers } from "./bands";
import { beastBonusOf } from "./beast";
import { tellBand } from "./info";
import { everySeason, scoreIn, seasonOf } from "./season";
import { sendStages } from "./stages";

/**
 * What a member, player or resident, earns for the band: it counts for the list of that mode, for the season's, and for
 * the band's grade. `type` is one of the band's members of `RankType`.
 */
export function earnForBand(person: Person, amount: number, type?: string): void {
  const { world } = person;
  const band = bandOf(person);
  if (!band || amount <= 0) return;
  const raised = amount * (1 + beastBonusOf(person, BeastEffect.Merit)) + (band.part ?? 0);
  const points = Math.floor(raised);
  band.part = raised - points;
  const scorer = { world, id: band.id };
  if (type !== undefined && type !== RankType.BATTLE_TEAM_RANK) addRankScore(scorer, type, points);
  addRankScore(scorer, RankType.BATTLE_TEAM_RANK, points);
  band.merit += points;
  tellBand(world, band);
  for (const member of onlineMembers(world, band)) member.beforeCommit(sendStages);
}

interface BandBoard extends Omit<RankBoard, "contestants" | "idOf" | "period" | "endedSeason"> {
  /** What the band has reached this season, unless `earnForBand` counts it. */
  score?(world: World, band: Band): number;
}

/** A list of bands, which is settled with the season. Each member is paid for the band's place. */
export const bandBoard = (type: string, { score, ...rest }: BandBoard): RankBoard => ({
  ...rest,
  period: everySeason,
  endedSeason: (world) => seasonOf(world).period - 1,
  idOf: (player) => bandOf(player)?.id ?? 0,
  contestants: (world) =>
    allBands(world).map((band) => ({
      id: band.id,
      score: Math.floor(score ? score(world, band) : scoreIn(world, band, type)),
      entry() {
        const captain = captainOf(world, band);
        return { ...cardOf(captain), name: nameAcrossServers(captain), tn: band.name, tbadge: band.badge };
      },
    })),
});
