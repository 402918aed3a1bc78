/*
 * Drives the gallery's pages with a real mouse and keyboard instead of game taps. Each journey
 * visits one page, works its controls and reads the labels in which the page reports what
 * happened. No login is needed.
 */
import { expect, type Game, journey } from "@tests/driver";

async function dragMouse(game: Game, target: string, by: { x?: number; y?: number }): Promise<void> {
  const { mouse } = game.page;
  const { x, y } = await game.pagePoint(target);
  await mouse.move(x, y);
  await mouse.down();
  // Six steps give the drag moves in between, as a hand would, instead of one jump.
  await mouse.move(x + (by.x ?? 0), y + (by.y ?? 0), { steps: 6 });
  // The pointer rests before it is released.
  await game.advance(300);
  await mouse.up();
  await game.advance(100);
}

function selectedLabels(game: Game): Promise<string[]> {
  // A control may turn up in both searches, so the filter keeps only the first of equal labels.
  return game.evaluate(({ findAll, ToggleButton }) =>
    [...findAll("ToggleButton"), ...findAll("CheckBox")]
      .flatMap((found) => (found instanceof ToggleButton && found.selected ? [found.label] : []))
      .filter((label, index, labels) => labels.indexOf(label) === index),
  );
}

journey("buttons, tabs and links answer the mouse", async ({ game }) => {
  await game.visit("/gallery.html");
  await game.click("tabs > 按钮");
  await game.click("强化");
  await game.click("已满级");
  // The second click was on a button at its maximum, so the report still names the first.
  expect(await game.textOf("report")).toBe("点击了强化");

  for (const tab of ["幻化", "未开启", "材料"]) await game.click(tab);
  // The tab that is not yet open was clicked too, but must not become selected.
  expect(await selectedLabels(game)).toEqual(["幻化", "材料"]);

  await game.click("previousPage");
  // Finds the middle of the link within the text: an area at x 10 with width 40 gives 30. The
  // spread turns the point into a plain object that can leave the page.
  const link = await game.evaluate(({ find, TextField }) => {
    const story = find("story");
    const area = story instanceof TextField ? story.getLinks()[0]?.area : undefined;
    return { ...story.localToGlobal(area && area.x + area.width / 2, area && area.y + area.height / 2) };
  });
  await game.click(link);
  expect(await game.textOf("followed")).toBe("打开了 shop");
});

journey("choices, the slider and text inputs answer mouse, keyboard and IME", async ({ game }) => {
  const { keyboard } = game.page;
  await game.visit("/gallery.html?page=inputs");
  for (const choice of ["音乐", "音效", "震动", "精美"]) await game.click(choice);
  expect(await selectedLabels(game)).toEqual(["音效", "精美"]);

  await dragMouse(game, "volume", { x: 220 });
  // The drag goes to the slider's end.
  expect(await game.texts()).toEqual(expect.arrayContaining(["100", "100/100", "100%"]));

  await game.click("amount");
  await keyboard.type("1a2b3");
  await game.click("notice");
  await game.advance(5000);
  await keyboard.type("one\ntwo");
  // Five seconds went by without a click, so typing has to count as activity.
  expect(await game.evaluate(({ stage }) => stage.touches.restTime)).toBe(0);

  // The syllables are longer than the field's limit, and must survive until they become characters.
  await game.click("nickname");
  const browser = await game.page.context().newCDPSession(game.page);
  // Ten letters of an unfinished composition, with the cursor behind the last.
  await browser.send("Input.imeSetComposition", { text: "yunzhongke", selectionStart: 10, selectionEnd: 10 });
  await expect(game.page.locator("input")).toHaveValue("yunzhongke");
  await keyboard.insertText("云中客踏雪寻梅");
  await keyboard.press("Enter");

  await expect(game.page.locator("input, textarea")).toHaveCount(0);
  const typed = await Promise.all(["amount", "notice", "nickname"].map((input) => game.textOf(input)));
  // Letters drop out of the amount, and of the seven characters of the nickname six remain.
  expect(typed).toEqual(["123", "one\ntwo", "云中客踏雪寻"]);
});

journey("a long list scrolls by drag and wheel, and a drag selects nothing", async ({ game }) => {
  await game.visit("/gallery.html?page=lists");
  await dragMouse(game, "第3关", { y: -160 });
  expect(await game.sees("第1关")).toBe(false);
  // The drag began on a row, yet must not choose it.
  expect(await game.sees(/^选中了/)).toBe(false);
  await game.click("第4关");
  expect(await game.textOf("chosen")).toBe("选中了第4行");

  await game.page.mouse.wheel(0, 2000);
  // Any row from 20 to 39 will do, since the wheel's exact distance does not matter.
  await game.until(/^第[23]\d关$/, 2000);
});

journey("a pop-up's controls work, and it closes", async ({ game }) => {
  await game.visit("/gallery.html?page=popup");
  for (const button of ["more", "more", "fewer"]) await game.click(button);
  // Six pieces at 20 each make 120.
  expect(await game.textOf("total")).toBe("购买6件，共120仙玉");
  await game.click("closeBtn");
  expect(await game.sees("total")).toBe(false);
});

journey("a skeleton takes a tap, plays its action once and reports the end", async ({ game }) => {
  await game.visit("/gallery.html?page=skeletons");
  await game.click("spirit");
  await game.advance(1000);
  expect(await game.textOf("report")).toBe("点击灯灵");
  await game.advance(200);
  expect(await game.textOf("report")).toBe("动作播放完毕");
});
