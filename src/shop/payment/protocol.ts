import { push } from "@/core/net/messages";

/** While it is open, a recharge ticket of the right amount pays in place of money. */
export const TICKET_SWITCH = 466;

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
