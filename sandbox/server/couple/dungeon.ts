import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  SECOND,
  sessionMemory,
  type World,
  when,
} from "@sandbox/server/runtime";
import { cpCopyBossAtt, cpCopySmallAtt } from "@/advance/formulas/coupleFoes";
import { type BossTemp, NEXT_BOSS } from "@/battle/room/rules";
import { ATTR_KEYS } from "@/core/attributes/attributeKeys";
import { StaticData } from "@/core/config/StaticData";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence, sumOf } from "@/core/utils/lists";
import { COPY_SCENE, CopyOp, CopyPush, CopyRequest, CopyState, INVITATION_SECONDS } from "@/couple/dungeon/protocol";
import { copyRewards, cpSkipPass, LAST_FLOOR, QUICK_SECONDS } from "@/couple/dungeon/rules";
import { COUPLE_SWITCH } from "@/couple/model/rules";
import { guardOf } from "@/pve/modes/floors/rules";
import { MapOutcome } from "@/world/map/protocol";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { charge } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { ensureOpen, isOpen } from "../core/switches";
import { nothing } from "../social/groups";
import { giveOrMail } from "../social/mail/mail";
import { isResident, type Person } from "../social/people/people";
import { mapOf, refuseLateEntry } from "../world/maps";
import { type Couple, coupleOf, coupleRecord, inCouple, marriageChanged, partnerOf, playersOf } from "./couples";
import { coupleCrew } from "./crew";

const dungeons = coupleRecord("coupleDungeon", nothing, () => ({
  best: 0,
  /** The present visit: when it ends at the latest, the floors behind the couple, how many it has fought, and since when it is there. */
  endsAt: 0,
  pass: 0,
  fought: 0,
  arrivedAt: 0,
  /** Who has asked the other along, and when. */
  asker: 0,
  askedAt: 0,
}));

/** The free visits and the purchases of a day. Each of the two keeps them, so that another marriage brings no more. */
const today = dailyRecord("coupleDungeonToday", () => ({ visits: 0, bought: 0 }));

/** The visits that the player has paid for. They stay until they are used, be it in another marriage. */
const boughtVisits = playerRecord("coupleDungeonVisits", () => ({ left: 0 }));

/** What the player has won on the present visit, and how far it has led: a marriage that ends takes its own record along. */
const spoils = sessionMemory((): { awards: GoodsAmount[]; pass: number } => ({ awards: [], pass: 0 }));

/** A busy server passes over some seconds, and one of them may be that in which a visit ends. */
const lookedForEnd = sessionMemory(() => ({ at: Number.POSITIVE_INFINITY }));

/** The first stands where the map has its boss, with the followers behind: in front, they would hide the couple. */
const PLACES = [
  { x: 0, y: 0 },
  { x: 80, y: -120 },
  { x: -60, y: -120 },
];
/** A partner whom the server plays is at most as strong as on the road's chapter so much further than the floor. */
const FIRST_CHAPTER = 20;

/** What the two have used today: as much as the one who has used more. */
function usedToday(world: World, couple: Couple, kind: "visits" | "bought"): number {
  return Math.max(...playersOf(world, couple).map((player) => today.of(player)[kind]));
}

function useToday(world: World, couple: Couple, kind: "visits" | "bought"): void {
  for (const player of playersOf(world, couple)) today.of(player)[kind]++;
}

/** The last visit has run out with nobody there, before a floor was cleared: the link may have been lost. So the next is free. */
function isNextFree(world: World, couple: Couple): boolean {
  const { endsAt, pass } = dungeons.of(world, couple);
  return endsAt > 0 && endsAt <= world.now && pass === 0;
}

function countsOf(world: World, couple: Couple) {
  const { best, endsAt } = dungeons.of(world, couple);
  const bought = sumOf(playersOf(world, couple), (player) => boughtVisits.of(player).left);
  const extra = bought + Number(isNextFree(world, couple));
  const [free, purchases] = StaticData.CP_CAM_VISITS;
  const ends = Math.floor(endsAt / SECOND);
  return {
    marr_m_c: Math.max(0, free - usedToday(world, couple, "visits")) + extra,
    marr_m_c_buy: purchases - usedToday(world, couple, "bought"),
    best,
    ends,
  };
}

function sendCounts(player: Player): void {
  const couple = coupleOf(player);
  player.push(
    CopyPush.change,
    couple ? countsOf(player.world, couple) : { marr_m_c: 0, marr_m_c_buy: 0, best: 0, ends: 0 },
  );
}

