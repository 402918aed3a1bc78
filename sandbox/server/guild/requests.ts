/*
 * Answers what players ask of guilds: founding, applying, deciding on applicants, leaving,
 * removing, appointing, handing over, renaming and the notice. A handler first makes sure of the
 * player's standing, then checks the request against the guild as it is now, changes it through
 * the membership functions or directly, and finally pushes a result. What a client saw may be out
 * of date, so ranks and lists are looked up again each time. Where a place may have come free, an
 * event is emitted to which the residents' feature listens, so that they can fill it.
 */
import { arg, defineServerFeature, ensure, on, type Player, type World } from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { ConsumableType } from "@/core/goods/goodsKinds";
import { GoodsReason } from "@/core/goods/protocol";
import { GuildNews } from "@/guild/model/GuildNews";
import { isPositionFull, mayAppoint, mayRemove, Position } from "@/guild/model/positions";
import { FoundingKind, GuildOp, GuildPush, GuildRequest, GuildResult } from "@/guild/model/protocol";
import {
  COOLDOWN_CURE_KIND,
  cooldownEnd,
  foundingTerms,
  GUILD_SWITCH,
  isNameTooLong,
  MOST_NOTICE_LENGTH,
  renameCost,
} from "@/guild/model/rules";
import { isCleanText } from "../../platform/isCleanText";
import { charge, give } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { profileOf, updateProfile } from "../core/player/profile";
import { ensureOpen } from "../core/switches";
import { breakNews } from "../social/mail/breakNews";
import { cardOf, isResident, type Person, personById } from "../social/people/people";
import { checkedNotice } from "./checkedNotice";
import {
  allGuilds,
  appliedTo,
  createGuild,
  ensurePosition,
  findGuild,
  type Guild,
  type Membership,
  onlineMembers,
  positionIn,
  roomMade,
} from "./guilds";
import { sendGuild, sendGuildList, tellMembers } from "./info";
import {
  admit,
  apply,
  appointTo,
  decline,
  ensureCurrent,
  ensureFree,
  isFull,
  part,
  refuseWith,
  settle,
} from "./membership";
import { tellNews } from "./news";

/**
 * A generous bound on the raw text. The game's own limit is applied to the trimmed name in
 * checkedName.
 */
const NAME = arg.line(40);

/**
 * Returns the trimmed name or refuses. Blank text becomes empty and fails, and the comparison with
 * the other guilds is exact, so names that differ only in case count as different. Since all
 * guilds are searched, a guild's own present name is taken too.
 */
function checkedName(world: World, text: string): string {
  const name = text.trim();
  ensure(name && !isNameTooLong(name), "no fit name");
  if (!isCleanText(name)) refuseWith(GuildResult.NameForbidden);
  if (allGuilds(world).some((guild) => guild.name === name)) refuseWith(GuildResult.NameTaken);
  return name;
}

const payPoints = (player: Player, count: number) =>
  charge(player, [{ tid: Currency.point, count }], GoodsReason.Upgrade);

/**
 * The founder is settled as a member like anybody else who joins. The event comes last, when the
 * guild is complete, because the residents may start to join on it.
 */
function foundGuild(player: Player, kind: number, text: string): void {
  ensureOpen(player, GUILD_SWITCH);
  ensureFree(player);
  const { svip, price } = foundingTerms(kind);
  ensure(profileOf(player).svip >= svip, "the SVIP grade is too low");
  payPoints(player, price);
  const guild = createGuild(player.world, checkedName(player.world, text), player);
  tellNews(player.world, guild, GuildNews.Founded, player.name);
  settle(guild, player);
  roomMade.emit(player, guild);
}

function applyTo(player: Player, guildId: number): void {
  ensureOpen(player, GUILD_SWITCH);
  ensureFree(player);
  // The guild may have gone since the player last saw the list.
  const guild = findGuild(player.world, guildId) ?? refuseWith(GuildResult.NoGuild, sendGuildList);
  apply(guild, player);
  player.push(GuildPush.result, GuildResult.Applied);
  sendGuildList(player);
  // Emitted after the application is stored, since a guild led by residents prepares its answer on
  // this event.
  appliedTo.emit(player, guild);
}

/**
 * Elders and higher decide. An applicant who has withdrawn or was dealt with by another officer is
 * no longer in the list, and the decision is refused as out of date.
 */
function decide(player: Player, applicant: number, isAccepted: boolean): void {
  const guild = ensurePosition(player, Position.Elder);
  ensureCurrent(guild.applicants.includes(applicant));
  if (isAccepted) {
    // Only accepting needs a free place, so a full guild can still decline.
    if (isFull(guild)) refuseWith(GuildResult.Full);
    admit(guild, personById(player.world, applicant));
  } else decline(guild, personById(player.world, applicant));
  player.push(GuildPush.result, isAccepted ? GuildResult.Accepted : GuildResult.Refused);
  roomMade.emit(player, guild);
}

function leave(player: Player): void {
  const guild = ensurePosition(player);
  // Counted before the player is taken out. A leader with one other member is refused, while a
  // leader who is alone may go, and the guild is dissolved with him.
  const isLast = Object.keys(guild.members).length === 1;
  if (positionIn(guild, player) === Position.Leader && !isLast) refuseWith(GuildResult.LeaderMustStay);
  player.push(GuildPush.result, isLast ? GuildResult.Dissolved : GuildResult.Left);
  part(guild, player, GuildNews.Left);
  // Starts the cooldown from this second. The pill below sets it back to 0.
  updateProfile(player, { fpjt: player.second });
  // A dissolved guild has no room to fill.
  if (!isLast) roomMade.emit(player, guild);
}

