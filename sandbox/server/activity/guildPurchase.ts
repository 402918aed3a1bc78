import { defineServerFeature, SECOND, type World, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import type { ActivityDefinition } from "@/activity/model/protocol";
import { clamp } from "@/engine/math";
import { guildOf, guildRecord, membersOf } from "../guild/guilds";
import { charged } from "../shop/payments";
import { nothing } from "../social/groups";
import { isResident } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
import type { ActivityKind } from "./ActivityKind";
import { ActivityRun } from "./ActivityRun";
import { sendActivityChanges } from "./activities";
import { keepBest, unclaimed } from "./unclaimed";

/** The players who have paid in a round. */
const payers = guildRecord("guildPurchase", nothing, () => ({ round: 0, ids: [] as number[] }));

/** Residents pay at some time of the round, and a third of them not at all. */
const LATEST = 1.5;

/** How much of the round has passed, from 0 to 1. */
const shareOf = ({ startTime, showEnd }: ActivityDefinition, { now }: World) =>
  clamp((now / SECOND - startTime) / (showEnd - startTime), 0, 1);

const hasPaid = (resident: Resident, activity: ActivityDefinition) =>
  resident.chance(`guild purchase ${activity.round}`).next() * LATEST < shareOf(activity, resident.world);

function payersIn(run: ActivityRun): number {
  const { player, activity } = run;
  const guild = guildOf(player);
  if (!guild) return 0;
  const { round, ids } = payers.of(player.world, guild);
  return membersOf(player.world, guild).filter((member) =>
    isResident(member) ? hasPaid(member, activity) : round === activity.round && ids.includes(member.id),
  ).length;
}

const payersSeen = (run: ActivityRun): number => keepBest(run, payersIn(run));

/** Everybody in the guild claims by the number of members who have paid. */
const guildPurchase: ActivityKind = {
  progress: payersSeen,
  measure: payersSeen,
  untaken: unclaimed,
};

export default defineServerFeature({
  activityKinds: { [ActivityType.GuildPurchase]: guildPurchase },
  listeners: [
    when(charged, (player) => {
      const guild = guildOf(player);
      const run = ActivityRun.running(player, ActivityType.GuildPurchase);
      if (!run || !guild) return;
      const record = payers.of(player.world, guild);
      const ids = record.round === run.activity.round ? record.ids : [];
      Object.assign(record, { round: run.activity.round, ids: [...new Set([...ids, player.id])] });
      player.beforeCommit(sendActivityChanges);
    }),
  ],
});
