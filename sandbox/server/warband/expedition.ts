/*
 * Runs a season-long road of chapters and layers that a band passes together, while each member
 * draws the rewards at his own pace. `climbs` holds what the band has passed, `journeys` where a
 * member stands, his challenges and his best damage. A fight goes through `admit`, `boss` and
 * `settle` of the boss mode, which share the layer kept in `fight`; a sweep skips the fight. Both
 * end in `pass`, which moves the band on and takes a challenge. When the season ends, undrawn
 * rewards are mailed before the climbs are cleared.
 */
import {
  arg,
  DAY,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  HOUR,
  on,
  type Player,
  playerRecord,
  SECOND,
  sessionMemory,
  type World,
  when,
} from "@sandbox/server/runtime";
import { bossLife } from "@/battle/room/rules";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { ComConst } from "@/core/utils/ComConst";
import { inPercent } from "@/core/utils/shares";
import { type CampTemp, CampType, campsOfType } from "@/pve/campaign/camps";
import { RankType } from "@/social/ranks/RankType";
import { EXPEDITION_PASS_KIND } from "@/warband/expedition/protocol";
import {
  bossOfLayer,
  drawableLayers,
  EXPEDITION_REWARDS,
  expeditionTerms,
  FIGHT_SECONDS,
  guisesOf,
  layerRewards,
  layersOf,
  SWEEPS_FROM,
} from "@/warband/expedition/rules";
import { BandDeed } from "@/warband/model/news";
import { BandPush, BandRequest, ExpeditionOp, type ExpeditionRecord } from "@/warband/model/protocol";
import { seasonDays } from "@/warband/model/rules";
import { ExitReason } from "@/world/map/protocol";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { bossesBeaten } from "../battle/bossRoom/fight";
import { ensureNotFighting, isFightingIn } from "../battle/bossRoom/Room";
import { campOfMap, isCampOpen } from "../battle/floorCamp";
import { charge } from "../core/goods/inventory";
import { ticketEffect } from "../core/goods/using";
import { refuseWithTip } from "../core/notices";
import { mailOwed } from "../social/groups";
import { giveOrMail, type Letter } from "../social/mail/mail";
import type { Resident } from "../social/people/Resident";
import { forceExit, refuseEntry } from "../world/maps";
import { allBands, type Band, bandChanged, bandOf, bandRecord, ensureBand, onlineMembers } from "./bands";
import { bandBoard, earnForBand } from "./points";
import { countDeed } from "./records";
import { everySeason, seasonOf } from "./season";

/**
 * Earned for each victory or sweep, even if another member has already passed the layer.
 */
const POINTS_PER_LAYER = 12;
const TIME_LIMIT = FIGHT_SECONDS * SECOND;
/** At first all skills are ready. A boss who falls to them tells no more of a whole fight than one who stands so long. */
const OPENING = 5 * SECOND;
/** After midnight of a season's first day. */
const OPENS_AFTER = 6 * HOUR;

/** How many layers the band has passed, by chapter. */
export const climbs = bandRecord("warBandExpedition", layersLeft, () => ({ passed: {} as Record<number, number> }));

/** Where a member is on the road, whatever band he is in. */
const journeys = playerRecord("expedition", () => ({
  chapter: 1,
  /** The layers of the chapter whose rewards he has drawn. */
  drawn: 0,
  left: 0,
  /** The most that he would have done to a boss in the time of a whole fight. */
  damage: 0,
}));
/**
 * `isRested` keeps the daily challenges from being given again at each login.
 */
const today = dailyRecord("expeditionToday", () => ({ isRested: false, bought: 0 }));
/**
 * Fixed when the fight is admitted. The band may pass the layer meanwhile, and the fight must
 * still count for the one it began with.
 */
const fight = sessionMemory(() => ({ layer: 0 }));

