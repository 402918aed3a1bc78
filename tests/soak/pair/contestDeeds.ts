/*
 * Lets the two meet in arenas, climbs, guild trials and seats, beside or against each other. Deeds
 * that need a rival, boss, seat or box first look it up, either in the server's world or in the
 * latest push, and several send nothing when there is none. Then they challenge, enter the map and
 * strike or report the outcome. As `ask` may delay or drop the link, a later step cannot count on
 * an earlier one.
 */
import { hunters } from "@sandbox/server/guild/hunter/hunters";
import { danInfoOf } from "@sandbox/server/pvp/danBattle";
import { StaticData } from "@/core/config/StaticData";
import { SQUADS } from "@/guild/formation/stands";
import { BoxOp, HUNTER_STATE, HunterRequest } from "@/guild/hunter/protocol";
import { GuildRequest } from "@/guild/model/protocol";
import { FamilyBossPush, FamilyBossRequest, TrialOp as GuildTrialOp } from "@/guild/trials/protocol";
import { TrialKind } from "@/guild/trials/trialBosses";
import { GuildWarOp } from "@/guild/war/protocol";
import { GUILD_WAR_MAP } from "@/guild/war/rules";
import { FallFairyOp, FallFairyPush, FallFairyRequest } from "@/pve/fallFairy/protocol";
import { CrossArenaRequest, CrossOp } from "@/pvp/crossArena/protocol";
import { DanOp, DanRequest } from "@/pvp/danBattle/protocol";
import { Seat } from "@/pvp/skyPalace/palace";
import { SeatRequest } from "@/pvp/skyPalace/seats/protocol";
import { Hall, HallInfo, HallPush, HallRequest } from "@/pvp/warGodHall/protocol";
import { TeamKind, TeamOp, TeamRequest } from "@/social/teams/protocol";
import { BandRequest, TrialOp } from "@/warband/model/protocol";
import { MapOutcome, MapRequest } from "@/world/map/protocol";
import type { Deeds } from "./Deed";
import { strike } from "./strike";

const MIGHTY_BLOW = 1e12;
const WEAK_BLOW = 1000;

/** The easiest climbs for teams: for any, and for those of a war band. */
const CLIMB_MAP = 32_381;
const TRIAL_MAP = 32_151;

