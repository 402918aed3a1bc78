import { randomUUID } from "node:crypto";
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  serverEvent,
  type World,
  worldCollection,
} from "@sandbox/server/runtime";
import * as v from "valibot";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { ConsumableType, PillKind, sonTypeOf } from "@/core/goods/goodsKinds";
import { GoodsReason } from "@/core/goods/protocol";
import { FEN_PER_YUAN, PlayerRequest } from "@/core/player/protocol";
import { PlatformSwitch } from "@/platform/bridge/protocol";
import { PackPush } from "@/shop/packs/protocol";
import { PaymentPush } from "@/shop/payment/protocol";
import { chargeStack, give, templateOf } from "../core/goods/inventory";
import { type Stack, stacksIn } from "../core/goods/stacks";
import { profileOf, updateProfile } from "../core/player/profile";
import { isOpen } from "../core/switches";
import { ensureMayOrder } from "../platform/indulge";

/** Something that is sold for money. A feature lists it under `products`, so that an order outlives a restart. */
export interface Product {
  name: string;
  /** Refuses what the player may not buy. It is asked when the order is placed, and again when it is paid. */
  check?(player: Player, item: number): void;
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
}

const POINTS_PER_YUAN = 10;
const LARGEST_CHARGE = 10_000;

/** By order id, which is secret: whoever knows it can report the order paid. */
const openOrders = worldCollection<Order>("orders");
const payers = playerRecord("payer", () => ({ paidOrders: 0, lastOrderId: "" }));

/** The player has paid, with money or with a ticket. */
export const charged = serverEvent<[yuan: number]>();

/** Grants at once what is free or paid by a ticket. Anything else becomes an order, in place of an unpaid one. */
export function sell(player: Player, product: Product, item: number, yuan: number): void {
  product.check?.(player, item);
  const ticket = ticketFor(player, yuan);
  if (ticket) chargeStack(player, ticket, 1, GoodsReason.Purchase);
  if (ticket || yuan === 0) {
    deliver(player, product, item, yuan);
    return;
  }
  ensureMayOrder(player, yuan * FEN_PER_YUAN);
  const payer = payers.of(player);
  openOrders.delete(player.world, payer.lastOrderId);
  payer.lastOrderId = randomUUID();
  openOrders.set(player.world, payer.lastOrderId, { playerId: player.id, product: product.name, item, yuan });
  player.push(PaymentPush.created, { orderId: payer.lastOrderId, total_fee: yuan * FEN_PER_YUAN });
}

/** Paying and granting are one transaction: an order that can no longer be granted is not paid either. */
function confirmOrder(world: World, orderId: string): void {
  const { playerId, product: name, item, yuan } = found(openOrders.get(world, orderId), "no such open order");
  const products = world.features.list.flatMap((feature) => feature.products ?? []);
  const product = found(
    products.find((candidate) => candidate.name === name),
    "no longer sold",
  );
  const player = world.player(playerId);
  openOrders.delete(world, orderId);
  product.check?.(player, item);
  deliver(player, product, item, yuan);
  player.push(PaymentPush.completed, { orderId, total_fee: yuan * FEN_PER_YUAN });
}

function deliver(player: Player, product: Product, item: number, yuan: number): void {
  product.grant(player, item);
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

const premiumCurrency: Product = {
  name: "premium currency",
  grant: (player, count) => give(player, [{ tid: Currency.point, count }], GoodsReason.Reward),
};

export default defineServerFeature({
  products: [premiumCurrency],
  requests: [
    // An order with further fields is for the feature that sells what they name.
    on(PlayerRequest.charge, [null, null, null, v.strictObject({ total_fee: arg.count })], (player, ...args) => {
      const yuan = args[3].total_fee / FEN_PER_YUAN;
      ensure(Number.isInteger(yuan) && yuan <= LARGEST_CHARGE, "no such amount");
      sell(player, premiumCurrency, yuan * POINTS_PER_YUAN, yuan);
    }),
  ],
  routes: {
    "/pay/confirm"(world, { query }) {
      confirmOrder(world, query.orderId ?? "");
      return { paid: true };
    },
  },
  onLogin: sendBuyInfo,
});
