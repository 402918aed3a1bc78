import { writeFileSync } from "node:fs";
import { PROTOCOL_DOCUMENT, protocolDocument } from "../protocol/protocolDocument";

/** Writes docs/protocol.md anew. */
export default async function protocol(): Promise<void> {
  writeFileSync(PROTOCOL_DOCUMENT, await protocolDocument());
}
