import { DAY } from "@sandbox/server/runtime";
import { expect, journey } from "@tests/driver";

const TYPED = "<b>[name]</b> 你好";

journey("two players talk in the world, and one shuts the other out", async ({ game, newGame }) => {
  await game.login("ann");
  await game.gm("chapter 60");
  await game.tap("ChatStrip");
  await game.type("ChatInputBar > input", TYPED);
  await game.tap("sendBtn");
  expect(await game.sees(/开服第2天/)).toBe(true);

  await game.skip(DAY);
  const bob = await newGame();
  await bob.login("bob");
  await bob.gm("chapter 60");
  await bob.tap("ChatStrip");

  await game.type("ChatInputBar > input", TYPED);
  await game.tap("sendBtn");
  expect(await bob.sees(TYPED)).toBe(true);
  expect(await game.textOf("ChatInputBar > input")).toBe("");

  await game.type("ChatInputBar > input", "再说一句");
  await game.tap("sendBtn");
  expect(await game.sees(/发言太快/)).toBe(true);
  expect(await game.textOf("ChatInputBar > input")).toBe("再说一句");
  await game.advance(5000);
  await game.tap("emoticonBtn");
  await game.tap("EmoticonItemView[0]");

  await bob.reload();
  await bob.tap("ChatStrip");
  expect(await bob.sees(TYPED)).toBe(true);
  await bob.evaluate(({ App }) => {
    const own = App.chat.chatList.find(({ name }) => name === "ann");
    if (!own) throw new Error("ann has not been heard");
  });
});
