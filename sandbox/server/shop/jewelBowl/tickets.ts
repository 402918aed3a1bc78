/*
 * Opens tickets for prizes and enters their numbers in a draw at midnight. openTickets pays the
 * prizes at once and adds the numbers to a list shared by the world; drawWinners picks from that
 * list and from the residents, stores the winners for display and mails players their prize. What
 * a player sees of their own numbers is kept apart, in a daily record. The send functions only
 * report this state, except that sendLottery draws a first set of winners when there are none.
 */
import {
  arg,
  dailyRecord,
  dayOf,
  defineServerFeature,
  on,
  type Player,
  type World,
  worldRecord,
} from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import {
  JBowlGoods,
  type JBowlLuckyVo,
  JBowlOp,
  JBowlPush,
  type JBowlRecord,
  JBowlRequest,
  JBowlSwitch,
} from "@/shop/jewelBowl/protocol";
import { LUCKY_NUMBERS, PRIZE_CHANCES, prizeGoods, TICKET_COUNTS, ticketNumber } from "@/shop/jewelBowl/rules";
import { PassType } from "@/shop/passes/rules";
import { charge, give } from "../../core/goods/inventory";
import { ensureOpen } from "../../core/switches";
import { sendMail } from "../../social/mail/mail";
import { cardOf, isResident, personById, residents } from "../../social/people/people";
import { countForPass } from "../passes/passBook";
import { activateBowl, bowls, endOfFirstInvestments, ensureBowl, giveDailyTickets, hasBowl, sendBowl } from "./bowl";
import { luckyResidents } from "./luckyResidents";

const GREAT_PRIZE = 2;
/** The share of the great prizes that are first ones. */
const FIRST_AMONG_GREAT = 1 / 6;
const RECORDS = 30;
/**
 * Limits only what the player is shown. Older numbers still take part in the draw, since the
 * world's list keeps them all.
 */
const NUMBERS_SHOWN = 12;
const OTHER_WINNERS = 8;
const FIRST_PRIZE = 500;
const OTHER_PRIZE = 100;

/**
 * One entry for each opened ticket, so more tickets mean more chances, and one player can win
 * several places.
 */
interface Ticket {
  uid: number;
  number: number;
}

interface Lottery {
  /** The great prizes of late. */
  records: JBowlRecord[];
  /** Today's tickets of players. */
  tickets: Ticket[];
  /** The winners of the last day. */
  winners: JBowlLuckyVo[];
}

const lottery = worldRecord("bowlLottery", (): Lottery => ({ records: [], tickets: [], winners: [] }));
const numbers = dailyRecord("bowlNumbers", () => ({ list: [] as number[] }));

const luckyEntry = (world: World, { uid, number }: Ticket): JBowlLuckyVo => {
  const { name, sex, hfrm, head, vip, svip } = cardOf(personById(world, uid));
  return { uid, name, sex, hfrm, head, vip, svip, luckyNum: number };
};

/** The numbers that win, the first prize before the others. Every resident holds one. */
function drawNumbers(world: World, sold: readonly Ticket[]): Ticket[] {
  // A new array, because the draw removes entries from it and must leave the caller's list as it
  // is.
  const held = [
    ...sold,
    ...residents(world).map(({ id }) => ({ uid: id, number: Math.floor(world.random() * LUCKY_NUMBERS) })),
  ];
  // Nine turns, each taking its pick out of the pool, so no ticket wins twice. If the pool runs
  // dry, the empty results vanish in flatMap and there are fewer winners.
  return sequence(OTHER_WINNERS + 1).flatMap(() => {
    const ticket = world.pick(held);
    if (ticket) held.splice(held.indexOf(ticket), 1);
    return ticket ?? [];
  });
}

function sendLottery(player: Player): void {
  const { world } = player;
  const state = lottery.of(world);
  // The residents drew numbers before the first player came.
  if (state.winners.length === 0) state.winners = drawNumbers(world, []).map((ticket) => luckyEntry(world, ticket));
  const [ln1, ...ln2] = state.winners;
  // Without winners ln1 is undefined, and the spread then adds nothing to the message.
  player.push(JBowlPush.info, { numbers: numbers.of(player).list, ...(ln1 && { ln1, ln2 }) });
}

