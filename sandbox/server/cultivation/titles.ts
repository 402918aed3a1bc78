/*
 * Keeps the titles a player owns, with their grades and ends, and sends the client those whose
 * state has changed. A title is won by a request that checks its condition and cost, or by using
 * its goods, which can also raise it; both end in win, which stores it, sets the timer for its end
 * and refreshes power and titles. Many events elsewhere move the progress shown beside a title, so
 * they merely ask for another comparison with what was last sent. Residents own no titles and get
 * one to wear from their progress.
 */
import {
  arg,
  DAY,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  playerTimer,
  SECOND,
  serverEvent,
  sessionMemory,
  when,
} from "@sandbox/server/runtime";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { ConditionType } from "@/core/conditions/ConditionType";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { isRowReached } from "@/core/conditions/rules";
import type { AppellTemp, GoodsTemp } from "@/core/config/rows";
import { fromTables, TemplateManager } from "@/core/config/TemplateManager";
import { ConsumableType } from "@/core/goods/goodsKinds";
import { GoodsReason } from "@/core/goods/protocol";
import {
  AppellPush,
  AppellRequest,
  TITLE_GRADE_CONDITION,
  TitleOp,
  type TitleState,
  TitleType,
} from "@/cultivation/titles/protocol";
import { activationCost, extraTitleAttrs, isTitleGoods, titleAttrs } from "@/cultivation/titles/rules";
import { TITLE_SWITCH } from "@/role/personalize/titleBookSlot";
import { meets, progressOf } from "../core/conditions";
import { charge, give } from "../core/goods/inventory";
import { refuseWithTip } from "../core/notices";
import { lookChanged } from "../core/player/look";
import { powerChanged, refreshPower } from "../core/player/power";
import { chapterChanged, levelChanged, profileOf, updateProfile, vipChanged } from "../core/player/profile";
import { reborn } from "../core/rebirth";
import { ensureOpen } from "../core/switches";
import { shadowFloorWon } from "../pve/darkShadow/camps";
import { areaOpened } from "../pve/godsPlane/planes";
import { charged } from "../shop/payments";
import { breakNews } from "../social/mail/breakNews";
import { isResident } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
import { mapLeft } from "../world/maps";

interface OwnedTitle {
  grade: number;
  /** The server second at which it ends. */
  until?: number;
}

export const titles = playerRecord("titles", (): Record<number, OwnedTitle> => ({}));
/** A goods has activated a title. */
export const titleWon = serverEvent<[title: AppellTemp]>();
/**
 * The text of each title's state as last sent, by title id. It belongs to the session, so a new
 * one starts empty and gets the full list.
 */
const lastSent = sessionMemory((): Record<number, string> => ({}));

/**
 * Rows without a type are left out here and refused by titleById, so they are neither shown nor
 * activated.
 */
const listedTitles = () => TemplateManager.getRows("appelltemp").filter(({ type }) => type);
/**
 * The default lets a goods row without a p1 be refused like any unknown id.
 */
const titleById = (tid = 0) => {
  const title = found(TemplateManager.getAppellTempById(tid), "no such title");
  ensure(title.type, "a title that nobody activates");
  return title;
};
const conditionOf = ({ actcontype }: AppellTemp) =>
  actcontype ? PrivilegeTempCate.instance.getTempById(actcontype) : undefined;

const attributesOfTitles = (player: Player) =>
  Object.entries(titles.of(player)).flatMap(([tid, { grade }]) => {
    const title = TemplateManager.getAppellTempById(tid);
    // An owned title that the tables do not have adds nothing instead of failing.
    return title ? [titleAttrs(title, grade), extraTitleAttrs(title, grade)] : [];
  });

function stateOf(player: Player, title: AppellTemp): TitleState {
  const owned = titles.of(player)[title.tid];
  // Progress is worked out only for titles marked to be shown; for others the value stays
  // undefined even if they have a condition.
  const condition = title.show ? conditionOf(title) : undefined;
  return {
    value: condition?.condictionType && progressOf(player, condition.condictionType, undefined, condition),
    isact: owned !== undefined,
    date: owned?.until ?? 0,
    grade: owned?.grade ?? 0,
  };
}

/** Sends the titles that have changed. */
function sendTitles(player: Player): void {
  // Returns before lastSent is touched, so nothing counts as sent while the player is away.
  if (!player.online) return;
  const sent = lastSent.of(player);
  const changed = listedTitles().flatMap((title): [number, TitleState][] => {
    const state = stateOf(player, title);
    const text = JSON.stringify(state);
    // Compared as text, since stateOf builds a new object each time and two of them are never
    // equal by reference.
    if (sent[title.tid] === text) return [];
    sent[title.tid] = text;
    return [[title.tid, state]];
  });
  if (changed.length === 0) return;
  // The sum covers every owned title, not just the changed ones, because the client gets it as one
  // total.
  const { attrcap: cap } = sumAttrs(attributesOfTitles(player));
  player.push(AppellPush.titles, { ...Object.fromEntries(changed), cap });
}

/**
 * Put off until just before the commit, so the comparison sees what the whole request has changed.
 */
const refreshTitles = (player: Player) => player.beforeCommit(sendTitles);

