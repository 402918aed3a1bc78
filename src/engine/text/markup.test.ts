/*
 * Checks that parseMarkup turns tags into styled runs and leaves what it doesn't recognise as
 * text, and that escapeMarkup undoes nothing a player wrote.
 */
import { describe, expect, it } from "vitest";
import { escapeMarkup, parseMarkup, stripMarkup } from "./markup";

describe("markup", () => {
  // The last spelling is plain decimal digits, which must not be read as hex.
  it.each(["'#41ff28'", '"#41FF28"', "#41ff28", "0x41ff28", String(0x41ff28)])("reads the colour %s", (color) => {
    expect(parseMarkup(`<font color=${color}>够</font>`)).toEqual([{ text: "够", style: { textColor: 0x41ff28 } }]);
  });

  it("nests tags and restores the outer style", () => {
    const runs = parseMarkup(`<font size=20 stroke=2>去<a href="event:shop,3"><u>商店</u></a>吧</font>！`);
    expect(runs).toEqual([
      { text: "去", style: { size: 20, stroke: 2 } },
      { text: "商店", style: { size: 20, stroke: 2, link: "shop,3", underline: true } },
      { text: "吧", style: { size: 20, stroke: 2 } },
      { text: "！", style: {} },
    ]);
  });

  it.each([
    ["等级<10 且 战力>5", "等级<10 且 战力>5"],
    ["<img src=x>", "<img src=x>"],
    ["</font>甲<b>乙", "甲乙"],
    ["甲<br/>乙", "甲\n乙"],
    ["<font color=nonsense>甲", "甲"],
    ["&lbrack;甲]", "[甲]"],
  ])("shows %s as %s", (markup, shown) => {
    expect(stripMarkup(markup)).toBe(shown);
  });

  it("keeps a player's text from becoming markup", () => {
    // The quote would end the href, the tags would open a link, and the ready-made "&lt;" must
    // come back as typed, which works because entities are decoded in a single pass.
    const hostile = `'></font><a href="event:pay">&lt;点我`;
    const escaped = escapeMarkup(hostile);
    expect(parseMarkup(`<a href='event:${escaped}'>${escaped}</a>`)).toEqual([
      { text: hostile, style: { link: hostile } },
    ]);
  });
});
