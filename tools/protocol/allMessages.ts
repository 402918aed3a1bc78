/*
 * Gathers the messages of the protocol files under `src` into one list, ordered by file.
 */
import { readdirSync } from "node:fs";
import { join, sep } from "node:path";
import { paths } from "../paths";
import { declaredMessages, type Message } from "./declaredMessages";

/**
 * Accepts names that merely end in `protocol.ts`, but `wire.ts` only as a whole file name.
 */
const PROTOCOL_FILE = /(protocol|\/wire)\.ts$/i;

/** Every message between client and game server, with the file that declares it. */
export async function allMessages(): Promise<(Message & { file: string })[]> {
  const files = readdirSync(join(paths.root, "src"), { recursive: true, encoding: "utf8" })
    .map((file) => `src/${file.replaceAll(sep, "/")}`)
    .filter((file) => PROTOCOL_FILE.test(file))
    .sort();
  const messages = await Promise.all(files.map((file) => declaredMessages(join(paths.root, file))));
  // `Promise.all` keeps the order of its input, so the index pairs each result with its file.
  return files.flatMap((file, index) => (messages[index] ?? []).map((message) => ({ ...message, file })));
}