/** A visit that runs out with nobody there may have given itself back. */
function tellEnd(player: Player): void {
  const couple = coupleOf(player);
  const endsAt = couple ? dungeons.of(player.world, couple).endsAt : 0;
  const lastLook = lookedForEnd.of(player);
  if (endsAt > lastLook.at && endsAt <= player.now) sendCounts(player);
  lastLook.at = player.now;
}

const tellBoth = (world: World, couple: Couple, change: object): void => {
  for (const each of playersOf(world, couple)) each.push(CopyPush.change, { ...countsOf(world, couple), ...change });
};

/** Whoever has left a visit that still lasts goes back in. Else a resident comes at once; a player is asked, if he is free. */
function ask(player: Player): void {
  const { world } = player;
  const couple = inCouple(player);
  const partner = partnerOf(player);
  const tell = (res: number) => player.push(CopyPush.change, { res });
  const { endsAt, pass, fought } = dungeons.of(world, couple);
  if (endsAt > world.now) player.push(CopyPush.change, { lay: pass, fought, res: CopyState.Entered });
  else if (countsOf(world, couple).marr_m_c <= 0) tell(CopyState.NoVisit);
  else if (!partner || isResident(partner)) begin(world, couple);
  else if (!partner.online || mapOf(partner)) tell(CopyState.Absent);
  else if (isAskedBy(partner, couple)) begin(world, couple);
  else {
    invite(partner, couple, player);
    tell(CopyState.Asked);
  }
}

/** Two who ask each other at the same time have agreed. */
function isAskedBy({ id, world }: Person, couple: Couple): boolean {
  const { asker, askedAt } = dungeons.of(world, couple);
  return asker === id && world.now < askedAt + INVITATION_SECONDS * SECOND;
}

function invite(player: Player, couple: Couple, asker: Person): void {
  Object.assign(dungeons.of(player.world, couple), { asker: asker.id, askedAt: player.now });
  player.push(CopyPush.change, { res: CopyState.Invited });
}

/** The resident to whom the player is married asks him along, if both are free and a visit is left. */
export function inviteSpouse(player: Player): boolean {
  const couple = coupleOf(player);
  const partner = partnerOf(player);
  if (!couple || !partner || !isResident(partner) || !partner.online) return false;
  const isBusy = mapOf(player) !== undefined || dungeons.of(player.world, couple).endsAt > player.now;
  if (isBusy || !isOpen(player, COUPLE_SWITCH) || countsOf(player.world, couple).marr_m_c <= 0) return false;
  invite(player, couple, partner);
  return true;
}

function answer(player: Player, accepts: boolean): void {
  const { world } = player;
  const couple = inCouple(player);
  const record = dungeons.of(world, couple);
  const partner = partnerOf(player);
  ensure(record.asker !== 0 && record.asker === partner?.id, "nobody has asked");
  record.asker = 0;
  if (isResident(partner)) {
    if (accepts) begin(world, couple);
  } else if (!accepts) partner.push(CopyPush.change, { res: CopyState.Declined });
  else if (!partner.online || mapOf(partner)) player.push(CopyPush.change, { res: CopyState.Absent });
  else begin(world, couple);
}

function spendVisit(world: World, couple: Couple): void {
  if (usedToday(world, couple, "visits") < StaticData.CP_CAM_VISITS[0]) {
    useToday(world, couple, "visits");
    return;
  }
  const visits = playersOf(world, couple).map((player) => boughtVisits.of(player));
  found(
    visits.find(({ left }) => left > 0),
    "no visit is left",
  ).left--;
}

function begin(world: World, couple: Couple): void {
  if (!isNextFree(world, couple)) spendVisit(world, couple);
  const endsAt = world.now + StaticData.CP_CAM_TOTAL_TIME * SECOND;
  Object.assign(dungeons.of(world, couple), { endsAt, pass: 0, fought: 0, arrivedAt: world.now, asker: 0 });
  tellBoth(world, couple, { lay: 0, fought: 0, res: CopyState.Entered });
}

function buy(player: Player): void {
  const couple = inCouple(player);
  if (countsOf(player.world, couple).marr_m_c_buy <= 0) refuseWithTip("co30");
  const [, , price] = StaticData.CP_CAM_VISITS;
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  useToday(player.world, couple, "bought");
  boughtVisits.of(player).left++;
  tellBoth(player.world, couple, {});
}

