/*
 * Gathers the deeds of bands, contests and battles with those defined here into one table by name.
 * A name used twice would silently replace the earlier deed. Each deed sends its requests through
 * `ask` and keeps nothing itself: what it needs comes from the server's world or from the latest
 * push on a link. Deeds build on each other only through the server, as when one founds a guild
 * and the other later applies to it.
 */
import { ArenaMap } from "@sandbox/content/world/maps/mapIds";
import { guildOf } from "@sandbox/server/guild/guilds";
import { StaticData } from "@/core/config/StaticData";
import { CopyOp, CopyRequest } from "@/couple/dungeon/protocol";
import { CoupleRequest } from "@/couple/model/protocol";
import { PvpOp, PvpRequest } from "@/couple/pvp/protocol";
import { TrialOp, TrialRequest } from "@/couple/trial/protocol";
import { trialCamps } from "@/couple/trial/rules";
import { Wall, WallRequest } from "@/couple/wall/protocol";
import { EscortOp, YaoChiRequest } from "@/fairy/escort/protocol";
import { BidPush, BidRequest } from "@/guild/bids/protocol";
import { nextBid } from "@/guild/bids/rules";
import { DepotPush, DepotRequest } from "@/guild/depot/protocol";
import { Position } from "@/guild/model/positions";
import { FoundingKind, GuildOp, GuildRequest } from "@/guild/model/protocol";
import { MineOption, MineRequest } from "@/pvp/mine/protocol";
import { AuctionOp, AuctionPush, AuctionRequest } from "@/social/auction/protocol";
import { bidPrice } from "@/social/auction/rules";
import { FlowerRequest } from "@/social/flowers/protocol";
import { FriendList, FriendOption, FriendRequest } from "@/social/friends/protocol";
import { MailOp, MailRequest } from "@/social/mail/protocol";
import { RedBagPush, RedBagRequest } from "@/social/redBags/protocol";
import { ListOp, TeamOp, TeamPush, TeamRequest } from "@/social/teams/protocol";
import { FactoryOp, FactoryRequest, FightKind, MinerOptionKind } from "@/warband/factory/protocol";
import { MapRequest } from "@/world/map/protocol";
import { bandDeeds } from "./bandDeeds";
import { battleDeeds } from "./battleDeeds";
import { contestDeeds } from "./contestDeeds";
import type { Deeds } from "./Deed";
import type { Side } from "./Side";
import { BETROTHAL_GIFT, piecesOf, ROSE } from "./stock";
import { strike } from "./strike";

const MIGHTY_BLOW = 1e12;
const WEAK_BLOW = 100;
/** The only vein of the mine that they fight for. */
const VEIN = 106;

/**
 * Put together at each call, so `trialCamps` is not run while the module loads.
 */
const fightMaps = (): number[] => [
  ArenaMap.Shared,
  StaticData.CP_CAM_MAP,
  StaticData.CP_PVP_MAP,
  ...trialCamps().map(({ mapid }) => mapid),
];

/**
 * Answers 0 for a player without a guild, which the callers take as false.
 */
const guildIdOf = (side: Side): number => side.onServer((player) => guildOf(player)?.id ?? 0);