const chapterOf = (player: Player): CampTemp =>
  found(
    campsOfType(CampType.WarBandExpedition).find(({ chapter }) => chapter === journeys.of(player).chapter),
    "no such chapter",
  );

/**
 * Without a band there is no progress, so the count is 0.
 */
function passedBy(player: Player, { chapter = 0 }: CampTemp): number {
  const band = bandOf(player);
  return band ? (climbs.of(player.world, band).passed[chapter] ?? 0) : 0;
}

/** The server second at which the season's expedition opens. */
const opensAt = (world: World): number => seasonOf(world).et - (seasonDays() * DAY - OPENS_AFTER) / SECOND;

/**
 * The view that the client gets, which the server also uses for its own checks in
 * `ensureUnderway`, `sweep` and `draw`.
 */
function recordOf(player: Player): ExpeditionRecord {
  const { chapter, drawn: el, left: ecc, damage } = journeys.of(player);
  const camp = chapterOf(player);
  const ep = passedBy(player, camp);
  const st = opensAt(player.world);
  // Once the whole chapter is passed there is no next boss, and `per` falls to 0.
  const next = ep < layersOf(camp) ? bossOfLayer(camp, ep + 1) : undefined;
  const per = next ? Math.floor(inPercent(damage, bossLife(next))) : 0;
  // Below the threshold both numbers are sent as 0, so a `per` other than 0 means that the next
  // boss may be swept.
  const sweep = per >= SWEEPS_FROM ? { damage, per } : { damage: 0, per: 0 };
  return { chapter, el, ep, ecc, ebc: today.of(player).bought, st, ...sweep };
}

const send = (player: Player): void => player.push(BandPush.expedition, recordOf(player));

/** Each day brings a few challenges, and keeps those that are left. */
function rest(player: Player): void {
  const record = today.of(player);
  const journey = journeys.of(player);
  const { mostHeld, daily } = expeditionTerms();
  // With at most 10 held and 3 a day, 5 become 8 and 9 become 10. The outer maximum keeps anyone
  // who holds more than the limit from losing challenges.
  if (!record.isRested) journey.left = Math.max(journey.left, Math.min(mostHeld, journey.left + daily));
  record.isRested = true;
  send(player);
}

/**
 * The conditions shared by a fight and a sweep. The count of challenges is only checked here and
 * goes down in `pass`, so a lost fight costs none.
 */
function ensureUnderway(player: Player): CampTemp {
  ensureBand(player);
  const camp = chapterOf(player);
  ensure(isCampOpen(player, camp), "the chapter is closed");
  ensure((recordOf(player).st ?? 0) <= player.second, "the season's expedition has not begun");
  ensure(journeys.of(player).left > 0, "no challenges left");
  ensure(passedBy(player, camp) < layersOf(camp), "no layer is left");
  return camp;
}

/** Two members may have fought for the same layer, which is passed only once. */
function advance(world: World, band: Band, { chapter = 0 }: CampTemp, layer: number): void {
  const { passed } = climbs.of(world, band);
  // If two fight for layer 5, the first victory raises the count to 5, and the second finds 5 > 5
  // false and adds no deed.
  if (layer > (passed[chapter] ?? 0)) {
    passed[chapter] = layer;
    countDeed(world, band, BandDeed.Expedition);
  }
  // Sent even if the band got no further, because the member who fought has one challenge less.
  // That is taken off after this call in `pass`, so the sending has to wait for the commit.
  for (const member of onlineMembers(world, band)) member.beforeCommit(send);
}

function pass(player: Player, band: Band, camp: CampTemp, layer: number): void {
  advance(player.world, band, camp, layer);
  journeys.of(player).left--;
  earnForBand(player, POINTS_PER_LAYER, RankType.BATTLE_TEAM_EXPED);
}

