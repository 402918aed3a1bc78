/*
 * Sells growth funds and pays out their rewards by day and by step. One record per fund holds nfd,
 * the days reached, hgd, the last day claimed, ib, set once it is bought, and got, the steps
 * claimed. Days go on counting before the purchase, so a late buyer can claim them together. Every
 * change ends in send, which reports the open funds to the player.
 */
import { arg, defineServerFeature, ensure, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import {
  FundOp,
  type GrowthFundStepVo,
  type GrowthFundVo,
  JBowlPush,
  JBowlRequest,
  JBowlSwitch,
} from "@/shop/jewelBowl/protocol";
import {
  canClaimDays,
  canClaimStep,
  FUND_DAYS,
  FUND_PRICES,
  FUND_STEPS,
  FUNDS,
  fundReward,
  fundStepReward,
} from "@/shop/jewelBowl/rules";
import { give } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { chapterChanged } from "../../core/player/profile";
import { isOpen } from "../../core/switches";
import { type Product, sell } from "../payments";

type Fund = GrowthFundVo & GrowthFundStepVo;

const stored = playerRecord("growthFunds", (): Record<number, Fund> => ({}));

const SWITCHES: Readonly<Record<number, number>> = { 1: JBowlSwitch.Fund1, 2: JBowlSwitch.Fund2 };
/**
 * A fund needs the main switch as well as its own. A number without an entry asks for switch 0.
 */
const isFundOpen = (player: Player, fund: number) =>
  isOpen(player, JBowlSwitch.Main) && isOpen(player, SWITCHES[fund] ?? 0);

function fundOf(player: Player, fund: number): Fund {
  const all = stored.of(player);
  const record = all[fund] ?? { nfd: 1, hgd: 0, ib: 0, got: [] };
  // Storing the record at once matters, since callers change the returned object in place. A new
  // record starts on day 1 with nothing claimed.
  all[fund] = record;
  return record;
}

function openFund(player: Player, fund: number): Fund {
  ensure(isFundOpen(player, fund), "closed");
  return fundOf(player, fund);
}

function send(player: Player): void {
  // Reading a fund here also creates its record, so an open fund starts counting from the first
  // send, without any request from the player.
  const open = FUNDS.filter((fund) => isFundOpen(player, fund)).map((fund) => [fund, fundOf(player, fund)] as const);
  player.push(JBowlPush.funds, Object.fromEntries(open.map(([fund, { nfd, hgd, ib }]) => [fund, { nfd, hgd, ib }])));
  player.push(JBowlPush.fundSteps, Object.fromEntries(open.map(([fund, { got }]) => [fund, { got }])));
}

const growthFund: Product = {
  name: "growth fund",
  check(player, fund) {
    if (openFund(player, fund).ib) refuseWithTip("pack_sold_out");
  },
  grant(player, fund) {
    // Unlike check, this does not ask whether the fund is open, so a purchase still takes effect
    // if the fund has closed in the meantime.
    fundOf(player, fund).ib = 1;
    send(player);
  },
};

/** All days that have been reached. */
function claimDays(player: Player, fund: number): void {
  const record = openFund(player, fund);
  ensure(canClaimDays(record), "nothing to claim");
  // The arguments are a length and a first value: with nfd 5 and hgd 2 it yields three values from
  // 3 on, the days 3, 4 and 5.
  const days = sequence(record.nfd - record.hgd, record.hgd + 1);
  give(player, mergeGoods(days.flatMap((day) => fundReward(fund, day))), GoodsReason.Reward);
  record.hgd = record.nfd;
  send(player);
}

function claimStep(player: Player, fund: number, days: number): void {
  const record = openFund(player, fund);
  // The record goes in twice because it holds both the fund's fields and the list of claimed
  // steps.
  ensure(FUND_STEPS.includes(days) && canClaimStep(record, record, days), "nothing to claim");
  record.got.push(days);
  give(player, fundStepReward(fund, days), GoodsReason.Reward);
  send(player);
}

export default defineServerFeature({
  products: [growthFund],
  requests: [
    on(JBowlRequest.fund, [FundOp.Buy, arg.oneOf(FUNDS)], (player, _op, fund) =>
      sell(player, growthFund, fund, FUND_PRICES[fund] ?? 0),
    ),
    on(JBowlRequest.fund, [FundOp.Claim, arg.oneOf(FUNDS)], (player, _op, fund) => claimDays(player, fund)),
    on(JBowlRequest.fundStep, [FundOp.Claim, arg.oneOf(FUNDS), arg.count], (player, _op, fund, days) =>
      claimStep(player, fund, days),
    ),
  ],
  /** A day counts when the player comes, be it bought by then or not. */
  onNewDay(player) {
    for (const fund of FUNDS.filter((each) => isFundOpen(player, each))) {
      const record = fundOf(player, fund);
      // The count stops at FUND_DAYS, and it must rise before send so that the player sees the new
      // day.
      record.nfd = Math.min(FUND_DAYS, record.nfd + 1);
    }
    send(player);
  },
  onLogin: send,
  listeners: [when(chapterChanged, send)],
});
