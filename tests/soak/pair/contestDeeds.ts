import { hunters } from "@sandbox/server/guild/hunter/hunters";
import { StaticData } from "@/core/config/StaticData";
import { SQUADS } from "@/guild/formation/stands";
import { BoxOp, HUNTER_STATE, HunterRequest } from "@/guild/hunter/protocol";
import { GuildRequest } from "@/guild/model/protocol";
import { GuildWarOp } from "@/guild/war/protocol";
import { GUILD_WAR_MAP } from "@/guild/war/rules";
import { FallFairyOp, FallFairyPush, FallFairyRequest } from "@/pve/fallFairy/protocol";
import { Hall, HallInfo, HallPush, HallRequest } from "@/pvp/warGodHall/protocol";
import { TeamKind, TeamOp, TeamRequest } from "@/social/teams/protocol";
import { MapOutcome, MapRequest } from "@/world/map/protocol";
import type { Deeds } from "./Deed";

/** The easiest climb for teams. */
const CLIMB_MAP = 32_381;

/** What the two fight for beside or against each other. */
export const contestDeeds: Deeds = {
  /** The hall has several seats for each position; the two want the same one. */
  seekSeat(me, { id }, chance) {
    const position = chance.int(1, 2);
    const holders = me.last(HallPush.state)?.seats[Hall.Own][position - 1] ?? [];
    const holder = holders.some(({ uid }) => uid === id) ? id : (holders[0]?.uid ?? 0);
    me.ask(HallRequest.challenge, Hall.Own, position, holder);
    me.ask(MapRequest.enter, StaticData.ZHAN_SHEN);
    if (chance.next() < 0.7) me.ask(HallRequest.info, HallInfo.OwnFought, MapOutcome.Win);
  },
  claimSeat: (me) => me.ask(HallRequest.claim, Hall.Own),

  callToClimb(me, other, chance) {
    me.ask(FallFairyRequest.operate, FallFairyOp.Form, CLIMB_MAP);
    me.ask(TeamRequest.crossServer, TeamOp.Call, CLIMB_MAP, other.id, TeamKind.CrossServer);
    const call = other.last(FallFairyPush.invitation);
    if (call && chance.next() < 0.7) other.ask(TeamRequest.join, TeamOp.Join, call.mapid, null, call.tid);
  },
  climb(me, other) {
    me.ask(FallFairyRequest.operate, FallFairyOp.Challenge, CLIMB_MAP);
    for (const side of [me, other]) side.ask(MapRequest.enter, CLIMB_MAP);
  },

  hunt(me) {
    // Only those who look get their hunts back.
    me.ask(GuildRequest.operate, HUNTER_STATE);
    me.ask(HunterRequest.click);
  },
  unlockBox(me, _, chance) {
    const box = chance.pick(me.onServer((player) => [...hunters.of(player).boxes]));
    if (box) me.ask(HunterRequest.box, chance.pick(Object.values(BoxOp)) ?? BoxOp.Ask, box.boxid);
  },
  helpWithBox(me, other, chance) {
    const box = chance.pick(other.onServer((player) => [...hunters.of(player).boxes]));
    if (box) me.ask(HunterRequest.speedUp, box.boxid);
  },
  goToWar(me, _, chance) {
    me.ask(GuildRequest.operate, GuildWarOp.SignUp);
    me.ask(GuildRequest.operate, GuildWarOp.Join, chance.pick(SQUADS));
    me.ask(MapRequest.enter, GUILD_WAR_MAP);
  },
};