/** The resident passes the next layer for his band, if he is a match for its boss. */
export function advanceWith({ world, progress }: Resident, band: Band): void {
  const { passed } = climbs.of(world, band);
  const passedOf = ({ chapter = 0 }: CampTemp) => passed[chapter] ?? 0;
  // The first chapter with layers left, so residents go along the same road from its beginning.
  const camp = campsOfType(CampType.WarBandExpedition).find((each) => passedOf(each) < layersOf(each));
  const layer = camp && passedOf(camp) + 1;
  // There is no layer when every chapter is passed. The opening is in seconds and the world's
  // clock is finer, hence the factor.
  if (!layer || opensAt(world) * SECOND > world.now) return;
  // A boss of chapter 30 falls to a resident in chapter 30, but not to one in chapter 29.
  if ((bossOfLayer(camp, layer)?.chapter ?? 0) <= progress.chapter) advance(world, band, camp, layer);
}

const expedition: BossMode = {
  timeLimit: TIME_LIMIT,
  hasMeter: true,
  speaksFirst: true,
  admit(player, mapId) {
    const camp = ensureUnderway(player);
    if (camp.mapid !== mapId) refuseEntry("not the player's chapter");
    // The layer after the last one passed, which `boss` and `settle` read later.
    fight.of(player).layer = passedBy(player, camp) + 1;
  },
  boss(player, mapId) {
    const camp = campOfMap(mapId);
    const p3 = guisesOf(camp).map(({ head, name }) => [head, name].join(ComConst.SPL1));
    const boss = bossOfLayer(camp, fight.of(player).layer);
    return boss && { ...boss, guises: p3.join(ComConst.SPL2) };
  },
  rewards: (_player, { won, mapId }) => (won ? previewGoods(campOfMap(mapId).pre) : []),
  settle(player, { won, mapId, damage, timeLeft }) {
    const { layer } = fight.of(player);
    const journey = journeys.of(player);
    // Damage for each unit of time, over at least the opening. With a limit of 60 seconds, 1000
    // dealt in 10 seconds makes 6000 for a whole fight, while 1000 in 2 seconds counts as if it
    // took 5 and makes 12000.
    const pace = damage / Math.max(OPENING, TIME_LIMIT - timeLeft);
    // Lost fights count too, and a weaker one never lowers the best.
    journey.damage = Math.max(journey.damage, Math.round(pace * TIME_LIMIT));
    const band = bandOf(player);
    // A victory without a band passes nothing and costs no challenge.
    if (won && band) pass(player, band, campOfMap(mapId), layer);
  },
};

function sweep(player: Player): void {
  // A sweep takes the next layer at once, so it may not run beside a fight of the same kind.
  ensureNotFighting(player, CampType.WarBandExpedition);
  const camp = ensureUnderway(player);
  ensure(recordOf(player).per, "not strong enough");
  giveOrMail(player, previewGoods(camp.pre), GoodsReason.Reward);
  pass(player, ensureBand(player), camp, passedBy(player, camp) + 1);
  // A swept boss counts as beaten for whoever listens to this event, as no fight takes place to
  // report it.
  bossesBeaten.emit(player, 1);
}

/** Whoever has drawn all of a chapter goes on to the next. */
function takeLayers(player: Player, count: number): GoodsAmount[] {
  // Read before the journey moves on, because the rewards belong to the chapter being left.
  const camp = chapterOf(player);
  const journey = journeys.of(player);
  journey.drawn += count;
  const isLast = journey.chapter === campsOfType(CampType.WarBandExpedition).length;
  // The comparison is exact, so callers must not take more than the chapter holds. In the last
  // chapter `drawn` stays at its full count, which keeps its layers from being drawn twice.
  if (journey.drawn === layersOf(camp) && !isLast) Object.assign(journey, { chapter: journey.chapter + 1, drawn: 0 });
  return layerRewards(camp, count);
}

function draw(player: Player, count: number): void {
  // The client's count must match what the server works out, so a repeated or outdated request is
  // refused.
  ensure(count === drawableLayers(recordOf(player), layersOf(chapterOf(player))), "not so many layers");
  giveOrMail(player, takeLayers(player, count), GoodsReason.Reward);
  send(player);
}

