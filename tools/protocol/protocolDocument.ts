/*
 * Renders the protocol files as one Markdown text: the introduction, then a section with a table
 * for each file that declares messages. `protocolDocument` finds the files and has
 * `declaredMessages` read them, while `section` and `row` do the formatting. The text is returned,
 * not written to disk.
 */
import { readdirSync } from "node:fs";
import { join, sep } from "node:path";
import { paths } from "../paths";
import { declaredMessages, type Message } from "./declaredMessages";

export const PROTOCOL_DOCUMENT = join(paths.root, "docs/protocol.md");

const PROTOCOL_FILE = /(protocol|\/wire)\.ts$/i;

const INTRODUCTION = `# Protocol

Generated from the protocol files by \`npm run protocol\`; edit those, not this.

The game connection carries JSON frames: \`[id, ...args]\` from the client and \`[id, payload]\` from the server. Request
ids and push ids are separate spaces, and features may share an id where its first argument tells them apart. Each
heading links to the file that defines the named types. [The link](../src/core/net/wire.ts) says how a connection
opens and stays alive, and [Login](login.md) covers the HTTP service that comes before it.
`;

/** Every message between client and game server, by the file that declares it. */
export async function protocolDocument(): Promise<string> {
  const files = readdirSync(join(paths.root, "src"), { recursive: true, encoding: "utf8" })
    .map((file) => file.replaceAll(sep, "/"))
    .filter((file) => PROTOCOL_FILE.test(file))
    .sort();
  // The files are read side by side, yet the sections keep the sorted order, so the same sources
  // give the same text.
  const sections = await Promise.all(
    files.map(async (file) => section(file, await declaredMessages(join(paths.root, "src", file)))),
  );
  // A file without messages gives an empty section, which is dropped here.
  return [INTRODUCTION, ...sections.filter(Boolean)].join("\n");
}

function section(file: string, messages: Message[]): string {
  if (messages.length === 0) return "";
  // `guild/protocol.ts` is headed `guild`, and `core/net/wire.ts` is headed `core/net/wire`. The
  // link climbs out of `docs` first.
  const heading = `## [${file.replace(/(\/protocol)?\.ts$/, "")}](../src/${file})`;
  // Kinds are compared in reverse, which puts requests before pushes; ids rise within each kind.
  const rows = messages
    .toSorted((a, b) => b.kind.localeCompare(a.kind) || a.id - b.id)
    .map(({ kind, id, name, shape, note }) => row(`${kind} ${id}`, `\`${name}\``, shape && `\`${shape}\``, note));
  // The empty string at the end leaves a blank line before the next section.
  return [heading, "", row("Id", "Name", "Arguments or payload", "Note"), row("-", "-", "-", "-"), ...rows, ""].join(
    "\n",
  );
}

function row(...cells: string[]): string {
  // A type such as `A | B` would split its cell in two if its bar were not escaped.
  return `| ${cells.map((cell) => cell.replaceAll("|", "\\|")).join(" | ")} |`;
}