function wear(player: Player, apid: number): void {
  updateProfile(player, { apid });
  lookChanged.emit(player);
}

const titleEnds = playerTimer("titleEnds", (player, tid) => {
  // Removed first, so that the power and the titles refreshed below no longer count it.
  delete titles.of(player)[Number(tid)];
  // Only the title that has ended is taken off; 0 means that none is worn.
  if (profileOf(player).apid === Number(tid)) wear(player, 0);
  refreshPower(player);
  refreshTitles(player);
  breakNews(player, { key: "title_over", args: [titleById(Number(tid)).name ?? ""] }, "tip");
});

/**
 * Replaces the whole entry, so a raise also starts the term again from now. A title without indate
 * has no end and needs no timer.
 */
function win(player: Player, { tid, indate }: AppellTemp, grade = 1): void {
  const end = indate ? player.now + indate * DAY : undefined;
  // The timer takes the full time, while the record and the client have it in whole seconds,
  // rounded down.
  titles.of(player)[tid] = { grade, until: end && Math.floor(end / SECOND) };
  if (end) titleEnds.set(player, end, String(tid));
  refreshPower(player);
  refreshTitles(player);
}

function activate(player: Player, tid: number): void {
  ensureOpen(player, TITLE_SWITCH);
  const title = titleById(tid);
  const [condition, cost] = [conditionOf(title), activationCost(title)];
  ensure(!titles.of(player)[tid], "active already");
  // Such a title is activated through useTitleGoods, which also handles its grades, and not by
  // this request.
  ensure(!isTitleGoods(cost), "its goods is used from the bag");
  // Comes before the charge, so a condition not met takes no goods.
  if (condition && !meets(player, condition)) refuseWithTip("appell12");
  if (cost) charge(player, [cost], GoodsReason.Upgrade);
  win(player, title);
}

/** The first goods activates the title and each further one raises it. Those beyond the top grade go back. */
function useTitleGoods(player: Player, { tid, p1 }: GoodsTemp, count: number): void {
  const title = titleById(p1);
  const grade = titles.of(player)[title.tid]?.grade ?? 0;
  // With a top grade of 3, grade 1 and 5 goods, 2 are used, 3 go back and the title ends at grade
  // 3. Without maxGrade the top is 1.
  const used = Math.min(count, (title.maxGrade ?? 1) - grade);
  // Refused outright at the top grade, so that nothing is won again and the term does not restart.
  if (used <= 0) refuseWithTip("appell7");
  if (used < count) give(player, [{ tid, count: count - used }], GoodsReason.Quiet);
  win(player, title, grade + used);
  // Raising a title that is already owned announces nothing.
  if (grade === 0) titleWon.emit(player, title);
}

/** With their conditions, as lists measure hundreds of residents by them. */
const deeds = fromTables(() =>
  listedTitles()
    .filter(({ type }) => type === TitleType.Deeds)
    .map((title) => ({ title, condition: conditionOf(title) })),
);

/** The titles whose condition a resident's progress speaks of, and meets. */
function deedsDoneBy({ progress }: Resident): AppellTemp[] {
  // A condition of any other type reads as 0 below and so fails for every value above 0.
  const reached: Readonly<Record<number, number>> = {
    [ConditionType.Level]: progress.level,
    [ConditionType.Chapter]: progress.chapter,
    [ConditionType.Rebirth]: progress.rebirth,
    [ConditionType.Power]: progress.power,
  };
  const hasReached = (type: number, value: number) => (reached[type] ?? 0) >= value;
  return deeds().flatMap(({ title, condition }) => (isRowReached(condition, hasReached) ? [title] : []));
}

/** How many of the residents wear none. */
const PLAIN_SHARE = 0.5;

export default defineServerFeature({
  onLogin: sendTitles,
  attributes: attributesOfTitles,
  conditions: { [TITLE_GRADE_CONDITION]: (player, tid) => titles.of(player)[Number(tid)]?.grade ?? 0 },
  timers: [titleEnds],
  requests: [
    on(AppellRequest.act, [TitleOp.Wear, arg.count], (player, _op, tid) => {
      // Keeps a request from wearing a title that was never won or has ended.
      ensure(titles.of(player)[tid], "not the player's title");
      wear(player, tid);
    }),
    on(AppellRequest.activate, [null, TitleOp.Activate, arg.count], (player, _, _op, tid) => activate(player, tid)),
  ],
  goodsEffects: [{ sonType: ConsumableType.Title, apply: useTitleGoods }],
  listeners: [
    ...[levelChanged, chapterChanged, powerChanged, reborn, charged, vipChanged, shadowFloorWon, areaOpened].map(
      (event) => when(event, refreshTitles),
    ),
    // Many a deed is done on a map of its own.
    when(mapLeft, refreshTitles),
  ],
  personCard(person) {
    if (!isResident(person)) return {};
    // The draws follow a set order: the first decides whether a title is worn at all, the second
    // which one.
    const chance = person.chance("title");
    if (chance.next() < PLAIN_SHARE) return {};
    // With no deed done there is nothing to pick, and 0 stands for no title.
    return { apid: chance.pick(deedsDoneBy(person))?.tid ?? 0 };
  },
});
