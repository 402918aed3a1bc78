import { push } from "@/core/net/messages";

/** An order that the server has created, and grants once the platform reports it paid. */
export interface PaymentOrder {
  orderId: string;
  /** The price in fen. */
  total_fee: number;
}

export const PaymentPush = {
  created: push<PaymentOrder>(50),
  completed: push<PaymentOrder>(534),
};
