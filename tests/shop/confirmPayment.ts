import type { TestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { PaymentOrder } from "@/shop/payment/protocol";

/** Reports an order paid, as the payment service does. Throws when the server refuses. */
export function confirmPayment(server: TestServer, order: PaymentOrder | undefined): void {
  const route = server.server.features.routes.get("/pay/confirm");
  if (!order || !route) throw new Error("There is no order to pay");
  server.inWorld((world) => route(world, { query: { orderId: order.orderId }, host: "localhost", port: 0 }));
}