/** What the two fight for beside or against each other. */
export const contestDeeds: Deeds = {
  meetInArena(me, other, chance) {
    // Separate loops, so that both have searched before either confirms, and both have confirmed
    // before either enters. In a single loop the first would confirm while the other was not yet
    // searching.
    for (const side of [me, other]) side.ask(CrossArenaRequest.act, CrossOp.Search, 0);
    for (const side of [me, other]) side.ask(CrossArenaRequest.act, CrossOp.Confirm, 0);
    // Each draws for himself: both enter in about 64 of 100 cases, one alone in 32 and neither in
    // 4.
    for (const side of [me, other]) if (chance.next() < 0.8) side.ask(MapRequest.enter, StaticData.CROSS_ARENA_MAP);
    me.ask(MapRequest.attack, 0, 0, [{ u: me.id, l: [{ id: other.id, v: MIGHTY_BLOW }] }]);
  },
  climbDans(me, { id }, chance) {
    const rivals = Object.values(me.onServer(danInfoOf).rfs ?? {});
    // The other player is preferred when he is among the rivals, so that the two meet often;
    // otherwise any rival will do. Without rivals the deed ends here.
    const rival = rivals.find(({ uid }) => uid === id) ?? chance.pick(rivals);
    if (!rival) return;
    me.ask(DanRequest.act, DanOp.Challenge, rival.rank, rival.uid);
    me.ask(MapRequest.enter, StaticData.DAN_BATTLE);
    // The win is reported without a blow being struck on the map.
    me.ask(DanRequest.act, DanOp.Report, MapOutcome.Win);
  },
  seekThrone(me, _, chance) {
    me.ask(SeatRequest.challenge, Seat.Emperor);
    me.ask(MapRequest.enter, StaticData.SKY_PALACE_SEAT_MAP);
    // In about three of ten cases no outcome is reported, which leaves the challenge open.
    if (chance.next() < 0.7) me.ask(SeatRequest.report, MapOutcome.Win);
  },
  wakeTrial: (me) => me.ask(FamilyBossRequest.trial, GuildTrialOp.Awake, TrialKind.Jade, null, null),
  fightTrial(me, other, chance) {
    const boss = chance.pick(me.last(FamilyBossPush.trialBosses) ?? []);
    if (!boss) return;
    for (const side of [me, other]) {
      side.ask(FamilyBossRequest.trial, GuildTrialOp.Challenge, null, null, boss.onId);
      // Read anew for each side after his own challenge, since each has his own link. One who has
      // heard of no map stays where he is.
      const { map } = side.last(FamilyBossPush.trialMap) ?? {};
      if (map) side.ask(MapRequest.enter, map);
    }
    strike(me, chance.next() < 0.5 ? MIGHTY_BLOW : WEAK_BLOW);
  },
  /** The hall has several seats for each position; the two want the same one. */
  seekSeat(me, { id }, chance) {
    const position = chance.int(1, 2);
    // Positions count from 1 but the pushed list from 0, so position 2 reads index 1. If no state
    // has been heard, the list is empty.
    const holders = me.last(HallPush.state)?.seats[Hall.Own][position - 1] ?? [];
    // The other player's id if he holds a seat of this position, else that of the first holder, or
    // 0 when nobody is known to hold one.
    const holder = holders.some(({ uid }) => uid === id) ? id : (holders[0]?.uid ?? 0);
    me.ask(HallRequest.challenge, Hall.Own, position, holder);
    me.ask(MapRequest.enter, StaticData.ZHAN_SHEN);
    if (chance.next() < 0.7) me.ask(HallRequest.info, HallInfo.OwnFought, MapOutcome.Win);
  },
  claimSeat: (me) => me.ask(HallRequest.claim, Hall.Own),

  callToClimb(me, other, chance) {
    // Map and kind are drawn as a pair, because each kind of team belongs to its own map.
    const [map, kind] = chance.next() < 0.5 ? [CLIMB_MAP, TeamKind.CrossServer] : [TRIAL_MAP, TeamKind.WarBandTrial];
    me.ask(TeamRequest.crossServer, TeamOp.Call, map, other.id, kind);
    // The call reaches the other as a push on his link. Map and team are taken from that push,
    // which may be an earlier call if the new one was held back or refused.
    const call = other.last(FallFairyPush.invitation);
    if (call && chance.next() < 0.7) other.ask(TeamRequest.join, TeamOp.Join, call.mapid, null, call.tid);
  },
  climb(me, other) {
    me.ask(FallFairyRequest.operate, FallFairyOp.Challenge, CLIMB_MAP);
    // Only one challenges, but both enter.
    for (const side of [me, other]) side.ask(MapRequest.enter, CLIMB_MAP);
  },
  climbForBand(me, other) {
    me.ask(BandRequest.trial, TrialOp.Challenge, TRIAL_MAP);
    for (const side of [me, other]) side.ask(MapRequest.enter, TRIAL_MAP);
  },

  hunt(me) {
    // Only those who look get their hunts back.
    me.ask(GuildRequest.operate, HUNTER_STATE);
    me.ask(HunterRequest.click);
  },
  unlockBox(me, _, chance) {
    // Boxes are read from the server's world, so this works even if the device has heard of none.
    // Without a box nothing is sent.
    const box = chance.pick(me.onServer((player) => [...hunters.of(player).boxes]));
    if (box) me.ask(HunterRequest.box, chance.pick(Object.values(BoxOp)) ?? BoxOp.Ask, box.boxid);
  },
  helpWithBox(me, other, chance) {
    // The boxes of the other player, not one's own.
    const box = chance.pick(other.onServer((player) => [...hunters.of(player).boxes]));
    if (box) me.ask(HunterRequest.speedUp, box.boxid);
  },
  goToWar(me, _, chance) {
    // Signing up, joining a squad and entering are sent together, whatever the hour; those that
    // come at the wrong time are refused.
    me.ask(GuildRequest.operate, GuildWarOp.SignUp);
    me.ask(GuildRequest.operate, GuildWarOp.Join, chance.pick(SQUADS));
    me.ask(MapRequest.enter, GUILD_WAR_MAP);
  },
};
