/*
 * Compares the protocol document on disk with the protocol files and with the requests that a test
 * server answers.
 */
import { readFileSync } from "node:fs";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import { expect, it } from "vitest";
import { PROTOCOL_DOCUMENT, protocolDocument } from "./protocolDocument";

it("docs/protocol.md says what the protocol files declare", async () => {
  // The whole text has to match, so an edit made by hand fails as well.
  expect(readFileSync(PROTOCOL_DOCUMENT, "utf8"), "run `npm run protocol`").toBe(await protocolDocument());
});

it("lists every request that the sandbox answers, so none is declared in a form that the list overlooks", async () => {
  const document = readFileSync(PROTOCOL_DOCUMENT, "utf8");
  const { requestIds } = (await startTestServer()).server.features;
  // The bars around the id keep 12 from being found in 123.
  expect(requestIds.filter((id) => !document.includes(`| request ${id} |`))).toEqual([]);
});
