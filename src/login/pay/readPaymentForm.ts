export interface PaymentForm {
  action: string;
  fields: [name: string, value: string][];
}

const ALLOWED_INPUTS = 'input[type="hidden" i], input[type="submit" i]';

/**
 * Reads the first form in a page's query. Anybody can write that query, so the form must hold nothing but hidden fields
 * and post to the gateway. What stands beside it, such as a script that would submit it, is left behind.
 */
export function readPaymentForm(query: string, gateway: string): PaymentForm | undefined {
  // A parsed document is inert: it runs no script and loads nothing.
  const parsed = new DOMParser().parseFromString(decode(query), "text/html");
  const form = descendantsOf(parsed).find((element) => element instanceof HTMLFormElement);
  if (!form) return undefined;

  const action = attributeOf(form, "action");
  if (attributeOf(form, "method").toLowerCase() !== "post" || !isOnGateway(action, gateway)) return undefined;

  const children = descendantsOf(form);
  const inputs = children.filter((child) => child instanceof HTMLInputElement).filter(isAllowed);
  if (inputs.length !== children.length) return undefined;
  return { action, fields: inputs.filter(({ name }) => name).map(({ name, value }) => [name, value]) };
}

function decode(query: string): string {
  try {
    return decodeURIComponent(query.replace(/^\?/, ""));
  } catch {
    return "";
  }
}

function isOnGateway(action: string, gateway: string): boolean {
  try {
    const [target, endpoint] = [new URL(action), new URL(gateway)];
    return target.origin === endpoint.origin && target.pathname === endpoint.pathname;
  } catch {
    return false;
  }
}

function isAllowed(input: HTMLInputElement): boolean {
  return input.matches(ALLOWED_INPUTS);
}

// A field's name hides the form's own member of that name, so these go through the prototypes.

function descendantsOf(parent: Document | Element): Element[] {
  const { prototype } = parent instanceof Document ? Document : Element;
  return [...prototype.querySelectorAll.call(parent, "*")];
}

function attributeOf(element: Element, name: string): string {
  return Element.prototype.getAttribute.call(element, name) ?? "";
}