function sendRecords(player: Player): void {
  const drawn = luckyResidents(player.world, "tickets").map((resident) => ({
    name: resident.name,
    grade: resident.chance(`ticket ${dayOf(player.now)}`).next() < FIRST_AMONG_GREAT ? 1 : GREAT_PRIZE,
  }));
  // The cut keeps the end of the list, so the residents' entries give way before the players'
  // prizes.
  player.push(JBowlPush.records, [...drawn, ...lottery.of(player.world).records].slice(-RECORDS));
}

function openTickets(player: Player, count: number): void {
  ensureBowl(player);
  const { world } = player;
  const { records, tickets } = lottery.of(world);
  // Stands before the draw, so a player with too few tickets gets neither numbers nor prizes.
  charge(player, [{ tid: JBowlGoods.ticket, count }], GoodsReason.Use);
  // Grades count from 1 but the chances are indexed from 0, so grade 3 has the weight
  // PRIZE_CHANCES[2].
  const award = sequence(count).map(() => ({
    number: Math.floor(world.random() * LUCKY_NUMBERS),
    grade: world.pickByWeight(sequence(PRIZE_CHANCES.length, 1), (grade) => PRIZE_CHANCES[grade - 1] ?? 0) ?? 1,
  }));
  const { name } = player;
  records.push(...award.filter(({ grade }) => grade <= GREAT_PRIZE).map(({ grade }) => ({ name, grade })));
  // Drops the oldest entries: 28 records and 5 new ones make 33, so 3 go. It has to happen in
  // place, since records is the array inside the stored lottery.
  records.splice(0, Math.max(0, records.length - RECORDS));
  tickets.push(...award.map(({ number }) => ({ uid: player.id, number })));
  const own = numbers.of(player);
  own.list = [...own.list, ...award.map(({ number }) => number)].slice(-NUMBERS_SHOWN);
  bowls.of(player).sc += count;
  // Each ticket counts for both passes; of the two, only FirstTickets is registered with an end.
  countForPass(player, PassType.FirstTickets, count);
  countForPass(player, PassType.Tickets, count);
  // The pop-up shows them once the suspense is over.
  give(player, mergeGoods(award.flatMap(({ grade }) => prizeGoods(grade))), GoodsReason.Quiet);
  player.push(JBowlPush.award, award);
  sendBowl(player);
  sendLottery(player);
  sendRecords(player);
}

/** At midnight some of the day's numbers win. */
function drawWinners(world: World): void {
  const state = lottery.of(world);
  const won = drawNumbers(world, state.tickets);
  // Emptied only after the draw has read it, so that each ticket takes part in a single draw.
  state.tickets = [];
  state.winners = won.map((ticket) => luckyEntry(world, ticket));
  // The order of the draw decides the prize: place 0 gets 500 and each other place 100.
  for (const [place, { uid, number }] of won.entries()) {
    const person = personById(world, uid);
    const goods = [{ tid: Currency.point, count: place === 0 ? FIRST_PRIZE : OTHER_PRIZE }];
    // Residents can take a place among the winners, but only players are sent the prize.
    if (!isResident(person)) sendMail(person, { key: "lucky_number", args: [ticketNumber(number)], goods });
  }
}

export default defineServerFeature({
  passes: { [PassType.FirstTickets]: { endSecond: endOfFirstInvestments }, [PassType.Tickets]: {} },
  requests: [
    on(JBowlRequest.operate, [JBowlOp.Activate], (player) => {
      ensureOpen(player, JBowlSwitch.Main);
      activateBowl(player);
    }),
    on(JBowlRequest.operate, [JBowlOp.Open, arg.oneOf(TICKET_COUNTS)], (player, _op, count) =>
      openTickets(player, count ?? 1),
    ),
    on(JBowlRequest.operate, [arg.oneOf([JBowlOp.Enter, JBowlOp.Look])], (player) => {
      sendBowl(player);
      sendLottery(player);
      sendRecords(player);
    }),
  ],
  onWorldNewDay: drawWinners,
  // The winners shown here are last night's only if drawWinners has already run for the new day.
  onNewDay(player) {
    giveDailyTickets(player);
    sendLottery(player);
  },
  onLogin(player) {
    player.push(JBowlPush.login, bowls.of(player));
    // A player without a bowl gets just the login message.
    if (hasBowl(player)) sendLottery(player);
  },
  seedVeteran(player) {
    // Set directly and not through activateBowl, so no price is charged and the first tickets are
    // not added to the 30 below.
    bowls.of(player).af = 1;
    give(
      player,
      [
        { tid: JBowlGoods.ticket, count: 30 },
        { tid: JBowlGoods.coin, count: 5000 },
      ],
      GoodsReason.Quiet,
    );
  },
});