/** The formula's attributes, with as much life as the couples of this world can take. */
function attributesAt(level: number, isBoss: boolean): NonNullable<BossTemp["attr"]> {
  const attr = isBoss ? cpCopyBossAtt(level) : cpCopySmallAtt(level);
  const values = ATTR_KEYS.filter((key) => attr[key] !== 0).map((key) => [key, attr[key]]);
  return { ...Object.fromEntries(values), hp: Math.ceil(attr.hp * StaticData.CP_CAM_LIFE) };
}

function foesAt(player: Player, mapId: number, floor: number): BossTemp[] {
  const { boss: base = { x: 0, y: 0 } } = mapOf(player) ?? {};
  return PLACES.flatMap(({ x, y }, index) => {
    const look = guardOf(floor + index);
    if (!look) return [];
    // Blows that are late for one floor must not fall on the next.
    const id = mapId + (index + (floor % 2) * PLACES.length) * NEXT_BOSS;
    const place = { x: base.x + x, y: base.y + y };
    return {
      ...look,
      id,
      place,
      chapter: FIRST_CHAPTER + floor,
      attr: attributesAt(floor, index === 0),
    };
  });
}

const isInside = (player: Player): boolean => mapOf(player)?.type === COPY_SCENE;

/** Puts the floor behind the couple, and others with it after a quick victory. Whoever is there is paid for all. */
function clearFloor(world: World, couple: Couple): number {
  const record = dungeons.of(world, couple);
  record.fought++;
  const isQuick = world.now - record.arrivedAt <= QUICK_SECONDS * SECOND;
  const first = record.pass + 1;
  record.pass = Math.min(LAST_FLOOR, record.pass + (isQuick ? cpSkipPass(record.fought) : 1));
  record.best = Math.max(record.best, record.pass);
  record.arrivedAt = world.now;
  const awards = mergeGoods(sequence(record.pass - first + 1, first).flatMap(copyRewards));
  for (const each of playersOf(world, couple).filter(isInside)) {
    giveOrMail(each, awards, GoodsReason.Quiet);
    spoils.of(each).awards.push(...awards);
    spoils.of(each).pass = record.pass;
    each.push(CopyPush.change, { lay: record.pass, fought: record.fought, best: record.best });
  }
  return record.pass;
}

const mode: BossMode = {
  shared: true,
  hasMeter: true,
  crew: coupleCrew,
  endsAt: (player) => dungeons.of(player.world, inCouple(player)).endsAt,
  admit(player) {
    const couple = coupleOf(player);
    if (!couple || dungeons.of(player.world, couple).endsAt <= player.now)
      refuseLateEntry("the two have not come together");
    spoils.reset(player);
    // The floor begins anew for whoever finds nobody there.
    const isAwaited = playersOf(player.world, couple).some((each) => each.id !== player.id && isInside(each));
    if (!isAwaited) dungeons.of(player.world, couple).arrivedAt = player.now;
  },
  boss: (player, mapId) => foesAt(player, mapId, dungeons.of(player.world, inCouple(player)).pass + 1),
  next(player, mapId) {
    const couple = coupleOf(player);
    // They may have parted on the way.
    if (!couple) return [];
    const pass = clearFloor(player.world, couple);
    return pass < LAST_FLOOR ? foesAt(player, mapId, pass + 1) : [];
  },
  // Every floor has paid already.
  rewards: () => [],
  settle(player) {
    const couple = coupleOf(player);
    if (!couple) return;
    dungeons.of(player.world, couple).endsAt = 0;
    // A partner who has left cannot go back in either.
    tellBoth(player.world, couple, { res: CopyState.Over });
  },
  result(player, { won }) {
    const couple = coupleOf(player);
    const { awards, pass } = spoils.of(player);
    const level = couple ? dungeons.of(player.world, couple).pass : pass;
    return { r: won || level > 0 ? MapOutcome.Win : MapOutcome.Loss, level, awards: mergeGoods(awards) };
  },
};

const DEEDS: Record<number, (player: Player) => void> = {
  [CopyOp.Ask]: ask,
  [CopyOp.Accept]: (player) => answer(player, true),
  [CopyOp.Decline]: (player) => answer(player, false),
  [CopyOp.Buy]: buy,
};

export default defineServerFeature({
  bossModes: { [COPY_SCENE]: mode },
  requests: [
    on(CopyRequest.act, [arg.oneOf(Object.values(CopyOp))], (player, op) => {
      ensureOpen(player, COUPLE_SWITCH);
      DEEDS[op]?.(player);
    }),
  ],
  onLogin: sendCounts,
  onNewDay: (player) => player.online && sendCounts(player),
  onSecond: tellEnd,
  listeners: [when(marriageChanged, (player) => player.beforeCommit(sendCounts))],
});
