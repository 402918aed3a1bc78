// The script of pay.html, which forwards the player to the payment service. It shares nothing with the game.
import { type PaymentForm, readPaymentForm } from "./readPaymentForm";

function submit({ action, fields }: PaymentForm): void {
  const form = Object.assign(document.createElement("form"), { method: "post", action });
  const inputs = fields.map(([name, value]) =>
    Object.assign(document.createElement("input"), { type: "hidden", name, value }),
  );
  document.body.append(form);
  form.append(...inputs);
  // A field may be named "submit", which hides the method.
  HTMLFormElement.prototype.submit.call(form);
}

const form = readPaymentForm(location.search, import.meta.env.VITE_PAYMENT_GATEWAY);
if (form) submit(form);
