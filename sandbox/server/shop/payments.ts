import { randomUUID } from "node:crypto";
import {
  defineServerFeature,
  found,
  isRefused,
  type Player,
  playerRecord,
  serverEvent,
  type World,
  worldCollection,
} from "@sandbox/server/runtime";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { ConsumableType, PillKind, sonTypeOf } from "@/core/goods/goodsKinds";
import { GoodsReason } from "@/core/goods/protocol";
import { FEN_PER_YUAN } from "@/core/player/protocol";
import { PlatformSwitch } from "@/platform/bridge/protocol";
import { PackPush } from "@/shop/packs/protocol";
import { PaymentPush, type PaymentReceipt } from "@/shop/payment/protocol";
import { POINTS_PER_YUAN } from "@/shop/recharge/rules";
import { chargeStack, give, templateOf } from "../core/goods/inventory";
import { type Stack, stacksIn } from "../core/goods/stacks";
import { profileOf, updateProfile } from "../core/player/profile";
import { isOpen } from "../core/switches";
import { ensureMayOrder } from "../platform/indulge";

/** Something that is sold for money. A feature lists it under `products`, so that an order outlives a restart. */
export interface Product {
  name: string;
  /** No ticket pays for it, as it gives money back. */
  takesMoneyOnly?: true;
  /**
   * Refuses what the player may not have. It changes nothing, and is asked when the order is placed and again when it
   * is paid: a player who can't have it any more is given premium currency of the same value.
   */
  check?(player: Player, item: number): void;
  /** Refuses what would find no room. It is asked before the payment alone: afterwards what finds none comes by mail. */
  checkRoom?(player: Player, item: number): void;
  /** Must not refuse what `check` has passed. */
  grant(player: Player, item: number): void;
}

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    products?: readonly Product[];
  }
}

interface Order {
  playerId: number;
  product: string;
  item: number;
  yuan: number;
  paid?: boolean;
}

/** By order id, which is secret: whoever knows it can report the order paid. */
const orders = worldCollection<Order>("orders");
const payers = playerRecord("payer", () => ({
  paidOrders: 0,
  /** The ids of the unpaid orders, by what they are for. */
  unpaid: {} as Record<string, string>,
  /** For whoever was away: the host hides the game while he pays, and its link may die. */
  receipts: [] as PaymentReceipt[],
}));

/** The player has paid, with money or with a ticket. */
export const charged = serverEvent<[yuan: number]>();

/** Grants at once what is free or paid by a ticket. Anything else becomes an order. */
export function sell(player: Player, product: Product, item: number, yuan: number): void {
  product.check?.(player, item);
  product.checkRoom?.(player, item);
  const ticket = product.takesMoneyOnly ? undefined : ticketFor(player, yuan);
  if (ticket) chargeStack(player, ticket, 1, GoodsReason.Purchase);
  if (ticket || yuan === 0) {
    product.grant(player, item);
    countPayment(player, yuan);
    return;
  }
  ensureMayOrder(player, yuan * FEN_PER_YUAN);
  const orderId = orderFor(player, { playerId: player.id, product: product.name, item, yuan });
  player.push(PaymentPush.created, { orderId, total_fee: yuan * FEN_PER_YUAN });
}

const subjectOf = ({ product, item, yuan }: Order) => `${product}/${item}/${yuan}`;

/** The same order for as long as it is unpaid, so that two taps can't be paid twice. */
function orderFor(player: Player, order: Order): string {
  const { unpaid } = payers.of(player);
  const orderId = unpaid[subjectOf(order)] ?? randomUUID();
  unpaid[subjectOf(order)] = orderId;
  orders.set(player.world, orderId, order);
  return orderId;
}

/** A paid order always pays out, and only once: the payment service repeats its notice until it is answered. */
function confirmOrder(world: World, orderId: string): void {
  const order = found(orders.get(world, orderId), "no such order");
  if (order.paid) return;
  const player = world.player(order.playerId);
  order.paid = true;
  delete payers.of(player).unpaid[subjectOf(order)];

  const { item, yuan } = order;
  const product = world.features.list
    .flatMap(({ products = [] }) => products)
    .find(({ name }) => name === order.product);
  const credited = !product || isRefused(() => product.check?.(player, item)) ? yuan * POINTS_PER_YUAN : 0;
  if (credited) give(player, [{ tid: Currency.point, count: credited }], GoodsReason.Reward);
  else product?.grant(player, item);
  countPayment(player, yuan);
  payers.of(player).receipts.push({ orderId, total_fee: yuan * FEN_PER_YUAN, credited });
  sendReceipts(player);
}

function sendReceipts(player: Player): void {
  const payer = payers.of(player);
  if (payer.receipts.length === 0 || !player.listening) return;
  for (const receipt of payer.receipts) player.push(PaymentPush.completed, receipt);
  payer.receipts = [];
}

function countPayment(player: Player, yuan: number): void {
  if (yuan === 0) return;
  const { charge, allcharge = 0 } = profileOf(player);
  updateProfile(player, { charge: charge + yuan, allcharge: allcharge + yuan });
  payers.of(player).paidOrders++;
  sendBuyInfo(player);
  charged.emit(player, yuan);
}

function ticketFor(player: Player, yuan: number): Stack | undefined {
  if (!isOpen(player, PlatformSwitch.Vouchers)) return undefined;
  return stacksIn(player, BagType.Props).find(({ tid }) => {
    const { p1, p2 } = templateOf(tid);
    return sonTypeOf(tid) === ConsumableType.Pill && p1 === PillKind.RechargeVoucher && p2 === yuan;
  });
}

function sendBuyInfo(player: Player): void {
  player.push(PackPush.buyInfo, { orders: payers.of(player).paidOrders });
}

export default defineServerFeature({
  routes: {
    "/pay/confirm"(world, { query }) {
      confirmOrder(world, query.orderId ?? "");
      return { paid: true };
    },
  },
  onLogin(player) {
    sendBuyInfo(player);
    sendReceipts(player);
  },
  onSecond: sendReceipts,
});
