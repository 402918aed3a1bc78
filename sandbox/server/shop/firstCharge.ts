/*
 * Follows a player's first recharge with a one-time gift, the start times of the treasures and a
 * daily draw from a series of grids. A payment reaches paid through the charged event, which
 * stamps the info record and opens the draw; draw then closes it until the next day, and renewDraw
 * reopens it. Both records are pushed at login and after their changes, and the conditions reckon
 * their days from the stamped times.
 */
import { defineServerFeature, ensure, found, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { serverClock } from "@/core/time/ServerClock";
import { DAY_SECONDS } from "@/core/time/units";
import {
  type DrawInfo,
  FIRST_CHARGE_GIFT,
  type FirstChargeInfo,
  FirstChargePush,
  FirstChargeRequest,
  FirstChargeSwitch,
} from "@/shop/first/protocol";
import {
  chargeFor,
  drawPrizes,
  FEATURED_CELLS,
  FIRST_CHARGE_DAY,
  firstChargeDay,
  TREASURES,
  treasureCondition,
  treasureDay,
  treasurePacks,
} from "@/shop/first/rules";
import { give } from "../core/goods/inventory";
import { profileOf } from "../core/player/profile";
import { ensureOpen, isOpen } from "../core/switches";
import { charged } from "./payments";

const infos = playerRecord("firstCharge", (): FirstChargeInfo => ({}));
/**
 * cs tells whether draws are open at all, as closes them for today when it is not 0, its lists the
 * cells already drawn, and l is the current grid, starting at 1.
 */
const draws = playerRecord("firstDraws", (): Required<DrawInfo> => ({ as: 0, cs: 0, its: [], l: 1 }));

/** The chance of an ordinary cell and of a grand prize. */
const CELL_WEIGHT = { plain: 4, featured: 1 };

const sendInfo = (player: Player) => player.push(FirstChargePush.info, infos.of(player));
const sendDraws = (player: Player) => player.push(FirstChargePush.draws, draws.of(player));

function paid(player: Player): void {
  const info = infos.of(player);
  // Only the first payment gets in here, so later ones neither move the date nor reopen draws that
  // have ended.
  if (!info.paid_time) {
    info.paid_time = player.second;
    info.level = 1;
    draws.of(player).cs = 1;
    sendDraws(player);
  }
  for (const treasure of TREASURES) {
    // Checked on every payment, since the total charged may reach a treasure's price only later.
    // The first time that is stamped stays.
    if (profileOf(player).charge >= chargeFor(treasurePacks(treasure))) info[`time_${treasure}`] ??= player.second;
  }
  sendInfo(player);
}

function takeGift(player: Player): void {
  const info = infos.of(player);
  // The gift and the packs exclude each other: once the packs are open, the gift can no longer be
  // taken.
  ensure(!isOpen(player, FirstChargeSwitch.Packs), "the packs have taken its place");
  ensureOpen(player, FirstChargeSwitch.Gift);
  ensure(info.level && !info.act_time, "no first-charge gift to take");
  info.act_time = player.second;
  give(player, previewGoods(FIRST_CHARGE_GIFT), GoodsReason.Reward);
  sendInfo(player);
}

/** One draw a day, until the last grid is empty. The screen itself shows what was drawn. */
function draw(player: Player): void {
  const state = draws.of(player);
  ensure(state.cs > 0 && state.as === 0, "no draw today");
  const prizes = drawPrizes(state.l);
  // Cells count from 0 here but from 1 in its. With four prizes and its at [1, 2], the cells left
  // are 2 and 3.
  const cells = prizes.map((_prize, cell) => cell).filter((cell) => !state.its.includes(cell + 1));
  // With three plain cells and one featured cell left, the weights add up to 13 and the featured
  // one is picked once in 13 draws.
  const cell = found(
    player.world.pickByWeight(cells, (at) => CELL_WEIGHT[FEATURED_CELLS.includes(at) ? "featured" : "plain"]),
    "the grid is empty",
  );
  give(player, prizes.slice(cell, cell + 1), GoodsReason.Quiet);
  state.its.push(cell + 1);
  // More than one cell before this draw means something is left for tomorrow, and so does a
  // further grid. Only when both are lacking does cs fall to 0, which ends the draws for good.
  if (cells.length > 1 || drawPrizes(state.l + 1).length > 0) state.as = serverClock.midnightTime + DAY_SECONDS;
  else state.cs = 0;
  sendDraws(player);
}

/** A grid that has been emptied gives way to the next. */
function renewDraw(player: Player): void {
  const state = draws.of(player);
  // Covers players who have not paid yet as well as those who have emptied the last grid.
  if (state.cs === 0) return;
  state.as = 0;
  // A full list of drawn cells moves the player on to the next grid. its must be emptied with it,
  // or the old numbers would block cells of the new grid.
  if (state.its.length === drawPrizes(state.l).length) {
    state.l++;
    state.its = [];
  }
  sendDraws(player);
}

export default defineServerFeature({
  requests: [on(FirstChargeRequest.draw, [null], draw), on(FirstChargeRequest.gift, [], takeGift)],
  listeners: [when(charged, paid)],
  conditions: {
    [FIRST_CHARGE_DAY]: (player) => firstChargeDay(infos.of(player)),
    ...Object.fromEntries(
      TREASURES.map((treasure) => [
        treasureCondition(treasure),
        (player: Player) => treasureDay(infos.of(player)[`time_${treasure}`]),
      ]),
    ),
  },
  onLogin(player) {
    sendInfo(player);
    sendDraws(player);
  },
  onNewDay: renewDraw,
});
