/*
 * Handles what a member does in the guild from day to day: claiming the welfare, choosing whom the
 * guild worships, donating, and closing the guide for newcomers. The welfare claim and the guide
 * are kept by player, the worshipped member by guild. The guild's information is put together from
 * the last two and sent again when they change or a new day begins. Welfare that was missed is
 * offered for retrieval.
 */
import {
  arg,
  DAY,
  dailyRecord,
  dayOf,
  defineServerFeature,
  found,
  on,
  type Player,
  playerRecord,
} from "@sandbox/server/runtime";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { RetrieveType } from "@/guide/retrieve/protocol";
import { DailyOp, DonationRequest } from "@/guild/daily/protocol";
import { DONATION_KINDS, type DonationKind, donationOf, welfareOf } from "@/guild/daily/rules";
import { GuildNews } from "@/guild/model/GuildNews";
import { Position } from "@/guild/model/positions";
import { GuildPush, type GuildRecord, GuildRequest, GuildResult } from "@/guild/model/protocol";
import { charge, give, giveConfigured } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { profileOf, updateProfile } from "../core/player/profile";
import { offerRetrieval } from "../guide/retrieve";
import { nothing } from "../social/groups";
import { isResident } from "../social/people/people";
import { contribute } from "./building";
import { ensurePosition, type Guild, guildOf, guildRecord, leaderOf, levelOf, membersOf } from "./guilds";
import { sendGuild, tellMembers } from "./info";
import { ensureCurrent } from "./membership";
import { tellNews } from "./news";

const today = dailyRecord("guildWelfare", () => ({ fmdr: 0 }), offerMissed);
const guidance = playerRecord("guildGuidance", () => ({ isDone: false }));
/** The worshipped member, and the day of that choice. */
const worship = guildRecord("guildWorship", nothing, () => ({ uid: 0, day: 0 }));

function offerMissed(player: Player, { fmdr }: { fmdr: number }, day: number): void {
  const guild = guildOf(player);
  // A claim counts only if it was made yesterday. With a record claimed on day 10, nothing is
  // offered on day 11, but on day 12 it is, because day 11 went by unclaimed. The offer follows
  // the guild's present level, and a player without a guild gets none.
  const isClaimed = fmdr > 0 && day === dayOf(player.now - DAY);
  if (guild && !isClaimed) {
    offerRetrieval(player, RetrieveType.GuildWelfare, parseGoodsList(welfareOf(levelOf(guild))));
  }
}

function claimWelfare(player: Player): void {
  const guild = ensurePosition(player);
  const day = today.of(player);
  if (day.fmdr) refuseWithTip("family152");
  day.fmdr = 1;
  give(player, welfareOf(levelOf(guild)), GoodsReason.Reward);
  showWelfare(player);
}

function showWelfare(player: Player): void {
  const { fmdr } = today.of(player);
  // The profile holds a copy of the day's mark. Comparing first spares an update when nothing has
  // changed, as at a second login on the same day.
  if (profileOf(player).fmdr !== fmdr) updateProfile(player, { fmdr });
}

function chooseWorshipped(player: Player, uid: number): void {
  const guild = ensurePosition(player, Position.Deputy);
  ensureCurrent(uid in guild.members);
  // Overwrites the earlier choice, so a deputy may change it again on the same day, and the last
  // one stands.
  Object.assign(worship.of(player.world, guild), { uid, day: dayOf(player.now) });
  tellMembers(player.world, guild);
  player.push(GuildPush.result, GuildResult.WorshipChanged);
}

/**
 * Where a resident leads, the members are worshipped by turns on a day without a choice. A deputy there is reminded of
 * choosing like any other.
 */
function worshipInfo({ world, now }: Player, guild: Guild): GuildRecord {
  const day = dayOf(now);
  const chosen = worship.of(world, guild);
  // The chosen member may have left since, and the uid of 0 from a record never written is no
  // choice either.
  const isMember = chosen.uid in guild.members;
  const swst = isMember && chosen.day === day;
  if (!swst && isResident(leaderOf(world, guild))) {
    const members = membersOf(world, guild);
    // The day number moves the turn on by one member a day: among 7 members, day 20 falls to index
    // 6 and day 21 to index 0. A change in the number of members shifts the turns.
    return { swu: members[day % members.length]?.id, swst };
  }
  // Without a resident leader, an earlier day's choice stays in place while that member is in the
  // guild, but swst is then false, as today's choice is still open.
  return { swu: isMember ? chosen.uid : 0, swst };
}

function donate(player: Player, kind: DonationKind): void {
  const guild = ensurePosition(player);
  const { item, built, earned } = found(donationOf(kind), "no such donation");
  charge(player, [{ tid: item, count: 1 }], GoodsReason.Use);
  give(player, [earned], GoodsReason.Drop);
  contribute(guild, player, built);
  tellNews(player.world, guild, GuildNews.Donated, player.name, built);
  player.push(GuildPush.result, GuildResult.Donated);
}

export default defineServerFeature({
  guildInfo: (player, guild) => ({ ...worshipInfo(player, guild), newcomer: !guidance.of(player).isDone }),
  requests: [
    on(GuildRequest.operate, [DailyOp.Welfare], claimWelfare),
    on(GuildRequest.operate, [DailyOp.Worship, arg.count], (player, _op, uid) => chooseWorshipped(player, uid)),
    on(GuildRequest.operate, [DailyOp.GuideOpened], (player) => void ensurePosition(player)),
    // A guide that a reload has cut off is shown again.
    on(GuildRequest.operate, [DailyOp.GuideClosed], (player) => {
      guidance.of(player).isDone = true;
      if (guildOf(player)) player.beforeCommit(sendGuild);
    }),
    on(DonationRequest.donate, [arg.oneOf(DONATION_KINDS)], donate),
  ],
  onLogin: showWelfare,
  // The day decides both the welfare mark and whose turn it is to be worshipped, so both are sent
  // afresh.
  onNewDay(player) {
    showWelfare(player);
    if (guildOf(player)) player.beforeCommit(sendGuild);
  },
  seedVeteran: (player) => giveConfigured(player, "VETERAN_GUILD_GOODS"),
});
