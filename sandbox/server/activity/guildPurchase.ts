import { defineServerFeature, SECOND, startOfDay, type World, when } from "@sandbox/server/runtime";
import { TEAM_BUY_REWARDS } from "@/activity/guildPurchase/rules";
import { ActivityType } from "@/activity/model/ActivityType";
import type { ActivityDefinition } from "@/activity/model/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { clamp } from "@/engine/math";
import { RankType } from "@/social/ranks/RankType";
import { guildOf, guildRecord, membersOf } from "../guild/guilds";
import { charged } from "../shop/payments";
import { isResident } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
import { peopleBoard } from "../social/ranks/RankBoard";
import { addRankScore, rankScoreOf } from "../social/ranks/tally";
import type { ActivityKind } from "./ActivityKind";
import { ActivityRun } from "./ActivityRun";
import { sendActivityChanges } from "./activities";
import { roundOf } from "./schedule";

/** The players who have paid in a round. */
const payers = guildRecord("guildPurchase", () => ({ round: 0, ids: [] as number[] }));

/** What the keenest resident pays in a round. */
const KEENEST = 400;

/** Residents pay at some time of the round, and a third of them not at all. */
const LATEST = 1.5;

/** How much of the round has passed, from 0 to 1. */
const shareOf = ({ startTime, showEnd }: ActivityDefinition, { now }: World) =>
  clamp((now / SECOND - startTime) / (showEnd - startTime), 0, 1);

const hasPaid = (resident: Resident, activity: ActivityDefinition) =>
  resident.chance(`guild purchase ${activity.round}`).next() * LATEST < shareOf(activity, resident.world);

/** The round that is present. */
function presentRound(world: World): ActivityDefinition | undefined {
  const row = TemplateManager.getRows("funnytemp").find(({ type }) => type === ActivityType.GuildPurchase);
  const round = row && roundOf(world, row);
  return round?.isExist ? round : undefined;
}

/** Who pays most, in whatever guild. */
const purchaseRank = peopleBoard({
  score: (player) => rankScoreOf(player, RankType.TEAMBUY_RANK),
  residentScore(resident) {
    const activity = presentRound(resident.world);
    if (!activity || !hasPaid(resident, activity)) return 0;
    const keenness = resident.chance(`team buy ${activity.round}`).next() ** 4;
    return Math.ceil(KEENEST * keenness * shareOf(activity, resident.world));
  },
  rewards: TEAM_BUY_REWARDS,
  period: (world) => presentRound(world)?.showEnd === startOfDay(world.now) / SECOND,
});

function payersIn(run: ActivityRun): number {
  const { player, activity } = run;
  const guild = guildOf(player);
  if (!guild) return 0;
  const { round, ids } = payers.of(player.world, guild);
  return membersOf(player.world, guild).filter((member) =>
    isResident(member) ? hasPaid(member, activity) : round === activity.round && ids.includes(member.id),
  ).length;
}

/** Everybody in the guild claims by the number of members who have paid. */
const guildPurchase: ActivityKind = {
  progress: payersIn,
  report: (run) => ({ actData: { ...run.state.actData, p1: payersIn(run) } }),
};

export default defineServerFeature({
  rankBoards: { [RankType.TEAMBUY_RANK]: purchaseRank },
  activityKinds: { [ActivityType.GuildPurchase]: guildPurchase },
  listeners: [
    when(charged, (player, yuan) => {
      const guild = guildOf(player);
      const run = ActivityRun.all(player).find(({ activity }) => activity.type === ActivityType.GuildPurchase);
      if (!run?.isProcessing) return;
      addRankScore(player, RankType.TEAMBUY_RANK, yuan);
      if (!guild) return;
      const record = payers.of(player.world, guild);
      const ids = record.round === run.activity.round ? record.ids : [];
      Object.assign(record, { round: run.activity.round, ids: [...new Set([...ids, player.id])] });
      player.beforeCommit(sendActivityChanges);
    }),
  ],
});
