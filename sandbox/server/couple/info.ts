import { defineServerFeature, type Player, sessionMemory, when } from "@sandbox/server/runtime";
import { CouplePush, type CoupleRecord } from "@/couple/model/protocol";
import { daysTogether } from "@/couple/model/rules";
import type { OtherPlayerInfo } from "@/social/profile/OtherPlayerVo";
import { MapPush } from "@/world/map/protocol";
import { CARD_CHANGES } from "../social/people/cardChanges";
import { cardOf, isResident, type Person } from "../social/people/people";
import { pushAround } from "../world/sharedMaps";
import { type Couple, coupleOf, marriageChanged, partnerOf, playersOf } from "./couples";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** What this feature adds to the marriage's record, as this player sees it. A single player has no couple. */
    coupleInfo?(player: Player, couple: Couple | undefined): Partial<CoupleRecord>;
  }
}

function partnerRecord(partner: Person, { since, members, gift }: Couple): CoupleRecord {
  const { uid, name, sex, head, hfrm, vip, svip, cap, on, b, w, wing, mask } = cardOf(partner);
  return {
    isWed: 1,
    ct: since,
    wooer: members[1],
    partner: uid,
    partnerName: name,
    partnerSex: sex,
    partnerBody: b,
    head,
    hfrm,
    vip,
    svip,
    cap,
    gift,
    w,
    wing,
    mask,
    ol: on,
  };
}

function recordFor(player: Player): CoupleRecord {
  const couple = coupleOf(player);
  const partner = partnerOf(player);
  const own: CoupleRecord = couple && partner ? partnerRecord(partner, couple) : { isWed: 0, cap: 0 };
  return Object.assign(
    own,
    ...player.world.features.having("coupleInfo").map((feature) => feature.coupleInfo(player, couple)),
  );
}

/** Whether the other half was there when the player last heard. */
const heard = sessionMemory(() => ({ ol: 0 }));

/** Tells the player about the marriage, or that there is none. */
export function sendCouple(player: Player): void {
  const record = recordFor(player);
  heard.of(player).ol = record.ol ?? 0;
  player.push(CouplePush.info, record);
}

/** Residents come and go without a login. */
function watchResident(player: Player): void {
  const partner = partnerOf(player);
  if (partner && isResident(partner) && Number(partner.online) !== heard.of(player).ol) sendCouple(player);
}

/** Tells both halves of a couple who are online, once a request however much has changed. */
export function tellCouple(player: Player): void {
  const couple = coupleOf(player);
  const told = couple ? playersOf(player.world, couple) : [player];
  for (const each of told) if (each.online) each.beforeCommit(sendCouple);
}

function partnerOnline(player: Player): Player | undefined {
  const partner = partnerOf(player);
  return partner && !isResident(partner) && partner.online ? partner : undefined;
}

/** The other half sees the player come, dress and grow. */
const tellPartner = (player: Player): void => partnerOnline(player)?.beforeCommit(sendCouple);

/** Until the hooks have run, whoever leaves still counts as online. */
function sayGoodbye(player: Player): void {
  const partner = partnerOnline(player);
  partner?.push(CouplePush.info, { ...recordFor(partner), ol: 0 });
}

/** What others see in the profile. */
function marriageOf(person: Person): Partial<OtherPlayerInfo> {
  const couple = coupleOf(person);
  const partner = partnerOf(person);
  const isTogether = couple && partner;
  return { cp: isTogether ? { ...cardOf(partner), days: daysTogether(couple.since, person.world.now) } : null };
}

/** Those on the same map read it off the name plate. */
function showMarriage(player: Player): void {
  player.beforeCommit(sendCouple);
  if (player.online)
    pushAround(player, MapPush.roleFigure, { id: player.id, partnerName: partnerOf(player)?.name ?? "" });
}

export default defineServerFeature({
  personCard: (person) => ({ partnerName: partnerOf(person)?.name }),
  profile: marriageOf,
  onLogin(player) {
    sendCouple(player);
    tellPartner(player);
  },
  onSecond: watchResident,
  onLogout: sayGoodbye,
  listeners: [when(marriageChanged, showMarriage), ...CARD_CHANGES.map((event) => when(event, tellPartner))],
});
