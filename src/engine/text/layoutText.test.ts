/*
 * Checks where layoutText breaks, spaces, truncates and shrinks text. Every case goes through
 * layOut, whose measurer makes a character as wide as its size, so the expected lines follow from
 * arithmetic and not from a font. The fragments of each line are joined again, since the cases
 * compare plain strings.
 */
import { describe, expect, it } from "vitest";
import { layoutText, type TextBox } from "./layoutText";
import { DEFAULT_TEXT_STYLE } from "./TextStyle";

const style = { ...DEFAULT_TEXT_STYLE, size: 10 };

/** Lays a text out with every character as wide as its size. */
function layOut(text: string, box: Partial<TextBox>) {
  // Five characters of size 10 fill the width of 50, and 999 leaves height out of play unless a
  // case overrides it.
  const whole: TextBox = { width: 50, height: 999, wordWrap: true, lineSpacing: 0, overflow: "visible", baseSize: 10 };
  const layout = layoutText([{ text, style }], { ...whole, ...box }, (_, { size }) => size);
  return { ...layout, texts: layout.lines.map((line) => line.fragments.map((fragment) => fragment.text).join("")) };
}

describe("layoutText", () => {
  it.each([
    ["breaks between Chinese characters", "一二三四五六七", ["一二三四五", "六七"]],
    ["leaves no character alone on the last line", "一二三四五六。", ["一二三四", "五六。"]],
    ["takes a clause down to a last line of a word", "一二，三四五。", ["一二，", "三四五。"]],
    ["leaves a clause where other paragraphs stand", "一二，三四五。\n六", ["一二，三", "四五。", "六"]],
    ["takes no clause for the point of a number", "一二2.5四五。", ["一二2.5", "四五。"]],
    ["starts no line with closing punctuation", "一二三四五。六", ["一二三四", "五。六"]],
    ["ends no line with opening punctuation", "一二三四【五】", ["一二三四", "【五】"]],
    ["keeps a number whole", "攻击力+2.5%", ["攻击力", "+2.5%"]],
    ["keeps a gain with what it raises", "攻，生命+40", ["攻，", "生命+40"]],
    ["keeps a number with what it counts", "战力达到9万", ["战力达到", "9万"]],
    ["keeps an ordinal whole", "已经通过第8关", ["已经通过", "第8关"]],
    ["drops the space at a break", "ab cde f", ["ab", "cde f"]],
    ["cuts a word longer than the line", "abcdefg", ["abcde", "fg"]],
    ["keeps empty lines", "一\r\n\n二", ["一", "", "二"]],
    ["keeps a joined emoji whole", "一二三四👩‍🌾五六", ["一二三四👩‍🌾", "五六"]],
  ])("%s", (_, text, lines) => {
    expect(layOut(text, {}).texts).toEqual(lines);
  });

  it("spaces lines apart, with nothing after the last", () => {
    expect(layOut("一二三四五六七", { lineSpacing: 6 })).toMatchObject({ width: 50, height: 12 + 6 + 12 });
  });

  it("ends what does not fit in an ellipsis", () => {
    expect(layOut("一二三四五六", { overflow: "ellipsis", wordWrap: false }).texts).toEqual(["一二三四…"]);
    // Rows of 12 leave room for two in 24. 十 has already moved down to join the lonely 百, so the
    // second row has space for "…" without losing a character.
    expect(layOut("一二三四五六七八九十百", { overflow: "ellipsis", height: 24 }).texts).toEqual([
      "一二三四五",
      "六七八九…",
    ]);
  });

  it("shrinks to fit, and cuts only what would become unreadable", () => {
    // Six characters need 60. Steps of 0.04 stop at scale 0.8, where they take 48.
    const shrunk = layOut("一二三四五六", { overflow: "shrink", wordWrap: false });
    expect(shrunk.texts).toEqual(["一二三四五六"]);
    expect(shrunk.width).toBeLessThanOrEqual(50);
    // At the smallest scale, 0.6, ten characters still take 60, so seven of width 6 stay beside
    // the "…".
    expect(layOut("一二三四五六七八九十", { overflow: "shrink", wordWrap: false }).texts).toEqual(["一二三四五六七…"]);
  });
});
