/*
 * Opens the payment page with a form's markup as the whole query and checks what leaves the
 * browser. Each https request is caught and recorded, so a good form must give exactly one POST
 * and a refused one nothing.
 */
import { expect, journey } from "@tests/driver";

const GATEWAY = "https://pay.sandbox.invalid/gateway";
/**
 * The sign must stay encoded: sent as "a+b=", it would no longer match this address.
 */
const ACTION = `${GATEWAY}?charset=utf-8&sign=a%2Bb%3D`;
/**
 * Inputs named submit, action and method hide the form's own properties of these names, so a
 * script that calls form.submit() would find an input there.
 */
const FIELDS = { biz_content: '{"subject":"60 仙玉 & <礼包>+%20"}', submit: "yes", action: "pay", method: "wap" };

/**
 * Ampersands go first; the other way round, a quote would end up as "&amp;quot;".
 */
const quoted = (text: string) => `"${text.replaceAll("&", "&amp;").replaceAll('"', "&quot;")}"`;

function form({ action = ACTION, method = "POST", extra = "" } = {}): string {
  const inputs = Object.entries(FIELDS).map(
    ([name, value]) => `<input type=hidden name=${name} value=${quoted(value)}>`,
  );
  return `<form method=${method} action=${quoted(action)}>${inputs.join("")}<input type=submit hidden>${extra}</form>`;
}

journey(
  "the payment page submits a good form unchanged and runs nothing beside it, and no other form",
  async ({ page, sandbox }) => {
    const sent: { url: string; method: string; fields: object }[] = [];
    await page.route(/^https:/, (route) => {
      const request = route.request();
      const fields = Object.fromEntries(new URLSearchParams(request.postData() ?? ""));
      sent.push({ url: request.url(), method: request.method(), fields });
      return route.fulfill({ body: "paid" });
    });
    const open = (query: string) => page.goto(`${sandbox.current.url}/pay.html?${query}`);
    const attack = "fetch('https://evil.invalid/')";
    const refused = [
      "",
      form({ action: "https://evil.invalid/gateway" }),
      form({ action: "https://pay.sandbox.invalid@evil.invalid/gateway" }),
      form({ action: `${GATEWAY}/../elsewhere` }),
      form({ action: `javascript:${attack}` }),
      form({ method: "GET" }),
      form({ extra: "<textarea name=note></textarea>" }),
    ];

    // The last query is cut off within an escape and cannot be decoded. It is added unencoded,
    // since encoding would make it valid.
    for (const query of [...refused.map(encodeURIComponent), "%E0%A4%A"]) {
      await open(query);
      expect(await page.locator("h1, form").allTextContents(), query).toEqual(["支付跳转中..."]);
    }
    expect(sent).toEqual([]);

    const accepted = [
      form(),
      form({ extra: `<input type=hidden onfocus="${attack}">` }),
      `${form()}<script>document.forms[0].submit();${attack}</script>`,
      `<img src=x onerror="${attack}">${form()}`,
    ];
    for (const query of accepted) {
      await open(encodeURIComponent(query));
      await page.waitForURL(ACTION);
      // Taking the entries out empties the list, so each form is counted alone.
      expect(sent.splice(0), query).toEqual([{ url: ACTION, method: "POST", fields: FIELDS }]);
    }
  },
);