/** All that the band has passed and the player has not drawn, also of pages that are not complete. */
function layersLeft(player: Player): Letter[] {
  // Counted anew on each turn, since `takeLayers` may move on to the next chapter. With 10 of 10
  // passed in chapter 1, 5 of them drawn, and 4 passed in chapter 2, the turns take 5, then 4, and
  // then find 0. The journey moves along, so a second call finds nothing more.
  const countLeft = () => passedBy(player, chapterOf(player)) - journeys.of(player).drawn;
  const goods: GoodsAmount[] = [];
  for (let count = countLeft(); count > 0; count = countLeft()) goods.push(...takeLayers(player, count));
  return [{ key: "band_expedition", goods }];
}

function leaveExpedition(player: Player): void {
  if (isFightingIn(player, CampType.WarBandExpedition)) forceExit(player, ExitReason.WarBand);
}

/** The road begins anew with each season. Members keep their challenges, and what nobody has drawn is mailed. */
function endSeason(world: World): void {
  // The hook runs each day, but the road is only cleared when a season changes.
  if (!everySeason(world)) return;
  for (const player of world.allPlayers()) {
    // Reads the climbs and the journey, so it must come before either is reset. The loop covers
    // players who are offline too.
    mailOwed(player, layersLeft(player));
    Object.assign(journeys.of(player), { chapter: 1, drawn: 0 });
  }
  // Only after every player has been through the loop above, as members of one band share this
  // count.
  for (const band of allBands(world)) climbs.of(world, band).passed = {};
  // A layer of the last season is no part of the new road.
  for (const player of world.onlinePlayers()) leaveExpedition(player);
}

function buy(player: Player, count: number): void {
  ensureBand(player);
  const { mostHeld, mostBought, price } = expeditionTerms();
  const record = today.of(player);
  const journey = journeys.of(player);
  // Both limits must hold for the whole count: with 4 bought of at most 5, a purchase of 2 is
  // refused and not cut down to 1.
  ensure(record.bought + count <= mostBought && journey.left + count <= mostHeld, "no more for now");
  charge(player, [{ tid: Currency.point, count: price * count }], GoodsReason.Purchase);
  record.bought += count;
  journey.left += count;
  send(player);
}

export default defineServerFeature({
  bossModes: { [CampType.WarBandExpedition]: expedition },
  rankBoards: {
    [RankType.BATTLE_TEAM_EXPED]: bandBoard(RankType.BATTLE_TEAM_EXPED, {
      rewards: EXPEDITION_REWARDS,
      // A function, so the terms are read when the score is needed and not when the module loads.
      leastScore: () => expeditionTerms().leastScore,
    }),
  },
  requests: [
    on(BandRequest.expedition, [ExpeditionOp.Refresh], send),
    on(BandRequest.expedition, [ExpeditionOp.Sweep], sweep),
    on(BandRequest.expedition, [ExpeditionOp.Claim, arg.count], (player, _op, count) => draw(player, count)),
    on(BandRequest.expedition, [ExpeditionOp.Buy, arg.count], (player, _op, count) => buy(player, count)),
  ],
  goodsEffects: [
    ticketEffect(EXPEDITION_PASS_KIND, (player, count) => {
      // Passes are bound by the most that can be held, but they don't use up the day's purchases.
      const journey = journeys.of(player);
      if (journey.left + count > expeditionTerms().mostHeld) refuseWithTip("yunyou08");
      journey.left += count;
      send(player);
    }),
  ],
  onWorldNewDay: endSeason,
  onLogin: rest,
  onNewDay: rest,
  listeners: [
    when(bandChanged, (player) => {
      // The fight was for the old band's layer, so it ends before the record is sent anew with the
      // progress of the present band, or 0 without one.
      leaveExpedition(player);
      player.beforeCommit(send);
    }),
  ],
});
