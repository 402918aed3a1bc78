/*
 * Keeps two records for each band, its latest news and its progress in deeds, and one for each
 * player, the rewards already taken. Progress enters through countDeed or reachDeed, which mark
 * rows as done and raise the band's merit. Members are then told before the commit, and claim
 * their rewards one by one or receive them by letter.
 */
import { arg, defineServerFeature, ensure, on, type Player, playerRecord, type World } from "@sandbox/server/runtime";
import type { TaskTemp } from "@/core/config/rows";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { type BandEvent, BandOp, BandPush, BandRequest } from "@/warband/model/protocol";
import { nothing } from "../social/groups";
import { giveOrMail, type Letter } from "../social/mail/mail";
import { type Band, bandOf, bandRecord, ensureBand, onlineMembers } from "./bands";
import { tellBand } from "./info";

const REMEMBERED = 30;

const news = bandRecord("warBandNews", nothing, () => ({ events: [] as BandEvent[] }));
/**
 * The function deedsLeft is handed over here and builds the letter with rewards not yet claimed.
 */
const deeds = bandRecord("warBandDeeds", deedsLeft, () => ({
  /** How far the band has come, by kind of deed. */
  counts: {} as Record<number, number>,
  /** When each deed was done, by the row's id. */
  done: {} as Record<number, number>,
}));
/** The deeds whose reward the player has taken, in whatever band. */
const claims = playerRecord("warBandClaims", () => ({ deeds: [] as number[] }));

const deedRows = (): readonly TaskTemp[] => taskRows(TaskType.WarBandDeed);

export function tellBandNews(world: World, band: Band, type: number, name: string, ot?: string | number): void {
  const record = news.of(world, band);
  const time = world.second;
  // The newest event goes in front, so the cut at 30 drops the oldest.
  record.events = [{ time, type, name, ot }, ...record.events].slice(0, REMEMBERED);
  for (const member of onlineMembers(world, band)) member.beforeCommit(sendEvents);
}

/** Counts what the band has done of a kind. */
export function countDeed(world: World, band: Band, kind: number, count = 1): void {
  // The new total goes through reachDeed, so counted and measured deeds share one check: with 4
  // counted, one more reaches a row whose mv is 5.
  reachDeed(world, band, kind, (deeds.of(world, band).counts[kind] ?? 0) + count);
}

/** Says how far the band has come in a kind that is not counted but measured. */
export function reachDeed(world: World, band: Band, kind: number, value: number): void {
  const record = deeds.of(world, band);
  // The count never falls: a band that once had 12 members and now reports 9 stays at 12.
  record.counts[kind] = Math.max(value, record.counts[kind] ?? 0);
  // Rows already done are skipped, so their merit is added only once. A single jump can complete
  // several rows.
  const reached = deedRows().filter(({ tid, type, mv }) => type === kind && mv <= value && !(tid in record.done));
  for (const { tid, p1 = 0 } of reached) {
    record.done[tid] = world.second;
    band.merit += p1;
  }
  if (reached.length === 0) return;
  for (const member of onlineMembers(world, band)) member.beforeCommit(sendDeeds);
  tellBand(world, band);
}

function sendEvents(player: Player): void {
  const band = bandOf(player);
  if (band) player.push(BandPush.events, news.of(player.world, band).events);
}

function sendDeeds(player: Player): void {
  const band = bandOf(player);
  if (!band) return;
  const { done } = deeds.of(player.world, band);
  const records = deedRows().flatMap(({ tid: taskId, de: tft = "", p3 }) => {
    const fnt = done[taskId];
    // A row that is not done yet yields nothing, so the client receives finished deeds only.
    return fnt === undefined ? [] : [{ fnt, tft, taskId, pid: String(p3) }];
  });
  player.push(
    BandPush.deeds,
    records.sort((a, b) => b.fnt - a.fnt),
  );
}

/** Takes the rewards of those of these deeds that the player's band has done and he has not claimed. */
function takeRewards(player: Player, rows: readonly TaskTemp[]): GoodsAmount[] {
  const band = bandOf(player);
  const { deeds: claimed } = claims.of(player);
  const done = band ? deeds.of(player.world, band).done : {};
  const due = rows.filter(({ tid }) => tid in done && !claimed.includes(tid));
  // Marked as claimed before the goods are handed out, so a second call finds nothing due. Because
  // the claims belong to the player, the same row in another band pays nothing either.
  claimed.push(...due.map(({ tid }) => tid));
  return due.flatMap(({ p3 }) => previewGoods(String(p3)));
}

function deedsLeft(player: Player): Letter[] {
  return [{ key: "band_deeds", goods: takeRewards(player, deedRows()) }];
}

function claimDeed(player: Player, wanted: number): void {
  const band = ensureBand(player);
  const goods = takeRewards(
    player,
    deedRows().filter(({ tid }) => tid === wanted),
  );
  // An unknown, unfinished or already claimed deed leaves the list empty and ends here.
  ensure(goods.length > 0, "nothing to claim");
  giveOrMail(player, goods, GoodsReason.Reward);
  tellBand(player.world, band);
}

export default defineServerFeature({
  onLogin: sendDeeds,
  bandInfo: (player) => ({ rr: claims.of(player).deeds }),
  requests: [
    on(BandRequest.operate, [BandOp.Events], sendEvents),
    on(BandRequest.operate, [BandOp.Deeds], sendDeeds),
    on(BandRequest.operate, [BandOp.DeedReward, arg.count], (player, _op, tid) => claimDeed(player, tid)),
  ],
});
