/*
 * Checks how the dispatcher treats listeners that are added, removed or broken while it runs. Each
 * test gets a new bus and an empty `heard`, in which listeners leave their names in the order of
 * their calls.
 */
import { beforeEach, expect, it, vi } from "vitest";
import { GDispatcher } from "./GDispatcher";

let bus: GDispatcher;
let heard: string[];

const hear = (name: string) => () => void heard.push(name);
const dispatch = (type: string) => bus.$dispatchEvent(type, []);

beforeEach(() => {
  bus = new GDispatcher();
  heard = [];
});

it("knows a listener by its function and receiver", () => {
  function listener(this: { name: string }, value: number) {
    heard.push(this.name + value);
  }
  const [a, b] = [{ name: "a" }, { name: "b" }];
  // The second `a` is a duplicate and is dropped, so the first dispatch is heard twice, not three
  // times.
  for (const receiver of [a, a, b]) bus.$addEventListener("A", listener, receiver);
  bus.$dispatchEvent("A", [1]);
  bus.$removeEventListener("A", listener, a);
  bus.$dispatchEvent("A", [2]);
  expect(heard).toEqual(["a1", "b1", "b2"]);
});

it("calls a listener added during a dispatch from the next one on", () => {
  const late = hear("late");
  bus.$addEventListener("A", () => bus.$addEventListener("A", late));
  dispatch("A");
  expect(heard).toEqual([]);
  dispatch("A");
  expect(heard).toEqual(["late"]);
});

it("keeps a removed listener silent until the outermost dispatch ends, even when it is added again", () => {
  const target = hear("target");
  // This runs at depth 2. When its dispatch ends, the depth is still 1, so the removal is
  // remembered and `target` stays silent in the dispatch of "A" that follows.
  bus.$addEventListener("inner", () => {
    bus.$removeEventListener("A", target);
    bus.$addEventListener("A", target);
  });
  bus.$addEventListener("outer", () => {
    dispatch("inner");
    dispatch("A");
  });
  bus.$addEventListener("A", target);
  dispatch("outer");
  expect(heard).toEqual([]);
  // The outermost dispatch is over and the removals are forgotten, so the listener that was added
  // again is heard now.
  dispatch("A");
  expect(heard).toEqual(["target"]);
});

it("ends a dispatch at a listener that throws, and spares the caller", () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  // Throws on its first call only, so the second dispatch gets past it and reaches the listener
  // behind it.
  const flaky = vi.fn().mockImplementationOnce(() => {
    throw new Error("broken view");
  });
  bus.$addEventListener("A", flaky);
  bus.$addEventListener("A", hear("after"));
  dispatch("A");
  expect(heard).toEqual([]);
  expect(warn).toHaveBeenCalledWith(expect.stringContaining("broken view"));
  dispatch("A");
  expect(heard).toEqual(["after"]);
});
