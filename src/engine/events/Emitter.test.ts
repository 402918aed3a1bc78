/*
 * Checks how an emitter tells listeners apart and orders them, by comparing the full record of
 * calls.
 */
import { expect, test, vi } from "vitest";
import { Emitter } from "./Emitter";

const create = () => new Emitter<{ ping: [text: string] }>();

test("a listener is its function and its receiver", () => {
  const emitter = create();
  const [first, second] = [{}, {}];
  const listener = vi.fn();
  // The second `on` repeats both function and receiver and adds nothing, so "a" is heard twice,
  // not three times.
  emitter.on("ping", listener, first).on("ping", listener, first).on("ping", listener, second);
  emitter.emit("ping", "a");
  emitter.off("ping", listener, first).emit("ping", "b");
  expect(listener.mock.calls).toEqual([["a"], ["a"], ["b"]]);
  expect(listener.mock.contexts[2]).toBe(second);
});

test("priority orders listeners; one removed during an emit is skipped and one added waits", () => {
  const emitter = create();
  const heard: string[] = [];
  const removed = () => heard.push("removed");
  const added = () => heard.push("added");
  emitter.on("ping", () => heard.push("plain")).on("ping", removed);
  emitter.on(
    "ping",
    () => {
      heard.push("urgent");
      emitter.off("ping", removed).on("ping", added);
    },
    undefined,
    { priority: 99, once: true },
  );
  emitter.emit("ping", "");
  emitter.emit("ping", "");
  // In the first emit "urgent" runs ahead of the rest and swaps `removed` for `added`, which
  // leaves only "plain". Being `once`, it is gone by the second.
  expect(heard).toEqual(["urgent", "plain", "plain", "added"]);
});
