import {
  defineServerFeature,
  found,
  MINUTE,
  on,
  type Player,
  secondOfDay,
  sessionMemory,
} from "@sandbox/server/runtime";
import * as v from "valibot";
import { ConfigConst } from "@/core/config/ConfigConst";
import { BossSwitch } from "@/pve/bossHall/protocol";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { CampaignRequest, CampCall } from "@/pve/campaign/protocol";
import { dailyWindows, isWithin } from "@/pve/campaign/schedule";
import { MONSTER_SWITCH } from "@/pve/monsterCamp/protocol";
import { ChatType } from "@/social/chat/ChatType";
import type { ChatLine } from "@/social/chat/protocol";
import { campOfMap, isCampOpen } from "../battle/floorCamp";
import { isOpen } from "../core/switches";
import { momentsBetween } from "../social/chat/moments";
import { roomOf, sayIn } from "../social/chat/rooms";
import { senderOf } from "../social/chat/sender";
import type { Person } from "../social/people/people";
import { leadersOn } from "../social/teams/teams";

const CALL_PAUSE = MINUTE;
/** One resident goes into a shared camp in each of these. */
const SLOT = 12 * MINUTE;

/** Where residents go. What stands there for an hour only comes last, and draws them all. */
const HAUNTS = [
  { ac: CampCall.Monster, type: CampType.Monster, switchId: MONSTER_SWITCH, hours: undefined },
  {
    ac: CampCall.Palace,
    type: CampType.PalaceBoss,
    switchId: BossSwitch.Palace,
    hours: ConfigConst.PALACE_BOSS_OPEN_TIME,
  },
  { ac: CampCall.God, type: CampType.MonsterGod, switchId: MONSTER_SWITCH, hours: ConfigConst.DEMON_GODS_TIME },
] as const;

const lastCall = sessionMemory(() => ({ time: 0 }));

/** Whoever goes into a shared camp calls the others of the server to it. */
const callOf = (person: Person, ac: number, sid: number): ChatLine => ({
  ...senderOf(person),
  op: ChatType.CHANNEL_8,
  ac,
  item: { jt: ac, sid },
});

/** Nobody repeats himself. */
function call(player: Player, ac: number, mapId: number): void {
  const record = lastCall.of(player);
  if (player.now < record.time + CALL_PAUSE) return;
  record.time = player.now;
  const room = found(roomOf(player, ChatType.CHANNEL_8), "on no server");
  sayIn(player.world, room, callOf(player, ac, campOfMap(mapId).mapid));
}

/** Each player hears of the best camp within reach. Whoever calls leads a team there. */
function residentsCalls(player: Player, after: number, until: number): ChatLine[] {
  return momentsBetween(after, until, SLOT).flatMap(({ rtime, chance }) => {
    const haunt = HAUNTS.findLast(
      ({ switchId, hours }) =>
        isOpen(player, switchId) && (!hours || isWithin(dailyWindows(hours), secondOfDay(rtime))),
    );
    const camp = haunt && campsOfType(haunt.type).findLast((each) => isCampOpen(player, each));
    const leader = camp && chance.pick(leadersOn(player.world, camp.mapid, rtime));
    return leader ? [{ ...callOf(leader, haunt.ac, camp.mapid), rtime }] : [];
  });
}

const entry = v.object({ ac: v.picklist(Object.values(CampCall)), mapid: v.number() });

export default defineServerFeature({
  chatter: residentsCalls,
  requests: [
    on(CampaignRequest.announceEntry, [ChatType.CHANNEL_8, entry], (player, _channel, { ac, mapid }) =>
      call(player, ac, mapid),
    ),
  ],
});
