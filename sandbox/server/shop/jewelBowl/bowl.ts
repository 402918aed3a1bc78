/*
 * Holds each player's bowl record and the steps that the bowl's features share: checking for a
 * bowl, activating it, sending it and handing out tickets. The record starts with zeros, so it can
 * be read before activation; an af above 0 is what marks a bowl as active.
 */
import { DAY, type Player, playerRecord, SECOND, startOfDay } from "@sandbox/server/runtime";
import { GoodsReason } from "@/core/goods/protocol";
import { JBowlGoods, JBowlPush, type JBowlTicketVo } from "@/shop/jewelBowl/protocol";
import { ACTIVATION_PRICE } from "@/shop/jewelBowl/rules";
import { charge } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { giveOrMail } from "../../social/mail/mail";

const FIRST_TICKETS = 10;
const TICKETS_A_DAY = 3;
/**
 * Counted from the start of the day on which the account was made: one made at 18:00 has 27 days
 * and 6 hours left.
 */
const FIRST_INVESTMENT_DAYS = 28;

type Bowl = Omit<JBowlTicketVo, "numbers" | "boss" | "ln1" | "ln2">;

export const bowls = playerRecord("jewelBowl", (): Bowl => ({ af: 0, tcinterest: 0, gtime: 0, interest: 0, sc: 0 }));

export const hasBowl = (player: Player): boolean => bowls.of(player).af > 0;

export function ensureBowl(player: Player): void {
  if (!hasBowl(player)) refuseWithTip("jewelbowl_inactive");
}

export const sendBowl = (player: Player): void => void player.push(JBowlPush.info, bowls.of(player));

/** The first investments are for newcomers. */
export const endOfFirstInvestments = ({ account }: Player): number =>
  (startOfDay(account.createdAt) + FIRST_INVESTMENT_DAYS * DAY) / SECOND;

const giveTickets = (player: Player, count: number, reason: GoodsReason) =>
  giveOrMail(player, [{ tid: JBowlGoods.ticket, count }], reason);

export function activateBowl(player: Player): void {
  // This must come before the charge, or a repeated activation would be paid for again.
  if (hasBowl(player)) refuseWithTip("tier_claimed");
  charge(player, [ACTIVATION_PRICE], GoodsReason.Purchase);
  bowls.of(player).af = 1;
  giveTickets(player, FIRST_TICKETS, GoodsReason.Reward);
  sendBowl(player);
}

/** They come at midnight, so they must not interrupt. */
export function giveDailyTickets(player: Player): void {
  if (hasBowl(player)) giveTickets(player, TICKETS_A_DAY, GoodsReason.Drop);
}
