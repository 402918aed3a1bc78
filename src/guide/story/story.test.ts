/*
 * Checks the order of nodes, the callbacks and the timing of StoryManager against a fake narration
 * view. The view logs its node's first line and leaves its callback in finishNode, so that a test
 * ends the node by hand. The tests share one manager and one log, which are reset before each of
 * them.
 */
import { beforeEach, expect, it } from "vitest";
import { ticker } from "@/engine";
import { dialogViews } from "./dialogViews";
import { StoryManager } from "./StoryManager";
import { StoryNodeType } from "./StoryNode";

const log: string[] = [];
const note = (entry: string) => () => void log.push(entry);
const blank = { type: 1 };
const told = (text: string) => ({ type: StoryNodeType.Narration, dialogList: [{ text }] });
const story = new StoryManager({ slow: [blank, blank, told("late")], pair: [told("one"), told("two")], empty: null });
let finishNode = () => {};

// Blank nodes wait on the ticker, so it is paused and moves only by the steps that a test asks
// for.
ticker.pause();
dialogViews.register(StoryNodeType.Narration, () => ({
  show(node, done) {
    log.push(node.dialogList?.[0]?.text ?? "");
    finishNode = done;
  },
  dispose() {},
}));

beforeEach(() => {
  story.stopStory();
  log.length = 0;
});

it("plays the nodes in turn, and ignores a second request for the same story", () => {
  story.play("pair", note("done"));
  story.play("pair", note("never"));
  finishNode();
  expect(story.playing).toBe(true);
  finishNode();
  expect([log, story.playing]).toEqual([["one", "two", "done"], false]);
});

it.each(["empty", "unknown"])("calls back at once for the %s story", (key) => {
  story.play(key, note("done"));
  expect([log, story.playing]).toEqual([["done"], false]);
});

it("lets a node without a view last 50 ms", () => {
  story.play("slow");
  // After 80 ms the second blank node is still pending. The next step brings the time to 140 ms,
  // when both are over.
  ticker.step(80);
  expect(log).toEqual([]);
  ticker.step(60);
  expect(log).toEqual(["late"]);
});

// Where done is expected it comes before one, because the old story ends, callback included,
// before the new one shows a node. A timer left over from slow would go on to log late within the
// 500 ms.
it.each([
  ["replaced", () => {}, ["done", "one"]],
  ["skipped", () => story.skipStory(), ["done", "one"]],
  ["stopped", () => story.stopStory(), ["one"]],
])("keeps the pending step of a %s story from advancing the next", (_how, end, expected) => {
  story.play("slow", note("done"));
  end();
  story.play("pair");
  ticker.step(500);
  expect(log).toEqual(expected);
});