/** What two players do to each other, each on its own. Most are refused most of the time, as in life. */
export const deeds: Deeds = {
  ...bandDeeds,
  ...contestDeeds,
  ...battleDeeds,

  befriend: (me, { id }) => me.ask(FriendRequest.option, FriendOption.Add, FriendList.Recommended, id),
  // Sent about one time in five, so that a friendship can last through other deeds.
  drop: (me, { id }, chance) => {
    if (chance.next() < 0.2) me.ask(FriendRequest.option, FriendOption.Remove, FriendList.Friends, id);
  },
  // Takes the first gift in the table, or 0 if the table is empty.
  giveGift: (me, { id }) => me.ask(FriendRequest.gift, id, StaticData.FRIEND_GIFTS[0]?.[0] ?? 0),
  giveRose: (me, { id }) => me.ask(FlowerRequest.send, id, ROSE, 1),

  // This, `propose` and `woo` must name the same gift: `Books` takes off the tokens of
  // `BETROTHAL_GIFT` for each wedding, so another gift would upset its balance.
  post: (me) => me.ask(WallRequest.post, Wall.Local, BETROTHAL_GIFT, "愿得一人心"),
  propose: (me, { id }) => me.ask(WallRequest.propose, id, BETROTHAL_GIFT),
  woo: (me, { id }) => me.ask(WallRequest.invite, id, BETROTHAL_GIFT),
  sayYes: (me, { id }) => me.ask(WallRequest.answer, id, 1),
  part: (me) => me.ask(CoupleRequest.divorce),
  askAlong: (me) => me.ask(CopyRequest.act, CopyOp.Ask),
  comeAlong: (me) => me.ask(CopyRequest.act, CopyOp.Accept),
  challenge(me) {
    me.ask(PvpRequest.act, PvpOp.Enter, 0);
    me.ask(PvpRequest.act, PvpOp.Fight, 0);
  },
  // Asks for map 1 when no camp can be picked.
  sweepTrial: (me, _, chance) => me.ask(TrialRequest.act, TrialOp.Sweep, chance.pick(trialCamps())?.mapid ?? 1),

  foundGuild(me, other) {
    // Founds only while the other has no guild. Once he has one, `apply` is the way to come
    // together.
    if (!guildIdOf(other)) me.ask(GuildRequest.operate, GuildOp.Found, FoundingKind.Normal, null, `盟${me.name}`);
  },
  apply(me, other) {
    const guild = guildIdOf(other);
    if (guild) me.ask(GuildRequest.apply, guild);
  },
  takeIn: (me, { id }) => me.ask(GuildRequest.operate, GuildOp.Decide, id, 1),
  // Any position from deputy to member, so this can also lower someone's rank.
  promote: (me, { id }, chance) => me.ask(GuildRequest.appoint, id, chance.int(Position.Deputy, Position.Member)),
  handOver: (me, { id }) => me.ask(GuildRequest.handOver, id),
  leaveGuild: (me, _, chance) => {
    if (chance.next() < 0.1) me.ask(GuildRequest.leave);
  },
  throwOut: (me, { id }, chance) => {
    if (chance.next() < 0.1) me.ask(GuildRequest.remove, id);
  },
  // At most two pieces. With none left an empty list is sent all the same.
  donatePieces: (me) => me.ask(DepotRequest.donate, null, null, null, piecesOf(me).slice(0, 2)),
  takePiece(me, _, chance) {
    // Asked first, so that the ids read next can be the current ones. If none are known, piece 1
    // is asked for.
    me.ask(DepotRequest.open);
    me.ask(DepotRequest.take, chance.pick(me.last(DepotPush.ids) ?? []) || 1);
  },
  bidInGuild(me, _, chance) {
    me.ask(BidRequest.info);
    const lot = chance.int(1, 2);
    // The price must be worked out for the same lot that is bid on. A lot that was not in the push
    // counts as an empty one, and a price of 0 becomes 1.
    me.ask(BidRequest.bid, 1, lot, nextBid(me.last(BidPush.all)?.lots[1]?.[lot] ?? {}) || 1);
  },

  bid(me, _, chance) {
    me.ask(AuctionRequest.operate, AuctionOp.Lots);
    const lot = chance.pick(Object.values(me.last(AuctionPush.lots) ?? {}));
    // The price follows from the lot as last heard, so it may be out of date when the lots asked
    // for above come late. Without lots no bid is sent.
    if (lot) me.ask(AuctionRequest.operate, AuctionOp.Bid, lot.itemId ?? 0, bidPrice(lot));
  },
  openRedBag(me, _, chance) {
    const bag = chance.pick(Object.values(me.last(RedBagPush.list)?.redpkg_list ?? {}));
    if (bag) me.ask(RedBagRequest.open, null, bag.id);
  },
  // Moves goods from letters to the purse. `Books` counts both, so its sum stays the same.
  emptyMails: (me) => me.ask(MailRequest.take, MailOp.TakeAll),

  formTeam(me, other, chance) {
    // In about three of ten cases the other does not open the list, so a team is also asked for
    // with someone who may not be there.
    if (chance.next() < 0.7) other.ask(TeamRequest.monsterLists, ListOp.Open, ArenaMap.Shared);
    me.ask(TeamRequest.monster, TeamOp.Form, ArenaMap.Shared, null, [me.id, other.id]);
  },
  joinTeam(me, other) {
    // The team as the other last heard of it on this link, which he may have left since. If he has
    // heard of none, nothing is sent.
    const tid = other.last(TeamPush.own)?.tid;
    if (tid) me.ask(TeamRequest.join, TeamOp.Join, ArenaMap.Shared, null, tid);
  },
  leaveTeam: (me) => me.ask(TeamRequest.monster, TeamOp.Leave, ArenaMap.Shared),

  seizeVein: (me) => me.ask(MineRequest.option, MineOption.Attack, VEIN),
  openVein: (me) => me.ask(MineRequest.option, MineOption.OpenBoxes, VEIN),
  sendBox: (me) => me.ask(YaoChiRequest.act, EscortOp.Start, null, null, null),
  claimBox: (me) => me.ask(YaoChiRequest.act, EscortOp.Claim, null, null, null),
  robBox: (me, { id }) => me.ask(YaoChiRequest.act, EscortOp.Rob, id, null, null),

  // This, `rescue` and `breakFree` are the same operation and differ only in the kind of fight,
  // which comes after the id. In `letGo` the kind comes before the id.
  capture: (me, { id }) => me.ask(FactoryRequest.act, FactoryOp.Fight, id, FightKind.Catch),
  rescue: (me, { id }) => me.ask(FactoryRequest.act, FactoryOp.Fight, id, FightKind.Rescue),
  breakFree: (me, { id }) => me.ask(FactoryRequest.act, FactoryOp.Fight, id, FightKind.Defy),
  letGo: (me, { id }) => me.ask(FactoryRequest.act, FactoryOp.Option, MinerOptionKind.Release, id),
  collectProduct: (me) => me.ask(FactoryRequest.act, FactoryOp.Collect),

  leaveMap: (me) => me.ask(MapRequest.exit),
  fight(me, other, chance) {
    // One map is drawn for both, so that they can meet there. Each then decides for himself: both
    // enter in about 49 of 100 cases, one alone in 42 and neither in 9.
    const map = chance.pick(fightMaps()) ?? 1;
    for (const side of [me, other]) if (chance.next() < 0.7) side.ask(MapRequest.enter, map);
  },
  strike(me, other, chance) {
    // Calls the imported `strike`, not this deed, since a method's name is not in scope inside it.
    // It enters no map first, so each strikes wherever earlier deeds have left him.
    for (const side of [me, other]) strike(side, chance.next() < 0.3 ? MIGHTY_BLOW : WEAK_BLOW);
  },
};
