/*
 * Runs the lucky draws on four pages, each a ring of weighted cells. Turns on the Power page are
 * earned for good by reaching power marks, and its cells close once won until a new round starts.
 * The other three pages grant one turn a day to a player who has paid enough that day and holds
 * the card, where the page asks for one. A draw first spends the turn, then picks a cell, awards
 * its prize and reports the pages before the commit. The daily record must be reached through
 * today, which mails missed turns before it starts the new day.
 */
import {
  arg,
  dayOf,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  when,
} from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { previewGoods } from "@/core/goods/goodsList";
import {
  LUCKY_SWITCH,
  type LuckyData,
  LuckyOp,
  LuckyPage,
  type LuckyPageInfo,
  LuckyPush,
  LuckyRequest,
  luckySource,
} from "@/draw/lucky/protocol";
import { CELLS, cardOf, ringOf } from "@/draw/lucky/rules";
import { luckOf } from "@/draw/shared/prizes";
import { bestPowerOf } from "../core/player/power";
import { ensureOpen } from "../core/switches";
import { hasCard } from "../shop/cards";
import { charged } from "../shop/payments";
import { sendMail } from "../social/mail/mail";
import { award } from "./shared/draws";
import { refusable } from "./shared/refusable";

const { Power, Recharge, SecondCard, ThirdCard } = LuckyPage;

/**
 * The count of used draws runs on through the rounds, while won holds the cells of the present
 * round.
 */
const lucky = playerRecord("luckyDraws", () => ({
  /** The draws that power has earned, and that were made. */
  used: 0,
  won: [] as number[],
  lastCells: {} as Partial<Record<LuckyPage, number>>,
}));
const days = playerRecord("luckyDay", ({ now }) => ({ day: dayOf(now), charged: 0, done: [] as LuckyPage[] }));
/**
 * The pages whose turns lapse at the end of a day. Power is left out because its turns stay until
 * used.
 */
const PAID_PAGES = [Recharge, SecondCard, ThirdCard];

const numbersOf = (name: string): number[] => TemplateManager.getConfigText(name).split(",").map(Number);
/**
 * The list starts with the sum for Recharge, and a page is looked up by its distance from it. A
 * page without an entry gets 0, which needs no payment.
 */
const targetOf = (page: LuckyPage): number => numbersOf("LUCKY_DRAW_CHARGES")[page - Recharge] ?? 0;

function hasEarnedTurn(player: Player, page: LuckyPage): boolean {
  // Reads the record as it stands, without turning the day. That lets today ask about the day gone
  // by; others have to call today first.
  const { done, charged: paid } = days.of(player);
  const card = cardOf(page);
  return !done.includes(page) && paid >= targetOf(page) && (card === 0 || hasCard(player, card));
}

/** What the turns would have brought that were paid for on an earlier day, and never made, comes by mail. */
function today(player: Player) {
  const record = days.of(player);
  const day = dayOf(player.now);
  if (record.day === day) return record;
  // Has to come before the reset below, which wipes the payments and the finished pages this
  // depends on.
  const missed = PAID_PAGES.filter((page) => hasEarnedTurn(player, page));
  const goods = missed.flatMap((page) =>
    previewGoods(player.world.pickByWeight(ringOf(page), ({ prob }) => prob)?.preId),
  );
  if (goods.length > 0) sendMail(player, { key: "lucky_missed", goods });
  // Object.assign hands back the stored record itself, so callers may change what they get and the
  // change is kept.
  return Object.assign(record, { day, charged: 0, done: [] });
}

