/*
 * Starts a test server and checks that `allMessages` lists each request id it answers.
 */
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { allMessages } from "./allMessages";

it("finds every request that the sandbox answers, so none is declared in a form that the list overlooks", async () => {
  const listed = new Set((await allMessages()).filter(({ kind }) => kind === "request").map(({ id }) => id));
  const { requestIds } = (await startTestServer()).server.features;
  // On failure the leftover array names the ids; listed requests without an answer are not
  // reported.
  expect(requestIds.filter((id) => !listed.has(id))).toEqual([]);
});
