/*
 * Registers the lists that compare people by power, level, rebirth and the power from single card
 * systems. Each gives `peopleBoard` two ways to score: from the live records of a player and from
 * the progress of a resident. `systemBoard` makes the card lists and can also be given rewards and
 * a period; the lists registered here get neither.
 */
import { defineServerFeature, type Player } from "@sandbox/server/runtime";
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { enlivenerSystem } from "@/advance/enlivener/enlivenerSystem";
import { fashionSystem } from "@/advance/fashion/fashionSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { sumOf } from "@/core/utils/lists";
import { RankType } from "@/social/ranks/RankType";
import { powerOf } from "../../core/player/power";
import { profileOf } from "../../core/player/profile";
import { rebirth } from "../../core/rebirth";
import { nameAcrossServers } from "../people/people";
import { powerShare } from "./powerShare";
import { peopleBoard, type RankBoard } from "./RankBoard";

/**
 * The feature is found by the identity of its system object. Without a feature or attributes the
 * power is 0, and missing entries add nothing: 100, undefined and 50 make 150.
 */
const powerFrom = (player: Player, system: CardSystem) => {
  const feature = player.world.features.list.find(({ cardSystem }) => cardSystem === system);
  return sumOf(feature?.attributes?.(player) ?? [], (attrs) => attrs?.attrcap ?? 0);
};

/** Who has the most power from one card system. */
export const systemBoard = (system: CardSystem, period: Pick<RankBoard, "rewards" | "period"> = {}) =>
  peopleBoard({
    ...period,
    score: (player) => powerFrom(player, system),
    // A resident gets a share of his whole power instead, from 3 to 12 percent: with 10000 that is
    // 300 to 1200. The system's name picks the share, so it can differ between systems.
    residentScore: (resident) => powerShare(resident, system.name),
  });

export default defineServerFeature({
  rankBoards: {
    [RankType.rank_cap]: peopleBoard({ score: powerOf, residentScore: ({ progress }) => progress.power }),
    [RankType.cross_rank_cap]: peopleBoard({
      score: powerOf,
      residentScore: ({ progress }) => progress.power,
      // The scores are those of `rank_cap`; only the name is given differently.
      entry: (person) => ({ name: nameAcrossServers(person) }),
    }),
    [RankType.rank_grade]: peopleBoard({
      score: (player) => profileOf(player).grade,
      residentScore: ({ progress }) => progress.level,
    }),
    [RankType.rank_turnup]: peopleBoard({
      score: (player) => rebirth.of(player).grade,
      residentScore: ({ progress }) => progress.rebirth,
    }),
    [RankType.rank_artifact]: systemBoard(artifactSystem),
    [RankType.rank_fashion]: systemBoard(fashionSystem),
    [RankType.ENLIVENER_RANK]: systemBoard(enlivenerSystem),
    [RankType.rank_wing]: systemBoard(wingSystem),
    [RankType.rank_ride]: systemBoard(rideSystem),
    [RankType.rank_blade]: systemBoard(bladeSystem),
    [RankType.rank_tailsman]: systemBoard(talismanSystem),
  },
});