function infoOf(player: Player, page: LuckyPage): LuckyPageInfo {
  const { used, won, lastCells } = lucky.of(player);
  const index = lastCells[page];
  if (page !== Power) {
    const { done, charged: paid } = today(player);
    return { index, done: done.includes(page), charged: paid, target: targetOf(page) };
  }
  const powers = numbersOf("LUCKY_DRAW_POWERS");
  // With marks at 100, 200 and 300 and a best power of 250, two draws are earned; after one used,
  // one is left and the next mark is powers[2] = 300. This relies on the marks rising. Past the
  // last one the next mark is undefined.
  const earned = powers.filter((power) => power <= bestPowerOf(player)).length;
  return { index, won, left: Math.max(0, earned - used), over: used >= powers.length, nextPower: powers[earned] };
}

function pushPages(player: Player, of: LuckyPage, drawn?: LuckyPage): void {
  // Recharge has a push of its own; the other three travel together, so news of one refreshes them
  // all.
  const pages = of === Recharge ? [Recharge] : [Power, SecondCard, ThirdCard];
  const data: LuckyData = { pages: Object.fromEntries(pages.map((page) => [page, infoOf(player, page)])), drawn };
  player.push(of === Recharge ? LuckyPush.recharge : LuckyPush.pages, data);
}

const pushAll = (player: Player): void => {
  pushPages(player, Power);
  pushPages(player, Recharge);
};

function spendDraw(player: Player, page: LuckyPage): void {
  if (page === Power) {
    ensure(infoOf(player, page).left, "no draw earned");
    lucky.of(player).used++;
    return;
  }
  // Turns the day first, so that yesterday's payments can't buy a turn today. The array is the
  // stored one, so the push below uses up the turn.
  const { done } = today(player);
  ensure(hasEarnedTurn(player, page), "no draw earned today");
  done.push(page);
}

function draw(player: Player, page: LuckyPage): void {
  ensureOpen(player, LUCKY_SWITCH);
  const record = lucky.of(player);
  // Only the Power page has rounds. The paid pages keep their whole ring open at each turn.
  ensure(page !== Power || record.won.length < CELLS, "the round is over");
  spendDraw(player, page);
  const ring = ringOf(page);
  // Each cell keeps its place in the full ring: with cells 0 and 2 won, the list begins with cell
  // 1, and that number is stored, not its place in the shortened list.
  const open = ring.flatMap((pool, cell) => (page === Power && record.won.includes(cell) ? [] : { pool, cell }));
  const { pool, cell } = found(
    player.world.pickByWeight(open, ({ pool: { prob } }) => prob),
    "an empty ring",
  );
  const [prize] = previewGoods(pool.preId);
  record.lastCells[page] = cell;
  if (page === Power) record.won.push(cell);
  award(player, luckySource(page), [{ ...found(prize, "an empty cell"), luck: luckOf(pool), isCertain: false }]);
  player.beforeCommit(() => pushPages(player, page, page));
}

function startRound(player: Player): void {
  const record = lucky.of(player);
  // A new round needs a full board. It clears the cells but not the used draws, so it brings no
  // new turns by itself.
  ensure(record.won.length === CELLS, "the round goes on");
  record.won = [];
  pushPages(player, Power);
}

const handlers = (id: typeof LuckyRequest.pages, pages: readonly LuckyPage[]) => [
  on(id, [LuckyOp.Draw, arg.oneOf(pages)], (player, _op, page) =>
    refusable(luckySource(page), () => draw(player, page)),
  ),
  on(id, [LuckyOp.Refresh, arg.oneOf(pages)], (player, _op, page) => pushPages(player, page)),
];

export default defineServerFeature({
  requests: [
    ...handlers(LuckyRequest.pages, [Power, SecondCard, ThirdCard]),
    ...handlers(LuckyRequest.recharge, [Recharge]),
    on(LuckyRequest.pages, [LuckyOp.NextRound, Power], startRound),
  ],
  listeners: [
    when(charged, (player, yuan) => {
      // Turning the day before adding keeps a payment made after midnight out of the old day's
      // sum.
      today(player).charged += yuan;
      pushAll(player);
    }),
  ],
  onLogin: pushAll,
  onNewDay: pushAll,
});
