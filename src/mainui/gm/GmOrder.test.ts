/*
 * Checks how `GmOrder` fills a script, first with empty fields and then with typed ones.
 */
import { expect, it } from "vitest";
import { GmOrder } from "./GmOrder";

const field = (name: string) => `'\${${name}}'`;

it("fills in the player's id and the fields in order, afresh each time", () => {
  const order = new GmOrder(`mail ${field("玩家Id")} ${field("title")} ${field("text")} ${field("count")}`, 7);
  expect(order.fields.map(({ name }) => name)).toEqual(["title", "text", "count"]);
  expect(order.text).toBe("mail '7' '' '' ''");

  // `$&` has a meaning in a replacement string, so it proves that values go in literally.
  const typed = ["{}", "$&", "5"];
  for (const input of order.fields) input.key = typed.shift() ?? "";
  expect(order.text).toBe("mail '7' '{}' '$&' '5'");
});
