/*
 * Keeps what a player has reached in the companion and the suit camps, behind one interface that
 * hides how differently the two are stored. `bookOf` picks the book by camp type. A caller asks
 * `isOpen` and `canClaim` itself, since `store` and `claim` write without checking, and it calls
 * `push` afterwards, since neither write tells the client. The sweep counts of the day are shared
 * by both books and travel with their pushes.
 */
import { dailyRecord, type Player, playerRecord } from "@sandbox/server/runtime";
import type { CampTemp } from "@/pve/campaign/camps";
import { CampaignPush, CampReward, type GodCampVo } from "@/pve/campaign/protocol";
import { type ChallengeFamily, COMPANION_CAMPS } from "@/pve/challenges/families";
import { topOf } from "@/pve/challenges/rules";
import { isCampOpen } from "../../battle/floorCamp";
import { suitFloors } from "../suitCamps";

/** Where the companion and the suit camps keep what a player has reached in them. */
interface ChallengeBook {
  cleared(player: Player, camp: CampTemp): number;
  store(player: Player, camp: CampTemp, floor: number): void;
  isOpen(player: Player, camp: CampTemp): boolean;
  canClaim(player: Player, camp: CampTemp): boolean;
  claim(player: Player, camp: CampTemp): void;
  push(player: Player): void;
}

/** By the kind of a `ChallengeFamily`, the sweeps of the day that were not paid with a ticket. */
export const wipes = dailyRecord("campWipes", (): Record<number, number> => ({}));

export const companionCamps = playerRecord(
  "companionCamps",
  (): Omit<GodCampVo, "wipeCount"> => ({ progressDict: {}, openTime: {}, rewardState: {} }),
);
const suitRewards = playerRecord("suitCampRewards", (): Record<number, number> => ({}));

const companions: ChallengeBook = {
  cleared: (player, { mapid }) => companionCamps.of(player).progressDict[mapid] ?? 0,
  store(player, camp, floor) {
    const { progressDict, openTime, rewardState } = companionCamps.of(player);
    progressDict[camp.mapid] = floor;
    // The last second still counts: a chapter opened at second 1000 with a limit of 600 earns its
    // reward at 1600, but not at 1601. The floor itself is kept either way.
    const isInTime = player.second <= (openTime[camp.mapid] ?? 0) + (camp.limit ?? 0);
    if (floor >= topOf(camp) && isInTime) rewardState[camp.mapid] = CampReward.Claimable;
  },
  isOpen: (player, { mapid }) => Boolean(companionCamps.of(player).openTime[mapid]),
  canClaim: (player, { mapid }) => companionCamps.of(player).rewardState[mapid] === CampReward.Claimable,
  claim(player, { mapid }) {
    companionCamps.of(player).rewardState[mapid] = CampReward.Claimed;
  },
  push(player) {
    // The count lives in the daily record and not beside the progress, so it is added here; no
    // entry means no counted sweep today.
    const wipeCount = wipes.of(player)[COMPANION_CAMPS.kind] ?? 0;
    player.push(CampaignPush.godCamp, { ...companionCamps.of(player), wipeCount });
  },
};

const suits: ChallengeBook = {
  cleared: (player, { tid }) => suitFloors.of(player)[tid] ?? 0,
  store(player, { tid }, floor) {
    suitFloors.of(player)[tid] = floor;
  },
  isOpen: isCampOpen,
  // Nothing marks a suit reward as claimable: it follows from the floors and the missing claim
  // mark. Floors are kept by `tid`, claims by `mapid`, so the two keys must not be mixed.
  canClaim: (player, camp) => suits.cleared(player, camp) >= topOf(camp) && !suitRewards.of(player)[camp.mapid],
  claim(player, { mapid }) {
    suitRewards.of(player)[mapid] = 1;
  },
  push: (player) =>
    player.push(CampaignPush.suitCamp, { pd: suitFloors.of(player), sc: wipes.of(player), rw: suitRewards.of(player) }),
};

/**
 * Whatever is not the companions' type gets the suit book, so the caller has to make sure first
 * that the type belongs to a challenge camp.
 */
export const bookOf = ({ type }: Pick<ChallengeFamily, "type">): ChallengeBook =>
  type === COMPANION_CAMPS.type ? companions : suits;