/** A member of the player's own guild. */
function fellow(player: Player, guild: Guild, uid: number): { person: Person; membership: Membership } {
  // Looking only in the guild's own members keeps a player from acting on somebody of another
  // guild, whatever id is sent.
  const membership = guild.members[uid] ?? refuseWith(GuildResult.Outdated);
  return { person: personById(player.world, uid), membership };
}

function remove(player: Player, uid: number): void {
  const guild = ensurePosition(player, Position.Deputy);
  const { person, membership } = fellow(player, guild, uid);
  // Both ranks are read now, not taken from the client, so a member promoted meanwhile may be out
  // of reach.
  ensureCurrent(mayRemove(positionIn(guild, player), membership.pd));
  part(guild, person, GuildNews.Removed);
  // Only a player has a client to push to. The news below goes to residents as well.
  if (!isResident(person)) person.push(GuildPush.result, GuildResult.WasRemoved);
  breakNews(person, { key: "guild_removed", args: [player.name, guild.name] }, "alert");
  player.push(GuildPush.result, GuildResult.Removed);
  roomMade.emit(player, guild);
}

function appoint(player: Player, uid: number, position: number): void {
  const guild = ensurePosition(player, Position.Deputy);
  const { person, membership } = fellow(player, guild, uid);
  // The position comes from the client as a plain number, so this check has to settle both whether
  // the player may move this member and whether he may give that rank.
  ensureCurrent(mayAppoint(positionIn(guild, player), membership.pd, position));
  // The target rank must have a free place at this moment.
  ensureCurrent(!isPositionFull(Object.values(guild.members), position));
  appointTo(guild, person, position);
  player.push(GuildPush.result, GuildResult.Appointed);
}

function handOver(player: Player, uid: number): void {
  const guild = ensurePosition(player, Position.Leader);
  const { person, membership } = fellow(player, guild, uid);
  // Only a deputy can follow the leader.
  ensureCurrent(membership.pd === Position.Deputy);
  // The two change places, so there is one leader before and after, and as many deputies as
  // before. That is why no check for a full rank is needed here.
  membership.pd = Position.Leader;
  fellow(player, guild, player.id).membership.pd = Position.Deputy;
  tellNews(player.world, guild, GuildNews.HandedOver, person.name);
  tellMembers(player.world, guild);
  breakNews(person, { key: `guild_appointed_${Position.Leader}`, args: [guild.name] }, "tip");
  for (const member of onlineMembers(player.world, guild)) {
    // The new leader hears it through the news above and the old one through the result below.
    if (member !== player && member !== person) member.push(GuildPush.leaderChanged, { name: person.name });
  }
  player.push(GuildPush.result, GuildResult.HandedOver);
}

function changeNotice(player: Player, text: string): void {
  const guild = ensurePosition(player, Position.Deputy);
  // The check runs first, so a refused text leaves the old notice in place.
  guild.notice = checkedNotice(player, text);
  tellMembers(player.world, guild);
  player.push(GuildPush.result, GuildResult.NoticeSaved);
}

function rename(player: Player, text: string): void {
  const guild = ensurePosition(player, Position.Leader);
  payPoints(player, renameCost());
  guild.name = checkedName(player.world, text);
  // The name is already the new one here, so the log shows what the guild is called from now on.
  tellNews(player.world, guild, GuildNews.Renamed, guild.name);
  tellMembers(player.world, guild);
}

function sendFigure(player: Player, uid: number): void {
  const { person } = fellow(player, ensurePosition(player), uid);
  // Only the looks are picked from the card, and only for members of the player's own guild.
  const { sex, b, w, wing, mask, m } = cardOf(person);
  player.push(GuildPush.figure, { uid, sex, b, w, wing, mask, m });
}

/**
 * Several requests share one message and are told apart by the operation in its first argument.
 * The nulls in a pattern keep the places that this operation does not use.
 */
export default defineServerFeature({
  goodsEffects: [
    {
      sonType: ConsumableType.Pill,
      p1: COOLDOWN_CURE_KIND,
      /** One is enough, and the others go back. */
      apply(player, { tid }, count) {
        // Refused once the cooldown has passed. An end that falls on the present second still
        // counts as running: with an end of 1000 the pill works at 1000 and not at 1001.
        if (cooldownEnd(profileOf(player).fpjt) < player.second) refuseWithTip("familyboss105");
        // Using five gives four back.
        give(player, [{ tid, count: count - 1 }], GoodsReason.Quiet);
        updateProfile(player, { fpjt: 0 });
      },
    },
  ],
  requests: [
    on(
      GuildRequest.operate,
      [GuildOp.Found, arg.oneOf(Object.values(FoundingKind)), null, NAME],
      (player, _op, kind, _, name) => foundGuild(player, kind, name),
    ),
    on(GuildRequest.operate, [GuildOp.Decide, arg.count, arg.oneOf([0, 1])], (player, _op, uid, decision) =>
      decide(player, uid, decision === 1),
    ),
    on(GuildRequest.operate, [GuildOp.Rename, null, null, NAME], (player, _op, _first, _second, name) =>
      rename(player, name),
    ),
    on(GuildRequest.operate, [GuildOp.List], sendGuildList),
    on(GuildRequest.operate, [GuildOp.Refresh], sendGuild),
    on(GuildRequest.apply, [arg.count], applyTo),
    on(GuildRequest.leave, [], leave),
    on(GuildRequest.remove, [arg.count], remove),
    on(GuildRequest.appoint, [arg.count, arg.count], appoint),
    on(GuildRequest.handOver, [arg.count], handOver),
    on(GuildRequest.notice, [arg.notice(MOST_NOTICE_LENGTH)], changeNotice),
    on(GuildRequest.figure, [arg.count], sendFigure),
  ],
});
