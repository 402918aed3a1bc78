import { describe, expect, it, vi } from "vitest";
import { Stage } from "../display/Stage";
import { dispatchTouch } from "../touch/dispatchTouch";
import { TextField } from "./TextField";
import { TextInput } from "./TextInput";

describe("TextField", () => {
  it("knows its measures at once after every change", () => {
    const field = new TextField().set({ size: 20, text: "一二三四五六" });
    expect([field.width, field.height, field.numLines]).toEqual([120, 24, 1]);
    field.width = 90;
    // Four glyphs of 20 fit into 90 and a fifth would need 100, so two wrap to a second line.
    expect([field.textWidth, field.height, field.numLines]).toEqual([80, 48, 2]);
    field.richText = "<font size=40>一</font>二";
    expect([field.text, field.textWidth, field.height]).toEqual(["一二", 60, 48]);
  });

  it("reports the link under a tap, wherever alignment put it", () => {
    const field = new TextField().set({ size: 20, width: 200, textAlign: "right" });
    field.richText = "<a href='event:shop'>商店</a>或者<a href='event:boss'>首领</a>";
    new Stage().addChild(field);
    const followed: string[] = [];
    field.on("link", (link) => followed.push(link));
    // The 120 wide text starts at 80: "shop" covers 80 to 120, "boss" 160 to 200. 140 lies between
    // them, beyond the slop of 4.
    for (const stageX of [20, 100, 140, 180]) dispatchTouch("tap", field, { stageX, stageY: 10 });
    expect(followed).toEqual(["shop", "boss"]);
  });
});

describe("TextInput", () => {
  // An emoji counts as two towards `maxChars`, and one that would only half fit is dropped whole.
  it.each([
    [{ restrict: "0-9" }, "1a2 3", "123"],
    [{ restrict: "^ ", maxChars: 4 }, "云 中😀客", "云中😀"],
    [{ maxChars: 4 }, "云中客😀", "云中客"],
    [{ multiline: false }, "甲\n乙", "甲乙"],
    [{ multiline: true }, "甲\n<b>", "甲\n<b>"],
  ])("with %o takes %j as %j", (limits, typed, kept) => {
    const input = Object.assign(new TextInput(), limits, { placeholder: "请输入" });
    const changed = vi.fn();
    input.on("change", changed);
    input.enter(typed);
    // Entering the same text again must not report another change.
    input.enter(typed);
    expect(input.text).toBe(kept);
    expect(changed).toHaveBeenCalledOnce();
  });
});
