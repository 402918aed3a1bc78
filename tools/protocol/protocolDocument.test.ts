import { readFileSync } from "node:fs";
import { expect, it } from "vitest";
import { PROTOCOL_DOCUMENT, protocolDocument } from "./protocolDocument";

it("docs/protocol.md says what the protocol files declare", async () => {
  expect(readFileSync(PROTOCOL_DOCUMENT, "utf8"), "run `npm run protocol`").toBe(await protocolDocument());
});
