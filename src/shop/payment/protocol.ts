import { push } from "@/core/net/messages";

/** An order that the server has created, and grants once the platform reports it paid. */
export interface PaymentOrder {
  orderId: string;
  /** The price in fen. */
  total_fee: number;
}

/** What the player got for an order. */
export interface PaymentReceipt extends PaymentOrder {
  /** The premium currency given in place of something that could no longer be had. */
  credited?: number;
}

export const PaymentPush = {
  created: push<PaymentOrder>(50),
  completed: push<PaymentReceipt>(534),
};
