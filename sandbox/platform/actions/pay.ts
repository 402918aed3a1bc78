import { FEN_PER_YUAN } from "@/core/player/protocol";
import { defineExtraActions } from "../defineExtraActions";

export default defineExtraActions({
  /** Plays the payment service: asks the player, takes no money, and reports the order paid to the server. */
  pay: {
    async run({ orderId = "", total_fee = 0 }) {
      if (!confirm(`模拟支付 ${total_fee / FEN_PER_YUAN} 元？不会产生任何费用。`)) return false;
      const response = await fetch(`/pay/confirm?${new URLSearchParams({ orderId })}`);
      return response.ok;
    },
  },
});
