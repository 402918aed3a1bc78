import { defineServerFeature, SECOND, type World } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import type { ActivityDefinition } from "@/activity/model/protocol";
import { clamp } from "@/engine/math";
import { guildOf, membersOf } from "../guild/guilds";
import { isResident } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
import type { ActivityKind } from "./ActivityKind";
import { ActivityRun } from "./ActivityRun";
import { keepBest, unclaimed } from "./unclaimed";

/** Residents pay at some time of the round, and a third of them not at all. */
const LATEST = 1.5;

/** How much of the round has passed, from 0 to 1. */
const shareOf = ({ startTime, showEnd }: ActivityDefinition, { now }: World) =>
  clamp((now / SECOND - startTime) / (showEnd - startTime), 0, 1);

const isPayer = (resident: Resident, activity: ActivityDefinition) =>
  resident.chance(`guild purchase ${activity.round}`).next() * LATEST < shareOf(activity, resident.world);

/** A member brings his payment along from before he joined. */
function payersIn({ player, activity }: ActivityRun): number {
  const guild = guildOf(player);
  const members = guild ? membersOf(player.world, guild) : [];
  return members.filter((member) =>
    isResident(member) ? isPayer(member, activity) : ActivityRun.hasPaid(member, activity),
  ).length;
}

const payersSeen = (run: ActivityRun): number => keepBest(run, payersIn(run));

/** Everybody in the guild claims by the number of members who have paid. */
const guildPurchase: ActivityKind = {
  progress: payersSeen,
  measure: payersSeen,
  untaken: unclaimed,
};

export default defineServerFeature({ activityKinds: { [ActivityType.GuildPurchase]: guildPurchase } });
